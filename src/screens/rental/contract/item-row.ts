/*
 * Shows a product or device and reports a tap to its parent.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { kit } from '@screens/shared/page/kit';

/** A product of a contract, or an installed device under its site. */
@Component({
  selector: 'item-row',
  imports: [kit],
  template: `
    <ion-item lines="none" [button]="!readonly" [detail]="false" (click)="readonly || edit.emit()">
      <ion-label>
        @if (item.contactAddrVal || item.contactName) {
          <p>{{ item.contactAddrVal }}</p>
          <p>{{ item.contactName }}</p>
        }
        <div class="ends">
          <h3>{{ item.prodName }}</h3>
          <strong class="amount">× {{ item.qtyProd }}</strong>
        </div>
        <p>{{ item.prodBrand }}</p>
        <p>{{ item.prodModel }}</p>
      </ion-label>
    </ion-item>
  `,
})
export class ItemRow {
  /**
   * The device type serves for products too: with neither `contactAddrVal` nor `contactName` set,
   * the lines of the site are left out.
   */
  @Input({ required: true }) item!: RentalContractInstallItm;
  /**
   * When true, the row is no button and a tap emits nothing.
   */
  @Input({ required: true }) readonly!: boolean;
  /**
   * Emits no value, so the parent passes its own row to the handler, as in `edit(device)`.
   */
  @Output() readonly edit = new EventEmitter<void>();
}
