/*
 * Takes goods out of a warehouse's stock record by hand, posting the same parameters as an
 * addition but to the service's decrease call.
 */
import { Component } from '@angular/core';
import { Invt } from '@app/wms/entity/invt';
import { DECREASE, stockChangeKit, WarehouseStockChange } from './stock-change';

@Component({
  selector: 'invt-decrease-for-wh',
  templateUrl: './stock-change.html',
  imports: [stockChangeKit],
})
export class InvtDecreaseForWH extends WarehouseStockChange {
  protected readonly wording = DECREASE;

  protected write(invt: Invt) {
    return this.invtService.decreaseInvtWarehouseQty(this.paramsFor(invt));
  }
}
