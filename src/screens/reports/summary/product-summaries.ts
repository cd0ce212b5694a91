/*
 * Turns invoice lines or stock batches into one row for each product. ProductSummary groups and
 * adds up, and asks its subclasses through qtyOf and amountOf what a record contributes.
 * InvoiceLineSummary serves sales and purchases, which differ in title and side, while
 * InvtValSummary reads the stock and needs no side.
 */
import { Component, Directive, inject } from '@angular/core';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { TransItmInv } from '@app/fms/entity/trans-itm-inv';
import { InvService } from '@app/fms/service/inv-service';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { InvtService } from '@app/wms/service/invt-service';
import { reportKit } from '../report-kit';
import { SummaryList } from './summary-list';
import { OwnSide, SummaryReportBase, SummaryRow } from './summary-report-base';

/** Quantities and their values, added up for each product. */
@Directive()
abstract class ProductSummary<T extends TransItmInv | InvtItm> extends SummaryReportBase<T> {
  protected abstract qtyOf(record: T): number;
  /** In the company's currency. */
  protected abstract amountOf(record: T): number;

  protected processReportData(records: T[]): SummaryRow<T>[] {
    // Groups by prodId, so products that share a name stay separate; the name comes from the
    // group's first record. Amounts are rounded after adding: lines of 0.666 and 0.333 give 1.00,
    // where rounding each first would also need amountOf to do it.
    return [...groupBy(records, ({ prodId }) => prodId).values()].map((group) => ({
      record: group[0],
      name: group[0].prodName,
      detail: String(quantity(sumOf(group, (record) => this.qtyOf(record)))),
      amount: cents(sumOf(group, (record) => this.amountOf(record))),
    }));
  }
}

/** What was invoiced in a period, without its tax. */
@Directive()
abstract class InvoiceLineSummary extends ProductSummary<TransItmInv> {
  private readonly invService = inject(InvService);
  protected abstract readonly side: OwnSide;

  protected getCurrReportDateList() {
    // The computed key sends the own company as frId for sales and as toId for purchases.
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
    // Left unrounded, since processReportData rounds the product's sum. A missing or zero rate
    // counts as 1.
    return price * qty * (invToCurrRate || 1);
  }
}

@Component({
  selector: 'sales-by-prod-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class SalesByProdSummaryReport extends InvoiceLineSummary {
  protected readonly title = 'Sales by Product';
  protected readonly side = 'frId';
}

@Component({
  selector: 'purchase-by-prod-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class PurchaseByProdSummaryReport extends InvoiceLineSummary {
  protected readonly title = 'Purchase by Product';
  protected readonly side = 'toId';
}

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
    // The range limits the day of storing, not the day of use, so stock stored before the period
    // is left out even if it is still there.
    return this.invtService.getInvtItmList({
      ...this.range,
      invtOwner: this.owner,
      stat: StatusParam.COMMON_ACTIVE,
      ordering: ' invtItm.storeDate DESC ',
    });
  }

  protected qtyOf({ qty = 0, qtyUse = 0 }: InvtItm): number {
    // What is left and not what was stored: 10 with 4 used gives 6.
    return quantity(qty - qtyUse);
  }

  /** Each batch is rounded by itself, as in the books. */
  protected amountOf(batch: InvtItm): number {
    // Rounded already here, unlike an invoice line: two batches of 1 at 0.333 add up to 0.66 and
    // not 0.67. A missing price counts as 0.
    return cents(this.qtyOf(batch) * (batch.price ?? 0));
  }
}
