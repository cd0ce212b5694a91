import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord, asRecordOrNull } from '@app/core/util/readers';
import { BankAccount } from '../entity/bank-account';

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
export class BankAccountService {
  private readonly _requestService = inject(RequestService);

  createBankAccountWithChartOfAccount(account: BankAccount): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createBankAccountWithChartOfAccount.action',
      params: fields('bankAccount', account, ACCOUNT_FIELDS),
      read: asMessage,
    });
  }

  updateBankAccount(account: BankAccount): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateBankAccount.action',
      params: fields('bankAccount', account, ACCOUNT_FIELDS),
      read: asMessage,
    });
  }

  disableBankAccountList(bankAccountIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/disableBankAccountList.action',
      params: { bankAccountIdList },
      read: asMessage,
    });
  }

  enableBankAccountList(bankAccountIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/enableBankAccountList.action',
      params: { bankAccountIdList },
      read: asMessage,
    });
  }

  deleteBankAccountListByStat(bankAccountIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteBankAccountListByStat.action',
      params: { bankAccountIdList },
      read: asMessage,
    });
  }

  deleteBankAccountList(bankAccountIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteBankAccountList.action',
      params: { bankAccountIdList },
      read: asMessage,
    });
  }

  getBankAccountById(bankAccountId: Id): Reply<BankAccount> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getBankAccountById.action',
      params: { bankAccountId },
      read: asRecord(BankAccount),
    });
  }

  getBankAccountByAttr(account: BankAccount): Reply<BankAccount | null> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getBankAccountByAttr.action',
      params: fields('bankAccount', account, ['bankAccountId', 'owner', 'type', 'stat']),
      read: asRecordOrNull(BankAccount),
    });
  }

  getBankAccountList(account: BankAccount): Reply<BankAccount[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getBankAccountList.action',
      params: fields('bankAccount', account, ['owner', 'type', 'stat', ...PAGING]),
      read: asList(BankAccount),
    });
  }

  getComBankAccountList(account: BankAccount): Reply<BankAccount[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getComBankAccountList.action',
      params: fields('bankAccount', account, ['owner', 'stat', ...PAGING]),
      read: asList(BankAccount),
    });
  }
}
