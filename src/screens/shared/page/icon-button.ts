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
    <ion-button fill="clear" [attr.aria-label]="label | translate">
      <ion-icon slot="icon-only" [name]="icon" />
    </ion-button>
  `,
})
export class IconButton {
  @Input({ required: true }) icon!: string;
  @Input({ required: true }) label!: string;
}
