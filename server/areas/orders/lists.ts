/*
 * Answers the read requests for orders, both lists and single ones. Searches by criteria pass the
 * wanted order types through `readable`, so a caller's rights narrow the result instead of
 * refusing the request. Lookups by id go through `readDocument` instead. Distribute purchases take
 * a path of their own, because their rows come from two sources that must be merged before they
 * are cut into pages.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { receivedOrders } from '@server/areas/cross-company';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuseIfEmpty } from '@server/channel/refusal';
import { findPage, listCriteria } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { Criteria, Except } from '@server/store/store';
import { readableOrderTypes } from './kinds';
import { orderAsSeen } from './supplied';
import { Order, orders } from './tables';

const {
  PRODTRANS_T_P_REL,
  PRODTRANS_T_S,
  PRODTRANS_T_S_REL,
  PRODTRANS_T_S_Q,
  PRODTRANS_T_S_Q_L,
  PRODTRANS_T_Q,
} = TypeParam;
const { TRANS_DELETE } = StatusParam;

const SALES = [PRODTRANS_T_S, PRODTRANS_T_S_REL, PRODTRANS_T_S_Q, PRODTRANS_T_S_Q_L];

/** Finding orders. */
export const listActions: Area = signedIn({
  getProdTransList,
  /** Excludes counter sales, which have their own lists. */
  getSaleProdTransList: (call) => listOrders(call, SALES),
  getQuotationProdTransList: (call) => listOrders(call, [PRODTRANS_T_Q]),
  getQuotationSalesProdTransList,
  getProdTransByAttr,
  getRelSaleProdTransByAttr: (call) => readOrder(call, call.id(orders)),
});

function getProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const transType = call.number('prodTrans.transType');
  // A type of 0 counts as none given, so the list then covers all types the caller may read.
  if (transType !== PRODTRANS_T_P_REL) return listOrders(call, transType ? [transType] : undefined);
  return relPurchases(call, {
    ...listCriteria(call, orders),
    transType: readable(call, [transType]),
  });
}

export function listOrders(
  call: Call,
  types?: number[],
  fixed?: Criteria<Order>,
): { ProdTrans: ProdTrans[] } {
  // `transType` comes after the spread, so `fixed` can't widen the types beyond the readable ones.
  return { ProdTrans: findPage(call, orders, { ...fixed, transType: readable(call, types) }) };
}

/** Those of the types, or of all types, that the caller may read. */
function readable(call: Call, types?: number[]): number[] {
  // Without `types` the `?? true` keeps each readable type. If none of the wanted types is
  // readable, the result is an empty array, not undefined.
  return readableOrderTypes(call).filter((type) => types?.includes(type) ?? true);
}

/** A distribute purchase is listed for its buyer and, once sent, for its supplier too. */
function relPurchases(call: Call, criteria: Criteria<ProdTrans>): { ProdTrans: ProdTrans[] } {
  // `index` and `size` are kept out of `range`: paging each source by itself would skip or
  // misplace rows of the merged list.
  const { index = 0, size, ...range } = call.page(orders);
  const own = call.store.find(orders, criteria, range);
  const received = receivedOrders(call).find(criteria, range);
  const rows = [...own, ...received].sort((a, b) => b.transDate.localeCompare(a.transDate));
  // Index 20 and size 10 give rows 20 to 29; without a size, all rows from `index` on.
  const page = rows.slice(index, size ? index + size : undefined);
  return { ProdTrans: page.map((order) => orderAsSeen(call, order)) };
}

function getQuotationSalesProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const parId = call.number('prodTrans.prodTransId');
  const stat = new Except(TRANS_DELETE);
  // Without a quotation id no search is made, and the empty list meets `refuseIfEmpty` just as a
  // quotation without sales does.
  const sales = parId ? call.store.find(orders, { parId, stat, transType: readable(call) }) : [];
  return { ProdTrans: refuseIfEmpty(sales) };
}

function readOrder(call: Call, prodTransId: number): ProdTrans {
  return orderAsSeen(call, readDocument(call, orders, prodTransId).record);
}

/** Finds an order by its id, or else by its exact reference. */
function getProdTransByAttr(call: Call): ProdTrans {
  const prodTransId = call.id(orders);
  if (prodTransId) return readOrder(call, prodTransId);
  const [ref, custRef] = [call.text('prodTrans.ref'), call.text('prodTrans.custRef')];
  if (!ref && !custRef) notFound(orders);
  const stat = new Except(TRANS_DELETE);
  const criteria = { ref: ref || undefined, custRef: custRef || undefined, stat };
  const transType = call.number('prodTrans.transType');
  const order = { ...criteria, transType: readable(call, transType ? [transType] : undefined) };
  // If several orders share the reference, the one with the highest id is taken.
  return call.store.first(orders, order, 'prodTransId DESC') ?? notFound(orders);
}
