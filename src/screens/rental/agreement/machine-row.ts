/*
 * Shows one machine line and tells its parent when it is tapped; it changes nothing itself.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { priceText } from '@app/core/entity/money';
import { MachineLine } from '@app/oas/entity/machine-line';
import { kit } from '@screens/shared/page/kit';

/** A machine line: how many, their rent, and the free pages with the price of further ones. */
@Component({
  selector: 'machine-row',
  imports: [kit],
  template: `
    @let unit = withUnit ? ('Dollar/Piece' | translate) : '';
    <ion-item [button]="!readonly" [detail]="false" (click)="readonly || edit.emit()">
      <ion-label>
        <div class="ends">
          <h3>{{ line.prodName }}</h3>
          <strong class="amount">× {{ line.qtyProd }}</strong>
        </div>
        <div class="ends">
          <p>{{ 'Rental Fee' | translate }}:</p>
          <p class="amount">{{ line.mnyRent | money }}</p>
        </div>
        <div class="ends">
          <p>{{ 'A4 B/W' | translate }}: {{ line.qtyBlack }}</p>
          <p class="amount">{{ priceText(line.mnyOverBlack) }} {{ unit }}</p>
        </div>
        <div class="ends">
          <p>{{ 'A4 Color' | translate }}: {{ line.qtyColor }}</p>
          <p class="amount">{{ priceText(line.mnyOverColor) }} {{ unit }}</p>
        </div>
      </ion-label>
    </ion-item>
  `,
})
export class MachineRow {
  /**
   * The free pages come from `qtyBlack` and `qtyColor`, and the price of a further page from
   * `mnyOverBlack` or `mnyOverColor` beside them.
   */
  @Input({ required: true }) line!: MachineLine;
  /** Says after the prices of further pages what they are for. */
  @Input({ required: true }) withUnit!: boolean;
  /**
   * Turns off both the button look of the row and the event, so a tap on a read-only row does
   * nothing.
   */
  @Input({ required: true }) readonly!: boolean;
  /**
   * Carries no value: the parent that bound `line` knows which one was tapped.
   */
  @Output() readonly edit = new EventEmitter<void>();
  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly priceText = priceText;
}
