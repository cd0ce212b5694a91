import { inject, Injectable } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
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

  /** Lets the user pick one of a customer's contacts. One without an address counts as no choice. */
  async pick(custEntId = 0): Promise<TransfAddr | undefined> {
    const contact = await this.navigation.modal('CustContactSelector', { custEntId });
    return contact?.addrId ? this.withAddress(contact) : undefined;
  }

  /** A contact person with their address; undefined, after an alert, if that can't be loaded. */
  async withAddress(person: Contact): Promise<TransfAddr | undefined> {
    const { addrId = 0, name: contact = '', tel = '', mobile = '', email = '' } = person;
    const addr = await this.run(addrId > 0 ? this.addrService.getAddrById(addrId) : answer({}));
    return addr && Object.assign(new TransfAddr(), addr, { contact, tel, mobile, email });
  }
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
