import { FuncParam } from '@app/core/entity/func-param';
import { cents, round } from '@app/core/entity/money';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { isOpenCounterOrder } from '@app/core/entity/status-rules';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { listOrders } from '@server/areas/orders/lists';
import { setOrderState } from '@server/areas/orders/state';
import { Order, orderLines, orders } from '@server/areas/orders/tables';
import { spendPoints } from '@server/areas/partners/members';
import { members } from '@server/areas/partners/tables';
import { checkPayMode } from '@server/areas/settings/settings-lists';
import { Area, repeatable, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getDocument } from '@server/documents/access';
import { now } from '@server/store/days';
import { Except, Store } from '@server/store/store';
import { amountsDue, pointRate } from './amounts';
import { bookPaidSale } from './book-sale';
import { tableOf } from './order-attrs';
import { counterPayments, orderAttrs, vouchers } from './tables';

const { RS_YES, RS_NO } = SystemParam;
const { PRODTRANS_T_S_POS, PRODTRANS_T_S_TAKEAWAY } = Type;

/** The pay modes that only the payment provider can settle. */
export const ONLINE: number[] = [Type.PRODTRANS_PT_ALIPAY, Type.PRODTRANS_PT_WEIXIN];

export const counterActions: Area = requireRight([FuncParam.POS], {
  /** Takeaway orders belong to the day's sales too. */
  getPOSSaleProdTransList: (call) => listOrders(call, [PRODTRANS_T_S_POS, PRODTRANS_T_S_TAKEAWAY]),
  getPOSSaleProdTransListWithResource,
  keepProdTrans,
  paySaleProdTransForPOSByCash,
});

export const checkoutActions: Area = requireRight([FuncParam.POS], {
  calculatePaymentAmt: repeatable(calculatePaymentAmt),
  gotoPaymentForPOS,
});

/** A counter order that is neither paid nor cancelled. */
export function openCounterOrder(store: Store, id: number): Order {
  const { record } = getDocument(store, orders, id);
  if (record.statMny === Stat.MNY_FINISH) refuse('This order has already been paid');
  return isOpenCounterOrder(record) ? record : refuse('This can no longer be changed');
}

function getPOSSaleProdTransListWithResource(call: Call) {
  const { store } = call;
  const prodTransId = new Except(emptyOrders(store));
  const rows = listOrders(call, [PRODTRANS_T_S_POS], { prodTransId }).ProdTrans.map((order) => {
    return { ...order, resourceName: tableOf(store, order.prodTransId)?.name };
  });
  return { ProdTrans: rows };
}

/** Those that were left again before they had a line, a table, a customer or a voucher. */
function emptyOrders(store: Store): number[] {
  const { entId = 0 } = store.first(members, { type: Type.USER_T_MEMBER_GUEST }) ?? {};
  const anonymous = { transType: PRODTRANS_T_S_POS, stat: Stat.TRANS_PO, toId: [0, entId] };
  const rows = store.sums(orders, [], ['prodTransId'], anonymous);
  const begun = rows.map(({ prodTransId }) => prodTransId);
  const seated = store.find(orderAttrs, { prodTransId: begun });
  const lines = store.find(orderLines, { prodTransId: begun });
  const filled = new Set([...seated, ...lines].map(({ prodTransId }) => prodTransId));
  for (const { num1 } of store.find(vouchers, { num1: begun })) filled.add(num1);
  return begun.filter((id) => !filled.has(id));
}

/** A paid order, which a scan of its receipt opens, keeps the amounts at which it was paid. */
function calculatePaymentAmt(call: Call): Order {
  const { id, record: order } = getDocument(call.store, orders, call.id(orders));
  const isPaid = order.transType === PRODTRANS_T_S_POS && order.statMny === Stat.MNY_FINISH;
  return isPaid ? order : updateAmounts(call, id);
}

function keepProdTrans(call: Call): string {
  const order = updateAmounts(call, call.id(orders));
  const { rmk = order.rmk } = call.record(orders);
  const held = { rmk, stat: Stat.TRANS_KEEP, statMny: Stat.MNY_CREATE };
  setOrderState(call, order.prodTransId, held);
  return 'Save successfully';
}

function gotoPaymentForPOS(call: Call): string {
  const { prodTransId } = checkOut(call, call.id(orders));
  const waiting = { stat: Stat.TRANS_CONFRIM, statMny: Stat.MNY_WATTING_PAYMENT };
  setOrderState(call, prodTransId, waiting);
  return 'Save successfully';
}

/** Despite its name, for every pay mode that the cashier can vouch for. */
function paySaleProdTransForPOSByCash(call: Call): string {
  const { store } = call;
  const payType = call.number('prodTrans.payType');
  if (!payType) refuse('Please select a type');
  if (ONLINE.includes(payType)) refuse('The payment has not arrived yet');
  checkPayMode(store, payType);
  if (payType === Type.PRODTRANS_PT_PAYLATER) return gotoPaymentForPOS(call);
  const prodTransId = call.id(orders);
  payCounterOrder(call, prodTransId, { payType, mny: call.field('mnyTrans.mny', 'real') });
  const cheque =
    payType === Type.PRODTRANS_PT_CHEQUE
      ? { bank: call.text('mnyTrans.val1'), chequeNumber: call.text('mnyTrans.val2') }
      : {};
  store.insert(counterPayments, {
    prodTransId,
    ...cheque,
    rmk: call.field('mnyTrans.rmk', 'note'),
  });
  return 'Payment successfully';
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
  if (mnyVal2) spendPoints(store, toId, Math.ceil(round(mnyVal2 * pointRate(store), 6)));
  const paid = { payType, transDate: now(), stat: Stat.TRANS_DLV, statMny: Stat.MNY_FINISH };
  setOrderState(call, prodTransId, paid);
  bookPaidSale(store, { ...order, ...paid }, today());
}

/** An open order with its amounts up to date. Refuses one that can't be paid. */
export function checkOut(call: Call, prodTransId: number): Order {
  const order = updateAmounts(call, prodTransId);
  // Vouchers, points and the day's sales are all in the company's currency.
  if (order.otherCurr === RS_YES) refuse('The counter takes only {{curr}}', { curr: order.toCurr });
  return call.store.count(orderLines, { prodTransId }) ? order : refuse('Please add an item');
}

/** Brings the amounts of an open order up to date, with its member's present discount and points. */
function updateAmounts(call: Call, prodTransId: number): Order {
  const order = openCounterOrder(call.store, prodTransId);
  const redm = call.field('prodTrans.redm', [RS_YES, RS_NO]) || order.redm;
  const amounts = { redm, ...amountsDue(call.store, { ...order, redm }) };
  setOrderState(call, prodTransId, amounts);
  return { ...order, ...amounts };
}
