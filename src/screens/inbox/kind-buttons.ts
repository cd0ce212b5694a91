/*
 * Draws the given kinds as wrapping buttons and hands the code of the tapped one to the parent.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';

/** One button for each kind of document. */
@Component({
  selector: 'kind-buttons',
  imports: [IonButton, TranslatePipe],
  template: `
    @for (kind of kinds; track kind.code) {
      <ion-button fill="outline" (click)="selected.emit(kind.code)">
        {{ kind.text | translate }}
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 4px;
      padding: 12px;
    }
    ion-button {
      --border-radius: 12px;
      flex: auto;
    }
  `,
})
export class KindButtons {
  /**
   * The codes must differ from each other, as the loop tracks the buttons by them.
   */
  @Input({ required: true }) kinds!: { code: number; text: string }[];
  /**
   * Emits 0 too when 'All' is tapped, so a listener must not take 0 for no choice.
   */
  @Output() readonly selected = new EventEmitter<number>();
}
