/*
 * Fetches the banks and their branches as lists sorted by name. The sort is fixed in each method,
 * so an `ordering` set by the caller is not used.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Bank } from '../entity/bank';
import { BankBranch } from '../entity/bank-branch';

/** The banks and branches offered for cheques and staff accounts. */
@Injectable({ providedIn: 'root' })
export class BankService extends ActionService {
  /**
   * Called without an argument, it sets no `stat`, so the request carries only the sort.
   */
  getBankList = (bank: Bank = {}) =>
    this.ask('bank/getBankList.action', asList(Bank), {
      ...fields('bank', bank, ['stat']),
      'bank.ordering': ' bank.name ASC ',
    });

  getBankBranchList = (branch: BankBranch) =>
    this.ask('bank/getBankBranchList.action', asList(BankBranch), {
      ...fields('bankBranch', branch, ['bankId', 'bankBranchId', 'stat']),
      'bankBranch.ordering': ' bankBranch.name ASC ',
    });
}
