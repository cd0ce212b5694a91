/*
 * Checks the summary reports against the ledger, against the invoices behind their rows, and
 * against replies made up for edge cases. Most tests open a screen as a demo user, pick days
 * through the real inputs, and compare the text on the page with sums worked out separately. The
 * helpers at the top find elements, pick days, read the ledger and follow each row to its
 * invoices. Opening a screen already sends one request, so tests that alter a reply or count
 * requests have to allow for it.
 */
import { TestBed } from '@angular/core/testing';
import { FileOpener } from '@app/core/device/file-opener';
import { cents, sumOf } from '@app/core/entity/money';
import { refusal } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { floatToMoneyText, getLastMonStartEndDate } from '@app/core/util/data-converter';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { Account } from '@server/areas/ledger/account';
import { ledgerLines } from '@server/areas/ledger/tables';
import { findAccount } from '@server/areas/ledger/book';
import { DemoUser } from '@server/demo/demo-user';
import { balanceOf } from '@server/testing/books';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open, OpenedScreen, openNamed } from '@testing/open';
import { InvtValSummary } from './invt-val-summary';
import { SalaryMonthlyDetail } from './salary-monthly-detail';
import { SalarySummaryMonthly } from './salary-summary-monthly';
import { StaffSalarySummary } from './staff-salary-summary';
import { SummaryReportBase } from './summary-report-base';

const { RECEIVABLE, PAYABLE } = Account;
/**
 * First and last day; period reports take both, balance reports only the second.
 */
const lastMonth = getLastMonStartEndDate();

/**
 * A real array rather than a NodeList, so that it can be compared with an empty array and read
 * with `at`. It queries afresh on each call, because rows change with every reply.
 */
const find = ({ fixture }: OpenedScreen<unknown>, selector: string) => [
  ...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLInputElement>(selector),
];

/** Picks these days, of a balance only the last, and taps "Calculate" where it is offered. */
async function pick(opened: OpenedScreen<unknown>, ...days: string[]): Promise<void> {
  // With two inputs `slice(-2)` keeps both days in order; with one input `slice(-1)` leaves only
  // the last, so the same call serves periods and balances.
  find(opened, 'report-date input').forEach((input, at, { length }) => {
    input.value = days.slice(-length)[at];
    input.dispatchEvent(new Event('change'));
  });
  // Where there is no such button, the change event alone has to do.
  find(opened, 'ion-button[end]').at(0)?.click();
  await opened.waitForReplies();
}

const total = (amount: number) => `Total ${floatToMoneyText(amount)}`;

/** What is on an account, whichever its side, from the ledger's lines of some days. */
function booked({ store }: DemoUser, account: Account, days: object, type?: number): number {
  const { stmtId } = findAccount(store, account);
  // With no fields to group by there is a single sum, at index 0. Receivables and payables lie on
  // opposite sides, so the sign is dropped.
  return Math.abs(store.sums(ledgerLines, ['amount'], [], { stmtId, type }, days)[0].amount);
}

/** Taps each row, and checks that the invoices that it leads to add up to it. */
async function checkDrillDowns(
  opened: OpenedScreen<SummaryReportBase<Inv>>,
  as: string,
  list: 'ReportInvData' | 'ReportInvDataForPay',
  amountOf: (inv: Inv) => number,
): Promise<void> {
  // The rows must be loaded before this helper is called.
  const rows = opened.screen.rows!;
  // All rows are tapped first, so call number `at` of the modal belongs to row number `at`. This
  // holds only if nothing on this screen has opened a modal before.
  find(opened, 'amount-row ion-item').forEach((row) => row.click());
  for (const [at, { amount }] of rows.entries()) {
    const [name, params] = opened.navigation.modal.mock.calls[at] as [string, { currInv: Inv }];
    expect(name).toBe(list);
    const behind = (await openNamed(list, { as, params })).screen.rows!;
    // Each invoice is converted and rounded to cents before it is added. The sum is compared with
    // a small tolerance, because adding fractions in binary isn't exact.
    expect(sumOf(behind, (inv) => cents(amountOf(inv) * inv.toCurrRate!))).toBeCloseTo(amount);
  }
}

