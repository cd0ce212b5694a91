/*
 * Shows staff sales either for one day or for a period, as isStage says. The base's fetch calls
 * calculate while a calculation is pending and then list; both branch on isStage, so they must
 * stay in step.
 */
import { Component } from '@angular/core';
import { ReportSales } from '@app/rms/entity/report-sales';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportKit } from '../report-kit';
import { RelReportBar } from './rel-report-bar';
import { RelReportBase, Span } from './rel-report-base';

/** What the staff of the related companies sold on one day or in a period. */
@Component({
  selector: 'rel-staff-sales-report',
  imports: [reportKit, RelReportBar],
  templateUrl: './rel-staff-sales-report.html',
})
export class RelStaffSalesReport extends RelReportBase<ReportSales> {
  protected get title(): string {
    return this.isStage ? 'Stage Staff Sales' : 'Daily Staff Sales';
  }

  /** The day to open on, if not today. */
  set currBizDate(day: string) {
    // An empty day leaves bizDate at today.
    if (day) this.bizDate = day;
  }

  protected rowAmount({ amt }: ReportSales): number {
    return amt;
  }

  async gotoReportSalesDetail({ frId, toId, startDate, endDate }: ReportSales): Promise<void> {
    // The names change meaning here: a row's frId is the seller and its toId the selling company.
    // A row for 2020-12-31 passes that day as frDate and 2021-01-01 as toDate.
    const currProdTrans = { userId: frId, frId: toId, frDate: startDate, toDate: endDate };
    await this.navigation.modal('RelSalesData', { currProdTrans });
  }

  protected calculate(span: Span) {
    return this.isStage
      ? this.reportService.calculateRelSalesReportCustStaffSalesTotal(span)
      : this.reportService.calculateRelSalesReportDailyStaffSalesTotal(span);
  }

  protected list(range: DateRange) {
    // The chosen company filters the list only; calculate never gets it.
    const query = { ...range, toId: this.currEntId, ordering: ' reportSales.toName ASC ' };
    return this.isStage
      ? this.reportService.getRelSalesReportStaffSalesListForCust(query)
      : this.reportService.getRelSalesReportStaffSalesList(query);
  }
}
