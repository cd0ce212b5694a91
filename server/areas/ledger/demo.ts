import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { Account } from './account';
import { book, credit, debit } from './book';

/** What the owners paid into the bank and into the till, by the user name of the boss. */
const CAPITAL = {
  mei: [150_000, 2000],
  chen: [600_000, 8000],
  siti: [40_000, 1500],
  raj: [30_000, 1000],
};

/** The day on which the demo companies open their books, before all their other records. */
export function openingDay(): string {
  return dayAfter(today(), -100);
}

export function demo(user: DemoUsers): void {
  const opening = { type: TypeParam.STMTLOG_T_CERTIFICATE, id: 0, ref: 'OPENING' };
  for (const [boss, [bank, cash]] of Object.entries(CAPITAL)) {
    const lines = [
      debit(Account.BANK, bank),
      debit(Account.CASH, cash),
      credit(Account.SHARE_CAPITAL, bank + cash),
    ];
    book(user(boss).store, opening, [{ day: openingDay(), lines }]);
  }
}
