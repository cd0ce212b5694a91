/*
 * Opens the payment screens as a signed-in user and checks them from three sides: the text they
 * show, the calls they post and the rows that end up in the server's store. Invoices, drafts and
 * payments are set up by direct calls to the server, which also play the colleague who acts while
 * a form is open. The tests bill partners that they add themselves, so the expected amounts do not
 * depend on other data. Several tests swap or break the server's replies for a while and must
 * restore them before they go on.
 */
import { By } from '@angular/platform-browser';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { invoices } from '@server/areas/invoices/tables';
import { members } from '@server/areas/partners/tables';
import { Payment as StoredPayment, payments } from '@server/areas/payments/tables';
import { routeApprovals } from '@server/documents/steps';
import { audits } from '@server/documents/tables';
import { addPartner, bill, payInvoice } from '@server/testing/payments';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open, OpenedScreen, signIn } from '@testing/open';
import { leafAccounts } from './leaf-accounts';
import { PaymentAudit } from './payment-audit';
import { InvPayment } from './payment/inv-payment';
import { Payment } from './payment/payment';
import { PaymentDetail } from './payment/payment-detail';
import { PaymentMgt } from './payment/payment-mgt';
import { PaymentReceiving } from './payment/payment-receiving';
import { PaymentReceivingMgt } from './payment/payment-receiving-mgt';

const { COMMON_CREATING, MNY_CANCEL, MNY_DELETE, MNY_FINISH } = StatusParam;
const { PRODTRANS_PT_CHEQUE, AUDITREL_T_SALES_PAYMENT, AUDITREL_T_OTHER_INCOME } = TypeParam;
const [mei, wei] = demoUsers('mei', 'wei');
/**
 * Both users work on this store: what wei pays is found here as well.
 */
const { store } = mei;

/**
 * Calls the server's action directly, without a list screen, and returns the id that the form
 * needs as its param.
 */
function draft(action: string, mnyTrans = {}): number {
  return (mei.do(`mny/${action}`, { mnyTrans }) as StoredPayment).mnyTransId;
}

async function tap(opened: OpenedScreen<unknown>, selector: string): Promise<void> {
  // Takes the first match and calls the listener from the template without a real DOM event.
  // Waiting for the replies lets the caller check the outcome at once.
  opened.fixture.debugElement.query(By.css(selector)).triggerEventHandler('click');
  await opened.waitForReplies();
}

it('offers only the accounts that have none below them', () => {
  // Account 1 is the parent of 2 and 3 and so drops out; nothing names 2 or 3 as its parent.
  const chart = [{ stmtId: 1 }, { stmtId: 2, parId: 1 }, { stmtId: 3, parId: 1 }] as Stmt[];
  expect(leafAccounts(chart).map(({ stmtId }) => stmtId)).toEqual([2, 3]);
});

