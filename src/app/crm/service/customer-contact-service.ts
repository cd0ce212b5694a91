import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Addr, POSTAL_FIELDS } from '@app/erp/entity/addr';
import { Contact } from '@app/erp/entity/contact';
import { CONTACT_FIELDS } from './com-contact-service';

const ADDR_FIELDS = ['owner', 'text1', ...POSTAL_FIELDS, 'num1'] satisfies (keyof Addr)[];

/** The contacts and addresses of a customer's or supplier's company. */
@Injectable({ providedIn: 'root' })
export class CustomerContactService {
  private readonly _requestService = inject(RequestService);

  createCustContact(contact: Contact): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/createCustContact.action',
      params: fields('contact', contact, CONTACT_FIELDS),
      read: asOutcome,
    });
  }

  updateCustContact(contact: Contact): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/updateCustContact.action',
      params: fields('contact', contact, CONTACT_FIELDS),
      read: asOutcome,
    });
  }

  deleteCustContactList(contactIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/deleteCustContactList.action',
      params: { contactIdList },
      read: asMessage,
    });
  }

  deleteCustContactListByStat(contactIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/deleteCustContactListByStat.action',
      params: { contactIdList },
      read: asMessage,
    });
  }

  getCustContactList(owner: Id): Reply<Contact[]> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getCustContactList.action',
      params: { 'contact.owner': owner },
      read: asList(Contact),
    });
  }

  /** Each contact comes with its address as one text, `addrVal`. */
  getCustContactListWithAddrVal(contact: Contact): Reply<Contact[]> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getCustContactListWithAddrVal.action',
      params: fields('contact', contact, ['contactId', 'owner', 'type', 'kind']),
      read: asList(Contact),
    });
  }

  getCustContactById(contactId: Id): Reply<Contact> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getCustContactById.action',
      params: { contactId },
      read: asRecord(Contact),
    });
  }

  getCustAddrList(owner: Id): Reply<Addr[]> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getCustAddrList.action',
      params: { 'addr.owner': owner },
      read: asList(Addr),
    });
  }

  getCustAddrById(addrId: Id): Reply<Addr> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getCustAddrById.action',
      params: { addrId },
      read: asRecord(Addr),
    });
  }

  createCustAddr(addr: Addr): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/createCustAddr.action',
      params: fields('addr', addr, ADDR_FIELDS),
      read: asOutcome,
    });
  }

  updateCustAddr(addr: Addr): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/updateCustAddr.action',
      params: fields('addr', addr, ['addrId', ...ADDR_FIELDS]),
      read: asOutcome,
    });
  }

  deleteCustAddrList(addrIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/deleteCustAddrList.action',
      params: { addrIdList },
      read: asMessage,
    });
  }
}
