import { Component } from '@angular/core';
import { namePickerKit } from '../name-picker';
import { NetworkPicker } from './network-picker';

/** Chooses one of the companies whose products the user's own distributes. */
@Component({
  selector: 'distributor-supplier-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class DistributorSupplierSelector extends NetworkPicker {
  protected fetch() {
    return this.comService.getRelParSupplierList(this.params);
  }
}
