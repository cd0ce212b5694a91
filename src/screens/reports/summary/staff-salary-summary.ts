/*
 * Lists the payrolls of a period one by one, this month's at first; query, rows and the tap to a
 * payroll are inherited.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { SalaryReportBase } from './salary-report-base';
import { SummaryList } from './summary-list';

@Component({
  selector: 'staff-salary-summary',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class StaffSalarySummary extends SalaryReportBase {
  protected readonly title = 'Staff Salary Summary';
}
