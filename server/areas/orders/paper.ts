import { cents } from '@app/core/entity/money';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isQuotationTrans } from '@app/erp/entity/type-labels';
import { orderTotals } from '@app/oms/entity/order-totals';
import { transProfiles } from '@server/areas/company/tables';
import { network } from '@server/areas/cross-company';
import { formatAddress } from '@server/areas/partners/addresses';
import { addrs } from '@server/areas/partners/tables';
import { Call } from '@server/channel/call';
import { countryNames } from '@server/channel/countries';
import { translate } from '@server/channel/texts';
import { findAddress } from '@server/documents/addresses';
import { ReadonlyDocument } from '@server/documents/kind';
import { memoOf } from '@server/documents/memo';
import { Paper, Party } from '@server/print/paper';
import { ReadonlyStore } from '@server/store/store';
import { Order, OrderLine, partnerOf } from './orders';
import { orderLines } from './tables';

const { TRANSFADDR_T_TRANS_BILL, TRANSFADDR_T_TRANS_SHIPPING } = TypeParam;
const { ADDR_T_COM_LIST, AMOUNT_T_IN_TAX, RMK_T_PT_PRODITM } = TypeParam;

/** The words of a printed document, which is in English or in Chinese. */
class Wording {
  private readonly lang: string;

  constructor(lang: string) {
    this.lang = lang.startsWith('zh') ? lang : 'en';
  }

  say(text: string): string {
    return translate(text, this.lang);
  }

  country(code: string): string {
    return countryNames(this.lang)(code);
  }
}

/** The printed form of an order. */
export function orderPaper(
  call: Call,
  { record: order, store }: ReadonlyDocument<Order>,
  title: string,
): Paper {
  const { owner, prodTransId, custRef, rmk } = order;
  const lines = store.find(orderLines, { prodTransId });
  const words = new Wording(call.session.lang);
  return {
    company: letterhead(call, store, owner),
    title: words.say(title),
    reference: custRef,
    facts: facts(words, order),
    addresses: addresses(words, store, order),
    columns: [
      { heading: words.say('Item'), kind: 'text' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Unit'), kind: 'code' },
      { heading: words.say('Price'), kind: 'amount' },
      { heading: words.say('Amount'), kind: 'amount' },
    ],
    lines: lines.map((line) => [
      describeLine(store, line),
      line.qty,
      line.unit,
      line.price,
      line.price * line.qty,
    ]),
    totals: totals(words, order, lines),
    remarks: rmk ? [[words.say('Remark'), rmk]] : [],
  };
}

function letterhead(call: Call, store: ReadonlyStore, entId: number): Party {
  const { name = '', fullName, tel, email } = network(call).get(entId) ?? {};
  const office = store.first(addrs, { owner: entId, type: ADDR_T_COM_LIST });
  return { name: fullName || name, lines: nonEmpty(office && formatAddress(office), tel, email) };
}

function facts(words: Wording, order: Order): Paper['facts'] {
  const { transDate, dueDate, transType, curr } = order;
  const due = isQuotationTrans(transType) ? words.say('Expired Date') : words.say('Payment Date');
  const dated: Paper['facts'] = dueDate ? [[due, formatDay(dueDate)]] : [];
  return [[words.say('Date'), formatDay(transDate)], ...dated, [words.say('Currency'), curr]];
}

function addresses(words: Wording, store: ReadonlyStore, order: Order): Paper['addresses'] {
  const { entName } = partnerOf(order);
  const home = store.first(transProfiles, {})?.loc;
  const isPurchase = isPurchaseTrans(order.transType);
  const address = (label: string, type: number) => {
    const addr = findAddress(store, { type, owner: order.prodTransId });
    const name = addr?.company || (isPurchase ? order.toName : entName);
    if (!addr) return { label, name, lines: [] };
    const { contact, country, tel, mobile } = addr;
    const abroad = country !== home && words.country(country);
    return { label, name, lines: nonEmpty(contact, formatAddress(addr), abroad, tel || mobile) };
  };
  return [
    ...(isPurchase ? [{ label: words.say('Supplier'), name: entName, lines: [] }] : []),
    address(words.say('Bill to'), TRANSFADDR_T_TRANS_BILL),
    address(words.say('Ship to'), TRANSFADDR_T_TRANS_SHIPPING),
  ];
}

/** The product's name, with the discount and the remark on further lines. */
function describeLine(store: ReadonlyStore, line: OrderLine): string {
  const { prodTransItmId: owner, prodFullName, price, price1 } = line;
  const discount = price1 > price && `${cents(price1).toFixed(2)} − ${percent(1 - price / price1)}`;
  const remark = memoOf(store, { type: RMK_T_PT_PRODITM, owner });
  return nonEmpty(prodFullName, discount, remark).join('\n');
}

function totals(words: Wording, order: Order, lines: OrderLine[]): Paper['totals'] {
  const { subtotal, tax, total } = orderTotals(lines, order.amtType);
  const isIncluded = order.amtType === AMOUNT_T_IN_TAX;
  const [taxName, ...others] = new Set(lines.map((line) => line.taxName));
  const ownName = !isIncluded && !others.length && taxName;
  return [
    [words.say('Subtotal'), subtotal],
    [ownName || words.say(isIncluded ? 'Includes Tax' : 'Tax Total'), tax],
    [`${words.say('Total')} ${order.curr}`, total],
  ];
}

function nonEmpty(...texts: (string | false | undefined)[]): string[] {
  return texts.filter((text): text is string => !!text);
}

function percent(part: number): string {
  return part.toLocaleString('en', { style: 'percent', maximumFractionDigits: 2 });
}

/** "DD-MM-YYYY" */
function formatDay(date: string): string {
  return date.slice(0, 10).split('-').reverse().join('-');
}
