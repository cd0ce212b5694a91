import { cents } from '@app/core/entity/money';
import { orderTotals } from '@app/oms/entity/order-totals';
import { Call } from '@server/channel/call';
import { ReadonlyDocument } from '@server/documents/kind';
import { Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { Order } from './orders';
import { orderPaper } from './paper';
import { orderLines } from './tables';

/** The order's paper, with what was taken off it at the counter. */
export function receiptPaper(call: Call, document: ReadonlyDocument<Order>): Paper {
  const { prodTransId, amtType, mnyAfDisc, vouch, mnyVal2, mnySale } = document.record;
  const { total } = orderTotals(document.store.find(orderLines, { prodTransId }), amtType);
  const words = new Wording(call.session.lang);
  const paper = orderPaper(call, document, 'Receipt');
  const reductions: [string, number][] = [
    [words.say('Discount'), cents(mnyAfDisc - total)],
    [words.say('Voucher'), -vouch],
    [words.say('Redeem Point'), -mnyVal2],
  ];
  const taken = reductions.filter(([, amount]) => amount);
  if (!taken.length) return paper;
  return { ...paper, totals: [...(paper.totals ?? []), ...taken, [words.say('Amount'), mnySale]] };
}
