/*
 * Reshapes the paper of an order into a receipt for a narrow roll. `receiptPaper` lets
 * `orderPaper` do the work, then keeps three columns, adds the time and the payment, and replaces
 * the addresses with the customer's name.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { counterPayments } from '@server/areas/pos/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { Call } from '@server/channel/call';
import { ReadonlyDocument } from '@server/documents/kind';
import { Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { orderPaper } from './paper';
import { Order } from './tables';

/** The order's paper, with how it was paid. */
export function receiptPaper(call: Call, document: ReadonlyDocument<Order>): Paper {
  const words = new Wording(call.session.lang);
  const title = 'Receipt';
  const paper = orderPaper(call, document, title);
  const { transDate, toName } = document.record;
  const [[date, day], ...facts] = paper.facts;
  // For "2026-04-03 09:30:00" this is " 09:30", with the space that separates it from the day. A
  // date without a time adds nothing.
  const time = transDate.slice(10, 16);
  const [item, qty, , , amount] = paper.columns;
  return {
    ...paper,
    isReceipt: true,
    // The roll has no room for the others.
    columns: [item, qty, amount],
    lines: paper.lines.map(([name, count, , , sum]) => [name, count, sum]),
    facts: [[date, day + time], ...facts, ...paymentFacts(words, document)],
    addresses: [{ label: words.say('Customer'), name: toName, lines: [] }],
  };
}

function paymentFacts(words: Wording, { record, store }: ReadonlyDocument<Order>): Paper['facts'] {
  const { prodTransId, payType, statMny } = record;
  // Payment details appear only once the order is fully paid.
  if (statMny !== StatusParam.MNY_FINISH) return [];
  // `val2` holds the code as text, so the number is converted to match.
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
  // Blank rows go, so a payment without a bank or cheque number prints neither label.
  return facts.filter(([, text]) => text);
}
