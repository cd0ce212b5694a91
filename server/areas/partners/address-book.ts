import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { reachableCompanies, Viewer } from '@server/areas/cross-company';
import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { hasRight } from '@server/channel/rights';
import { listedIds } from '@server/channel/rows';
import { listCriteria, messageOfChange } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import { View } from '@server/store/view';
import { checkMayEditMember, mayReadMember } from './member-rights';
import { members } from './tables';

/** A contact or an address. */
interface Entry {
  owner: number;
  type: number;
  stat: number;
}

/** The entries of one table that the company's partners show of themselves. */
type PartnerEntries<R extends Entry> = (viewer: Viewer) => View<R>;

/** What else a new or changed entry changes. */
type AfterSave<R extends Entry> = (call: Call, entry: R) => void;

// Contacts and addresses use the same type codes.
const { CONTACT_T_COM: OWN, CONTACT_T_MEMBER: MEMBER } = TypeParam;
const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/**
 * The entries about one company. For a partner, these are the partner's own entries. The staff's
 * home addresses are never listed: where one's own stands among them would give the others away.
 */
export function findEntries<R extends Entry>(
  call: Call,
  table: Table<R>,
  ofPartners: PartnerEntries<R>,
): R[] {
  const criteria = listCriteria(call, table);
  if (reachableCompanies(call).includes(call.number(`${table.alias}.owner`))) {
    return ofPartners(call).find(criteria, call.page(table));
  }
  const asked = call.number(`${table.alias}.type`);
  const type = [OWN, MEMBER].filter((code) => !asked || code === asked);
  return call.store
    .find(table, { ...criteria, type }, call.page(table))
    .filter((entry) => mayReadEntry(call, entry));
}

/** One entry, even if deleted, since documents may still refer to it. */
export function findEntry<R extends Entry>(
  call: Call,
  table: Table<R>,
  ofPartners: PartnerEntries<R>,
  id: number,
): R | undefined {
  const own = call.store.get(table, id);
  if (!own) return ofPartners(call).get(id);
  return mayReadEntry(call, own) ? own : undefined;
}

/** Whoever may read the record that an entry belongs to may read the entry. */
export function mayReadEntry(call: Call, { owner, type }: Entry): boolean {
  if (type === MEMBER) return mayReadMember(call, memberOf(call, owner));
  if (type === TypeParam.ADDR_T_STAFF) {
    return owner === call.user || hasRight(call, FuncParam.HRMMGT, FuncParam.STAFFEDIT);
  }
  return type === OWN;
}

function memberOf({ store }: Call, entId: number) {
  return store.first(members, { entId }) ?? notFound(members);
}

/** Create, update and remove for the company's own contacts or addresses. */
export function ownEntryActions<R extends Entry>(table: Table<R>, afterSave?: AfterSave<R>) {
  return entryActions(table, OWN, (call) => call.owner, afterSave);
}

/** Create, update and remove for the contacts or addresses of customers and suppliers. */
export function memberEntryActions<R extends Entry>(table: Table<R>, afterSave?: AfterSave<R>) {
  const checkOwner = (call: Call, entId: number) => {
    checkMayEditMember(call, memberOf(call, entId));
    return entId;
  };
  return entryActions(table, MEMBER, checkOwner, afterSave);
}

/** `checkOwner` gives the company that an entry is stored for, or refuses the one that is named. */
function entryActions<R extends Entry>(
  table: Table<R>,
  type: number,
  checkOwner: (call: Call, entId: number) => number,
  afterSave: AfterSave<R> = () => undefined,
): Record<'create' | 'update' | 'remove', Action> {
  const change = (call: Call, entries: object, changes: Partial<R>) => {
    const criteria = { ...entries, type } as Criteria<R>;
    for (const { owner } of call.store.find(table, criteria)) checkOwner(call, owner);
    if (!call.store.update(table, criteria, changes)) notFound(table);
    return messageOfChange(changes);
  };
  return {
    create: (call) => {
      const owner = checkOwner(call, call.number(`${table.alias}.owner`));
      const entry = { ...call.record(table), owner, type, stat: COMMON_ACTIVE };
      afterSave(call, call.store.insert(table, entry as Partial<R>));
      return 'Save successfully';
    },
    update: (call) => {
      const id = call.id(table);
      const message = change(call, { [table.key]: id, stat: NOT_DELETED }, call.record(table));
      afterSave(call, call.store.get(table, id)!);
      return message;
    },
    remove: (call) => {
      const entries = { [table.key]: listedIds(call, table) };
      return change(call, entries, { stat: COMMON_DELETE } as Partial<R>);
    },
  };
}
