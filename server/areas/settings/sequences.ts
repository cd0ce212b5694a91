import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { prods } from '@server/areas/products/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { nextInSequence } from '@server/documents/numbers';

/**
 * The sequences from which a form may draw, each with its right, and with the column if products bear
 * its numbers. Those of documents aren't here.
 */
const SEQUENCES = new Map<string, [right: number, column?: keyof Prod]>([
  [TypeParam.CUSTSEQ_PROD_REF, [FuncParam.PRODMGT, 'text1']],
  [TypeParam.CUSTSEQ_PROD_BARCODE, [FuncParam.PRODMGT, 'barcode']],
  [TypeParam.CUSTSEQ_BATCH_NUMBER, [FuncParam.DOCREATE]],
  [TypeParam.CUSTSEQ_ASSET_CODE, [FuncParam.ASSETMGT]],
]);

export const sequenceActions: Area = signedIn({ getCustSeqValByName });

/** Passes over the numbers that products bear already, such as those of another company's. */
function getCustSeqValByName(call: Call): string {
  const { store } = call;
  const name = call.text('custSeq.name');
  const [right, column] = SEQUENCES.get(name) ?? refuse('This was not found');
  checkRight(call, right);
  let number: string;
  do number = nextInSequence(store, name);
  while (column && store.count(prods, { [column]: number }));
  return number;
}
