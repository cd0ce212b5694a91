import { oneOf } from '@app/core/entity/code';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { invoiceAmount } from '@app/oms/entity/order-totals';
import { storeOfOrder } from '@server/areas/cross-company';
import { deliveries, deliveryLines } from '@server/areas/deliveries/tables';
import { isSent, isTrade, Order, OrderLine } from '@server/areas/orders/orders';
import { orderLines, orders } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { ReadonlyStore } from '@server/store/store';
import { billed } from './invoices';
import { Invoice, InvoiceLine } from './tables';

const isEnded = oneOf(StatusParam.TRANS_CANCEL, StatusParam.TRANS_FINISH);

/** What an invoice is made from: an order, or one delivery of it (`prodTransfId` is else 0). */
export type Source = Pick<Invoice, 'transId' | 'prodTransfId'>;

/** An order line, and how much of it a new invoice may bill. */
export type BillableLine = OrderLine & { qtyOpen: number };

/** An order with its lines. That of a distribute purchase stands in its buyer's store. */
export function orderOf(call: Call, prodTransId: number) {
  const store = storeOfOrder(call, prodTransId);
  const order = store.get(orders, prodTransId) ?? refuse('No Data');
  return { store, order, lines: store.find(orderLines, { prodTransId }) };
}

/** The lines of which something is left to bill. */
export function billableLines(call: Call, { transId, prodTransfId }: Source): BillableLine[] {
  const { order, lines } = orderOf(call, transId);
  if (!isBillable(call, order)) return [];
  const { qtyOf } = billed(call.store, { transId });
  const mostOf = prodTransfId ? unbilledOfDelivery(call.store, prodTransfId) : () => Infinity;
  return lines
    .map((line) => {
      const { prodTransItmId: id, qty } = line;
      return { ...line, qtyOpen: quantity(Math.min(qty - qtyOf(id), mostOf(id))) };
    })
    .filter(({ qtyOpen }) => qtyOpen > 0);
}

/** Each side of a distribute purchase keeps invoices of its own for the buyer's order. */
function isBillable({ owner }: Call, order: Order): boolean {
  const isParty = order.owner === owner || order.frId === owner;
  return isParty && isTrade(order) && isSent(order) && !isEnded(order.stat);
}

function unbilledOfDelivery(store: ReadonlyStore, prodTransfId: number) {
  const hasMoved = store.get(deliveries, prodTransfId)?.stat === StatusParam.PRODTRANSF_DLV;
  const lines = hasMoved ? store.find(deliveryLines, { prodTransfId }) : [];
  const unbilled = new Map(lines.map((line) => [line.prodTransItmId, line.qtyRcvd - line.qtyInv]));
  return (prodTransItmId: number) => unbilled.get(prodTransItmId) ?? 0;
}

/** The amount of a draft with these lines. */
export function amountOf(call: Call, transId: number, taken: InvoiceLine[]): number {
  const { order, lines } = orderOf(call, transId);
  const before = billed(call.store, { transId });
  const shares = lines.map(({ prodTransItmId: id, qty, price, tax }) => ({
    price,
    tax,
    qty: taken.find((line) => line.prodTransItmId === id)?.qty ?? 0,
    pendingQty: quantity(qty - before.qtyOf(id)),
  }));
  return invoiceAmount({ ...order, mnyInv: before.amt }, shares);
}
