import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { sequences } from './tables';

export const numberActions: Area = signedIn({
  getCustSeqValByName: (call) => nextInSequence(call, call.text('custSeq.name')),
});

/** Counts a sequence of the company on, and writes the new value with leading zeros. */
export function nextInSequence({ store }: Pick<Call, 'store'>, name: string, prefix = ''): string {
  const sequence = store.first(sequences, { name }) ?? store.insert(sequences, { name, last: 0 });
  const last = (sequence.last ?? 0) + 1;
  store.update(sequences, sequence.custSeqId!, { last });
  return prefix + String(last).padStart(6, '0');
}
