/*
 * Runs the payment actions of a demo server as several users and checks the outcome in the store:
 * what an invoice has received, the statuses of invoice and order, the partner's totals and the
 * ledger. A test usually bills a new partner, pays or receives, and may then cancel, so the totals
 * of one partner are not mixed with those of another test. The store of `mei` is shared by most
 * tests, and what one changes there, such as an exchange rate, stays for the next. Tests in the
 * other companies' stores pass their own store to the helpers. The amounts are chosen so that an
 * error of one cent in rounding shows.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Rel } from '@app/crm/entity/rel';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { Account } from '@server/areas/ledger/account';
import { ledgerLines, stmts } from '@server/areas/ledger/tables';
import { orders } from '@server/areas/orders/tables';
import { exchangeRates, taxes } from '@server/areas/settings/tables';
import { createServer } from '@server/channel/server';
import { DemoUser } from '@server/demo/demo-user';
import { audits } from '@server/documents/tables';
import { dayAfter } from '@server/store/days';
import { balanceOf, balancesOf, checkBooks } from '@server/testing/books';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner, bill, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { sharesOf } from './payments';
import { Payment, payments } from './tables';

const { MNY_CREATE, MNY_SELECTION, MNY_ACTIVE, MNY_FINISH, COMMON_CREATING } = StatusParam;
const { PRODTRANS_PT_CASH, PRODTRANS_PT_CHEQUE, STMTLOG_T_MNY, AUDITREL_T_SALES_PAYMENT } =
  TypeParam;
const { BANK, CASH, EXCHANGE_DIFFERENCES, PAYABLE, RECEIVABLE } = Account;

/**
 * `wei` and `arun` act on the invoices of `mei`, while `siti` and `chen` work in stores of their
 * own.
 */
const { dispatcher, users } = openDemo();
const [mei, wei, arun, chen, siti] = users('mei', 'wei', 'arun', 'chen', 'siti');
const { store } = mei;
/**
 * The `!` makes an unknown code fail here, on reading `stmtId`, and not later as a payment without
 * an account.
 */
const accountId = (code: string) => store.first(stmts, { code })!.stmtId;

/** What is paid of an invoice, its status, and its order's. */
function stateOf({ invId, transId }: Invoice, user = mei): number[] {
  // An invoice must be looked up in the store it came from, so tests for `siti` or `chen` have to
  // pass the user.
  const { amtRcvd, stat } = user.store.get(invoices, invId)!;
  return [amtRcvd, stat, user.store.get(orders, transId)!.statMny];
}

/** What a payment has put on each of these accounts, debit less credit. */
function booked({ mnyTransId: owner }: Payment, ...accounts: Account[]): number[] {
  // Ledger lines are found by type and owner together, so lines that another kind of document has
  // booked are left out.
  return balancesOf(store, accounts, { type: STMTLOG_T_MNY, owner });
}

/** Receives all that is open of these invoices. */
function receive(user: DemoUser, listed: Invoice[], form: Partial<MnyTrans> = {}): Payment {
  // A payment is opened blank first, and the second action fills and submits it. If that one
  // throws, the blank payment stays behind, which the tests of refusals rely on.
  const { mnyTransId } = user.do('mny/gotoMnyTransReceivingWithoutPayer', {}) as Payment;
  // `form` is spread last, so it can replace any default, even `mnyTransId`. With an empty list
  // `frId` is undefined unless the form gives it. An amount in `form` has to match what is open,
  // or the receipt is refused.
  user.do('mny/donePaymentAllData', {
    invIdList: listed.map(({ invId }) => `${invId},`).join(''),
    mnyTrans: { mnyTransId, frId: listed.at(0)?.toId, transDate: today(), ...form },
  });
  return store.get(payments, mnyTransId)!;
}

/**
 * This acts as `mei` whoever entered the payment, so that a receipt of Wei's can be withdrawn as
 * well.
 */
function cancel({ mnyTransId }: Payment): void {
  mei.do('mny/cancelMnyTransList', { mnyTransIdList: mnyTransId });
}

// This covers the store of `mei` alone. Tests that work in another company's store must call
// `checkBooks` themselves.
afterEach(() => checkBooks(store));

