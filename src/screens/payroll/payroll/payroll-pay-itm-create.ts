/*
 * Edits one pay item of a payroll in a form, for a new item as well as a stored one. Whether
 * `payrollPayItmId` is set decides both how `read` begins and which service call `write` makes. A
 * stored item without a `payItmId` shows its name as fixed text, while others get a choice of the
 * active pay items.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollPayItm } from '@app/crm/entity/payroll-pay-itm';
import { PayItmService } from '@app/crm/service/pay-itm-service';
import { PayrollService } from '@app/crm/service/payroll-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

/** One line of a payroll. What changes the basic salary itself has no pay item. */
@Component({
  selector: 'payroll-pay-itm-create',
  imports: [DetailLine, formKit, kit],
  template: `
    <screen-page heading="Salary Pay Item">
      @if (record; as line) {
        <div class="card">
          @if (line.payrollPayItmId && !line.payItmId) {
            <detail-line label="Pay Item" [text]="line.name" />
          } @else {
            <form-choice
              label="Pay Item"
              key="payItmId"
              text="name"
              [options]="currComPayItmList"
              [(value)]="line.payItmId"
            />
          }
          <form-money required label="Amount" [(value)]="line.mny" />
          <form-text required label="Remark" [(value)]="line.rmk" />
        </div>
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class PayrollPayItmCreate extends FormPage<PayrollPayItm> {
  private readonly payItmService = inject(PayItmService);
  private readonly payrollService = inject(PayrollService);

  currPayroll!: Needed<Payroll>;
  payrollPayItmId?: number;
  /**
   * The function uses `payItmService`, which is declared above, so the service is there even if
   * `preload` calls it at once.
   */
  protected readonly currComPayItmList = preload(() =>
    this.payItmService.getComPayItmList({ stat: StatusParam.COMMON_ACTIVE }),
  );

  protected read(): Reply<PayrollPayItm> {
    const { payrollPayItmId: id } = this;
    // With an id of 7, item 7 is fetched. With none, the form starts from a blank item and no
    // stored item is requested.
    return id ? this.payrollService.getPayrollPayItmById(id) : this.begin(new PayrollPayItm());
  }

  protected write(shown: PayrollPayItm): Reply {
    // The payroll's id comes last and so wins over one that the item already holds. This is where
    // a new item gets its owner. The copy leaves the record on the screen unchanged.
    const line = { ...shown, payrollId: this.currPayroll.payrollId };
    // The id tells the two cases apart: an item with id 7 is updated, and one without an id is
    // saved as new.
    return line.payrollPayItmId
      ? this.payrollService.updatePayrollPayItm(line)
      : this.payrollService.savePayrollPayItm(line);
  }
}
