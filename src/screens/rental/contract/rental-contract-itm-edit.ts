/*
 * Creates or changes a line of a contract in the shared machine line form. An existing line is
 * read again through the service, so the object that came in as a parameter only says which one to
 * load. Saving goes to update or create, depending on whether the line has an id.
 */
import { Component, inject } from '@angular/core';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractItm } from '@app/oas/entity/rental-contract-itm';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { Needed } from '@screens/base/navigation/params';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { MachineLineForm } from '../agreement/machine-line-form';

@Component({
  selector: 'rental-contract-itm-edit',
  templateUrl: '../agreement/machine-line-form.html',
  imports: [formKit, kit],
})
export class RentalContractItmEdit extends MachineLineForm<RentalContractItm> {
  private readonly service = inject(RentalContractItmService);

  currRentalContract!: Needed<RentalContract>;
  /** Missing for a new line. */
  currRentalContractItm?: RentalContractItm;

  protected read() {
    const line = this.currRentalContractItm;
    return line
      ? this.service.getRentalContractItmByAttr(line)
      : this.begin(new RentalContractItm());
  }

  /**
   * Works on a copy, so the record in the form keeps its own contract id. The id of the contract
   * on the screen replaces it in what is sent.
   */
  protected write(edited: RentalContractItm) {
    const line = { ...edited, rentalContractId: this.currRentalContract.rentalContractId };
    return line.rentalContractItmId
      ? this.service.updateRentalContractItm(line)
      : this.service.createRentalContractItm(line);
  }
}
