import { FuncParam } from '@app/core/entity/func-param';
import { cents, sumOf } from '@app/core/entity/money';
import { TypeParam } from '@app/core/entity/type-param';
import { MessageText } from '@app/erp/entity/message-text';
import { BALANCE_GROUPS, INCOME_GROUPS } from '@app/fms/entity/statement';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { Action, Area, download, long, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { dayAfter } from '@server/store/days';
import { AccountRow, Days, untilToday } from './balances';
import { printStatement } from './paper';
import {
  accountOf,
  balanceRows,
  cashFlowRows,
  dailyTotals,
  incomeRows,
  profitShownOn,
} from './statements';
import { ledgerLines, stmts } from './tables';

const { BALANCE_SHEET_REPORT, INCOME_REPORT } = FuncParam;

/** The most days that a daily series has. */
const LONGEST_SERIES = 366;
/** Of an account: it may have hundreds of thousands, which no phone could show. */
const MOST_LINES = 1000;

/** The three statements, and the lines behind their rows. */
export const statementActions: Area = {
  ...requireRight([INCOME_REPORT], {
    generateIncomeReport: long((call) => ({
      Stmt: incomeRows(call.store, call.ids('stmtIdList'), postedDays(call)),
    })),
    getIncomeStmtJournalEntryList: linesOfAccount(INCOME_GROUPS),
    getReportTotalList: long(getReportTotalList),
    // The daily totals are added up whenever they are asked for, so they are always up to date.
    calculateDailyIncomeReportTotal: () => 'Update successfully',
  }),
  ...requireRight([BALANCE_SHEET_REPORT], {
    generateBalanceSheetReport: long((call) => ({
      Stmt: balanceRows(call.store, call.ids('stmtIdList'), postedDays(call).toDate),
    })),
    generateCashFlowsReport: long((call) => ({ Stmt: cashFlowRows(call.store, postedDays(call)) })),
    getBalanceSheetStmtJournalEntryList: long(getBalanceSheetStmtJournalEntryList),
    getChartOfAccountJournalEntryList: linesOfAccount([...BALANCE_GROUPS, ...INCOME_GROUPS]),
  }),
  ...requireRight([INCOME_REPORT, BALANCE_SHEET_REPORT], {
    download: long(download(printStatement)),
  }),
};

function getReportTotalList(call: Call) {
  const days = postedDays(call, 'reportTotal');
  if (dayAfter(days.frDate, LONGEST_SERIES) <= days.toDate) {
    refuse('Please select a period of at most one year');
  }
  return { ReportTotal: dailyTotals(call.store, call.number('reportTotal.type'), days) };
}

function linesOfAccount(groups: number[]): Action {
  return long((call) => {
    const stmtId = call.id(stmts);
    // The rows that a statement computes have no account.
    if (!stmtId) return { StmtLog: [] };
    return {
      StmtLog: linesOf(call, accountOf(call.store, stmtId, groups), postedDays(call)),
    };
  });
}

/** The profit that the account shows comes as one last line. */
function getBalanceSheetStmtJournalEntryList(call: Call) {
  const { store } = call;
  const { toDate } = postedDays(call);
  const account = accountOf(store, call.id(stmts), BALANCE_GROUPS);
  const lines = linesOf(call, account, { toDate });
  const profit = profitShownOn(store, account, toDate);
  if (profit) {
    lines.push({ ownerCustRef: call.say(MessageText.l_net_profit), ...sideAndAmount(-profit) });
  }
  return { StmtLog: lines };
}

/** The period's latest lines, oldest first. Before them stands what the earlier ones come to. */
function linesOf(call: Call, account: AccountRow, days: Days): Partial<StmtLog>[] {
  const { store } = call;
  const { stmtId } = account;
  const latest = { ...days, ordering: 'day DESC', size: MOST_LINES };
  const found = store.find(ledgerLines, { stmtId }, latest).reverse();
  const lines: Partial<StmtLog>[] = found.map(({ type, owner, ownerCustRef, amount }) => ({
    type,
    owner,
    ownerCustRef,
    ...sideAndAmount(amount),
  }));
  const [{ amount }] = store.sums(ledgerLines, ['amount'], [], { stmtId }, days);
  const earlier = cents(amount - sumOf(found, (line) => line.amount));
  if (earlier) {
    lines.unshift({ ownerCustRef: call.say('Brought forward'), ...sideAndAmount(earlier) });
  }
  return lines;
}

/** Debit less credit, as a side and an amount that is never negative. */
function sideAndAmount(debit: number): Pick<StmtLog, 'kind' | 'mny'> {
  const kind = debit < 0 ? TypeParam.STMT_AK_CREDIT : TypeParam.STMT_AK_DEBIT;
  return { kind, mny: Math.abs(debit) };
}

function postedDays(call: Call, alias = stmts.alias): Required<Days> {
  return untilToday(call.page({ alias }));
}
