/*
 * Sends the requests that maintain contacts and addresses under the contact/ and addr/ actions
 * named for "Com". Creating and updating share one field list per entity, so a field added to a
 * list reaches both requests. Deletions send ids and are read as messages, whereas saves are read
 * as outcomes. Lists are fetched by owner and single records by their own id.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Addr, POSTAL_FIELDS } from '@app/erp/entity/addr';
import { Contact } from '@app/erp/entity/contact';

/**
 * Also imported by CustomerContactService, so a change here alters the create and update requests
 * of both services. The satisfies check makes a name that Contact lacks a compile error, yet keeps
 * the literal names in the type.
 */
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

/**
 * Holds addrId, so createComAddr names it too. The customer service has a separate list of the
 * same name with other fields; changing one leaves the other as it was.
 */
const ADDR_FIELDS = ['owner', 'addrId', ...POSTAL_FIELDS, 'text1'] satisfies (keyof Addr)[];

/** The contacts and addresses of the user's own company. Those of a related one can be read. */
@Injectable({ providedIn: 'root' })
export class ComContactService extends ActionService {
  createComContact = (contact: Contact) =>
    this.ask(
      'contact/createComContact.action',
      asOutcome,
      fields('contact', contact, CONTACT_FIELDS),
    );

  updateComContact = (contact: Contact) =>
    this.ask(
      'contact/updateComContact.action',
      asOutcome,
      fields('contact', contact, CONTACT_FIELDS),
    );

  deleteComContactList = (contactIdList: Ids) =>
    this.ask('contact/deleteComContactList.action', asMessage, { contactIdList });
  deleteComContactListByStat = (contactIdList: Ids) =>
    this.ask('contact/deleteComContactListByStat.action', asMessage, { contactIdList });
  /**
   * The owner is the only criterion, so its prefixed key is written out by hand and no Contact has
   * to be built for fields.
   */
  getComContactList = (owner: Id) =>
    this.ask('contact/getComContactList.action', asList(Contact), { 'contact.owner': owner });
  getComContactById = (contactId: Id) =>
    this.ask('contact/getComContactById.action', asRecord(Contact), { contactId });
  createComAddr = (addr: Addr) =>
    this.ask('addr/createComAddr.action', asOutcome, fields('addr', addr, ADDR_FIELDS));
  updateComAddr = (addr: Addr) =>
    this.ask('addr/updateComAddr.action', asOutcome, fields('addr', addr, ADDR_FIELDS));
  deleteComAddrList = (addrIdList: Ids) =>
    this.ask('addr/deleteComAddrList.action', asMessage, { addrIdList });
  deleteComAddrListByStat = (addrIdList: Ids) =>
    this.ask('addr/deleteComAddrListByStat.action', asMessage, { addrIdList });
  getComAddrList = (owner: Id) =>
    this.ask('addr/getComAddrList.action', asList(Addr), { 'addr.owner': owner });
  getComAddrById = (addrId: Id) =>
    this.ask('addr/getComAddrById.action', asRecord(Addr), { addrId });
}
