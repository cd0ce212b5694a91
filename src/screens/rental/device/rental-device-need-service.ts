/*
 * Lists the devices whose meter reading is pending, with the same row as the full device list.
 * There is no filter and no query here, as the base class is one for whole lists.
 */
import { Component, inject } from '@angular/core';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { kit } from '@screens/shared/page/kit';
import { DeviceRow } from './device-row';

/** The installed devices that are due for a meter reading. */
@Component({
  selector: 'rental-device-need-service',
  imports: [DeviceRow, kit],
  template: `
    <screen-page heading="Rental Device List">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader">
        <device-row *row="loader; let device" [device]="device" />
      </record-list>
    </screen-page>
  `,
})
export class RentalDeviceNeedService extends WholeListPage<RentalContractInstallItm> {
  private readonly rentalContractItmService = inject(RentalContractItmService);

  /**
   * Sends no conditions: which devices are due is settled behind this call, not on the screen.
   */
  protected fetch() {
    return this.rentalContractItmService.getOwnerRentalContractInstallItmListForPendingReading();
  }
}
