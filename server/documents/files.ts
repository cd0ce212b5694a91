import { today } from '@app/core/entity/today';
import { Area, download, FileAnswer, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { getRow } from '@server/channel/rows';
import { files } from '@server/channel/tables';
import { fileAddress, pictureAt, storeFile } from '@server/channel/uploads';
import { dayAfter, now } from '@server/store/days';
import { Above, Below } from '@server/store/store';
import { readDocument } from './access';
import { Document, kinds } from './kind';

export const fileActions: Area = signedIn({ image: download(image) });

/** Uploads of a user that can wait for their document. */
const MOST_WAITING = 20;

/**
 * Stores an upload that only its sender sees until `linkFile` gives it to a document. One that waits
 * for longer than a day belongs to a form that was never saved, and goes.
 */
export function storePrivateFile(call: Call, ...allowedTypes: string[]): number {
  const { store, user: privateTo } = call;
  const fileId = storeFile(call, ...allowedTypes);
  store.update(files, fileId, { privateTo });
  const yesterday = new Below(dayAfter(today(), -1));
  store.delete(files, { privateTo: new Above(0), createdOn: yesterday });
  const latest = { ordering: 'fileId DESC', index: MOST_WAITING, size: 1 };
  const [oldest] = store.find(files, { privateTo }, latest);
  if (oldest) store.delete(files, oldest.fileId);
  return fileId;
}

/** Gives the caller's private file to a document, whose readers find it at the answered address. */
export function linkFile<R extends object>(
  call: Call,
  fileId: number,
  { kind, id: documentId }: Document<R>,
): string {
  const link = { documentTable: kind.table.name, documentId, privateTo: 0 };
  if (!call.store.update(files, { fileId, privateTo: call.user }, link)) notFound(files);
  return `${fileAddress(fileId)}&table=${link.documentTable}&document=${documentId}`;
}

/** Stores the uploaded photo for the readers of a document. */
export function storePhoto<R extends object>(call: Call, document: Document<R>) {
  const fileId = storePrivateFile(call, 'image/');
  return pictureAt(fileId, linkFile(call, fileId, document));
}

/** Copies a stored photo for the readers of another document. */
export function copyPhoto<R extends object>(call: Call, fileId: number, document: Document<R>) {
  const { store, user: privateTo } = call;
  const { type } = getRow(store, files, fileId);
  const bytes = store.blob(files, 'bytes', fileId);
  const copy = store.insert(files, { type, bytes, privateTo, createdOn: now() });
  return pictureAt(copy.fileId, linkFile(call, copy.fileId, document));
}

/**
 * A file of a document is found only through that document. The columns pass over the case of letters,
 * so the search takes the name of the table that was checked, not the one in the address.
 */
function image(call: Call): FileAnswer {
  const fileId = call.number('id');
  const table = kinds.find((kind) => kind.table.name === call.text('table'))?.table;
  const documentId = table ? call.number('document') : 0;
  const { store } = table ? readDocument(call, table, documentId) : call;
  const link = { documentTable: table?.name ?? '', documentId };
  const { type } =
    store.first(files, { fileId, ...link, privateTo: [0, call.user] }) ?? notFound(files);
  return new FileAnswer(type, store.blob(files, 'bytes', fileId)!);
}
