/*
 * Shows what is still owed to each supplier; the company is the receiver of these invoices, so its
 * own id goes into `toId`.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { BalanceSummary } from './balance-summary';
import { SummaryList } from './summary-list';

@Component({
  selector: 'supplier-balance-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './balance-summary.html',
})
export class SupplierBalanceSummaryReport extends BalanceSummary {
  protected readonly title = 'Supplier Balance';
  protected readonly side = 'toId';
}
