/*
 * Checks the counter from placing an order to its payment: prices, lists, reductions, tax, stock
 * and tables. Most tests share one demo and its store, so orders, points and vouchers left by one
 * are still there for the next. They therefore set the member's points and discount themselves,
 * use voucher names of their own and compare balances before and after. The two tests that disable
 * a warehouse or move the clock open a demo of their own. `order` places an order and returns the
 * actions for it, with its id filled in.
 */
import { sumOf } from '@app/core/entity/money';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Resource } from '@app/oms/entity/resource';
import { Account } from '@server/areas/ledger/account';
import { receiptPaper } from '@server/areas/orders/receipt';
import { orderLines, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { pick, stockOf } from '@server/areas/stock/picks';
import { batches, warehouses } from '@server/areas/stock/tables';
import { getDocument } from '@server/documents/access';
import { setDocumentState } from '@server/documents/changes';
import { balanceOf, checkBooks, watchBalances } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { addProduct } from '@server/testing/products';
import { checkOut, payCounterOrder } from './counter';
import { placeCounterOrder } from './demo-counter';
import { resources, vouchers } from './tables';

const [siti] = openDemo().users('siti');
const { store } = siti;
const member = 'Bernard Chew';

// The books of the shared store must agree after each test, also after those whose payments were
// refused.
afterEach(() => checkBooks(store));

/** An order of ten laksas: 89.00, and 8.01 of tax. */
function order(changes: Partial<Parameters<typeof placeCounterOrder>[1]> = {}) {
  const prodTransId = placeCounterOrder(siti, { dishes: { Laksa: 10 }, ...changes });
  // Puts the order's id into `prodTrans` beside whatever fields the form gives, so that callers
  // name only what they change.
  const ask = (action: string, form: Record<string, object> = {}) =>
    siti.do(action, { ...form, prodTrans: { prodTransId, ...form['prodTrans'] } });
  const redeem = { prodTrans: { redm: SystemParam.RS_YES } };
  return {
    prodTransId,
    ask,
    // Reads the row anew at each call, since actions change it after the order was placed.
    stored: () => store.get(orders, prodTransId)!,
    redeemPoints: () => ask('transf/calculatePaymentAmt', redeem) as ProdTrans,
    useVoucher: (ref: string) =>
      ask('mny/checkVoucherAsUsed', { voucher: { ref, num1: prodTransId } }),
    // Each way of paying goes through the same action; only `payType` and the notes differ.
    pay: (mny: number, payType: number = Type.PRODTRANS_PT_CASH, notes = {}) =>
      ask('trans/paySaleProdTransForPOSByCash', {
        prodTrans: { payType },
        mnyTrans: { mny, ...notes },
      }),
  };
}

it("gives a scanned line its product's present price and tax, whatever the phone's copy says", () => {
  const { prodTransId, ask } = order();
  ask('trans/updateProdTransAmtType', { prodTrans: { amtType: Type.AMOUNT_T_IN_TAX } });
  const { prodId, salesTaxId: taxId } = store.first(prods, { name: 'Laksa' })!;
  // The phone sends a price of 1 and no tax, and none of it may be stored.
  ask('trans/createProdTransItmForSale', {
    prodTransItm: { prodId, qty: 1, price: 1, price1: 0, taxId: 0 },
  });
  // With tax in the price, 8.90 × 1.09 gives 9.70. Both the first line, which was converted, and
  // the scanned one must show it.
  const line = { price: 9.7, price1: 9.7, taxId };
  expect(store.find(orderLines, { prodTransId })).toMatchObject([line, line]);
});

// At 9% tax, 8.1651 becomes 8.899959 and is expected as 8.90, but 0.0345 becomes 0.037605 and is
// expected as 0.0376: a very small price isn't cut to cents.
it.each([
  [8.1651, 8.9],
  [0.0345, 0.0376],
])('sells what costs %d without tax for %d with it, however that is entered', (price, withTax) => {
  const name = `Dish for ${price}`;
  const { salesTaxId } = store.first(prods, { name: 'Laksa' })!;
  const { prodId } = addProduct(siti, { name, price, invt: SystemParam.RS_NO, salesTaxId });
  const { prodTransId, ask } = order({ dishes: { [name]: 1 } });
  ask('trans/updateProdTransAmtType', { prodTrans: { amtType: Type.AMOUNT_T_IN_TAX } });
  expect(store.first(orderLines, { prodTransId })).toMatchObject({ price: withTax });
  // Picking the product gives the taxed price by another way than converting the order's line, and
  // both must agree.
  const picked = siti.do('prod/getProdByAttrWithInvtForSales', { prod: { prodId } });
  expect(picked).toMatchObject({ priceHasTax: withTax });
});

it('moves an order from list to list, and takes its payment once', () => {
  const { prodTransId, ask, pay } = order({ table: '11' });
  const lists = {
    placing: { stat: Stat.TRANS_PO },
    held: { stat: Stat.TRANS_KEEP },
    pending: { statMny: Stat.MNY_WATTING_PAYMENT },
    paid: { stat: Stat.TRANS_DLV, statMny: Stat.MNY_FINISH },
  };
  // Asks all four lists each time, so the expectations also prove that the order is in no second
  // one.
  const listedIn = () =>
    Object.entries(lists).flatMap(([name, prodTrans]) => {
      const { ProdTrans: rows } = siti.do('trans/getPOSSaleProdTransListWithResource', {
        prodTrans,
      }) as { ProdTrans: ProdTrans[] };
      // The store holds orders of other tests, so only this one is kept.
      return rows
        .filter((row) => row.prodTransId === prodTransId)
        .map(({ resourceName }) => `${name} at ${resourceName}`);
    });

  expect(listedIn()).toEqual(['placing at 11']);
  ask('trans/keepProdTrans');
  expect(listedIn()).toEqual(['held at 11']);
  // Paying later takes no money; it only moves the order to the pending list.
  pay(0, Type.PRODTRANS_PT_PAYLATER);
  expect(listedIn()).toEqual(['pending at 11']);
  expect(() => pay(97.01, Type.PRODTRANS_PT_ALIPAY)).toThrow('not arrived');
  // One cent short of 97.01 is refused, and the order stays unpaid for the next call.
  expect(() => pay(97)).toThrow('amount due');
  pay(97.01);
  expect(listedIn()).toEqual(['paid at 11']);
  expect(() => pay(97.01)).toThrow('already been paid');
  // Working out the amount again after payment must still give what was paid.
  expect(ask('transf/calculatePaymentAmt')).toMatchObject({ mnySale: 97.01 });
});

it('lists no order that was begun and left empty', () => {
  const empty = order({ dishes: {} });
  // A table, a member or a line is each enough to keep an order in the list; the voucher below is
  // the fourth reason.
  const kept = [order({ dishes: {}, table: '9' }), order({ dishes: {}, member }), order()];
  // It could be used nowhere else.
  store.insert(vouchers, { ref: 'FIRST', type: Type.VOUCHER_T_CASH, mny: 5 });
  kept.push(order({ dishes: {} }));
  kept[3].useVoucher('FIRST');
  const { ProdTrans: rows } = siti.do('trans/getPOSSaleProdTransListWithResource', {
    prodTrans: { stat: Stat.TRANS_PO },
  }) as { ProdTrans: ProdTrans[] };
  const listed = rows.map(({ prodTransId }) => prodTransId);
  // Other tests' orders may be listed too, so this asks only that the four are among them.
  expect(listed).toEqual(expect.arrayContaining(kept.map(({ prodTransId }) => prodTransId)));
  expect(listed).not.toContain(empty.prodTransId);
});

it('lets a held order lose its last line, but not be paid without one', () => {
  const { prodTransId, ask } = order();
  ask('trans/keepProdTrans');
  const { prodTransItmId } = store.first(orderLines, { prodTransId })!;
  siti.do('trans/deleteProdTransItmList', { prodTransItmIdList: prodTransItmId });
  expect(() => ask('transf/gotoPaymentForPOS')).toThrow('add an item');
});

// Ten percent off 97.01 leaves 87.31. The voucher takes 5 and 2,050 points are worth 20, so the
// first order comes to 62.31. The second has no voucher and comes to 67.31.
it('takes discount, voucher and points off, spends the points once, and prints it all', () => {
  store.update(members, { fullName: member }, { pointTot: 2050, disc: 10 });
  store.insert(vouchers, { ref: 'FIVE', type: Type.VOUCHER_T_CASH, mny: 5 });
  const [first, second] = [order({ member }), order({ member })];
  first.useVoucher('FIVE');
  expect(first.redeemPoints()).toMatchObject({ mnyAfDisc: 87.31, vouch: 5, mnyVal2: 20 });
  expect(second.redeemPoints().mnySale).toBe(67.31);
  // Without a member there are neither points nor discount, so the full price stays.
  expect(order().redeemPoints().mnySale).toBe(97.01);

  const taxBefore = balanceOf(store, Account.TAX_PAYABLE);
  first.pay(62.31, Type.PRODTRANS_PT_CHEQUE, { val1: 'Harbour Bank', val2: '004711' });
  // The tax shrinks with the amount: 8.01 × 62.31 / 97.01 = 5.14, booked as a credit.
  expect(balanceOf(store, Account.TAX_PAYABLE) - taxBefore).toBeCloseTo(-5.14);
  // Both orders counted on the same points. The first payment spent 2,000 of them, and the 50 left
  // make no whole unit, so the second now costs 87.31.
  expect(() => second.pay(67.31)).toThrow('amount due');
  second.pay(87.31);
  expect(store.first(members, { fullName: member })!.pointTot).toBe(50);

  const { facts, totals } = receiptPaper(
    siti.call(),
    getDocument(store, orders, first.prodTransId),
  );
  expect(facts).toEqual([
    ['Date', expect.stringMatching(/^\d\d-\d\d-\d{4} \d\d:\d\d$/)],
    ['Currency', 'SGD'],
    ['Pay Mode', 'Cheque'],
    ['Bank', 'Harbour Bank'],
    ['Cheque NO.', '004711'],
  ]);
  // The last five totals are discount, voucher, points, tax and amount due; 97.01 - 87.31 gives
  // the 9.70.
  expect(totals!.slice(-5).map(([, amount]) => amount)).toEqual([-9.7, -5, -20, 5.14, 62.31]);
});

it('books the tax that the receipt shows for a line with a discount', () => {
  const { prodTransId, ask, pay, stored } = order({ dishes: { Laksa: 1 } });
  const line = store.first(orderLines, { prodTransId })!;
  // 5% off 8.90
  ask('trans/updateProdTransItmAllData', { prodTransItm: { ...line, price: 8.455 } });
  ask('transf/calculatePaymentAmt');
  const taxBefore = balanceOf(store, Account.TAX_PAYABLE);
  pay(stored().mnySale);
  const { totals } = receiptPaper(siti.call(), getDocument(store, orders, prodTransId));
  // 8.455 shows as 8.46 and its tax of 0.76095 as 0.76, together 9.22. The ledger must carry the
  // same 0.76.
  expect(totals!.map(([, amount]) => amount)).toEqual([8.46, 0.76, 9.22]);
  expect(balanceOf(store, Account.TAX_PAYABLE) - taxBefore).toBeCloseTo(-0.76);
});

// Each price of 8.455 would round to 8.46 by itself, and two of those make 16.92, a cent more than
// was paid. One account has to take 8.45, with nothing left for the rounding account.
it('shares the amount of a sale between goods and a service to the cent', () => {
  const wrapped = { price: 8.455, invt: SystemParam.RS_NO };
  addProduct(siti, { ...wrapped, name: 'Hamper' });
  addProduct(siti, { ...wrapped, name: 'Wrapping', prodType: Type.PROD_T_SERVICE });
  const { SALES_OF_GOODS, SERVICE_INCOME, ROUNDING } = Account;
  const balances = watchBalances(store, SALES_OF_GOODS, SERVICE_INCOME, ROUNDING);
  order({ dishes: { Hamper: 1, Wrapping: 1 } }).pay(16.91);
  expect(balances()).toEqual([-8.45, -8.46, 0]);
});

// 97.01 less the voucher of 95.91 leaves 1.10, though 200 points are worth 2. Just 110 points are
// spent, which leaves 90.
it('spends no more points than the rest of the amount is worth', () => {
  store.update(members, { fullName: member }, { pointTot: 200, disc: 0 });
  store.insert(vouchers, { ref: 'NEARLY', type: Type.VOUCHER_T_CASH, mny: 95.91 });
  const { useVoucher, redeemPoints, pay } = order({ member });
  useVoucher('NEARLY');
  expect(redeemPoints().mnyVal2).toBe(1.1);
  pay(0);
  expect(store.first(members, { fullName: member })!.pointTot).toBe(90);
});

it('lets the screens of other sales neither pass an order on nor have it paid in another currency', () => {
  const { prodTransId, ask, pay, stored } = order();
  ask('transf/gotoPaymentForPOS');
  // Tries the state change directly, as another screen would, while the order waits for its
  // payment.
  const passOn = () =>
    setDocumentState(siti.call(), orders, prodTransId, { stat: Stat.TRANS_TRANSFERRED });
  expect(() => store.transaction(passOn)).toThrow('at the counter');
  ask('trans/updateProdTransCurr', { prodTrans: { curr: 'USD', toCurrRate: 1.35 } });
  // The currency itself can be changed; it is the payment that is refused.
  expect(() => pay(stored().mnySale)).toThrow('takes only');
});

it("lets an order that the sales form has submitted wait for the counter's payment", () => {
  const { ask, stored } = order();
  ask('trans/doneProdTransAllData');
  expect(stored().statMny).toBe(Stat.MNY_WATTING_PAYMENT);
});

it('counts a voucher as used while an order carries it, and never pays one out', () => {
  const { voucherId } = store.insert(vouchers, { ref: 'BIG', type: Type.VOUCHER_T_CASH, mny: 500 });
  const [first, second, third] = [order(), order(), order()];
  for (const ref of ['', 'SMALL']) expect(() => first.useVoucher(ref)).toThrow('does not exist');
  first.useVoucher('BIG');
  expect(() => second.useVoucher('BIG')).toThrow('had been used');
  // Taking the voucher off an order frees it for another, and so does deleting the order that
  // carries it, as the next steps show.
  first.ask('mny/removeTransVoucher', { voucher: { voucherId, num1: first.prodTransId } });
  second.useVoucher('BIG');
  siti.do('trans/deleteProdTransListByStat', { prodTransIdList: second.prodTransId });
  third.useVoucher('BIG');
  third.pay(0);
  // Of the 500 only 97.01 is used and nothing is given back, yet the voucher stays used up.
  expect(third.stored()).toMatchObject({ vouch: 97.01, mnySale: 0 });
  expect(() => first.useVoucher('BIG')).toThrow('had been used');
});

it('takes stocked goods out of stock, and refuses to sell more than there is', () => {
  const name = 'Condensed Milk, 390 g';
  const { prodId } = store.first(prods, { name })!;
  const left = () => sumOf(store.find(batches, { prodId }), ({ qtyLeft }) => qtyLeft);
  const before = left();
  // Both orders are placed while there is enough for either. The first takes 2, which leaves one
  // too few for the second, so the refusal has to come at payment.
  const [some, tooMany] = [2, before - 1].map((qty) => order({ dishes: { [name]: qty } }));
  some.pay(some.stored().mnySale);
  expect(() => tooMany.pay(tooMany.stored().mnySale)).toThrow('stock');
  // The refused sale has neither lowered the stock nor marked the order as paid.
  expect([left(), tooMany.stored().statMny]).toEqual([before - 2, Stat.MNY_CREATE]);
});

it('sells the goods of the shop before those in store', () => {
  // A demo of its own, since this opens a module and disables a warehouse that other tests may
  // need.
  const [mei] = openDemo().users('mei');
  const { store } = mei;
  mei.do('module/openWebSiteModuleList', { moduleIdList: 11 });
  const name = 'Jasmine Tea, 500 g';
  const { prodId } = store.first(prods, { name })!;
  const [main, shop] = store.find(warehouses).map(({ warehouseId }) => warehouseId);
  const left = () => [main, shop].map((warehouseId) => stockOf(store, prodId, warehouseId));
  const sell = (qty: number) => {
    const prodTransId = placeCounterOrder(mei, { dishes: { [name]: qty } });
    const { mnySale: mny } = checkOut(mei.call(), prodTransId);
    payCounterOrder(mei.call(), prodTransId, { payType: Type.PRODTRANS_PT_CASH, mny });
  };
  const [inMain, inShop] = left();
  expect(inShop).toBe(12);
  sell(2);
  expect(left()).toEqual([inMain, 10]);
  // Somebody has picked 3 for a delivery.
  pick(store, { prodId, warehouseId: shop, qty: 3 });
  // Of the shop's 10, the 3 picked aren't for sale. The sale takes the other 7 there and one from
  // the main warehouse.
  sell(8);
  expect(left()).toEqual([inMain - 1, 3]);
  // Releases the picked goods, so that only the disabled warehouse can keep the 3 from being sold.
  store.update(batches, { warehouseId: shop, prodId }, { qtyBooked: 0 });
  mei.do('warehouse/disableWarehouseList', { warehouseIdList: shop });
  sell(1);
  expect(left()).toEqual([inMain - 2, 3]);
  checkBooks(store);
});

// The product is changed after the order was placed, so payment must go by its present setting and
// not by the one at ordering.
it("sells a restaurant's first dish once its product needs no stock, also on an order that is open", () => {
  const { prodAttrId } = addProduct(siti, { name: 'Satay', price: 5, invt: SystemParam.RS_YES });
  const { stored, pay } = order({ dishes: { Satay: 2 } });
  expect(() => pay(stored().mnySale)).toThrow('switch off "Inventory"');
  siti.do('prod/updateProd', { prod: { prodAttrId, name: 'Satay', invt: SystemParam.RS_NO } });
  pay(stored().mnySale);
});

it('seats one order at a table, until it is paid', () => {
  const statOfTable = () => {
    const tables = siti.do('resource/getTableListWithChecking', {}) as { Resource: Resource[] };
    return tables.Resource.find(({ name }) => name === '12')!.stat;
  };
  const { prodTransId, ask, pay } = order({ table: '12' });
  expect(statOfTable()).toBe(Stat.COMMON_SELECTION);
  expect(() => order({ table: '12' })).toThrow('is taken');
  const num1 = store.first(resources, { name: '12' })!.resourceId;
  // An order may name its own table again without being told that it is taken.
  ask('trans/createOrUpdateProdTransAttr', { prodTransAttr: { prodTransId, num1, num2: 5 } });
  pay(97.01);
  expect(statOfTable()).toBe(Stat.COMMON_ACTIVE);
});

it('keeps a table for a shift, though the order is paid later', () => {
  // The clock is faked below; left that way, it would also shift the time for whatever runs
  // afterwards.
  onTestFinished(() => void vi.useRealTimers());
  const { users } = openDemo();
  let [user] = users('siti');
  // Moves the clock on and gets the user anew. The closures read the variable when they run, so
  // they use the latest one.
  const later = (hours: number) => {
    vi.setSystemTime(Date.now() + hours * 60 * 60_000);
    [user] = users('siti');
  };
  const prodTransId = placeCounterOrder(user, { dishes: { Laksa: 1 }, table: '12' });
  const seatNext = () => placeCounterOrder(user, { dishes: { Laksa: 1 }, table: '12' });
  // The order now waits for payment and is never paid here, so only time can free the table.
  user.do('transf/gotoPaymentForPOS', { prodTrans: { prodTransId } });
  // After 11 hours the table is still held; after 13 it is free, so the limit lies between the
  // two.
  later(11);
  expect(seatNext).toThrow('is taken');

  later(2);
  // The guests come back to pay, and one dish was not theirs.
  const { prodTransItmId } = user.store.first(orderLines, { prodTransId })!;
  // Changing the old order at this point must not claim the table again: the next guests can sit
  // down, and then their order holds it.
  user.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty: 2 } });
  seatNext();
  expect(seatNext).toThrow('is taken');
});
