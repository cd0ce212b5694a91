/*
 * Fits the shared agreement form to quotations by giving it their kind, day fields, line section
 * and service calls. The draft of the base form is passed into the methods here, which fill in its
 * customer and contact or send it off. Both write and submit pack the draft in the same way under
 * the same key and differ only in the service method they call.
 */
import { Component, inject } from '@angular/core';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaService } from '@app/oas/service/rental-quota-service';
import { Needed } from '@screens/base/navigation/params';
import { AgreementDraft, AgreementForm, agreementFormKit } from '../agreement/agreement-form';
import { SiteContacts } from '../site-contacts';
import { injectQuotaKind, QUOTA_DAYS } from './quota-kind';
import { QuotaLines } from './quota-lines';

/**
 * Since SiteContacts is provided on the component, each opened form gets an instance of its own.
 */
@Component({
  selector: 'rental-quota-create',
  templateUrl: '../agreement/agreement-form.html',
  imports: [agreementFormKit],
  providers: [SiteContacts],
})
export class RentalQuotaCreate extends AgreementForm<RentalQuota> {
  private readonly rentalQuotaService = inject(RentalQuotaService);

  currRentalQuota!: Needed<Partial<RentalQuota>>;

  protected readonly kind = injectQuotaKind();
  protected readonly title = 'Rental Quota';
  protected readonly days = QUOTA_DAYS;
  protected readonly items = QuotaLines;

  protected get given() {
    return this.currRentalQuota;
  }

  override gotoSelectCustomer(draft: AgreementDraft<RentalQuota>): Promise<void> {
    return this.siteContacts.pickCustomer(draft);
  }

  override async gotoSelectCustomerContact(draft: AgreementDraft<RentalQuota>): Promise<void> {
    // If no contact is picked, the method ends before it comes to the address.
    if (!(await this.siteContacts.pickContact(draft))) return;
    // Handed over as a function, so the address step does not start until needs calls it.
    await this.needs(() => this.siteContacts.addAddress(draft.site));
  }

  protected override write(draft: AgreementDraft<RentalQuota>) {
    return this.rentalQuotaService.saveRentalQuotaAllData(this.allData('rentalQuota', draft));
  }

  protected submit(draft: AgreementDraft<RentalQuota>) {
    return this.rentalQuotaService.doneRentalQuotaAllData(this.allData('rentalQuota', draft));
  }
}
