import { Component, inject } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { Customer } from '@app/crm/entity/customer';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { NamePicker, namePickerKit } from '../name-picker';

/** Chooses a customer. */
@Component({
  selector: 'customer-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class CustomerSelector extends NamePicker<Customer> {
  private readonly customerLocalService = inject(CustomerLocalService);
  readonly title = 'Customer List';

  protected fetch() {
    return this.customerLocalService.getCustomerListByAttr({ cust: SystemParam.RS_YES });
  }

  protected nameOf({ fullName = '' }: Customer) {
    return fullName;
  }
}
