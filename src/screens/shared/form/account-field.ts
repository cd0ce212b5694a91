import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { FormField } from './form-field';

/**
 * A line of a form that the user sends off to get an account, or back into it. The phone can fill
 * it in: `autocomplete` says what belongs there. What stands inside is shown at its end.
 */
@Component({
  selector: 'account-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, IonInput, IonItem, TranslatePipe],
  template: `
    <ion-item>
      <ion-input
        required
        labelPlacement="stacked"
        [type]="type"
        [inputmode]="autocomplete === 'one-time-code' ? 'numeric' : undefined"
        [autocomplete]="autocomplete"
        [label]="label | translate"
        [placeholder]="placeholder && (placeholder | translate)"
        [disabled]="disabled"
        [ngModel]="value"
        (ngModelChange)="valueChange.emit($event)"
      />
      <ng-content />
    </ion-item>
  `,
})
export class AccountField extends FormField<string> {
  @Input({ required: true }) autocomplete!: IonInput['autocomplete'];
  @Input() type: 'text' | 'email' | 'tel' | 'password' = 'text';
  @Input() placeholder = '';
}
