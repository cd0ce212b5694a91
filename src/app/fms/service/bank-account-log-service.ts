import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { BankAccountLog } from '../entity/bank-account-log';

const TRANSFER_FIELDS = [
  'frId',
  'toId',
  'mny',
  'curr',
  'crtDate',
  'rmk',
] satisfies (keyof BankAccountLog)[];
const QUERY_FIELDS = [
  'frId',
  'toId',
  'type',
  'stat',
  ...PERIOD_AND_PAGING,
] satisfies (keyof BankAccountLog)[];

/** The movements between the company's bank accounts. */
@Injectable({ providedIn: 'root' })
export class BankAccountLogService {
  private readonly _requestService = inject(RequestService);

  createBankTransfer(log: BankAccountLog): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/createBankTransfer.action',
      params: fields('bankAccountLog', log, TRANSFER_FIELDS),
      read: asMessage,
    });
  }

  updateBankTransfer(log: BankAccountLog): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/updateBankTransfer.action',
      params: fields('bankAccountLog', log, ['bankAccountLogId', ...TRANSFER_FIELDS]),
      read: asMessage,
    });
  }

  disableBankAccountLogList(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/disableBankAccountLogList.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  rejectBankTransferList(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/rejectBankTransferList.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  enableBankAccountLogList(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/enableBankAccountLogList.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  approveBankTransferList(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/approveBankTransferList.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  deleteBankAccountLogListByStat(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/deleteBankAccountLogListByStat.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  deleteBankTransferListByStat(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/deleteBankTransferListByStat.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  deleteBankAccountLogList(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/deleteBankAccountLogList.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  deleteBankTransferList(bankAccountLogIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'bank/deleteBankTransferList.action',
      params: { bankAccountLogIdList },
      read: asMessage,
    });
  }

  getBankAccountLogById(bankAccountLogId: Id): Reply<BankAccountLog> {
    return this._requestService.requestByPostWithToken({
      url: 'bank/getBankAccountLogById.action',
      params: { bankAccountLogId },
      read: asRecord(BankAccountLog),
    });
  }

  getBankAccountLogByAttr(log: BankAccountLog): Reply<BankAccountLog> {
    return this._requestService.requestByPostWithToken({
      url: 'bank/getBankAccountLogByAttr.action',
      params: fields('bankAccountLog', log, ['bankAccountLogId', 'frId', 'type', 'stat']),
      read: asRecord(BankAccountLog),
    });
  }

  getBankAccountLogList(log: BankAccountLog): Reply<BankAccountLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'bank/getBankAccountLogList.action',
      params: fields('bankAccountLog', log, QUERY_FIELDS),
      read: asList(BankAccountLog),
    });
  }

  getBankTransferList(log: BankAccountLog): Reply<BankAccountLog[]> {
    return this._requestService.requestByPostWithToken({
      url: 'bank/getBankTransferList.action',
      params: fields('bankAccountLog', log, QUERY_FIELDS),
      read: asList(BankAccountLog),
    });
  }
}
