/*
 * Reports product sales either by day or, if `isStage` is set, for a period. The flag decides on
 * the title, the calculation and the list alike.
 */
import { Component } from '@angular/core';
import { ReportProd } from '@app/rms/entity/report-prod';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportKit } from '../report-kit';
import { RelReportBar } from './rel-report-bar';
import { RelReportBase, Span } from './rel-report-base';

/** The products that the related companies sold on one day or in a period. */
@Component({
  selector: 'rel-prod-sales-report',
  imports: [reportKit, RelReportBar],
  templateUrl: './rel-prod-sales-report.html',
})
export class RelProdSalesReport extends RelReportBase<ReportProd> {
  protected get title(): string {
    return this.isStage ? 'Stage Product Sales' : 'Daily Product Sales';
  }

  /**
   * Products carry their amount in `amt2`, where the receiving report takes `mny`.
   */
  protected rowAmount({ amt2 }: ReportProd): number {
    return amt2;
  }

  protected calculate(span: Span) {
    // Must branch the same way as `list`, or the rows would not be those of the calculation just
    // made.
    return this.isStage
      ? this.reportService.calculateRelSalesReportCustSalesProdTotal(span)
      : this.reportService.calculateRelSalesReportDailySalesProdTotal(span);
  }

  protected list(range: DateRange) {
    // Limits the rows to the current `currEntId` and has them sorted by owner name.
    const query = { ...range, reportOwner: this.currEntId, ordering: ' reportProd.ownerName ASC ' };
    return this.isStage
      ? this.reportService.getRelSalesReportProdListForCust(query)
      : this.reportService.getRelSalesReportProdList(query);
  }
}
