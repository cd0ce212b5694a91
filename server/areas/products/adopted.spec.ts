/*
 * Tests what becomes of a product when one company receives it from another: its price, cost, tax,
 * barcode, status and origin in the receiver's catalogue. Each test opens a fresh demo through
 * traders(), and most then use buy(), which orders, delivers and receives in one go and returns
 * the buyer's own row. Supplier and buyer share the prodId, while each has its own prodAttrId, so
 * the tests look products up by the first and edit them by the second.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { deliveries } from '@server/areas/deliveries/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { checkOut } from '@server/areas/pos/counter';
import { placeCounterOrder } from '@server/areas/pos/demo-counter';
import { taxes } from '@server/areas/settings/tables';
import { processStockOrder } from '@server/areas/stock/demo-orders';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { checkBooks } from '@server/testing/books';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { becomeDistributor } from '@server/testing/distributors';
import { submitOrder } from '@server/testing/orders';
import { addPartner } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { prods } from './tables';

/**
 * RS_YES and RS_NO switch a product's stock on and off in these tests.
 */
const { RS_YES, RS_NO } = SystemParam;
const { PRODTRANS_T_P_REL, PRODTRANS_T_S, PROD_T_NOMAL, PROD_T_FOOD, TAX_T_SALES } = TypeParam;

/** mei's company distributes what chen's Chinese one sells, and siti's what mei's does. */
function traders() {
  // The order of the names must match the order of the variables, since the users come back as a
  // list.
  const [chen, mei, siti] = openDemo().users('chen', 'mei', 'siti');
  for (const { store } of [chen, mei, siti]) {
    // buy() goes straight from the order to its delivery and has no step for either of these
    // functions, so they are taken away before the first order.
    store.delete(funcs, { val: [FuncParam.WAREHOUSE, FuncParam.ORD_AUDIT] });
  }
  return { chen, mei, siti };
}

/**
 * Looks in the user's own store, since companies may give the same tax name different ids. A name
 * that is not found, such as '', gives 0, which stands for no tax.
 */
function taxId({ store }: DemoUser, name: string): number {
  return store.first(taxes, { name, type: TAX_T_SALES })?.taxId ?? 0;
}

/**
 * The price of 6 differs from the prices that the tests expect in the catalogue. They thereby show
 * that adoption takes price and cost from the supplier's product, not from the order line.
 */
function order(user: DemoUser, { owner: frId }: DemoUser, { prodId }: Prod): number {
  return submitOrder(user, { transType: PRODTRANS_T_P_REL, frId }, [{ prodId, qty: 5, price: 6 }]);
}

/** Takes in what has come for an order, or for a transfer. */
function receive(user: DemoUser, transId?: number): void {
  // With an order's id, the delivery is first submitted for it. Without one, the user's latest
  // delivery is taken, which the other company's transfer has already made.
  const { prodTransfId } = transId ? submitDelivery(user, transId) : user.latest(deliveries);
  user.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
}

function buy(user: DemoUser, supplier: DemoUser, prod: Prod) {
  receive(user, order(user, supplier, prod));
  return user.store.first(prods, { prodId: prod.prodId })!;
}

/**
 * Bears a Chinese tax, whose name finds no match among the taxes of a company in Singapore, and a
 * price in CNY.
 */
function addTea(chen: DemoUser) {
  const tea = { name: '龙井茶', price: 268, curr: 'CNY', invt: RS_YES };
  return addProduct(chen, { ...tea, salesTaxId: taxId(chen, '增值税 13%') });
}

