/*
 * Answers what a company has traded, invoiced and paid with its customers and suppliers, or with
 * the companies of its network. A call is first reduced to a side, selling or buying, and perhaps
 * one other company. A finder then checks the right for that side and picks a page of companies,
 * and `toRelations` puts the totals beside their names. If a list is about one total, that total
 * is computed beforehand to narrow the finder's choice, and all totals are computed again for the
 * page found.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rel } from '@app/crm/entity/rel';
import { homeCurr } from '@server/areas/company/profile';
import { companyNames, network, suppliers } from '@server/areas/cross-company';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';
import { Containing, Except } from '@server/store/store';
import { settlingCompanyName } from './companies';
import { CUSTOMER_READERS, isSupplier, MEMBER_READERS, SUPPLIER_READERS } from './member-rights';
import { RelationScope, totals } from './relation-totals';
import { members, rels } from './tables';

const { RS_YES, RS_NO } = SystemParam;
/**
 * Serves as the filter on members and as the status of each relation returned, which is therefore
 * not read from a row.
 */
const { COMMON_ACTIVE: stat } = StatusParam;

const { BIZMEM_SUPPLIER, DISTRIBUTORMGT, DISTRIBUTOR_SUPPLIER_MGT } = FuncParam;
const NETWORK_MANAGERS = [DISTRIBUTORMGT, DISTRIBUTOR_SUPPLIER_MGT];

/** A company on the other side. */
type Counterpart = Pick<Rel, 'relId'> & { entId: number; name: string; pointTot?: number };

/** Finds a page of the companies that the call asks for, by name. */
type Finder = (scope: RelationScope) => Counterpart[];

/** Totals for each customer and supplier, and ("RelCom") for each company of the network. */
export const relationActions: Area = {
  ...requireRight([...MEMBER_READERS, ...NETWORK_MANAGERS], { getRelByAttr }),
  ...requireRight(MEMBER_READERS, {
    getRelList: listRelations(findMembers),
    getRelListForPendingInv: listRelations(findMembers, 'invTotPending'),
    getRelListForPendingPaid: listRelations(findMembers, 'invTotPendingPaid'),
    getRelListForOverdue: listRelations(findMembers, 'invTotDue'),
    getRelListForPurchase: listRelations(findMembers, 'prodTransTotLatestMon'),
    getRelListForLatestMonQuotation: listRelations(findMembers, 'quotationTotLatestMon'),
    getRelListForLatestMonPaid: listRelations(findMembers, 'mnyTransTotLatestMon'),
  }),
  ...requireRight(NETWORK_MANAGERS, {
    getRelComList: listRelations(findPartners),
    getRelComListForPendingInv: listRelations(findPartners, 'invTotPending'),
    getRelComListForPendingPaid: listRelations(findPartners, 'invTotPendingPaid'),
    getRelComListForOverdue: listRelations(findPartners, 'invTotDue'),
    getRelComListForPurchase: listRelations(findPartners, 'prodTransTotLatestMon'),
    getRelComListForLatestMonQuotation: listRelations(findPartners, 'quotationTotLatestMon'),
    getRelComListForLatestMonPaid: listRelations(findPartners, 'mnyTransTotLatestMon'),
  }),
};

/** All relations, or those of which a total isn't 0. */
function listRelations(find: Finder, total?: keyof typeof totals): Action {
  return (call) => {
    const { sells, other } = postedSides(call);
    // Undefined `others` means no restriction, while an empty list means that no company
    // qualifies. The two must not be mixed up.
    const scope: RelationScope = { call, sells, others: other ? [other] : undefined };
    if (total) {
      // This has to come before the finder, which cuts the result into pages: filtering a finished
      // page would leave it short.
      const sums = [...totals[total](scope)];
      scope.others = sums.filter(([, sum]) => cents(sum) > 0).map(([entId]) => entId);
    }
    // The finder is also what checks the right for the side asked for, so a new finder has to do
    // so as well.
    return { Rel: toRelations(call, sells, find(scope)) };
  };
}

/**
 * Takes one company instead of a page. It need not have a member record: without one, it is
 * treated as a company of the network and the partner rights apply.
 */
