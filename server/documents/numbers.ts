import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { sequences } from './tables';

/** The sequences from which a form may draw. Those of documents aren't among them. */
const PRODUCT_SEQUENCES: string[] = [TypeParam.CUSTSEQ_PROD_REF, TypeParam.CUSTSEQ_PROD_BARCODE];

export const numberActions: Area = requireRight([FuncParam.PRODMGT], {
  getCustSeqValByName: (call) => {
    const name = call.text('custSeq.name');
    return PRODUCT_SEQUENCES.includes(name) ? nextInSequence(call, name) : refuse('No Data');
  },
});

/** The next number of the documents with this prefix: "SO-000142". */
export function nextNumber(store: Store, prefix: string): string {
  return nextInSequence({ store }, `document.${prefix}`, prefix);
}

/** Counts a sequence of the company on, and writes the new value with leading zeros. */
export function nextInSequence({ store }: Pick<Call, 'store'>, name: string, prefix = ''): string {
  const sequence = store.first(sequences, { name }) ?? store.insert(sequences, { name });
  const last = sequence.last + 1;
  store.update(sequences, sequence.custSeqId, { last });
  return prefix + String(last).padStart(6, '0');
}
