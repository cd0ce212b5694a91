import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One line of an invoice. */
export class TransItm extends BaseEntity {
  /** The id of the order line that this line bills. */
  prodTransItmId = 0;
  qty = 0;
  qty1 = 0;
  /** Without the tax. */
  price = 0;
  num1 = 0;

  transItmId?: number;
  /** The invoice's id. */
  transId?: number;
  transType?: number;
  prodId?: number;
  prodName?: string;
  unit?: string;
  /** The tax per unit. */
  tax?: number;
  taxName?: string;

  static readonly schema = schema<TransItm>('TransItm', {
    prodTransItmId: 'int',
    qty: 'real',
    qty1: 'real',
    price: 'real',
    num1: 'int',
    transItmId: 'int',
    transId: 'int',
    transType: 'int',
    prodId: 'int',
    tax: 'real',
  });
}
