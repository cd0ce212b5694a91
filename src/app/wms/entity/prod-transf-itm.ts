import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';
import { PickTransItm } from './pick-trans-itm';
import { StorageSpaceItm } from './storage-space-itm';

/** A line of a delivery order, a goods receipt or a receiving order. */
export class ProdTransfItm extends BaseEntity {
  qty = 0;
  /** What the delivery was made for, of which `qty` may be less. */
  qtyAsked = 0;
  /** How much of it has been received, or picked for a sale. */
  qtyRcvd = 0;
  qtyInv = 0;
  unit = '';
  price = 0;
  curr = '';
  prodName = '';
  batchRef = '';
  supplierRef = '';
  /** The day on which the batch expires. */
  date1 = '';

  prodTransfItmId?: number;
  prodTransfId?: number;
  /** The order line that it delivers. */
  prodTransItmId?: number;
  prodId?: number;

  // Worked out by the receiving and picking screens.

  /** How much is still to be received or picked. */
  currRcvdQty = 0;
  storageSpaceItmList: StorageSpaceItm[] = [];
  /** The sum of `storageSpaceItmList`. */
  currQtyStorage = 0;
  pickTransItmList: PickTransItm[] = [];
  currQtyPicking = 0;

  static readonly schema = schema<ProdTransfItm>('ProdTransfItm', {
    qty: 'real',
    qtyAsked: 'real',
    qtyRcvd: 'real',
    qtyInv: 'real',
    price: 'real',
    prodTransfItmId: 'int',
    prodTransfId: 'int',
    prodTransItmId: 'int',
    prodId: 'int',
    currRcvdQty: 'real',
    storageSpaceItmList: [StorageSpaceItm],
    currQtyStorage: 'real',
    pickTransItmList: [PickTransItm],
    currQtyPicking: 'real',
  });
}
