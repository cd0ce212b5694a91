/*
 * Adds goods to a warehouse's stock record by hand. The base class loads the record and gathers
 * the parameters, including the storage space.
 */
import { Component } from '@angular/core';
import { Invt } from '@app/wms/entity/invt';
import { ADD, stockChangeKit, WarehouseStockChange } from './stock-change';

@Component({
  selector: 'invt-add-for-wh',
  templateUrl: './stock-change.html',
  imports: [stockChangeKit],
})
export class InvtAddForWH extends WarehouseStockChange {
  protected readonly wording = ADD;

  protected write(invt: Invt) {
    return this.invtService.addInvtWarehouseQty(this.paramsFor(invt));
  }
}
