/*
 * Lists the contacts of one company by kind and name, with the same actions as the address
 * section. `own` chooses between the company's service and the members' service, and the same
 * choice must hold for reading, deleting and editing. The form that opens receives it as a contact
 * type.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Contact } from '@app/erp/entity/contact';
import { typeLabel } from '@app/erp/entity/type-labels';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';
import { AddressBookSection } from './address-book-section';

const { CONTACT_T_COM, CONTACT_T_MEMBER } = TypeParam;

/** The contacts of a company. */
@Component({
  selector: 'contact-section',
  imports: [SectionCard, kit],
  template: `
    <section-card [section]="this">
      <ion-item *row="loader; let contact">
        <ion-label class="field-label">{{ kindOf(contact) | translate }}</ion-label>
        <ion-label class="field-value">{{ contact.name }}</ion-label>
      </ion-item>
    </section-card>
  `,
})
export class ContactSection extends AddressBookSection<Contact> {
  readonly heading = 'Contact List';

  /**
   * Both lists are asked for by the same `owner`; only the service differs.
   */
  protected read() {
    return this.own
      ? this.comContactService.getComContactList(this.owner)
      : this.customerContactService.getCustContactList(this.owner);
  }

  protected delete({ contactId }: Contact) {
    return this.own
      ? this.comContactService.deleteComContactList(contactId)
      : this.customerContactService.deleteCustContactList(contactId);
  }

  /**
   * Adding passes no contact, so `contactId` becomes 0 and the form begins a new one. Editing
   * passes the row, from which only the id is used; the form reads the rest again.
   */
  protected openEditor({ contactId = 0 }: Partial<Contact> = {}) {
    const type = this.own ? CONTACT_T_COM : CONTACT_T_MEMBER;
    return this.navigation.push('ContactCreate', { contactId, owner: this.owner, type });
  }

  /**
   * Returns a text that the template still has to translate.
   */
  protected kindOf({ kind }: Contact): string {
    return typeLabel('contact', kind);
  }
}