it('receives a sale in two parts, and a cancelled receipt reopens the invoice', () => {
  const toId = addPartner(mei);
  const invoice = bill(mei, { toId }, 100.05);
  // Gives what was invoiced, what is still open and what was received, read anew at each call. For
  // a customer, `frId` is the partner and `toId` the company; for a supplier it is the other way
  // round.
  const totals = () => {
    const rel = mei.do('mny/getRelByAttr', { rel: { frId: toId, toId: mei.owner } }) as Rel;
    return [rel.invTot, rel.invTotPendingPaid, rel.mnyTransTot];
  };

  const first = payInvoice(mei, invoice, { mny: 40.02, payType: PRODTRANS_PT_CASH });
  expect(stateOf(invoice)).toEqual([40.02, MNY_ACTIVE, MNY_ACTIVE]);
  expect(booked(first, CASH, RECEIVABLE)).toEqual([40.02, -40.02]);
  expect(totals()).toEqual([100.05, 60.03, 40.02]);
  checkBooks(store);

  // No amount is given, so the receipt takes what the first has left: 100.05 - 40.02 = 60.03.
  // Without a `payType` it goes to the bank and not to cash.
  const second = receive(mei, [invoice]);
  expect(second).toMatchObject({ mny: 60.03, mnyUse: 60.03, curr: 'SGD', stat: MNY_FINISH });
  expect(stateOf(invoice)).toEqual([100.05, MNY_FINISH, MNY_FINISH]);
  expect(booked(second, BANK, RECEIVABLE)).toEqual([60.03, -60.03]);
  expect(totals()).toEqual([100.05, 0, 100.05]);
  checkBooks(store);

  cancel(first);
  expect(stateOf(invoice)).toEqual([60.03, MNY_ACTIVE, MNY_ACTIVE]);
  // Cancelling takes the payment's ledger lines away; it doesn't add reversing ones.
  expect(store.count(ledgerLines, { type: STMTLOG_T_MNY, owner: first.mnyTransId })).toBe(0);
  // The second receipt still counts, so 60.03 is received and 100.05 - 60.03 = 40.02 is open
  // again.
  expect(totals()).toEqual([100.05, 40.02, 60.03]);

  // With no receipt left the invoice may go, and after it the cancelled receipts.
  cancel(second);
  expect(stateOf(invoice)).toEqual([0, MNY_CREATE, MNY_CREATE]);
  mei.do('mny/deleteInvList', { invIdList: invoice.invId });
  mei.do('mny/deleteMnyTransListByStat', { mnyTransIdList: first.mnyTransId });
  expect(totals()).toEqual([0, 0, 0]);
});

it('settles three invoices by one receipt, which is then neither changed nor deleted', () => {
  const toId = addPartner(mei);
  // In floating point 0.1 + 0.2 gives 0.30000000000000004, so these prices try how the sum is
  // compared with the amount entered.
  const three = [0.1, 0.2, 1000].map((price) => bill(mei, { toId }, price));
  // The first invoice is listed twice but must count once: counted twice, the total would be
  // 1000.4 and not 1000.3. The list of three lines below would also fail, since `toMatchObject`
  // compares the length of arrays.
  const receipt = receive(mei, [...three, three[0]], { mny: 1000.3 });
  const { mnyTransId } = receipt;
  expect(mei.do('mny/getMnyTransDetListWithInv', { mnyTransDet: { mnyTransId } })).toMatchObject({
    MnyTransDet: three.map(({ custRef, amt }) => ({ invCustRef: custRef, mnyInv: amt })),
  });
  expect(three.map((invoice) => stateOf(invoice)[1])).toEqual([MNY_FINISH, MNY_FINISH, MNY_FINISH]);
  expect(booked(receipt, BANK, RECEIVABLE)).toEqual([1000.3, -1000.3]);
  checkBooks(store);

  const final = 'This can no longer be changed';
  // The `mnyTransId` in the form replaces that of the blank payment, so this tries to submit the
  // finished receipt a second time.
  expect(() => receive(mei, three, { mnyTransId })).toThrow(final);
  expect(() => mei.do('mny/deleteMnyTransListByStat', { mnyTransIdList: mnyTransId })).toThrow(
    final,
  );
  cancel(receipt);
  expect(three.map((invoice) => stateOf(invoice)[0])).toEqual([0, 0, 0]);
});

