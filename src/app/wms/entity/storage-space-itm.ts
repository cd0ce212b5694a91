import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** Goods that lie in one storage space. */
export class StorageSpaceItm extends BaseEntity {
  storageAreaId = 0;
  /** The area's name. */
  storageArea = '';
  storageSpaceId = 0;
  /** The space's name. */
  storageSpace = '';
  prodName = '';
  /** What was stored. */
  qty = 0;
  qtyUsed = 0;
  /** Picked for deliveries, but still in the space. */
  qtyBooked = 0;
  qtyAvailable = 0;
  unit = '';
  batchRef = '';
  supplierRef = '';
  /** The expiry date. */
  date1 = '';
  date2 = '';
  storeDate = '';
  editDate = '';
  ownerName = '';

  storageSpaceItmId?: number;
  /** The received line from which the goods were stored. */
  frId?: number;
  prodId?: number;
  /** The warehouse's id. */
  owner?: number;
  stat?: number;

  static readonly schema = schema<StorageSpaceItm>('StorageSpaceItm', {
    storageAreaId: 'int',
    storageSpaceId: 'int',
    qty: 'real',
    qtyUsed: 'real',
    qtyBooked: 'real',
    qtyAvailable: 'real',
    storageSpaceItmId: 'int',
    frId: 'int',
    prodId: 'int',
    owner: 'int',
    stat: 'int',
  });
}
