import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import {
  isInvoicedBySupplier,
  linesOfOrders,
  purchaseNotices,
  receivedOrders,
  servedOrders,
  storeOfOrder,
  storeOfReceivedOrder,
  supplierStaff,
  Viewer,
} from '@server/areas/cross-company';
import { deliveredQty } from '@server/areas/deliveries/deliveries';
import { IN_FORCE } from '@server/areas/deliveries/ordered-goods';
import { billed } from '@server/areas/invoices/invoices';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight, holderIds } from '@server/channel/rights';
import { getDocument } from '@server/documents/access';
import { refreshNotice } from '@server/documents/announce';
import { Notice } from '@server/documents/tables';
import { ReadonlyStore } from '@server/store/store';
import { moneyState } from './invoiced';
import { isComplete } from './orders';
import { Order, OrderLine, orderLines, orders } from './tables';

/*
 * A distribute purchase holds its buyer's figures. Its supplier sees in their place what it has
 * itself delivered, invoiced and been paid, and its own exchange rate.
 */

const { TRANS_CANCEL, TRANS_WAITING_DLV, TRANS_PDLV, TRANS_DLV } = StatusParam;

const hasMoved = oneOf(TRANS_PDLV, TRANS_DLV);

function isSupplied({ owner }: Viewer, order: Order): boolean {
  return order.owner !== owner && order.frId === owner;
}

export function orderAsSeen(viewer: Viewer, order: Order): Order {
  const { transType, stat, prodTransId, curr } = order;
  if (!isRelPurchaseTrans(transType) || stat === TRANS_CANCEL) return order;
  const { store } = viewer;
  const seen = { ...order, stat: statusAsSeen(store, order, storeOfOrder(viewer, prodTransId)) };
  if (!isSupplied(viewer, order)) return seen;
  const invoiced = billed(store, { transId: prodTransId });
  return { ...seen, ...currencyOf(store, curr), ...moneyState(order, invoiced) };
}

/**
 * The stored status of a distribute purchase locks it as soon as one side has moved goods. Each side sees
 * in its place what it has itself delivered or received. `own` is that side's store.
 */
export function statusAsSeen(
  own: ReadonlyStore,
  { transType, prodTransId, stat }: Order,
  source = own,
): number {
  if (!hasMoved(stat) || !isRelPurchaseTrans(transType)) return stat;
  const lines = source.find(orderLines, { prodTransId });
  const delivered = deliveredQty(own, prodTransId);
  if (isComplete(lines, delivered)) return TRANS_DLV;
  return lines.some((line) => delivered(line.prodTransItmId)) ? TRANS_PDLV : TRANS_WAITING_DLV;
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

/** The buyer's order doesn't count its supplier's invoices, but has to stay what they bill. */
export function requireNotInvoiced(call: Call, order: Order): void {
  if (isRelPurchaseTrans(order.transType) && isInvoicedBySupplier(call, order)) {
    refuse('The supplier has already invoiced this order');
  }
}

/** A distributor's latest notices of the purchases that it has placed with the caller. */
export function suppliedNotices(call: Call, toId: number, size?: number): Notice[] {
  const views = [receivedOrders(call), servedOrders(call, { toId })];
  const placed = views.flatMap((view) => view.sums([], ['prodTransId'], { toId }));
  return noticesAsSeen(call, placed, size);
}

/** Those who write deliveries have an order to do until the company has delivered all its goods. */
export function suppliedTodos(call: Call, toId?: number): Notice[] {
  if (!hasRight(call, FuncParam.DOCREATE)) return [];
  const placed = receivedOrders(call)
    .sums([], ['prodTransId'], { toId, stat: IN_FORCE })
    .map(({ prodTransId }) => prodTransId);
  const delivered = deliveredQty(call.store, placed);
  const lines = linesOfOrders(call, placed).sums(['qty'], ['prodTransId', 'prodTransItmId']);
  const open = lines.filter(({ prodTransItmId, qty }) => delivered(prodTransItmId) < qty);
  return noticesAsSeen(call, open);
}

/** Has the apps of the supplier's staff read their to-dos again. */
export function notifySupplier(call: Call, { frId }: Order): void {
  const staff = supplierStaff(call, frId).find();
  call.notify(
    staff.map(({ userId }) => userId),
    TypeParam.COMMAND_NEW_ACTIVITY,
  );
}

/** Notes that the caller has delivered a distributor's purchase, or passed it on. */
export function setSuppliedStatus(call: Call, prodTransId: number, stat: number): void {
  const theirs = storeOfReceivedOrder(call, prodTransId);
  if (theirs) {
    theirs.update(orders, prodTransId, { stat });
    refreshNotice(getDocument(theirs, orders, prodTransId));
  }
  call.notify(holderIds(call, FuncParam.DOCREATE), TypeParam.COMMAND_NEW_ACTIVITY);
}

/** To its supplier, a distribute purchase is a sale. */
function noticesAsSeen(call: Call, placed: Pick<Order, 'prodTransId'>[], size?: number): Notice[] {
  const ids = placed.map(({ prodTransId }) => prodTransId);
  return purchaseNotices(call, ids)
    .find({}, { size, ordering: 'crtDate DESC' })
    .map((notice) => {
      const order = storeOfOrder(call, notice.custId).get(orders, notice.custId)!;
      const { toId: entId, toName: entName, stat, statMny } = orderAsSeen(call, order);
      const type = TypeParam.ACTIVITY_T_SALES;
      return { ...notice, type, entId, entName, custStat1: stat, custStat2: statMny };
    });
}