describe('the form of a payment or receipt', () => {
  it('pays the ticked invoices of one currency, and keeps its input after a refusal', async () => {
    const frId = addPartner(mei, { num1: PRODTRANS_PT_CHEQUE, val4: 'SGD' });
    // Two invoices in USD for a partner whose preset is SGD: the USD expected in the post shows
    // that the ticks decide. The third one, billed without that currency, must be locked once
    // these are ticked.
    const [first, second] = [100.1, 20.2].map((price) => bill(mei, { frId, curr: 'USD' }, price));
    bill(mei, { frId }, 5);
    const mnyTransId = draft('gotoMnyTransPayment', { toId: frId });
    const opened = await open(Payment, { as: 'mei', params: { mnyTransId } });
    const { screen, text, dialogs, navigation, posted } = opened;
    // The bank is shown because the partner's preset is a cheque, and the total is 0.00 because
    // nothing is ticked yet.
    expect(text()).toMatch(/Payee Amber Works Payment Account .* Bank .* USD 100.10 .* Total 0.00/);

    const rows = screen.currInvList.value!;
    const record = screen.record!;
    // Ticks the second row before the first, so that the posted ids can show which order counts.
    for (const inv of [rows[1], rows[0]]) screen.selectInv(record, inv, true);
    record.memo.rmk1 = 'Second run';
    expect(rows.map((inv) => screen.isInOtherCurr(record, inv))).toEqual([false, false, true]);
    // The pay mode is a cheque, but val1 and val2 are still empty, so the server refuses and the
    // form has to stay open.
    await screen.submitAndClose();
    expect(dialogs.alertError).toHaveBeenCalledWith('Please enter the bank and the cheque number');
    expect(navigation.close).not.toHaveBeenCalled();
    // In the order of the list, not of the ticks
    const invIdList = `${first.invId},${second.invId},`;
    expect(posted('mny/donePaymentAllData')).toMatchObject([{ invIdList }]);

    // The same record is used again. The reload after the refusal has kept both ticks, as neither
    // invoice was paid meanwhile, and the memo typed before the first try goes out with the
    // second.
    Object.assign(record.payment, { val1: 'HSBC', val2: '0042' });
    await screen.submitAndClose();
    expect(posted('mny/donePaymentAllData')[1]).toMatchObject({
      invIdList,
      'mnyTrans.mny': '120.3',
      'mnyTrans.curr': 'USD',
      'mnyTrans.transDate': today(),
      'mnyRmk.rmk1': 'Second run',
    });
    expect(store.get(payments, mnyTransId)).toMatchObject({ stat: MNY_FINISH, val2: '0042' });
    expect(navigation.close).toHaveBeenCalled();
  });

  it("shows the last payer's invoices, and keeps the ticks if the same is picked again", async () => {
    // The amounts 1 and 2 tell the payers' invoices apart in the checks below.
    const [slow, quick] = [1, 2].map((price) => bill(mei, { toId: addPartner(mei) }, price));
    const mnyTransId = draft('gotoMnyTransReceivingWithoutPayer');
    const opened = await open(PaymentReceiving, { as: 'mei', params: { mnyTransId } });
    const { screen, navigation, posted } = opened;
    const pick = (entId: number) => {
      // The selector is not opened: its modal resolves at once to the member with this id.
      navigation.modal.mockResolvedValue(store.first(members, { entId }));
      return screen.gotoSelectCustomer();
    };
    // The draft has no payer yet, so opening the form must not ask for invoices.
    expect(posted('mny/getInvListForPay')).toEqual([]);

    // The working fetch is kept aside and put back while the first payer's request still hangs.
    // That lets the second payer's request through, so the replies arrive in reverse order.
    const { fetch } = globalThis;
    const release = await breakServer('slow', /getInvListForPay/);
    const overtaken = pick(slow.toId);
    await opened.waitForReplies();
    globalThis.fetch = fetch;
    await pick(quick.toId);
    // The first payer's reply comes in last and must not replace the list of the second.
    release();
    await overtaken;
    expect(screen.currInvList.value).toMatchObject([{ invId: quick.invId }]);

    screen.selectInv(screen.record!, screen.currInvList.value![0], true);
    // changePartner() returns early for the same payer, so the tick and its total of 2 are still
    // there.
    await pick(quick.toId);
    expect(screen.invMnyTotal(screen.record!)).toBe(2);

    // This payer has no invoices: the list and the earlier tick both have to go.
    await pick(addPartner(mei));
    await opened.waitForReplies();
    expect(opened.text()).toContain('Pending Paid Invoices No Data Total 0.00');
  });

  it('shows what is still open of the ticked invoices after a refusal', async () => {
    const toId = addPartner(mei);
    const [first, second] = [100, 20].map((price) => bill(mei, { toId }, price));
    const mnyTransId = draft('gotoMnyTransReceiving', { frId: toId });
    const { screen } = await open(PaymentReceiving, { as: 'mei', params: { mnyTransId } });
    const record = screen.record!;
    for (const inv of screen.currInvList.value!) screen.selectInv(record, inv, true);
    // The form was loaded before these payments and still counts 100 and 20 as open. In truth 70
    // is left of the first and nothing of the second.
    payInvoice(mei, first, { mny: 30 });
    payInvoice(mei, second, { mny: 20 });
    // This try asks for 120 and is refused. The reload then drops the second invoice and leaves
    // the first with 70.
    await screen.submitAndClose();
    expect(screen.invMnyTotal(record)).toBe(70);
    await screen.submitAndClose();
    // The 30 paid before and the 70 of the second try make 100.
    expect(store.get(invoices, first.invId)!.amtRcvd).toBe(100);
  });

  it.each([
    [true, MNY_DELETE],
    [false, COMMON_CREATING],
  ])('deletes on Cancel only a draft that was made for this visit: %s', async (isNew, stat) => {
    // Both cases use the same kind of draft; they differ in the isNew param alone.
    const mnyTransId = draft('gotoMnyTransPaymentWithoutPayee');
    const opened = await open(Payment, { as: 'mei', params: { mnyTransId, isNew } });
    await opened.screen.cancel();
    expect(store.get(payments, mnyTransId)!.stat).toBe(stat);
    expect(opened.navigation.close).toHaveBeenCalled();
  });
});

