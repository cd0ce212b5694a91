import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';

/** A line of a form whose value is chosen on another screen, which a tap opens. */
@Component({
  selector: 'form-pick',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonItem, IonLabel, TranslatePipe],
  template: `
    <ion-item button detail>
      <ion-label class="name">{{ label | translate }}</ion-label>
      <ion-label class="value">{{ value }}</ion-label>
    </ion-item>
  `,
  styles: `
    .name {
      flex: none;
      width: max-content;
      max-width: 152px;
      white-space: normal;
    }
    .value {
      text-align: end;
    }
  `,
})
export class FormPick {
  @Input({ required: true }) label!: string;
  @Input() value?: string;
}
