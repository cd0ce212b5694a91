/*
 * Creates or edits a contact of the user's own company or of a member. The record is read first,
 * and only then the addresses to choose from, because their owner and type are taken from the
 * record. From there on the record's type, not the parameter, decides whether saving is allowed
 * and which service does it.
 */
import { Component, inject } from '@angular/core';
import { oneOf } from '@app/core/entity/code';
import { mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { ComContactService } from '@app/crm/service/com-contact-service';
import { CustomerContactService } from '@app/crm/service/customer-contact-service';
import { Addr } from '@app/erp/entity/addr';
import { getAddrDataInLine } from '@app/erp/entity/address-text';
import { Contact } from '@app/erp/entity/contact';
import { AddrService } from '@app/erp/service/addr-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

const { ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST, CONTACT_T_COM, CONTACT_T_MEMBER } = TypeParam;
/**
 * Guards reading, the address list and saving alike, so a new type must be added here before the
 * form can handle it.
 */
const isKnownType = oneOf(CONTACT_T_COM, CONTACT_T_MEMBER);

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

  /** 0 for a new contact. */
  contactId = 0;
  /** The company's id. */
  owner: Needed<Id>;
  /** Whether the company is the user's own: a `CONTACT_T_` code. No other is read or saved. */
  type!: Needed<number>;

  protected readonly kinds: { code: number; text: string }[] = [
    { code: TypeParam.CONTACT_K_DEFAULT_BILL, text: 'Default Bill Contact' },
    { code: TypeParam.CONTACT_K_DEFAULT_SHIPPING, text: 'Default Shipping Contact' },
    { code: TypeParam.CONTACT_K_COMMON, text: 'Others' },
  ];
  /**
   * Needs a loaded record, so it may run only from `onLoaded` or later.
   */
  protected readonly currAddrList = new Loader(() => this.loadingCurrContactAddrData(this.record!));

  protected read(): Reply<Contact> {
    const { contactId, owner, type } = this;
    // A new contact and an unknown type both begin from the parameters without a request. For an
    // unknown type the given id is kept, but nothing can be saved.
    if (!contactId || !isKnownType(type)) return this.begin({ contactId, owner, type });
    return type === CONTACT_T_COM
      ? this.comContactService.getComContactById(contactId)
      : this.customerContactService.getCustContactById(contactId);
  }

  protected override async onLoaded({ type }: Contact): Promise<void> {
    // Without this test an unknown type would be treated as a member's, and that owner's addresses
    // would be asked for.
    if (isKnownType(type)) await this.currAddrList.load();
  }

  override async saveAndClose(): Promise<void> {
    // Before the record has loaded its type is undefined, which is not a known type, so an early
    // save does nothing.
    if (isKnownType(this.record?.type)) await super.saveAndClose();
  }

  /**
   * Only two types get this far, so whatever is not the company's own belongs to a member.
   */
  protected write(contact: Contact): Reply {
    return contact.type === CONTACT_T_COM
      ? this.saveComContact(contact)
      : this.saveCustContact(contact);
  }

  private saveComContact(contact: Contact): Reply {
    const service = this.comContactService;
    // Id 0 creates and any other id updates.
    return contact.contactId
      ? service.updateComContact(contact)
      : service.createComContact(contact);
  }

  private saveCustContact(contact: Contact): Reply {
    const service = this.customerContactService;
    return contact.contactId
      ? service.updateCustContact(contact)
      : service.createCustContact(contact);
  }

  /** What has no name is offered by where it is. */
  private loadingCurrContactAddrData({ owner, type }: Contact): Reply<Addr[]> {
    // For the user's own company the owner comes from the session, so the record's owner has no
    // effect. For a member it is the record's owner that counts.
    const listed = this.addrService.getAddrListByAttr(
      type === CONTACT_T_COM
        ? { owner: this.shareDataService.userSession.owner, type: ADDR_T_COM_LIST }
        : { owner, type: ADDR_T_MEMBER_LIST },
    );
    // Uses `||` so that an empty name falls back as well as a missing one: block 7 in Fern Road is
    // offered as "7 Fern Road". The rows are copied, which leaves those of the reply unchanged.
    return mapReply(listed, (rows) =>
      rows.map((addr) => ({ ...addr, text1: addr.text1 || getAddrDataInLine(addr) })),
    );
  }
}
