import { Component } from '@angular/core';
import { RentalServiceItm } from '@app/oas/entity/rental-service-itm';
import { SiteContacts } from '../site-contacts';
import { ServiceForm, serviceFormKit } from './service-form';

/** The service order for an installed device. What is already known of the device is read-only. */
@Component({
  selector: 'rental-service-create',
  templateUrl: './service-form.html',
  imports: [serviceFormKit],
  providers: [SiteContacts],
})
export class RentalServiceCreate extends ServiceForm {
  protected override get fixedDevice(): Partial<RentalServiceItm> {
    return this.shared.device.opened;
  }
}
