/*
 * Reports sales and receipts per company, by day or, with `isStage`, for a period. The flag picks
 * the title and a matching pair of requests, one to calculate and one to list. A row leads on to
 * the sales behind it.
 */
import { Component } from '@angular/core';
import { cents, sumOf } from '@app/core/entity/money';
import { ReportTotal } from '@app/rms/entity/report-total';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportKit } from '../report-kit';
import { RelReportBar } from './rel-report-bar';
import { RelReportBase, Span } from './rel-report-base';

/** What each related company sold and received on one day or in a period. */
@Component({
  selector: 'rel-receiving-report',
  imports: [reportKit, RelReportBar],
  templateUrl: './rel-receiving-report.html',
})
export class RelReceivingReport extends RelReportBase<ReportTotal> {
  protected get title(): string {
    return this.isStage ? 'Stage Sales' : 'Daily Sales';
  }

  protected get salesTotal(): number {
    // Before there are rows it sums an empty list. The result is rounded to cents after adding.
    return cents(sumOf(this.rows ?? [], ({ mny1 }) => mny1));
  }

  /**
   * A different field from the `mny1` that `salesTotal` adds up.
   */
  protected rowAmount({ mny }: ReportTotal): number {
    return mny;
  }

  async gotoReportTotalDetail({ reportOwner, startDate, endDate }: ReportTotal): Promise<void> {
    // The owner and the dates come from the row, not from the page's filter, and are renamed to
    // what the sales screen takes.
    const currProdTrans = { frId: reportOwner, frDate: startDate, toDate: endDate };
    await this.navigation.modal('RelSalesData', { currProdTrans });
  }

  protected calculate(span: Span) {
    return this.isStage
      ? this.reportService.calculateRelSalesReportCustReportTotalWithSales(span)
      : this.reportService.calculateRelSalesReportDailyReportTotalWithSales(span);
  }

  protected list(range: DateRange) {
    // The range is spread first, so the owner and the order set here win over fields of the same
    // name.
    const query = {
      ...range,
      reportOwner: this.currEntId,
      ordering: ' reportTotal.ownerName ASC ',
    };
    return this.isStage
      ? this.reportService.getRelSalesReportTotalListForCust(query)
      : this.reportService.getRelSalesReceivingTotalList(query);
  }
}
