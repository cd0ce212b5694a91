import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Bank } from '../entity/bank';
import { BankBranch } from '../entity/bank-branch';

/** The banks and branches offered for cheques and staff accounts. */
@Injectable({ providedIn: 'root' })
export class BankService {
  private readonly _requestService = inject(RequestService);

  getBankList(bank: Bank = {}): Reply<Bank[]> {
    return this._requestService.requestByPostWithToken({
      url: 'bank/getBankList.action',
      params: { ...fields('bank', bank, ['stat']), 'bank.ordering': ' bank.name ASC ' },
      read: asList(Bank),
    });
  }

  getBankBranchList(branch: BankBranch): Reply<BankBranch[]> {
    return this._requestService.requestByPostWithToken({
      url: 'bank/getBankBranchList.action',
      params: {
        ...fields('bankBranch', branch, ['bankId', 'bankBranchId', 'stat']),
        'bankBranch.ordering': ' bankBranch.name ASC ',
      },
      read: asList(BankBranch),
    });
  }
}
