import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Addr, POSTAL_FIELDS } from '@app/erp/entity/addr';
import { Contact } from '@app/erp/entity/contact';

export const CONTACT_FIELDS = [
  'contactId',
  'owner',
  'type',
  'kind',
  'name',
  'title',
  'email',
  'tel',
  'fax',
  'mobile',
  'addrId',
  'rmk',
] satisfies (keyof Contact)[];

const ADDR_FIELDS = ['owner', 'addrId', ...POSTAL_FIELDS, 'text1'] satisfies (keyof Addr)[];

/** The contacts and addresses of the user's own company. Those of a related one can be read. */
@Injectable({ providedIn: 'root' })
export class ComContactService {
  private readonly _requestService = inject(RequestService);

  createComContact(contact: Contact): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/createComContact.action',
      params: fields('contact', contact, CONTACT_FIELDS),
      read: asOutcome,
    });
  }

  updateComContact(contact: Contact): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/updateComContact.action',
      params: fields('contact', contact, CONTACT_FIELDS),
      read: asOutcome,
    });
  }

  deleteComContactList(contactIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/deleteComContactList.action',
      params: { contactIdList },
      read: asMessage,
    });
  }

  deleteComContactListByStat(contactIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'contact/deleteComContactListByStat.action',
      params: { contactIdList },
      read: asMessage,
    });
  }

  getComContactList(owner: Id): Reply<Contact[]> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getComContactList.action',
      params: { 'contact.owner': owner },
      read: asList(Contact),
    });
  }

  getComContactById(contactId: Id): Reply<Contact> {
    return this._requestService.requestByPostWithToken({
      url: 'contact/getComContactById.action',
      params: { contactId },
      read: asRecord(Contact),
    });
  }

  createComAddr(addr: Addr): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/createComAddr.action',
      params: fields('addr', addr, ADDR_FIELDS),
      read: asOutcome,
    });
  }

  updateComAddr(addr: Addr): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/updateComAddr.action',
      params: fields('addr', addr, ADDR_FIELDS),
      read: asOutcome,
    });
  }

  deleteComAddrList(addrIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/deleteComAddrList.action',
      params: { addrIdList },
      read: asMessage,
    });
  }

  deleteComAddrListByStat(addrIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'addr/deleteComAddrListByStat.action',
      params: { addrIdList },
      read: asMessage,
    });
  }

  getComAddrList(owner: Id): Reply<Addr[]> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getComAddrList.action',
      params: { 'addr.owner': owner },
      read: asList(Addr),
    });
  }

  getComAddrById(addrId: Id): Reply<Addr> {
    return this._requestService.requestByPostWithToken({
      url: 'addr/getComAddrById.action',
      params: { addrId },
      read: asRecord(Addr),
    });
  }
}
