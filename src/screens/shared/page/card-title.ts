import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';

/** The title above a card, with the button that adds to the card or edits it. */
@Component({
  selector: 'card-title',
  imports: [IonButton, TranslatePipe],
  host: { class: 'card-title with-action' },
  template: `
    <h2>{{ heading | translate }}</h2>
    @if (actionText) {
      <ion-button
        fill="clear"
        size="small"
        [disabled]="disabled"
        [attr.aria-description]="heading | translate"
        (click)="act.emit()"
      >
        {{ actionText | translate }}
      </ion-button>
    }
  `,
})
export class CardTitle {
  @Input({ required: true }) heading!: string;
  /** Without one there is no button. */
  @Input({ required: true }) actionText?: string;
  @Input() disabled = false;
  @Output() readonly act = new EventEmitter<void>();
}
