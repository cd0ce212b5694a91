/*
 * Creates or edits one pay item. The payItmId given to the page decides whether read loads a
 * stored item or begins an empty one, and the payItmId in the record decides which request write
 * sends. The choices of category, wage class and account are prepared as fields for the template.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { PayItm } from '@app/crm/entity/pay-itm';
import { PayItmService } from '@app/crm/service/pay-itm-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { accountChoices } from './account-choices';

@Component({
  selector: 'pay-itm-create',
  templateUrl: './pay-itm-create.html',
  imports: [kit, formKit],
})
export class PayItmCreate extends FormPage<PayItm> {
  private readonly service = inject(PayItmService);

  payItmId?: number;
  protected readonly INCOME = TypeParam.PAYITM_T_INCOME;
  /** Those of salaries. Other items can't be added, and keep theirs. */
  protected readonly categories: { code: number; text: string }[] = [
    { code: TypeParam.PAYITM_T_ADDITION, text: 'Addition' },
    { code: TypeParam.PAYITM_T_REIMBURSEMENT, text: 'Reimbursement' },
    { code: TypeParam.PAYITM_T_DEDUCTION, text: 'Deduction' },
    { code: TypeParam.PAYITM_T_ALLOWANCE, text: 'Allowance' },
  ];
  protected readonly wageClasses: { code: number; text: string }[] = [
    { code: TypeParam.WAGE_T_ORDINARY, text: 'Ordinary Wages' },
    { code: TypeParam.WAGE_T_ADDITIONAL, text: 'Additional Wages' },
    { code: TypeParam.WAGE_T_NO_FUND, text: 'No CPF ' },
  ];
  /**
   * Undefined for a company that doesn't choose accounts. The stored account must then survive a
   * save, as setup.spec.ts checks by renaming an item.
   */
  protected readonly stmtList = accountChoices((service) =>
    service.getChartOfAccountForCustPayItmList(),
  );

  protected read(): Reply<PayItm> {
    return this.payItmId ? this.service.getComPayItmById(this.payItmId) : this.begin(new PayItm());
  }

  protected write(item: PayItm) {
    // A new record has no id until the server has stored it, so a missing id means create.
    return item.payItmId ? this.service.updateComPayItm(item) : this.service.createComPayItm(item);
  }
}