function getRelByAttr(call: Call): Partial<Rel> {
  const { sells, other: entId } = postedSides(call);
  const name = entId ? settlingCompanyName(call, entId) : notFound(members);
  // Undefined for a company known only through the network, which then gets neither a `relId` nor
  // a `pointTot`.
  const member = call.store.first(members, { entId });
  // The detail of a supplier who also buys shows their balance as a customer.
  const isManagedSupplier = member && isSupplier(member) && hasRight(call, BIZMEM_SUPPLIER);
  if (!member) checkMayReadPartners(call, sells);
  else if (!isManagedSupplier) checkMayReadMembers(call, sells);
  const { memId: relId, pointTot } = member ?? {};
  return toRelations(call, sells, [{ relId, entId, name, pointTot }])[0];
}

/** The buyer is `frId`, the seller `toId`. */
function postedSides(call: Call) {
  // Any `frId` but the caller's own company means that the caller sells. A list of customers can
  // thus post just `toId`: `sells` is true, and without a `frId` no single company is singled out.
  const sells = call.number('rel.frId') !== call.owner;
  return { sells, other: call.number(sells ? 'rel.frId' : 'rel.toId') };
}

function checkMayReadMembers(call: Call, sells: boolean): void {
  checkRight(call, ...(sells ? CUSTOMER_READERS : SUPPLIER_READERS));
}

function checkMayReadPartners(call: Call, sells: boolean): void {
  checkRight(call, sells ? DISTRIBUTORMGT : DISTRIBUTOR_SUPPLIER_MGT);
}

/**
 * `relationActions` refers to the finders before this line is reached, which works because
 * function declarations are hoisted; a `const` arrow function would fail at load.
 */
function findMembers({ call, sells, others }: RelationScope): Counterpart[] {
  checkMayReadMembers(call, sells);
  const role = sells ? { cust: RS_YES } : { supplier: RS_YES };
  const fullName = new Containing(call.text(sells ? 'rel.frName' : 'rel.toName'));
  const type = new Except(TypeParam.USER_T_MEMBER_GUEST);
  const criteria = { ...role, entId: others, fullName, type, stat };
  // The page comes from the posted `rel`, hence `rels` here although the rows are members.
  return call.store
    .find(members, criteria, { ...call.page(rels), ordering: 'fullName' })
    .map(({ memId: relId, entId, fullName: name, pointTot }) => {
      return { relId, entId, name, pointTot };
    });
}

/** A distributor whose grant is disabled stays on its supplier's list, with what it owes. */
function findPartners({ call, sells, others }: RelationScope): Counterpart[] {
  checkMayReadPartners(call, sells);
  // Distributors come from the company's own `rels`, read without a condition on `stat`; suppliers
  // come from the network.
  const partners = sells ? call.store.find(rels).map(({ frId }) => frId) : suppliers(call);
  const entId = partners.filter((one) => !others || others.includes(one));
  const name = new Containing(call.text(sells ? 'rel.frName' : 'rel.toName'));
  return companyNames(call).find({ entId, name }, { ...call.page(rels), ordering: 'name' });
}

function toRelations(call: Call, sells: boolean, others: Counterpart[]): Partial<Rel>[] {
  // Each total is computed once for the whole page and then looked up by company, instead of once
  // per company.
  const scope = { call, sells, others: others.map(({ entId }) => entId) };
  const sums = Object.entries(totals).map(([name, total]) => [name, total(scope)] as const);
  // The caller's own company must be in its network, since its name is read for each relation.
  const own = network(call).get(call.owner)!;
  const curr = homeCurr(call.store);
  return others.map(({ relId, entId, name, pointTot }) => {
    const [buyer, seller] = sells ? [{ entId, name }, own] : [own, { entId, name }];
    // The sums are spread last under their names in `totals`, so a new entry there appears in
    // every answer. A company without an entry in a sum gets 0.
    return {
      relId,
      frId: buyer.entId,
      frName: buyer.name,
      toId: seller.entId,
      toName: seller.name,
      cust: sells ? RS_YES : RS_NO,
      supplier: sells ? RS_NO : RS_YES,
      stat,
      curr,
      pointTot,
      ...Object.fromEntries(sums.map(([name, sum]) => [name, cents(sum.get(entId) ?? 0)])),
    };
  });
}
