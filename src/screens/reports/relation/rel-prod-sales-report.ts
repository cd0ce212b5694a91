import { Component } from '@angular/core';
import { sumOf } from '@app/core/entity/money';
import { ReportProd } from '@app/rms/entity/report-prod';
import { ListedDays, RelReportBase, Span } from './rel-report-base';
import { relReportKit } from './rel-report-kit';

/** The products that the related companies sold on one day. */
@Component({
  selector: 'rel-prod-sales-report',
  imports: [relReportKit],
  templateUrl: './rel-prod-sales-report.html',
})
export class RelProdSalesReport extends RelReportBase<ReportProd> {
  readonly title: string = 'Daily Product Sales';

  protected get total(): number {
    return sumOf(this.rows ?? [], ({ amt2 }) => amt2);
  }

  protected calculate(span: Span) {
    return this.reportService.calculateRelSalesReportDailySalesProdTotal(span);
  }

  protected list(days: ListedDays) {
    return this.reportService.getRelSalesReportProdList(this.query(days));
  }

  protected query(days: ListedDays): Partial<ReportProd> {
    return { ...days, reportOwner: this.currEntId, ordering: ' reportProd.ownerName ASC ' };
  }
}
