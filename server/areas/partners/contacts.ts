/*
 * Serves the contact persons of the company and of its customers and suppliers through the shared
 * functions of the address book. Any signed-in user may ask for contacts, and the address book
 * decides which ones they see; changes take a right, and creating or updating is also wrapped in
 * `requireName`. After a save, `replaceDefault` demotes the former default of the same kind, which
 * `contactOf` relies on when it takes the first match.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getAddrDataInLine } from '@app/erp/entity/address-text';
import { Contact } from '@app/erp/entity/contact';
import { partnerAddresses, partnerContacts } from '@server/areas/cross-company';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { requireName } from '@server/channel/standard-actions';
import { Except, ReadonlyStore } from '@server/store/store';
import { Row } from '@server/store/table';
import { findEntries, findEntry, memberEntryActions, ownEntryActions } from './address-book';
import { MEMBER_EDITORS } from './member-rights';
import { addrs, contacts } from './tables';

const { SYSTEM_COMPANY_INFO_SETTING } = FuncParam;
const { CONTACT_K_COMMON } = TypeParam;
/**
 * The callback runs after create and update but not after remove, so deleting a default contact
 * promotes no other. `usualAddress` then falls back to a common one.
 */
const own = ownEntryActions(contacts, replaceDefault);
const members = memberEntryActions(contacts, replaceDefault);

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

/** A company's first contact of these kinds. The kind is 0 where none was chosen. */
export function contactOf(store: ReadonlyStore, owner: number, ...kind: number[]) {
  // Several kinds are matched in one query without preference, so a caller who prefers one kind
  // asks twice, as `usualAddress` does.
  return store.first(contacts, { owner, kind, stat: StatusParam.COMMON_ACTIVE });
}

/** A company has one default contact of each kind, so a new one makes the former a common one. */
function replaceDefault({ store }: Call, contact: Row<typeof contacts>): void {
  const { contactId, owner, type, kind } = contact;
  // Any number of contacts may be common or have no kind, so these displace nobody.
  if (!kind || kind === CONTACT_K_COMMON) return;
  // Without the exception, the contact just saved would lose its own kind. If contact 11 has kind
  // 3 and 12 is saved with kind 3 for the same owner and type, 11 becomes common and 12 stays.
  const former = { contactId: new Except(contactId), owner, type, kind };
  store.update(contacts, former, { kind: CONTACT_K_COMMON });
}

function listContacts(call: Call) {
  const found = findEntries(call, contacts, partnerContacts);
  return { Contact: found.map((contact) => withAddr(call, contact)) };
}

function readContact(call: Call): Contact {
  return findEntry(call, contacts, partnerContacts, call.number('contactId')) ?? notFound(contacts);
}

function withAddr(call: Call, contact: Row<typeof contacts>): Contact {
  // A colleague's home address that the caller may not read comes back undefined, so the contact
  // is still listed, just without its address text.
  const addr = findEntry(call, addrs, partnerAddresses, contact.addrId);
  return { ...contact, addrVal: addr && getAddrDataInLine(addr) };
}
