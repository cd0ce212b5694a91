/*
 * Lists the quotations on the shared agreement list and leads on to the detail page or, for a new
 * draft, to the form. The base class does the listing and asks this class how to fetch, which day
 * belongs to a quotation and where a quotation leads.
 */
import { Component, inject } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaService } from '@app/oas/service/rental-quota-service';
import { AgreementList, agreementListKit } from '../agreement/agreement-list';
import { injectQuotaKind } from './quota-kind';

@Component({
  selector: 'rental-quota-mgt',
  templateUrl: '../agreement/agreement-list.html',
  imports: [agreementListKit],
})
export class RentalQuotaMgt extends AgreementList<RentalQuota> {
  private readonly rentalQuotaService = inject(RentalQuotaService);
  protected readonly kind = injectQuotaKind();
  protected readonly title = 'Rental Quota List';
  protected readonly filterPopup = 'RentalQuotaFilter';
  /**
   * Sorts by the same date that dayOf returns, so the two must be changed together.
   */
  readonly query: BaseEntity = { ordering: ' rentalQuota.quotaDate DESC ' };

  protected fetch(query: BaseEntity) {
    return this.rentalQuotaService.getRentalQuotaList(query);
  }

  protected dayOf({ quotaDate }: RentalQuota) {
    return quotaDate;
  }

  protected showDetail(currRentalQuota: RentalQuota) {
    return this.navigation.push('RentalQuotaDetail', { currRentalQuota });
  }

  /** Creates a draft and opens its form, where the customer is chosen. */
  protected override async add(): Promise<void> {
    const draft = await this.run(this.rentalQuotaService.createRentalQuota({}));
    // The form needs a quotation to work on, so it stays closed if none was created. Without the
    // true, openForm would treat the draft as an existing quotation.
    if (draft) await this.kind.openForm(draft, true);
  }
}
