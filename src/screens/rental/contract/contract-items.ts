/*
 * Shows a contract's lines as groups, a machine with its products, and keeps the device section
 * below in step with them. Machines and products are rows of the same type and share `edit`,
 * `remove` and `delete`; `openEditor` finds out which of the two a row is. After an edit or a
 * removal the devices are loaded again, since they depend on the products.
 */
import { Component, viewChild } from '@angular/core';
import { mapReply } from '@app/core/entity/result';
import {
  groupContractLines,
  Grouped,
  RentalContractItm,
} from '@app/oas/entity/rental-contract-itm';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { MachineRow } from '../agreement/machine-row';
import { ContractDevices } from './contract-devices';
import { ContractSection } from './contract-section';
import { ItemRow } from './item-row';
import { RowButtons } from './row-buttons';

/** The machine lines of a contract, each with its products, and below them the installed devices. */
@Component({
  selector: 'contract-items',
  templateUrl: './contract-items.html',
  imports: [ContractDevices, ItemRow, MachineRow, RowButtons, kit],
  styles: `
    machine-row {
      --line: transparent;
    }
    .product {
      margin-inline-start: 16px;
      border-top: 1px solid var(--line);
    }
  `,
})
export class ContractItems extends ContractSection<Grouped> {
  /**
   * A required view query can be read only once the view exists, so use it in answers to the user
   * and not in a constructor or field initializer.
   */
  private readonly devices = viewChild.required(ContractDevices);

  readonly heading = 'Service Content';
  /** The machines come from the quotation. */
  readonly addText = undefined;
  /**
   * The inherited `options` are already set here, because the fields of a base class are
   * initialized first.
   */
  protected readonly machineOptions: RowOption<RentalContractItm>[] = [
    { text: 'Config Product', run: (line) => this.gotoAddCurrRentalContractItmProd(line) },
    ...this.options,
  ];

  /** Devices go with their product, and take its name. */
  override async remove(row: RentalContractItm): Promise<void> {
    // The inherited method asks for confirmation first. The devices are loaded again whatever the
    // answer was.
    await super.remove(row);
    await this.devices().load();
  }

  override async edit(row: RentalContractItm): Promise<void> {
    await super.edit(row);
    await this.devices().load();
  }

  /**
   * The service returns flat rows; `groupContractLines` turns them into machine lines that hold
   * their products in `subRentalContractItm`.
   */
  protected read(rentalContractId: number) {
    const rows = this.rentalContractItmService.getRentalContractItmList({ rentalContractId });
    return mapReply(rows, groupContractLines);
  }

  protected delete({ rentalContractItmId }: RentalContractItm) {
    return this.rentalContractItmService.deleteRentalContractItmList(rentalContractItmId);
  }

  /** The row is a machine line or a product. */
  protected openEditor(row: RentalContractItm) {
    // `includes` compares by identity, so the row must be an object from the loaded groups and not
    // a copy. A row found under the second machine opens as a product of that machine; one found
    // under none opens as a machine line.
    const line = this.loader.value?.find((one) => one.subRentalContractItm?.includes(row));
    if (line) return this.openProduct(line, row);
    const params = { currRentalContract: this.agreement, currRentalContractItm: row };
    return this.navigation.modal('RentalContractItmEdit', params);
  }

  /**
   * Passes no product, so the editor starts a new one. The list is loaded again only if the popup
   * returns something truthy.
   */
  private async gotoAddCurrRentalContractItmProd(line: RentalContractItm): Promise<void> {
    if (await this.openProduct(line)) await this.load();
  }

  private openProduct(line: RentalContractItm, product?: RentalContractItm) {
    return this.navigation.modal('RentalContractItmProdEdit', {
      currRentalContract: this.agreement,
      currRentalContractItm: line,
      currRentalContractItmProd: product,
    });
  }
}
