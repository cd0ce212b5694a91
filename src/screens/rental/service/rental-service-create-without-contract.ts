/*
 * Extends the shared service form with the choice of a customer and a contact, which SiteContacts
 * handles on the draft.
 */
import { Component } from '@angular/core';
import { SiteContacts } from '../site-contacts';
import { ServiceDraft, ServiceForm, serviceFormKit } from './service-form';

/** The service order for any customer, whose device is typed in. */
@Component({
  selector: 'rental-service-create-without-contract',
  templateUrl: './service-form.html',
  imports: [serviceFormKit],
  providers: [SiteContacts],
})
export class RentalServiceCreateWithoutContract extends ServiceForm {
  override gotoSelectCustomer(draft: ServiceDraft): Promise<void> {
    return this.siteContacts.pickCustomer(draft);
  }

  override async gotoSelectCustomerContact(draft: ServiceDraft): Promise<void> {
    // Without a picked contact the address step is skipped. Otherwise needs receives that step as
    // a function and decides when it starts.
    if (!(await this.siteContacts.pickContact(draft))) return;
    await this.needs(() => this.siteContacts.addAddress(draft.site));
  }
}
