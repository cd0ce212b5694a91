import { Brand } from '@app/pms/entity/brand';
import { Prod } from '@app/pms/entity/prod';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';
import { ProdImg } from '@app/pms/entity/prod-img';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdRel } from '@app/pms/entity/prod-rel';
import { table } from '@server/store/table';

/**
 * The sellable rows: a product's own, and one for each of its sub prices. Each is a product to buy
 * and sell, so `prodId` is the row's own number too.
 */
export const prods = table(
  Prod,
  {
    prodAttrId: 'id',
    prodId: 'int',
    parProdAttrId: 'int',
    subProd: 'int',
    subName: 'text',
    owner: 'int',
    frId: 'int',
    name: 'text',
    ref: 'text',
    barcode: 'text',
    type: 'int',
    kind: 'int',
    prodType: 'int',
    prodCatgyId: 'int',
    brandId: 'int',
    unit: 'text',
    loc: 'text',
    img: 'text',
    thumbImg: 'text',
    text1: 'text',
    text2: 'text',
    text3: 'text',
    text4: 'text',
    text5: 'text',
    text6: 'text',
    text7: 'text',
    text8: 'text',
    curr: 'text',
    price: 'real',
    cost: 'real',
    distributeCost: 'real',
    priceType: 'int',
    priceEdit: 'int',
    disc: 'real',
    discVal: 'real',
    salesTaxId: 'int',
    salesStmtId: 'int',
    salesDescri: 'text',
    purchaseTaxId: 'int',
    purchaseStmtId: 'int',
    purchaseDescri: 'text',
    invt: 'int',
    invtStmtId: 'int',
    qtyLowAlert: 'real',
    num1: 'int',
    sDescri: 'text',
    stat: 'int',
  },
  { search: ['name'], indexes: [['name'], ['barcode'], ['prodId'], ['parProdAttrId']] },
);

export const prodCatgys = table(
  ProdCatgy,
  {
    prodCatgyId: 'id',
    name: 'text',
    descri: 'text',
    parId: 'int',
    ord: 'int',
    type: 'int',
    owner: 'int',
    frId: 'int',
    entId: 'int',
    stat: 'int',
  },
  { search: ['name'] },
);

/** Prices agreed with a supplier or a distributor, whose company is the `owner`. */
class StoredPrice extends ProdPrice {
  stat?: number;
}

export const prodPrices = table(
  StoredPrice,
  {
    prodPriceId: 'id',
    prodId: 'int',
    prodAttrId: 'int',
    type: 'int',
    owner: 'int',
    price: 'real',
    curr: 'text',
    ref: 'text',
    kind: 'int',
    text1: 'text',
    text2: 'text',
    rmk: 'text',
    stat: 'int',
  },
  { alias: 'prodPrice', indexes: [['prodId', 'type']] },
);

/** What a product is built from: `num1` pieces of `frProdId` go into one `toProdId`. */
export const prodRels = table(
  ProdRel,
  {
    prodRelId: 'id',
    frProdId: 'int',
    toProdId: 'int',
    type: 'int',
    num1: 'real',
    rmk: 'text',
  },
  { indexes: [['toProdId']] },
);

class StoredProdImg extends ProdImg {
  fileId?: number;
}

export const prodImgs = table(
  StoredProdImg,
  {
    prodImgId: 'id',
    prodId: 'int',
    fileId: 'int',
    imgUrl: 'text',
    thurUrl: 'text',
    thurUrl2: 'text',
    title: 'text',
    ord: 'int',
    descri: 'text',
  },
  { alias: 'prodImg', indexes: [['prodId']] },
);

/** The library of brands, from which all companies choose. */
export const brands = table(
  Brand,
  { brandId: 'id', name: 'text', stat: 'int' },
  { search: ['name'] },
);
