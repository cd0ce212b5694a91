import { oneOf } from '@app/core/entity/code';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { invoiceAmount } from '@app/oms/entity/order-totals';
import { storeOfOrder } from '@server/areas/cross-company';
import { deliveries, deliveryLines } from '@server/areas/deliveries/tables';
import { isPartyTo, isSent, isTrade, OpenLine } from '@server/areas/orders/orders';
import { Order, orderLines, orders } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { getRow } from '@server/channel/rows';
import { Except, ReadonlyStore } from '@server/store/store';
import { billed } from './invoices';
import { Invoice, InvoiceLine } from './tables';

const isClosed = oneOf(StatusParam.TRANS_CANCEL, StatusParam.TRANS_FINISH);

/** What an invoice is made from: an order, or one delivery of it (`prodTransfId` is else 0). */
export type Source = Pick<Invoice, 'transId' | 'prodTransfId'>;

/** An invoice that exists already leaves its own quantities out. */
type Biller = Source & Partial<Pick<Invoice, 'invId'>>;

/** An order with its lines. That of a distribute purchase stands in its buyer's store. */
export function orderOf(call: Call, prodTransId: number) {
  const store = storeOfOrder(call, prodTransId);
  const order = getRow(store, orders, prodTransId);
  return { store, order, lines: store.find(orderLines, { prodTransId }) };
}

/** The lines of which something is left to bill. Free goods alone get no invoice. */
export function billableLines(call: Call, biller: Biller): OpenLine[] {
  const { transId, prodTransfId } = biller;
  const { order, lines } = orderOf(call, transId);
  if (!isBillable(call, order)) return [];
  const invId = new Except(biller.invId ?? 0);
  const { qtyOf } = billed(call.store, { transId, invId });
  const mostOf = prodTransfId ? unbilledOfDelivery(call.store, biller) : () => Infinity;
  const open = lines
    .map((line) => {
      const { prodTransItmId: id, qty } = line;
      return { ...line, qtyOpen: quantity(Math.min(qty - qtyOf(id), mostOf(id))) };
    })
    .filter(({ qtyOpen }) => qtyOpen > 0);
  return open.some(({ price }) => price) ? open : [];
}

function isBillable({ owner }: Call, order: Order): boolean {
  const isInForce = isSent(order) && !isClosed(order.stat);
  return isPartyTo(order, owner) && isTrade(order) && isInForce && order.mnySale > 0;
}

function unbilledOfDelivery(store: ReadonlyStore, { transId, prodTransfId, invId = 0 }: Biller) {
  const hasMoved = store.get(deliveries, prodTransfId)?.stat === StatusParam.PRODTRANSF_DLV;
  const lines = hasMoved ? store.find(deliveryLines, { prodTransfId }) : [];
  const received = new Map(lines.map((line) => [line.prodTransItmId, line.qtyRcvd]));
  const { qtyOf } = billed(store, { transId, prodTransfId, invId: new Except(invId) });
  return (id: number) => (received.get(id) ?? 0) - qtyOf(id);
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
