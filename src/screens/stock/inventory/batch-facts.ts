import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IsoDayPipe } from '@app/core/util/pipes';

/** The lines of a row for a batch's number and its expiry date, as far as it has them. */
@Component({
  selector: 'batch-facts',
  imports: [IsoDayPipe, TranslatePipe],
  template: `
    @if (batch.batchRef) {
      <p>{{ 'Batch Number' | translate }}: {{ batch.batchRef }}</p>
    }
    @if (batch.date1) {
      <p>{{ 'Expired Date' | translate }}: {{ batch.date1 | isoDay }}</p>
    }
  `,
  styles: `
    p {
      margin: 0 0 2px;
    }
  `,
})
export class BatchFacts {
  @Input({ required: true }) batch!: { batchRef: string; date1: string };
}
