import { Component } from '@angular/core';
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
  protected override onLoaded(): Promise<void> {
    this.fixedDevice = { ...this.record?.device };
    return super.onLoaded();
  }
}
