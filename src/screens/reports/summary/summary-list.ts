/*
 * Draws the rows of whichever summary is handed over as `screen`, with its loader and its tap
 * handler. A screen without `gotoReportDetail` gets disabled rows, and the optional call then does
 * nothing.
 */
import { Component, Input } from '@angular/core';
import { reportKit } from '../report-kit';
import { SummaryReportBase } from './summary-report-base';

/** The rows of a summary. */
@Component({
  selector: 'summary-list',
  imports: [reportKit],
  template: `
    <record-list [loader]="screen.loader">
      <amount-row
        *row="screen.loader; let row"
        [amount]="row.amount"
        [disabled]="!screen.gotoReportDetail"
        (act)="screen.gotoReportDetail?.(row.record)"
      >
        <h3>{{ row.name }}</h3>
        @if (row.detail) {
          <p>{{ row.detail }}</p>
        }
      </amount-row>
    </record-list>
  `,
})
export class SummaryList<T> {
  @Input({ required: true }) screen!: SummaryReportBase<T>;
}
