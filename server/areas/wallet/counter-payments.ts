/*
 * Lets a cashier take online payment for a counter order in two ways. A QR code opens a charge
 * that settles later, when the payer opens its address; a code that the customer shows settles
 * within the same request. Both build their charge in `amountDue`, which ties it to one order and
 * one amount. `checkPayment` then tells whether the money has come.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { orders } from '@server/areas/orders/tables';
import { checkOut, ONLINE, openCounterOrder, payCounterOrder } from '@server/areas/pos/counter';
import { Action, Area, download, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Charge, chargeCustomerCode, chargeQrCode, openCharge } from './played-provider';

const { PRODTRANS_PT_ALIPAY, PRODTRANS_PT_WEIXIN } = TypeParam;

/** Online payment of a counter order. */
export const counterPaymentActions: Area = requireRight([FuncParam.POS], {
  getFacePaymentQRCodeForAlipay: offerQrCode(PRODTRANS_PT_ALIPAY),
  getFacePaymentQRCodeForWeiXinPay: offerQrCode(PRODTRANS_PT_WEIXIN),
  qrCode: download((call) => chargeQrCode(call.text('code'))),
  facePaymentByUserForAlipay: payByCustomerCode(PRODTRANS_PT_ALIPAY),
  facePaymentByUserForWeiXinPay: payByCustomerCode(PRODTRANS_PT_WEIXIN),
  checkingPaymentForAlipay: checkPayment,
  checkingPaymentForWeiXinPay: checkPayment,
});

function offerQrCode(payType: number): Action {
  return (call) => {
    const { code } = openCharge(call, amountDue(call, payType));
    return { fileUrl: `payonline/qrCode.action?code=${code}` };
  };
}

function payByCustomerCode(payType: number): Action {
  return (call) => {
    chargeCustomerCode(call.text('mnyTrans.val2'), amountDue(call, payType));
    return 'Payment successfully';
  };
}

/** The charge is for what is due now, and pays nothing once that has changed. */
function amountDue(call: Call, payType: number): Charge {
  const { prodTransId, mnySale: mny } = checkOut(call, call.id(orders));
  // The amount is fixed when the charge is made: if 9.70 was charged and a line is added
  // afterwards, `settle` still offers 9.70, and the order refuses it.
  return { mny, settle: () => payCounterOrder(call, prodTransId, { payType, mny }) };
}

/** Either app counts: the customer may have scanned a code before the cashier changed the mode. */
function checkPayment(call: Call): string {
  const prodTransId = call.id(orders);
  const paidOnline = { prodTransId, payType: ONLINE, statMny: StatusParam.MNY_FINISH };
  if (call.store.count(orders, paidOnline)) return 'Payment successfully';
  // Refuses first if the order is no longer open, such as one paid in cash, so that the cashier
  // isn't left waiting for a payment.
  openCounterOrder(call.store, prodTransId);
  refuse('The payment has not arrived yet');
}
