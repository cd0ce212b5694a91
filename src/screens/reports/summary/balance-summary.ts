/*
 * Sums up what is unpaid for each customer or supplier at the end of bizDate. The inherited query
 * combines the range given here with the own company, and openAmount says what counts of an
 * invoice.
 */
import { Component } from '@angular/core';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportRange } from '../report-base';
import { reportKit } from '../report-kit';
import { PartnerSummary } from './partner-summary';
import { SummaryList } from './summary-list';

/** What was still to be paid at the end of a day. */
@Component({
  selector: 'balance-summary',
  templateUrl: './balance-summary.html',
  imports: [reportKit, SummaryList],
  styles: `
    summary-list {
      --amount-color: var(--tone-waiting);
    }
  `,
})
export class BalanceSummary extends PartnerSummary {
  protected readonly amountOf = openAmount;

  protected override get range(): DateRange {
    // The chosen day itself counts: for 2020-12-31 toDate is 2021-01-01.
    return reportRange('', this.bizDate);
  }

  protected getCurrReportDateList() {
    return this.invService.getInvListForBalance(this.query());
  }

  changeCurrReportDate(): Promise<void> {
    return this.load();
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    // Both parties of the row replace the default of the own company alone, while the days stay
    // the same.
    return this.navigation.modal('ReportInvDataForPay', { currInv: this.query({ frId, toId }) });
  }
}
