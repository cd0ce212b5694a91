import { Component } from '@angular/core';
import { RentalService } from '@app/oas/entity/rental-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { SiteContacts } from '../site-contacts';
import { ServiceForm, serviceFormKit } from './service-form';

/** The service order for any customer, whose device is typed in. */
@Component({
  selector: 'rental-service-create-without-contract',
  templateUrl: './service-form.html',
  imports: [serviceFormKit],
  providers: [SiteContacts],
})
export class RentalServiceCreateWithoutContract extends ServiceForm {
  override async gotoSelectCustomer(order: RentalService): Promise<void> {
    const customer = await this.navigation.modal('CustomerSelector');
    if (!customer || customer.entId === order.toId) return;
    order.toId = customer.entId;
    order.toName = customer.fullName;
    this.currContact = new TransfAddr();
  }

  override async gotoSelectCustomerContact({ toId }: RentalService): Promise<void> {
    const chosen = await this.siteContacts.pick(toId);
    if (chosen) this.currContact = { ...chosen, company: this.currContact.company };
  }
}
