/*
 * Reads and saves the members of a company, each of which is spread over several rows: the member
 * and its terms in the caller's store, a company of its own, and a user in that company's store.
 * `userId` links the member to the user and the terms, `entId` to the company. Reads of one member
 * pass through `readMember`, which checks the right for that member's role. Both ways to create a
 * member end in `insertMember`, and updates end in `saveMember`, which checks the stored roles
 * before the posted ones.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Benefit } from '@app/crm/entity/benefit';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { chosenPassword } from '@server/areas/auth/passwords';
import {
  insertCompany,
  isUserNameTaken,
  updateAccount,
  updateCompany,
  toUserName,
} from '@server/areas/company/directory';
import { invoices } from '@server/areas/invoices/tables';
import { PAYABLES, RECEIVABLES, SELLING } from '@server/areas/right-groups';
import { checkPayMode } from '@server/areas/settings/settings-lists';
import { after, Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hashPassword } from '@server/channel/password';
import { notFound, refuse } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';
import { getRow } from '@server/channel/rows';
import { users } from '@server/channel/tables';
import { nextInSequence } from '@server/documents/numbers';
import { NOT_DELETED } from '@server/store/codes';
import { Criteria, Store } from '@server/store/store';
import {
  checkMayEditMember,
  checkRoles,
  CUSTOMER_READERS,
  isSupplier,
  mayReadMember,
  MEMBER_EDITORS,
  MEMBER_READERS,
  SUPPLIER_READERS,
} from './member-rights';
import { custAttrs, members } from './tables';

const { RS_YES } = SystemParam;
const { USER_T_MEMBER_GUEST } = TypeParam;
/**
 * Renamed so that `{ stat }` in a criterion or a new row means active.
 */
const { COMMON_ACTIVE: stat } = StatusParam;

/** The company's customers and suppliers, and the terms on which they pay or are paid. */
export const memberActions: Area = {
  ...signedIn({ getActiveMemberList }),
  ...requireRight(CUSTOMER_READERS, {
    getActiveMemberListForCustomer: (call) => listMembers(call, { cust: RS_YES }),
    getMemberBenefit,
  }),
  ...requireRight(SUPPLIER_READERS, {
    getActiveMemberListForSupplier: (call) => listMembers(call, { supplier: RS_YES }),
  }),
  ...requireRight(MEMBER_READERS, {
    getMemberByEntId: (call) => readMember(call, { entId: call.number('entId') }),
    getMemberByUserAttr,
    getCustAttrByAttr: (call) => readAttributes(call, { userId: call.number('custAttr.owner') }),
  }),
  ...requireRight([...RECEIVABLES, ...PAYABLES], { getCustPaymentDataByInvId }),
  ...requireRight(MEMBER_EDITORS, { createMember, updateMember }),
};

export const guestActions: Area = requireRight(SELLING, { getOrCreateGusetMemberForTrans });

/** The one member that stands for all anonymous customers at the counter. */
function getOrCreateGusetMemberForTrans(call: Call): Customer {
  const guest = call.store.first(members, { type: USER_T_MEMBER_GUEST });
  if (guest) return withParties(guest);
  // Said in the language of whoever sells to the first guest, then stored, so later callers get
  // that same name.
  const name = call.say('Walk-in customer');
  return insertMember(call, {
    firstName: name,
    fullName: name,
    type: USER_T_MEMBER_GUEST,
    cust: RS_YES,
  });
}

/** Every user's device may keep a copy of this list, so it holds whichever members they may read. */
function getActiveMemberList(call: Call) {
  const readsCustomers = hasRight(call, ...CUSTOMER_READERS);
  const readsSuppliers = hasRight(call, ...SUPPLIER_READERS);
  // With both rights there is no criterion for the role; with one of them the list narrows to that
  // role, and with neither it is empty instead of a refusal.
  if (readsCustomers) return listMembers(call, readsSuppliers ? {} : { cust: RS_YES });
  return readsSuppliers ? listMembers(call, { supplier: RS_YES }) : { Member: [] };
}

