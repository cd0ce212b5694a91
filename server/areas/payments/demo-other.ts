import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { bankTransfers, payItms, Payment, payments } from './tables';

type Side = 'Expense' | 'Income';

/** What recurs each month in the smallest company, by the account of its pay item. */
const MONTHLY: [side: Side, account: Account, mny: number, daysAgo: number][] = [
  ['Expense', Account.RENT, 400, 24],
  ['Expense', Account.UTILITIES, 46.2, 15],
  ['Income', Account.INTEREST_RECEIVED, 12.6, 4],
];

/** The bosses, each with the size of the company and the name of its department. */
const COMPANIES: [boss: string, size: number, department: string][] = [
  ['mei', 3, 'Administration'],
  ['chen', 12, '行政部'],
  ['siti', 1.5, 'Shop'],
  ['raj', 1, 'Office'],
];

/** Three months of other expenses, incomes and bank transfers; one of each waits for approval. */
export function addOtherMoney(user: DemoUsers): void {
  for (const [userName, size, department] of COMPANIES) {
    const boss = user(userName);
    for (const months of [2, 1, 0]) {
      for (const [side, account, mny, daysAgo] of MONTHLY) {
        submit(boss, side, account, mny * size, department, daysAgo + 30 * months);
      }
    }
    const bankAccountLogIdList = transfer(boss, 200 * size, 35);
    boss.do('bank/approveBankTransferList', { bankAccountLogIdList });
    transfer(boss, 150 * size, 1);
  }

  const wei = user('wei');
  wei.setApprover(TypeParam.AUDITREL_T_OTHER_EXPENSE, user('mei'));
  submit(wei, 'Expense', Account.OFFICE_SUPPLIES, 186.4, 'Sales', 0);
}

function submit(
  user: DemoUser,
  side: Side,
  account: Account,
  mny: number,
  text2: string,
  daysAgo: number,
): void {
  const { store } = user;
  const crtDate = dayAfter(today(), -daysAgo);
  const { mnyTransId } = user.do(`mny/createDefaultOther${side}MnyTrans`, {}) as Payment;
  const { stmtId } = findAccount(store, account);
  user.do(`mny/doneOther${side}AllData`, {
    mnyTrans: { mnyTransId, crtDate, mny, mnyUse: Math.ceil(mny / 50) * 50, text2 },
    mnyTransDet: { invId: store.first(payItms, { stmtId })?.payItmId },
  });
  if (daysAgo) user.backdate(payments, mnyTransId, `${crtDate} 09:30`);
}

/** Takes cash out of the bank. Gives the transfer's id. */
function transfer(user: DemoUser, mny: number, daysAgo: number): number {
  const { store } = user;
  const [frId, toId] = [Account.BANK, Account.CASH].map((one) => findAccount(store, one).stmtId);
  const crtDate = dayAfter(today(), -daysAgo);
  user.do('bank/createBankTransfer', { bankAccountLog: { frId, toId, mny, crtDate } });
  return user.latest(bankTransfers).bankAccountLogId;
}