describe('a foreign currency', () => {
  // Changes the dollar rate in the store of `mei` for good. A test that depends on the rate has to
  // set it before it pays.
  const listRate = (rate: number) => store.update(exchangeRates, { frCurr: 'USD' }, { rate });

  it("pays a purchase at each day's rate, and books the difference from the order's", () => {
    // The invoice stands at 133.36.
    const invoice = bill(mei, { frId: addPartner(mei), curr: 'USD', toCurrRate: 1.3335 }, 100.01);
    const dollars = accountId('1020');
    listRate(1.4);
    const first = payInvoice(mei, invoice, { mny: 10.01, stmtId: dollars });
    // The bank side is 10.01 × 1.4 = 14.01. The payable side is what the invoice stood at less
    // what the rest stands at: 90 × 1.3335 = 120.02, and 133.36 - 120.02 = 13.34. Converting 10.01
    // by itself would give 13.35, and the parts would no longer add up to 133.36. The 0.67 between
    // the two sides is a loss.
    expect(booked(first, PAYABLE, dollars, EXCHANGE_DIFFERENCES)).toEqual([13.34, -14.01, 0.67]);
    checkBooks(store);

    listRate(1.3);
    const second = payInvoice(mei, invoice, { mny: 90 });
    // The last payment takes the remaining 120.02 off the payable. It costs 90 × 1.3 = 117, so
    // 3.02 is a gain, which shows as a credit.
    expect(booked(second, PAYABLE, BANK, EXCHANGE_DIFFERENCES)).toEqual([120.02, -117, -3.02]);
    expect(stateOf(invoice)).toEqual([100.01, MNY_FINISH, MNY_FINISH]);
    checkBooks(store);

    // The second is now the first, and keeps the rate at which it was entered.
    listRate(2);
    cancel(first);
    // With the first payment gone, 10.01 stays open and stands at 13.35, so this one now takes off
    // 133.36 - 13.35 = 120.01. The bank side is still 117, although the listed rate has become 2.
    expect(booked(second, PAYABLE, BANK, EXCHANGE_DIFFERENCES)).toEqual([120.01, -117, -3.01]);
  });

  it("takes taxed goods from the order to the last payment, with the supplier's totals", () => {
    const { store: shop, owner } = siti;
    const frId = addPartner(siti);
    const { prodId } = addProduct(siti, { name: 'Grinder', invt: SystemParam.RS_YES });
    const { taxId } = shop.first(taxes, { type: TypeParam.TAX_T_PURCHASE, rate: 9 })!;
    const head = { transType: TypeParam.PRODTRANS_T_P, frId, curr: 'USD', toCurrRate: 1.35 };
    const transId = submitOrder(siti, head, [{ prodId, taxId, qty: 3, price: 33.33 }]);
    const prodTransfIdList = submitDelivery(siti, transId).prodTransfId;
    siti.do('transf/delyProdTransfList', { prodTransfIdList });
    const invoice = submitInvoice(siti, transId);
    // 3 × 33.33 = 99.99, and 9% tax on it is 9.00, so order and invoice both come to 108.99.
    expect([invoice.amt, shop.get(orders, transId)!.mnySale]).toEqual([108.99, 108.99]);

    // The list's rate is 1.282.
    for (const [mny, invTotPendingPaid, mnyTransTot] of [
      [50, 79.64, 64.1],
      [58.99, 0, 139.73],
    ]) {
      // The open balance is converted at the order's rate and the payments at the list's. After
      // the first, 58.99 × 1.35 = 79.64 is open and 50 × 1.282 = 64.10 is paid; the second adds
      // 58.99 × 1.282 = 75.63, which makes 139.73.
      payInvoice(siti, invoice, { mny });
      const rel = siti.do('mny/getRelByAttr', { rel: { frId: owner, toId: frId } });
      expect(rel).toMatchObject({ invTot: 147.14, invTotPendingPaid, mnyTransTot });
      checkBooks(shop);
    }
    expect(stateOf(invoice, siti)).toEqual([108.99, MNY_FINISH, MNY_FINISH]);
    // The invoice stood at 147.14 and 139.73 was paid, so the gain over both payments is 7.41. The
    // whole account is read here, so nothing else in this store may have booked a difference.
    expect(balanceOf(shop, EXCHANGE_DIFFERENCES)).toBe(-7.41);
  });

  it('gives a customer the balance at which the books hold its invoices', () => {
    const toId = addPartner(mei);
    // Each stands at 147.14, although their sum converts to 294.27.
    for (let i = 0; i < 2; i++) bill(mei, { toId, curr: 'USD', toCurrRate: 1.35 }, 108.99);
    const rel = mei.do('mny/getRelByAttr', { rel: { frId: toId, toId: mei.owner } });
    expect(rel).toMatchObject({ invTotPendingPaid: 294.28 });
  });

  it('books the later receipts anew when an older one is entered', () => {
    const invoice = bill(mei, { toId: addPartner(mei), curr: 'USD', toCurrRate: 1.3335 }, 100.01);
    listRate(1.3);
    const later = payInvoice(mei, invoice, { mny: 90 });
    expect(booked(later, BANK, RECEIVABLE, EXCHANGE_DIFFERENCES)).toEqual([117, -120.01, 3.01]);
    // Yesterday's date makes this the older receipt, as shares are ordered by `transDate` and not
    // by entry. It now takes 133.36 - 120.02 = 13.34, and the later one takes the remaining 120.02
    // in place of 120.01.
    payInvoice(mei, invoice, { mny: 10.01, transDate: dayAfter(today(), -1) });
    expect(booked(later, BANK, RECEIVABLE, EXCHANGE_DIFFERENCES)).toEqual([117, -120.02, 3.02]);
  });
});

