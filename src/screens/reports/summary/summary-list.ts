import { Component, Input } from '@angular/core';
import { kit } from '@screens/shared/page/kit';
import { AmountRow } from '@screens/shared/report/amount-row';
import { SummaryReport } from './summary-report';

/** The rows of a summary. */
@Component({
  selector: 'summary-list',
  imports: [kit, AmountRow],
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
  @Input({ required: true }) screen!: SummaryReport<T>;
}
