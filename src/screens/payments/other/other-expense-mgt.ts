/*
 * Supplies the expense side of the list: its title and the service calls that fetch, draft, cancel
 * and delete. OtherList completes the query before it reaches list, and the row options and
 * gotoCreate of MnyTransList call the other three methods.
 */
import { Component } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { mnyTransListKit } from '../mny-trans-list';
import { OtherList } from './other-list';

/** What the company has spent without an invoice. */
@Component({
  selector: 'other-expense-mgt',
  templateUrl: './other-list.html',
  imports: [mnyTransListKit],
})
export class OtherExpenseMgt extends OtherList {
  protected readonly title = 'Other Expense List';

  protected list(query: MnyTrans) {
    return this.mnyTransService.getOtherExpenseMnyTransList(query);
  }

  protected createDraft() {
    return this.mnyTransService.createDefaultOtherExpenseMnyTrans({});
  }

  protected cancelMnyTrans(mnyTransId: Id) {
    return this.mnyTransService.cancelOtherExpenseMnyTransList(mnyTransId);
  }

  protected deleteMnyTrans(mnyTransId: Id) {
    return this.mnyTransService.deleteOtherExpenseMnyTransList(mnyTransId);
  }
}
