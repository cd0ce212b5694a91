/*
 * Answers a signed-in user's download with a PDF, choosing the paper by the `type` number of the
 * call.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { Area, download, FileAnswer, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Paper } from '@server/print/paper';
import { render } from '@server/print/render';
import { orderPaper } from './paper';

export const printActions: Area = signedIn({ download: download(printDocument) });

/** What can be printed, by the `REPORT_T_` code that the address names. */
const papers: Partial<Record<number, (call: Call) => Paper>> = {
  [TypeParam.REPORT_T_ORDER]: orderPaper,
};

function printDocument(call: Call): FileAnswer {
  // A code without an entry in `papers` ends here with a refusal, before anything is rendered.
  const paper = papers[call.number('type')] ?? refuse('No Data');
  return new FileAnswer('application/pdf', render(paper(call)));
}
