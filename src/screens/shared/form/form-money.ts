/*
 * Shows an amount in a number field with its currency at the end. `NumberField` keeps what is
 * typed and emits it; this class only decides how an amount that was set from outside is written.
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { DecimalComma } from './decimal-comma';
import { NumberField } from './form-field';
import { TypingStart } from './typing-start';

/** A line of a form for an amount, with its currency. */
@Component({
  selector: 'form-money',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DecimalComma, FormsModule, IonInput, IonItem, TranslatePipe, TypingStart],
  template: `
    <ion-item>
      <ion-input
        type="number"
        inputmode="decimal"
        placeholder="0.00"
        [label]="label | translate"
        [required]="required"
        [disabled]="disabled"
        [ngModel]="shown"
        (ngModelChange)="type($event)"
      >
        <span slot="end" class="quiet">{{ curr }}</span>
      </ion-input>
    </ion-item>
  `,
})
export class FormMoney extends NumberField {
  @Input() curr?: string;

  /** With two decimals, or more where the amount has them. */
  protected override format(amount?: number): string | null {
    // Zero and undefined both leave the field empty, so that the placeholder shows.
    if (!amount) return null;
    const cents = amount.toFixed(2);
    // 12.5 becomes "12.50", which reads back as the same number and is kept. 1.234 would become
    // "1.23", a different number, so it is written out in full.
    return Number(cents) === amount ? cents : String(amount);
  }
}
