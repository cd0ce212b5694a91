import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { orderTotals } from '@app/oms/entity/order-totals';
import { counterPayments } from '@server/areas/pos/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { Call } from '@server/channel/call';
import { ReadonlyDocument } from '@server/documents/kind';
import { Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { Order } from './orders';
import { orderPaper } from './paper';
import { orderLines } from './tables';

/** The order's paper, with what was taken off it at the counter and how it was paid. */
export function receiptPaper(call: Call, document: ReadonlyDocument<Order>): Paper {
  const words = new Wording(call.session.lang);
  const paper = orderPaper(call, document, 'Receipt');
  return {
    ...paper,
    facts: [...paper.facts, ...paymentFacts(words, document)],
    addresses: [{ label: words.say('Customer'), name: document.record.toName, lines: [] }],
    totals: [...(paper.totals ?? []), ...reductions(words, document)],
  };
}

function paymentFacts(words: Wording, { record, store }: ReadonlyDocument<Order>): Paper['facts'] {
  const { prodTransId, payType, statMny } = record;
  if (statMny !== StatusParam.MNY_FINISH) return [];
  const payMode = store.first(systemInfos, { list: 'payment', val2: String(payType) });
  const {
    bank = '',
    chequeNumber = '',
    rmk = '',
  } = store.first(counterPayments, { prodTransId }) ?? {};
  const facts: Paper['facts'] = [
    [words.say('Pay Mode'), payMode?.text1 ?? ''],
    [words.say('Bank'), bank],
    [words.say('Cheque NO.'), chequeNumber],
    [words.say('Remark'), rmk],
  ];
  return facts.filter(([, text]) => text);
}

/** Ends with the amount that remains, unless nothing was taken off. */
function reductions(words: Wording, { record, store }: ReadonlyDocument<Order>) {
  const { prodTransId, amtType, mnyAfDisc, vouch, mnyVal2, mnySale } = record;
  const { total } = orderTotals(store.find(orderLines, { prodTransId }), amtType);
  const rows: [label: string, amount: number][] = [
    [words.say('Discount'), cents(mnyAfDisc - total)],
    [words.say('Voucher'), -vouch],
    [words.say('Redeem Point'), -mnyVal2],
  ];
  const taken = rows.filter(([, amount]) => amount);
  if (taken.length) taken.push([words.say('Amount'), mnySale]);
  return taken;
}
