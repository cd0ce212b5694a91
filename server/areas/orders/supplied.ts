import { StatusParam } from '@app/core/entity/status-param';
import { receivedOrderNotices, receivedOrders } from '@server/areas/cross-company';
import { deliveredQty } from '@server/areas/deliveries/deliveries';
import { billed } from '@server/areas/invoices/invoices';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { Call } from '@server/channel/call';
import { Notice } from '@server/documents/tables';
import { moneyState } from './invoiced';
import { Order, OrderLine } from './orders';

/*
 * A distribute purchase holds its buyer's figures. Its supplier sees in their place what it has
 * itself delivered, invoiced and been paid, and its own exchange rate.
 */

function isSupplied({ owner }: Call, order: Order): boolean {
  return order.owner !== owner && order.frId === owner;
}

export function orderAsSeen(call: Call, order: Order): Order {
  if (!isSupplied(call, order) || order.stat === StatusParam.TRANS_CANCEL) return order;
  const invoiced = billed(call.store, { transId: order.prodTransId });
  return { ...order, ...currencyOf(call.store, order.curr), ...moneyState(order, invoiced) };
}

export function linesAsSeen(call: Call, order: Order, lines: OrderLine[]): OrderLine[] {
  if (!isSupplied(call, order)) return lines;
  const delivered = deliveredQty(call.store, order.prodTransId);
  const invoiced = billed(call.store, { transId: order.prodTransId }).qtyOf;
  return lines.map((line) => ({
    ...line,
    deliyQty: delivered(line.prodTransItmId),
    invQty: invoiced(line.prodTransItmId),
  }));
}

/** A distributor's latest notices of the purchases that it has placed with the caller. */
export function noticesAsSeen(call: Call, distributor: number, size?: number): Notice[] {
  const placed = receivedOrders(call);
  return receivedOrderNotices(call, distributor)
    .find({}, { size, ordering: 'crtDate DESC' })
    .map((notice) => {
      const { toId, toName, statMny } = orderAsSeen(call, placed.get(notice.custId)!);
      return { ...notice, entId: toId, entName: toName, custStat2: statMny };
    });
}
