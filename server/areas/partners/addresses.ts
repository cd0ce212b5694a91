import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Addr } from '@app/erp/entity/addr';
import { getAddrDataInLine } from '@app/erp/entity/address-text';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { partnerAddresses, partnerContacts } from '@server/areas/cross-company';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { withCountry } from '@server/channel/countries';
import { notFound } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { listedIds } from '@server/channel/rows';
import { listCriteria } from '@server/channel/standard-actions';
import { users } from '@server/channel/tables';
import { ReadonlyStore } from '@server/store/store';
import {
  findEntries,
  findEntry,
  mayReadEntry,
  memberEntryActions,
  ownEntryActions,
} from './address-book';
import { contactOf } from './contacts';
import { MEMBER_EDITORS } from './member-rights';
import { addrs, contacts } from './tables';

const { HRMMGT, STAFFEDIT, SYSTEM_COMPANY_INFO_SETTING } = FuncParam;
const { ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST, CONTACT_K_COMMON } = TypeParam;
const own = ownEntryActions(addrs);
const members = memberEntryActions(addrs);

/** The addresses of the company and of its customers and suppliers. */
export const addressActions: Area = {
  ...signedIn({
    getAddrList: listAddrs,
    getComAddrList: listAddrs,
    getCustAddrList: listAddrs,
    getAddrById: readAddr,
    getComAddrById: readAddr,
    getCustAddrById: readAddr,
    getAddrByAttr,
  }),
  ...requireRight([SYSTEM_COMPANY_INFO_SETTING], {
    createComAddr: own.create,
    updateComAddr: own.update,
    deleteComAddrList: detachingContacts(own.remove),
  }),
  ...requireRight(MEMBER_EDITORS, {
    createCustAddr: members.create,
    updateCustAddr: members.update,
    deleteCustAddrList: detachingContacts(members.remove),
  }),
};

export const staffAddressActions: Area = signedIn({ saveStaffAddr });

/** A company's contact of this kind, else a common one, with their address. */
export function usualAddress(
  store: ReadonlyStore,
  owner: number,
  kind: number,
): Partial<TransfAddr> {
  const contact = contactOf(store, owner, kind) ?? contactOf(store, owner, CONTACT_K_COMMON, 0);
  // A contact may name any address of the store, even a colleague's home.
  const addr = store.first(addrs, {
    addrId: contact?.addrId,
    owner,
    type: [ADDR_T_COM_LIST, ADDR_T_MEMBER_LIST],
    stat: StatusParam.COMMON_ACTIVE,
  });
  const { name, tel, mobile, email } = contact ?? {};
  return { ...addr, contact: name, tel, mobile, email };
}

/** Whether a document's address is that of one of the company's contacts, as it is stored. */
export function isAddressOfContact(call: Call, owner: number, addr: TransfAddr): boolean {
  const named = { owner, name: addr.contact };
  const found = [...call.store.find(contacts, named), ...partnerContacts(call).find(named)];
  return found.some(({ addrId }) => {
    const place = call.store.get(addrs, addrId) ?? partnerAddresses(call).get(addrId);
    return getAddrDataInLine(place) === getAddrDataInLine(addr);
  });
}

function listAddrs(call: Call) {
  return {
    Addr: findEntries(call, addrs, partnerAddresses).map((addr) => withCountry(call, addr)),
  };
}

function readAddr(call: Call): Addr {
  const addr = findEntry(call, addrs, partnerAddresses, call.number('addrId'));
  return withCountry(call, addr ?? notFound(addrs));
}

/** Searches by the keys alone, so that nobody can try out guesses at a colleague's address. */
function getAddrByAttr(call: Call): Addr {
  const { addrId, owner, type, kind, stat } = listCriteria(call, addrs);
  const addr =
    call.store.first(addrs, { addrId, owner, type, kind, stat }) ?? blankHomeAddress(call);
  return mayReadEntry(call, addr) ? withCountry(call, addr) : notFound(addrs);
}

/** Stands in for the address of a staff member who has none yet. */
function blankHomeAddress(call: Call) {
  const owner = call.number('addr.owner');
  const type = call.number('addr.type');
  if (type !== TypeParam.ADDR_T_STAFF || !call.store.get(users, owner)) notFound(users);
  return Object.assign(new Addr(), { owner, type, stat: StatusParam.COMMON_ACTIVE });
}

/** Also clears the deleted addresses from the contacts that refer to them. */
function detachingContacts(remove: Action): Action {
  return (call) => {
    call.store.update(contacts, { addrId: listedIds(call, addrs) }, { addrId: 0 });
    return remove(call);
  };
}

/** Users may change their own home address; another's takes the right to manage or edit staff. */
function saveStaffAddr(call: Call): string {
  const owner = call.number('addr.owner');
  if (owner !== call.user) checkRight(call, HRMMGT, STAFFEDIT);
  if (!call.store.get(users, owner)) notFound(users);
  const home = { owner, type: TypeParam.ADDR_T_STAFF };
  call.store.upsert(addrs, home, { ...call.record(addrs), stat: StatusParam.COMMON_ACTIVE });
  return 'Save successfully';
}
