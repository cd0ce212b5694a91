/*
 * Turns a stored order and its lines into the data of a printable paper: letterhead, dates,
 * parties, line table, totals and remarks. `orderPaper` first has `orderWording` decide whether
 * the paper goes abroad, and passes that one `Wording` to the helpers that write labels, days and
 * countries. The helpers read from the stores they are given and change nothing. Amounts come from
 * `orderTotals`; the code here splits them into rows that still add up.
 */
import { cents, priceText, sumOf } from '@app/core/entity/money';
import { remarkWords } from '@app/core/entity/remark-markup';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getAddrOnPaper } from '@app/erp/entity/address-text';
import { isQuotationTrans } from '@app/erp/entity/type-labels';
import { orderTotals, reducedSale } from '@app/oms/entity/order-totals';
import { homeCountry } from '@server/areas/company/profile';
import { addrs, contacts, members } from '@server/areas/partners/tables';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { findAddress } from '@server/documents/addresses';
import { ReadonlyDocument } from '@server/documents/kind';
import { memoOf } from '@server/documents/memo';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper, Party } from '@server/print/paper';
import { ReadonlyStore } from '@server/store/store';
import { isPaidOnTheSpot, isStockOrder, partnerOf } from './orders';
import { Order, OrderLine, orderLines } from './tables';

const { TRANSFADDR_T_TRANS_BILL, TRANSFADDR_T_TRANS_SHIPPING } = TypeParam;
const { ADDR_T_MEMBER_LIST, AMOUNT_T_IN_TAX, PRODTRANS_T_S_POS, RMK_T_PT_PRODITM } = TypeParam;

