import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ComContactService } from '@app/crm/service/com-contact-service';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Contact } from '@app/erp/entity/contact';
import { AddrService } from '@app/erp/service/addr-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

const { ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST, CONTACT_T_COM } = TypeParam;

/** The form of a company's contact. */
@Component({
  selector: 'contact-create',
  templateUrl: './contact-create.html',
  imports: [formKit, kit],
})
export class ContactCreate extends FormPage<Contact> {
  private readonly comContactService = inject(ComContactService);
  private readonly customerContactService = inject(CustomerContactService);
  private readonly addrService = inject(AddrService);

  /** Absent for a new contact. */
  contactId?: number;
  /** The company's id. */
  owner?: number;
  /** Whether the company is the user's own: a `CONTACT_T_` code. */
  type?: number;

  protected readonly kinds: { code: number; text: string }[] = [
    { code: TypeParam.CONTACT_K_DEFAULT_BILL, text: 'Default Bill Contact' },
    { code: TypeParam.CONTACT_K_DEFAULT_SHIPPING, text: 'Default Shipping Contact' },
    { code: TypeParam.CONTACT_K_COMMON, text: 'Others' },
  ];
  protected readonly addrs = preload(() => {
    const type = this.own ? ADDR_T_COM_LIST : ADDR_T_MEMBER_LIST;
    return this.addrService.getAddrListByAttr({ owner: this.owner, type });
  });

  protected read(): Reply<Contact> {
    const { contactId, owner, type } = this;
    if (!contactId) return answer(Object.assign(new Contact(), { owner, type }));
    return this.own
      ? this.comContactService.getComContactById(contactId)
      : this.customerContactService.getCustContactById(contactId);
  }

  protected write(contact: Contact) {
    const { comContactService: com, customerContactService: member } = this;
    if (contact.contactId) {
      return this.own ? com.updateComContact(contact) : member.updateCustContact(contact);
    }
    return this.own ? com.createComContact(contact) : member.createCustContact(contact);
  }

  private get own(): boolean {
    return this.type === CONTACT_T_COM;
  }
}