describe('the payment of one invoice', () => {
  // The first value is the partner's field on the invoice. As toId the partner is the buyer and
  // the company receives; as frId it is the seller and the company pays. The currency decides
  // which accounts are offered.
  it.each([
    ['toId', 'SGD', /^Payment Receiving Deposit Account Cash \(SGD\) Bank account \(SGD\) Amount/],
    ['frId', 'USD', /^Payment Payment Account Foreign currency account \(USD\) Amount/],
  ])('begins with what is open, and takes a part: %s, %s', async (side, curr, shown) => {
    const partner = addPartner(mei, { num1: TypeParam.PRODTRANS_PT_CASH });
    const invoice = bill(mei, { [side]: partner, curr }, 100.3);
    const { invId } = invoice;
    payInvoice(mei, invoice, { mny: 40.1 });
    const { screen, text, navigation } = await open(InvPayment, { as: 'mei', params: { invId } });
    expect(text()).toMatch(shown);
    // The amount offered is 100.3 less the 40.1 already paid, and the pay mode comes from the
    // partner's preset.
    expect(screen.record).toMatchObject({ mny: 60.2, payType: TypeParam.PRODTRANS_PT_CASH });

    screen.record!.mny = 10;
    await screen.saveAndClose();
    // 40.1 and the 10 entered by hand: a sum below what is open is accepted as a part.
    expect(store.get(invoices, invId)!.amtRcvd).toBe(50.1);
    expect(navigation.close).toHaveBeenCalled();
  });

  it('pays once when the reply got lost and the user tries again, even after a new sign-in', async () => {
    const { invId } = bill(mei, { toId: addPartner(mei) }, 100);
    const { screen, navigation } = await open(InvPayment, { as: 'mei', params: { invId } });
    const received = () => store.get(invoices, invId)!.amtRcvd;
    screen.record!.mny = 10;
    const repair = await breakServer('unheard', /payInvByMnyTrans/);
    await screen.saveAndClose();
    repair();
    // The server has booked the 10, but its reply did not arrive, so the form is still open and
    // the user will try again.
    expect([received(), navigation.close.mock.calls.length]).toEqual([10, 0]);
    // Fakes nothing but the date, so timers still run, and moves the clock three minutes on. With
    // the token replaced too, the next try meets an ended session.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3 * 60_000 });
    SystemParam.APP_TOKEN = 'ended';
    await screen.saveAndClose();
    expect(navigation.modal).toHaveBeenCalledOnce();
    await signIn('mei');
    await screen.saveAndClose();
    // The try after signing in goes through and closes the form, yet the invoice still has 10: the
    // server took it for the payment it had already booked.
    expect([received(), navigation.close.mock.calls.length]).toEqual([10, 1]);
    // Once a save has succeeded, the next one counts as a new payment, so 10 and 10 make 20.
    await screen.saveAndClose();
    expect(received()).toBe(20);
    vi.useRealTimers();
  });

  it('shows what is still open if a colleague has paid a part meanwhile', async () => {
    const invoice = bill(mei, { toId: addPartner(mei) }, 100);
    const { screen, dialogs } = await open(InvPayment, {
      as: 'mei',
      params: { invId: invoice.invId },
    });
    // Paid after the form was opened with 100, so the amount in it is now 40 too high.
    payInvoice(mei, invoice, { mny: 40 });
    await screen.saveAndClose();
    expect(dialogs.alertError).toHaveBeenCalledWith('This is more than is left to pay');
    // The refusal has brought the amount down to the 60 that are left, so saving again without an
    // edit settles the invoice.
    expect(screen.record!.mny).toBe(60);
    await screen.saveAndClose();
    expect(store.get(invoices, invoice.invId)!.amtRcvd).toBe(100);
  });

  it('posts nothing while the invoice has not loaded', async () => {
    // The form's own request for the invoice fails, which leaves it without a record to save.
    await breakServer('refusing', /getInvByAttr/);
    const { screen, text, posted } = await open(InvPayment, { as: 'mei', params: { invId: 1 } });
    await screen.saveAndClose();
    expect(text()).toContain(REFUSAL);
    expect(posted('mny/payInvByMnyTrans')).toEqual([]);
  });
});

