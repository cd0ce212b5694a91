/*
 * Narrows the receiving report to its period form. Rows, sales total and the way to the details
 * come from the parent, while the two requests are fixed here.
 */
import { Component } from '@angular/core';
import { ListedDays, Span } from './rel-report-base';
import { relReportKit } from './rel-report-kit';
import { RelReceivingReport } from './rel-receiving-report';

/** What each related company sold and received in a period. */
@Component({
  selector: 'rel-receiving-cust-report',
  imports: [relReportKit],
  templateUrl: './rel-receiving-report.html',
})
export class RelReceivingCustReport extends RelReceivingReport {
  override readonly title = 'Stage Sales';
  override readonly isStage = true;

  /**
   * The call that the parent chooses when `isStage` is true.
   */
  protected override calculate(span: Span) {
    return this.reportService.calculateRelSalesReportCustReportTotalWithSales(span);
  }

  /**
   * Reads the customer list, to match the customer calculation above.
   */
  protected override list(days: ListedDays) {
    return this.reportService.getRelSalesReportTotalListForCust(this.query(days));
  }
}
