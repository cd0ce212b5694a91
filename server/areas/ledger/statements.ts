import { cents } from '@app/core/entity/money';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { BALANCE_GROUPS, INCOME_GROUPS } from '@app/fms/entity/statement';
import { Stmt } from '@app/fms/entity/stmt';
import { ReportTotal } from '@app/rms/entity/report-total';
import { refuse } from '@server/channel/refusal';
import { dayAfter } from '@server/store/days';
import { Store } from '@server/store/store';
import { Account, AccountUse } from './account';
import {
  AccountRow,
  Days,
  debitTotal,
  idsOf,
  onSideOf,
  profitUntil,
  untilToday,
  withAmount,
} from './balances';
import { findAccount } from './book';
import { ledgerLines, stmts } from './tables';

/** The category that each daily series adds up. */
export const DAILY_SERIES = new Map<number, number>([
  [Type.REPORT_TOTAL_D_MAIN_REVENUE, Type.STMT_CATGY_T_MAIN_REVENUE],
  [Type.REPORT_TOTAL_D_MAIN_COST_OF_SALES, Type.STMT_CATGY_T_MAIN_COST_OF_SALES],
  [Type.REPORT_TOTAL_D_MAIN_EXPENSES, Type.STMT_CATGY_T_MAIN_EXPENSES],
  [Type.REPORT_TOTAL_D_NON_MAIN_REVENUE, Type.STMT_CATGY_T_NON_MAIN_REVENUE],
  [Type.REPORT_TOTAL_D_NON_MAIN_EXPENSES, Type.STMT_CATGY_T_NON_MAIN_EXPENSES],
]);

/** The section of the cash flows for the accounts of a category. All others are operating. */
const ACTIVITIES = new Map<number, number>([
  [Type.STMT_CATGY_T_NON_CURRENT_ASSENTS, Type.STMT_CATGY_T_CASH_FROM_INVESTING_ACTIVITIES],
  [Type.STMT_CATGY_T_NON_CURRENT_LIABILITIES, Type.STMT_CATGY_T_CASH_FROM_FINANCING_ACTIVITIES],
  [Type.STMT_CATGY_T_EQUITY, Type.STMT_CATGY_T_CASH_FROM_FINANCING_ACTIVITIES],
]);

/** The account, if it belongs to one of the categories: each statement has a right of its own. */
export function accountOf(store: Store, stmtId: number, catgyVal: number[]): AccountRow {
  return store.first(stmts, { stmtId, catgyVal }) ?? refuse('Please select an account');
}

export function incomeRows(store: Store, ids: number[], days: Days): Stmt[] {
  return accountsOf(store, ids, INCOME_GROUPS).map((account) => withAmount(store, account, days));
}

/** Each row bears the day, with which its lines are asked for. */
export function balanceRows(store: Store, ids: number[], toDate: string): Stmt[] {
  return accountsOf(store, ids, BALANCE_GROUPS).map((account) => {
    const { mny } = withAmount(store, account, { toDate });
    return { ...account, toDate, mny: cents(mny + profitShownOn(store, account, toDate)) };
  });
}

/** The profit that the balance sheet adds to the account's own lines. */
export function profitShownOn(store: Store, { code }: AccountRow, toDate: string): number {
  return code === Account.RETAINED_EARNINGS ? profitUntil(store, toDate) : 0;
}

/** A row for each account against which money has moved, and the four single figures. */
export function cashFlowRows(store: Store, days: Days): Stmt[] {
  const accounts = store.find(stmts, {}, { ordering: 'ord' });
  const isMoney = ({ kind }: AccountRow) => kind === AccountUse.MONEY;
  const paidOn = ({ stmtId }: AccountRow) => debitTotal(store, { stmtId, movesMoney: 1 }, days);
  const flows = accounts
    .filter((account) => !isMoney(account))
    .map((account) => ({
      stmtId: account.stmtId,
      name: account.name,
      catgyVal:
        ACTIVITIES.get(account.catgyVal) ?? Type.STMT_CATGY_T_CASH_FROM_OPERATING_ACTIVITIES,
      mny: -paidOn(account),
    }))
    .filter(({ mny }) => mny);
  const change = debitTotal(store, { stmtId: idsOf(accounts.filter(isMoney)) }, days);
  const figures = [
    // Nothing is revalued.
    { val: Type.STMT_V_FOREIGN_EXCHANGE_EFFECTS, mny: 0 },
    { val: Type.STMT_V_NET_CHANGE_IN_CASH, mny: change },
    { val: Type.STMT_V_CASH_INTEREST_PAID, mny: paidOn(findAccount(store, Account.INTEREST_PAID)) },
    { val: Type.STMT_V_CASH_TAXES_PAID, mny: paidOn(findAccount(store, Account.INCOME_TAX)) },
  ];
  return [...flows, ...figures].map((row) => ({ name: '', catgyName: '', ...row }));
}

/** The total of a series on every day of the period, also where nothing was booked. */
export function dailyTotals(store: Store, type: number, days: Required<Days>) {
  const period = untilToday(days);
  const totals = new Map<string, number>();
  for (let day = period.frDate; day <= period.toDate; day = dayAfter(day, 1)) totals.set(day, 0);
  const catgyVal = DAILY_SERIES.get(type) ?? refuse('This was not found');
  for (const account of store.find(stmts, { catgyVal })) {
    const { stmtId } = account;
    for (const { day, amount } of store.sums(
      ledgerLines,
      ['amount'],
      ['day'],
      { stmtId },
      period,
    )) {
      totals.set(day, (totals.get(day) ?? 0) + onSideOf(account, amount));
    }
  }
  return [...totals].map(([day, total]): Partial<ReportTotal> => ({
    type,
    startDate: `${day} 00:00:00`,
    endDate: `${day} 23:59:59`,
    mny: cents(total),
  }));
}

/** The accounts in the order of the ids. One that is named twice is added up once. */
function accountsOf(store: Store, ids: number[], groups: number[]): AccountRow[] {
  return [...new Set(ids)].map((id) => accountOf(store, id, groups));
}
