/*
 * Drives the counter screens through their rendered controls against a server that keeps its data
 * in tables, then checks what a screen shows, what it has posted and what the tables hold. A test
 * usually places an order, opens a screen on it and presses buttons or sends component events,
 * with trigger() and press() waiting for the replies. Changes written to the store or sent with
 * siti.do() play another device, since the open screen has no part in them. breakServer() disturbs
 * the matching requests until the function it returns is called. The amounts build on one dish at
 * 8.90 plus 0.80 tax, so 9.70 apiece.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { FileOpener } from '@app/core/device/file-opener';
import { answer, FIRST_TRY_STORED } from '@app/core/entity/result';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { choicesFor } from '@screens/shared/list/row-options';
import { orderLines, orders } from '@server/areas/orders/tables';
import { custAttrs, members } from '@server/areas/partners/tables';
import { placeCounterOrder } from '@server/areas/pos/demo-counter';
import { orderAttrs, resources, vouchers } from '@server/areas/pos/tables';
import { prods } from '@server/areas/products/tables';
import { customerCode, latestCharge } from '@server/testing/played-provider';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open, openNamed, OpenedScreen } from '@testing/open';
import { OrderTable } from './order-table';
import { PieChart } from './pie-chart';
import { POS } from './pos';
import { POSHoldOrder } from './pos-hold-order';
import { POSOrder } from './pos-order';
import { POSPayment } from './pos-payment';
import { POSPendingPaymentOrder } from './pos-pending-payment-order';
import { POSPlacingOrder } from './pos-placing-order';
import { POSTodayOrder } from './pos-today-order';
import { POSTodaySales } from './pos-today-sales';

const [siti] = demoUsers('siti');
/**
 * Tests use the store both to prepare rows and to read back what a screen has really saved, so a
 * check does not rest on the display alone.
 */
const { store } = siti;
const as = 'siti';
const bernard = store.first(members, { fullName: 'Bernard Chew' })!;
const { PRODTRANS_PT_CHEQUE: CHEQUE, PRODTRANS_PT_ALIPAY: ALIPAY } = Type;

/**
 * With unknown as the screen type, trigger() and press() accept any opened screen; they touch its
 * fixture, dialogs and replies, not the component.
 */
type Opened = OpenedScreen<unknown>;

/** An order of two laksas: 17.80, and 1.60 of tax. */
function place(changes: { member?: string; table?: string } = {}) {
  // The result has the shape of the screens' parameters, so it can be passed as params, spread
  // into a prodTrans or used as a condition on a table.
  return { prodTransId: placeCounterOrder(siti, { dishes: { Laksa: 2 }, ...changes }) };
}

async function trigger(opened: Opened, selector: string, event: string, value?: unknown) {
  // Calls the Angular listeners of the first match directly, with value as the event. If nothing
  // matches, query() gives null and the call throws, so a missing control fails the test.
  opened.fixture.debugElement.query(By.css(selector)).triggerEventHandler(event, value);
  await opened.waitForReplies();
}

async function press(opened: Opened, text: string, scanned?: string) {
  // The prompt plays the scanner. It is set on every press, so without a scanned text it answers
  // undefined, like a cancelled scan, and an answer prepared earlier is replaced.
  opened.dialogs.prompt.mockResolvedValue(scanned);
  // Takes the first button whose markup contains the text, upper and lower case being distinct.
  // Where one label is part of another, the earlier button on the page wins.
  opened.fixture.debugElement
    .queryAll(By.css('ion-button, button'))
    .find(({ nativeElement }) => (nativeElement as HTMLElement).innerHTML.includes(text))!
    .triggerEventHandler('click');
  await opened.waitForReplies();
}

function spyOnPrint() {
  // Keeps the receipt from really being opened and reports success. The tests call this after the
  // screen is open and before the payment, so that the spy is in place on the opener from the
  // test's injector.
  return vi.spyOn(TestBed.inject(FileOpener), 'open').mockReturnValue(answer(true));
}

