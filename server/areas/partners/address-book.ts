import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listCriteria } from '@server/channel/standard-actions';
import { Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import { isPartner } from './companies';
import { members } from './tables';

/** A contact or an address. */
interface Entry {
  owner?: number;
  type?: number;
  stat?: number;
}

// Contacts and addresses use the same type codes.
const { CONTACT_T_COM: OWN, CONTACT_T_MEMBER: MEMBER } = TypeParam;
const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/** The entries about one company. For a partner, these are the partner's own entries. */
export function findEntries<R extends Entry>(call: Call, table: Table<R>): R[] {
  const company = call.number(`${table.alias}.owner`);
  const store = isPartner(call, company) ? call.store.of(company) : call.store;
  const criteria = { type: [OWN, MEMBER], ...listCriteria(call, table) } as Criteria<R>;
  return store.find(table, criteria, call.page(table));
}

/** One entry, even if deleted, since documents may still refer to it. */
export function findEntry<R extends Entry>(call: Call, table: Table<R>, id = 0): R | undefined {
  const own = call.store.get(table, id);
  if (own) return own;
  const other = call.store.everywhere.get(table, id);
  return other?.type === OWN && isPartner(call, other.owner!) ? other : undefined;
}

/** Create, update and remove for the company's own contacts or addresses. */
export function ownEntryActions<R extends Entry>(table: Table<R>) {
  return entryActions(table, OWN, (call) => call.owner);
}

/** Create, update and remove for the contacts or addresses of customers and suppliers. */
export function memberEntryActions<R extends Entry>(table: Table<R>) {
  return entryActions(table, MEMBER, (call) => {
    const entId = call.number(`${table.alias}.owner`);
    return call.store.first(members, { entId })?.entId ?? refuse('No Data');
  });
}

function entryActions<R extends Entry>(
  table: Table<R>,
  type: number,
  ownerOf: (call: Call) => number,
): Record<'create' | 'update' | 'remove', Action> {
  const change = (call: Call, ids: number[], changes: Partial<R>) => {
    const criteria = { [table.key]: ids, type } as Criteria<R>;
    if (!call.store.update(table, criteria, changes)) refuse('No Data');
    return 'Update successfully';
  };
  return {
    create: (call) => {
      const owner = ownerOf(call);
      const entry = { ...call.record(table), owner, type, stat: COMMON_ACTIVE };
      call.store.insert(table, entry as Partial<R>);
      return 'Save successfully';
    },
    update: (call) => change(call, [call.id(table)], call.record(table)),
    remove: (call) =>
      change(call, call.ids(`${table.key}List`), { stat: COMMON_DELETE } as Partial<R>),
  };
}
