/*
 * Offers the payrolls of a period in three ways: one row for each, one row for each month, and the
 * list of a single month with its PDF. All three share the query of the base class and differ in
 * their days and rows. A tap on a month opens the single month with its days as parameters, and a
 * tap on a payroll there opens its detail. The base class has to stand above the others, since
 * `extends` is evaluated as the file loads.
 */
import { Component, Directive, inject } from '@angular/core';
import { downloadOutline } from 'ionicons/icons';
import { FileOpener } from '@app/core/device/file-opener';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import {
  getFirstDayOfMonth,
  getMonthFromDB,
  getThisYearStartEndDate,
} from '@app/core/util/data-converter';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollService } from '@app/crm/service/payroll-service';
import { PrintService } from '@app/erp/service/print-service';
import { reportKit } from '../report-kit';
import { SummaryList } from './summary-list';
import { SummaryReportBase, SummaryRow } from './summary-report-base';

/** The payrolls of a period, by default each on a row that opens it. */
@Directive()
abstract class SalaryReportBase extends SummaryReportBase<Payroll> {
  private readonly payrollService = inject(PayrollService);

  protected getCurrReportDateList() {
    return this.payrollService.getPayrollListForReport({
      ...this.range,
      owner: this.owner,
      ordering: ' payroll.bizDate DESC ',
    });
  }

  /**
   * One payroll makes one row, so nothing is added up or rounded here.
   */
  protected processReportData(payrolls: Payroll[]): SummaryRow<Payroll>[] {
    return payrolls.map((record) => ({
      record,
      name: record.staffName,
      detail: monthOf(record),
      amount: amountOf(record),
    }));
  }

  override gotoReportDetail({ payrollId }: Payroll): Promise<void> {
    return this.navigation.push('PayrollDetail', { payrollId });
  }
}

/**
 * Keeps the rows of the base class and its default period, the current month.
 */
@Component({
  selector: 'staff-salary-summary',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class StaffSalarySummary extends SalaryReportBase {
  protected readonly title = 'Staff Salary Summary';
}

/** The number and the sum of each month's payrolls. */
@Component({
  selector: 'salary-summary-monthly',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class SalarySummaryMonthly extends SalaryReportBase {
  protected readonly title = 'Salary Summary Monthly';

  /**
   * A list of months needs more than the default single month, so each visit begins with the
   * current year.
   */
  protected override initViewData(): void {
    [this.startDate, this.endDate] = getThisYearStartEndDate();
  }

  /**
   * Payrolls of 1000, 1200.50 and 800 in 2024-03 become one row with the name 2024-03, the detail
   * 3 and the amount 3000.50. The group's first payroll stands for the month when the row is
   * tapped.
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
    const month = monthOf(payroll);
    // For 2024-03 the end is 2024-03-28; day 28 exists in February too.
    const days = { startDate: getFirstDayOfMonth(month), endDate: `${month}-28` };
    return this.navigation.push('SalaryMonthlyDetail', days);
  }
}

/** The payrolls of one month, which are printed as one list. */
@Component({
  selector: 'salary-monthly-detail',
  imports: [reportKit, SummaryList],
  template: `
    <screen-page [heading]="title">
      <icon-button
        end
        [icon]="icons.downloadOutline"
        label="Download"
        (click)="gotoPrintPayroll()"
      />
      <summary-list [screen]="this" />
    </screen-page>
  `,
})
export class SalaryMonthlyDetail extends SalaryReportBase {
  private readonly fileOpener = inject(FileOpener);
  private readonly printService = inject(PrintService);
  protected readonly title = 'Salary Summary';
  protected readonly icons = { downloadOutline };

  /**
   * Left empty on purpose: the inherited method would replace those days with the current month.
   */
  protected override initViewData(): void {
    // Its days are the parameters that it was opened with.
  }

  async gotoPrintPayroll(): Promise<void> {
    // Each id is followed by a comma, the last one too: 7 and 9 give `7,9,`.
    const payrollIdList = this.rows?.map(({ record }) => `${record.payrollId},`).join('');
    // Ends both for rows that aren't loaded, which give undefined, and for an empty list, which
    // gives an empty text.
    if (!payrollIdList) return;
    const address = this.printService.getPayrollListData(payrollIdList);
    await this.run(this.fileOpener.open(address, 'payroll_list.pdf'));
  }
}

function monthOf({ bizDate }: Payroll): string {
  return getMonthFromDB(bizDate);
}

/**
 * Only undefined becomes 0, which keeps a sum from turning into NaN.
 */
function amountOf({ mnyPayroll = 0 }: Payroll): number {
  return mnyPayroll;
}
