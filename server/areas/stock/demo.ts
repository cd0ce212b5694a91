/*
 * Fills the demo companies with stock and with examples of what can be done with it. Spaces come
 * first, then opening stock laid into them, and after that a showroom, serial numbers, stock
 * orders and product ids, which all draw on those goods. Opening stock is posted directly with
 * `move`, while the other steps mostly call the actions as a demo user would. Products, and the
 * first warehouses, have to exist already.
 */
import { totalQty } from '@app/core/entity/quantity';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { supplierProducts } from '@server/areas/cross-company';
import { Account } from '@server/areas/ledger/account';
import { openingDay } from '@server/areas/ledger/demo';
import { orderLines, orders } from '@server/areas/orders/tables';
import { STOCKED, withSubPrices } from '@server/areas/products/stocked';
import { adoptProduct } from '@server/areas/products/adopted';
import { prods } from '@server/areas/products/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { processStockOrder, submitStockOrder } from './demo-orders';
import { move, Movement } from './move';
import { invtIdOf } from './records';
import { batches, prodCodes, storageAreas, storageSpaces, warehouses } from './tables';

const { IL_T_ADD, PROD_T_FOOD, WAREHOUSE_T_COMMON } = TypeParam;

/** What stays of a product once all its demo orders are delivered; the products take turns. */
const RESERVES = [120, 48, 200, 36, 75];

/** Days for which food keeps, from today. */
const SHELF_LIFE = 270;

/**
 * The order of the calls matters: the later steps look up batches and products by name and take
 * for granted that they are found.
 */
export function demo(user: DemoUsers): void {
  const [mei, chen, siti, raj, grace] = ['mei', 'chen', 'siti', 'raj', 'grace'].map(user);
  addSpaces(mei, 'Main Warehouse', 'Main Area', ['Shelf 2', 'Shelf 3']);
  addSpaces(chen, '主仓库', '主库区', ['2号货架']);
  // Each of these companies needs at least one storage space, because `at % 0` is NaN and no space
  // would be found to read from.
  for (const boss of [mei, chen, raj, grace]) addOpeningStock(boss);
  addResoldGoods(siti, mei, ['Traditional Kopi Powder, 1 kg', 'Condensed Milk, 390 g']);
  addShowroom(mei);
  addSerialNumbers(mei, 'Room Kettle, 0.8 l', ['RK-240101', 'RK-240102', 'RK-240103']);
  addStockOrders(mei, siti);
  addProductIds(mei, 'Cold Brew Concentrate, 1 l');
}

/** Adds the area too, unless the company has it. */
function addSpaces(user: DemoUser, warehouse: string, area: string, names: string[]): void {
  const { store } = user;
  const { warehouseId: owner } = store.first(warehouses, { name: warehouse })!;
  if (!store.count(storageAreas, { name: area })) {
    user.do('warehouse/createStorageArea', {
      storageArea: { owner, custRef: area[0], name: area },
    });
  }
  // The prefix is read from the stored area, as an area that existed before may have another
  // reference than its first letter.
  const { storageAreaId, custRef: prefix } = store.first(storageAreas, { name: area })!;
  for (const name of names) {
    // Numbering goes on from the spaces that the area has. The new area 'Shop Floor' gets S-1 and
    // S-2.
    const custRef = `${prefix}-${store.count(storageSpaces, { storageAreaId }) + 1}`;
    user.do('warehouse/createStorageSpace', { storageSpace: { storageAreaId, custRef, name } });
  }
}

/** Enough of every stocked product for the company's sales, spread over its spaces. */
function addOpeningStock(user: DemoUser): void {
  const { store, owner } = user;
  const sales = store.find(orders, { frId: owner }).map(({ prodTransId }) => prodTransId);
  const sold = store.find(orderLines, { prodTransId: sales });
  const spaces = store.find(storageSpaces);
  const parents = withSubPrices(store);
  store.find(prods, STOCKED).forEach(({ prodId, prodAttrId, prodType, text1 }, at) => {
    // Position 7 takes `RESERVES[2]`, so a product of which 30 are sold starts with 230. A product
    // that has sub prices gets no reserve of its own.
    const reserve = parents.includes(prodAttrId) ? 0 : RESERVES[at % RESERVES.length];
    const qty = totalQty(sold.filter((line) => line.prodId === prodId)) + reserve;
    // Nothing sold and no reserve means no entry.
    if (!qty) return;
    const { storageSpaceId } = spaces[at % spaces.length];
    const batch = { batchRef: `${text1}-A`, date1: dayAfter(today(), SHELF_LIFE) };
    // Only food gets a batch number and an expiry date; for other goods the spread adds nothing.
    bringIn(user, { prodId, qty, storageSpaceId, ...(prodType === PROD_T_FOOD && batch) });
  });
}

