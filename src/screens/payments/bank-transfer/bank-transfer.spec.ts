/*
 * Opens the transfer form and the transfer list as the demo user mei and checks them against the
 * server's store. Transfers that a test needs beforehand are written by addTransfer, past the
 * screens, while the tests drive the screens through their own methods. What counts is the
 * requests that were posted, the dialogs shown and the text and options of the rows.
 */
import { today } from '@app/core/entity/today';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { stmts } from '@server/areas/ledger/tables';
import { bankTransfers } from '@server/areas/payments/tables';
import { demoUsers, open } from '@testing/open';
import { BankTransfer } from './bank-transfer';
import { BankTransferMgt } from './bank-transfer-mgt';

const [mei] = demoUsers('mei');
const { store } = mei;
/**
 * The order matters: the bank account pays and the cash account receives in each transfer that
 * addTransfer makes.
 */
const [frId, toId] = [Account.BANK, Account.CASH].map((one) => findAccount(store, one).stmtId);

function addTransfer(crtDate: string): number {
  // The id is looked up afterwards as the highest one in the table, so nothing else may add a
  // transfer between these two statements.
  mei.do('bank/createBankTransfer', { bankAccountLog: { frId, toId, mny: 1200, crtDate } });
  return store.first(bankTransfers, {}, 'bankAccountLogId DESC')!.bankAccountLogId;
}

it("offers the other accounts in the payer's currency, and creates the transfer", async () => {
  const { screen, posted, navigation } = await open(BankTransfer, { as: 'mei' });
  const transfer = screen.record!;
  expect(screen.currToBankAccountList).toEqual([]);

  // Setting frId in code tells the screen nothing, so the test calls changeCurrFrom itself to fill
  // the choice of deposit accounts and the currency.
  screen.changeCurrFrom(Object.assign(transfer, { frId }));
  expect(screen.currToBankAccountList.map(({ bank }) => bank)).toEqual(['Cash']);
  Object.assign(transfer, { toId, mny: 75 });
  await screen.saveAndClose();
  expect(posted('bank/createBankTransfer')[0]).toMatchObject({
    'bankAccountLog.curr': 'SGD',
    'bankAccountLog.crtDate': today(),
  });
  expect(navigation.close).toHaveBeenCalled();
});

// The first payer is the deposit account itself, which is never offered to itself. The second is
// in USD, while the stored deposit account is in SGD. Both ways changeCurrFrom sets toId to 0, and
// saving asks for an account.
it.each([toId, store.first(stmts, { curr: 'USD' })!.stmtId])(
  'drops the stored deposit account when payer %i no longer offers it',
  async (payer) => {
    const params = { bankAccountLogId: addTransfer(today()) };
    const { screen, dialogs } = await open(BankTransfer, { as: 'mei', params });
    expect(screen.record?.toId).toBe(toId);

    screen.changeCurrFrom(Object.assign(screen.record!, { frId: payer }));
    await screen.saveAndClose();
    expect(dialogs.alertError).toHaveBeenCalledWith('Please select an account');
  },
);

it('lists the transfers of the chosen days, and decides them in place', async () => {
  addTransfer('2020-02-02');
  const { screen, text, posted, waitForReplies } = await open(BankTransferMgt, { as: 'mei' });
  screen.query.toDate = '2020-02-02';
  await screen.load();
  // This row object is kept to the end of the test, so offered can only change its answer if a
  // decision alters the row itself.
  const [row] = screen.rows!;
  const offered = () => screen.options.filter(({ show }) => show!(row));
  expect(offered().map((one) => one.text)).toEqual(['Edit', 'Approve', 'Reject', 'Delete']);

  await offered()[1].run(row);
  await waitForReplies();
  expect(text()).toContain('02-02-2020 Bank account ---> Cash Approved SGD 1,200.00');
  expect(offered().map((one) => one.text)).toEqual(['Reject']);
  expect(posted('bank/getBankTransferList')).toHaveLength(2);

  // offered filters anew on each call: index 0 was Edit at first and is Reject after the approval.
  await offered()[0].run(row);
  await offered().at(-1)!.run(row);
  expect(screen.rows).toEqual([]);
});
