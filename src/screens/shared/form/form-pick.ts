import { booleanAttribute, ChangeDetectionStrategy, Component, Input } from '@angular/core';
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
      <ion-label class="field-label" [class.required]="required">{{ label | translate }}</ion-label>
      <ion-label class="field-value">{{ value }}</ion-label>
    </ion-item>
  `,
})
export class FormPick {
  @Input({ required: true }) label!: string;
  @Input() value?: string;
  @Input({ transform: booleanAttribute }) required = false;
}
