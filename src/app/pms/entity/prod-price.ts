import { schema } from '@app/core/entity/schema';

/** A product's purchase price from one supplier, or its price for one distributor. */
export class ProdPrice {
  prodPriceId?: number;
  prodId?: number;
  prodAttrId?: number;
  type?: number;
  /** The company id of the supplier or the distributor. */
  owner?: number;
  ownerName?: string;
  price?: number;
  curr?: string;
  ref?: string;
  /** 1 for "Default", 2 for "Backup". */
  kind?: number;
  text1?: string;
  text2?: string;
  rmk?: string;

  static readonly schema = schema<ProdPrice>('ProdPrice', {
    prodPriceId: 'int',
    prodId: 'int',
    prodAttrId: 'int',
    type: 'int',
    owner: 'int',
    price: 'real',
    kind: 'int',
  });
}