/** Opening stock of what a distributor has from its supplier. */
function addResoldGoods(user: DemoUser, supplier: DemoUser, names: string[]): void {
  // The product has to be adopted by the distributor before its stock can be entered under the
  // supplier's product id.
  for (const { prodId } of supplierProducts(user, supplier.owner).find({ name: names })) {
    adoptProduct(user, supplier.owner, prodId);
    bringIn(user, { prodId, qty: 24 });
  }
}

/** The owners bring the goods in as capital, on a day that no form could give. */
function bringIn({ store }: DemoUser, goods: Movement): void {
  // Calling `move` directly passes by the checks in by-hand.ts and its choice of account, so day
  // and account are both given here.
  move(store, { type: IL_T_ADD, ref: 'OPENING', day: openingDay() }, goods, Account.SHARE_CAPITAL);
}

/** A second warehouse, to which some tea is carried. */
function addShowroom(user: DemoUser): void {
  const { store } = user;
  const warehouse = { name: 'Showroom', type: WAREHOUSE_T_COMMON, descri: 'Samples for visitors' };
  user.do('warehouse/createWarehouse', { warehouse });
  addSpaces(user, 'Showroom', 'Shop Floor', ['Window', 'Counter']);
  const window = store.first(storageSpaces, { name: 'Window' })!;
  const { prodId } = store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  // The batch number and expiry date go along to the showroom, so that the tea arrives there as
  // the batch that it was.
  const { warehouseId, storageSpaceId, batchRef, date1 } = store.first(batches, { prodId })!;
  const change = (action: string, warehouseId: number, storageSpaceId: number) =>
    user.do(action, {
      invt: { invtId: invtIdOf(prodId, warehouseId) },
      storageSpaceItm: { qty: 12, storageSpaceId, batchRef, date1 },
      storageLog: { text1: 'To the showroom' },
    });
  // The two changes cancel out for the company: 12 leave one warehouse and 12 enter the other. A
  // space's `owner` is its warehouse.
  change('invt/decreaseInvtWarehouseQty', warehouseId, storageSpaceId);
  change('invt/addInvtWarehouseQty', window.owner, window.storageSpaceId);
}

function addSerialNumbers(user: DemoUser, name: string, serialNums: string[]): void {
  const { prodId } = user.store.first(prods, { name })!;
  // All serial numbers are registered for one batch, the first that is found.
  const { invtItmId } = user.store.first(batches, { prodId })!;
  for (const serialNum of serialNums) {
    const form = { invtItm: { invtItmId }, prodSerialNum: { serialNum } };
    user.do('prod/registerProdSerialNumForInvtItm', form);
  }
}

/**
 * Hampers are built before one is taken apart. Orders that are only submitted stay open, so the
 * demo shows both states; the transfers go to the second user's company.
 */
function addStockOrders(user: DemoUser, { owner: toId }: DemoUser): void {
  const hamper = 'Afternoon Tea Hamper';
  processStockOrder(user, 'Build', { [hamper]: 6 }, { rmk: 'For the showroom' });
  submitStockOrder(user, 'Build', { [hamper]: 10 }, { rmk: 'Corporate gifts' });
  processStockOrder(user, 'Decompose', { [hamper]: 1 }, { rmk: 'Tea wanted singly' });
  processStockOrder(user, 'Transfer', { 'Condensed Milk, 390 g': 12 }, { toId });
  submitStockOrder(user, 'Transfer', { 'Traditional Kopi Powder, 1 kg': 6 }, { toId });
}

/** The first two are registered. */
function addProductIds(user: DemoUser, name: string): void {
  const { prodId } = user.store.first(prods, { name })!;
  user.do('prod/createProdCodeListByInvt', { invt: { invtId: invtIdOf(prodId) } });
  // The ids are created for the stock as a whole, and then two are registered one by one, each in
  // a form of its own.
  for (const { code } of user.store.find(prodCodes, {}, { size: 2 })) {
    const form = { prodCodeCodeList: code, prodCodeLog: { text1: '1.3329|103.7436' } };
    user.do('prod/registerProdCodeListWithProdCodeLogAttr', form);
  }
}
