/*
 * Checks what purchases, sales, corrections by hand and changes of a product do to the books of a
 * small company. `register` sets the clock, creates the company and returns steps that share one
 * store, one product and the current `ann`. A test runs these steps in the order of real trade,
 * compares profit and balances, and lets `check` go over the books at the end. The day set by `on`
 * matters, because a first entry of stock counts as capital only near the registration.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents, sumOf } from '@app/core/entity/money';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { prods } from '@server/areas/products/tables';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { balancesOf, checkBooks } from '@server/testing/books';
import { registerCompany } from '@server/testing/company';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';

const { RS_YES, RS_NO } = SystemParam;
const { PRODTRANS_T_P, PRODTRANS_T_S, PROD_PRICE_MULTI } = TypeParam;
const { INVENTORY, GOODS_NOT_BILLED, SHARE_CAPITAL } = Account;
const { SALES_OF_GOODS, COST_OF_GOODS, STOCK_DIFFERENCES } = Account;
/**
 * The accounts whose balances together make the profit.
 */
const RESULT = [SALES_OF_GOODS, COST_OF_GOODS, STOCK_DIFFERENCES];

// The steps pin the date in 2025, which would otherwise stay so for later tests.
afterEach(() => vi.useRealTimers());

/** A company without warehouses that registers now, and the steps of its owner, who trades in one product. */
function register(prod = {}) {
  const demo = openDemo();
  let ann: DemoUser;
  // Day 0 is 1 January 2025. The steps read the variable `ann` when they run, so they act as the
  // user fetched for the latest day.
  const on = (day: number) => {
    vi.setSystemTime(new Date(2025, 0, 1 + day, 10));
    [ann] = demo.users('ann');
  };
  // The clock is set before the company registers, since the opening days are counted from its
  // registration.
  vi.setSystemTime(new Date(2025, 0, 1, 10));
  registerCompany(demo.store, 'ann');
  on(0);
  const { store } = ann!;
  // While the site has this function, `addInvtQty` and `decreaseInvtQty` refuse and ask for a
  // change in the warehouse.
  store.delete(funcs, { roleId: 0, val: FuncParam.WAREHOUSE });
  const partner = addPartner(ann!);
  const { prodId, prodAttrId } = addProduct(ann!, { name: 'Beer', invt: RS_YES, ...prod });
  // Serves both directions: it receives a purchase and also delivers a sale.
  const move = (prodTransId: number) => {
    const { prodTransfId } = submitDelivery(ann, prodTransId);
    ann.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
  };
  // `how` completes the action's name, so 'add' calls `invt/addInvtQty`. The company's stock
  // record is addressed by the product's id, and the reference in `text1` is required.
  const change = (how: string, qty: number, invtId: number) =>
    ann.do(`invt/${how}InvtQty`, { invtItm: { invtId, qty }, invtLog: { text1: 'Count' } });
  return {
    on,
    order: (qty: number, price: number) =>
      submitOrder(ann, { transType: PRODTRANS_T_P, frId: partner }, [{ prodId, qty, price }]),
    receive: move,
    bill: (prodTransId: number) => submitInvoice(ann, prodTransId),
    pay: (invoice: ReturnType<typeof submitInvoice>) =>
      payInvoice(ann, invoice, { mny: invoice.amt }),
    sell(qty: number, price: number, sold = prodId) {
      const head = { transType: PRODTRANS_T_S, toId: partner };
      const sale = submitOrder(ann, head, [{ prodId: sold, qty, price }]);
      move(sale);
      submitInvoice(ann, sale);
    },
    add: (qty: number, invtId = prodId) => change('add', qty, invtId),
    decrease: (qty: number, invtId = prodId) => change('decrease', qty, invtId),
    // Reads the row again at each call, so that changes made by earlier steps are kept.
    set: (changes: object) =>
      ann.do('prod/updateProd', { prod: { ...store.get(prods, prodAttrId)!, ...changes } }),
    // Returns the id of the newest product row, which is the sub price just saved.
    addPrice(subName: string) {
      ann.do('prod/saveProdPrice', { prod: { parProdAttrId: prodAttrId, subName, price: 8 } });
      return ann.latest(prods).prodId;
    },
    /** Debit less credit. */
    balances: (...accounts: Account[]) => balancesOf(store, accounts),
    // Income stands in credit and is negative in the balances: sales of -120 and costs of 72 give
    // a profit of 48. Subtracting from 0 also avoids -0, which the matchers tell apart from 0.
    profit: () => cents(0 - sumOf(balancesOf(store, RESULT), (balance) => balance)),
    check: () => checkBooks(store),
  };
}

it.each([
  ['billed before', 3, true],
  ['billed afterwards', 3, false],
  ['long after its registration', 200, true],
])(
  'counts goods once that were bought as a cost, and then entered as stock: %s',
  (_, day, isBilledFirst) => {
    // With "Inventory" off, the purchase of 24 at 3 is a cost of 72. Entering the goods later
    // credits the stock differences with 72, so profit returns to 0 and nothing becomes capital,
    // even on day 3. Selling them for 120 then earns 48.
    const shop = register({ invt: RS_NO, cost: 3 });
    shop.on(day);
    const purchase = shop.order(24, 3);
    shop.receive(purchase);
    if (isBilledFirst) shop.bill(purchase);
    shop.set({ invt: RS_YES });
    shop.add(24);
    if (!isBilledFirst) shop.bill(purchase);
    expect([shop.profit(), ...shop.balances(INVENTORY, SHARE_CAPITAL)]).toEqual([0, 72, 0]);
    shop.sell(24, 5);
    expect(shop.profit()).toBe(48);
    shop.check();
  },
);

