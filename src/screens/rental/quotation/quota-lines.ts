/*
 * Shows the machine lines of one quotation in a section card, which gets this component as its
 * section. The base class runs the loading, editing and deleting, and this class tells it whose
 * lines to read and which calls to make. The quotation's id serves to read the lines, and the
 * quotation itself goes to the editor.
 */
import { Component, inject, Input } from '@angular/core';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaItm } from '@app/oas/entity/rental-quota-itm';
import { RentalQuotaItmService } from '@app/oas/service/rental-quota-itm-service';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';
import { MachineRow } from '../agreement/machine-row';

/** The machine lines of a quotation. */
@Component({
  selector: 'quota-lines',
  imports: [MachineRow, SectionCard, kit],
  template: `
    <section-card [section]="this">
      <machine-row
        *row="loader; let line"
        [line]="line"
        [withUnit]="readonly"
        [readonly]="readonly"
        (edit)="edit(line)"
      />
    </section-card>
  `,
})
export class QuotaLines extends ListSection<RentalQuotaItm> {
  private readonly rentalQuotaItmService = inject(RentalQuotaItmService);
  @Input({ required: true }) agreement!: RentalQuota;

  readonly heading = 'Service Content';
  readonly addText = 'Add';
  /**
   * The base class is initialized before these fields, so its delete option can be used here.
   */
  readonly options = [this.deleteOption];

  /**
   * Read through a getter because the input is not yet set when the fields are initialized.
   */
  get owner() {
    return this.agreement.rentalQuotaId;
  }

  protected read(rentalQuotaId: number) {
    return this.rentalQuotaItmService.getRentalQuotaItmList({ rentalQuotaId });
  }

  protected delete({ rentalQuotaItmId }: RentalQuotaItm) {
    return this.rentalQuotaItmService.deleteRentalQuotaItmList(rentalQuotaItmId);
  }

  /**
   * Without a line the editor begins a new one. The quotation is passed in both cases, since the
   * editor takes from it the id that it writes into the line.
   */
  protected openEditor(currRentalQuotaItm?: RentalQuotaItm) {
    const params = { currRentalQuota: this.agreement, currRentalQuotaItm };
    return this.navigation.modal('RentalQuotaItmEdit', params);
  }
}
