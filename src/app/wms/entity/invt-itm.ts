import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A batch: goods of one product that came in together, at one price. */
export class InvtItm extends BaseEntity {
  prodName = '';
  unit = '';
  /** The batch number. */
  batchRef = '';
  /** The expiry date, which a time may follow. */
  date1 = '';

  invtItmId?: number;
  invtId?: number;
  /** The holder of the stock record. */
  invtOwner?: number;
  prodId?: number;
  /** What came in. */
  qty?: number;
  /** What has been taken out since. */
  qtyUse?: number;
  /** The cost of one unit. */
  price?: number;
  curr?: string;
  storeDate?: string;
  type?: number;
  stat?: number;

  static readonly schema = schema<InvtItm>('InvtItm', {
    invtItmId: 'int',
    invtId: 'int',
    invtOwner: 'int',
    prodId: 'int',
    qty: 'real',
    qtyUse: 'real',
    price: 'real',
    type: 'int',
    stat: 'int',
  });
}
