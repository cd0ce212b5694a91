/*
 * Draws a round button over the content, centred by `left: 50%` and a shift of half its own width,
 * 12px above the safe area. The `fixed` slot keeps it in place while the content scrolls. It has
 * no output: a parent listens for the click that bubbles out of it.
 */
import { Component } from '@angular/core';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { add } from 'ionicons/icons';

/** The round button that floats over the foot of a list. */
@Component({
  selector: 'add-button',
  imports: [IonFabButton, IonIcon, TranslatePipe],
  host: { slot: 'fixed' },
  template: `
    <ion-fab-button [attr.aria-label]="'Add' | translate">
      <ion-icon aria-hidden="true" [icon]="icons.add" />
    </ion-fab-button>
  `,
  styles: `
    :host {
      bottom: calc(12px + var(--ion-safe-area-bottom, 0px));
      left: 50%;
      z-index: 999;
      translate: -50%;
    }
  `,
})
export class AddButton {
  protected readonly icons = { add };
}
