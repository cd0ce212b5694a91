/*
 * Supplies the income side of the list that OtherList and MnyTransList run, with its own title and
 * service calls.
 */
import { Component } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { mnyTransListKit } from '../mny-trans-list';
import { OtherList } from './other-list';

/** What the company has earned without an invoice. */
@Component({
  selector: 'other-income-mgt',
  templateUrl: './other-list.html',
  imports: [mnyTransListKit],
})
export class OtherIncomeMgt extends OtherList {
  protected readonly title = 'Other Income List';

  /**
   * The query arrives with the expense type here too, as OtherList sets it for both sides. Only
   * the service method called here makes the rows incomes.
   */
  protected list(query: MnyTrans) {
    return this.mnyTransService.getOtherIncomeMnyTransList(query);
  }

  protected createDraft() {
    return this.mnyTransService.createDefaultOtherIncomeMnyTrans({});
  }

  protected cancelMnyTrans(mnyTransId: Id) {
    return this.mnyTransService.cancelOtherIncomeMnyTransList(mnyTransId);
  }

  protected deleteMnyTrans(mnyTransId: Id) {
    return this.mnyTransService.deleteOtherIncomeMnyTransList(mnyTransId);
  }
}
