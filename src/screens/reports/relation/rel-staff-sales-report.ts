import { Component } from '@angular/core';
import { sumOf } from '@app/core/entity/money';
import { ReportSales } from '@app/rms/entity/report-sales';
import { ListedDays, RelReportBase, Span } from './rel-report-base';
import { relReportKit } from './rel-report-kit';

/** What the staff of the related companies sold on one day. */
@Component({
  selector: 'rel-staff-sales-report',
  imports: [relReportKit],
  templateUrl: './rel-staff-sales-report.html',
})
export class RelStaffSalesReport extends RelReportBase<ReportSales> {
  readonly title: string = 'Daily Staff Sales';

  /** The day to open on, if not today. */
  set currBizDate(day: string) {
    if (day) this.bizDate = day;
  }

  protected get total(): number {
    return sumOf(this.rows ?? [], ({ amt }) => amt);
  }

  async gotoReportSalesDetail({ frId, toId, startDate, endDate }: ReportSales): Promise<void> {
    const currProdTrans = { userId: frId, frId: toId, frDate: startDate, toDate: endDate };
    await this.navigation.modal('RelSalesData', { currProdTrans });
  }

  protected calculate(span: Span) {
    return this.reportService.calculateRelSalesReportDailyStaffSalesTotal(span);
  }

  protected list(days: ListedDays) {
    return this.reportService.getRelSalesReportStaffSalesList(this.query(days));
  }

  protected query(days: ListedDays): Partial<ReportSales> {
    return { ...days, toId: this.currEntId, ordering: ' reportSales.toName ASC ' };
  }
}