describe('the home screen', () => {
  it('makes a new order for the guest, even if the first request for the guest has failed', async () => {
    // The request for the guest is refused while the screen opens and works again before the
    // press, so the button has to ask anew and cannot rely on what was loaded at the start.
    const repair = await breakServer('refusing', /GusetMember/);
    const home = await open(POS, { as });
    repair();
    await press(home, 'New Order');
    // The highest id belongs to the order that the press has just made.
    const { prodTransId, toName } = store.first(orders, {}, 'prodTransId DESC')!;
    expect(toName).toBe('Walk-in customer');
    expect(home.navigation.push).toHaveBeenCalledWith('POSOrder', { prodTransId });
  });

  it('opens an order by its scanned reference', async () => {
    const params = place();
    const home = await open(POS, { as });
    // The answer is set by hand because trigger(), unlike press(), leaves the prompt alone.
    home.dialogs.prompt.mockResolvedValue(store.get(orders, params.prodTransId)!.custRef);
    await trigger(home, 'icon-button', 'click');
    expect(home.navigation.push).toHaveBeenCalledWith('POSOrder', params);
  });

  it('shows only the tiles of the features that the company has', async () => {
    // The titles have to follow one another exactly like this, so a tile showing up between them
    // would break the match.
    expect((await open(POS, { as: 'mei' })).text()).toContain(
      'Order New Order Hold Order Pending Payment Today Booking Transaction Data Booking Order Today Order Today Sales',
    );
  });
});

