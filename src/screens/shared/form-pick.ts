import { Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { TextPipe } from '@app/erp/util/pipes';

/** A line of a form whose value is chosen on another screen, which a tap opens. */
@Component({
  selector: 'form-pick',
  imports: [IonItem, IonLabel, TextPipe, TranslatePipe],
  template: `
    <ion-item button detail>
      <ion-label class="name">{{ label | translate }}</ion-label>
      <ion-label class="value">{{ text | text }}</ion-label>
    </ion-item>
  `,
  styles: `
    .name {
      flex: none;
      white-space: nowrap;
    }
    .value {
      text-align: end;
    }
  `,
})
export class FormPick {
  @Input({ required: true }) label!: string;
  @Input() text?: string;
}
