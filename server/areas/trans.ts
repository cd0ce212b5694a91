/*
 * Gathers the order actions of the sibling modules into one area and adds the printing of orders
 * as PDF. The groups are spread into one object, so an action name must be unique among them: of
 * two equal names the later one wins. A download request goes through `print`, which picks a paper
 * by its type code and renders it.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { Area, download, FileAnswer } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { Paper } from '../print/paper';
import { render } from '../print/render';
import { orderAddresses } from './order-addresses';
import { draftActions } from './order-drafts';
import { endingActions } from './order-endings';
import { formActions } from './order-forms';
import { lineActions } from './order-lines';
import { listActions } from './order-lists';
import { orderPaper } from './order-paper';
import { transferActions } from './order-transfers';

/** Orders of every kind, from their first draft on. */
export const trans: Area = {
  ...listActions,
  ...draftActions,
  ...lineActions,
  ...formActions,
  ...orderAddresses,
  ...transferActions,
  ...endingActions,
  download: download(print),
};

/** What can be printed, by the `REPORT_T_` code that the address names. */
const papers: Partial<Record<number, (call: Call) => Paper>> = {
  [TypeParam.REPORT_T_ORDER]: orderPaper,
};

function print(call: Call): FileAnswer {
  // A type without an entry in `papers` is refused. To print another kind, add its code and paper
  // builder there.
  const paper = papers[call.number('type')] ?? refuse('No Data');
  return new FileAnswer('application/pdf', render(paper(call)));
}
