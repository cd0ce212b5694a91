import { ChangeDetectionStrategy, Component, Directive, Input } from '@angular/core';
import { AbstractControl, FormsModule, NG_VALIDATORS, Validator } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckedType, problemOf } from '@app/core/entity/field-checks';
import { today } from '@app/core/entity/today';
import { FormField } from './form-field';
import { TypingStart } from './typing-start';

/** Marks a field as invalid if it can't hold what was typed. It shows its error once it is left. */
@Directive({
  selector: 'ion-input[holds]',
  providers: [{ provide: NG_VALIDATORS, useExisting: CheckedInput, multi: true }],
})
export class CheckedInput implements Validator {
  @Input() holds?: string;

  validate({ value }: AbstractControl<string | undefined>) {
    const problem = problemOf(this.holds, value);
    return problem ? { problem } : null;
  }
}

/** A line of a form for a short text, or for a day, which records keep as one ("YYYY-MM-DD"). */
@Component({
  selector: 'form-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CheckedInput, FormsModule, IonInput, IonItem, TranslatePipe, TypingStart],
  template: `
    <ion-item>
      <ion-input
        [type]="type === 'pastDay' ? 'date' : type"
        [holds]="type"
        [inputmode]="inputmode"
        [errorText]="problem && (problem | translate)"
        [labelPlacement]="type === 'datetime-local' ? 'stacked' : 'start'"
        [autocomplete]="type === 'password' ? 'new-password' : 'off'"
        [min]="min"
        [max]="type === 'pastDay' ? today() : max"
        [label]="label | translate"
        [required]="required"
        [disabled]="disabled"
        [ngModel]="value"
        (ngModelChange)="valueChange.emit($event)"
      />
    </ion-item>
  `,
})
export class FormText extends FormField<string> {
  @Input() type: CheckedType | 'text' | 'password' | 'date' | 'month' | 'time' | 'datetime-local' =
    'text';
  /** The earliest and the latest day that a date field offers. */
  @Input() min?: string;
  @Input() max?: string;
  /** The phone's keyboard, where it isn't that of the type. */
  @Input() inputmode?: IonInput['inputmode'];
  protected readonly today = today;

  protected get problem(): string | undefined {
    return problemOf(this.type, this.value);
  }
}
