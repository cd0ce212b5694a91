import { Directive } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { PartnerSummary } from './partner-summary';

/** What was invoiced in a period, with its tax. */
@Directive()
export abstract class InvoicedSummary extends PartnerSummary {
  protected readonly amountOf = ({ amt = 0 }: Inv) => amt;

  protected getCurrReportDateList() {
    return this.invService.getInvListForReport(this.query());
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    return this.navigation.modal('ReportInvData', { currInv: this.query({ frId, toId }) });
  }
}
