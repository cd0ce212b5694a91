import { StatusParam } from '@app/core/entity/status-param';
import { Ent } from '@app/crm/entity/ent';
import { ents } from '@server/areas/company/tables';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listCriteria } from '@server/channel/standard-actions';
import { Store } from '@server/store/store';
import { members, rels } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** The companies that the caller's company deals with. */
export const companyActions: Area = signedIn({
  getEntById: (call) => knownCompany(call, call.number('entId')) ?? refuse('No Data'),
  getRelSupplierList: entList(distributors),
  getRelSupplierListWithOwner: entList((call) => [call.owner, ...distributors(call)]),
  getRelParSupplierList: entList(suppliers),
  getRelParSupplierListWithOwner: entList((call) => [call.owner, ...suppliers(call)]),
});

/** Lets a company sell the products of another. */
export function addDistributor({ everywhere }: Store, frId: number, toId: number): void {
  everywhere.insert(rels, { frId, toId, stat });
}

/** Whether one of the two companies distributes for the other. */
export function isPartner(call: Call, entId: number): boolean {
  return [...distributors(call), ...suppliers(call)].includes(entId);
}

/** The companies that sell the products of the caller's. */
export function distributors({ store, owner: toId }: Call): number[] {
  return store.everywhere.find(rels, { toId, stat }).map(({ frId }) => frId!);
}

export function suppliers({ store, owner: frId }: Call): number[] {
  return store.everywhere.find(rels, { frId, stat }).map(({ toId }) => toId!);
}

function entList(entIds: (call: Call) => number[]): Action {
  return (call) => {
    const page = call.page(ents);
    const criteria = { ...listCriteria(call, ents), entId: entIds(call) };
    const ordering = page.ordering || 'name';
    return { Ent: call.store.everywhere.find(ents, criteria, { ...page, ordering }) };
  };
}

/** A company that the caller's deals with. */
export function knownCompany(call: Call, entId: number): Ent | undefined {
  const isKnown =
    entId === call.owner || call.store.count(members, { entId }) > 0 || isPartner(call, entId);
  return isKnown ? call.store.everywhere.get(ents, entId) : undefined;
}

/** The name of a known company for a document; empty for the id 0. */
export function companyName(call: Call, entId: number): string {
  return entId ? (knownCompany(call, entId) ?? refuse('No Data')).name : '';
}
