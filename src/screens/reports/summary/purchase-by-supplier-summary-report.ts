/*
 * Adds up purchases by supplier; the company is the receiver here, so `side` is `toId`, and the
 * other party is the supplier.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { InvoicedSummary } from './invoiced-summary';
import { SummaryList } from './summary-list';

@Component({
  selector: 'purchase-by-supplier-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class PurchaseBySupplierSummaryReport extends InvoicedSummary {
  protected readonly title = 'Purchase by Supplier';
  protected readonly side = 'toId';
}
