/*
 * Composes the printed form of an invoice or a tax invoice as a `Paper` value. Amounts and lines
 * come from the invoice, while wording, discounts and addresses depend on its order. One
 * `Wording`, made from that order, is handed to the helpers that build the facts, the buyer's
 * details and the totals. Rows that would have nothing to say are left out.
 */
import { openAmount } from '@app/fms/entity/inv';
import { invoiceTotals } from '@app/oms/entity/order-totals';
import { discountOf, orderAddresses, orderWording, taxRows } from '@server/areas/orders/paper';
import { orderLines } from '@server/areas/orders/tables';
import { paymentDetails } from '@server/areas/orders/terms';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { orderOf } from './billable';
import { isDone, isTaxInvoice, linesOf } from './invoices';
import { Invoice, InvoiceLine } from './tables';

/** The printed form of an invoice or a tax invoice. */
export function invoicePaper(call: Call, invoice: Invoice, title: string): Paper {
  // Comes before the order and the lines are read. Paid invoices pass as well, since `DONE`
  // includes them.
  if (!isDone(invoice)) refuse('Only an invoice that is done can be printed');
  const { owner, transId, custRef, rmk } = invoice;
  // The order comes with the store to read it from. Order lines and addresses are looked up there,
  // but the invoice's own lines in `call.store`.
  const { store: orderStore, order } = orderOf(call, transId);
  const words = orderWording(call, call.store, orderStore, order);
  const lines = linesOf(call.store, invoice);
  // `id` is that of the order line that an invoice line bills. The `!` relies on that line being
  // in `orderStore`.
  const discountText = (id: number) => {
    const discount = discountOf(orderStore.get(orderLines, id)!);
    return discount && `${words.say('Discount')} ${discount}`;
  };
  // `price` and `tax` are per unit: 3 pieces at a price of 10 with a tax of 1 print 3 as tax and
  // 30 as amount. The cells of a line must keep the order of `columns`.
  return {
    company: letterhead(call, call.store, owner, words),
    title: words.say(title),
    reference: custRef,
    facts: facts(words, invoice),
    addresses: orderAddresses(words, orderStore, order, owner, taxpayer(call, words, invoice)),
    columns: [
      { heading: words.say('Item'), kind: 'text' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Unit'), kind: 'code' },
      { heading: words.say('Price'), kind: 'price' },
      { heading: words.say('Tax'), kind: 'amount' },
      { heading: words.say('Amount'), kind: 'amount' },
    ],
    lines: lines.map(({ prodName, qty, unit, price, tax, prodTransItmId }) => [
      nonEmpty(prodName, discountText(prodTransItmId)).join('\n'),
      qty,
      unit,
      price,
      tax * qty,
      price * qty,
    ]),
    totals: totals(words, invoice, lines),
    remarks: words.remarks(rmk),
  };
}

/** What a tax invoice says about its buyer. */
function taxpayer({ store }: Call, words: Wording, invoice: Invoice): string[] {
  // `false` for an ordinary invoice, and empty if the buyer has no payment details; both give an
  // empty list.
  const buyer = isTaxInvoice(invoice) && paymentDetails(store, invoice.toId);
  if (!buyer) return [];
  const details = [
    ['Taxpayer ID', buyer.val5],
    ['Registered Address', buyer.val11],
    ['Account Bank', buyer.val12],
    ['Bank Account', buyer.val6],
  ];
  return details.filter(([, text]) => text).map(([label, text]) => `${words.say(label)}: ${text}`);
}

function facts(words: Wording, invoice: Invoice): Paper['facts'] {
  const due: Paper['facts'] = [
    [words.say('Due Date'), words.day(invoice.dueDate)],
    [words.say('Terms'), invoice.termsName],
  ];
  const all: Paper['facts'] = [
    [words.say('Invoice Date'), words.day(invoice.crtDate)],
    // A tax invoice is never paid, and doesn't follow when its invoice gets other terms.
    ...(isTaxInvoice(invoice) ? [] : due),
    [words.say('Order Ref.'), invoice.transCustRef],
    [words.say('Currency'), invoice.curr],
  ];
  // Drops a row without a value, such as the terms of an invoice that has no `termsName`.
  return all.filter(([, value]) => value);
}

function totals(words: Wording, invoice: Invoice, lines: InvoiceLine[]): Paper['totals'] {
  const { curr, amt, amtRcvd } = invoice;
  const { subtotal, tax } = invoiceTotals(lines, amt);
  const payments: Paper['totals'] = [
    [words.say('Paid'), amtRcvd],
    [`${words.say('Balance')} ${curr}`, openAmount(invoice)],
  ];
  // The total is the stored `amt`, not a new sum of the lines. Of 100 with 30 paid, the last rows
  // show 30 and 70; with nothing paid, both are left out.
  return [
    [words.say('Subtotal'), subtotal],
    ...taxRows(words, lines, tax),
    words.total(curr, amt),
    ...(amtRcvd ? payments : []),
  ];
}