// Each report is tried with the days that it opens with, and then with last month. The user's name
// goes along as the message, to tell which of the two companies lacks rows.
it.each([
  'CustBalanceSummaryReport',
  'SupplierBalanceSummaryReport',
  'SalesByCustSummaryReport',
  'PurchaseBySupplierSummaryReport',
  'SalesByProdSummaryReport',
  'PurchaseByProdSummaryReport',
  'InvtValSummary',
  'StaffSalarySummary',
] as const)('has demo rows for this month and the last: %s', async (name) => {
  for (const as of ['mei', 'chen']) {
    const opened = await openNamed(name, { as });
    expect(find(opened, 'amount-row'), as).not.toEqual([]);
    await pick(opened, ...lastMonth);
    expect(find(opened, 'amount-row'), as).not.toEqual([]);
  }
});

describe.each(['mei', 'chen'])('the demo company of %s', (as) => {
  // The same user's store supplies the expected figures for all tests of this group.
  const [user] = demoUsers(as);

  it.each([
    ['customer', 'CustBalanceSummaryReport', RECEIVABLE],
    ['supplier', 'SupplierBalanceSummaryReport', PAYABLE],
  ] as const)(
    'has %s balances that agree with their account and their invoices',
    async (_, report, account) => {
      const opened = await openNamed(report, { as });
      // A balance opens with today's date, so it is compared with the ledger up to today before
      // another day is picked.
      expect(opened.text()).toContain(total(booked(user, account, { toDate: today() })));
      await pick(opened, lastMonth[1]);
      expect(opened.text()).toContain(total(booked(user, account, { toDate: lastMonth[1] })));
      // Here an invoice counts with what is still open, not with its full amount, since the row is
      // a balance.
      await checkDrillDowns(opened, as, 'ReportInvDataForPay', openAmount);
    },
  );

  it.each([
    ['sales', 'SalesByCustSummaryReport', RECEIVABLE],
    ['purchases', 'PurchaseBySupplierSummaryReport', PAYABLE],
  ] as const)('has %s that agree with what their invoices booked', async (_, report, account) => {
    const opened = await openNamed(report, { as });
    await pick(opened, ...lastMonth);
    const [frDate, toDate] = lastMonth;
    // Only lines of the invoice type count: the report shows what was invoiced in the period, not
    // how the account changed by other entries.
    const invoiced = booked(user, account, { frDate, toDate }, TypeParam.STMTLOG_T_INV);
    expect(opened.text()).toContain(total(invoiced));
    await checkDrillDowns(opened, as, 'ReportInvData', ({ amt }) => amt!);
  });

  // The period reaches from 2010 to today so that it takes in the stock's whole past; only then
  // can the total equal the balance of the account.
  it('values its stock as the books do', async () => {
    const opened = await open(InvtValSummary, { as });
    await pick(opened, '2010-01-01', today());
    expect(opened.text()).toContain(total(balanceOf(user.store, Account.INVENTORY)));
  });
});

// `party` is the side of the partner: a sale goes to a customer, hence `toId`, and a purchase
// comes from a supplier, hence `frId`.
it.each([
  [TypeParam.PRODTRANS_T_S, 'toId', 'SalesByProdSummaryReport'],
  [TypeParam.PRODTRANS_T_P, 'frId', 'PurchaseByProdSummaryReport'],
] as const)(
  'adds up parts of a unit, and converts foreign prices (%#)',
  async (transType, party, report) => {
    const [mei] = demoUsers('mei');
    // The tags and the ampersand must appear on the page as plain characters, and the party's
    // field keeps the two cases' names apart.
    const name = `<b>Tea</b> & ${party}`;
    const { prodId } = addProduct(mei, { name, invt: SystemParam.RS_NO });
    const head = { transType, [party]: addPartner(mei) };
    const dollars = { ...head, curr: 'USD', toCurrRate: 1.5 };
    submitInvoice(mei, submitOrder(mei, head, [{ prodId, qty: 2.5, price: 10 }]));
    submitInvoice(mei, submitOrder(mei, dollars, [{ prodId, qty: 2, price: 12 }]));
    const opened = await openNamed(report, { as: 'mei' });
    // The quantities give 2.5 + 2 = 4.5. The amounts give 2.5 × 10 = 25 and 2 × 12 × 1.5 = 36,
    // together 61.00.
    expect(opened.text()).toContain(`${name} 4.5 61.00`);
    // These reports have no detail to go to, so their rows can't be tapped.
    expect(find(opened, 'amount-row ion-item')[0]).toHaveProperty('button', false);
  },
);

