/*
 * Draws a labelled, required Ionic input whose value belongs to the parent. The value comes in
 * through the inherited field, and each edit goes out through `valueChange`.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { FormField } from '@screens/shared/form/form-field';
import { TypingStart } from '@screens/shared/form/typing-start';

/**
 * A field of the sign-up and password forms. `autocomplete` lets the phone fill it in. The content
 * is shown at the end of the row.
 */
@Component({
  selector: 'account-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, IonInput, IonItem, TranslatePipe, TypingStart],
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
  /**
   * Also picks the keyboard: "one-time-code" asks for the numeric one, and other values leave the
   * choice to the input. The type is taken from `IonInput`, so only values it accepts will
   * compile.
   */
  @Input({ required: true }) autocomplete!: IonInput['autocomplete'];
  @Input() type: 'text' | 'email' | 'tel' | 'password' = 'text';
  /**
   * A translation key, which is looked up only if it is not empty.
   */
  @Input() placeholder = '';
}
