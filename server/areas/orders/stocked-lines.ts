import { SystemParam } from '@app/core/entity/system-param';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { UNDER_WAY } from '@server/areas/deliveries/deliveries';
import { updatePicking } from '@server/areas/deliveries/picking';
import { deliveries } from '@server/areas/deliveries/tables';
import { bookInvoice } from '@server/areas/invoices/booking';
import { invoices } from '@server/areas/invoices/tables';
import { Call } from '@server/channel/call';
import { ReadonlyStore } from '@server/store/store';
import { isIncomingTransfer } from './orders';
import { orderLines, orders } from './tables';

const { RS_YES, RS_NO } = SystemParam;

/**
 * Brings the order lines of which nothing has moved up to date with a product whose "Inventory" was
 * switched on or off. Goods of a transfer have left its sender, so these stay as they are. Switching off
 * makes a cost of a billed purchase, which then stays one.
 */
export function setStocked(call: Call, prodId: number, isStocked: boolean): void {
  const { store } = call;
  const [invt, former] = isStocked ? [RS_YES, RS_NO] : [RS_NO, RS_YES];
  const untouched = { prodId, invt: former, deliyQty: 0 };
  for (const { prodTransItmId, prodTransId, invQty } of store.find(orderLines, untouched)) {
    const order = store.get(orders, prodTransId)!;
    const isBilledPurchase = isPurchaseTrans(order.transType) && invQty > 0;
    if (isIncomingTransfer(order) || (isBilledPurchase && isStocked)) continue;
    store.update(orderLines, prodTransItmId, { invt });
    if (isBilledPurchase) {
      for (const bill of store.find(invoices, { transId: prodTransId })) bookInvoice(store, bill);
    }
  }
  // Those of distributors' orders too, whose lines are stored with the buyer.
  for (const delivery of store.find(deliveries, { stat: UNDER_WAY })) updatePicking(call, delivery);
}

/** Whether any of these products was received or billed while it wasn't kept in stock. */
export function wasBoughtAsCost(store: ReadonlyStore, prodId: number[]): boolean {
  const lines = store.find(orderLines, { prodId, invt: RS_NO });
  return lines
    .filter(({ invQty, deliyQty }) => invQty > 0 || deliyQty > 0)
    .some(({ prodTransId }) => isPurchaseTrans(store.get(orders, prodTransId)!.transType));
}
