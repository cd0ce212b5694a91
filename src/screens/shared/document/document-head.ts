import { booleanAttribute, Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { getDateTimeWithoutSecondFromDB, getDayFromDB } from '@app/core/util/data-converter';
import { MoneyPipe } from '@app/core/util/pipes';

/**
 * A document's partner, reference, date and amount. The content is its status badges; what is marked
 * `amount` stands in the amount's place.
 */
@Component({
  selector: 'document-head',
  imports: [MoneyPipe, TranslatePipe],
  template: `
    <div class="ends">
      <h2>{{ name }}</h2>
      @if (amount !== undefined) {
        <strong class="amount">
          @if (amountLabel) {
            <small>{{ amountLabel | translate }}</small>
          }
          {{ curr }} {{ amount | money }}
        </strong>
      }
      <ng-content select="[amount]" />
    </div>
    <div class="ends">
      <span class="quiet">
        {{ ref }}
        @if (date) {
          · <span class="amount">{{ shownDate }}</span>
        }
      </span>
      <ng-content />
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: 6px;
      padding: 16px;
      background: var(--card);
    }
    h2 {
      margin: 0;
      font-size: 1.25rem;
      font-weight: 700;
      overflow-wrap: anywhere;
    }
    /* The amount moves below a name that fills the line. */
    .ends > h2 {
      flex: 1 1 auto;
    }
    small {
      display: block;
      text-align: end;
      color: var(--quiet);
      font-weight: 400;
    }
    .ends > .quiet {
      flex: 1 1 auto;
      font-size: 0.875rem;
      overflow-wrap: anywhere;
    }
  `,
})
export class DocumentHead {
  /** The name of the customer or supplier. */
  @Input({ required: true }) name!: string;
  @Input({ required: true }) ref!: string;
  @Input() date?: string;
  @Input({ transform: booleanAttribute }) withTime = false;
  @Input() curr?: string;
  @Input() amount?: number;
  /** Says what the amount is. */
  @Input() amountLabel?: string;

  protected get shownDate(): string {
    return this.withTime ? getDateTimeWithoutSecondFromDB(this.date) : getDayFromDB(this.date);
  }
}
