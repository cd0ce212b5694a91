/*
 * Draws the sections of a statement as cards, each with an optional heading and its rows. A
 * heading with `cust` set shows its name without an amount. A tap only emits the row, and the
 * parent decides where it leads. While nobody listens to `tapped`, the rows are disabled.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { StatementSection } from '@app/fms/entity/statement';
import { Stmt } from '@app/fms/entity/stmt';
import { AmountRow } from '@screens/shared/report/amount-row';

/** A card for each section of a statement. Its rows can be tapped if `tapped` is bound. */
@Component({
  selector: 'statement-list',
  imports: [AmountRow],
  template: `
    @for (section of sections; track $index) {
      <div class="card">
        @if (section.heading; as heading) {
          <amount-row heading [amount]="heading.cust ? undefined : heading.mny">
            {{ heading.name }}
          </amount-row>
        }
        @for (row of section.rows; track $index) {
          <amount-row [amount]="row.mny" [disabled]="!tapped.observed" (act)="tapped.emit(row)">
            {{ row.name }}
          </amount-row>
        }
      </div>
    }
  `,
})
export class StatementList {
  /**
   * While this is undefined, no card is drawn.
   */
  @Input({ required: true }) sections?: StatementSection[];
  @Output() readonly tapped = new EventEmitter<Stmt>();
}
