import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { getRow } from '@server/channel/rows';
import { Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import { readDocument } from './access';

/*
 * The lines of a document are read by whoever may read the document. A line names its document in a
 * column that is called like the document's id.
 */

/** An action that lists the lines of the document which the form names: "pickTransItm.pickTransId". */
export function listLines<R extends object, L extends object>(
  table: Table<R>,
  lines: Table<L>,
  fixed?: Criteria<L>,
): Action {
  return (call) => {
    const { id, store } = readDocument(call, table, call.id(table, lines.alias));
    return { [lines.name]: store.find(lines, { ...fixed, [table.key]: id } as Criteria<L>) };
  };
}

export function readLine<R extends object, L extends object>(
  call: Call,
  table: Table<R>,
  lines: Table<L>,
  id: number,
): L {
  const line = getRow(call.store, lines, id);
  readDocument(call, table, Number(line[table.key as string as keyof L]));
  return line;
}