describe('the order', () => {
  it('adds a line for each scan, and tells an unknown barcode', async () => {
    const cart = await open(POSOrder, { as, params: place() });
    const { barcode } = store.first(prods, { name: 'Laksa' })!;
    // A known barcode adds a line, a cancelled scan does nothing, and an unknown code raises the
    // single alert expected below.
    for (const code of [barcode, undefined, '404']) await press(cart, 'Scan Item', code);
    // The scanned dish gets its own line instead of raising the quantity of the first: 17.80 +
    // 8.90 + 2.40 tax = 29.10.
    expect(cart.text()).toMatch(/X 2 = 17.80 .* X 1 = 8.90 .* Total 29.10 Tax Total 2.40/);
    expect(cart.dialogs.alertError).toHaveBeenCalledOnce();
    // The guest has neither points nor a discount, so OrderCustomer.read() must return before it
    // asks for them.
    expect(cart.posted('user/getMemberBenefit')).toEqual([]);
  });

  it('stores a remark at once, and shows it without a reload', async () => {
    const params = place();
    const cart = await open(POSOrder, { as, params });
    cart.navigation.modal.mockResolvedValue({ rmk1: 'No ice' });
    await trigger(cart, 'card-title[heading="Remark"]', 'act');
    expect(store.get(orders, params.prodTransId)!.rmk).toBe('No ice');
    expect(cart.text()).toContain('Memo No ice');
    // The one read is that of opening the screen; a second would mean that the remark was shown by
    // loading the order again.
    expect(cart.posted('trans/getProdTransByAttr')).toHaveLength(1);
  });

  it('takes in cash what is due after discount, voucher and points', async () => {
    // 250 points are worth 2.00 here, and the discount turns 19.40 into 17.46.
    store.update(members, bernard.memId, { pointTot: 250, disc: 10 });
    store.insert(vouchers, { ref: 'THREE', name: "Tom's", type: Type.VOUCHER_T_CASH, mny: 3 });
    const params = place();
    const cart = await open(POSOrder, { as, params });
    const print = spyOnPrint();
    // The order still belongs to the guest, so nothing about points may be on show until a member
    // is scanned.
    expect(cart.text()).not.toContain('Point');
    await trigger(cart, 'ion-checkbox', 'ngModelChange', true);
    cart.dialogs.prompt.mockResolvedValue(bernard.userCode);
    await trigger(cart, 'order-customer icon-button', 'click');
    await press(cart, 'Scan Voucher', 'THREE');
    await trigger(cart, 'order-customer form-switch', 'valueChange', true);
    expect(cart.text()).toMatch(
      /After Discount 17.46 Voucher 3.00 Redeem Point 2.00 .* Bernard Chew Point 250 Point Value 2 Discount 10 % .* Tom's 3.00/,
    );

    await press(cart, 'Cash');
    // 17.46 less the voucher of 3.00 and the points of 2.00 leaves 12.46. All three fields carry
    // it, as text, and have to agree.
    expect(cart.posted('trans/paySaleProdTransForPOSByCash')).toMatchObject([
      { 'mnyTrans.mny': '12.46', 'mnyTrans.val2': '12.46', 'prodTransAttr.float1': '12.46' },
    ]);
    expect(store.get(orders, params.prodTransId)!.statMny).toBe(Stat.MNY_FINISH);
    expect(print).toHaveBeenCalledWith(expect.any(String), 'order_receipt.pdf');
    expect(cart.navigation.backTo).toHaveBeenCalledWith('POS');
  });

  it('takes a member off again who was chosen by mistake, with their discount', async () => {
    store.update(members, bernard.memId, { pointTot: 250, disc: 10 });
    const params = place({ member: bernard.fullName });
    // The guest's row is taken from the real selector, so the mocked modal below returns what that
    // screen would hand over.
    const { screen } = await openNamed('CustomerSelector', { as });
    const guest = screen.rows!.find(({ fullName }) => fullName === 'Walk-in customer');
    const cart = await open(POSOrder, { as, params });
    expect(cart.text()).toContain('Cash 17.46');
    cart.navigation.modal.mockResolvedValue(guest);
    await trigger(cart, '.row-with-button ion-item', 'click');
    // The discount leaves with the member: 19.40 again instead of 19.40 x 0.9 = 17.46.
    expect(cart.text()).toContain('Cash 19.40');
    expect(cart.text()).not.toContain('Bernard');
  });

  it('shows neither a refused customer nor a refused tax mode, and takes no cash for an unknown amount', async () => {
    const cart = await open(POSOrder, { as, params: place({ member: 'Indra Wijaya' }) });
    // Refuses both the change of customer and the recalculation for the rest of the test. The
    // request that adds a dish does not match the pattern and still works.
    await breakServer('refusing', /updateProdTrans|calculatePaymentAmt/);
    cart.navigation.modal.mockResolvedValue(bernard);
    await trigger(cart, '.row-with-button ion-item', 'click');
    await trigger(cart, 'form-switch[label="Price Inclusive Tax"]', 'valueChange', true);
    expect(cart.dialogs.alertError.mock.calls).toEqual([[REFUSAL], [REFUSAL]]);
    // OrderCustomer copies the new customer into the order after the server has agreed, so the old
    // name has to survive the refusal.
    expect(cart.text()).toMatch(/Total 19.40 .* Indra Wijaya/);

    // The dish is stored but the recalculation after it is refused. The total on show no longer
    // fits the order, so Cash must not post anything.
    await press(cart, 'Scan Item', store.first(prods, { name: 'Laksa' })!.barcode);
    await press(cart, 'Cash');
    expect(cart.posted('trans/paySaleProdTransForPOSByCash')).toEqual([]);
  });

  it('shows the new amount after a refused payment, and can only be read once it is paid', async () => {
    store.update(members, bernard.memId, { pointTot: 500, disc: 0 });
    const params = place({ member: bernard.fullName });
    const cart = await open(POSOrder, { as, params });
    spyOnPrint();
    await trigger(cart, 'order-customer form-switch', 'valueChange', true);
    // The points vanish behind the screen's back, after it has counted them as 5.00.
    store.update(members, bernard.memId, { pointTot: 0 });
    // The first press offers 19.40 - 5.00 = 14.40 and is refused; the second has to offer the
    // 19.40 that is due without points.
    for (let times = 0; times < 2; times++) await press(cart, 'Cash');
    expect(cart.posted('trans/paySaleProdTransForPOSByCash')).toMatchObject([
      { 'mnyTrans.mny': '14.4' },
      { 'mnyTrans.mny': '19.4' },
    ]);

    const paid = await open(POSOrder, { as, params });
    expect(paid.text()).toContain('Total 19.40');
    // A paid order is opened by the same screen, which must then leave out every button and every
    // row that can be tapped.
    expect(paid.fixture.debugElement.queryAll(By.css('ion-button, ion-item[button]'))).toEqual([]);
  });

  // press() looks for the first column in the markup, so it has to be spelled exactly as the
  // button is.
  it.each([
    ['Cancal', { stat: Stat.TRANS_DELETE }],
    ['Hold', { stat: Stat.TRANS_KEEP }],
    ['Pay Later', { statMny: Stat.MNY_WATTING_PAYMENT }],
  ])('returns home after "%s"', async (button, state) => {
    const params = place();
    const cart = await open(POSOrder, { as, params });
    await press(cart, button);
    expect(store.get(orders, params.prodTransId)).toMatchObject(state);
    expect(cart.navigation.backTo).toHaveBeenCalledWith('POS');
  });

  it('stays where it is if the server refuses to take it to payment', async () => {
    const params = place();
    // Removes every line of the order, the case in which the server refuses to go on to payment.
    store.delete(orderLines, params);
    const cart = await open(POSOrder, { as, params });
    await press(cart, 'Payment');
    expect(cart.dialogs.alertError).toHaveBeenCalledWith('Please add an item');
    expect(cart.navigation.push).not.toHaveBeenCalled();
  });
});

