import { Component, EventEmitter, Input, OnChanges, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';

/** A line of a form for an amount, with its currency. */
@Component({
  selector: 'form-money',
  imports: [FormsModule, IonInput, IonItem, TranslatePipe],
  template: `
    <ion-item>
      <ion-input
        type="number"
        inputmode="decimal"
        placeholder="0.00"
        [label]="label | translate"
        [ngModel]="shown"
        (ngModelChange)="type($event)"
      >
        <span slot="end" class="quiet">{{ curr }}</span>
      </ion-input>
    </ion-item>
  `,
  styles: `
    ion-input {
      text-align: end;
    }
  `,
})
export class FormMoney implements OnChanges {
  @Input({ required: true }) label!: string;
  @Input() curr?: string;
  @Input() value?: number;
  @Output() readonly valueChange = new EventEmitter<number>();
  protected shown: string | number | null = null;

  /** What the user types stays as it is; other amounts are written with their cents. */
  ngOnChanges(): void {
    if (Number(this.shown) !== this.value) this.shown = this.value ? written(this.value) : null;
  }

  protected type(typed: number | null): void {
    this.shown = typed;
    this.valueChange.emit(typed ?? 0);
  }
}

/** With two decimals, or more where the amount has them. */
function written(amount: number): string {
  const cents = amount.toFixed(2);
  return Number(cents) === amount ? cents : String(amount);
}
