import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** What a list of product IDs is asked for by. */
export const ProdCodeOwner = { BATCH: 1, STOCK_RECORD: 2 } as const;

/** A product ID: a code that stands for one piece of a product. */
export class ProdCode extends BaseEntity {
  prodCodeId?: number;
  /** The text of its barcode. */
  code?: string;
  prodName = '';
  /** The stock batch that the piece belongs to. */
  owner?: number;
  ownerName = '';
  rmk = '';
  crtDate?: string;
  stat?: number;

  static readonly schema = schema<ProdCode>('ProdCode', {
    prodCodeId: 'int',
    owner: 'int',
    stat: 'int',
  });
}
