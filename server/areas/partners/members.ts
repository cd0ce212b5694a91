import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Benefit } from '@app/crm/entity/benefit';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { chosenPassword } from '@server/areas/auth/sign-in';
import { insertCompany } from '@server/areas/company/companies';
import { ents } from '@server/areas/company/tables';
import { invoices } from '@server/areas/invoices/tables';
import { Action, after, Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hashPassword } from '@server/channel/password';
import { refuse } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import { nextInSequence } from '@server/documents/numbers';
import { Criteria, Except } from '@server/store/store';
import { custAttrs, members } from './tables';

const { RS_YES } = SystemParam;
const { USER_T_MEMBER_GUEST } = TypeParam;
const { COMMON_ACTIVE: stat } = StatusParam;

/** The company's customers and suppliers, and the terms on which they pay or are paid. */
export const memberActions: Area = {
  ...signedIn({
    getActiveMemberList: memberList(),
    getActiveMemberListForCustomer: memberList({ cust: RS_YES }),
    getActiveMemberListForSupplier: memberList({ supplier: RS_YES }),
    getMemberByEntId,
    getMemberByUserAttr,
    getCustAttrByAttr: (call) => attributesOf(call, call.number('custAttr.owner')),
    getCustPaymentDataByInvId,
    getMemberBenefit,
  }),
  ...requireRight([FuncParam.BIZMEMMGT, FuncParam.BIZMEM_SUPPLIER], { createMember, updateMember }),
};

export const guestActions: Area = signedIn({ getOrCreateGusetMemberForTrans });

/** The one member that stands for all anonymous customers at the counter. */
function getOrCreateGusetMemberForTrans(call: Call): Customer {
  const guest = call.store.first(members, { type: USER_T_MEMBER_GUEST });
  if (guest) return withParties(guest);
  const name = call.say('Walk-in customer');
  return insertMember(call, {
    firstName: name,
    fullName: name,
    type: USER_T_MEMBER_GUEST,
    cust: RS_YES,
  });
}

function memberList(role: Criteria<Customer> = {}): Action {
  return (call) => {
    const page = call.page(members);
    const criteria = { ...role, stat, type: new Except(USER_T_MEMBER_GUEST) };
    const ordering = page.ordering || 'fullName';
    return { Member: call.store.find(members, criteria, { ...page, ordering }).map(withParties) };
  };
}

/** Adds the buyer (`frId`) and the seller (`toId`). A member who is both counts as the buyer. */
function withParties(member: Customer): Customer {
  const { entId, owner } = member;
  const [frId, toId] = member.cust === RS_YES ? [entId, owner] : [owner, entId];
  return { ...member, frId, toId };
}

function getMemberByEntId(call: Call): Customer {
  const entId = call.number('entId');
  return withParties(call.store.first(members, { entId }) ?? refuse('No Data'));
}

/** Finds a member by user code, customer code or company id. */
function getMemberByUserAttr(call: Call): Customer {
  const { userCode, custCode, cust } = call.criteria(members);
  const entId = call.number('member.frId') || undefined;
  const isIdentified = userCode || custCode || entId;
  const member =
    isIdentified && call.store.first(members, { userCode, custCode, cust, entId, stat });
  return member ? withParties(member) : refuse('No Data');
}

function attributesOf(call: Call, userId = 0): CustAttr {
  return call.store.first(custAttrs, { owner: userId }) ?? refuse('No Data');
}

/** The payment terms of an invoice's customer or supplier. */
function getCustPaymentDataByInvId(call: Call): CustAttr {
  const { frId, toId } = call.store.get(invoices, call.number('inv.invId')) ?? refuse('No Data');
  const entId = frId === call.owner ? toId : frId;
  return attributesOf(call, call.store.first(members, { entId })?.userId);
}

function getMemberBenefit(call: Call): Benefit {
  const entId = call.number('benefit.frId');
  const { pointTot = 0, disc = 0 } = call.store.first(members, { entId }) ?? {};
  return { pointTot, disc };
}

function createMember(call: Call): string {
  insertMember(call, postedMember(call), call.record(custAttrs));
  return 'Save successfully';
}

function updateMember(call: Call): Answer {
  if (!call.text('user.password')) return saveMember(call);
  const password = chosenPassword(call, 'user.password');
  return after(hashPassword(password), (secret) => saveMember(call, secret));
}

function saveMember(call: Call, secret?: Buffer): string {
  const { store } = call;
  const userId = call.number('user.userId');
  const known = store.first(members, { userId }) ?? refuse('No Data');
  const member = postedMember(call, known);
  store.update(members, { userId }, member);
  store.update(custAttrs, { owner: userId }, call.record(custAttrs));
  store.everywhere.update(ents, known.entId!, companyOf(member));
  store.of(known.entId!).update(users, userId, { ...accountOf(member), secret });
  return 'Update successfully';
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
  const entId = insertCompany(store, companyOf(member));
  const account = { ...accountOf(member), owner: entId, lang: session.lang, stat };
  const { userId } = store.of(entId).insert(users, account);
  store.insert(custAttrs, { ...attr, owner: userId });
  const userCode = nextInSequence(call, 'member.code', 'M');
  return withParties(store.insert(members, { ...member, owner, entId, userId, userCode, stat }));
}

/** The posted fields and the full name; refuses a blank name or a user name that is taken. */
function postedMember(call: Call, known: Partial<Customer> = {}): Partial<Customer> {
  const form = call.record(members, 'user');
  const { userId = 0, userName, firstName, lastName } = { ...known, ...form };
  const fullName = [firstName, lastName]
    .map((name = '') => name.trim())
    .filter(Boolean)
    .join(' ');
  if (!fullName) refuse('Please enter the name');
  const sameName = { userName, userId: new Except(userId) };
  if (userName && call.store.everywhere.first(users, sameName)) {
    refuse('This user name is already taken');
  }
  return { ...form, fullName };
}

function companyOf({ fullName: name, email, mobile, tel }: Partial<Customer>) {
  return { name, fullName: name, email, mobile, tel };
}

function accountOf(member: Partial<Customer>) {
  const { userName, firstName, lastName, fullName, email, mobile } = member;
  return { userName, firstName, lastName, fullName, email, mobile };
}
