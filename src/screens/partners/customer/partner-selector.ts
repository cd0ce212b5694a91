/*
 * Fills the shared name picker with the companies that the customer service returns as related,
 * showing each by its `name`. Unlike the supplier picker, it doesn't go through
 * `CustomerLocalService`.
 */
import { Component, inject } from '@angular/core';
import { Ent } from '@app/crm/entity/ent';
import { CustomerService } from '@app/crm/service/customer-service';
import { NamePicker, namePickerKit } from '../name-picker';

/** Chooses a company that the user's own trades with. */
@Component({
  selector: 'partner-selector',
  templateUrl: '../name-picker.html',
  imports: [namePickerKit],
})
export class PartnerSelector extends NamePicker<Ent> {
  private readonly customerService = inject(CustomerService);
  readonly title = 'Partner';

  protected fetch() {
    return this.customerService.getRelSupplierList({ 'ent.name': '' });
  }

  protected nameOf({ name }: Ent) {
    return name;
  }
}
