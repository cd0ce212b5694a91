import { Criteria, ReadonlyStore } from '@server/store/store';
import { Shape, Table } from '@server/store/table';
import { Call } from './call';
import { notFound, refuse, refuseIfEmpty } from './refusal';

/** The company's row with this id. Refuses any other id. */
export function getRow<R extends object>(store: ReadonlyStore, table: Table<R>, id: number): R {
  return store.get(table, id) ?? notFound(table);
}

/** The row whose id the form holds: "prod.prodAttrId". */
export function postedRow<R extends object>(call: Call, table: Table<R>): R {
  return getRow(call.store, table, call.id(table));
}

/** The ids that the form lists: "prodAttrIdList". Refuses an empty list. */
export function listedIds(call: Call, table: Shape): number[] {
  return refuseIfEmpty(call.ids(`${table.key}List`));
}

/** The company's rows among those ids. Refuses a list that names none of them. */
export function listedRows<R extends object>(call: Call, table: Table<R>): R[] {
  const listed = { [table.key]: listedIds(call, table) } as Criteria<R>;
  const rows = call.store.find(table, listed);
  return rows.length ? rows : notFound(table);
}

/** Refuses an id that is neither 0 nor one of the rows that a form offers. */
export function checkSelected<R extends object>(
  store: ReadonlyStore,
  table: Table<R>,
  selected: number[],
  offered: Criteria<R> = {},
): void {
  const ids = selected.filter(Boolean);
  if (store.count(table, { ...offered, [table.key]: ids }) < ids.length) {
    refuse('Something that you selected does not exist');
  }
}
