import { Component } from '@angular/core';
import { namePickerKit } from '../name-picker';
import { NetworkPicker } from './network-picker';

/** Chooses one of the companies that distribute the products of the user's own. */
@Component({
  selector: 'distributor-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class DistributorSelector extends NetworkPicker {
  protected fetch() {
    return this.comService.getRelSupplierList(this.params);
  }
}
