import { inject, Injectable } from '@angular/core';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { fields, Id, Params } from '@app/core/util/fields';
import { Contact } from '@app/erp/entity/contact';
import { AddrService } from '@app/erp/service/addr-service';
import { RentalContactService } from '@app/oas/service/rental-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Requester } from '@screens/base/page/requester';

/** The `TRANSFADDR_T_` and `ADDR_T_` codes under which one kind of record keeps its site contact. */
export type ContactCodes = Pick<TransfAddr, 'transfType' | 'type'>;

export const DEVICE_CONTACT: ContactCodes = {
  transfType: TypeParam.TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT,
  type: TypeParam.ADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT,
};

/** The customer of a document and their site contact. Whoever chooses one of them decides on both. */
export interface CustomerSite {
  toId?: number;
  toName?: string;
  contact: TransfAddr;
}

/** Reads and chooses the site contacts of rental records. A screen lists it in its `providers`. */
@Injectable()
export class SiteContacts extends Requester {
  private readonly rentalContactService = inject(RentalContactService);
  private readonly addrService = inject(AddrService);

  /** An empty one where the record has none. */
  read(codes: ContactCodes, transfId: Id): Reply<TransfAddr> {
    const stored = this.rentalContactService.getRentalContactDataByAttr({ transfId, ...codes });
    return mapReply(stored, (site) => site ?? new TransfAddr());
  }

  /** Lets the user pick another customer. The contact of the former one goes. */
  async pickCustomer(draft: { site: CustomerSite }): Promise<void> {
    const customer = await this.navigation.modal('CustomerSelector');
    if (!customer || customer.entId === draft.site.toId) return;
    const { entId: toId, fullName: toName } = customer;
    draft.site = { toId, toName, contact: new TransfAddr() };
  }

  /**
   * Lets the user pick one of the customer's contacts, whose address has yet to be added. One without an
   * address counts as no choice.
   */
  async pickContact(draft: { site: CustomerSite }): Promise<boolean> {
    const { toId: custEntId = 0, contact: former } = draft.site;
    const person = await this.navigation.modal('CustContactSelector', { custEntId });
    if (!person) return false;
    if (!person.addrId) {
      void this.dialogs.alert('This contact has no address');
      return false;
    }
    draft.site = { ...draft.site, contact: contactOf(person, former.company) };
    return true;
  }

  /** Fetches the address of a contact who has just been chosen. */
  async addAddress(site: { contact: TransfAddr }): Promise<void> {
    const { contact } = site;
    if (!contact.addrId) return;
    const address = await dataOf(this.addrService.getAddrById(contact.addrId));
    // A new object, since a pipe doesn't notice a change within one.
    if (site.contact === contact) site.contact = { ...contact, ...address };
  }
}

/** A person as a site contact, still without the address. */
export function contactOf(person: Contact, company = ''): TransfAddr {
  const { addrId, name: contact = '', tel = '', mobile = '', email = '' } = person;
  return Object.assign(new TransfAddr(), { addrId, company, contact, tel, mobile, email });
}

/** The "contactAddr." fields of a form. The forms differ in what they call the floor. */
export function contactParams(site: TransfAddr, floor: 'level' | 'levl' = 'level'): Params {
  return {
    ...fields('contactAddr', site, ['company', 'contact', 'tel', 'mobile', 'email']),
    ...fields('contactAddr', site, ['country', 'region', 'city', 'line1', 'line2']),
    ...fields('contactAddr', site, ['blockNo', 'stName']),
    [`contactAddr.${floor}`]: site.levl,
    ...fields('contactAddr', site, ['unitNo', 'postalCode']),
  };
}
