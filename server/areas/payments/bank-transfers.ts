/*
 * Lets users with the transfer right enter, change, approve, reject and delete transfers between
 * the company's own money accounts. Creating and updating both go through `postedTransfer`, which
 * checks the form and gives the complete row. Such a row always waits for approval; `bookTransfer`
 * enters only active transfers in the ledger, so the status actions decide what the books show.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { BankAccount } from '@app/fms/entity/bank-account';
import { AccountUse } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { checkMoneyAccount } from '@server/areas/ledger/chosen-account';
import { stmts } from '@server/areas/ledger/tables';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse, requireAmount } from '@server/channel/refusal';
import { byId, list } from '@server/channel/standard-actions';
import { createDocument, setListedStatus, updateDocument } from '@server/documents/changes';
import { BankTransfer, bankTransfers } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

const RIGHTS = [FuncParam.BANKACCOUNT_TRANSFER];

export const bankTransferActions: Area = requireRight(RIGHTS, {
  getBankTransferList: list(bankTransfers),
  getBankAccountLogById: byId(bankTransfers),
  createBankTransfer,
  updateBankTransfer: updateDocument(bankTransfers, postedTransfer),
  approveBankTransferList: setListedStatus(bankTransfers, COMMON_ACTIVE, isEnable),
  rejectBankTransferList: setListedStatus(bankTransfers, COMMON_UNACTIVE, isDisable),
  deleteBankAccountLogListByStat: setListedStatus(bankTransfers, COMMON_DELETE, isDeleteable),
});

export const bankAccountActions: Area = requireRight(RIGHTS, { getComBankAccountList });

/** The company's bank accounts are the money accounts of its chart. */
function getComBankAccountList({ store }: Call): { BankAccount: BankAccount[] } {
  // Only active accounts are offered for choice.
  const accounts = store.find(stmts, { kind: AccountUse.MONEY, stat: COMMON_ACTIVE });
  // `bankAccountId` is the ledger account's id, the same kind of id that a transfer takes as
  // `frId` and `toId`.
  return {
    BankAccount: accounts.map(({ stmtId, name, curr, stat }) => ({
      bankAccountId: stmtId,
      bank: name,
      curr,
      stat,
    })),
  };
}

function createBankTransfer(call: Call): string {
  createDocument(call, bankTransfers, postedTransfer(call));
  return 'Save successfully';
}

/** The transfer as the form leaves it: waiting for approval, also if it had been rejected. */
function postedTransfer(call: Call, stored?: BankTransfer): Partial<BankTransfer> {
  const { store } = call;
  // Posted fields win over stored ones, so an update may send just what changes. For a new
  // transfer `stored` is undefined and adds nothing.
  const { frId, toId, mny, crtDate, rmk } = { ...stored, ...call.record(bankTransfers) };
  // This comes before the look-ups below, which need two real ids.
  if (!frId || !toId) refuse('Please select an account');
  if (frId === toId) refuse('Please select two different accounts');
  const { name: frName, curr } = findAccount(store, frId);
  const { name: toName, curr: toCurr } = findAccount(store, toId);
  // One amount and one rate serve both sides of the booking, which only works within a single
  // currency.
  if (curr !== toCurr) refuse('Both accounts must be in the same currency');
  // An account that exists may still be unfit, such as the one for rent.
  for (const account of [frId, toId]) checkMoneyAccount(store, account, curr);
  const amount = requireAmount(mny);
  if (!crtDate) refuse('Please select the date');
  // It keeps the rate of the day on which it was entered.
  const rate = stored?.curr === curr ? stored.toCurrRate : listedRate(store, curr);
  // The stored rate holds only while the currency does: a transfer moved to accounts in another
  // currency takes that one's listed rate. Without a rate it is refused, because the booking
  // multiplies by it.
  const toCurrRate = rate ?? refuse('Please enter the exchange rate');
  const money = { mny: amount, curr, toCurrRate };
  // The names are copied into the row together with the ids, so an update that changes an account
  // refreshes both.
  return { frId, frName, toId, toName, ...money, crtDate, rmk, stat: COMMON_CREATE };
}
