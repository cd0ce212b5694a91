import { FuncParam } from '@app/core/entity/func-param';
import { Contact } from '@app/erp/entity/contact';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { requireName } from '@server/channel/standard-actions';
import { findEntries, findEntry, memberEntryActions, ownEntryActions } from './address-book';
import { formatAddress } from './addresses';
import { addrs, contacts } from './tables';

const { BIZMEMMGT, BIZMEM_SUPPLIER, SYSTEM_COMPANY_INFO_SETTING } = FuncParam;
const own = ownEntryActions(contacts);
const members = memberEntryActions(contacts);

/** The contact persons of the company and of its customers and suppliers. */
export const contactActions: Area = {
  ...signedIn({
    getComContactList: contactList,
    getCustContactList: contactList,
    getCustContactListWithAddrVal: contactList,
    getContactById: contactById,
    getComContactById: contactById,
    getCustContactById: contactById,
  }),
  ...requireRight([SYSTEM_COMPANY_INFO_SETTING], {
    createComContact: requireName(contacts, own.create),
    updateComContact: requireName(contacts, own.update),
    deleteComContactList: own.remove,
    deleteComContactListByStat: own.remove,
  }),
  ...requireRight([BIZMEMMGT, BIZMEM_SUPPLIER], {
    createCustContact: requireName(contacts, members.create),
    updateCustContact: requireName(contacts, members.update),
    deleteCustContactList: members.remove,
    deleteCustContactListByStat: members.remove,
  }),
};

function contactList(call: Call) {
  return { Contact: findEntries(call, contacts).map((contact) => withAddr(call, contact)) };
}

function contactById(call: Call): Contact {
  return findEntry(call, contacts, call.number('contactId')) ?? refuse('No Data');
}

function withAddr(call: Call, contact: Contact): Contact {
  const addr = findEntry(call, addrs, contact.addrId);
  return { ...contact, addrVal: addr && formatAddress(addr) };
}
