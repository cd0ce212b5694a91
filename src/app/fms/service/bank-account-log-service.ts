/*
 * Sends the requests about movements between bank accounts and reads them back as BankAccountLog
 * records. Two families of actions share that record and the same id list parameter: transfers are
 * created, updated, approved and rejected, while log entries are enabled and disabled. Both can be
 * listed and deleted, through separate actions, so a caller has to pick the family that fits the
 * ids it holds.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { BankAccountLog } from '../entity/bank-account-log';

/**
 * What a user enters for a transfer. `type` and `stat` are not among them, so values set for these
 * on the object never leave with a create or an update.
 */
const TRANSFER_FIELDS = [
  'frId',
  'toId',
  'mny',
  'curr',
  'crtDate',
  'rmk',
] satisfies (keyof BankAccountLog)[];
/**
 * The criteria common to both lists. An amount, currency or remark set on the query is not sent
 * and so does not filter.
 */
const QUERY_FIELDS = [
  'frId',
  'toId',
  'type',
  'stat',
  ...PERIOD_AND_PAGING,
] satisfies (keyof BankAccountLog)[];

/** The movements between the company's bank accounts. */
@Injectable({ providedIn: 'root' })
export class BankAccountLogService extends ActionService {
  /**
   * No id is sent, even if `log` carries one; that is the only difference in fields from
   * updateBankTransfer.
   */
  createBankTransfer = (log: BankAccountLog) =>
    this.ask(
      'bank/createBankTransfer.action',
      asMessage,
      fields('bankAccountLog', log, TRANSFER_FIELDS),
    );

  updateBankTransfer = (log: BankAccountLog) =>
    this.ask(
      'bank/updateBankTransfer.action',
      asMessage,
      fields('bankAccountLog', log, ['bankAccountLogId', ...TRANSFER_FIELDS]),
    );

  disableBankAccountLogList = (bankAccountLogIdList: Ids) =>
    this.ask('bank/disableBankAccountLogList.action', asMessage, { bankAccountLogIdList });
  /**
   * Counterpart of approveBankTransferList, with the same parameter. A rejection carries the ids
   * alone, so there is no place here for a reason.
   */
  rejectBankTransferList = (bankAccountLogIdList: Ids) =>
    this.ask('bank/rejectBankTransferList.action', asMessage, { bankAccountLogIdList });
  enableBankAccountLogList = (bankAccountLogIdList: Ids) =>
    this.ask('bank/enableBankAccountLogList.action', asMessage, { bankAccountLogIdList });
  approveBankTransferList = (bankAccountLogIdList: Ids) =>
    this.ask('bank/approveBankTransferList.action', asMessage, { bankAccountLogIdList });
  deleteBankAccountLogListByStat = (bankAccountLogIdList: Ids) =>
    this.ask('bank/deleteBankAccountLogListByStat.action', asMessage, { bankAccountLogIdList });
  deleteBankTransferListByStat = (bankAccountLogIdList: Ids) =>
    this.ask('bank/deleteBankTransferListByStat.action', asMessage, { bankAccountLogIdList });
  deleteBankAccountLogList = (bankAccountLogIdList: Ids) =>
    this.ask('bank/deleteBankAccountLogList.action', asMessage, { bankAccountLogIdList });
  deleteBankTransferList = (bankAccountLogIdList: Ids) =>
    this.ask('bank/deleteBankTransferList.action', asMessage, { bankAccountLogIdList });
  getBankAccountLogById = (bankAccountLogId: Id) =>
    this.ask('bank/getBankAccountLogById.action', asRecord(BankAccountLog), { bankAccountLogId });

  /**
   * Looks for a single entry by `frId`, `type` or `stat` as well as by id. `toId` is not sent,
   * unlike in the lists.
   */
  getBankAccountLogByAttr = (log: BankAccountLog) =>
    this.ask(
      'bank/getBankAccountLogByAttr.action',
      asRecord(BankAccountLog),
      fields('bankAccountLog', log, ['bankAccountLogId', 'frId', 'type', 'stat']),
    );

  getBankAccountLogList = (log: BankAccountLog) =>
    this.ask(
      'bank/getBankAccountLogList.action',
      asList(BankAccountLog),
      fields('bankAccountLog', log, QUERY_FIELDS),
    );

  /**
   * Takes the same query as getBankAccountLogList and gives the same record type, but asks the
   * action for transfers.
   */
  getBankTransferList = (log: BankAccountLog) =>
    this.ask(
      'bank/getBankTransferList.action',
      asList(BankAccountLog),
      fields('bankAccountLog', log, QUERY_FIELDS),
    );
}
