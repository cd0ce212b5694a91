/*
 * Defines the stored form of deliveries, pick orders and their lines, and derives the row types
 * from it, so a changed column shows up in the types as well. Receiving orders share the tables of
 * the receipts they belong to and refer to them through parId. Placements refer to a receiving
 * order's line through frId, while pick lines stand between a batch and a delivery line.
 */
import { PickTrans } from '@app/wms/entity/pick-trans';
import { PickTransItm } from '@app/wms/entity/pick-trans-itm';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { Row, table } from '@server/store/table';

/** Delivery orders and goods receipts, and the receiving orders of the latter. */
export const deliveries = table(
  ProdTransf,
  {
    prodTransfId: 'id',
    type: 'int',
    transId: 'int',
    parId: 'int',
    owner: 'int',
    ref: 'text',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    frWarehouseId: 'int',
    toWarehouseId: 'int',
    stat: 'int',
    statAudit: 'int',
  },
  {
    missing: 'The delivery was not found',
    form: { custRef: 'text', transfDate: 'day', rmk: 'note' },
    date: 'transfDate',
    indexes: [['frId', 'transfDate'], ['toId', 'transfDate'], ['transId'], ['parId']],
  },
);

export type Delivery = Row<typeof deliveries>;

/**
 * On a receiving order, prodTransItmId matches a line to that of the receipt. For picked
 * deliveries, qtyRcvd is set to the line's qty, and back to 0 when the picked order is cancelled.
 */
export const deliveryLines = table(
  ProdTransfItm,
  {
    prodTransfItmId: 'id',
    prodTransfId: 'int',
    prodTransItmId: 'int',
    prodId: 'int',
    prodName: 'text',
    unit: 'text',
    qtyAsked: 'real',
    qtyRcvd: 'real',
    qtyInv: 'real',
  },
  { form: { qty: 'real', batchRef: 'text', date1: 'day' }, indexes: [['prodTransfId']] },
);

export type DeliveryLine = Row<typeof deliveryLines>;

/** Where the goods of a receiving order's line go. They are no stock until it is finished. */
export const placements = table(
  StorageSpaceItm,
  {
    storageSpaceItmId: 'id',
    frId: 'int',
    storageAreaId: 'int',
    storageSpaceId: 'int',
    storageSpace: 'text',
    qty: 'real',
  },
  { indexes: [['frId']] },
);

/**
 * Here transId holds the prodTransfId of the delivery, and findPickOrder searches by it.
 */
export const pickOrders = table(
  PickTrans,
  {
    pickTransId: 'id',
    transId: 'int',
    owner: 'int',
    ref: 'text',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    transDate: 'day',
    stat: 'int',
  },
  {
    missing: 'The pick order was not found',
    date: 'transDate',
    indexes: [['transDate'], ['transId']],
  },
);

export type PickOrder = Row<typeof pickOrders>;

/**
 * The batch is in frId and the delivery line in toId, and several rows may share a toId. The
 * batch's place and reference are copied into frName and text2.
 */
export const pickLines = table(
  PickTransItm,
  {
    pickTransItmId: 'id',
    pickTransId: 'int',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    prodName: 'text',
    qty: 'real',
    text2: 'text',
  },
  { indexes: [['pickTransId']] },
);
