/*
 * Sets up the balance summary for customers: with side frId, the own company is the one that
 * invoiced.
 */
import { Component } from '@angular/core';
import { reportKit } from '../report-kit';
import { BalanceSummary } from './balance-summary';
import { SummaryList } from './summary-list';

@Component({
  selector: 'cust-balance-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './balance-summary.html',
})
export class CustBalanceSummaryReport extends BalanceSummary {
  protected readonly title = 'Customer Balance';
  protected readonly side = 'frId';
}
