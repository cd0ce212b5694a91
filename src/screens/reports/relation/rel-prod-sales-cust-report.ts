/*
 * Narrows the product report to its period form. It keeps the parent's rows and template and
 * replaces the two requests, so that neither has to look at `isStage`.
 */
import { Component } from '@angular/core';
import { ListedDays, Span } from './rel-report-base';
import { relReportKit } from './rel-report-kit';
import { RelProdSalesReport } from './rel-prod-sales-report';

/** The products that the related companies sold in a period. */
@Component({
  selector: 'rel-prod-sales-cust-report',
  imports: [relReportKit],
  templateUrl: './rel-prod-sales-report.html',
})
export class RelProdSalesCustReport extends RelProdSalesReport {
  override readonly title = 'Stage Product Sales';
  override readonly isStage = true;

  /**
   * The same request that the parent makes for a stage report.
   */
  protected override calculate(span: Span) {
    return this.reportService.calculateRelSalesReportCustSalesProdTotal(span);
  }

  /**
   * Has to stay the counterpart of `calculate`: both use the customer variant.
   */
  protected override list(days: ListedDays) {
    return this.reportService.getRelSalesReportProdListForCust(this.query(days));
  }
}
