import { FuncParam } from '@app/core/entity/func-param';
import { getAddrDataInLine } from '@app/erp/entity/address-text';
import { Contact } from '@app/erp/entity/contact';
import { partnerAddresses, partnerContacts } from '@server/areas/cross-company';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { requireName } from '@server/channel/standard-actions';
import { Row } from '@server/store/table';
import { findEntries, findEntry, memberEntryActions, ownEntryActions } from './address-book';
import { MEMBER_EDITORS } from './member-rights';
import { addrs, contacts } from './tables';

const { SYSTEM_COMPANY_INFO_SETTING } = FuncParam;
const own = ownEntryActions(contacts);
const members = memberEntryActions(contacts);

/** The contact persons of the company and of its customers and suppliers. */
export const contactActions: Area = {
  ...signedIn({
    getComContactList: listContacts,
    getCustContactList: listContacts,
    getCustContactListWithAddrVal: listContacts,
    getContactById: readContact,
    getComContactById: readContact,
    getCustContactById: readContact,
  }),
  ...requireRight([SYSTEM_COMPANY_INFO_SETTING], {
    createComContact: requireName(contacts, own.create),
    updateComContact: requireName(contacts, own.update),
    deleteComContactList: own.remove,
  }),
  ...requireRight(MEMBER_EDITORS, {
    createCustContact: requireName(contacts, members.create),
    updateCustContact: requireName(contacts, members.update),
    deleteCustContactList: members.remove,
  }),
};

function listContacts(call: Call) {
  const found = findEntries(call, contacts, partnerContacts);
  return { Contact: found.map((contact) => withAddr(call, contact)) };
}

function readContact(call: Call): Contact {
  return findEntry(call, contacts, partnerContacts, call.number('contactId')) ?? notFound(contacts);
}

function withAddr(call: Call, contact: Row<typeof contacts>): Contact {
  const addr = findEntry(call, addrs, partnerAddresses, contact.addrId);
  return { ...contact, addrVal: addr && getAddrDataInLine(addr) };
}
