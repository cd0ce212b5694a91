import { Store } from '@server/store/store';
import { sequences } from './tables';

/** The next number of the documents with this prefix: "SO-000142". */
export function nextNumber(store: Store, prefix: string): string {
  return nextInSequence(store, `document.${prefix}`, prefix);
}

/** Counts a sequence of the company on, and writes the new value with leading zeros. */
export function nextInSequence(store: Store, name: string, prefix = ''): string {
  const sequence = store.first(sequences, { name }) ?? store.insert(sequences, { name });
  const last = sequence.last + 1;
  store.update(sequences, sequence.custSeqId, { last });
  return prefix + String(last).padStart(6, '0');
}
