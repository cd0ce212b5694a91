/*
 * Tests the statements through the report actions, as a client would call them. `bookMarch` books
 * a small set of entries whose totals can be worked out by hand, and the tests of exact figures
 * and of printing rest on it. The others use the demo companies' own books, to check that rows
 * agree with their lines, that nothing after today counts, and that rights and line limits hold.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { BALANCE_GROUPS, INCOME_GROUPS } from '@app/fms/entity/statement';
import { Stmt } from '@app/fms/entity/stmt';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { ReportTotal } from '@app/rms/entity/report-total';
import { FileAnswer } from '@server/channel/action';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import * as printer from '@server/print/render';
import { dayAfter } from '@server/store/days';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { statementsOf } from '@server/testing/statements';
import { Account } from './account';
import { idsOf } from './balances';
import { book, credit, debit, findAccount } from './book';
import { ledgerLines, stmts } from './tables';

const LOANS = '2500' as Account;
const MARCH = { frDate: '2020-03-01', toDate: '2020-03-31 23:59:59' };

/**
 * These actions answer with a single list under its entity's name, such as `Stmt` or `StmtLog`, so
 * the first value is that list.
 */
const rows = <R = Stmt>(user: DemoUser, action: string, form: Record<string, string | object>) =>
  Object.values(user.do(`report/${action}`, form))[0] as R[];
const idList = ({ store }: DemoUser, catgyVal: number[]) =>
  idsOf(store.find(stmts, { catgyVal })).join();

/** A company whose books hold only these entries in 2020. */
function bookMarch(): DemoUser {
  const [mei] = openDemo().users('mei');
  // February's entries count in the balance sheet at the end of March but not in the month's
  // profit or cash flows. The wages of 1 April belong in none of the three.
  const entries: [day: string, debit: Account, credit: Account, amount: number][] = [
    ['2020-02-29', Account.BANK, Account.SHARE_CAPITAL, 5000],
    ['2020-02-29', Account.CASH, Account.SERVICE_INCOME, 70],
    ['2020-03-01', Account.RECEIVABLE, Account.SALES_OF_GOODS, 1000.1],
    ['2020-03-01', Account.COST_OF_GOODS, Account.PAYABLE, 400],
    ['2020-03-03', Account.SALES_OF_GOODS, Account.RECEIVABLE, 100],
    ['2020-03-03', Account.BANK, Account.RECEIVABLE, 600],
    ['2020-03-10', Account.BANK, LOANS, 2000],
    ['2020-03-10', Account.FIXED_ASSETS, Account.BANK, 1200],
    ['2020-03-10', Account.CASH, Account.BANK, 300],
    ['2020-03-31', Account.DEPRECIATION, Account.ACCUMULATED_DEPRECIATION, 50],
    ['2020-03-31', Account.INTEREST_PAID, Account.BANK, 20],
    ['2020-03-31', Account.INCOME_TAX, Account.BANK, 30],
    ['2020-04-01', Account.WAGES, Account.BANK, 999],
  ];
  // One document, but an entry for each row. Money movement is marked per entry, so in one joint
  // entry even the sale on credit would count as a cash flow.
  book(
    mei.store,
    { type: Type.STMTLOG_T_CERTIFICATE, id: 9001, ref: 'J-1' },
    entries.map(([day, to, from, sum]) => ({ day, lines: [debit(to, sum), credit(from, sum)] })),
  );
  return mei;
}

