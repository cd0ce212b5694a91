import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { distributors } from '@server/areas/cross-company';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { list, listCriteria } from '@server/channel/standard-actions';
import { Criteria, Except } from '@server/store/store';
import { isSent, readOrder } from './orders';
import { orderLines, orders } from './tables';

const {
  PRODTRANS_T_P_REL,
  PRODTRANS_T_S,
  PRODTRANS_T_S_REL,
  PRODTRANS_T_S_Q,
  PRODTRANS_T_S_Q_L,
  PRODTRANS_T_Q,
} = TypeParam;
const { TRANS_CONFRIM, TRANS_WATTING_PAYMENT, TRANS_WAITING_DLV, TRANS_PDLV } = StatusParam;
const { TRANS_CANCEL, TRANS_DELETE } = StatusParam;
const isDelivering = oneOf(TRANS_CONFRIM, TRANS_WATTING_PAYMENT, TRANS_WAITING_DLV, TRANS_PDLV);

const SALES = [PRODTRANS_T_S, PRODTRANS_T_S_REL, PRODTRANS_T_S_Q, PRODTRANS_T_S_Q_L];

/** Finding orders. */
export const listActions: Area = signedIn({
  getProdTransList,
  /** Excludes counter sales, which have their own lists. */
  getSaleProdTransList: list(orders, { transType: SALES }),
  getQuotationProdTransList: list(orders, { transType: PRODTRANS_T_Q }),
  getQuotationSalesProdTransList,
  getProdTransByAttr,
  getRelSaleProdTransByAttr: (call) => readOrder(call, call.number('prodTrans.prodTransId')),
  getRelSaleComfiredProdTransList,
  checkProdTransNeedNewsDO,
});

function getProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const criteria = listCriteria(call, orders);
  if (criteria.transType === PRODTRANS_T_P_REL) return relPurchases(call, criteria);
  return { ProdTrans: call.store.find(orders, criteria, call.page(orders)) };
}

/** A distribute purchase is listed for its buyer and, once sent, for its supplier too. */
function relPurchases(call: Call, criteria: Criteria<ProdTrans>): { ProdTrans: ProdTrans[] } {
  const { index = 0, size, ...range } = call.page(orders);
  const { store, owner: frId } = call;
  const own = store.find(orders, criteria, range);
  const received = store.everywhere.find(orders, { ...criteria, frId }, range).filter(isSent);
  const rows = [...own, ...received].sort((a, b) => b.transDate.localeCompare(a.transDate));
  return { ProdTrans: rows.slice(index, size ? index + size : undefined) };
}

function getQuotationSalesProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const parId = call.number('prodTrans.prodTransId');
  const stat = new Except(TRANS_DELETE);
  const sales = parId ? call.store.find(orders, { parId, stat }) : [];
  return sales.length ? { ProdTrans: sales } : refuse('No Data');
}

/** What the company and its distributors have sold. */
function getRelSaleComfiredProdTransList(call: Call): { ProdTrans: ProdTrans[] } {
  const criteria = call.criteria(orders);
  const sellers = [call.owner, ...distributors(call)];
  const frId = sellers.filter((seller) => [undefined, seller].includes(criteria.frId as number));
  const sales = { ...criteria, frId, transType: SALES };
  const found = call.store.everywhere.find(orders, sales, call.page(orders));
  return { ProdTrans: found.filter((sale) => isSent(sale) && sale.stat !== TRANS_CANCEL) };
}

/** Finds an order by its id, or else by its exact reference. */
function getProdTransByAttr(call: Call): ProdTrans {
  const prodTransId = call.id(orders);
  if (prodTransId) return readOrder(call, prodTransId);
  const [ref, custRef] = [call.text('prodTrans.ref'), call.text('prodTrans.custRef')];
  if (!ref && !custRef) refuse('No Data');
  const stat = new Except(TRANS_DELETE);
  const criteria = { ref: ref || undefined, custRef: custRef || undefined, stat };
  const order = { ...criteria, transType: call.number('prodTrans.transType') || undefined };
  return call.store.first(orders, order, 'prodTransId DESC') ?? refuse('No Data');
}

/** Refuses unless the order still has goods to deliver. */
function checkProdTransNeedNewsDO(call: Call): string {
  const order = readOrder(call, call.number('prodTrans.prodTransId'));
  const lines = call.store.everywhere.find(orderLines, { prodTransId: order.prodTransId });
  const isLeft = lines.some(({ qty, deliyQty }) => qty > deliyQty);
  return isDelivering(order.stat) && isSent(order) && isLeft ? 'Done' : refuse('No Data');
}
