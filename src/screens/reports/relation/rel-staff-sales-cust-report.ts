/*
 * Fixes the staff sales report to a period, with the same template and rows as its parent. Its
 * calculate needs no branch between day and period and asks for the period's totals.
 */
import { Component } from '@angular/core';
import { ListedDays, Span } from './rel-report-base';
import { relReportKit } from './rel-report-kit';
import { RelStaffSalesReport } from './rel-staff-sales-report';

/** What the staff of the related companies sold in a period. */
@Component({
  selector: 'rel-staff-sales-cust-report',
  imports: [relReportKit],
  templateUrl: './rel-staff-sales-report.html',
})
export class RelStaffSalesCustReport extends RelStaffSalesReport {
  override readonly title = 'Stage Staff Sales';
  /**
   * Makes refresh list without calculating, and makes range run from startDate to endDate.
   */
  override readonly isStage = true;

  protected override calculate(span: Span) {
    return this.reportService.calculateRelSalesReportCustStaffSalesTotal(span);
  }

  protected override list(days: ListedDays) {
    return this.reportService.getRelSalesReportStaffSalesListForCust(this.query(days));
  }
}
