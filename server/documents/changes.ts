import { StatusParam } from '@app/core/entity/status-param';
import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { messageOfChange } from '@server/channel/standard-actions';
import { Table } from '@server/store/table';
import { findDocument, getDocument, writableDocument } from './access';
import { announce } from './announce';
import { approvalStateOf, Document, requireValid } from './kind';
import { nextNumber } from './numbers';
import { askApproval, pendingStepOf, withdrawStep } from './steps';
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
 * Changes a document's content, if the caller has the right and its state allows it. It asks nobody,
 * since more may follow: a rejected document stays rejected until it is submitted.
 */
export function editDocument<R extends object, T>(
  call: Call,
  table: Table<R>,
  id: number,
  edit: (record: R) => T,
): T {
  return changeDocument(call, table, id, edit, reopen);
}

/** The same for a change with which the user has finished: the document is asked for anew. */
export function submitDocument<R extends object, T>(
  call: Call,
  table: Table<R>,
  id: number,
  edit: (record: R) => T,
): T {
  const editValid = (record: R) => {
    const result = edit(record);
    requireValid(getDocument(call.store, table, id));
    return result;
  };
  return changeDocument(call, table, id, editValid, askApproval);
}

function changeDocument<R extends object, T>(
  call: Call,
  table: Table<R>,
  id: number,
  edit: (record: R) => T,
  updateApproval: (call: Call, document: Document<R>) => void,
): T {
  const before = writableDocument(call, table, id);
  if (!before.kind.isEditable(before.record)) refuse('This can no longer be changed');
  before.kind.beforeEdit?.(call, before.record);
  const changesBefore = call.store.changes;
  const result = edit(before.record);
  // One that was only looked at stays with its approver, or approved.
  if (call.store.changes === changesBefore && isAskedOrApproved(before)) return result;
  const edited = getDocument(call.store, table, id);
  // The edit may have made it another kind's or another person's.
  if (edited.kind !== before.kind || edited.kind.personOf) writableDocument(call, table, id);
  updateApproval(call, edited);
  finishChange(call, table, id, before.record);
  return result;
}

/** An approval is for the document as it stood, so a change withdraws it. */
function reopen<R extends object>(call: Call, document: Document<R>): void {
  const { kind, id, store } = document;
  if (!isAskedOrApproved(document)) return;
  if (!kind.reopened) return askApproval(call, document);
  withdrawStep(document);
  store.update(kind.table, id, kind.reopened);
}

function isAskedOrApproved<R extends object>(document: Document<R>): boolean {
  return !!pendingStepOf(document) || approvalStateOf(document) === StatusParam.COMMON_ACTIVE;
}

/**
 * An action that replaces a document's fields by those that `posted` reads from the form, of which
 * "Save" is the only end.
 */
export function updateDocument<R extends object>(
  table: Table<R>,
  posted: (call: Call, stored: R) => Partial<R>,
): Action {
  return (call) => {
    const id = call.id(table);
    submitDocument(call, table, id, (stored) => call.store.update(table, id, posted(call, stored)));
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
  answer = messageOfChange(state),
): Action {
  return (call) => {
    for (const id of listedIds(call, table)) {
      if (!isAllowed(writableDocument(call, table, id).record)) {
        refuse('This can no longer be changed');
      }
      setDocumentState(call, table, id, state);
    }
    return answer;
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
