/*
 * Follows bank transfers from entry through approval to rejection, and checks what the ledger
 * holds for them at each stage. The tests share one demo store and its accounts, so each looks
 * only at the ledger lines of its own transfer. After every test the books as a whole are checked
 * too.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { BankAccountLog } from '@app/fms/entity/bank-account-log';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { stmts } from '@server/areas/ledger/tables';
import { exchangeRates } from '@server/areas/settings/tables';
import { balancesOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { bankTransfers } from './tables';

const [mei] = openDemo().users('mei');
const { store } = mei;
const idOf = (account: Account) => findAccount(store, account).stmtId;
const [bank, cash] = [idOf(Account.BANK), idOf(Account.CASH)];
const dollars = store.first(stmts, { curr: 'USD' })!;

/**
 * The defaults make a valid transfer, so a test names only what it changes. The action answers
 * with a text, not an id, hence the look-up of the highest id.
 */
function create(form: Partial<BankAccountLog>): number {
  const bankAccountLog = { frId: bank, toId: cash, mny: 80, crtDate: today(), ...form };
  mei.do('bank/createBankTransfer', { bankAccountLog });
  return store.first(bankTransfers, {}, 'bankAccountLogId DESC')!.bankAccountLogId;
}

function act(action: string, bankAccountLogIdList: number): void {
  mei.do(`bank/${action}`, { bankAccountLogIdList });
}

/**
 * Gives one balance per account, in the order asked for, from this transfer's lines alone. Money
 * that leaves an account is negative: 80 from bank to cash gives -80 and 80.
 */
function booked(owner: number, ...accounts: number[]): number[] {
  const type = TypeParam.STMTLOG_T_BANKTRANSFER;
  return balancesOf(store, accounts, { type, owner });
}

afterEach(() => checkBooks(store));

it('books a transfer while it is approved, and lets it change only while it is not', () => {
  const id = create({});
  const update = () =>
    mei.do('bank/updateBankTransfer', { bankAccountLog: { bankAccountLogId: id, mny: 95.5 } });
  expect(booked(id, bank, cash)).toEqual([0, 0]);

  act('approveBankTransferList', id);
  expect(booked(id, bank, cash)).toEqual([-80, 80]);
  expect(update).toThrow('This can no longer be changed');
  expect(() => act('deleteBankAccountLogListByStat', id)).toThrow('This can no longer be changed');

  // Rejecting takes the booking back, which is what opens the transfer to changes again.
  act('rejectBankTransferList', id);
  expect(booked(id, bank, cash)).toEqual([0, 0]);
  update();
  // The update has also moved it from rejected to waiting, so it can be approved anew.
  expect(store.get(bankTransfers, id)?.stat).toBe(StatusParam.COMMON_CREATE);
  act('approveBankTransferList', id);
  expect(booked(id, bank, cash)).toEqual([-95.5, 95.5]);
});

it('keeps the rate of the day on which a foreign transfer was entered', () => {
  // A second dollar account is needed because both sides must have the same currency.
  const { stmtId: toId } = store.insert(stmts, { ...dollars, code: '1030' });
  store.update(exchangeRates, { frCurr: 'USD' }, { rate: 1.25 });
  const id = create({ frId: dollars.stmtId, toId });
  store.update(exchangeRates, { frCurr: 'USD' }, { rate: 2 });
  mei.do('bank/updateBankTransfer', { bankAccountLog: { bankAccountLogId: id, mny: 100 } });
  act('approveBankTransferList', id);
  // 100 × 1.25 = 125. With the rate listed at the time of the update it would be 200.
  expect(booked(id, dollars.stmtId, toId)).toEqual([-125, 125]);
});

// Each row spoils one field of a valid transfer. The rent account exists but holds no money, so it
// is refused like a missing one. The texts are fragments, as `toThrow` looks for a substring.
it.each<[Partial<BankAccountLog>, string]>([
  [{ toId: 0 }, 'Please select an account'],
  [{ toId: idOf(Account.RENT) }, 'Please select an account'],
  [{ toId: bank }, 'two different accounts'],
  [{ toId: dollars.stmtId }, 'the same currency'],
  [{ mny: 0 }, 'Please enter the amount'],
  [{ mny: -5 }, 'can not be negative'],
  [{ crtDate: '' }, 'Please select the date'],
  [{ crtDate: '2099-01-01' }, 'in the future'],
])('refuses %j', (form, refusal) => {
  expect(() => create(form)).toThrow(refusal);
});
