import { booleanAttribute, Directive, inject, Input } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { ComContactService } from '@app/crm/service/com-contact-service';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { ListSection } from '@screens/base/list/list-section';

/** The addresses or the contacts of a company. */
@Directive()
export abstract class AddressBookSection<T extends object> extends ListSection<T> {
  protected readonly comContactService = inject(ComContactService);
  protected readonly customerContactService = inject(CustomerContactService);
  readonly addText = 'Add';
  readonly options = [this.editOption, this.deleteOption];

  /** The company's id. */
  @Input({ required: true }) owner: Id;
  /** True for the entries that a company keeps about itself, false for those about a member. */
  @Input({ transform: booleanAttribute }) own = false;
}
