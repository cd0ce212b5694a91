/*
 * Lists and changes the contact persons of the own company and of its customers and suppliers.
 * Both kinds lie in one table and are read by the same two functions; for changes, the address
 * book supplies one set of actions for the own entries and another for those of members, each
 * behind its own rights.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { Contact } from '@app/erp/entity/contact';
import { Area, named } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { addrs, contacts } from '../store/tables/crm';
import { entries, entry, memberEntries, ownEntries } from './address-book';
import { inLine } from './addresses';
import { only } from './rights';

const { BIZMEMMGT, BIZMEM_SUPPLIER, SYSTEM_COMPANY_INFO_SETTING } = FuncParam;
const own = ownEntries(contacts);
const members = memberEntries(contacts);

/** Whom to turn to in a company. */
export const contactActions: Area = {
  getComContactList: contactList,
  getCustContactList: contactList,
  getCustContactListWithAddrVal: contactList,
  getContactById: contactById,
  getComContactById: contactById,
  getCustContactById: contactById,
  ...only([SYSTEM_COMPANY_INFO_SETTING], {
    createComContact: named(contacts, own.create),
    updateComContact: named(contacts, own.update),
    deleteComContactList: own.remove,
    deleteComContactListByStat: own.remove,
  }),
  ...only([BIZMEMMGT, BIZMEM_SUPPLIER], {
    createCustContact: named(contacts, members.create),
    updateCustContact: named(contacts, members.update),
    deleteCustContactList: members.remove,
    deleteCustContactListByStat: members.remove,
  }),
};

/**
 * Several action names share this function, so the address line is also sent to those that do not
 * ask for it by name.
 */
function contactList(call: Call) {
  return { Contact: entries(call, contacts).map((contact) => withAddr(call, contact)) };
}

function contactById(call: Call): Contact {
  return entry(call, contacts, call.number('contactId')) ?? refuse('No Data');
}

/**
 * Returns a copy, so the stored contact does not gain the field. Without an address, addrVal has
 * no text.
 */
function withAddr(call: Call, contact: Contact): Contact {
  const addr = entry(call, addrs, contact.addrId);
  return { ...contact, addrVal: addr && inLine(addr) };
}
