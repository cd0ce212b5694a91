/*
 * Values the stock that remains of batches stored in the chosen period. The server returns the
 * company's active batches; qtyOf takes off what was used, and amountOf prices the rest.
 */
import { Component, inject } from '@angular/core';
import { cents } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { InvtService } from '@app/wms/service/invt-service';
import { reportKit } from '../report-kit';
import { ProductSummary } from './product-summary';
import { SummaryList } from './summary-list';

/** What is left today of the batches that were stored in a period. */
@Component({
  selector: 'invt-val-summary',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class InvtValSummary extends ProductSummary<InvtItm> {
  private readonly invtService = inject(InvtService);
  protected readonly title = 'Inventory Valuation';

  protected getCurrReportDateList() {
    return this.invtService.getInvtItmList({
      ...this.range,
      invtOwner: this.owner,
      stat: StatusParam.COMMON_ACTIVE,
      ordering: ' invtItm.storeDate DESC ',
    });
  }

  protected qtyOf({ qty = 0, qtyUse = 0 }: InvtItm): number {
    // A batch of 10 with 4 used has 6 left; a missing figure counts as 0.
    return quantity(qty - qtyUse);
  }

  /** Each batch is rounded by itself, as in the books. */
  protected amountOf(batch: InvtItm): number {
    // Two batches of 1 at 0.333 give 0.33 each, so 0.66 together and not 0.67. A batch without a
    // price is worth 0.
    return cents(this.qtyOf(batch) * (batch.price ?? 0));
  }
}
