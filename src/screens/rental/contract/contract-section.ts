/*
 * Gives the sections of a contract their service, their row buttons and a confirmation before
 * deleting.
 */
import { Directive, inject, Input } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { ListSection } from '@screens/base/list/list-section';

/** A list of a contract whose rows are deleted only after a question. */
@Directive()
export abstract class ContractSection<T extends object> extends ListSection<T> {
  protected readonly rentalContractItmService = inject(RentalContractItmService);
  @Input({ required: true }) agreement!: RentalContract;

  readonly options = [this.editOption, this.deleteOption];

  /**
   * A getter, because the `agreement` input is not yet set when fields are initialized.
   */
  get owner(): Id {
    return this.agreement.rentalContractId;
  }

  /**
   * Without a yes nothing is deleted. Subclasses that override this should go through
   * `super.remove` to keep the question.
   */
  override async remove(row: T): Promise<void> {
    if (await this.dialogs.confirm('Confirm?')) await super.remove(row);
  }
}