it('loses no cent of foreign prices to the rounding of its rows', async () => {
  const line = (prodId: number) => ({ prodId, prodName: 'Pin', qty: 1, price: 0.03 });
  // The name is the same but the ids differ, so there must be three rows.
  const TransItmInv = [1, 2, 3].map((id) => ({ ...line(id), invToCurrRate: 1.5 }));
  const opened = await openNamed('SalesByProdSummaryReport', { as: 'mei' });
  const reply = { code: '0', data: JSON.stringify({ TransItmInv }) };
  // Set only after the screen has opened, so that the altered reply meets the request that `pick`
  // causes.
  changeNextReply('trans/getTransItmInvListForReport', () => reply);
  await pick(opened, ...lastMonth);
  expect(opened.text()).toContain('Pin 1 0.05 Pin 1 0.04 Pin 1 0.05 Total 0.14');
});

it("counts an invoice without a rate as it is, under the name of the partner's first", async () => {
  // The invoice has no `toCurrRate`, and its amount is a text, in one case with a comma for
  // thousands.
  const invoice = (toId: number, toName: string, amt: string) => ({ frId: 1, toId, toName, amt });
  const Inv = [invoice(3, 'B &amp; B', '1,200.50'), invoice(2, 'A', '10'), invoice(3, 'C', '-20')];
  const opened = await openNamed('SalesByCustSummaryReport', { as: 'mei' });
  changeNextReply('mny/getInvListForReport', () => ({ code: '0', data: JSON.stringify({ Inv }) }));
  await pick(opened, '2024-03-01', '2024-03-31');
  // Index 1 is the request after the one from opening. The last day picked is March 31, but the
  // query names April 1, the first day that no longer counts.
  expect(opened.posted('mny/getInvListForReport')[1]).toMatchObject({
    'inv.frDate': '2024-03-01',
    'inv.toDate': '2024-04-01',
  });
  // Partner 3 has 1,200.50 - 20 = 1,180.50 under its first name, with the entity decoded; the
  // later name C doesn't appear.
  expect(opened.text()).toContain('B & B 1,180.50 A 10.00 Total 1,190.50');
});

it('shows neither former rows nor a total for a balance that was refused', async () => {
  const opened = await openNamed('CustBalanceSummaryReport', { as: 'mei' });
  await pick(opened, '');
  // The one request is that of opening; an empty day asks for nothing.
  expect(opened.posted('mny/getInvListForPay')).toHaveLength(1);

  const repair = await breakServer('refusing', /getInvListForPay/);
  await pick(opened, lastMonth[1]);
  // The whole text is compared, so a leftover row or total would fail the test.
  expect(opened.text()).toBe(`Customer Balance Date ${REFUSAL} Try Again`);
  repair();
  await tryAgain(opened);
  expect(opened.text()).toContain('Total');
});

it('leads from a month of salaries to its payrolls, and tells when their PDF fails', async () => {
  const staff = await open(StaffSalarySummary, { as: 'mei' });
  await pick(staff, ...lastMonth);
  const payrolls = staff.screen.rows!;
  const sum = floatToMoneyText(sumOf(payrolls, ({ amount }) => amount));

  const months = await open(SalarySummaryMonthly, { as: 'mei' });
  // From the first day of last month to today there are two months, the newest first. Last month
  // is therefore the second row, right before the total, and the one tapped below.
  await pick(months, lastMonth[0], today());
  expect(months.text()).toContain(`${lastMonth[0].slice(0, 7)} ${payrolls.length} ${sum} Total`);
  find(months, 'amount-row ion-item')[1].click();

  const [, params] = months.navigation.push.mock.lastCall as [string, object];
  // Opened with the very parameters that the tap handed over, so a wrong first or last day would
  // show as different rows.
  const month = await open(SalaryMonthlyDetail, { as: 'mei', params });
  expect(month.screen.rows).toEqual(payrolls);
  const ids = payrolls.map(({ record }) => record.payrollId);
  find(month, 'amount-row ion-item')[0].click();
  expect(month.navigation.push).toHaveBeenCalledWith('PayrollDetail', { payrollId: ids[0] });

  // The opener is replaced by one that answers with a refusal, so no file is opened and the
  // message must reach the user.
  const print = vi.spyOn(TestBed.inject(FileOpener), 'open').mockResolvedValue(refusal(REFUSAL));
  await month.screen.gotoPrintPayroll();
  // The list of ids ends with a comma.
  expect(new URL(print.mock.lastCall![0]).searchParams.get('payrollIdList')).toBe(`${ids.join()},`);
  expect(month.dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
});
