import { StatusParam } from '@app/core/entity/status-param';
import { deliveredQty } from '@server/areas/deliveries/deliveries';
import { billed } from '@server/areas/invoices/invoices';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { Call } from '@server/channel/call';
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