describe('with a colleague, or on a bad network', () => {
  const laksa = store.first(prods, { name: 'Laksa' })!;

  it.each(['Hold', 'Pay Later', 'Payment', 'Cash', 'Scan Item'])(
    '"%s" leaves what a colleague has changed as it is',
    async (button) => {
      const params = place({ member: bernard.fullName });
      // The screen opens with redm at 2 and the colleague then sets 1, so a button that sent back
      // the order as first read would show up in the table.
      store.update(orders, params.prodTransId, { redm: 2 });
      const cart = await open(POSOrder, { as, params });
      const changes = { rmk: 'No nuts', redm: 1, toId: 0 };
      // An order refers to its customer by entId, not by the memId that the members table is
      // updated with.
      changes.toId = store.first(members, { fullName: 'Aisha Rahim' })!.entId;
      for (const action of ['trans/updateProdTransRmk', 'trans/updateProdTransToId'])
        siti.do(action, { prodTrans: { ...params, ...changes } });
      siti.do('transf/calculatePaymentAmt', { prodTrans: { ...params, redm: 1 } });
      await press(cart, button, laksa.barcode);
      // Remark, points choice and customer must all be the colleague's, whichever button was
      // pressed on the outdated screen.
      expect(store.get(orders, params.prodTransId)).toMatchObject(changes);
    },
  );

  // The slow scan is answered in the end, so the button's action follows by itself. The dead one
  // fails, and the button has to be pressed again after the repair.
  it.each([
    ['slow', 'Hold', { stat: Stat.TRANS_KEEP }],
    ['dead', 'Payment', { statMny: Stat.MNY_WATTING_PAYMENT }],
  ] as const)('waits for a %s scan before "%s"', async (fault, button, state) => {
    const params = place();
    const cart = await open(POSOrder, { as, params });
    const repair = await breakServer(fault, /createProdTransItmForSale/);
    await press(cart, 'Scan Item', laksa.barcode);
    await press(cart, button);
    // While the scan is open the order must not change state, or it would be held or sent to
    // payment without the dish.
    expect(store.get(orders, params.prodTransId)).not.toMatchObject(state);
    repair();
    await cart.waitForReplies();
    if (fault === 'dead') await press(cart, button);
    // 29.10 is three dishes, which proves that the scanned one was in the order before its state
    // changed.
    expect(store.get(orders, params.prodTransId)).toMatchObject({ ...state, mnySale: 29.1 });
  });

  it('enters a dish once whose first scan got no answer', async () => {
    const params = place();
    const cart = await open(POSOrder, { as, params });
    // The server stores the dish but its answer does not arrive, so the cashier will naturally
    // scan it again.
    const repair = await breakServer('unheard', /createProdTransItmForSale/);
    await press(cart, 'Scan Item', laksa.barcode);
    repair();
    const other = { prodId: store.first(prods, { name: 'Mango Sago' })!.prodId, qty: 1, price: 5 };
    // Another dish is entered between the two tries, so recognising the repeat cannot depend on
    // its being the very next request.
    await TestBed.inject(ProdTransItmService).createProdTransItmForSale(params, other);
    await press(cart, 'Scan Item', laksa.barcode);
    // The line from place(), the dish scanned twice and the other dish; a repeat taken as new
    // would make four.
    expect(store.find(orderLines, params)).toHaveLength(3);
  });

  it('shows the amount of all dishes after one whose amount got lost', async () => {
    store.update(members, bernard.memId, { pointTot: 0, disc: 10 });
    const cart = await open(POSOrder, { as, params: place({ member: bernard.fullName }) });
    // The first dish is stored but the reply with its amount is lost. The second scan has to bring
    // the amount for both.
    const repair = await breakServer('unheard', /calculatePaymentAmt/);
    await press(cart, 'Scan Item', laksa.barcode);
    repair();
    await press(cart, 'Scan Item', laksa.barcode);
    // Four dishes at 9.70 are 38.80, and 34.92 after the discount of 10%.
    expect(cart.text()).toContain('Cash 34.92');
  });

  it('takes a payment once whose reply got lost, though something has been changed since', async () => {
    const payment = await open(POSPayment, { as, params: place() });
    const print = spyOnPrint();
    // The payment goes through on the server while the screen does not hear of it.
    const repair = await breakServer('unheard', /paySaleProdTrans/);
    await press(payment, 'Done');
    repair();
    // The note makes the second request differ from the first, and it must still count as the same
    // payment.
    await trigger(payment, 'form-note', 'valueChange', 'Paid in coins');
    await press(payment, 'Done');
    // The cashier is told that the first try was the one stored; the receipt is still printed, and
    // once.
    expect(payment.dialogs.alert).toHaveBeenCalledWith(FIRST_TRY_STORED);
    expect(print).toHaveBeenCalledOnce();
    expect(payment.navigation.backTo).toHaveBeenCalledWith('POS');
  });
});

