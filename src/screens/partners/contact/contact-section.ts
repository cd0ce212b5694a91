import { booleanAttribute, Component, inject, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ComContactService } from '@app/crm/service/com-contact-service';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Contact } from '@app/erp/entity/contact';
import { typeLabel } from '@app/erp/entity/type-labels';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';

const { CONTACT_T_COM, CONTACT_T_MEMBER } = TypeParam;

/** The contacts of a company. */
@Component({
  selector: 'contact-section',
  imports: [SectionCard, kit],
  template: `
    <section-card [section]="this" [readonly]="!editable">
      <ion-item *row="loader; let contact">
        <ion-label class="field-label">{{ kindOf(contact) | translate }}</ion-label>
        <ion-label class="field-value">{{ contact.name }}</ion-label>
      </ion-item>
    </section-card>
  `,
})
export class ContactSection extends ListSection<Contact> {
  private readonly comContactService = inject(ComContactService);
  private readonly customerContactService = inject(CustomerContactService);
  readonly heading = 'Contact List';
  readonly addText = 'Add';
  readonly options = [this.editOption, this.deleteOption];

  /** The company's id. */
  @Input({ required: true }) owner!: number;
  /** True for the user's own company, false for a customer or supplier. */
  @Input({ transform: booleanAttribute }) own = false;
  @Input({ transform: booleanAttribute }) editable = false;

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

  protected openEditor({ contactId = 0 }: Partial<Contact> = {}) {
    const type = this.own ? CONTACT_T_COM : CONTACT_T_MEMBER;
    return this.navigation.push('ContactCreate', { contactId, owner: this.owner, type });
  }

  protected kindOf({ kind }: Contact): string {
    return typeLabel('contact', kind);
  }
}
