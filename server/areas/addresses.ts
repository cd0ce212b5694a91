/*
 * Reads and changes the addresses of the company, its business partners and its staff, which share
 * one table. The reading actions add the country's name before they answer. Changes to company and
 * partner addresses are made by the address book's helpers and wrapped in the rights they need,
 * while a staff address is saved by a function that checks the right itself.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Addr } from '@app/erp/entity/addr';
import { Action, Area, asked } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { addrs, contacts, users } from '../store/tables/crm';
import { entries, entry, memberEntries, ownEntries } from './address-book';
import { countryNames } from './location';
import { may, only } from './rights';

const { BIZMEMMGT, BIZMEM_SUPPLIER, STAFFEDIT, SYSTEM_COMPANY_INFO_SETTING } = FuncParam;
const own = ownEntries(addrs);
const members = memberEntries(addrs);

/** Where companies and the staff are. */
export const addresses: Area = {
  getAddrList: addrList,
  getComAddrList: addrList,
  getCustAddrList: addrList,
  getAddrById: addrById,
  getComAddrById: addrById,
  getCustAddrById: addrById,
  getAddrByAttr: (call) =>
    withCountry(call, call.store.first(addrs, asked(call, addrs)) ?? refuse('No Data')),
  ...only([SYSTEM_COMPANY_INFO_SETTING], {
    createComAddr: own.create,
    updateComAddr: own.update,
    deleteComAddrList: leaving(own.remove),
    deleteComAddrListByStat: leaving(own.remove),
  }),
  ...only([BIZMEMMGT, BIZMEM_SUPPLIER], {
    createCustAddr: members.create,
    updateCustAddr: members.update,
    deleteCustAddrList: leaving(members.remove),
  }),
};

/**
 * No right is wrapped around this action, because a caller without STAFFEDIT may still save an
 * address of their own.
 */
export const staffAddresses: Area = { saveStaffAddr };

/** An address with the name of its country in the caller's language. */
export function withCountry<A extends Addr>(call: Call, addr: A): A {
  // The spread makes a new object, so the name in one caller's language doesn't end up on the
  // address passed in.
  return { ...addr, countryFullName: countryNames(call.session.lang)(addr.country) };
}

/** An address in one line, which Chinese writes without blanks. */
export function inLine(addr: Addr): string {
  const { country, blockNo, stName, levl, unitNo, region, city, line1, line2, postalCode } = addr;
  // Level 03 and unit 14 give "03-14"; if one of them is empty, the other stands alone without a
  // dash.
  const unit = [levl, unitNo].filter(Boolean).join('-');
  const street = country === 'SG' ? [blockNo, stName, unit] : [region, city, line1, line2];
  const place = street.filter(Boolean).join(country === 'CN' ? '' : ' ');
  // The postal code is set off by a blank in every country, also where the parts before it are
  // joined without one.
  return [place, postalCode].filter(Boolean).join(' ');
}

function addrList(call: Call) {
  return { Addr: entries(call, addrs).map((addr) => withCountry(call, addr)) };
}

function addrById(call: Call): Addr {
  return withCountry(call, entry(call, addrs, call.number('addrId')) ?? refuse('No Data'));
}

/** Whoever was to be found at a deleted address has none. */
function leaving(remove: Action): Action {
  return (call) => {
    call.store.update(contacts, { addrId: call.ids('addrIdList') }, { addrId: 0 });
    return remove(call);
  };
}

/** Everybody may say where they live. */
function saveStaffAddr(call: Call): string {
  // A form without an owner counts as owner 0, which has to pass the same two checks as any other.
  const { owner = 0, ...addr } = call.record(addrs);
  const mayChange = owner === call.user || may(call, STAFFEDIT);
  if (!mayChange) refuse('You do not have the right to do this');
  if (!call.store.get(users, owner)) refuse('No Data');
  const home = { owner, type: TypeParam.ADDR_T_STAFF };
  // The owner and type come after the form's fields, so a form can't turn the address into one of
  // another type.
  const changes = { ...addr, ...home, stat: StatusParam.COMMON_ACTIVE };
  // The update looks for the owner's staff address. Only when it reports no change is a new one
  // inserted, so a second save changes the first address instead of adding another.
  if (!call.store.update(addrs, home, changes)) call.store.insert(addrs, changes);
  return 'Save successfully';
}
