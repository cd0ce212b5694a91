/*
 * Mirrors the company contact service for the "Cust" actions, with contacts and addresses each
 * having their own requests. Contact saves reuse CONTACT_FIELDS from that service, but addresses
 * have a list of their own because the fields sent differ. Reads go by owner for lists and by id
 * for single records, and both entities are answered as the shared Contact and Addr types.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Addr, POSTAL_FIELDS } from '@app/erp/entity/addr';
import { Contact } from '@app/erp/entity/contact';
import { CONTACT_FIELDS } from './com-contact-service';

/**
 * Leaves out addrId, which a new address does not have yet; updateCustAddr puts it in front. The
 * satisfies check rejects at compile time a name that Addr lacks.
 */
const ADDR_FIELDS = ['owner', 'text1', ...POSTAL_FIELDS, 'num1'] satisfies (keyof Addr)[];

/** The contacts and addresses of a customer's or supplier's company. */
@Injectable({ providedIn: 'root' })
export class CustomerContactService extends ActionService {
  /**
   * Sends the same names as an update, contactId included, so the action path is what tells the
   * two apart.
   */
  createCustContact = (contact: Contact) =>
    this.ask(
      'contact/createCustContact.action',
      asOutcome,
      fields('contact', contact, CONTACT_FIELDS),
    );

  updateCustContact = (contact: Contact) =>
    this.ask(
      'contact/updateCustContact.action',
      asOutcome,
      fields('contact', contact, CONTACT_FIELDS),
    );

  deleteCustContactList = (contactIdList: Ids) =>
    this.ask('contact/deleteCustContactList.action', asMessage, { contactIdList });
  deleteCustContactListByStat = (contactIdList: Ids) =>
    this.ask('contact/deleteCustContactListByStat.action', asMessage, { contactIdList });
  getCustContactList = (owner: Id) =>
    this.ask('contact/getCustContactList.action', asList(Contact), { 'contact.owner': owner });

  /** Each contact comes with its address as one text, `addrVal`. */
  getCustContactListWithAddrVal = (contact: Contact) =>
    this.ask(
      'contact/getCustContactListWithAddrVal.action',
      asList(Contact),
      fields('contact', contact, ['contactId', 'owner', 'type', 'kind']),
    );

  getCustContactById = (contactId: Id) =>
    this.ask('contact/getCustContactById.action', asRecord(Contact), { contactId });
  /**
   * Filters by owner through a prefixed key, whereas getCustAddrById sends a bare addrId. The two
   * forms are not interchangeable, as they are different parameter names.
   */
  getCustAddrList = (owner: Id) =>
    this.ask('addr/getCustAddrList.action', asList(Addr), { 'addr.owner': owner });
  getCustAddrById = (addrId: Id) =>
    this.ask('addr/getCustAddrById.action', asRecord(Addr), { addrId });
  createCustAddr = (addr: Addr) =>
    this.ask('addr/createCustAddr.action', asOutcome, fields('addr', addr, ADDR_FIELDS));

  /**
   * Without addrId the request would not say which address to change, since the shared list does
   * not hold it.
   */
  updateCustAddr = (addr: Addr) =>
    this.ask(
      'addr/updateCustAddr.action',
      asOutcome,
      fields('addr', addr, ['addrId', ...ADDR_FIELDS]),
    );

  deleteCustAddrList = (addrIdList: Ids) =>
    this.ask('addr/deleteCustAddrList.action', asMessage, { addrIdList });
}
