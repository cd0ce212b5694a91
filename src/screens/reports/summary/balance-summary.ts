import { Directive } from '@angular/core';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportRange } from '../report-base';
import { PartnerSummary } from './partner-summary';

/** What was still to be paid at the end of a day. */
@Directive()
export abstract class BalanceSummary extends PartnerSummary {
  protected readonly amountOf = openAmount;

  protected override get range(): DateRange {
    return reportRange('', this.bizDate);
  }

  protected getCurrReportDateList() {
    return this.invService.getInvListForBalance(this.query());
  }

  changeCurrReportDate(): Promise<void> {
    return this.load();
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    return this.navigation.modal('ReportInvDataForPay', { currInv: this.query({ frId, toId }) });
  }
}
