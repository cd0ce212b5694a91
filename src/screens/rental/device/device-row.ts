/*
 * Shows one device and offers two ways on from it: its detail screen, opened as a modal, and a new
 * service order for users with the right to create one. The device comes from the list around it,
 * and the row loads nothing more about it.
 */
import { Component, inject, Input } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { Navigation } from '@screens/base/navigation/navigation';
import { kit } from '@screens/shared/page/kit';
import { ServiceOrderButton } from './service-order-button';

/** An installed device in a list, with its contract, its site and the day of its last reading. */
@Component({
  selector: 'device-row',
  templateUrl: './device-row.html',
  imports: [ServiceOrderButton, kit],
  styles: `
    ion-button {
      display: block;
      width: fit-content;
      margin: -8px 8px 4px auto;
    }
  `,
})
export class DeviceRow {
  private readonly navigation = inject(Navigation);
  @Input({ required: true }) device!: RentalContractInstallItm;
  /**
   * Asked once, when the row is created.
   */
  protected readonly createRentalService = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_CREATE,
  );

  protected gotoRentalDeviceDetail(): Promise<unknown> {
    // Hands over the whole device and not only its id, because the detail screen takes the period
    // and the contract id from it.
    const params = { currRentalContractInstallItm: this.device };
    return this.navigation.modal('RentalDeviceDetail', params);
  }
}
