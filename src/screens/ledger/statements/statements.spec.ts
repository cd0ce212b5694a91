/*
 * Tests the statement screens against a test server whose ledger holds a few known entries. A test
 * opens a screen, mostly chooses last year, and then compares the visible text, the requests
 * posted or the inputs of the chart. The entries are booked once, when the module loads, and the
 * tests rely on them. Faults are put in with `breakServer` and `changeNextReply`.
 */
import { TestBed } from '@angular/core/testing';
import { FileOpener } from '@app/core/device/file-opener';
import { refusal } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { getLastYearStartEndDate } from '@app/core/util/data-converter';
import { Stmt } from '@app/fms/entity/stmt';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit } from '@server/areas/ledger/book';
import { ledgerLines } from '@server/areas/ledger/tables';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { JournalReport } from '../accounts/journal-report';
import { BalanceSheet } from './balance-sheet';
import { CashFlows } from './cash-flows';
import { IncomeStmt } from './income-stmt';
import { IncomeStmtDaily } from './income-stmt-daily';
import { LineChart } from './line-chart';

/**
 * The code of "Last Year" in `PERIODS`.
 */
const LAST_YEAR = 9;
const [first, last] = getLastYearStartEndDate();

// Early in a year the demo's own entries reach into the last one.
const [raj] = demoUsers('raj');
// Empties the ledger, so that the amounts expected below come from the next entries alone.
raj.store.delete(ledgerLines, {});
// Service income is 1234.5 - 34.5 = 1200, and so is the bank. The wages of 1500 are owed, not
// paid, so the profit is -300. All of it falls on the first day of last year.
book(raj.store, { type: TypeParam.STMTLOG_T_INV, id: 9001, ref: 'A&B-1' }, [
  { day: first, lines: [debit(Account.BANK, 1234.5), credit(Account.SERVICE_INCOME, 1234.5)] },
  { day: first, lines: [debit(Account.SERVICE_INCOME, 34.5), credit(Account.BANK, 34.5)] },
  { day: first, lines: [debit(Account.WAGES, 1500), credit(Account.WAGES_PAYABLE, 1500)] },
]);

const refuse = () => ({ code: '1', data: REFUSAL });

/**
 * Sends the event that the select would send on a choice, without opening its list, and waits for
 * the report's replies.
 */
function choose({ fixture, waitForReplies }: OpenedScreen<unknown>, value: number): Promise<void> {
  const select = (fixture.nativeElement as HTMLElement).querySelector('ion-select')!;
  select.dispatchEvent(new CustomEvent('ionChange', { detail: { value } }));
  return waitForReplies();
}

/** Taps the row that begins with the text, and opens the lines that it leads to. */
async function linesOf({ fixture, navigation }: OpenedScreen<unknown>, name: string) {
  // The first row that begins with the name is taken, so a name must not also begin an earlier
  // row.
  const rows = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-item');
  [...rows].find(({ textContent }) => textContent.trim().startsWith(name))!.click();
  // The tap only calls a mocked `push`. Its params are used to open the journal as the app would.
  const [, params] = navigation.push.mock.lastCall as [string, { stmt: Stmt }];
  return (await open(JournalReport, { as: 'raj', params })).text();
}

