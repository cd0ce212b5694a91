/*
 * Turns a click into a request for a draft order and opens the draft in the form for service
 * orders. The form gets the draft itself, marked as new, so it need not be looked up by id.
 */
import { Directive, inject, Input } from '@angular/core';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalServiceService } from '@app/oas/service/rental-service-service';
import { Requester } from '@screens/base/page/requester';

/** Makes a button create a service order for an installed device, and open it. */
@Directive({ selector: '[serviceOrderFor]', host: { '(click)': 'createRentalServiceOrder()' } })
export class ServiceOrderButton extends Requester {
  private readonly rentalServiceService = inject(RentalServiceService);
  @Input({ required: true }) serviceOrderFor!: RentalContractInstallItm;

  protected async createRentalServiceOrder(): Promise<void> {
    const id = this.serviceOrderFor.rentalContractInstallItmId;
    // One flat key with a dot in its name, not a nested object.
    const params = { 'rentalContractInstallItm.rentalContractInstallItmId': id };
    const draft = await this.run(
      this.rentalServiceService.createRentalServiceByContractInstallItm(params),
    );
    // Without a draft there is nothing to open, so the user stays where they are.
    if (!draft) return;
    await this.navigation.push('RentalServiceCreate', { currRentalService: draft, isNew: true });
  }
}
