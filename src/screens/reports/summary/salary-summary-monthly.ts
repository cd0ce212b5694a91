/*
 * Condenses a year's payrolls into one row for each month, with their number as the detail and
 * their sum as the amount. The inherited query delivers the payrolls, and a tap on a row opens
 * that month's list.
 */
import { Component } from '@angular/core';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { getFirstDayOfMonth, getThisYearStartEndDate } from '@app/core/util/data-converter';
import { Payroll } from '@app/crm/entity/payroll';
import { reportKit } from '../report-kit';
import { amountOf, monthOf, SalaryReportBase } from './salary-report-base';
import { SummaryList } from './summary-list';
import { SummaryRow } from './summary-report-base';

/** The number and the sum of each month's payrolls. */
@Component({
  selector: 'salary-summary-monthly',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class SalarySummaryMonthly extends SalaryReportBase {
  protected readonly title = 'Salary Summary Monthly';

  /**
   * Replaces the default period of one month, which would leave a single row.
   */
  protected override initViewData(): void {
    [this.startDate, this.endDate] = getThisYearStartEndDate();
  }

  /**
   * Two payrolls of 900 and 1100.25 in one month give the detail 2 and the amount 2000.25.
   */
  protected override processReportData(payrolls: Payroll[]): SummaryRow<Payroll>[] {
    return [...groupBy(payrolls, monthOf).values()].map((group) => ({
      record: group[0],
      name: monthOf(group[0]),
      detail: String(group.length),
      amount: cents(sumOf(group, amountOf)),
    }));
  }

  /** A payroll bears the first day of its month, so 28 days hold them all. */
  override gotoReportDetail(payroll: Payroll): Promise<void> {
    // Any payroll of the group would do, as only its month is used.
    const month = monthOf(payroll);
    const days = { startDate: getFirstDayOfMonth(month), endDate: `${month}-28` };
    return this.navigation.push('SalaryMonthlyDetail', days);
  }
}
