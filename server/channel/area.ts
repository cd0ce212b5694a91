import { StatusParam } from '@app/core/entity/status-param';
import { Criteria, Except } from '../store/store';
import { Table } from '../store/table';
import { Call } from './call';
import { refuse } from './refusal';

/** A picture or a document, in place of a record. */
export class FileAnswer {
  constructor(
    readonly type: string,
    readonly bytes: Buffer | Promise<Buffer>,
  ) {}
}

/**
 * What an action answers: a record bare, a list under its record's name, a count, or a message,
 * which the caller reads in their language.
 */
export type Answer = object | number | string;

export interface Action {
  (call: Call): Answer;
  /** Answers without a sign-in. */
  open?: boolean;
  /** Answers a text in the bar-separated form. */
  content?: boolean;
  /** Is fetched by its address, and answers a file. */
  download?: boolean;
}

/** A server area: its actions by name. */
export type Area = Record<string, Action>;

export function open(action: (call: Call) => Answer): Action {
  return Object.assign(action, { open: true });
}

export function content(action: (call: Call) => string): Action {
  return Object.assign(action, { content: true });
}

export function download(action: (call: Call) => FileAnswer): Action {
  return Object.assign(action, { download: true });
}

/** The rows that the form asks for, under the record's name. */
export function list<R extends object>(table: Table<R>, only?: Criteria<R>): Action {
  return (call) => ({
    [table.name]: call.store.find(table, asked(call, table, only), call.page(table)),
  });
}

/** The one row that the form describes. */
export function one<R extends object>(table: Table<R>, only?: Criteria<R>): Action {
  return (call) => call.store.first(table, asked(call, table, only)) ?? refuse('No Data');
}

/** The row whose id the form gives bare: "termsId". */
export function byId<R extends object>(table: Table<R>): Action {
  return (call) => call.store.get(table, call.number(table.key)) ?? refuse('No Data');
}

/** What the form asks for, without deleted rows unless it asks for them. */
export function asked<R extends object>(
  call: Call,
  table: Table<R>,
  only?: Criteria<R>,
): Criteria<R> {
  const present = 'stat' in table.columns ? { stat: new Except(StatusParam.COMMON_DELETE) } : {};
  return { ...present, ...call.criteria(table), ...only };
}

export function create<R extends object>(table: Table<R>, also?: Partial<R>): Action {
  return (call) => {
    call.store.insert(table, { owner: call.owner, ...call.record(table), ...also });
    return 'Save successfully';
  };
}

/** Changes the fields that the form carries. */
export function update<R extends object>(table: Table<R>): Action {
  return (call) => {
    const record = call.record(table);
    if (!call.store.update(table, Number(record[table.key]), record)) refuse('No Data');
    return 'Update successfully';
  };
}

/** Lets only forms through that give the record a name. */
export function named<R extends { name?: string }>(table: Table<R>, action: Action): Action {
  return (call) =>
    call.text(`${table.alias}.name`).trim() ? action(call) : refuse('Please enter the name');
}

/** Gives the rows whose ids the form lists a status: enabled, disabled, deleted. */
export function mark<R extends { stat?: number }>(
  table: Table<R>,
  ids: string,
  stat: number,
  allowed: (stat: number) => boolean = () => true,
): Action {
  return (call) => {
    const rows = call.store.find(table, { [table.key]: call.ids(ids) } as Criteria<R>);
    if (!rows.length) refuse('No Data');
    if (!rows.every((row) => allowed(row.stat ?? 0))) refuse('This can no longer be changed');
    const marked = { [table.key]: rows.map((row) => row[table.key]) } as Criteria<R>;
    call.store.update(table, marked, { stat } as Partial<R>);
    return 'Update successfully';
  };
}
