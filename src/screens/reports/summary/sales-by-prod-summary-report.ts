/*
 * Adds up by product what the company sold; its own id goes into `frId`, because the company is
 * the issuing side of a sale.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { InvoiceLineSummary } from './invoice-line-summary';
import { SummaryList } from './summary-list';

@Component({
  selector: 'sales-by-prod-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class SalesByProdSummaryReport extends InvoiceLineSummary {
  protected readonly title = 'Sales by Product';
  protected readonly side = 'frId';
}