describe('the payment', () => {
  const member = 'Blue Door Architects';
  const office = store.first(members, { fullName: member })!;
  const choose = (payment: Opened, payMode: number) =>
    trigger(payment, 'form-choice', 'valueChange', payMode);
  /** As a waiter does meanwhile. */
  const addLaksa = (prodTrans: { prodTransId: number }) => {
    const { prodId } = store.first(prods, { name: 'Laksa' })!;
    const prodTransItm = { prodId, qty: 1, price: 8.9, price1: 0, taxId: 0 };
    // Sent past the open screen, which goes on showing the old amount until a reply tells it
    // otherwise.
    siti.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  };

  // num1 holds the customer's usual pay mode. The void makes the hook return nothing, since Vitest
  // would run a returned function as a clean-up.
  beforeAll(() => void store.update(custAttrs, { owner: office.userId }, { num1: CHEQUE }));

  it("preselects the member's pay mode, but not over the cashier's choice", async () => {
    expect((await open(POSPayment, { as, params: place({ member }) })).text()).toContain(
      'Cheque NO.',
    );

    // Holds back the answer with the member's pay mode, which gives the cashier time to press Done
    // and to choose first.
    const release = await breakServer('slow', /getCustAttrByAttr/);
    const payment = await open(POSPayment, { as, params: place({ member }) });
    await press(payment, 'Done');
    // Until the pay mode is known, Done must not fall back to taking cash.
    expect(payment.posted('trans/paySaleProdTransForPOSByCash')).toEqual([]);
    await choose(payment, 7);
    // The member's pay mode arrives after the cashier's choice and must not replace it.
    release();
    await payment.waitForReplies();
    spyOnPrint();
    await press(payment, 'Done');
    expect(store.get(orders, payment.screen.prodTransId!)!.payType).toBe(7);
  });

  it("names a member's pay mode that the counter doesn't offer", async () => {
    const BANK_TRANSFER = 6;
    const { userId: owner } = store.first(members, { fullName: 'Indra Wijaya' })!;
    store.update(custAttrs, { owner }, { num1: BANK_TRANSFER });
    const payment = await open(POSPayment, { as, params: place({ member: 'Indra Wijaya' }) });
    // The mode has to appear by name even though it is not among those the cashier can choose.
    expect(payment.text()).toContain('Pay Mode Bank transfer');
  });

  it('shows the new amount after a refused payment, and keeps what was chosen', async () => {
    // This member has a discount of 10%.
    const params = place({ member: 'Bernard Chew' });
    const payment = await open(POSPayment, { as, params });
    spyOnPrint();
    await choose(payment, 7);
    // The amount grows from 17.46 to 29.10 x 0.9 = 26.19 while the screen still shows the old one.
    addLaksa(params);
    // This press is refused and brings the new amount. The next one pays it, with the pay mode
    // chosen before the refusal.
    await press(payment, 'Done');
    expect(payment.text()).toContain('SGD 26.19');
    await press(payment, 'Done');
    expect(store.get(orders, params.prodTransId)).toMatchObject({ payType: 7, mnySale: 26.19 });
  });

  it('prints no receipt for an order that is paid later', async () => {
    const payment = await open(POSPayment, { as, params: place() });
    const print = spyOnPrint();
    await choose(payment, Type.PRODTRANS_PT_PAYLATER);
    await press(payment, 'Done');
    expect(payment.navigation.backTo).toHaveBeenCalledWith('POS');
    expect(print).not.toHaveBeenCalled();
  });

  it('keeps the QR code on show until the customer has paid', async () => {
    const payment = await open(POSPayment, { as, params: place() });
    const print = spyOnPrint();
    await choose(payment, ALIPAY);
    // With a QR code on show it is the customer who pays, so the cashier gets a button to check
    // the payment instead.
    expect(payment.text()).not.toContain('Done');
    await press(payment, 'Checking Payment');
    expect(payment.dialogs.alertError).toHaveBeenCalledOnce();
    // A check before the customer has paid reports an error but must leave the code there to be
    // scanned.
    expect(payment.fixture.debugElement.query(By.css('img'))).not.toBeNull();

    // latestCharge() returns a function, and calling it settles the charge as the customer's phone
    // would.
    latestCharge(siti, payment.outbox)();
    await press(payment, 'Checking Payment');
    expect(print).toHaveBeenCalledOnce();
    expect(payment.navigation.backTo).toHaveBeenCalledWith('POS');
  });

  it('shows another QR code once the amount has changed, and that amount', async () => {
    const params = place();
    const payment = await open(POSPayment, { as, params });
    const picture = () =>
      payment.fixture.debugElement.query(By.css('img')).properties['src'] as string;
    // Added before the pay mode is chosen, so the amount that comes with the QR code has to
    // replace the one loaded at the start.
    addLaksa(params);
    await choose(payment, ALIPAY);
    expect(payment.text()).toContain('SGD 29.10');
    const first = picture();
    await press(payment, 'Checking Payment');
    // An unchanged amount keeps its code, so a customer who is just scanning it is not
    // interrupted.
    expect(picture()).toBe(first);

    addLaksa(params);
    // Four dishes now cost 38.80 while the screen shows 29.10. The scan must charge nothing, and
    // must bring the new amount with a new QR code.
    await press(payment, 'Scan the payment code', customerCode(siti));
    expect(payment.dialogs.alertError).toHaveBeenLastCalledWith('The amount due has changed');
    expect(payment.text()).toContain('SGD 38.80');
    expect(picture()).not.toBe(first);
    spyOnPrint();
    await press(payment, 'Scan the payment code', customerCode(siti));
    expect(store.get(orders, params.prodTransId)).toMatchObject({ payType: ALIPAY, mnySale: 38.8 });
  });

  it("charges a customer's code nothing that another screen alone has shown", async () => {
    const params = place();
    const payment = await open(POSPayment, { as, params });
    await choose(payment, ALIPAY);
    addLaksa(params);
    // Another screen asks for a QR code over the new 29.10. The server has then given out that
    // amount, but this screen still shows 19.40 and may not charge more.
    siti.do('payonline/getFacePaymentQRCodeForAlipay', { prodTrans: params });
    await press(payment, 'Scan the payment code', customerCode(siti));
    expect(payment.dialogs.alertError).toHaveBeenLastCalledWith('The amount due has changed');
    expect(store.get(orders, params.prodTransId)!.statMny).not.toBe(Stat.MNY_FINISH);
  });

  describe('of a member whose points are spent on another order meanwhile', () => {
    async function openWithPoints() {
      store.update(members, bernard.memId, { pointTot: 1200, disc: 10 });
      const params = place({ member: bernard.fullName });
      // Turns on paying with points before the screen opens, so that it loads the reduced amount.
      siti.do('transf/calculatePaymentAmt', { prodTrans: { ...params, redm: 1 } });
      const payment = await open(POSPayment, { as, params });
      // 1200 points are worth 12.00, and 17.46 - 12.00 = 5.46.
      expect(payment.text()).toContain('SGD 5.46');
      return payment;
    }

    // Both ways of paying obey one rule: the first press is refused and shows 17.46, the second
    // pays it. The first column just fills the title.
    it.each([
      ['own code', ALIPAY, 'Scan the payment code'],
      ['cheque', CHEQUE, 'Done'],
    ])('takes by %s only an amount that it has shown', async (_, payType, button) => {
      const payment = await openWithPoints();
      spyOnPrint();
      await choose(payment, payType);
      // Without the points 17.46 is due, yet the screen still shows 5.46.
      store.update(members, bernard.memId, { pointTot: 0 });
      await press(payment, button, customerCode(siti));
      expect(payment.dialogs.alertError).toHaveBeenLastCalledWith('The amount due has changed');
      expect(payment.text()).toContain('SGD 17.46');
      await press(payment, button, customerCode(siti));
      const paid = { payType, mnySale: 17.46, statMny: Stat.MNY_FINISH };
      expect(store.get(orders, payment.screen.prodTransId!)).toMatchObject(paid);
    });

    it('shows the amount of its QR code', async () => {
      const payment = await openWithPoints();
      store.update(members, bernard.memId, { pointTot: 0 });
      // Choosing the pay mode fetches the code, and its amount has to replace the 5.46 shown
      // before.
      await choose(payment, ALIPAY);
      expect(payment.text()).toContain('SGD 17.46');
    });
  });

  it("pays by the customer's own code", async () => {
    const params = place();
    const payment = await open(POSPayment, { as, params });
    spyOnPrint();
    await choose(payment, Type.PRODTRANS_PT_WEIXIN);
    await press(payment, 'Scan the payment code', customerCode(siti));
    expect(store.get(orders, params.prodTransId)!.payType).toBe(Type.PRODTRANS_PT_WEIXIN);
  });
});

