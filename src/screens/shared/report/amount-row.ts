import { booleanAttribute, Component, EventEmitter, Input, Output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { MoneyPipe } from '@app/core/util/pipes';

/** A row of a report: its content, and an amount if it has one. It can be tapped if `act` is bound. */
@Component({
  selector: 'amount-row',
  imports: [IonItem, IonLabel, MoneyPipe],
  template: `
    <ion-item [class.heading]="heading" [button]="isButton" [detail]="false" (click)="tap()">
      <ion-label><ng-content /></ion-label>
      @if (amount !== undefined) {
        <span slot="end" class="amount">{{ mark }}{{ amount | money }}</span>
      }
    </ion-item>
  `,
  styles: `
    ion-item {
      --min-height: var(--target);
      font-size: var(--label-size);
    }
    ion-label {
      overflow-wrap: anywhere;
    }
    .amount {
      margin-inline-start: 12px;
      color: var(--amount-color, inherit);
      font-weight: 600;
    }
    .heading {
      --background: var(--band);
      --inner-border-width: 0;
      font-weight: 700;
    }
    .heading .amount {
      font-weight: inherit;
    }
  `,
})
export class AmountRow {
  @Input({ required: true }) amount?: number;
  /** Stands directly before the amount. */
  @Input() mark = '';
  /** It heads the rows below it. */
  @Input({ transform: booleanAttribute }) heading = false;
  @Input() disabled = false;
  @Output() readonly act = new EventEmitter<void>();

  protected get isButton(): boolean {
    return this.act.observed && !this.disabled;
  }

  protected tap(): void {
    if (this.isButton) this.act.emit();
  }
}
