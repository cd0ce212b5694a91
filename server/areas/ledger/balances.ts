import { cents } from '@app/core/entity/money';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { INCOME_GROUPS } from '@app/fms/entity/statement';
import { notAfterToday } from '@server/store/days';
import { Criteria, Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { ledgerLines, stmts } from './tables';

export type AccountRow = Row<typeof stmts>;

/** The first and the last day of a period. An empty one sets no limit. */
export interface Days {
  frDate?: string;
  toDate?: string;
}

/** Depreciation is booked ahead, so nothing reads beyond today. */
export function untilToday({ frDate = '', toDate }: Days): Required<Days> {
  return { frDate, toDate: notAfterToday(toDate || today()) };
}

export function idsOf(accounts: AccountRow[]): number[] {
  return accounts.map(({ stmtId }) => stmtId);
}

/** Debit less credit of the period's lines that match. */
export function debitTotal(
  store: Store,
  criteria: Criteria<Row<typeof ledgerLines>>,
  days: Days,
): number {
  return cents(store.sums(ledgerLines, ['amount'], [], criteria, untilToday(days))[0].amount);
}

/** Debit less credit as the account shows it: positive on the side of its category. */
export function onSideOf({ accountKind }: AccountRow, debit: number): number {
  return cents(accountKind === TypeParam.STMT_AK_DEBIT ? debit : -debit);
}

/** The account with what was booked on it in the period. */
export function withAmount(store: Store, account: AccountRow, days: Days = {}) {
  const mny = onSideOf(account, debitTotal(store, { stmtId: account.stmtId }, days));
  return { ...account, mny };
}

/** All profit up to the day. No year is closed, so it never moves to an account of equity. */
export function profitUntil(store: Store, toDate: string): number {
  const stmtId = idsOf(store.find(stmts, { catgyVal: INCOME_GROUPS }));
  return -debitTotal(store, { stmtId }, { toDate });
}