it('makes the three statements of a month', () => {
  const { income, balance, cash } = statementsOf(bookMarch(), '2020-03-01', '2020-03-31');
  // Sales are 1000.10 less the 100 taken back. Less costs of 400 that leaves 500.10, less
  // depreciation of 50 it is 450.10, and less interest and tax of 50 it is 400.10.
  expect(income).toMatchObject({
    'Sales of goods': 900.1,
    'Other expenses': 50,
    'Gross Profit': 500.1,
    'Operating Profit': 450.1,
    'Net Profit': 400.1,
  });
  // Current assets are 6050 in the bank, 370 in cash and 300.10 receivable. Retained earnings are
  // February's 70 and March's 400.10, and share capital of 5000 makes equity 5470.10.
  expect(balance).toMatchObject({
    'Current assets': 6720.1,
    'Accumulated depreciation': -50,
    'Non-current assets': 1150,
    'Current liabilities': 400,
    'Non-current liabilities': 2000,
    'Retained earnings': 470.1,
    Equity: 5470.1,
  });
  // `toEqual` also proves what is absent: depreciation and the unpaid purchase moved no money. The
  // 300 from bank to cash cancels out, so the change is 550 - 1200 + 2000 = 1350.
  expect(cash).toEqual({
    'Cash from Operating Activities': 550,
    'Accounts receivable': 600,
    'Interest paid': -20,
    'Income tax': -30,
    'Cash from Investing Activities': -1200,
    'Fixed assets': -1200,
    'Cash from Financing Activities': 2000,
    'Long-term loans': 2000,
    'Net Change in Cash': 1350,
    'Cash Interest Paid Supplemental': 20,
    'Cash Taxes Paid Supplemental': 30,
  });
});

it('answers the rows in the order asked, and every day of a series, with their zeros', () => {
  const mei = bookMarch();
  const asked = [Account.DEPRECIATION, Account.WAGES, Account.SALES_OF_GOODS];
  // Each id ends with a comma, the last one too, so the list ends in an empty part.
  const stmtIdList = asked.map((account) => `${findAccount(mei.store, account).stmtId},`).join('');
  const answered = rows(mei, 'generateIncomeReport', { stmt: MARCH, stmtIdList });
  expect(answered.map(({ mny }) => mny)).toEqual([50, 0, 900.1]);

  const reportTotal = { ...MARCH, type: Type.REPORT_TOTAL_D_MAIN_REVENUE };
  const days = rows<ReportTotal>(mei, 'getReportTotalList', { reportTotal });
  // The 100 taken back makes 3 March negative. With the 28 zeros there are 31 days.
  expect(days.map(({ mny }) => mny)).toEqual([1000.1, 0, -100, ...Array<number>(28).fill(0)]);
  expect(days[30].startDate).toBe('2020-03-31 00:00:00');
  // A missing first day is refused. So is 2019-03-31, which lies exactly 366 days before the last
  // day, as 2020 is a leap year; a day later would pass.
  for (const frDate of ['', '2019-03-31']) {
    const form = { reportTotal: { ...reportTotal, frDate } };
    expect(() => mei.do('report/getReportTotalList', form)).toThrow('at most one year');
  }
});

it('reads nothing beyond today', () => {
  const [mei] = openDemo().users('mei');
  // Read before and after the booking. The period ends nine days ahead, so tomorrow's entry lies
  // within what is asked for and just the limit of today keeps it out.
  const read = () => [
    statementsOf(mei, today(), dayAfter(today(), 9)),
    rows(mei, 'getChartOfAccountForCustDebit', {}),
  ];
  const before = read();
  const lines = [debit(Account.WAGES, 5), credit(Account.BANK, 5)];
  const document = { type: Type.STMTLOG_T_ASSET, id: 9001, ref: 'A-1' };
  book(mei.store, document, [{ day: dayAfter(today(), 1), lines }]);
  expect(read()).toEqual(before);
});

