/*
 * Lists installed devices with a filter, each drawn by the shared device row. The query sets the
 * order, and the base class passes a query to fetch. The filter button and the pull to refresh get
 * the screen itself, so they work through what it inherits.
 */
import { Component, inject } from '@angular/core';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { ListPage } from '@screens/base/list/list-page';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { DeviceRow } from './device-row';

/** All installed devices, those of the latest contract first. */
@Component({
  selector: 'rental-device-mgt',
  imports: [DeviceRow, FilterButton, kit],
  template: `
    <screen-page heading="Rental Device List">
      <filter-button end popup="RentalDeviceFilter" [screen]="this" />
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader">
        <device-row *row="loader; let device" [device]="device" />
      </record-list>
    </screen-page>
  `,
})
export class RentalDeviceMgt extends ListPage<
  RentalContractInstallItm,
  void,
  RentalContractInstallItm
> {
  private readonly rentalContractItmService = inject(RentalContractItmService);

  /**
   * Starts from an instance of the entity, so the query can carry its fields as filters beside the
   * ordering.
   */
  readonly query = Object.assign(new RentalContractInstallItm(), {
    ordering: ' rentalContractInstallItm.rentalContractStartDate DESC ',
  });

  /**
   * Asks with the query it is handed, not with the field above, and so leaves to the caller what
   * is asked for.
   */
  protected fetch(query: RentalContractInstallItm) {
    return this.rentalContractItmService.getOwnerRentalContractInstallItmListWithContact(query);
  }
}
