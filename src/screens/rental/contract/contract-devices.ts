/*
 * Lists a contract's installed devices with their sites, and offers adding, editing and deleting
 * unless the section is read-only. The questions before a deletion come from `ContractSection`;
 * this class supplies the service calls and the editor.
 */
import { Component } from '@angular/core';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { kit } from '@screens/shared/page/kit';
import { ContractSection } from './contract-section';
import { ItemRow } from './item-row';
import { RowButtons } from './row-buttons';

/** The devices that are installed under a contract. */
@Component({
  selector: 'contract-devices',
  imports: [ItemRow, RowButtons, kit],
  template: `
    <card-title [heading]="heading" [actionText]="readonly ? '' : addText" (act)="edit()" />
    <load-state [loader]="loader" />
    @for (device of loader.value; track $index) {
      <div class="card">
        <item-row [item]="device" [readonly]="readonly" (edit)="edit(device)" />
        @if (!readonly) {
          <row-buttons [of]="device" [options]="options" />
        }
      </div>
    }
  `,
})
export class ContractDevices extends ContractSection<RentalContractInstallItm> {
  readonly heading = 'Equipment installation details';
  readonly addText = 'Add';

  /**
   * Reads the devices together with their contacts, because `ItemRow` shows the address and the
   * contact name above the product.
   */
  protected read(rentalContractId: number) {
    return this.rentalContractItmService.getRentalContractInstallItmListWithContact({
      rentalContractId,
    });
  }

  /**
   * The service call is named for a list, but gets the id of the one device.
   */
  protected delete({ rentalContractInstallItmId: id }: RentalContractInstallItm) {
    return this.rentalContractItmService.deleteRentalContractInstallItmList(id);
  }

  /**
   * The template's add action calls `edit` without a device. In that case
   * `currRentalContractInstallItm` is undefined, which tells the editor's two uses apart.
   */
  protected openEditor(currRentalContractInstallItm?: RentalContractInstallItm) {
    const params = { currRentalContract: this.agreement, currRentalContractInstallItm };
    return this.navigation.modal('RentalContractInstallItmEdit', params);
  }
}
