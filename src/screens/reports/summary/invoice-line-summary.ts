/*
 * Adds up invoice lines by product for either sales or purchases. The side, given from outside,
 * decides under which key the own company goes into the query, and qtyOf and amountOf tell what
 * each line contributes.
 */
import { Component, inject } from '@angular/core';
import { TransItmInv } from '@app/fms/entity/trans-itm-inv';
import { InvService } from '@app/fms/service/inv-service';
import { Needed } from '@screens/base/navigation/params';
import { reportKit } from '../report-kit';
import { ProductSummary } from './product-summary';
import { SummaryList } from './summary-list';
import { OwnSide } from './summary-report-base';

/** What was invoiced in a period, without its tax. */
@Component({
  selector: 'invoice-line-summary',
  templateUrl: './period-summary.html',
  imports: [reportKit, SummaryList],
})
export class InvoiceLineSummary extends ProductSummary<TransItmInv> {
  private readonly invService = inject(InvService);
  title!: Needed<string>;
  side!: Needed<OwnSide>;

  protected getCurrReportDateList() {
    return this.invService.getTransItmInvListForReport({
      ...this.range,
      [this.side]: this.owner,
      ordering: ' transItm.invDate DESC ',
    });
  }

  protected qtyOf({ qty }: TransItmInv): number {
    return qty;
  }

  protected amountOf({ price, qty, invToCurrRate }: TransItmInv): number {
    // A missing or zero rate counts as 1. A price of 2, a quantity of 3 and a rate of 1.5 give 9;
    // nothing is rounded here.
    return price * qty * (invToCurrRate || 1);
  }
}
