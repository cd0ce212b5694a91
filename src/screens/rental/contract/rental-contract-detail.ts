/*
 * Shows one contract in the shared agreement detail template. The contract comes in as
 * currRentalContract and is handed to the base class through given; the fields below it adapt the
 * template to contracts. Voiding and printing both go through a service first, and helpers of the
 * base class take over its result.
 */
import { Component, inject } from '@angular/core';
import { PrintService } from '@app/erp/service/print-service';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractService } from '@app/oas/service/rental-contract-service';
import { Needed } from '@screens/base/navigation/params';
import { AgreementDetail, agreementDetailKit } from '../agreement/agreement-detail';
import { DayField } from '../agreement/agreement-kind';
import { SiteContacts } from '../site-contacts';
import { ContractItems } from './contract-items';
import { injectContractKind } from './contract-kind';

@Component({
  selector: 'rental-contract-detail',
  templateUrl: '../agreement/agreement-detail.html',
  imports: [agreementDetailKit],
  providers: [SiteContacts],
})
export class RentalContractDetail extends AgreementDetail<RentalContract> {
  private readonly rentalContractService = inject(RentalContractService);
  private readonly printService = inject(PrintService);

  currRentalContract!: Needed<Partial<RentalContract>>;

  protected readonly kind = injectContractKind();
  protected readonly title = 'Rental Contract Detail';
  protected readonly days: DayField<RentalContract>[] = [
    { label: 'Start Date', field: 'startDate' },
    { label: 'Expired Date', field: 'endDate' },
  ];
  protected readonly items = ContractItems;
  /**
   * This and the options below are read from the base class once, during construction. That works
   * because the fields of a base class are initialised before those of its subclass.
   */
  protected override readonly shownTermDays = this.whole;
  override readonly options = [this.editOption, this.deleteOption, this.printOption];

  protected get given() {
    return this.currRentalContract;
  }

  /** Voids the contract. */
  cancalCurrRentalContract(): Promise<void> {
    // The service call is an argument, so the request starts before changeAndClose runs and is
    // handed over as a pending reply.
    return this.changeAndClose(this.rentalContractService.disableRentalContractList(this.id));
  }

  /**
   * The name of the PDF is the same for each contract; only the address depends on the contract.
   */
  protected print(contract: RentalContract): Promise<void> {
    const address = this.printService.getRentalContractData(contract);
    return this.openPdf(address, 'rental_contract_detail.pdf');
  }
}
