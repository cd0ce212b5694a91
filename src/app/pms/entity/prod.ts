import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A product: goods or a service that a company buys, sells, stocks or builds. */
export class Prod extends BaseEntity {
  total = 0;
  currOwner = 0;
  type = 0;
  /** Bought, sold, both or neither: a `PROD_K_` code. */
  kind = 0;
  /** Prices and costs are without the tax, unless their name says otherwise. */
  price = 0;
  cost = 0;
  /** The price for the company's distributors. */
  distributeCost = 0;
  ref = '';
  barcode = '';
  /** SKU */
  text1 = '';
  curr = '';
  name = '';
  loc = '';
  lang = '';
  brandName = '';

  prodId?: number;
  /** The sellable row of the product. Each sub price is such a row of its own. */
  prodAttrId?: number;
  parProdAttrId?: number;
  subProd?: number;
  subName?: string;
  prodType?: number;
  prodCatgyId?: number;
  brandId?: number;
  unit?: string;
  /** Model */
  text2?: string;
  /**
   * Tag ids of the office edition: scenes (`text3`), a role (`text4`), custom tags (`text5`) and a
   * class (`text6`).
   */
  text3?: string;
  text4?: string;
  text5?: string;
  text6?: string;
  text7?: string;
  text8?: string;
  img?: string;
  thumbImg?: string;
  mfCode?: string;

  priceType?: number;
  priceEdit?: number;
  priceHasTax?: number;
  extendPriceHasTax?: number;
  disc?: number;
  discVal?: number;
  salesTaxId?: number;
  salesTax?: string;
  salesStmtId?: number;
  salesStmt?: string;
  salesDescri?: string;

  costHasTax?: number;
  purchaseTaxId?: number;
  purchaseTax?: string;
  purchaseStmtId?: number;
  purchaseStmt?: string;
  purchaseDescri?: string;

  /** Whether stock is held. */
  invt?: number;
  invtStmtId?: number;
  invtStmt?: string;
  qtyLowAlert?: number;
  /** What is in stock; only the answers that are named after it carry it. */
  qty?: number;

  stat?: number;
  owner?: number;
  /** The company from whose catalogue the product comes. */
  frId?: number;
  /** On a product of the system itself: the kind of site that it stands for. */
  num1?: number;
  sDescri?: string;

  static readonly schema = schema<Prod>('Prod', {
    total: 'real',
    currOwner: 'int',
    type: 'int',
    kind: 'int',
    price: 'real',
    cost: 'real',
    distributeCost: 'real',
    prodId: 'int',
    prodAttrId: 'int',
    parProdAttrId: 'int',
    subProd: 'int',
    prodType: 'int',
    prodCatgyId: 'int',
    brandId: 'int',
    img: 'raw',
    thumbImg: 'raw',
    priceType: 'int',
    priceEdit: 'int',
    priceHasTax: 'real',
    extendPriceHasTax: 'real',
    disc: 'real',
    discVal: 'real',
    salesTaxId: 'int',
    salesStmtId: 'int',
    costHasTax: 'real',
    purchaseTaxId: 'int',
    purchaseStmtId: 'int',
    invt: 'int',
    invtStmtId: 'int',
    qtyLowAlert: 'real',
    qty: 'real',
    stat: 'int',
    owner: 'int',
    frId: 'int',
    num1: 'int',
  });
}
