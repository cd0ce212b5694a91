import { FuncParam } from '@app/core/entity/func-param';
import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { isOpenCounterOrder } from '@app/core/entity/status-rules';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { orderTotals } from '@app/oms/entity/order-totals';
import { listOrders } from '@server/areas/orders/lists';
import { Order } from '@server/areas/orders/orders';
import { orderLines, orders } from '@server/areas/orders/tables';
import { spendPoints } from '@server/areas/partners/members';
import { members } from '@server/areas/partners/tables';
import { checkPayMode } from '@server/areas/settings/settings-lists';
import { systemInfos } from '@server/areas/settings/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getDocument } from '@server/documents/access';
import { setDocumentState } from '@server/documents/changes';
import { Store } from '@server/store/store';
import { bookPaidSale } from './book-sale';
import { orderAttrs, resources, vouchers } from './tables';

/** The pay modes that only the payment provider can settle. */
export const ONLINE: number[] = [Type.PRODTRANS_PT_ALIPAY, Type.PRODTRANS_PT_WEIXIN];
const WAITING = { stat: Stat.TRANS_CONFRIM, statMny: Stat.MNY_WATTING_PAYMENT };

export const counterActions: Area = requireRight([FuncParam.POS], {
  getPOSSaleProdTransList: (call) =>
    listOrders(call, [Type.PRODTRANS_T_S_POS, Type.PRODTRANS_T_S_TAKEAWAY]),
  getPOSSaleProdTransListWithResource,
  keepProdTrans,
  paySaleProdTransForPOSByCash,
});

export const checkoutActions: Area = requireRight([FuncParam.POS], {
  calculatePaymentAmt: (call) => updateAmounts(call, call.id(orders)),
  gotoPaymentForPOS: (call) => {
    setDocumentState(call, orders, checkOut(call, call.id(orders)).prodTransId, WAITING);
    return 'Done';
  },
});

/** A counter order that is neither paid nor cancelled. */
export function openCounterOrder(store: Store, id: number): Order {
  const { record } = getDocument(store, orders, id);
  return isOpenCounterOrder(record) ? record : refuse('This can no longer be changed');
}

function getPOSSaleProdTransListWithResource(call: Call) {
  const { store } = call;
  const rows = listOrders(call, [Type.PRODTRANS_T_S_POS]).ProdTrans.map((order) => {
    const { num1 = 0 } = store.first(orderAttrs, { prodTransId: order.prodTransId }) ?? {};
    return { ...order, resourceName: store.get(resources, num1)?.name };
  });
  return { ProdTrans: rows };
}

function keepProdTrans(call: Call): string {
  const order = openCounterOrder(call.store, call.id(orders));
  const { rmk = order.rmk } = call.record(orders);
  const held = { rmk, stat: Stat.TRANS_KEEP, statMny: Stat.MNY_CREATE };
  setDocumentState(call, orders, order.prodTransId, held);
  return 'Save successfully';
}

function paySaleProdTransForPOSByCash(call: Call): string {
  const payType = call.number('prodTrans.payType');
  if (!payType || ONLINE.includes(payType)) refuse('Please select a type');
  checkPayMode(call.store, payType);
  if (payType === Type.PRODTRANS_PT_PAYLATER) {
    setDocumentState(call, orders, checkOut(call, call.id(orders)).prodTransId, WAITING);
  } else
    payCounterOrder(call, call.id(orders), { payType, mny: call.field('mnyTrans.mny', 'real') });
  return 'Done';
}

/** Settles and books an order, if `mny` is still what is due. */
export function payCounterOrder(
  call: Call,
  prodTransId: number,
  { payType, mny }: { payType: number; mny: number },
): void {
  const { store } = call;
  const order = checkOut(call, prodTransId);
  const { toId, mnySale, mnyVal2 } = order;
  if (cents(mny) !== mnySale) refuse('The amount due has changed');
  if (mnyVal2) spendPoints(store, toId, Math.ceil(mnyVal2 * pointRate(store)));
  const paid = { payType, transDate: today(), stat: Stat.TRANS_DLV, statMny: Stat.MNY_FINISH };
  setDocumentState(call, orders, prodTransId, paid);
  bookPaidSale(store, { ...order, ...paid }, paid.transDate);
}

/** An open order with its amounts up to date. Refuses one without lines. */
export function checkOut(call: Call, prodTransId: number): Order {
  const order = updateAmounts(call, prodTransId);
  return call.store.count(orderLines, { prodTransId }) ? order : refuse('Please add an item');
}

/** Takes the member's discount off the lines, then the vouchers, then the points. */
function updateAmounts(call: Call, prodTransId: number): Order {
  const { store } = call;
  const order = openCounterOrder(store, prodTransId);
  const { toId, amtType } = order;
  const redm = call.number('prodTrans.redm') || order.redm;
  const { disc = 0, pointTot = 0 } = store.first(members, { entId: toId }) ?? {};
  const { total } = orderTotals(store.find(orderLines, { prodTransId }), amtType);
  const mnyAfDisc = cents(total * (1 - disc / 100));
  const worth = sumOf(store.find(vouchers, { num1: prodTransId }), ({ mny }) => mny);
  const vouch = Math.min(mnyAfDisc, worth);
  const rate = pointRate(store);
  const redeemable = redm === SystemParam.RS_YES && rate > 0 ? Math.trunc(pointTot / rate) : 0;
  const mnyVal2 = Math.min(cents(mnyAfDisc - vouch), redeemable);
  const amounts = { redm, mnyAfDisc, vouch, mnyVal2, mnySale: cents(mnyAfDisc - vouch - mnyVal2) };
  setDocumentState(call, orders, prodTransId, amounts);
  return { ...order, ...amounts };
}

/** How many points make one unit of money. */
function pointRate(store: Store): number {
  return Math.trunc(Number(store.first(systemInfos, { list: 'point' })?.val1)) || 0;
}
