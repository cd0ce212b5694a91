import { Component, EventEmitter, Input, Output } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { kit } from '@screens/shared/page/kit';
import { RelList } from './rel-list';

/** A total of a relation with its label. */
export interface RelTotal {
  field: { [F in keyof Rel]-?: Rel[F] extends number ? F : never }[keyof Rel];
  text: string;
}

/** The outstanding amounts between two companies. */
export const openTotals: RelTotal[] = [
  { field: 'invTotPending', text: 'Pending Invoice' },
  { field: 'invTotPendingPaid', text: 'Pending Paid' },
  { field: 'invTotDue', text: 'Due Paid' },
];

/** A relation's totals in its seller's words. */
export const receivedTotals: RelTotal[] = [
  { field: 'quotationTotLatestMon', text: '30 Days Quotation' },
  { field: 'invTotPending', text: 'Pending Invoice' },
  { field: 'invTotPendingPaid', text: 'Pending Received' },
  { field: 'invTotDue', text: 'Due to Received' },
  { field: 'mnyTransTotLatestMon', text: '30 Days Received' },
];

/** The same in its buyer's words, which China mode uses for the seller too. */
export const paidTotals: RelTotal[] = [
  { field: 'quotationTotLatestMon', text: '30 Days Quotation' },
  ...openTotals,
  { field: 'mnyTransTotLatestMon', text: '30 Days Paid' },
];

/** The companies of a list of relations, each with those of its totals that are above 0. */
@Component({
  selector: 'rel-rows',
  imports: [kit],
  template: `
    <record-list
      [loader]="list.loader"
      [options]="list.options"
      [groupBy]="list.initial"
      [headingOf]="capital"
    >
      <ion-item *row="list.loader; let rel" button [detail]="false" (click)="chosen.emit(rel)">
        <ion-label>
          <h3>{{ rel[list.other.name] }}</h3>
          @for (total of totals; track total) {
            @if (rel[total.field] > 0) {
              <p class="total" [class.due]="total.field === 'invTotDue'">
                {{ total.text | translate }}
                <span class="amount">{{ rel[total.field] | money }}</span>
              </p>
            }
          }
        </ion-label>
      </ion-item>
    </record-list>
  `,
  styles: `
    .total {
      display: flex;
      align-items: baseline;
      justify-content: space-between;
      gap: 12px;
    }
    .due .amount {
      color: var(--ion-color-danger);
    }
  `,
})
export class RelRows {
  @Input({ required: true }) list!: RelList;
  @Input() totals = openTotals;
  @Output() readonly chosen = new EventEmitter<Rel>();
  protected readonly capital = (initial: string) => initial.toUpperCase();
}
