/*
 * Fits contracts into the shared agreement form, whose template and base class it takes over. The
 * contract to complete comes in as currRentalContract and reaches the base class through given. On
 * the way out, write and submit build the same payload from the draft; they differ only in the
 * service call, which either saves the contract or submits it.
 */
import { Component, inject } from '@angular/core';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractService } from '@app/oas/service/rental-contract-service';
import { Needed } from '@screens/base/navigation/params';
import { AgreementDraft, AgreementForm, agreementFormKit } from '../agreement/agreement-form';
import { DayField } from '../agreement/agreement-kind';
import { SiteContacts } from '../site-contacts';
import { ContractItems } from './contract-items';
import { injectContractKind } from './contract-kind';

/** Completes a contract. Its customer, its contact and its machines come from the quotation. */
@Component({
  selector: 'rental-contract-create',
  templateUrl: '../agreement/agreement-form.html',
  imports: [agreementFormKit],
  providers: [SiteContacts],
})
export class RentalContractCreate extends AgreementForm<RentalContract> {
  private readonly rentalContractService = inject(RentalContractService);

  currRentalContract!: Needed<Partial<RentalContract>>;

  protected readonly kind = injectContractKind();
  protected readonly title = 'Rental Contract Detail';
  /**
   * The date of the contract itself stands apart from the two days of its term, which go into
   * period.
   */
  protected readonly days: DayField<RentalContract>[] = [{ label: 'Date', field: 'contractDate' }];
  protected override readonly period: DayField<RentalContract>[] = [
    { label: 'Start Date', field: 'startDate' },
    { label: 'End Date', field: 'endDate' },
  ];
  protected readonly items = ContractItems;

  protected get given() {
    return this.currRentalContract;
  }

  protected override write(draft: AgreementDraft<RentalContract>) {
    const allData = this.allData('rentalContract', draft);
    return this.rentalContractService.saveRentalContractAllData(allData);
  }

  /**
   * Sends the whole draft and not just an id, so what was typed since the last save goes along
   * with the submission.
   */
  protected submit(draft: AgreementDraft<RentalContract>) {
    const allData = this.allData('rentalContract', draft);
    return this.rentalContractService.doneRentalContractAllData(allData);
  }
}
