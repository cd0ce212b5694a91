import { Component } from '@angular/core';
import { ReportProd } from '@app/rms/entity/report-prod';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportKit } from '../report-kit';
import { RelReportBar } from './rel-report-bar';
import { RelReportBase, Span } from './rel-report-base';

/** The products that the related companies sold on one day. */
@Component({
  selector: 'rel-prod-sales-report',
  imports: [reportKit, RelReportBar],
  templateUrl: './rel-prod-sales-report.html',
})
export class RelProdSalesReport extends RelReportBase<ReportProd> {
  protected readonly title: string = 'Daily Product Sales';

  protected rowAmount({ amt2 }: ReportProd): number {
    return amt2;
  }

  protected calculate(span: Span) {
    return this.reportService.calculateRelSalesReportDailySalesProdTotal(span);
  }

  protected list(range: DateRange) {
    return this.reportService.getRelSalesReportProdList(this.query(range));
  }

  protected query(range: DateRange): Partial<ReportProd> {
    return { ...range, reportOwner: this.currEntId, ordering: ' reportProd.ownerName ASC ' };
  }
}

/** The products that the related companies sold in a period. */
@Component({
  selector: 'rel-prod-sales-cust-report',
  imports: [reportKit, RelReportBar],
  templateUrl: './rel-prod-sales-report.html',
})
export class RelProdSalesCustReport extends RelProdSalesReport {
  protected override readonly title = 'Stage Product Sales';
  override readonly isStage = true;

  protected override calculate(span: Span) {
    return this.reportService.calculateRelSalesReportCustSalesProdTotal(span);
  }

  protected override list(range: DateRange) {
    return this.reportService.getRelSalesReportProdListForCust(this.query(range));
  }
}