function listMembers(call: Call, role: Criteria<Customer>) {
  const page = call.page(members);
  // An order that the page asks for goes before the default by name.
  const ordering = page.ordering || 'fullName';
  return {
    Member: call.store.find(members, { ...role, stat }, { ...page, ordering }).map(withParties),
  };
}

/** Adds the buyer (`frId`) and the seller (`toId`). A member who is both counts as the buyer. */
function withParties(member: Customer): Customer {
  const { entId, owner } = member;
  // With member company 12 and own company 5, a customer gives `frId` 12 and `toId` 5, a mere
  // supplier the reverse.
  const [frId, toId] = member.cust === RS_YES ? [entId, owner] : [owner, entId];
  return { ...member, frId, toId };
}

function readMember(call: Call, criteria: Criteria<Customer>): Customer {
  // The row comes first because the right depends on its roles; the area's own check lets in
  // readers of either kind.
  const member = call.store.first(members, criteria) ?? notFound(members);
  return mayReadMember(call, member)
    ? withParties(member)
    : refuse('You do not have the right to do this');
}

/** Finds a member by user code or company id. */
function getMemberByUserAttr(call: Call): Customer {
  const { userCode, cust } = call.criteria(members);
  // Turns 0 into an absent criterion, since 0 would be looked up as an id.
  const entId = call.number('member.frId') || undefined;
  // With neither key, just `cust` and `stat` would remain, and the first member to match them
  // would be returned.
  if (!userCode && !entId) notFound(members);
  return readMember(call, { userCode, cust, entId, stat });
}

function readAttributes(call: Call, member: Criteria<Customer>): CustAttr {
  // Passing through `readMember` puts the terms under the same right as the member they belong to.
  const { userId } = readMember(call, member);
  return call.store.first(custAttrs, { owner: userId }) ?? notFound(custAttrs);
}

/** The payment terms of an invoice's customer or supplier. */
function getCustPaymentDataByInvId(call: Call): CustAttr {
  const { frId, toId } = getRow(call.store, invoices, call.number('inv.invId'));
  // Takes the side that is not the caller: for company 5, an invoice from 5 to 12 leads to the
  // terms of 12, and so does one from 12 to 5.
  return readAttributes(call, { entId: frId === call.owner ? toId : frId });
}

function getMemberBenefit(call: Call): Benefit {
  const entId = call.number('benefit.frId');
  // A company that is no member has no points and no discount, which is an answer here and not a
  // refusal.
  const { pointTot = 0, disc = 0 } = call.store.first(members, { entId }) ?? {};
  return { pointTot, disc };
}

export function spendPoints(store: Store, entId: number, points: number): void {
  // Spending 50 of 120 points stores 70. The update goes by `memId`, which the caller does not
  // need to know.
  const { memId, pointTot } = store.first(members, { entId }) ?? notFound(members);
  store.update(members, memId, { pointTot: pointTot - points });
}

function createMember(call: Call): string {
  const roles = call.record(members, 'user');
  // The first check takes the right for the posted role, the second deals with a form that names
  // both roles or none. Both come before anything is inserted.
  checkMayEditMember(call, roles);
  checkRoles(call, roles);
  insertMember(call, postedMember(call), postedAttributes(call));
  return 'Save successfully';
}

function updateMember(call: Call): Answer {
  if (!call.text('user.password')) return saveMember(call);
  const password = chosenPassword(call, 'user.password');
  // Hashing finishes later, so the member is read, checked and written in one go afterwards, by
  // `saveMember`.
  return after(hashPassword(password), (secret) => saveMember(call, secret));
}