it.each(['mei', 'chen', 'siti', 'raj'])("keeps %s's books, and each row's lines add up", (name) => {
  const [boss] = openDemo().users(name);
  checkBooks(boss.store);
  const stmt = { frDate: dayAfter(today(), -30), toDate: `${today()} 23:59:59` };
  // The last item replaces the row's own days when its lines are asked for. Income rows need the
  // period again, while the other two keep what the row bears.
  for (const [statement, lines, groups, days] of [
    ['generateIncomeReport', 'getIncomeStmtJournalEntryList', INCOME_GROUPS, stmt],
    ['generateBalanceSheetReport', 'getBalanceSheetStmtJournalEntryList', BALANCE_GROUPS, {}],
    ['getChartOfAccountForCustListByAttrOrdering', 'getChartOfAccountJournalEntryList', [], {}],
  ] as const) {
    for (const row of rows(boss, statement, { stmt, stmtIdList: idList(boss, [...groups]) })) {
      // Lines come as a side and an amount without a sign, so those on the account's own side add
      // and the others subtract.
      const total = rows<StmtLog>(boss, lines, { stmt: { ...row, ...days } }).reduce(
        (sum, { kind, mny }) => sum + (kind === row.accountKind ? mny : -mny),
        0,
      );
      expect(cents(total), `${statement}: ${row.name}`).toBeCloseTo(row.mny!);
    }
  }
});

it('lists the latest lines of an account that has many, and what the earlier ones come to', () => {
  const [mei] = openDemo().users('mei');
  const { stmtId } = findAccount(mei.store, Account.STOCK_DIFFERENCES);
  // Put straight into the table, as no balanced entry is needed. Of 1003 lines the latest 1000 are
  // listed, so 1, 2 and 3 come together as 6 brought forward, which makes 1001 rows.
  for (let amount = 1; amount <= 1003; amount++) {
    mei.store.insert(ledgerLines, { stmtId, amount, day: '2020-05-31', ownerCustRef: `${amount}` });
  }
  const stmt = { stmtId, frDate: '2020-05-31', toDate: '2020-05-31' };
  const lines = rows<StmtLog>(mei, 'getChartOfAccountJournalEntryList', { stmt });
  expect(lines).toHaveLength(1001);
  expect(lines.slice(0, 2)).toMatchObject([
    { ownerCustRef: 'Brought forward', mny: 6 },
    { ownerCustRef: '4', mny: 4 },
  ]);
});

it('shows nothing of the balance sheet to who may read only the profit and loss', () => {
  const [mei] = openDemo().users('mei');
  mei.store.delete(funcs, { val: FuncParam.BALANCE_SHEET_REPORT });
  const { stmtId } = findAccount(mei.store, Account.BANK);
  const chart = rows(mei, 'getChartOfAccountForCustListByAttrOrdering', {});
  // The accounts may still be listed, but without amounts.
  expect(chart.filter(({ mny }) => mny !== undefined)).toEqual([]);
  // The first two name a bank account, which isn't in the income groups. The download fails on the
  // right for its type.
  for (const [action, form] of Object.entries({
    generateIncomeReport: { stmtIdList: stmtId },
    getIncomeStmtJournalEntryList: { stmt: { stmtId } },
    download: { type: Type.REPORT_T_CASH_FLOWS, reportDateList: '2020-03-01_2020-03-31' },
  })) {
    expect(() => mei.do(`report/${action}`, form), action).toThrow(
      /select an account|have the right/,
    );
  }
});

it.each([
  [Type.REPORT_T_INCOMESTATEMENT, INCOME_GROUPS, '2020-03-01_2020-03-31', ['Net Profit', 400.1]],
  [Type.REPORT_T_BALANCESHEET, BALANCE_GROUPS, '2020-03-31', ['Equity', 5470.1]],
  [Type.REPORT_T_CASH_FLOWS, [], '2020-03-01_2020-03-31', ['Net Change in Cash', 1350]],
])('prints statement %i with its figures', async (type, groups, reportDateList, line) => {
  const mei = bookMarch();
  // The spy still calls the real `render`, so the test sees both the lines handed over and the
  // finished PDF.
  const render = vi.spyOn(printer, 'render');
  const form = { type, reportDateList, stmtIdList: idList(mei, groups) };
  const { bytes } = mei.do('report/download', form) as FileAnswer;
  expect(render.mock.lastCall?.[0].lines).toContainEqual(line);
  expect(String(await bytes)).toMatch(/^%PDF/);
});
