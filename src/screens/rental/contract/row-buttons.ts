/*
 * Draws a button for each option in the order given and passes the row to the option's run when it
 * is pressed. It keeps no state and leaves the outcome to the option.
 */
import { Component, Input } from '@angular/core';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';

/** The options of a row, as small buttons below it. */
@Component({
  selector: 'row-buttons',
  imports: [kit],
  template: `
    @for (option of options; track option) {
      <ion-button fill="clear" size="small" [color]="option.color" (click)="option.run(of)">
        {{ option.text | translate }}
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: flex-end;
      margin: -8px 6px 0;
    }
    ion-button {
      margin: 0;
      font-size: 0.875rem;
    }
  `,
})
export class RowButtons<T> {
  /**
   * T ties the two inputs together: the options must accept the type of row given here.
   */
  @Input({ required: true }) of!: T;
  @Input({ required: true }) options!: readonly RowOption<T>[];
}
