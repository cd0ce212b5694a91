import { Component } from '@angular/core';
import { sumOf } from '@app/core/entity/money';
import { ReportTotal } from '@app/rms/entity/report-total';
import { ListedDays, RelReportBase, Span } from './rel-report-base';
import { relReportKit } from './rel-report-kit';

/** What each related company sold and received on one day. */
@Component({
  selector: 'rel-receiving-report',
  imports: [relReportKit],
  templateUrl: './rel-receiving-report.html',
})
export class RelReceivingReport extends RelReportBase<ReportTotal> {
  readonly title: string = 'Daily Sales';

  protected get salesTotal(): number {
    return sumOf(this.rows ?? [], ({ mny1 }) => mny1);
  }

  protected get total(): number {
    return sumOf(this.rows ?? [], ({ mny }) => mny);
  }

  async gotoReportTotalDetail({ reportOwner, startDate, endDate }: ReportTotal): Promise<void> {
    const currProdTrans = { frId: reportOwner, frDate: startDate, toDate: endDate };
    await this.navigation.modal('RelSalesData', { currProdTrans });
  }

  protected calculate(span: Span) {
    return this.reportService.calculateRelSalesReportDailyReportTotalWithSales(span);
  }

  protected list(days: ListedDays) {
    return this.reportService.getRelSalesReceivingTotalList(this.query(days));
  }

  protected query(days: ListedDays): Partial<ReportTotal> {
    return { ...days, reportOwner: this.currEntId, ordering: ' reportTotal.ownerName ASC ' };
  }
}
