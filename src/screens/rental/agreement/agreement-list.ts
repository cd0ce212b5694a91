import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { isRentalDeleteable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { RentalAgreement } from '@app/oas/entity/rental-agreement';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { AgreementKind } from './agreement-kind';

/** The imports of the components that share `agreement-list.html`. */
export const agreementListKit = [AddButton, FilterButton, kit] as const;

/** The company's rental quotations or contracts, the newest first. */
@Directive()
export abstract class AgreementList<T extends RentalAgreement> extends ListPage<
  T,
  void,
  BaseEntity
> {
  protected abstract readonly kind: AgreementKind<T>;
  protected abstract readonly title: string;
  protected abstract readonly filterPopup: 'RentalQuotaFilter' | 'RentalContractFilter';

  override readonly options: RowOption<T>[] = [
    { text: 'Edit', color: 'medium', show: () => this.kind.mayEdit, run: (row) => this.edit(row) },
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => this.kind.mayEdit && isRentalDeleteable(stat),
      run: (row) => this.changeAndLoad(this.kind.delete(row)),
    },
  ];
  protected readonly day = (row: T) => getDisplayDayFromDB(this.dayOf(row));

  /** The day under which a row stands. */
  protected abstract dayOf(row: T): string | undefined;
  protected abstract showDetail(row: T): unknown;
  /** The rental period, where rows have one. */
  protected periodOf?(row: T): string;
  /** A list without it has no add button. */
  protected add?(): unknown;

  private async edit(row: T): Promise<void> {
    if (await this.run(this.kind.gotoEdit(row))) await this.kind.openForm(row);
  }
}
