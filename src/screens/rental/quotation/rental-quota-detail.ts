/*
 * Shows one quotation on the shared agreement detail page and adds its menu, its PDF and the step
 * that turns it into a contract. That step uses two kinds: the quotation's own for the page, and
 * the contract's for the right and the form. Voiding closes the page through changeAndClose, while
 * the transfer leads on to another form.
 */
import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { PrintService } from '@app/erp/service/print-service';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaService } from '@app/oas/service/rental-quota-service';
import { RowOption } from '@screens/base/list/row-option';
import { Needed } from '@screens/base/navigation/params';
import { AgreementDetail, agreementDetailKit } from '../agreement/agreement-detail';
import { injectContractKind } from '../contract/contract-kind';
import { SiteContacts } from '../site-contacts';
import { injectQuotaKind, QUOTA_DAYS } from './quota-kind';
import { QuotaLines } from './quota-lines';

@Component({
  selector: 'rental-quota-detail',
  templateUrl: '../agreement/agreement-detail.html',
  imports: [agreementDetailKit],
  providers: [SiteContacts],
})
export class RentalQuotaDetail extends AgreementDetail<RentalQuota> {
  private readonly rentalQuotaService = inject(RentalQuotaService);
  private readonly printService = inject(PrintService);
  private readonly contractKind = injectContractKind();

  currRentalQuota!: Needed<Partial<RentalQuota>>;

  protected readonly kind = injectQuotaKind();
  protected readonly title = 'Rental Quota Detail';
  protected readonly days = QUOTA_DAYS;
  protected readonly items = QuotaLines;
  /**
   * The edit, delete and print entries come from the base class and exist before this list is
   * built. The show functions run later with a quotation, so they judge it as it is then.
   */
  override readonly options: RowOption<RentalQuota>[] = [
    this.editOption,
    {
      text: 'As Contract',
      // The step makes a contract, so it asks for the right to edit contracts and not quotations.
      // It looks at the audit status and not at stat, so the entry stays hidden until the audit
      // status is active.
      show: ({ statAudit }) => this.contractKind.mayEdit && statAudit === StatusParam.COMMON_ACTIVE,
      run: (quota) => this.transferCurrRentalQuotaAsContract(quota),
    },
    this.deleteOption,
    this.printOption,
  ];

  protected get given() {
    return this.currRentalQuota;
  }

  /** Voids the quotation. */
  cancalCurrRentalQuota(): Promise<void> {
    return this.changeAndClose(this.rentalQuotaService.disableRentalQuotaList(this.id));
  }

  /**
   * The data is fetched for the given quotation, but the file name is the same for all quotations.
   */
  protected print(quota: RentalQuota): Promise<void> {
    return this.openPdf(this.printService.getRentalQuotaData(quota), 'rental_quota_detail.pdf');
  }

  private async transferCurrRentalQuotaAsContract(quota: RentalQuota): Promise<void> {
    const contract = await this.run(this.rentalQuotaService.transferRentalQuotaAsContract(quota));
    // With no contract in the reply, the user stays on the quotation. Passing true marks the
    // contract as new for its form.
    if (contract) await this.contractKind.openForm(contract, true);
  }
}
