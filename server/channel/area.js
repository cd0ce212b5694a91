import { StatusParam } from '@app/core/entity/status-param';
import { Except } from '../store/store';
import { refuse } from './refusal';
/** A picture or a document, in place of a record. */
export class FileAnswer {
  type;
  bytes;
  constructor(type, bytes) {
    this.type = type;
    this.bytes = bytes;
  }
}
export function open(action) {
  return Object.assign(action, { open: true });
}
export function content(action) {
  return Object.assign(action, { content: true });
}
export function download(action) {
  return Object.assign(action, { download: true });
}
/** The rows that the form asks for, under the record's name. */
export function list(table, only) {
  return (call) => ({
    [table.name]: call.store.find(table, asked(call, table, only), call.page(table)),
  });
}
export function count(table, only) {
  return (call) => call.store.count(table, asked(call, table, only), call.page(table));
}
/** The one row that the form describes. */
export function one(table, only) {
  return (call) => call.store.first(table, asked(call, table, only)) ?? refuse('No Data');
}
/** What the form asks for, without deleted rows unless it asks for them. */
export function asked(call, table, only) {
  const present = 'stat' in table.columns ? { stat: new Except(StatusParam.COMMON_DELETE) } : {};
  return { ...present, ...call.criteria(table), ...only };
}
export function create(table, also) {
  return (call) => {
    call.store.insert(table, { owner: call.owner, ...call.record(table), ...also });
    return 'Save successfully';
  };
}
/** Changes the fields that the form carries. */
export function update(table) {
  return (call) => {
    const record = call.record(table);
    if (!call.store.update(table, Number(record[table.key]), record)) refuse('No Data');
    return 'Update successfully';
  };
}
/** Gives the rows whose ids the form lists a status: enabled, disabled, deleted. */
export function mark(table, ids, stat, allowed = () => true) {
  return (call) => {
    const rows = call.store.find(table, { [table.key]: call.ids(ids) });
    if (!rows.length) refuse('No Data');
    if (!rows.every((row) => allowed(row.stat ?? 0))) refuse('This can no longer be changed');
    const marked = { [table.key]: rows.map((row) => row[table.key]) };
    call.store.update(table, marked, { stat });
    return 'Update successfully';
  };
}