it('pays an invoice in China, and never its tax invoice', () => {
  const invoice = bill(chen, { toId: addPartner(chen) }, 1130);
  // The tax invoice is a row in the same table, tied to its invoice by `parId`, so its id could be
  // sent to the payment action like any other.
  const taxInvoice = chen.store.first(invoices, { parId: invoice.invId })!;
  expect(() => payInvoice(chen, taxInvoice, { mny: 1 })).toThrow('This invoice can not be paid');
  for (const mny of [130, 1000]) payInvoice(chen, invoice, { mny });
  expect(stateOf(invoice, chen)).toEqual([1130, MNY_FINISH, MNY_FINISH]);
  expect(chen.store.get(invoices, taxInvoice.invId)).toMatchObject({ amt: 1130 });
  checkBooks(chen.store);
});

describe('two users and one invoice', () => {
  // From here on a receipt that `wei` enters needs the approval of `mei`; those of `mei` still
  // count at once.
  beforeAll(() => wei.setApprover(AUDITREL_T_SALES_PAYMENT, mei));

  // Finds the approval request by the payment's id, decides it as `mei`, and reads the payment
  // again, since the one passed in still has its old status.
  function decide(decision: 'approve' | 'reject', { mnyTransId: custId }: Payment): Payment {
    const { auditId } = store.first(audits, { type: AUDITREL_T_SALES_PAYMENT, custId })!;
    mei.do(`audit/${decision}PaymentAudit`, { audit: { auditId } });
    return store.get(payments, custId)!;
  }

  it('refuses the amount that the second one saw before the first one paid or cancelled', () => {
    const invoice = bill(mei, { toId: addPartner(mei) }, 100);
    const part = payInvoice(mei, invoice, { mny: 60 });
    const tooMuch = 'This is more than is left to pay';
    // 40 is open, so this is one cent too much. It is refused on entry, although the receipt would
    // still have to wait for approval.
    expect(() => payInvoice(wei, invoice, { mny: 40.01 })).toThrow(tooMuch);
    expect(() => receive(wei, [invoice], { mny: 100 })).toThrow(tooMuch);
    cancel(part);
    // The cancelled 60 is open again, so 40 no longer covers the invoice. A receipt for a list of
    // invoices has to match all that is open, and so a smaller amount is refused too.
    expect(() => receive(wei, [invoice], { mny: 40 })).toThrow('changed in the meantime');
    receive(mei, [invoice], { mny: 100 });
    expect(() => receive(wei, [invoice], { mny: 100 })).toThrow(tooMuch);
    expect(stateOf(invoice)).toEqual([100, MNY_FINISH, MNY_FINISH]);
  });

  // Wei's receipts wait for approval, while a payment to a supplier counts at once.
  it.each(['frId', 'toId'])('takes one of the requests that arrive at once: %s', async (side) => {
    const app = { appId: 'phone', appSecret: 'secret' };
    // The requests go through a real server, so that they can overlap; `do` would run them one
    // after the other. Port 0 lets the system choose a free one.
    const server = await createServer({ dispatcher, ...app });
    onTestFinished(() => server.close());
    const address = await server.listen({ port: 0, host: '127.0.0.1' });
    const { invId } = bill(mei, { [side]: addPartner(mei) }, 100);

    const pay = async ({ accessToken }: DemoUser) => {
      const body = new URLSearchParams({
        ...app,
        accessToken,
        'inv.invId': String(invId),
        'mnyTrans.mny': '60',
        'mnyTrans.transDate': today(),
      });
      const reply = await fetch(`${address}/mny/payInvByMnyTrans.action`, { method: 'POST', body });
      return ((await reply.json()) as { code: string }).code;
    };
    // Two payments of 60 would exceed the 100, so just one of the four can succeed. Which one is
    // left open, and the codes are sorted for that reason.
    const codes = await Promise.all([wei, mei, wei, mei].map(pay));
    expect(codes.sort()).toEqual(['0', '1', '1', '1']);
    // `sharesOf` returns payments in any state, so this also shows that the refused requests left
    // no line on the invoice.
    expect(sharesOf(store, invId)).toMatchObject([{ mnyInv: 60 }]);
  });

  it('holds the invoice for a receipt that waits, and counts it once it is approved', () => {
    const invoice = bill(mei, { toId: addPartner(mei) }, 100);
    const rejected = payInvoice(wei, invoice, { mny: 100 });
    // The waiting receipt marks the invoice, but nothing is received yet and the order's status
    // doesn't move.
    expect(stateOf(invoice)).toEqual([0, MNY_SELECTION, MNY_CREATE]);
    expect(booked(rejected, BANK)).toEqual([0]);
    // Even 1 is refused while nothing is received, because the waiting receipt holds the invoice
    // as a whole.
    expect(() => payInvoice(mei, invoice, { mny: 1 })).toThrow('waiting for approval');
    expect(decide('reject', rejected)).toMatchObject({ stat: MNY_CREATE, mnyUse: 0 });
    expect(stateOf(invoice)).toEqual([0, MNY_CREATE, MNY_CREATE]);

    const withdrawn = payInvoice(wei, invoice, { mny: 100 });
    cancel(withdrawn);
    // The approval request outlives the cancelled receipt, and approving it must not bring the
    // receipt back.
    expect(() => decide('approve', withdrawn)).toThrow('changed in the meantime');

    const approved = decide('approve', payInvoice(wei, invoice, { mny: 70 }));
    expect(approved).toMatchObject({ stat: MNY_FINISH, mnyUse: 70 });
    expect(stateOf(invoice)).toEqual([70, MNY_ACTIVE, MNY_ACTIVE]);
    expect(booked(approved, BANK)).toEqual([70]);
  });
});

