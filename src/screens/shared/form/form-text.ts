import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { FormField } from './form-field';
import { TypingStart } from './typing-start';

/** A line of a form for a short text, or for a day, which records keep as one ("YYYY-MM-DD"). */
@Component({
  selector: 'form-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, IonInput, IonItem, TranslatePipe, TypingStart],
  template: `
    <ion-item>
      <ion-input
        [type]="type"
        [labelPlacement]="type === 'datetime-local' ? 'stacked' : 'start'"
        [autocomplete]="type === 'password' ? 'new-password' : 'off'"
        [min]="min"
        [max]="max"
        [step]="step"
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
  @Input() type:
    'text' | 'email' | 'tel' | 'password' | 'date' | 'month' | 'time' | 'datetime-local' = 'text';
  /** The earliest and the latest day that a date field offers. */
  @Input() min?: string;
  @Input() max?: string;
  /** The seconds between the times that a time field offers. */
  @Input() step?: string;
}