// The field name serves twice. On the invoice it holds the partner, on the payment the company,
// because the money goes the opposite way.
describe.each([
  [PaymentMgt, 'frId', 'Payment', 'Fully paid'],
  [PaymentReceivingMgt, 'toId', 'PaymentReceiving', 'Payment Received'],
])('the lists: %#', (list, side, form, status) => {
  it('shows its own side, and offers what each status allows', async () => {
    const paid = payInvoice(mei, bill(mei, { [side]: addPartner(mei) }, 1234.5), { mny: 1234.5 });
    const { screen, text, navigation } = await open<PaymentMgt | PaymentReceivingMgt>(list, {
      as: 'mei',
    });
    // Looks at the first row each time it is called, so the result follows the row's status as the
    // actions change it.
    const offered = () => screen.options.filter(({ show }) => show!(screen.rows![0]));
    const offeredTexts = () => offered().map((option) => option.text);
    expect(text()).toContain(`${paid.custRef} Amber Works SGD 1,234.50 Approved ${status}`);
    expect(screen.rows!.every((row) => row[side as 'frId' | 'toId'] === mei.owner)).toBe(true);

    expect(offeredTexts()).toEqual(['Cancel']);
    // The first option is Cancel here. After it has run, the same expression gives Delete.
    await offered()[0].run(screen.rows![0]);
    expect([screen.rows![0].stat, ...offeredTexts()]).toEqual([MNY_CANCEL, 'Delete']);
    await offered()[0].run(screen.rows![0]);
    // The deleted payment has left the list, so another row, or none, is on top.
    expect(screen.rows![0].mnyTransId).not.toBe(paid.mnyTransId);

    await screen.gotoCreate();
    // Creating opens the form and leaves the list as it was, so the new draft shows up on top
    // after a refresh.
    await screen.refresh();
    const [{ mnyTransId }] = screen.rows!;
    expect(navigation.push).toHaveBeenCalledWith(form, { mnyTransId, isNew: true });
    expect(offeredTexts()).toEqual(['Edit', 'Delete']);
  });
});

describe('a receipt that waits for approval', () => {
  function askForApproval(rmk = '') {
    const type = AUDITREL_T_SALES_PAYMENT;
    // Sends payments entered by wei to mei for approval, which is why the payment below is made as
    // wei and the screens are opened as mei.
    routeApprovals(store, { type, frId: wei.user, toId: mei.user, owner: mei.owner });
    const invoice = bill(mei, { toId: addPartner(mei) }, 12_000.5);
    const { mnyTransId } = payInvoice(wei, invoice, { mny: 12_000.5, rmk });
    // The audit points to its payment by custId.
    const { auditId } = store.first(audits, { type, custId: mnyTransId })!;
    return { invoice, mnyTransId, auditId };
  }

  it('is shown with its invoices, and its footer goes with the approval', async () => {
    const { invoice, mnyTransId, auditId } = askForApproval('<b>Paid</b><script>alert(1)</script>');
    const opened = await open(PaymentDetail, { as: 'mei', params: { mnyTransId } });
    const { screen, text, navigation, waitForReplies } = opened;
    // The balance is still the full amount: a receipt that waits for approval settles nothing yet.
    expect(text()).toMatch(/^Payment Receiving Amber Works Balance SGD 12,000.50 .* Pending Audit/);
    // The memo was entered with markup. Its text Paid must be followed directly by the next
    // heading, so neither the tags nor the script's content may show.
    expect(text()).toMatch(/Invoices Detail .* Your message Paid Memo Approve Reject Assign/);

    // The page opens on the details, so the lines are out of sight until the tab is changed.
    screen.orderData = 'invoices';
    await waitForReplies();
    expect(text()).toContain(`${invoice.custRef} 12,000.50 Total 12,000.50`);

    // Approves on the server at once instead of showing the dialog, so the page has a new status
    // to fetch when the modal closes.
    navigation.modal.mockImplementation(() =>
      mei.do('audit/approvePaymentAudit', { audit: { auditId } }),
    );
    // The first button of the bar is Approve, hence RS_YES in the params below.
    await tap(opened, 'approval-bar ion-button');
    const params = { action: SystemParam.RS_YES, auditId };
    expect(navigation.modal).toHaveBeenCalledWith('PaymentAudit', params);
    // The balance is settled, and the text ends with the memo because the bar with its buttons is
    // gone.
    expect(text()).toMatch(/SGD 0.00 .* Approved Payment Received .* Memo$/);
  });

  it.each([
    [SystemParam.RS_YES, AUDITREL_T_SALES_PAYMENT, 'approvePaymentAudit'],
    [SystemParam.RS_NO, AUDITREL_T_SALES_PAYMENT, 'rejectPaymentAudit'],
    [SystemParam.RS_YES, AUDITREL_T_OTHER_INCOME, 'approveOtherPaymentAudit'],
    [SystemParam.RS_NO, AUDITREL_T_OTHER_INCOME, 'rejectOtherPaymentAudit'],
  ])("is decided by the action of its step's type: %#", async (action, type, name) => {
    const { auditId } = askForApproval();
    const opened = await open(PaymentAudit, { as: 'mei', params: { action, auditId } });
    // askForApproval() makes audits of sales payments only, so the type is set on the loaded
    // record. Type and action together select the call.
    Object.assign(opened.screen.record!, { type, rmk: 'Seen' });
    await opened.screen.saveAndClose();
    expect(opened.posted(`audit/${name}`)).toHaveLength(1);
    // The remark must be stored whichever of the calls was made.
    expect(store.get(audits, auditId)!.rmk).toBe('Seen');
  });
});
