import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { Table } from '@server/store/table';
import { findDocument, getDocument, writableDocument } from './access';
import { announce } from './announce';
import { nextNumber } from './numbers';
import { askApproval, withdrawStep } from './steps';
import { Recipient } from './tables';

/*
 * The only ways in which a document changes. Each brings its approval, its books and its notice up
 * to date.
 */

/** Stores a new document with the next number of its kind, for a caller who has the right. */
export function createDocument<R extends object>(
  call: Call,
  table: Table<R>,
  fields: Partial<R>,
): R {
  const record = deriveDocument(call, table, fields);
  writableDocument(call, table, Number(record[table.key]));
  return record;
}

/** The same for a document that the server makes of another one, whoever the caller is. */
export function deriveDocument<R extends object>(
  call: Call,
  table: Table<R>,
  fields: Partial<R>,
): R {
  const { store } = call;
  const id = Number(store.insert(table, { ...fields, owner: call.owner })[table.key]);
  const { kind } = findDocument(store, table, id) ?? refuse('Please select a type');
  if (kind.prefix) {
    const ref = nextNumber(store, kind.prefix);
    const number: object = { ref, custRef: ref };
    store.update(table, id, number);
  }
  askApproval(call, getDocument(store, table, id));
  return finishChange(call, table, id);
}

/**
 * Changes a document's content, or submits it, if the caller has the right and its state allows it.
 * An approval is for the document as it stood, so a submitted one is asked for anew.
 */
export function editDocument<R extends object, T>(
  call: Call,
  table: Table<R>,
  id: number,
  edit: (record: R) => T,
): T {
  const before = writableDocument(call, table, id);
  if (!before.kind.isEditable(before.record)) refuse('This can no longer be changed');
  const result = edit(before.record);
  const edited = getDocument(call.store, table, id);
  // The edit may have made it another kind's or another person's.
  if (edited.kind !== before.kind || edited.kind.personOf) writableDocument(call, table, id);
  askApproval(call, edited);
  finishChange(call, table, id, before.record);
  return result;
}

/** An action that replaces a document's fields by those that `posted` reads from the form. */
export function updateDocument<R extends object>(
  table: Table<R>,
  posted: (call: Call, stored: R) => Partial<R>,
): Action {
  return (call) => {
    const id = call.id(table);
    editDocument(call, table, id, (stored) => call.store.update(table, id, posted(call, stored)));
    return 'Update successfully';
  };
}

/**
 * Notes what has become of a document: delivered, paid, reopened. It checks no right and asks for
 * no approval. A document that is no longer submitted loses its open step, but keeps its approval
 * state unless `state` resets it.
 */
export function setDocumentState<R extends object>(
  call: Call,
  table: Table<R>,
  id: number,
  state: Partial<R>,
): void {
  const before = getDocument(call.store, table, id);
  call.store.update(table, id, state);
  const document = getDocument(call.store, table, id);
  if (!document.kind.isSubmitted(document.record)) withdrawStep(document);
  finishChange(call, table, id, before.record);
}

/** An action that cancels, deletes or reopens the documents listed in "prodTransIdList" or its like. */
export function setListedState<R extends object>(
  table: Table<R>,
  isAllowed: (record: R) => boolean,
  state: Partial<R>,
): Action {
  return (call) => {
    for (const id of listedIds(call, table)) {
      if (!isAllowed(writableDocument(call, table, id).record)) {
        refuse('This can no longer be changed');
      }
      setDocumentState(call, table, id, state);
    }
    return 'Done';
  };
}

/** The same where only their status decides, and changes. */
export function setListedStatus<R extends { stat: number }>(
  table: Table<R>,
  stat: number,
  isAllowed: (stat: number) => boolean,
): Action {
  return setListedState(table, (record) => isAllowed(record.stat), { stat } as Partial<R>);
}

/** Runs the kind's `afterChange`, and tells the outcome. The `recipients` get the document back. */
export function finishChange<R extends object>(
  call: Call,
  table: Table<R>,
  id: number,
  before?: R,
  recipients: Recipient[] = [],
): R {
  let document = getDocument(call.store, table, id);
  if (document.kind.afterChange) {
    document.kind.afterChange(call, document.record, before);
    document = getDocument(call.store, table, id);
  }
  announce(call, document, recipients);
  return document.record;
}
