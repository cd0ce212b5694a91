/*
 * Sends the requests about bank accounts, from creation through enabling and disabling to
 * deletion. Accounts are written as whole records, but their state is changed by lists of ids.
 * Reading goes by id, by attributes for a single account, or by one of two lists, and the answers
 * become BankAccount records.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord, asRecordOrNull } from '@app/core/util/readers';
import { BankAccount } from '../entity/bank-account';

/**
 * Used for both creating and updating, which is why `bankAccountId` is included; a new account
 * simply has none set. `stat` is missing, so changing it on the object and calling
 * updateBankAccount sends nothing about it: use enableBankAccountList or disableBankAccountList.
 */
const ACCOUNT_FIELDS = [
  'bankAccountId',
  'type',
  'owner',
  'bankId',
  'bank',
  'bankBranchId',
  'branch',
  'bankAccount',
  'curr',
  'mny',
  'bankUserId',
] satisfies (keyof BankAccount)[];

/** The bank accounts of the company and of its staff. */
@Injectable({ providedIn: 'root' })
export class BankAccountService extends ActionService {
  /**
   * Goes to an action that concerns the chart of accounts too, so a chart list loaded earlier may
   * be out of date afterwards.
   */
  createBankAccountWithChartOfAccount = (account: BankAccount) =>
    this.ask(
      'mny/createBankAccountWithChartOfAccount.action',
      asMessage,
      fields('bankAccount', account, ACCOUNT_FIELDS),
    );

  updateBankAccount = (account: BankAccount) =>
    this.ask(
      'mny/updateBankAccount.action',
      asMessage,
      fields('bankAccount', account, ACCOUNT_FIELDS),
    );

  disableBankAccountList = (bankAccountIdList: Ids) =>
    this.ask('mny/disableBankAccountList.action', asMessage, { bankAccountIdList });
  enableBankAccountList = (bankAccountIdList: Ids) =>
    this.ask('mny/enableBankAccountList.action', asMessage, { bankAccountIdList });
  deleteBankAccountListByStat = (bankAccountIdList: Ids) =>
    this.ask('mny/deleteBankAccountListByStat.action', asMessage, { bankAccountIdList });
  deleteBankAccountList = (bankAccountIdList: Ids) =>
    this.ask('mny/deleteBankAccountList.action', asMessage, { bankAccountIdList });
  getBankAccountById = (bankAccountId: Id) =>
    this.ask('mny/getBankAccountById.action', asRecord(BankAccount), { bankAccountId });

  /**
   * Read with asRecordOrNull, unlike getBankAccountById, so callers must be ready for null.
   */
  getBankAccountByAttr = (account: BankAccount) =>
    this.ask(
      'mny/getBankAccountByAttr.action',
      asRecordOrNull(BankAccount),
      fields('bankAccount', account, ['bankAccountId', 'owner', 'type', 'stat']),
    );

  getBankAccountList = (account: BankAccount) =>
    this.ask(
      'mny/getBankAccountList.action',
      asList(BankAccount),
      fields('bankAccount', account, ['owner', 'type', 'stat', ...PAGING]),
    );

  /**
   * Unlike getBankAccountList, this does not send `type`; setting it on `account` has no effect.
   */
  getComBankAccountList = (account: BankAccount) =>
    this.ask(
      'mny/getComBankAccountList.action',
      asList(BankAccount),
      fields('bankAccount', account, ['owner', 'stat', ...PAGING]),
    );
}
