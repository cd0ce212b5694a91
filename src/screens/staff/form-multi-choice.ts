import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { FormField } from '@screens/shared/form/form-field';

/**
 * A line of a form on which several options are ticked: `value` holds their codes. The texts are
 * shown as they are given.
 */
@Component({
  selector: 'form-multi-choice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonItem, IonSelect, IonSelectOption, TranslatePipe],
  template: `
    <ion-item>
      <ion-select
        [multiple]="true"
        [cancelText]="'Cancel' | translate"
        [okText]="'OK' | translate"
        [value]="value"
        [disabled]="disabled"
        (ionChange)="valueChange.emit($event.detail.value)"
      >
        <span slot="label" class="field-label">{{ label | translate }}</span>
        @for (option of options; track option.code) {
          <ion-select-option [value]="option.code">{{ option.text }}</ion-select-option>
        }
      </ion-select>
    </ion-item>
  `,
})
export class FormMultiChoice<C> extends FormField<C[]> {
  @Input({ required: true }) options?: readonly { code: C; text?: string }[];
}
