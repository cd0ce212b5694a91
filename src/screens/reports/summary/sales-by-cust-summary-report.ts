/*
 * Adds up sales by customer; the company issues these invoices, so `side` is `frId`, and the other
 * party is the customer.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { InvoicedSummary } from './invoiced-summary';
import { SummaryList } from './summary-list';

@Component({
  selector: 'sales-by-cust-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class SalesByCustSummaryReport extends InvoicedSummary {
  protected readonly title = 'Sales by Customer';
  protected readonly side = 'frId';
}
