import { Ent } from '@app/crm/entity/ent';
import { ents } from '@server/areas/company/tables';
import {
  companyNames,
  distributors,
  knownCompany,
  network,
  relatedCompanies,
  suppliers,
} from '@server/areas/cross-company';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listCriteria } from '@server/channel/standard-actions';
import { mayReadMember } from './member-rights';
import { members } from './tables';

/** The companies that the caller's company deals with. */
export const companyActions: Area = signedIn({
  getEntById,
  getRelSupplierList: listCompanies(distributors),
  getRelSupplierListWithOwner: listCompanies((call) => [call.owner, ...distributors(call)]),
  getRelParSupplierList: listCompanies(suppliers),
});

function getEntById(call: Call): Ent {
  const entId = call.number('entId');
  if (knownCompany(call, entId)) return readCompany(call, entId);
  return companyNames(call).get(entId) ?? notFound(ents);
}

function listCompanies(entIds: (call: Call) => number[]): Action {
  return (call) => {
    const page = call.page(ents);
    const criteria = { ...listCriteria(call, ents), entId: entIds(call) };
    const ordering = page.ordering || 'name';
    return { Ent: network(call).find(criteria, { ...page, ordering }) };
  };
}

/** The name of a known company for a document; empty for the id 0. */
export function companyName(call: Call, entId: number): string {
  return entId ? readCompany(call, entId).name : '';
}

/** The name of a company with which money is settled, which goes on after its grant is disabled. */
export function settlingCompanyName(call: Call, entId: number): string {
  const isRelated = relatedCompanies(call).includes(entId);
  return isRelated ? companyNames(call).get(entId)!.name : companyName(call, entId);
}

/** A customer or supplier is shown only to those who may read them as a member. */
function readCompany(call: Call, entId: number): Ent {
  const member = call.store.first(members, { entId });
  if (member && !mayReadMember(call, member)) refuse('You do not have the right to do this');
  return knownCompany(call, entId) ?? notFound(ents);
}
