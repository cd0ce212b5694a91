import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { hasRight, siteGrants } from '@server/channel/rights';
import { NOT_DELETED } from '@server/store/codes';
import { ReadonlyStore, Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { Document, DocumentKind, kinds, kindsOf, ReadonlyDocument, stepTypes } from './kind';
import { audits } from './tables';

/** A document of the store's company, whoever asks. */
export function findDocument<R extends object, S extends ReadonlyStore>(
  store: S,
  table: Table<R>,
  id: number,
): (ReadonlyDocument<R> & { store: S }) | undefined {
  const record = store.get(table, id);
  const kind = record && kindsOf(table).find((one) => one.covers?.(record) ?? true);
  return kind && { kind, id, record, store };
}

export function getDocument<R extends object>(
  store: Store,
  table: Table<R>,
  id: number,
): Document<R> {
  return findDocument(store, table, id) ?? notFound(table);
}

/** A document that the caller may read. It may be another company's. */
export function readDocument<R extends object>(
  call: Call,
  table: Table<R>,
  id: number,
): ReadonlyDocument<R> {
  const document = findVisible(call, table, id) ?? notFound(table);
  return mayRead(call, document) ? document : refuse('You do not have the right to do this');
}

/** A document of the caller's company that the caller has the right to change, in whatever state. */
export function writableDocument<R extends object>(
  call: Call,
  table: Table<R>,
  id: number,
): Document<R> {
  const document = getDocument(call.store, table, id);
  return mayWrite(call, document) ? document : refuse('You do not have the right to do this');
}

/** The document that a notice or a bookmark names, if the caller may read it. */
export function findReadable(
  call: Call,
  by: 'notice' | 'bookmark',
  type: number,
  id: number,
): ReadonlyDocument | undefined {
  const table = kinds.find((kind) => kind[by] === type)?.table;
  const document = table && findVisible(call, table, id);
  return document && mayRead(call, document) ? document : undefined;
}

/** False if the caller may read no document of this kind, whichever it is. */
export function mayReadAny(call: Call, kind: DocumentKind): boolean {
  const isApprover = call.store.first(audits, { auditor: call.user, type: stepTypes(kind) });
  return !!kind.personOf || !!isApprover || hasRight(call, ...kind.writers, ...kind.readers);
}

/** The kinds of the modules that are open. Nothing of the others waits for anybody. */
export function kindsInUse(call: Call): DocumentKind[] {
  const features = new Set(siteGrants(call).map(({ val }) => val));
  return kinds.filter(({ writers }) => writers.some((right) => features.has(right)));
}

/** The criteria of all steps of a document, also those from when it was of another kind. */
export function stepsOf<R extends object>({ kind, id }: Pick<ReadonlyDocument<R>, 'kind' | 'id'>) {
  return { type: kindsOf(kind.table).flatMap(stepTypes), custId: id };
}

function findVisible<R extends object>(call: Call, table: Table<R>, id: number) {
  const sharing = kindsOf(table).find((kind) => kind.findStore);
  return findDocument(sharing?.findStore?.(call, id) ?? call.store, table, id);
}

function mayRead<R extends object>(call: Call, document: ReadonlyDocument<R>): boolean {
  const { kind, record } = document;
  const only = kind.onlyReaders?.(call, record);
  if (only) return hasRight(call, ...only);
  const isAllowed = kind.personOf
    ? kind.personOf(record) === call.user || hasRight(call, ...kind.readers)
    : hasRight(call, ...kind.writers, ...kind.readers);
  const asked = { auditor: call.user, stat: NOT_DELETED };
  return isAllowed || call.store.count(audits, { ...stepsOf(document), ...asked }) > 0;
}

function mayWrite<R extends object>(call: Call, { kind, record }: Document<R>): boolean {
  const isOfOthers = !!kind.personOf && kind.personOf(record) !== call.user;
  return hasRight(call, ...kind.writers) && (!isOfOthers || hasRight(call, ...kind.readers));
}
