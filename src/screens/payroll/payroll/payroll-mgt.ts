/*
 * Lists payrolls ten at a time and leads to their detail page and their form. Creating and editing
 * end in the same form: a new payroll is first requested from the service as a draft, then opened
 * by its id. Two flags read while the page is built decide, together with a row's state, which
 * options the row offers.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { isEditable, isPayrollDeleteable } from '@app/core/entity/status-rules';
import { getMonthFromDB } from '@app/core/util/data-converter';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollService } from '@app/crm/service/payroll-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The payrolls, the newest month first. Only a company in China writes them on the phone. */
@Component({
  selector: 'payroll-mgt',
  templateUrl: './payroll-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class PayrollMgt extends ListPage<Payroll, void, Payroll> {
  private readonly payrollService = inject(PayrollService);
  /**
   * Checked once per page instance, so a right that changes later takes effect when the page is
   * next created.
   */
  protected readonly payrollPerpare = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.PAYROLL_PERPARE,
  );
  protected readonly transForChina = this.shareDataService.checkTransForChina();

  /**
   * `Object.assign` adds to a real `Payroll` instance, so its prototype is kept, which a spread
   * would lose. Sorting by `bizDate` also puts payrolls of the same `month` next to each other.
   */
  readonly query = Object.assign(new Payroll(), { ordering: ' payroll.bizDate DESC ', size: 10 });

  override readonly options: RowOption<Payroll>[] = [
    {
      text: 'Edit',
      color: 'medium',
      // All three conditions must hold. Delete below has its own rule for the state and doesn't
      // ask for `transForChina`.
      show: ({ stat }) => isEditable(stat) && this.payrollPerpare && this.transForChina,
      run: (row) => this.gotoEditPayroll(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (row) => isPayrollDeleteable(row) && this.payrollPerpare,
      run: (row) => this.deletePayroll(row),
    },
  ];
  protected readonly month = ({ bizDate }: Payroll) => getMonthFromDB(bizDate);

  protected fetch(query: Payroll) {
    return this.payrollService.getPayrollList(query);
  }

  async gotoCreatePayroll(): Promise<void> {
    const draft = await this.run(this.payrollService.createDefaultPayroll());
    // The form closes at once if it gets no id, so the draft has to exist before it opens. When
    // `run` yields nothing, the user stays on the list.
    if (draft) await this.gotoEditPayroll(draft);
  }

  protected gotoPayrollDetail({ payrollId }: Payroll): Promise<void> {
    return this.navigation.push('PayrollDetail', { payrollId });
  }

  private gotoEditPayroll({ payrollId }: Payroll): Promise<void> {
    return this.navigation.push('PayrollCreate', { payrollId });
  }

  private deletePayroll({ payrollId }: Payroll): Promise<void> {
    return this.changeAndLoad(this.payrollService.deletePayrollListByStat(payrollId));
  }
}
