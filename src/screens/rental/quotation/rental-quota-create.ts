import { Component, inject } from '@angular/core';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaService } from '@app/oas/service/rental-quota-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Needed } from '@screens/base/navigation/params';
import { AgreementForm, agreementFormKit } from '../agreement/agreement-form';
import { SiteContacts } from '../site-contacts';
import { injectQuotaKind, QUOTA_DAYS } from './quota-kind';
import { QuotaLines } from './quota-lines';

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

  /** The contact of the former customer goes. */
  override async gotoSelectCustomer(quota: RentalQuota): Promise<void> {
    const customer = await this.navigation.modal('CustomerSelector');
    if (!customer || customer.entId === quota.toId) return;
    quota.toId = customer.entId;
    quota.toName = customer.fullName;
    this.currContact = new TransfAddr();
  }

  override async gotoSelectCustomerContact({ toId }: RentalQuota): Promise<void> {
    const site = await this.siteContacts.pick(toId);
    if (site) this.currContact = { ...site, company: this.currContact.company };
  }

  protected override async write(quota: RentalQuota) {
    const allData = await this.allData('rentalQuota', quota);
    return this.rentalQuotaService.saveRentalQuotaAllData(allData);
  }

  protected async submit(quota: RentalQuota) {
    const allData = await this.allData('rentalQuota', quota);
    return this.rentalQuotaService.doneRentalQuotaAllData(allData);
  }
}
