import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { NOT_DELETED } from '@server/store/codes';
import { Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import { Action } from './action';
import { Call } from './call';
import { notFound, refuse } from './refusal';
import { getRow, listedRows } from './rows';

/** The rows that the form asks for, in the order and of the page that it names. */
export function findPage<R extends object>(call: Call, table: Table<R>, fixed?: Criteria<R>): R[] {
  return call.store.find(table, listCriteria(call, table, fixed), call.page(table));
}

/** Those rows, under the name of the table's class. Where that is a `Stored…` one, use `findPage`. */
export function list<R extends object>(table: Table<R>, fixed?: Criteria<R>): Action {
  return (call) => ({ [table.name]: findPage(call, table, fixed) });
}

/** The one row that the form describes. */
export function one<R extends object>(table: Table<R>, fixed?: Criteria<R>): Action {
  return (call) => call.store.first(table, listCriteria(call, table, fixed)) ?? notFound(table);
}

/** The row whose id is posted without the record's prefix: "termsId". */
export function byId<R extends object>(table: Table<R>): Action {
  return (call) => getRow(call.store, table, call.number(table.key));
}

/** The form's criteria plus the fixed ones. Deleted rows match only if a status is posted. */
export function listCriteria<R extends object>(
  call: Call,
  table: Table<R>,
  fixed?: Criteria<R>,
): Criteria<R> {
  return { ...notDeleted(table), ...call.criteria(table), ...fixed };
}

function notDeleted<R extends object>(table: Table<R>): Criteria<R> {
  return 'stat' in table.columns ? ({ stat: NOT_DELETED } as Criteria<R>) : {};
}

/** Stores the form as a new row, which is enabled from the start. */
export function create<R extends { stat: number }>(table: Table<R>, fixed?: Partial<R>): Action {
  return (call) => {
    const posted = call.record(table) as Partial<R>;
    call.store.insert(table, {
      owner: call.owner,
      stat: StatusParam.COMMON_ACTIVE,
      ...posted,
      ...fixed,
    });
    return 'Save successfully';
  };
}

/** Changes the fields that the form carries, unless somebody has deleted the row meanwhile. */
export function update<R extends object>(table: Table<R>, fixed?: Criteria<R>): Action {
  return (call) => {
    const posted = { ...notDeleted(table), [table.key]: call.id(table), ...fixed };
    if (!call.store.update(table, posted, call.record(table))) notFound(table);
    return 'Update successfully';
  };
}

/** Refuses a form in which the record's name is blank. */
export function requireName<R extends { name?: string }>(table: Table<R>, action: Action): Action {
  return (call) =>
    call.text(`${table.alias}.name`).trim() ? action(call) : refuse('Please enter the name');
}

/** Sets the status of the rows that the form lists, if the present one of each allows it. */
export function setStatus<R extends { stat: number }>(
  table: Table<R>,
  stat: number,
  isAllowed: (stat: number) => boolean = () => true,
): Action {
  return (call) => {
    const rows = listedRows(call, table);
    if (!rows.every((row) => isAllowed(row.stat))) refuse('This can no longer be changed');
    const selected = { [table.key]: rows.map((row) => row[table.key]) } as Criteria<R>;
    call.store.update(table, selected, { stat } as Partial<R>);
    return messageOfChange({ stat });
  };
}

/** What the user is told of a change of these fields, which deletes the row if it says so. */
export function messageOfChange(changes: object): string {
  const isDeleted = 'stat' in changes && changes.stat === StatusParam.COMMON_DELETE;
  return isDeleted ? 'Deleted' : 'Update successfully';
}

export function enable<R extends { stat: number }>(table: Table<R>): Action {
  return setStatus(table, StatusParam.COMMON_ACTIVE, isEnable);
}

export function disable<R extends { stat: number }>(table: Table<R>): Action {
  return setStatus(table, StatusParam.COMMON_UNACTIVE, isDisable);
}

/** The rows stay, marked as deleted. */
export function remove<R extends { stat: number }>(table: Table<R>): Action {
  return setStatus(table, StatusParam.COMMON_DELETE, isDeleteable);
}