describe('profit and loss', () => {
  it('shows the chosen period, and the lines of a row in that period', async () => {
    const opened = await open(IncomeStmt, { as: 'raj' });
    await choose(opened, LAST_YEAR);
    // Accounts without entries are expected too, at 0.00.
    expect(opened.text()).toContain(
      'Revenue Total 1,200.00 Expense Total 1,500.00 Profit Total -300.00 ' +
        'Revenue 1,200.00 Sales of goods 0.00 Service income 1,200.00 Cost of sales 0.00',
    );
    // With no cost of sales, gross profit stays at 1,200.00; the wages bring the other figures to
    // -300.00.
    expect(opened.text()).toContain(
      'Profit Operating Profit -300.00 Total Profit -300.00 Net Profit -300.00 Gross Profit 1,200.00',
    );
    // One read for each category, and none for the second period, since the accounts are kept.
    expect(opened.posted('report/getChartOfAccountForCustListByAttrOrdering')).toHaveLength(6);
    // Index 1 is the request after the choice; index 0 was sent on opening, for the default
    // period.
    expect(opened.posted('report/generateIncomeReport')[1]).toMatchObject({
      'stmt.frDate': first,
      'stmt.toDate': `${last} 23:59:59`,
      stmtIdList: expect.stringMatching(/^(\d+,)+$/),
    });
    // The two lines add up to the amount of the tapped row: 1,234.50 - 34.50 = 1,200.00.
    expect(await linesOf(opened, 'Service income')).toBe(
      'Account Journal Service income 1,200.00 Invoice: A&B-1 1,234.50 Invoice: A&B-1 -34.50',
    );
  });

  it('has no lines for a computed row', async () => {
    const opened = await open(IncomeStmt, { as: 'raj' });
    // Only the absence of lines matters here, so any amount will do.
    expect(await linesOf(opened, 'Net Profit')).toMatch(/Net Profit \S+ No Data$/);
  });

  it('keeps each amount with its account when the reply lacks a row', async () => {
    const opened = await open(IncomeStmt, { as: 'raj' });
    // Takes the first row out of the reply. If amounts were paired by position, they could slip to
    // another account; paired by `stmtId`, the account without a row gets 0.00.
    changeNextReply('report/generateIncomeReport', ({ code, data }) => {
      const { Stmt: rows } = JSON.parse(String(data)) as { Stmt: object[] };
      return { code, data: JSON.stringify({ Stmt: rows.slice(1) }) };
    });
    await choose(opened, LAST_YEAR);
    expect(opened.text()).toContain('Sales of goods 0.00 Service income 1,200.00 Cost of sales');
  });

  it('can be tried again after a category failed, and shows no former totals if refused', async () => {
    // Breaks the reading of the accounts. A failed read isn't kept, so the second try asks for
    // them again.
    const repair = await breakServer('dead', /ListByAttrOrdering/);
    const opened = await open(IncomeStmt, { as: 'raj' });
    expect(opened.text()).toContain('Request timeout');
    repair();
    await tryAgain(opened);
    expect(opened.text()).toContain('Profit Total');

    await breakServer('refusing', /generateIncomeReport/);
    await choose(opened, LAST_YEAR);
    expect(opened.text()).toContain(REFUSAL);
    // The figures are cleared before each read, so a refused one leaves none behind.
    expect(opened.text()).not.toContain('Profit Total');
  });

  it('leaves out a refused category only if the chart has no account in it', async () => {
    // Refuses a single category. The whole chart is then read and still has its accounts, so the
    // totals stay complete.
    changeNextReply('report/getChartOfAccountForCustListByAttrOrdering', refuse);
    const opened = await open(IncomeStmt, { as: 'raj' });
    await choose(opened, LAST_YEAR);
    expect(opened.text()).toContain('Revenue Total 1,200.00 Expense Total 1,500.00');

    // Now the whole chart is refused as well, so the refusal is shown in place of totals.
    await breakServer('refusing', /ListByAttrOrdering/);
    expect((await open(IncomeStmt, { as: 'raj' })).text()).toContain(REFUSAL);
  });

  it('generates again after "Calculate", and tells why a PDF could not be opened', async () => {
    const opened = await open(IncomeStmt, { as: 'raj' });
    await choose(opened, LAST_YEAR);
    await opened.screen.calculateCurrReport();
    expect(opened.dialogs.showSuccess).toHaveBeenCalledOnce();
    // On opening, after the choice of period, and after the calculation.
    expect(opened.posted('report/generateIncomeReport')).toHaveLength(3);

    const fetchFile = vi.spyOn(TestBed.inject(FileOpener), 'open').mockResolvedValue(refusal('No'));
    await opened.screen.gotoPrintReport();
    // The comma before `&` ends the list of ids. The last day appears without its time.
    expect(fetchFile.mock.lastCall?.[0]).toMatch(`,&reportDateList=${first}_${last}`);
    expect(opened.dialogs.alertError).toHaveBeenCalledWith('No');
  });
});

it('draws each day of a period, and no chart of which a series was refused', async () => {
  // jsdom has no canvas.
  const draw = vi.spyOn(LineChart.prototype, 'ngOnChanges').mockReturnValue();
  // With `ngOnChanges` mocked no chart is made, but the component still gets its inputs.
  const opened = await open(IncomeStmtDaily, { as: 'raj' });
  await choose(opened, LAST_YEAR);
  // The context of the mocked call is the component itself, so its inputs can be read from it.
  const { labels, series } = draw.mock.contexts.at(-1) as LineChart;
  // The labels come from the replies, so this shows that days without entries are sent too.
  expect([labels[0], labels.at(-1)]).toEqual([first, last]);
  // Everything is booked on the first day, so the second is 0 in each series.
  expect(series.map(({ label, data }) => [label, data[0], data[1]])).toEqual([
    ['Revenue', 1200, 0],
    ['Expense', 1500, 0],
    ['Profit', -300, 0],
  ]);

  // Forgets the earlier draws, so that only one after the refusal would count. One of the five
  // totals is refused.
  draw.mockClear();
  changeNextReply('report/getReportTotalList', refuse);
  await choose(opened, 1);
  expect(opened.text()).toContain(REFUSAL);
  expect(draw).not.toHaveBeenCalled();
});

it("shows today's balance sheet, and the lines of an account up to today", async () => {
  const opened = await open(BalanceSheet, { as: 'raj' });
  // Equity is what the assets leave after the liabilities: 1,200.00 - 1,500.00 = -300.00.
  expect(opened.text()).toMatch(
    /Current assets 1,200.00 .* Current liabilities 1,500.00 .* Equity -300.00 Share capital/,
  );
  expect(await linesOf(opened, 'Wages payable')).toContain('Invoice: A&B-1 1,500.00');
});

it('shows the cash flows of a period, with every section and figure', async () => {
  const opened = await open(CashFlows, { as: 'raj' });
  await choose(opened, LAST_YEAR);
  // The unpaid wages move no cash, so the net change is 1,200.00 although the period has a loss.
  expect(opened.text()).toContain(
    'Cash from Operating Activities 1,200.00 Service income 1,200.00 ' +
      'Cash from Investing Activities 0.00 Cash from Financing Activities 0.00 ' +
      'Foreign Exchange Effects 0.00 Net Change in Cash 1,200.00',
  );
});
