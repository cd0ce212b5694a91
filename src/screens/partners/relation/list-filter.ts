/*
 * Offers the filters of a list in a select, and reports the code of the chosen one. The parent
 * passes the current code in and acts on `valueChange`; nothing is fetched here. The texts are
 * keys that the template translates.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';

/** One option of a list's filter. */
export interface Filter {
  /**
   * Identifies the option in the select, so the codes within one list have to differ.
   */
  code: number;
  text: string;
}

/** The filter select in a toolbar above a list. */
@Component({
  selector: 'list-filter',
  imports: [IonSelect, IonSelectOption, TranslatePipe],
  template: `
    <ion-select
      interface="action-sheet"
      [attr.aria-label]="'Filter' | translate"
      [interfaceOptions]="{ htmlAttributes: { 'aria-label': 'Filter' | translate } }"
      [cancelText]="'Cancel' | translate"
      [value]="value"
      (ionChange)="choose($event.detail.value)"
    >
      @for (filter of filters; track filter) {
        <ion-select-option [value]="filter.code">{{ filter.text | translate }}</ion-select-option>
      }
    </ion-select>
  `,
  styles: `
    ion-select {
      --highlight-height: 0;
      min-height: 44px;
      margin-inline-end: 12px;
      color: var(--ion-color-primary);
    }
  `,
})
export class ListFilter {
  @Input({ required: true }) filters!: readonly Filter[];
  @Input({ required: true }) value!: number;
  @Output() readonly valueChange = new EventEmitter<number>();

  protected choose(code: number): void {
    // Set before the event goes out, so that the select and its parent hold the same code while
    // the parent reacts.
    this.value = code;
    this.valueChange.emit(code);
  }
}
