import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransEditable } from '@app/core/entity/status-rules';
import { isPurchaseTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { distributors } from '@server/areas/cross-company';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { announce } from '@server/documents/announce';
import { Task } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { orderTypeOf } from './order-types';
import { orders } from './tables';

const { TRANS_PO, TRANS_DELETE, COMMON_ACTIVE } = StatusParam;
const isUnsent = oneOf(TRANS_PO, TRANS_DELETE);

/** An order that the caller's company wrote. */
export function ownOrder({ store }: Call, prodTransId = 0): ProdTrans {
  return store.get(orders, prodTransId) ?? refuse('No Data');
}

/** An own order, or another company's that was sent to the caller's or is a distributor's sale. */
export function readOrder(call: Call, prodTransId: number): ProdTrans {
  const order = call.store.everywhere.get(orders, prodTransId);
  return order && mayRead(call, order) ? order : refuse('No Data');
}

function mayRead(call: Call, order: ProdTrans): boolean {
  const { owner = 0, frId, toId, transType } = order;
  if (owner === call.owner) return true;
  const isSale = isSalesTrans(transType) && distributors(call).includes(owner);
  return isSent(order) && (frId === call.owner || toId === call.owner || isSale);
}

/** The store with the memo and the photos of an order that the caller may read. */
export function storeOfOrder(call: Call, prodTransId = 0): Store {
  const order = call.store.everywhere.get(orders, prodTransId);
  return order && mayRead(call, order) ? call.store.of(order.owner!) : call.store;
}

/** Submitted, and approved where that is needed. */
export function isSent({ stat, statAudit }: ProdTrans): boolean {
  return !isUnsent(stat) && (!statAudit || statAudit === COMMON_ACTIVE);
}

/** An order that the caller may change now. */
export function editableOrder(call: Call, prodTransId?: number): ProdTrans {
  const order = ownOrder(call, prodTransId);
  requireOrderRight(call, order);
  return isProdTransEditable(order) ? order : refuse('This can no longer be changed');
}

/** Refuses a caller who lacks the right for this type of order. */
export function requireOrderRight(call: Call, order: Partial<ProdTrans>): void {
  const { right } = orderTypeOf(order) ?? refuse('Please select a type');
  if (!hasRight(call, right)) refuse('You do not have the right to do this');
}

/** The company on the other side of an order. */
export function partnerOf(order: ProdTrans): { entId: number; entName: string } {
  const { frId = 0, frName = '', toId = 0, toName = '' } = order;
  return isPurchaseTrans(order.transType)
    ? { entId: frId, entName: frName }
    : { entId: toId, entName: toName };
}

/** Says how an order stands, and whose turn it is. */
export function announceOrder(
  call: Call,
  prodTransId: number,
  turn?: Partial<Record<Task, number[]>>,
): void {
  const order = ownOrder(call, prodTransId);
  const type = orderTypeOf(order)?.notice;
  if (!type) return;
  const { custRef, stat, statMny, curr, mnySale } = order;
  const state = { custStat1: stat, custStat2: statMny, curr, mny1: mnySale, custMny1: mnySale };
  announce(call, { type, custId: prodTransId, ref: custRef, ...partnerOf(order), ...state }, turn);
}
