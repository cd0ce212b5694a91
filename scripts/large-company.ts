// Writes a data file in which a demo company has traded for five years, to measure with:
// `npx tsx scripts/large-company.ts data/large.db`, `DATA=data/large.db npm start`, and sign in as "mei".
// A second argument such as 0.1 makes a smaller one.
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Prod } from '@app/pms/entity/prod';
import { areas, tables } from '@server/areas';
import { conversions } from '@server/areas/conversions';
import { pickAndDeliver, receiveGoods } from '@server/areas/deliveries/demo';
import { Invoice } from '@server/areas/invoices/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { Dispatcher } from '@server/channel/dispatcher';
import { fillDemo } from '@server/demo/demo';
import { DemoUser } from '@server/demo/demo-user';
import { openDataFile } from '@server/store/data-file';
import { submitDelivery } from '@server/testing/deliveries';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { payInvoice } from '@server/testing/payments';
import settings from '../src/settings.json';

const [file, scale = '1'] = process.argv.slice(2);
/**
 * Rounds up, so that a small scale still leaves at least one of each: 0.1 makes 5 sales and 1
 * purchase a day. The number of days is not scaled.
 */
const scaled = (count: number) => Math.ceil(count * Number(scale));
const DAYS = 5 * 365;
const PARTNERS = scaled(20_000);
const PRODUCTS = scaled(10_000);
const SALES = scaled(42);
const PURCHASES = scaled(4);
const DAYS_TO_PAY = 30;
const { RS_YES } = SystemParam;

/** How far the clock is behind, so that every document bears the day on which it is written. */
let daysAgo = DAYS;
/**
 * Kept because the replacement below needs the real clock; calling Date.now there would call
 * itself without end.
 */
const present = Date.now;
Date.now = () => present() - daysAgo * 86_400_000;
// A date made without arguments doesn't ask Date.now, so the replaced clock has to be passed in.
// Dates made from given values stay as they are.
globalThis.Date = new Proxy(Date, {
  construct: (date, values, target) =>
    Reflect.construct(date, values.length ? values : [Date.now()], target) as Date,
});

/** Always the same numbers, so that two files are alike. */
let seed = 1;
/**
 * Gives a whole number from 0 to limit - 1 and moves the seed on. The product stays far below
 * 2^53, so it is exact. One more call anywhere changes all numbers after it: the first gives
 * 48271, so "Product 0" is priced 1 + 3271 / 100 = 33.71.
 */
function below(limit: number): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed % limit;
}

Object.assign(SystemParam, settings);
const { store, close } = openDataFile(file, tables, conversions);
await fillDemo(store);
const dispatcher = new Dispatcher({ store, areas, send: () => undefined });
/** Signed in anew, since sessions end over night. */
const signIn = () => new DemoUser(dispatcher, store, 'mei');

// The clock still stands at the first day here, so partners and goods are as old as the first
// trade.
store.transaction(() => {
  const mei = signIn();
  // All are customers, and those at 0, 10, 20 and so on are suppliers too: 2,000 of 20,000.
  for (let at = 0; at < PARTNERS; at++) {
    const user = {
      firstName: `Partner ${at}`,
      cust: RS_YES,
      supplier: at % 10 ? undefined : RS_YES,
    };
    mei.do('user/createMember', { user, custAttr: {} });
  }
  for (let at = 0; at < PRODUCTS; at++) {
    const price = 1 + below(5000) / 100;
    const prod = { name: `Product ${at}`, barcode: `L${at}`, price, cost: price / 2, invt: RS_YES };
    mei.do('prod/createProd', { prod });
  }
});
const mine = signIn().store;
const partners = mine.find(members, { cust: RS_YES }).map(({ entId }) => entId);
const suppliers = mine.find(members, { supplier: RS_YES }).map(({ entId }) => entId);
/**
 * The demo data may bring goods of its own; the name picks out those made above, which the first
 * day stocks up.
 */
const goods = mine.find(prods, { invt: RS_YES }).filter(({ name }) => name.startsWith('Product '));

/**
 * The invoices not yet paid, one list for each day, the oldest first.
 */
const unpaid: Invoice[][] = [];
// The clock reads this same variable, so counting down moves the date forward. The last day traded
// is yesterday, as the loop ends at 0.
for (; daysAgo > 0; daysAgo--) {
  store.transaction(() => tradeOneDay(signIn()));
  if (daysAgo % 30 === 0) console.log(`${daysAgo} days to go`);
}
close();

function tradeOneDay(mei: DemoUser): void {
  const billed: Invoice[] = [];
  const buy = (products: Prod[], qty: number) => {
    const frId = suppliers[below(suppliers.length)];
    billed.push(trade(mei, { transType: TypeParam.PRODTRANS_T_P, frId }, products, qty));
  };
  // The first day's purchases last for all the years.
  if (daysAgo === DAYS) {
    // One order for every 50 goods, so 10,000 goods make 200 orders. They come before the day's
    // sales, which deliver from this stock.
    for (let at = 0; at < goods.length; at += 50) buy(goods.slice(at, at + 50), 100_000);
  }
  for (let count = 0; count < PURCHASES; count++) buy(someGoods(20), 50);
  for (let count = 0; count < SALES; count++) {
    const toId = partners[below(partners.length)];
    const head = { transType: TypeParam.PRODTRANS_T_S, toId };
    billed.push(trade(mei, head, someGoods(1 + below(8)), 1 + below(9)));
  }
  unpaid.push(billed);
  // Today's list is already in the queue, so the first payment falls on day 31, for the invoices
  // of day 1. At the end those of the last 30 days are left unpaid.
  if (unpaid.length > DAYS_TO_PAY) {
    for (const invoice of unpaid.shift()!) payInvoice(mei, invoice, { mny: invoice.amt });
  }
}

/**
 * Draws each product independently, so the same one may be in a document twice.
 */
function someGoods(count: number): Prod[] {
  return Array.from({ length: count }, () => goods[below(goods.length)]);
}

/** Orders the goods, delivers them and bills them. */
function trade(mei: DemoUser, head: Partial<ProdTrans>, products: Prod[], qty: number): Invoice {
  const isPurchase = head.transType === TypeParam.PRODTRANS_T_P;
  // A purchase takes the cost and the purchase tax, a sale the price and the sales tax. A product
  // priced at 20 is therefore bought at 10.
  const lines = products.map(({ prodId, price, cost, salesTaxId, purchaseTaxId }) => ({
    prodId,
    qty,
    price: isPurchase ? cost : price,
    taxId: isPurchase ? purchaseTaxId : salesTaxId,
  }));
  const prodTransId = submitOrder(mei, head, lines);
  const delivery = submitDelivery(mei, prodTransId);
  if (isPurchase) receiveGoods(mei, delivery);
  else pickAndDeliver(mei, delivery);
  return submitInvoice(mei, prodTransId);
}
