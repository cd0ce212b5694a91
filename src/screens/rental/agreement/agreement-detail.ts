/*
 * Holds what the detail screens of rental quotations and contracts have in common. A subclass
 * supplies `kind`, which knows how to read, edit and delete its sort of agreement, along with the
 * title, the days, the items and the printing. The base class reads the record through `kind`,
 * then loads the site contact for its id. The options decide from the record's status whether they
 * are shown.
 */
import { NgComponentOutlet } from '@angular/common';
import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { isAuditable, isRentalDeleteable, isRentalEditable } from '@app/core/entity/status-rules';
import { autoFloatToIntText } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { typeLabel } from '@app/erp/entity/type-labels';
import { AddressLinePipe } from '@app/erp/util/pipes';
import { RentalAgreement } from '@app/oas/entity/rental-agreement';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { SiteContacts } from '../site-contacts';
import { AgreementKind, DayField, Days, ItemsComponent } from './agreement-kind';

/** The imports of the components that share `agreement-detail.html`. */
export const agreementDetailKit = [
  ActionMenu,
  AddressLinePipe,
  ApprovalBar,
  DetailLine,
  DocumentAlbum,
  DocumentBookmark,
  DocumentHead,
  DocumentRemarks,
  NgComponentOutlet,
  kit,
] as const;

const { COMMON_CREATING, COMMON_UNACTIVE } = StatusParam;

/** A rental quotation or contract, with what may be done with it in its present state. */
@Directive()
export abstract class AgreementDetail<T extends RentalAgreement & Days> extends DetailPage<T> {
  private readonly siteContacts = inject(SiteContacts);

  protected abstract readonly kind: AgreementKind<T>;
  protected abstract readonly title: string;
  protected abstract readonly days: DayField<T>[];
  protected abstract readonly items: ItemsComponent<T>;
  /** The record with which the screen was opened. It may hold only the id. */
  protected abstract get given(): Partial<T>;
  protected abstract print(record: T): Promise<void>;

  /**
   * `kind` is set by the subclass, after the fields of this class. It may be read inside these
   * functions, which run later, but not directly in an initialiser here.
   */
  protected readonly currContact = new Loader(() =>
    this.siteContacts.read(this.kind.codes.contact, this.id),
  );
  protected readonly editOption: RowOption<T> = {
    text: 'Edit',
    // Both must hold: the user may edit this kind, and the status allows it. Deleting follows the
    // same pattern with its own status rule.
    show: ({ stat }) => this.kind.mayEdit && isRentalEditable(stat),
    run: (record) => this.edit(record),
  };
  protected readonly deleteOption: RowOption<T> = {
    text: 'Delete',
    color: 'danger',
    show: ({ stat }) => this.kind.mayEdit && isRentalDeleteable(stat),
    // Closes the screen along with the change, as there is no record left to show.
    run: (record) => this.changeAndClose(this.kind.delete(record)),
  };
  protected readonly printOption: RowOption<T> = {
    text: 'Print or Email',
    // Printing doesn't depend on `mayEdit`, so a user who may not edit can still print. Just these
    // two states rule it out.
    show: ({ stat }) => stat !== COMMON_CREATING && stat !== COMMON_UNACTIVE,
    run: (record) => this.print(record),
  };
  /**
   * A template can reach only members of its component, so the imported functions are made
   * available as fields.
   */
  protected readonly isAuditable = isAuditable;
  protected readonly typeLabel = typeLabel;
  /**
   * The default covers undefined but not null, so a missing amount is shown as 0.
   */
  protected readonly whole = (value = 0) => autoFloatToIntText(value);
  protected readonly shownTermDays = (days = 0) => days;

  /** Undefined until the record has loaded. */
  protected get id(): Id {
    return this.record && this.kind.idOf(this.record);
  }

  protected read(): Reply<T> {
    // `given` may hold no more than the id, so the full record is read before anything is shown
    // from it.
    return this.kind.read(this.given);
  }

  protected override onLoaded(): Promise<void> {
    // The contact is looked up by `id`, which is undefined until the record is there. Loading it
    // any earlier would ask without an id.
    return this.currContact.load();
  }

  private async edit(record: T): Promise<void> {
    // The form opens only if `gotoEdit` went through. After a failure the user stays on this
    // screen.
    if (await this.run(this.kind.gotoEdit(record))) await this.kind.openForm(record);
  }
}