function saveMember(call: Call, secret?: Buffer): string {
  const { store } = call;
  const userId = call.number('user.userId');
  const known = store.first(members, { userId, stat: NOT_DELETED }) ?? notFound(members);
  // Checked against the stored roles, so that a form cannot gain access by posting another role.
  checkMayEditMember(call, known);
  // Roles that the form leaves out keep their stored value; otherwise a form with just a name
  // would seem to take them away.
  const roles = { ...known, ...call.record(members, 'user') };
  checkRoles(call, roles, known);
  if (isSupplier(roles)) checkBankAccount(call, store.first(custAttrs, { owner: userId }));
  // Built before the first write, so a blank name or a taken user name leaves the member as it
  // was.
  const member = postedMember(call, known);
  store.update(members, { userId }, member);
  store.update(custAttrs, { owner: userId }, postedAttributes(call));
  // The company comes from the stored row, whatever `entId` the form holds.
  updateCompany(store, known.entId, companyOf(member));
  updateAccount(store, userId, { ...accountOf(member), secret });
  return 'Update successfully';
}

/** A form without their id has never read the stored attributes, so its blanks erase nothing. */
function postedAttributes(call: Call): Partial<CustAttr> {
  const form = call.record(custAttrs);
  checkPayMode(call.store, form.num1);
  if (call.number('custAttr.custAttrId')) return form;
  // A form with `num4` 3 and an empty `val4` gives just `num4`. Zeros are dropped like blanks, so
  // clearing a term takes a form with the id.
  return Object.fromEntries(Object.entries(form).filter(([, value]) => value));
}

/** The account to which a supplier is paid is for those who manage suppliers. */
function checkBankAccount(call: Call, stored?: CustAttr): void {
  // Lays the posted terms over the stored ones, as the update will. An account that is not posted,
  // or posted unchanged, thus compares equal and needs no further right.
  const { val6, val12 } = { ...stored, ...postedAttributes(call) };
  if (val6 !== stored?.val6 || val12 !== stored?.val12) checkRight(call, FuncParam.BIZMEM_SUPPLIER);
}

/**
 * Inserts a member with their company and user. The user has no password until they ask for one.
 */
function insertMember(
  call: Call,
  member: Partial<Customer>,
  attr: Partial<CustAttr> = {},
): Customer {
  const { store, owner, session } = call;
  // The order follows the ids: the user needs the new company's `entId`, and the terms and the
  // member need the `userId`. The user goes into `theirs`, the rest into the caller's store.
  const { entId, store: theirs } = insertCompany(store, companyOf(member));
  const account = { ...accountOf(member), owner: entId, lang: session.lang, stat };
  const { userId } = theirs.insert(users, account);
  // `owner` comes after the posted terms so that none of them can replace it; the ids of the
  // member below follow the same rule.
  store.insert(custAttrs, { ...attr, owner: userId });
  const userCode = nextInSequence(store, 'member.code', 'M');
  return withParties(store.insert(members, { ...member, owner, entId, userId, userCode, stat }));
}

/** The posted fields and the full name; refuses a blank name or a user name that is taken. */
function postedMember(call: Call, known: Partial<Customer> = {}): Partial<Customer> {
  const form = call.record(members, 'user');
  // Posted fields win over stored ones, and a new member has `userId` 0.
  const { userId = 0, userName = '', firstName, lastName } = { ...known, ...form };
  // A missing or blank part leaves no stray space: "Mill" without a last name stays "Mill".
  const fullName = [firstName, lastName]
    .map((name = '') => name.trim())
    .filter(Boolean)
    .join(' ');
  if (!fullName) refuse('Please enter the name');
  // The `userId` goes along so that a member who keeps their user name does not collide with
  // themselves.
  if (userName && isUserNameTaken(call.store, userName, userId)) {
    refuse('This user name is already taken');
  }
  // Returns the posted fields and not the stored ones, apart from the user name and full name,
  // which are worked out from both.
  return { ...form, userName: toUserName(userName), fullName };
}

function companyOf({ fullName: name, email, mobile, tel }: Partial<Customer>) {
  return { name, fullName: name, email, mobile, tel };
}

/**
 * Picks the fields that an account shares with its member, which keeps roles, points and a posted
 * password out of the user's row.
 */
function accountOf(member: Partial<Customer>) {
  const { userName, firstName, lastName, fullName, email, mobile } = member;
  return { userName, firstName, lastName, fullName, email, mobile };
}