// The agreed 200 CNY becomes a cost of 35.9, a rate of 0.1795, by which the list price of 268
// makes 48.106, rounded to 48.11. With 9% tax the counter then asks 52.44.
it("sells a Chinese supplier's tea at the counter in the own currency, with the own tax", () => {
  const { chen, siti } = traders();
  becomeDistributor(siti, chen);
  const tea = addTea(chen);
  const { name, prodAttrId } = tea;
  const prodPrice = { prodAttrId, owner: siti.owner, price: 200 };
  chen.do('prod/saveProdDistributorPrice', { prodPrice });
  expect(buy(siti, chen, tea)).toMatchObject({ curr: 'SGD', price: 48.11, cost: 35.9 });
  const { mnySale } = checkOut(siti.call(), placeCounterOrder(siti, { dishes: { [name]: 1 } }));
  expect(mnySale).toBe(52.44);
  checkBooks(siti.store);
});

// The tea is chen's, but siti gets it by a transfer from mei, so frId names mei and the purchase
// goes there.
it('passes an order on to the company that has sent such goods, whoever made them', () => {
  const { chen, mei, siti } = traders();
  const tea = addTea(chen);
  buy(mei, chen, tea);
  processStockOrder(mei, 'Transfer', { [tea.name]: 2 }, { toId: siti.owner });
  receive(siti);
  const { prodId } = tea;
  const price = 48.11;
  expect(siti.store.first(prods, { prodId })).toMatchObject({ frId: mei.owner, price });

  // The customer's price of 60 must not reach the purchase. That counts 10 at 48.11, so 481.1, and
  // 524.4 with 9% tax.
  const head = { transType: PRODTRANS_T_S, toId: addPartner(siti) };
  const parId = submitOrder(siti, head, [{ prodId, qty: 10, price: 60 }]);
  siti.do('trans/transferSalesListToRelPurchase', { prodTransIdList: parId });
  const purchase = { frId: mei.owner, mnyProd: 481.1, mnySale: 524.4 };
  expect(siti.store.first(orders, { parId })).toMatchObject(purchase);
  for (const { store } of [mei, siti]) checkBooks(store);
});

it("follows the supplier's changes, but for what stock and the own catalogue depend on", () => {
  const { mei, siti } = traders();
  becomeDistributor(mei, siti);
  // Takes the barcode that the mug bears at mei's, so siti's copy of the mug has to start with an
  // empty one.
  const own = addProduct(siti, { name: 'Spoon', barcode: '000001' });
  const kept = { invt: RS_YES, unit: 'pcs', prodType: PROD_T_NOMAL };
  const mug = addProduct(mei, { ...kept, name: 'Mug', price: 20, barcode: '000001' });
  const { prodAttrId: prodAttrIdList } = buy(siti, mei, mug);
  const changes = { name: 'Blue Mug', price: 22.165, barcode: '000002' };
  const { prodAttrId } = mug;
  mei.do('prod/updateProd', {
    prod: { prodAttrId, ...changes, invt: RS_NO, unit: 'box', prodType: PROD_T_FOOD },
  });
  // Ordered before the mug is disabled, but received after. The order line has the new name at
  // once, while the catalogue keeps the old one until the receipt.
  const next = order(siti, mei, mug);
  expect(siti.store.first(orderLines, { prodTransId: next })!.prodName).toBe('Blue Mug');
  siti.do('prod/disableProdAttrList', { prodAttrIdList });
  const former = siti.store.get(prods, prodAttrIdList);
  expect(former).toMatchObject({ name: 'Mug', price: 20, barcode: '' });
  receive(siti, next);
  // Name, price, cost and the barcode, which is free by now, follow the supplier. Unit, type,
  // stock setting and the disabled status stay as they were.
  expect(siti.store.get(prods, prodAttrIdList)).toEqual({ ...former, ...changes, cost: 22.165 });
  expect(siti.store.get(prods, own.prodAttrId)).toEqual(own);

  siti.do('prod/enableProdAttrList', { prodAttrIdList });
  const stored = mei.store.get(prods, prodAttrId);
  // Buying back an own product leaves its row as it was, since frId is the buyer itself.
  expect(buy(mei, siti, mug)).toEqual(stored);
});

