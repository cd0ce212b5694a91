/*
 * Edits one machine line of a quotation in the shared line form. A line passed as a parameter is
 * read again from the server, and without one the form begins with a blank line. On saving, the id
 * of the edited line decides between update and create.
 */
import { Component, inject } from '@angular/core';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaItm } from '@app/oas/entity/rental-quota-itm';
import { RentalQuotaItmService } from '@app/oas/service/rental-quota-itm-service';
import { Needed } from '@screens/base/navigation/params';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { MachineLineForm } from '../agreement/machine-line-form';

@Component({
  selector: 'rental-quota-itm-edit',
  templateUrl: '../agreement/machine-line-form.html',
  imports: [formKit, kit],
})
export class RentalQuotaItmEdit extends MachineLineForm<RentalQuotaItm> {
  private readonly service = inject(RentalQuotaItmService);

  currRentalQuota!: Needed<RentalQuota>;
  /** Missing for a new line. */
  currRentalQuotaItm?: RentalQuotaItm;

  protected read() {
    const line = this.currRentalQuotaItm;
    return line ? this.service.getRentalQuotaItmByAttr(line) : this.begin(new RentalQuotaItm());
  }

  protected write(edited: RentalQuotaItm) {
    // A copy whose quotation id is set last, so it replaces any id in the edited line and gives a
    // new line its quotation.
    const line = { ...edited, rentalQuotaId: this.currRentalQuota.rentalQuotaId };
    // An id of 7 leads to an update, while a missing id or 0 leads to a create.
    return line.rentalQuotaItmId
      ? this.service.updateRentalQuotaItm(line)
      : this.service.createRentalQuotaItm(line);
  }
}
