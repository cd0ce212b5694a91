/*
 * Fetches the payrolls of the chosen period, the newest first, and turns each into a row of its
 * own. Subclasses may group them otherwise, with the exported helpers for month and amount.
 */
import { Directive, inject } from '@angular/core';
import { getMonthFromDB } from '@app/core/util/data-converter';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollService } from '@app/crm/service/payroll-service';
import { SummaryReportBase, SummaryRow } from './summary-report-base';

/** The payrolls of a period, by default each on a row that opens it. */
@Directive()
export abstract class SalaryReportBase extends SummaryReportBase<Payroll> {
  private readonly payrollService = inject(PayrollService);

  protected getCurrReportDateList() {
    return this.payrollService.getPayrollListForReport({
      ...this.range,
      owner: this.owner,
      ordering: ' payroll.bizDate DESC ',
    });
  }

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
 * Gives a text such as 2024-03, which serves as a label and as a key for grouping.
 */
export function monthOf({ bizDate }: Payroll): string {
  return getMonthFromDB(bizDate);
}

/**
 * The default replaces only undefined, so that a missing amount adds 0 and doesn't make the sum
 * NaN.
 */
export function amountOf({ mnyPayroll = 0 }: Payroll): number {
  return mnyPayroll;
}
