import { Component, inject } from '@angular/core';
import { Customer } from '@app/crm/entity/customer';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { Needed } from '@screens/base/navigation/params';
import { NamePicker, namePickerKit } from '../name-picker';

/** Chooses a customer or a supplier. */
@Component({
  selector: 'customer-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class CustomerSelector extends NamePicker<Customer> {
  private readonly customerLocalService = inject(CustomerLocalService);
  title!: Needed<string>;
  /** What those that are offered have in common. */
  query!: Needed<Pick<Customer, 'cust' | 'supplier'>>;

  protected fetch() {
    return this.customerLocalService.getCustomerListByAttr(this.query);
  }

  protected nameOf({ fullName = '' }: Customer) {
    return fullName;
  }
}
