import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';

/**
 * A movement of goods from one company (`frId`) to another (`toId`): the seller's delivery order or
 * the buyer's goods receipt. `owner` is the company whose document it is.
 */
export class ProdTransf extends BaseEntity {
  ref = '';
  /** The number that users see. */
  custRef = '';
  transfDate = today();
  frName = '';
  toName = '';
  /** A message to the other party. */
  rmk = '';

  prodTransfId?: number;
  type?: number;
  prodType?: number;
  /** The order's id. */
  transId?: number;
  /** Of a receiving order: the id of its goods receipt. */
  parId?: number;
  frId?: number;
  toId?: number;
  frWarehouseId?: number;
  toWarehouseId?: number;
  owner?: number;
  stat?: number;
  statMny?: number;
  statAudit?: number;
  /** The id of the invoice that came with the goods. */
  num1?: number;

  static readonly schema = schema<ProdTransf>('ProdTransf', {
    prodTransfId: 'int',
    type: 'int',
    prodType: 'int',
    transId: 'int',
    parId: 'int',
    frId: 'int',
    toId: 'int',
    frWarehouseId: 'int',
    toWarehouseId: 'int',
    owner: 'int',
    stat: 'int',
    statMny: 'int',
    statAudit: 'int',
    num1: 'int',
  });
}

/** Whether the company sends the goods. Otherwise the document is a goods receipt. */
export function isOutgoing({ owner, frId }: ProdTransf): boolean {
  return owner === frId;
}
