/*
 * Adds up by product what the company bought; its own id goes into `toId`, because the company is
 * the receiving side of a purchase.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { InvoiceLineSummary } from './invoice-line-summary';
import { SummaryList } from './summary-list';

@Component({
  selector: 'purchase-by-prod-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class PurchaseByProdSummaryReport extends InvoiceLineSummary {
  protected readonly title = 'Purchase by Product';
  protected readonly side = 'toId';
}
