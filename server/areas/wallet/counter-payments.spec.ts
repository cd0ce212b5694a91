/*
 * Tests online payment at the counter from the cashier's request to the stored order, with the
 * test in the role of the payer. Each `order()` begins a sale with one line and returns helpers
 * that act on that sale. A QR code request leaves a message in `outbox`, from which `latestCharge`
 * makes a function that pays when it is called. After each test the books of the store are checked
 * too.
 */
import { renderSVG } from 'uqr';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { FileAnswer } from '@server/channel/action';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { beginOrder } from '@server/testing/orders';
import { customerCode, latestCharge } from '@server/testing/played-provider';

const { users, outbox } = openDemo();
const [siti] = users('siti');
const { store } = siti;
const { entId: toId } = store.first(members, { cust: 1 })!;
const { prodId } = store.first(prods, { name: 'Laksa' })!;

afterEach(() => {
  vi.useRealTimers();
  checkBooks(store);
});

function order() {
  const prodTransId = beginOrder(siti, { transType: Type.PRODTRANS_T_S_POS, toId });
  const prodTrans = { prodTransId };
  const addLine = () =>
    siti.do('trans/createProdTransItmForSale', {
      prodTrans,
      prodTransItm: { prodId, qty: 1, price: 9.7 },
    });
  const ask = (action: string, val2?: string) =>
    siti.do(`payonline/${action}`, { prodTrans, mnyTrans: { val2 } });
  const showQrCode = () => {
    ask('getFacePaymentQRCodeForAlipay');
    return latestCharge(siti, outbox);
  };
  addLine();
  return { prodTrans, addLine, ask, showQrCode, stored: () => store.get(orders, prodTransId)! };
}

it('is paid when the address of a QR code is opened, once', () => {
  const { ask, showQrCode, stored } = order();
  // Both charges are for the same order. The first code is used up by its payment, so opening it
  // again finds no charge; the second code still exists, but its order is paid by then.
  const [pay, payAnother] = [showQrCode(), showQrCode()];
  expect(() => ask('checkingPaymentForAlipay')).toThrow('not arrived');

  pay();
  expect(stored()).toMatchObject({ statMny: Stat.MNY_FINISH, payType: Type.PRODTRANS_PT_ALIPAY });
  expect(ask('checkingPaymentForAlipay')).toBe('Payment successfully');
  expect(pay).toThrow('not valid');
  expect(payAnother).toThrow('already been paid');
});

it('shows the address as a QR code until it is paid', () => {
  const { fileUrl } = order().ask('getFacePaymentQRCodeForWeiXinPay') as { fileUrl: string };
  // Turns "payonline/qrCode.action?code=123" into the action "payonline/qrCode" and the code
  // "123".
  const [path, code] = fileUrl.split('.action?code=');
  const { bytes } = siti.do(path, { code }) as FileAnswer;
  // The message to the payer ends with the address, so its last word is what the picture must
  // show.
  expect(String(bytes)).toBe(renderSVG(outbox.at(-1)!.split(' ').at(-1)!, { border: 4 }));
  latestCharge(siti, outbox)();
  expect(() => siti.do(path, { code })).toThrow('This was not found');
});

it('takes no payment for an amount that has changed, nor after one in cash', () => {
  const { prodTrans, addLine, ask, showQrCode, stored } = order();
  // This charge is for one line at 9.70. The line added next raises the amount due, so the old
  // charge must not settle the order.
  const payTooLittle = showQrCode();
  addLine();
  expect(payTooLittle).toThrow('amount due');

  const pay = showQrCode();
  siti.do('trans/paySaleProdTransForPOSByCash', {
    prodTrans: { ...prodTrans, payType: Type.PRODTRANS_PT_CASH },
    mnyTrans: { mny: stored().mnySale },
  });
  expect(pay).toThrow('already been paid');
  expect(() => ask('checkingPaymentForAlipay')).toThrow('already been paid');
});

it("takes a customer's code once, and none that is made up or too old", () => {
  const [first, second] = [order(), order()];
  const [code, unused] = [customerCode(siti), customerCode(siti)];
  const action = 'facePaymentByUserForWeiXinPay';
  first.ask(action, code);
  expect(first.stored().payType).toBe(Type.PRODTRANS_PT_WEIXIN);

  // The second order is still unpaid, so these refusals are about the code and not about the
  // order.
  for (const bad of [code, '', '1'.repeat(18)]) {
    expect(() => second.ask(action, bad)).toThrow('not valid');
  }
  for (let minutes = 0; minutes < 40; minutes += 20) {
    // `Date.now()` already includes the earlier step, so two rounds put the clock 40 minutes
    // ahead, beyond the 30 minutes that a code is good.
    vi.setSystemTime(Date.now() + 20 * 60_000);
    second.showQrCode();
  }
  expect(() => second.ask(action, unused)).toThrow('not valid');
});
