/*
 * Lists the contracts in the shared agreement list, the latest start first. The base class gets
 * its rows from fetch and its texts and days from the members here. Opening a row pushes the
 * detail screen with the contract as its parameter.
 */
import { Component, inject } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractService } from '@app/oas/service/rental-contract-service';
import { AgreementList, agreementListKit } from '../agreement/agreement-list';
import { injectContractKind } from './contract-kind';

@Component({
  selector: 'rental-contract-mgt',
  templateUrl: '../agreement/agreement-list.html',
  imports: [agreementListKit],
})
export class RentalContractMgt extends AgreementList<RentalContract> {
  private readonly rentalContractService = inject(RentalContractService);
  protected readonly kind = injectContractKind();
  protected readonly title = 'Rental Contract List';
  protected readonly filterPopup = 'RentalContractFilter';
  readonly query: BaseEntity = { ordering: ' rentalContract.startDate DESC ' };

  protected fetch(query: BaseEntity) {
    return this.rentalContractService.getRentalContractList(query);
  }

  /**
   * The same field that the query sorts by.
   */
  protected dayOf({ startDate }: RentalContract) {
    return startDate;
  }

  /**
   * The parameter has to keep this name, since the detail screen declares a field called
   * currRentalContract.
   */
  protected showDetail(currRentalContract: RentalContract) {
    return this.navigation.push('RentalContractDetail', { currRentalContract });
  }

  /**
   * A term from 2020-03-05 to 2120-03-04 reads '05-03-2020 ~ 04-03-2120'.
   */
  protected override periodOf({ startDate, endDate }: RentalContract): string {
    return [startDate, endDate].map(getDisplayDayFromDB).join(' ~ ');
  }
}
