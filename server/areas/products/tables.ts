import { Brand } from '@app/pms/entity/brand';
import { Prod } from '@app/pms/entity/prod';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';
import { ProdImg } from '@app/pms/entity/prod-img';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdRel } from '@app/pms/entity/prod-rel';
import { stmts } from '@server/areas/ledger/tables';
import { taxes } from '@server/areas/settings/tables';
import { PICTURE_COLUMNS } from '@server/channel/uploads';
import { codesOf, YES_OR_NO } from '@server/store/codes';
import { table } from '@server/store/table';

export const prodCatgys = table(
  ProdCatgy,
  { prodCatgyId: 'id', owner: 'int', frId: 'int', entId: 'int', stat: 'int' },
  {
    form: { name: 'text', descri: 'note', parId: 'parent', ord: 'int', type: 'int' },
    search: ['name'],
  },
);

/**
 * The sellable rows: a product's own, and one for each of its sub prices. Each is a product to buy
 * and sell, so `prodId` is the row's own number too, unless it was adopted from another company.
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
    ref: 'text',
    thumbImg: 'text',
    brandId: 'int',
    distributeCost: 'real',
    stat: 'int',
  },
  {
    missing: 'The product was not found',
    form: {
      name: 'text',
      barcode: 'text',
      type: 'int',
      kind: codesOf('PROD_K_'),
      prodType: codesOf('PROD_T_'),
      prodCatgyId: prodCatgys,
      unit: 'text',
      loc: 'text',
      img: 'text',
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
      priceType: codesOf('PROD_PRICE_'),
      priceEdit: YES_OR_NO,
      disc: 'real',
      discVal: 'real',
      salesTaxId: taxes,
      salesStmtId: stmts,
      salesDescri: 'note',
      purchaseTaxId: taxes,
      purchaseStmtId: stmts,
      purchaseDescri: 'note',
      invt: YES_OR_NO,
      invtStmtId: stmts,
      qtyLowAlert: 'real',
    },
    search: ['name'],
    followedBy: { name: 'subName' },
    indexes: [['name'], ['barcode'], ['prodId'], ['parProdAttrId']],
  },
);

/** Prices agreed with a supplier or a distributor, whose company is the `owner`. */
class StoredPrice extends ProdPrice {
  stat?: number;
}

export const prodPrices = table(
  StoredPrice,
  { prodPriceId: 'id', prodId: 'int', type: 'int', owner: 'int', stat: 'int' },
  {
    form: {
      prodAttrId: prods,
      price: 'real',
      curr: 'text',
      ref: 'text',
      kind: 'int',
      text1: 'text',
      text2: 'text',
      rmk: 'note',
    },
    alias: 'prodPrice',
    indexes: [['prodId', 'type']],
  },
);

class UnassignedProd {
  unassignedProdId?: number;
  entId?: number;
  prodAttrId?: number;
}

/** A distributor (`entId`) is assigned all products that are on sale, but for these. */
export const unassignedProds = table(UnassignedProd, {
  unassignedProdId: 'id',
  entId: 'int',
  prodAttrId: 'int',
});

/** What a product is built from: `num1` pieces of `frProdId` go into one `toProdId`. */
export const prodRels = table(
  ProdRel,
  { prodRelId: 'id' },
  {
    form: {
      frProdId: 'foreignId',
      toProdId: 'foreignId',
      type: codesOf('PRODREL_T_'),
      num1: 'real',
      rmk: 'note',
    },
    indexes: [['toProdId']],
  },
);

class StoredProdImg extends ProdImg {
  fileId?: number;
}

export const prodImgs = table(
  StoredProdImg,
  { prodImgId: 'id', prodId: 'int', ...PICTURE_COLUMNS },
  { form: { title: 'text', ord: 'int', descri: 'note' }, alias: 'prodImg', indexes: [['prodId']] },
);

/** The library of brands, from which all companies choose. */
export const brands = table(
  Brand,
  { brandId: 'id', name: 'text', stat: 'int' },
  { search: ['name'] },
);