it('proposes no number for an own product that one from another company bears', () => {
  const { mei, siti } = traders();
  const propose = (user: DemoUser) =>
    [TypeParam.CUSTSEQ_PROD_REF, TypeParam.CUSTSEQ_PROD_BARCODE].map((name) =>
      user.do('system/getCustSeqValByName', { custSeq: { name } }),
    );
  const [text1, barcode] = propose(mei) as string[];
  // The mug brings mei's 000001 into siti's catalogue as reference and barcode, so siti is offered
  // 000002 for both.
  buy(siti, mei, addProduct(mei, { name: 'Mug', text1, barcode }));
  expect([text1, barcode, ...propose(siti)]).toEqual(['000001', '000001', '000002', '000002']);
});

it('brings back what was deleted, once it is bought again', () => {
  const { mei, siti } = traders();
  becomeDistributor(mei, siti);
  const mug = addProduct(mei, { name: 'Mug', price: 20 });
  // Disables first and then deletes, as a user does in two steps.
  const remove = (user: DemoUser, { prodAttrId: prodAttrIdList }: Prod) => {
    user.do('prod/disableProdAttrList', { prodAttrIdList });
    user.do('prod/deleteProdAttrListByStat', { prodAttrIdList });
  };
  remove(siti, buy(siti, mei, mug));
  expect(buy(siti, mei, mug).stat).toBe(StatusParam.COMMON_ACTIVE);
  // The same for the maker: its deleted own product revives when it buys the mug from siti.
  remove(mei, mug);
  expect(buy(mei, siti, mug).stat).toBe(StatusParam.COMMON_ACTIVE);
});

// A tax of the supplier's name wins if own goods bear it, even against a majority. Otherwise the
// most frequent one does, where a tie of one to one goes to a tax before none. Without own goods,
// the same name is sought among all taxes, else the first is taken.
it.each([
  ['GST exempt', ['GST 9%', 'GST 9%', 'GST exempt'], 'GST exempt'],
  ['GST 9%', ['GST exempt'], 'GST exempt'],
  ['GST 9%', ['GST exempt', '', ''], ''],
  ['', ['', 'GST 9%'], 'GST 9%'],
  ['GST exempt', [], 'GST exempt'],
  ['', [], 'GST 9%'],
])("resells what bears '%s' beside own goods that bear %j with '%s'", (theirs, owns, tax) => {
  const { mei, siti } = traders();
  // Clears the demo's own products away, since deleted ones do not count and would otherwise sway
  // the majority.
  siti.store.update(prods, { frId: siti.owner }, { stat: StatusParam.COMMON_DELETE });
  for (const name of owns) addProduct(siti, { name: 'Own', salesTaxId: taxId(siti, name) });
  const mug = addProduct(mei, { name: 'Mug', price: 20, salesTaxId: taxId(mei, theirs) });
  expect(buy(siti, mei, mug).salesTaxId).toBe(taxId(siti, tax));
});

it('sells what it has received with another tax, once its own products bear that', () => {
  const { mei, siti } = traders();
  siti.store.update(prods, { frId: siti.owner }, { stat: StatusParam.COMMON_DELETE });
  const { prodAttrId } = buy(siti, mei, addProduct(mei, { name: 'Mug', price: 20 }));
  // Reads the row anew at each call, because the changes to the spoon alter the mug's row.
  const taxOfMug = () => siti.store.get(prods, prodAttrId)!.salesTaxId;
  const [full, exempt] = ['GST 9%', 'GST exempt'].map((name) => taxId(siti, name));
  expect(taxOfMug()).toBe(full);
  const own = addProduct(siti, { name: 'Spoon' });
  // The spoon bears no tax and is the only own product, so none is now what most of them bear.
  expect(taxOfMug()).toBe(0);
  const prod = { prodAttrId: own.prodAttrId, name: 'Spoon', salesTaxId: exempt };
  siti.do('prod/updateProd', { prod });
  expect(taxOfMug()).toBe(exempt);
});