it('counts goods once though "Inventory" was off for a season', () => {
  const shop = register({ cost: 3 });
  shop.on(5);
  shop.add(24);
  shop.set({ invt: RS_NO });
  shop.on(50);
  const purchase = shop.order(100, 3);
  shop.receive(purchase);
  shop.bill(purchase);
  shop.sell(90, 5);
  shop.set({ invt: RS_YES });
  shop.add(10);
  // Sales of 450 less the purchase of 300, plus 30 for the ten left over, make 180. Inventory is
  // 72 from the first entry plus those 30.
  expect([shop.profit(), ...shop.balances(INVENTORY, SHARE_CAPITAL)]).toEqual([180, 102, -72]);
  shop.check();
});

it('keeps the profit of a product that gets several prices', () => {
  const shop = register();
  shop.on(60);
  const purchase = shop.order(100, 2.35);
  shop.receive(purchase);
  shop.bill(purchase);
  shop.sell(28, 7.05);
  // 28 sold at 7.05 bring 197.40 and cost 65.80.
  expect(shop.profit()).toBe(131.6);
  shop.set({ priceType: PROD_PRICE_MULTI });
  const [small, large] = [shop.addPrice('Small'), shop.addPrice('Large')];
  shop.decrease(72);
  shop.add(50, small);
  shop.sell(1, 2.35, small);
  shop.add(22, large);
  // Moving the 72 left to the sub prices must not change the profit. One is sold at cost, and 71
  // at 2.35 remain, worth 166.85.
  expect([shop.profit(), ...shop.balances(INVENTORY, SHARE_CAPITAL)]).toEqual([131.6, 166.85, 0]);
  shop.check();
});

it('counts the first stock of each sub price as capital, though another is sold already', () => {
  const shop = register({ cost: 3, priceType: PROD_PRICE_MULTI });
  const [small, large] = [shop.addPrice('Small'), shop.addPrice('Large')];
  shop.add(10, small);
  shop.sell(4, 8, small);
  shop.add(10, large);
  // The sale earns 32 less 12. Left are 6 and 10 at 3, worth 48, while both entries of 30 stay
  // capital.
  expect([shop.profit(), ...shop.balances(INVENTORY, SHARE_CAPITAL)]).toEqual([20, 48, -60]);
  shop.check();
});

it('takes back at its right cost what was first entered at a wrong one', () => {
  const shop = register({ cost: 460 });
  shop.on(5);
  shop.add(10);
  shop.set({ cost: 4.6 });
  shop.decrease(10);
  shop.add(10);
  // The 4600 of the first entry is gone from both accounts, and only 10 at 4.60 remain.
  expect(shop.balances(INVENTORY, SHARE_CAPITAL)).toEqual([46, -46]);
  shop.sell(6, 9);
  shop.add(2);
  // After a sale, a correction no longer touches capital: 4 left and 2 added are worth 27.60,
  // against stock differences.
  expect(shop.balances(INVENTORY, SHARE_CAPITAL)).toEqual([27.6, -46]);
  shop.check();
});

it('makes a cost of a billed service once its "Inventory" is switched off', () => {
  const shop = register({ name: 'Repair' });
  const repair = shop.order(1, 500);
  shop.pay(shop.bill(repair));
  const costs = () => shop.balances(GOODS_NOT_BILLED, COST_OF_GOODS, INVENTORY);
  expect(costs()).toEqual([500, 0, 0]);
  // Switching off moves the 500 to costs. Switching on again does not bring it back, nor does the
  // later receipt.
  for (const invt of [RS_NO, RS_YES]) {
    shop.set({ invt });
    expect(costs()).toEqual([0, 500, 0]);
  }
  shop.receive(repair);
  expect(costs()).toEqual([0, 500, 0]);
  shop.check();
});

// Day 31 is the last that counts as opening. Later entries follow the account of the first one, so
// days 5 and 40 both give capital, 144 in all.
it.each([
  ['on day 31', [31], -72],
  ['on day 32', [32], 0],
  ['in the first month and later', [5, 40], -144],
  ['only later', [40, 50], 0],
])('counts what is entered %s as capital or not', (_, days, capital) => {
  const shop = register({ cost: 3 });
  for (const day of days) {
    shop.on(day);
    shop.add(24);
  }
  const worth = 72 * days.length;
  expect(shop.balances(INVENTORY, SHARE_CAPITAL)).toEqual([worth, capital]);
  // What is not capital is profit: two entries after the opening days give 144 + 0.
  expect(shop.profit()).toBe(worth + capital);
  shop.on(60);
  shop.set({ cost: 4 });
  shop.decrease(24 * days.length);
  shop.add(24);
  // All goods leave and 24 return at the new cost of 4. Capital becomes -96 only where it was used
  // before; a 0 stays 0.
  expect(shop.balances(INVENTORY, SHARE_CAPITAL)).toEqual([96, capital && -96]);
  shop.check();
});
