import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import {
  receivedOrderNotices,
  receivedOrders,
  storeOfReceivedOrder,
  supplierStaff,
} from '@server/areas/cross-company';
import { deliveredQty } from '@server/areas/deliveries/deliveries';
import { billed } from '@server/areas/invoices/invoices';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { Call } from '@server/channel/call';
import { hasRight, holderIds } from '@server/channel/rights';
import { getDocument } from '@server/documents/access';
import { refreshNotice } from '@server/documents/announce';
import { Notice } from '@server/documents/tables';
import { Criteria } from '@server/store/store';
import { moneyState } from './invoiced';
import { Order, OrderLine, orders } from './tables';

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
export function suppliedNotices(call: Call, toId: number, size?: number): Notice[] {
  return noticesAsSeen(call, { toId }, size);
}

/** Those who write deliveries have an order to do until all its goods have left or it is passed on. */
export function suppliedTodos(call: Call, toId?: number): Notice[] {
  if (!hasRight(call, FuncParam.DOCREATE)) return [];
  const { TRANS_CONFRIM, TRANS_PDLV } = StatusParam;
  return noticesAsSeen(call, { toId, stat: [TRANS_CONFRIM, TRANS_PDLV] });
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
function noticesAsSeen(call: Call, criteria: Criteria<ProdTrans>, size?: number): Notice[] {
  const placed = receivedOrders(call);
  const type = TypeParam.ACTIVITY_T_SALES;
  return receivedOrderNotices(call, criteria)
    .find({}, { size, ordering: 'crtDate DESC' })
    .map((notice) => {
      const { toId, toName, statMny } = orderAsSeen(call, placed.get(notice.custId)!);
      return { ...notice, type, entId: toId, entName: toName, custStat2: statMny };
    });
}
