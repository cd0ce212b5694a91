import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Table } from '@server/store/table';
import { getDocument, readDocument } from './access';
import { editDocument } from './changes';
import { Document, Extras, kinds, ReadonlyDocument } from './kind';

/** How forms name a memo, an album, attachments or an address: its type code and its record's id. */
export interface ExtraKey {
  type: number;
  owner: number;
}

/** The document that an extra belongs to, if the caller may read it. */
export function readOwner(call: Call, extra: keyof Extras, key: ExtraKey): ReadonlyDocument {
  const { table, id } = locateOwner(call, extra, key);
  return readDocument(call, table, id);
}

/** Changes an extra, which is a change of its document like any other. */
export function editOwner(
  call: Call,
  extra: keyof Extras,
  key: ExtraKey,
  edit: (document: Document) => void,
): void {
  if (!key.owner) refuse('Please Save First.');
  const { table, id } = locateOwner(call, extra, key);
  editDocument(call, table, id, () => edit(getDocument(call.store, table, id)));
}

/** The type code alone says in which table the owner stands: ids repeat from one table to the next. */
function locateOwner(call: Call, extra: keyof Extras, { type, owner }: ExtraKey) {
  const declares = (extras: Extras) => [extras[extra]].flat().includes(type);
  for (const kind of kinds) {
    const { table } = kind;
    if (declares(kind)) return { table, id: owner };
    const lines = kind.lines?.find(declares)?.table as Table<Record<string, number>> | undefined;
    if (lines) return { table, id: call.store.get(lines, owner)?.[table.key] ?? 0 };
  }
  return refuse('This was not found');
}
