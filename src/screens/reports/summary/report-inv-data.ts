import { Component, inject } from '@angular/core';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';

/** The invoices behind a row of a summary, the newest first. */
@Component({ selector: 'report-inv-data', imports: [kit], templateUrl: './report-inv-data.html' })
export class ReportInvData extends WholeListPage<Inv> {
  private readonly invService = inject(InvService);
  /** The row's two parties, and the report's days. */
  currInv!: Needed<Inv>;
  /** Whether only those are listed that were still to be paid. */
  forPay = false;
  protected readonly day = ({ crtDate }: Inv) => getDisplayDayFromDB(crtDate);

  protected fetch() {
    const query = { ...this.currInv, ordering: ' inv.crtDate DESC ' };
    return this.forPay
      ? this.invService.getInvListForBalance(query)
      : this.invService.getInvListForReport(query);
  }

  async gotoOrderDetail({ invId }: Inv): Promise<void> {
    await this.navigation.modal('InvDetail', { invId });
    await this.refresh();
  }
}