it("offers the free tables and the order's own, and saves nothing before both have loaded", async () => {
  // Another order occupies table 3, while the order being edited sits at table 4.
  place({ table: '3' });
  const prodTrans = store.get(orders, place({ table: '4' }).prodTransId)!;
  const release = await breakServer('slow', /getProdTransAttrByAttr/);
  const picker = await open(OrderTable, { as, params: { prodTrans } });
  // One of the two loads is still held back. Saving now could overwrite the order's table with an
  // incomplete choice, so nothing may be posted.
  await picker.screen.saveAndClose();
  expect(picker.posted('trans/createOrUpdateProdTransAttr')).toEqual([]);
  release();
  await picker.waitForReplies();

  const tiles = (picker.fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>(
    '.order_table_list button',
  );
  // The tiles stand in the order of the table names, so table 6 is at index 5. Table 3 is clicked
  // last to show that a taken table does not react.
  for (const name of [6, 3]) tiles[name - 1].click();
  await picker.waitForReplies();
  // Choosing table 6 releases the order's own table 4, as one table is selected at a time.
  expect([3, 4, 6].map((name) => tiles[name - 1].className)).toEqual([
    'been_selected',
    'un_selected',
    'selected',
  ]);
  await picker.screen.saveAndClose();
  const num1 = store.first(resources, { name: '6' })!.resourceId;
  // Matching an array also compares its length, so the old table must have been replaced and not
  // joined by a second row.
  expect(store.find(orderAttrs, { prodTransId: prodTrans.prodTransId })).toMatchObject([
    { num1, num2: 2 },
  ]);
});

// Each case gives the screen, the state that its rows must share and the options offered on a row.
// Paid orders can be printed but neither edited nor deleted.
it.each([
  [POSPlacingOrder, { stat: Stat.TRANS_PO }, ['Edit', 'Delete']],
  [POSHoldOrder, { stat: Stat.TRANS_KEEP }, ['Edit', 'Delete']],
  [POSPendingPaymentOrder, { statMny: Stat.MNY_WATTING_PAYMENT }, ['Edit', 'Delete']],
  [POSTodayOrder, { stat: Stat.TRANS_DLV, statMny: Stat.MNY_FINISH }, ['Print']],
])('lists the orders of one state (%#)', async (list, state, options) => {
  const { screen } = await open<
    POSHoldOrder | POSPlacingOrder | POSPendingPaymentOrder | POSTodayOrder
  >(list, { as });
  expect(choicesFor(screen.rows![0], screen.options).map(({ text }) => text)).toEqual(options);
  // Checks every row and not just the first, so an order in another state cannot hide further
  // down.
  for (const row of screen.rows!) expect(row).toMatchObject(state);
});

it("sums today's sales by pay mode, and counts an unknown pay mode in the total alone", async () => {
  // jsdom has no canvas to draw on.
  vi.spyOn(PieChart.prototype, 'ngOnChanges').mockReturnValue();
  const paid = { stat: Stat.TRANS_DLV, statMny: Stat.MNY_FINISH };
  // Moves the orders already paid to another day, so that the sums below consist of the four
  // placed here.
  store.update(orders, paid, { transDate: '2001-01-01' });
  // The four orders cost 19.40 each: two in cash, one by Alipay and one with a pay mode that the
  // screen does not list.
  for (const payType of [1, 1, ALIPAY, 99])
    store.update(orders, place().prodTransId, { ...paid, payType });
  const sales = await open(POSTodaySales, { as });
  await press(sales, 'Calculate');
  // 4 x 19.40 = 77.60, while the listed modes add up to 58.20; the difference is the order with
  // mode 99. A listed mode without sales still shows 0.00.
  expect(sales.text()).toContain('Total 77.60 Cash(38.80) Card(0.00) Alipay(19.40)');
});
