import { Component, Directive, inject } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { kit } from '@screens/shared/page/kit';

/** The invoices behind a row of a summary, the newest first. */
@Directive()
abstract class RowInvoices extends WholeListPage<Inv> {
  protected readonly invService = inject(InvService);
  /** The row's two parties, and the report's days. */
  currInv = new Inv();
  protected readonly day = ({ crtDate }: Inv) => getDisplayDayFromDB(crtDate);

  protected get query(): Inv {
    return { ...this.currInv, ordering: ' inv.crtDate DESC ' };
  }

  async gotoOrderDetail({ invId }: Inv): Promise<void> {
    await this.navigation.modal('InvDetail', { invId });
    await this.refresh();
  }
}

@Component({ selector: 'report-inv-data', imports: [kit], templateUrl: './report-inv-data.html' })
export class ReportInvData extends RowInvoices {
  protected fetch() {
    return this.invService.getInvListForReport(this.query);
  }
}

@Component({
  selector: 'report-inv-data-for-pay',
  imports: [kit],
  templateUrl: './report-inv-data.html',
})
export class ReportInvDataForPay extends RowInvoices {
  protected fetch() {
    return this.invService.getInvListForBalance(this.query);
  }
}
