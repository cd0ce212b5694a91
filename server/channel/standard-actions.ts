import { StatusParam } from '@app/core/entity/status-param';
import { Criteria, Except } from '@server/store/store';
import { Table } from '@server/store/table';
import { Action } from './action';
import { Call } from './call';
import { refuse } from './refusal';

/** The rows that the form asks for, under the record's name. */
export function list<R extends object>(table: Table<R>, fixed?: Criteria<R>): Action {
  return (call) => ({
    [table.name]: call.store.find(table, listCriteria(call, table, fixed), call.page(table)),
  });
}

/** The one row that the form describes. */
export function one<R extends object>(table: Table<R>, fixed?: Criteria<R>): Action {
  return (call) => call.store.first(table, listCriteria(call, table, fixed)) ?? refuse('No Data');
}

/** The row whose id is posted without the record's prefix: "termsId". */
export function byId<R extends object>(table: Table<R>): Action {
  return (call) => call.store.get(table, call.number(table.key)) ?? refuse('No Data');
}

/** The form's criteria plus the fixed ones. Deleted rows match only if a status is posted. */
export function listCriteria<R extends object>(
  call: Call,
  table: Table<R>,
  fixed?: Criteria<R>,
): Criteria<R> {
  const notDeleted = 'stat' in table.columns ? { stat: new Except(StatusParam.COMMON_DELETE) } : {};
  return { ...notDeleted, ...call.criteria(table), ...fixed };
}

export function create<R extends object>(table: Table<R>, fixed?: Partial<R>): Action {
  return (call) => {
    call.store.insert(table, {
      owner: call.owner,
      ...(call.record(table) as Partial<R>),
      ...fixed,
    });
    return 'Save successfully';
  };
}

/** Changes the fields that the form carries. */
export function update<R extends object>(table: Table<R>): Action {
  return (call) => {
    if (!call.store.update(table, call.id(table), call.record(table))) refuse('No Data');
    return 'Update successfully';
  };
}

/** Refuses a form in which the record's name is blank. */
export function requireName<R extends { name?: string }>(table: Table<R>, action: Action): Action {
  return (call) =>
    call.text(`${table.alias}.name`).trim() ? action(call) : refuse('Please enter the name');
}

/** Sets the status of the rows whose ids the form field `ids` lists. */
export function setStatus<R extends { stat: number }>(
  table: Table<R>,
  ids: string,
  stat: number,
  allowed: (stat: number) => boolean = () => true,
): Action {
  return (call) => {
    const rows = call.store.find(table, { [table.key]: call.ids(ids) } as Criteria<R>);
    if (!rows.length) refuse('No Data');
    if (!rows.every((row) => allowed(row.stat))) refuse('This can no longer be changed');
    const selected = { [table.key]: rows.map((row) => row[table.key]) } as Criteria<R>;
    call.store.update(table, selected, { stat } as Partial<R>);
    return 'Update successfully';
  };
}
