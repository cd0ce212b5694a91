import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { FormsModule, NgModel } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { DecimalComma } from './decimal-comma';
import { NumberField } from './form-field';
import { TypingStart } from './typing-start';

/** A line of a form for a number, with what it counts. */
@Component({
  selector: 'form-number',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DecimalComma, FormsModule, IonInput, IonItem, TranslatePipe, TypingStart],
  template: `
    <ion-item>
      <ion-input
        #model="ngModel"
        type="number"
        inputmode="decimal"
        [label]="label | translate"
        [required]="required"
        [disabled]="disabled"
        [ngModel]="shown"
        (ngModelChange)="type(limit($event, model))"
      >
        @if (unit) {
          <span slot="end" class="quiet">{{ unit }}</span>
        }
      </ion-input>
    </ion-item>
  `,
})
export class FormNumber extends NumberField {
  @Input() unit?: string;
  /** A larger number is replaced by this one as it is typed. */
  @Input() max = Infinity;

  protected limit(typed: number | null, model: NgModel): number | null {
    if (typed === null || typed <= this.max) return typed;
    // The binding wouldn't rewrite the field if it held the largest number before.
    model.control.setValue(this.max, { emitViewToModelChange: false });
    return this.max;
  }
}
