import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, signedIn } from '@server/channel/action';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { Store } from '@server/store/store';
import { sequences } from './tables';

/** The sequences from which a form may draw, each with its right. Those of documents aren't here. */
const SEQUENCE_RIGHTS = new Map<string, number>([
  [TypeParam.CUSTSEQ_PROD_REF, FuncParam.PRODMGT],
  [TypeParam.CUSTSEQ_PROD_BARCODE, FuncParam.PRODMGT],
  [TypeParam.CUSTSEQ_BATCH_NUMBER, FuncParam.DOCREATE],
  [TypeParam.CUSTSEQ_ASSET_CODE, FuncParam.ASSETMGT],
]);

export const numberActions: Area = signedIn({
  getCustSeqValByName: (call) => {
    const name = call.text('custSeq.name');
    checkRight(call, SEQUENCE_RIGHTS.get(name) ?? refuse('This was not found'));
    return nextInSequence(call.store, name);
  },
});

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
