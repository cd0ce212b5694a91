/*
 * Lists labelled amounts in two columns, in the order they are given. Each text is translated and
 * each amount goes through the money pipe. Nothing is added up here: the caller hands over
 * finished sums.
 */
import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MoneyPipe } from '@app/core/util/pipes';

export interface Total {
  text: string;
  amount: number;
}

/** The sums under a document's lines. The last one stands out, unless the list is `plain`. */
@Component({
  selector: 'total-list',
  imports: [MoneyPipe, TranslatePipe],
  template: `
    <dl>
      @for (total of totals; track total.text) {
        <dt>{{ total.text | translate }}</dt>
        <dd class="amount">{{ total.amount | money }}</dd>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      align-items: baseline;
      gap: 4px 16px;
      margin: 0;
      padding: 12px 16px;
      color: var(--quiet);
      font-size: 0.875rem;
    }
    dt {
      overflow-wrap: anywhere;
    }
    dd {
      margin: 0;
      text-align: end;
    }
    :host(:not(.plain)) :is(dt, dd):last-of-type {
      color: var(--ink);
      font-size: 1rem;
      font-weight: 700;
    }
  `,
})
export class TotalList {
  @Input({ required: true }) totals!: readonly Total[];
}
