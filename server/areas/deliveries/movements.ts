import { totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { setDelivered } from '@server/areas/orders/delivered';
import { homePrice } from '@server/areas/orders/orders';
import { orders } from '@server/areas/orders/tables';
import { costAccount } from '@server/areas/products/accounts';
import { adoptProduct } from '@server/areas/products/adopted';
import { move, Movement, MovingDocument } from '@server/areas/stock/move';
import { Picked } from '@server/areas/stock/picks';
import { Call } from '@server/channel/call';
import { setDocumentState } from '@server/documents/changes';
import { deliveredQty } from './deliveries';
import { OrderedGoods } from './ordered-goods';
import { deliveries, Delivery, deliveryLines } from './tables';

const { IL_T_STORING, IL_T_SHIPING } = TypeParam;
const { PRODTRANSF_T_RENTAL_DO, PRODTRANSF_T_RO_TRANSFER } = TypeParam;

/** Goods that come in together: they become one batch. */
type Lot = Pick<Movement, 'qty' | 'storageSpaceId' | 'batchRef' | 'date1'>;

export function isFromStock({ ordered }: OrderedGoods): boolean {
  return ordered.invt === SystemParam.RS_YES;
}

function logEntry(delivery: Delivery, type: MovingDocument['type']): MovingDocument {
  return { type, prodTransfType: delivery.type, ref: delivery.custRef, day: delivery.transfDate };
}

/** Takes a line's goods out of stock, as the cost of the sale. Rented ones become fixed assets. */
export function shipGoods(
  { store }: Call,
  delivery: Delivery,
  { prodTransfItmId, prodId, qty, ordered }: OrderedGoods,
  picked?: Picked[],
): void {
  const cost = costAccount(store, { prodId });
  const against = delivery.type === PRODTRANSF_T_RENTAL_DO ? Account.FIXED_ASSETS : cost;
  // What was picked leaves the stock, even if the product is no longer kept there.
  const invt = picked?.length ? SystemParam.RS_YES : ordered.invt;
  const goods = { prodId, qty, invt, picked };
  move(store, logEntry(delivery, IL_T_SHIPING), goods, against);
  store.update(deliveryLines, prodTransfItmId, { qtyRcvd: qty });
}

/**
 * Puts what has arrived of a line in stock, at its order's net price. The line keeps that much, and
 * the rest is open on the order again. A batch that came with its number and date keeps them.
 */
export function receiveGoods(
  call: Call,
  receipt: Delivery,
  { prodTransfItmId, prodId, batchRef, date1, ordered }: OrderedGoods,
  lots: Lot[],
): void {
  const { store } = call;
  adoptProduct(call, receipt.frId, prodId);
  const price = homePrice(store.get(orders, receipt.transId)!, ordered);
  const goods = { prodId, invt: ordered.invt, price, warehouseId: receipt.toWarehouseId };
  const isTransfer = receipt.type === PRODTRANSF_T_RO_TRANSFER;
  const against = isTransfer ? Account.RELATED_COMPANIES : Account.GOODS_NOT_BILLED;
  for (const lot of lots) {
    const batch = { batchRef: batchRef || lot.batchRef, date1: date1 || lot.date1 };
    move(store, logEntry(receipt, IL_T_STORING), { ...goods, ...lot, ...batch }, against);
  }
  const qty = totalQty(lots);
  store.update(deliveryLines, prodTransfItmId, { qty, qtyRcvd: qty });
}

/** Brings a delivery and its order up to date with the goods that have moved. */
export function finishMovement(call: Call, { prodTransfId, transId }: Delivery): void {
  const { store } = call;
  setDocumentState(call, deliveries, prodTransfId, { stat: StatusParam.PRODTRANSF_DLV });
  store.delete(deliveryLines, { prodTransfId, qty: 0 });
  setDelivered(call, transId, deliveredQty(store, transId));
}