/** The printed form of an order. */
export function orderPaper(
  call: Call,
  { record: order, store }: ReadonlyDocument<Order>,
  title: string,
): Paper {
  const { owner, prodTransId, custRef, rmk } = order;
  const lines = store.find(orderLines, { prodTransId });
  // The order and the partner records are in the same store here; `orderWording` takes two stores
  // for callers whose order is stored elsewhere.
  const words = orderWording(call, store, store, order);
  const prices: Paper['columns'] = [
    { heading: words.say('Price'), kind: 'price' },
    { heading: words.say('Amount'), kind: 'amount' },
  ];
  const isPriced = !isStockOrder(order);
  // `receiptPaper` picks from this result by position: the first fact as the date, and cells 0, 1
  // and 4 of the columns and lines. Reordering them here changes the receipt.
  return {
    company: letterhead(call, store, owner, words),
    title: words.say(title),
    reference: custRef,
    facts: facts(words, order),
    addresses: orderAddresses(words, store, order, owner),
    columns: [
      { heading: words.say('Item'), kind: 'text' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Unit'), kind: 'code' },
      ...(isPriced ? prices : []),
    ],
    lines: lines.map((line) => [
      describeLine(store, line),
      line.qty,
      line.unit,
      line.price,
      line.price * line.qty,
    ]),
    totals: isPriced ? totals(words, order, lines) : [],
    remarks: words.remarks(remarkWords(rmk)),
  };
}

/** The words of a paper about an order. It goes abroad if a party or an address of the order is there. */
export function orderWording(
  call: Call,
  authorStore: ReadonlyStore,
  orderStore: ReadonlyStore,
  order?: Order,
): Wording {
  const { lang } = call.session;
  // Without an order there is no place to compare, so the wording gets only its language.
  if (!order) return new Wording(lang);
  const { prodTransId: owner } = order;
  const places = [
    findAddress(orderStore, { type: TRANSFADDR_T_TRANS_BILL, owner }),
    findAddress(orderStore, { type: TRANSFADDR_T_TRANS_SHIPPING, owner }),
    partnerAddress(authorStore, order),
  ];
  const home = homeCountry(authorStore);
  // A missing address or one without a country doesn't count as abroad. With SG as home, a bill
  // address in SG, no shipping address and a partner in ID give true.
  return new Wording(
    lang,
    places.some((place) => !!place?.country && place.country !== home),
  );
}

function facts(words: Wording, order: Order): Paper['facts'] {
  const { transDate, transType, curr } = order;
  // An order paid on the spot has no payment date to announce, so its stored `dueDate` is ignored
  // and the row is left out.
  const dueDate = isPaidOnTheSpot(order) ? '' : order.dueDate;
  const due = isQuotationTrans(transType) ? words.say('Expired Date') : words.say('Payment Date');
  const dated: Paper['facts'] = dueDate ? [[due, words.day(dueDate)]] : [];
  return [[words.say('Date'), words.day(transDate)], ...dated, [words.say('Currency'), curr]];
}

/** The parties of an order, on a paper that the company `author` writes, and more about the buyer. */
export function orderAddresses(
  words: Wording,
  store: ReadonlyStore,
  order: Order,
  author: number,
  details: string[] = [],
): Paper['addresses'] {
  const supplier = { label: words.say('Supplier'), ...partnerParty(words, store, order) };
  const buyer = orderAddress(words, store, order, TRANSFADDR_T_TRANS_BILL);
  // The supplier is named only if the author isn't the seller itself, whose name is already in the
  // letterhead. The `details` follow the last line of the bill address.
  return [
    ...(order.frId === author ? [] : [supplier]),
    { label: words.say('Bill to'), name: buyer.name, lines: [...buyer.lines, ...details] },
    {
      label: words.say('Ship to'),
      ...orderAddress(words, store, order, TRANSFADDR_T_TRANS_SHIPPING),
    },
  ];
}

/** The other party of an order with its address and whom to ask there. */
function partnerParty(words: Wording, store: ReadonlyStore, order: Order): Party {
  const { entId: owner, entName: name } = partnerOf(order);
  const addr = partnerAddress(store, order);
  const contact = store.first(contacts, { owner, stat: StatusParam.COMMON_ACTIVE });
  const { tel, mobile, email } = store.first(members, { entId: owner }) ?? {};
  // Blank entries drop out, so a partner without a contact leaves no gap. The contact's own phone
  // and email go before those of the member record, and a landline before a mobile within each.
  const lines = nonEmpty(
    contact?.name,
    getAddrOnPaper(addr),
    words.country(addr?.country),
    contact?.tel || contact?.mobile || tel || mobile,
    contact?.email || email,
  );
  return { name, lines };
}

/** The type matters: the owner of a colleague's home address is a user, whose id may be the same. */
function partnerAddress(store: ReadonlyStore, order: Order) {
  const { entId: owner } = partnerOf(order);
  return store.first(addrs, { owner, type: ADDR_T_MEMBER_LIST, stat: StatusParam.COMMON_ACTIVE });
}

/** An order's bill or shipping address, by its `TRANSFADDR_T_` code. */
export function orderAddress(
  words: Wording,
  store: ReadonlyStore,
  order: Order,
  type: number,
): Party {
  const addr = findAddress(store, { type, owner: order.prodTransId });
  const name = addr?.company || order.toName;
  // Without a stored address the block still names the buyer. With one, its company name goes
  // before the order's `toName`.
  if (!addr) return { name, lines: [] };
  const { contact, country, tel, mobile } = addr;
  const lines = nonEmpty(contact, getAddrOnPaper(addr), words.country(country), tel || mobile);
  return { name, lines };
}

/** The product's name, with the discount and the remark on further lines. */
function describeLine(store: ReadonlyStore, line: OrderLine): string {
  const { prodTransItmId, prodFullName, price1 } = line;
  // Without a discount this is an empty string, which `nonEmpty` leaves out, so the item gets no
  // blank line.
  const discount = discountOf(line) && `${priceText(price1)} − ${discountOf(line)}`;
  return nonEmpty(prodFullName, discount, lineRemark(store, prodTransItmId)).join('\n');
}

/** What the order says about one of its lines, such as "Gift wrap". */
export function lineRemark(orderStore: ReadonlyStore, owner: number): string {
  return remarkWords(memoOf(orderStore, { type: RMK_T_PT_PRODITM, owner }));
}

/** "5%"; nothing where the line has its full price. */
export function discountOf({ price, price1 }: Pick<OrderLine, 'price' | 'price1'>): string {
  // A `price` of 0.0475 against a `price1` of 0.05 gives 1 − 0.95, so "5%". A price above `price1`
  // counts as no discount.
  return price1 > price ? percent(1 - price / price1) : '';
}

function totals(words: Wording, order: Order, lines: OrderLine[]): Paper['totals'] {
  const { subtotal, tax, total } = orderTotals(lines, order.amtType);
  const isIncluded = order.amtType === AMOUNT_T_IN_TAX;
  const taxes = taxRows(words, lines, tax);
  // With included tax the rows only explain the total. A single tax reads just "Includes Tax";
  // from two on, each row adds its tax's name to tell them apart.
  const included = taxes.map(([name, amount]): [string, number] => [
    nonEmpty(words.say('Includes Tax'), taxes.length > 1 && name).join(' '),
    amount,
  ]);
  return [
    [words.say('Subtotal'), subtotal],
    ...(isIncluded ? included : taxes),
    words.total(order.curr, total),
    ...reductions(words, order, lines),
  ];
}

/** What was taken off at the counter, and the tax and the amount that remain. */
function reductions(words: Wording, order: Order, lines: OrderLine[]) {
  const { transType, amtType, mnyAfDisc, vouch, mnyVal2, mnySale } = order;
  const { total } = orderTotals(lines, amtType);
  // Only a counter sale whose final amount differs from the total of its lines gets these rows.
  if (transType !== PRODTRANS_T_S_POS || mnySale === total) return [];
  const rows: NonNullable<Paper['totals']> = [
    [words.say('Discount'), cents(mnyAfDisc - total)],
    [words.say('Voucher'), -vouch],
    [words.say('Redeem Point'), -mnyVal2],
    [words.say('Tax Included in Amount'), reducedSale(order, lines).tax],
  ];
  // Reductions of zero are hidden. The final amount is added after the filter, so it shows even if
  // vouchers or points bring it to 0.
  const shown = rows.filter(([, amount]) => amount);
  shown.push([words.say('Amount'), mnySale]);
  return shown;
}

/** A row for each tax of the lines. The last one takes what is left of the rounded `total`. */
export function taxRows(
  words: Wording,
  lines: { taxName: string; tax: number; qty?: number }[],
  total: number,
): NonNullable<Paper['totals']> {
  const names = [...new Set(lines.filter(({ tax }) => tax).map(({ taxName }) => taxName))];
  // One tax takes the whole `total` without adding up its lines. If no line has tax, the row
  // stays, under the general label.
  if (names.length < 2) return [[names[0] || words.say('Tax Total'), total]];
  let left = total;
  return names.map((name, at) => {
    const ofName = lines.filter(({ taxName }) => taxName === name);
    const isLast = at === names.length - 1;
    // Suppose two taxes come to 1.234 each and `total` is 2.47. The first row shows 1.23 and the
    // last 2.47 − 1.23 = 1.24; rounding both would print 2.46 in all. `cents` also clears the
    // floating-point residue of the subtraction.
    const amount = isLast ? cents(left) : cents(sumOf(ofName, ({ tax, qty = 1 }) => tax * qty));
    left -= amount;
    return [name || words.say('Tax Total'), amount];
  });
}

function percent(part: number): string {
  // At most two decimals: a third off prints as "33.33%".
  return part.toLocaleString('en', { style: 'percent', maximumFractionDigits: 2 });
}
