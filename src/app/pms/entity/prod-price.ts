import { schema } from '@app/core/entity/schema';

/** What a product costs from one supplier, or for one distributor. */
export class ProdPrice {
  prodPriceId?: number;
  prodId?: number;
  prodAttrId?: number;
  type?: number;
  /** The supplier or the distributor. */
  owner?: number;
  ownerName?: string;
  price?: number;
  curr?: string;
  ref?: string;
  /** 1 for the usual source, 2 for the one to fall back on. */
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
