import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { getDayFromDB } from '@app/core/util/data-converter';

/** The lines of a row for a batch's number and its expiry date, as far as it has them. */
@Component({
  selector: 'batch-facts',
  imports: [TranslatePipe],
  template: `
    @if (batch.batchRef) {
      <p>{{ 'Batch Number' | translate }}: {{ batch.batchRef }}</p>
    }
    @if (batch.date1) {
      <p>{{ 'Expired Date' | translate }}: {{ dayOf(batch.date1) }}</p>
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
  protected readonly dayOf = getDayFromDB;
}