describe('what is refused', () => {
  // The body of a `describe` runs while tests are collected, so these invoices exist before the
  // first test of the file starts. The rows below share them, which works because a refused
  // receipt leaves them unpaid.
  const partner = addPartner(mei);
  const invoice = bill(mei, { toId: partner }, 100);
  const inDollars = bill(mei, { toId: partner, curr: 'USD' }, 100);
  const purchase = bill(mei, { frId: partner }, 100);
  const others = bill(mei, { toId: addPartner(mei) }, 100);
  const cheque = { payType: PRODTRANS_PT_CHEQUE };

  // Each row has one thing wrong. The empty list and the purchase name the payer, as the default,
  // the first invoice's `toId`, would be missing or not the partner. A cheque needs both `val1`
  // and `val2`, and a blank counts as missing.
  it.each<[string, Invoice[], Partial<MnyTrans>]>([
    ['Please select the payer', [invoice], { frId: 0 }],
    ['Please select an invoice', [], { frId: partner }],
    ['belongs to another', [invoice, others], {}],
    ['belongs to another', [purchase], { frId: partner }],
    ['in one currency', [invoice, inDollars], {}],
    ['Please select the date', [invoice], { transDate: '' }],
    ['in the future', [invoice], { transDate: dayAfter(today(), 2) }],
    ['cheque number', [invoice], { ...cheque, val1: 'HSBC', val2: ' ' }],
    ['cheque number', [invoice], { ...cheque, val2: '123' }],
    ['Please select an account', [invoice], { stmtId: accountId(Account.INVENTORY) }],
    ['This account takes only', [invoice], { stmtId: accountId('1020') }],
  ])('%s', (message, listed, form) => {
    expect(() => receive(mei, listed, form)).toThrow(message);
    // The newest payment is the blank one that `receive` has just opened; the refusal must leave
    // it unsubmitted.
    expect(store.first(payments, {}, 'mnyTransId DESC')!.stat).toBe(COMMON_CREATING);
  });

  it('an amount of 0, and a user without the right', () => {
    // 0.004 is more than 0 but rounds to no cents, so it must count as no amount.
    expect(() => payInvoice(mei, invoice, { mny: 0.004 })).toThrow('Please enter the amount');
    expect(() => payInvoice(arun, invoice, { mny: 1 })).toThrow('right');
    const { mnyTransId } = payInvoice(mei, invoice, { mny: 1 });
    expect(() => arun.do('mny/getMnyTransById', { mnyTransId })).toThrow('right');
  });
});
