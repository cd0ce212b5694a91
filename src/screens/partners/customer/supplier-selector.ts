/*
 * Fills the shared name picker with the members whose `supplier` role is set, read through
 * `CustomerLocalService`.
 */
import { Component, inject } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { Customer } from '@app/crm/entity/customer';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { NamePicker, namePickerKit } from '../name-picker';

/** Chooses a supplier. */
@Component({
  selector: 'supplier-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class SupplierSelector extends NamePicker<Customer> {
  private readonly customerLocalService = inject(CustomerLocalService);
  readonly title = 'Supplier List';

  protected fetch() {
    return this.customerLocalService.getCustomerListByAttr({ supplier: SystemParam.RS_YES });
  }

  protected nameOf({ fullName = '' }: Customer) {
    // The default covers a missing name only: `undefined` becomes an empty text, while `null`
    // would pass through unchanged.
    return fullName;
  }
}
