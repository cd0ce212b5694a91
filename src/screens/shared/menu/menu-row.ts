import { Component, Input } from '@angular/core';
import { kit } from '../page/kit';

/** A row of a card that opens a screen or starts something: an icon and its text. */
@Component({
  selector: 'menu-row',
  imports: [kit],
  template: `
    <ion-item button [detail]="opensScreen">
      <ion-icon slot="start" [icon]="icon" color="primary" />
      <ion-label>{{ label | translate }}</ion-label>
    </ion-item>
  `,
})
export class MenuRow {
  @Input({ required: true }) label!: string;
  /** As imported from `ionicons/icons`; not its name. */
  @Input({ required: true }) icon!: string;
  @Input() opensScreen = true;
}
