/*
 * Wraps an Ionic button around a single icon. It declares no output of its own: a click inside
 * bubbles up to the host element, where a parent binds `(click)`, as ActionMenu does. Under OnPush
 * a new input value redraws it, and the translate pipe asks for a redraw when the language
 * changes.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';

/** An icon-only button. Its label is for screen readers. */
@Component({
  selector: 'icon-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    <ion-button fill="clear" [color]="color" [attr.aria-label]="label | translate">
      <ion-icon slot="icon-only" aria-hidden="true" [icon]="icon" />
    </ion-button>
  `,
  styles: `
    ion-button {
      --padding-start: 0;
      --padding-end: 0;
      margin: 0;
    }
    ion-icon {
      font-size: 24px;
    }
    /* At the end of a row the icon lines up with the values above it. */
    :host([slot='end']) {
      margin-inline: 10px -10px;
    }
  `,
})
export class IconButton {
  /** As imported from `ionicons/icons`; not its name. */
  @Input({ required: true }) icon!: string;
  /**
   * Pass the untranslated text, since the template translates it.
   */
  @Input({ required: true }) label!: string;
  @Input() color?: 'danger';
}
