import { oneOf } from '@app/core/entity/code';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { isOpenTo, storeOfOrder } from '@server/areas/cross-company';
import {
  isIncomingTransfer,
  isRentalOrder,
  isSent,
  isTrade,
  OpenLine,
} from '@server/areas/orders/orders';
import { Order, OrderLine, orderLines, orders } from '@server/areas/orders/tables';
import { isStocked } from '@server/areas/products/stocked';
import { prods } from '@server/areas/products/tables';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Above } from '@server/store/store';
import { assignedQty, linesOf } from './deliveries';
import { Delivery, DeliveryLine, deliveryLines } from './tables';

const { TRANS_CONFRIM, TRANS_WATTING_PAYMENT, TRANS_TRANSFERRED } = StatusParam;
const { TRANS_WAITING_DLV, TRANS_PDLV, TRANS_DLV } = StatusParam;

/** An order's status until all its goods have moved. */
export const NOT_DELIVERED = [
  TRANS_CONFRIM,
  TRANS_WATTING_PAYMENT,
  TRANS_TRANSFERRED,
  TRANS_WAITING_DLV,
  TRANS_PDLV,
];

// What the supplier of a distribute purchase has delivered, its buyer has yet to receive. The goods
// of an order that was passed on come to the company, which delivers them to whoever ordered them.
export const IN_FORCE = [...NOT_DELIVERED, TRANS_DLV];

const isInForce = oneOf(...IN_FORCE);

/**
 * An order's lines, or none unless the caller's company has to deliver or receive its goods. What the
 * delivery `but` takes of them is open.
 */
export function orderedLines(call: Call, prodTransId: number, but?: number): OpenLine[] {
  const order = storeOfOrder(call, prodTransId).get(orders, prodTransId);
  if (!order || !isDeliverable(call, order)) return [];
  const assigned = assignedQty(call.store, prodTransId, but);
  return linesToMove(call, prodTransId).map((line) => ({
    ...line,
    qtyOpen: quantity(line.qty - assigned(line.prodTransItmId)),
  }));
}

/** A distributor's order says what that keeps in stock, so its supplier goes by its own products. */
function linesToMove(call: Call, prodTransId: number): OrderLine[] {
  const store = storeOfOrder(call, prodTransId);
  const lines = store.find(orderLines, { prodTransId });
  if (store.get(orders, prodTransId)?.owner === call.owner) return lines;
  const { RS_YES, RS_NO } = SystemParam;
  return lines.map((line) => {
    const prod = call.store.first(prods, { prodId: line.prodId });
    return prod ? { ...line, invt: isStocked(prod) ? RS_YES : RS_NO } : line;
  });
}

function isDeliverable(call: Call, order: Order): boolean {
  const hasGoods = isTrade(order) || isRentalOrder(order) || isIncomingTransfer(order);
  return isOpenTo(call, order) && hasGoods && isSent(order) && isInForce(order.stat);
}

/** A line of a delivery, with the order line that it is for. */
export type OrderedGoods = DeliveryLine & { ordered: OpenLine };

/**
 * The lines of a delivery that have a quantity. An order can be changed or cancelled until its
 * first goods have moved, so this refuses goods that it no longer asks for.
 */
export function goodsOf(
  call: Call,
  delivery: Delivery,
  lines = linesOf(call.store, delivery),
): OrderedGoods[] {
  const open = orderedLines(call, delivery.transId, delivery.prodTransfId);
  return lines
    .filter(({ qty }) => qty > 0)
    .map((line) => {
      const ordered = findOrdered(open, line) ?? refuse('The order no longer asks for these goods');
      if (line.qty <= ordered.qtyOpen) return { ...line, ordered };
      const qty = Math.max(0, ordered.qtyOpen);
      return refuse('Only {{qty}} of {{name}} left', { qty, name: line.prodName });
    });
}

/** The same for a delivery whose goods are about to move, which takes at least one with a quantity. */
export function goodsToMove(call: Call, delivery: Delivery): OrderedGoods[] {
  const goods = goodsOf(call, delivery);
  return goods.length ? goods : refuse('Please enter the quantity');
}

/** Those lines of a delivery that come out of stock. Services and the like don't. */
export function stockedLines(call: Call, { prodTransfId, transId }: Delivery): DeliveryLine[] {
  const stocked = linesToMove(call, transId).filter(({ invt }) => invt === SystemParam.RS_YES);
  const prodTransItmId = stocked.map((line) => line.prodTransItmId);
  return call.store.find(deliveryLines, { prodTransfId, prodTransItmId, qty: new Above(0) });
}

/** Whether `goodsOf` would refuse. */
export function isOutdated(call: Call, delivery: Delivery): boolean {
  const open = orderedLines(call, delivery.transId, delivery.prodTransfId);
  return linesOf(call.store, delivery).some(
    (line) => line.qty > (findOrdered(open, line)?.qtyOpen ?? 0),
  );
}

function findOrdered(open: OpenLine[], { prodTransItmId, prodId }: DeliveryLine) {
  return open.find((line) => line.prodTransItmId === prodTransItmId && line.prodId === prodId);
}
