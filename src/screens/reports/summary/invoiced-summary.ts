/*
 * Sums up invoices of a period by customer or supplier, using the full amount whether paid or not.
 * A row opens its invoices for the same days.
 */
import { Component } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { reportKit } from '../report-kit';
import { PartnerSummary } from './partner-summary';
import { SummaryList } from './summary-list';

/** What was invoiced to customers or by suppliers in a period, with its tax. */
@Component({
  selector: 'invoiced-summary',
  templateUrl: './period-summary.html',
  imports: [reportKit, SummaryList],
})
export class InvoicedSummary extends PartnerSummary {
  /**
   * An undefined amount counts as 0, which keeps the sum from becoming NaN.
   */
  protected readonly amountOf = ({ amt = 0 }: Inv) => amt;

  protected getCurrReportDateList() {
    return this.invService.getInvListForReport(this.query());
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    return this.navigation.modal('ReportInvData', { currInv: this.query({ frId, toId }) });
  }
}
