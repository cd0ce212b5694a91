import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { Account } from './account';
import { credit, debit, findAccount, Line } from './book';
import { Journal, stmts } from './tables';

/** What the owners paid into the bank and into the till, by the user name of the boss. */
const CAPITAL = {
  mei: [150_000, 2000, 'Opening capital'],
  chen: [600_000, 8000, '期初实收资本'],
  siti: [40_000, 1500, 'Opening capital'],
  raj: [30_000, 1000, 'Opening capital'],
  grace: [120_000, 1000, 'Opening capital'],
} as const;

/** The day on which the demo companies open their books, before all their other records. */
export function openingDay(): string {
  return dayAfter(today(), -100);
}

export function demo(user: DemoUsers): void {
  for (const [name, [bank, cash, rmk]] of Object.entries(CAPITAL)) {
    const boss = user(name);
    const certificateIdList = writeJournal(boss, { crtDate: openingDay(), rmk }, [
      debit(Account.BANK, bank),
      debit(Account.CASH, cash),
      credit(Account.SHARE_CAPITAL, bank + cash),
    ]);
    boss.do('mny/approveCertificateList', { certificateIdList });
  }
  addLoan(user('mei'));
}

/** A bank loan with its interest: a month that is booked, a mistake, and a month that waits. */
function addLoan(user: DemoUser): void {
  const loans = user.store.first(stmts, {
    catgyVal: TypeParam.STMT_CATGY_T_NON_CURRENT_LIABILITIES,
  })!.stmtId;
  const write = (days: number, rmk: string, to: Account, from: Account, amount: number) =>
    writeJournal(user, { crtDate: dayAfter(today(), days), rmk }, [
      debit(to, amount),
      credit(from, amount),
    ]);
  const { BANK, INTEREST_PAID } = Account;
  const loan = write(-62, 'Bank loan paid out', BANK, loans, 40_000);
  const interest = write(-32, 'Interest on the bank loan', INTEREST_PAID, BANK, 180);
  const mistake = write(-2, 'Interest on the bank loan', INTEREST_PAID, BANK, 1800);
  write(-2, 'Interest on the bank loan', INTEREST_PAID, BANK, 180);
  user.do('mny/approveCertificateList', { certificateIdList: `${loan},${interest}` });
  user.do('mny/rejectCertificateList', { certificateIdList: mistake });
}

/** Writes a journal as its screens do, up to "Done", and gives its id. */
export function writeJournal(user: DemoUser, head: Partial<Journal>, lines: Line[]): number {
  const { certificateId } = user.do('mny/gotoCreateCertificateWithoutEntity', {}) as Journal;
  for (const { account, amount } of lines) {
    const empty = user.do('mny/createCertificateJournalEntry', {
      stmtLog: { owner: certificateId },
    });
    const stmtLog = {
      stmtLogId: (empty as StmtLog).stmtLogId,
      stmtId: findAccount(user.store, account).stmtId,
      kind: amount > 0 ? TypeParam.STMT_AK_DEBIT : TypeParam.STMT_AK_CREDIT,
      mny: Math.abs(amount),
    };
    user.do('mny/updateCertificateJournalEntry', { stmtLog });
  }
  user.do('mny/doneCertificate', { certificate: { ...head, certificateId } });
  return certificateId;
}
