/*
 * Tests stock from the outside: users post the forms for adding, removing, listing and picking
 * goods, and the tests compare the quantities, logs, ledger balances and refusals that result.
 * Most of them start from `withDepot`, whose `change` posts a manual correction to one of two
 * warehouses. `move`, `pick` and direct store updates set up what the forms would not allow or
 * would take longer to reach. Many tests end with `checkBooks`, so that a change which gets the
 * quantities right but the ledger wrong still fails.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { prodName } from '@app/pms/entity/prod-name';
import { Invt } from '@app/wms/entity/invt';
import { pickOrders } from '@server/areas/deliveries/tables';
import { Account } from '@server/areas/ledger/account';
import { members } from '@server/areas/partners/tables';
import { adoptProduct } from '@server/areas/products/adopted';
import { prods } from '@server/areas/products/tables';
import { DemoUser } from '@server/demo/demo-user';
import { balanceOf, checkBooks, watchBalances } from '@server/testing/books';
import { submitDelivery } from '@server/testing/deliveries';
import { dayAfter } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { submitOrder } from '@server/testing/orders';
import { addProduct } from '@server/testing/products';
import { move } from './move';
import { pick } from './picks';
import { batches, serialNumbers, storageAreas, storageSpaces, warehouses } from './tables';

const { RS_YES, RS_NO } = SystemParam;
/**
 * The cost gives the ledger figures below: 28 pieces at 2.5, for instance, are worth 70.
 */
const SAFFRON = { name: 'Saffron', cost: 2.5, invt: RS_YES };

function list<R = Invt>(user: DemoUser, path: string, form: Record<string, object>): R[] {
  // An answer holds its rows under a key that differs from action to action, so the first value is
  // taken whatever its key.
  return Object.values(user.do(path, form))[0] as R[];
}

/** Lion City with a new product, and a new warehouse that has one space. */
function withDepot() {
  const [mei] = openDemo().users('mei');
  const { store } = mei;
  const { prodId } = addProduct(mei, SAFFRON);
  mei.do('warehouse/createWarehouse', { warehouse: { name: 'Depot' } });
  const { warehouseId } = store.first(warehouses, { name: 'Depot' })!;
  const storageArea = { owner: warehouseId, custRef: 'Y', name: 'Yard' };
  mei.do('warehouse/createStorageArea', { storageArea });
  const { storageAreaId } = store.first(storageAreas, { owner: warehouseId })!;
  const storageSpace = { storageAreaId, custRef: 'Y-1', name: 'Bay' };
  mei.do('warehouse/createStorageSpace', { storageSpace });
  // Without criteria the first space in the store is found, which was there before the depot; the
  // second search finds the one just made.
  const [shelf, bay] = [{}, { storageAreaId }].map((where) => store.first(storageSpaces, where)!);
  const records = () => list(mei, 'invt/getInvtWarehouseList', { invt: { prodId } });
  // The records are read anew at each call, so the quantity in them is the present one.
  const recordOf = (space: typeof bay) => records().find(({ owner }) => owner === space.owner)!;
  // `more` is spread last, so a test can replace the space as well as add a batch number or an
  // expiry date.
  const change = (how: 'add' | 'decrease', space: typeof bay, qty: number, more = {}) =>
    mei.do(`invt/${how}InvtWarehouseQty`, {
      invt: { invtId: recordOf(space).invtId },
      storageSpaceItm: { qty, storageSpaceId: space.storageSpaceId, ...more },
      storageLog: { text1: `${how} ${qty}` },
    });
  return { mei, store, prodId, shelf, bay, recordOf, change };
}

it('keeps the books of every demo company in order', () => {
  for (const { store } of openDemo().users('mei', 'chen', 'siti', 'raj')) checkBooks(store);
});

it("names a sub price's batches in full for the valuation", () => {
  const { mei, store, prodId, shelf, change } = withDepot();
  change('add', shelf, 2.5);
  // The batch came in while the product was still plain Saffron, so the full name expected below
  // has to come from the product's present row.
  store.update(prods, { prodId }, { subProd: RS_YES, subName: '5 g' });
  expect(list(mei, 'invt/getInvtItmList', {}).at(-1)).toMatchObject({
    prodName: 'Saffron - 5 g',
    qty: 2.5,
    qtyUse: 0,
  });
});

describe('changes by hand', () => {
  it("agree in the company's stock, the warehouses', the logs and the books", () => {
    const { mei, store, prodId, shelf, bay, recordOf, change } = withDepot();
    const capital = balanceOf(store, Account.SHARE_CAPITAL);
    change('add', shelf, 10);
    change('add', bay, 4, { batchRef: 'A' });
    change('add', bay, 6, { batchRef: 'B', date1: '2031-05-31' });
    change('decrease', bay, 5, { batchRef: 'B' });
    // Picking books goods without taking them out. The bay holds 4 of A and 1 of B here; the 3 are
    // booked from A, which leaves 1 of each available.
    pick(store, { prodId, qty: 3, warehouseId: bay.owner });

    const [company] = list(mei, 'invt/getInvtList', { invt: { prodId } });
    const offered = mei.do('prod/getProdByAttrWithInvtForSales', { prod: { prodId } }) as Prod;
    const quantities = [company, offered, recordOf(shelf), recordOf(bay)].map(({ qty }) => qty);
    // 10 + 4 + 6 - 5 makes 15 for the company, of which 10 lie on the shelf and 5 in the bay. The
    // booked pieces still count in all four figures.
    expect(quantities).toEqual([15, 15, 10, 5]);
    const storageSpaceItm = { prodId, owner: bay.owner };
    expect(
      list(mei, 'warehouse/getStorageSpaceItmAvailableList', { storageSpaceItm }),
    ).toMatchObject([
      { storageSpace: 'Bay', batchRef: 'A', qtyAvailable: 1 },
      { storageSpace: 'Bay', batchRef: 'B', qtyAvailable: 1, date1: '2031-05-31' },
    ]);
    // One entry for each of the four changes by hand; the pick adds none.
    expect(list(mei, 'log/getInvtLogList', { invtLog: { cowner: company.invtId } })).toHaveLength(
      4,
    );
    const storageLog = { cowner: recordOf(bay).invtId };
    // The newest entry comes first, and the text typed in the form shows up as the entry's
    // reference.
    expect(list(mei, 'log/getStorageLogList', { storageLog })).toMatchObject([
      { type: TypeParam.SL_T_DECREASE, qty: 5, prodTransfCustRef: 'decrease 5' },
      { type: TypeParam.SL_T_ADD, qty: 6 },
      { type: TypeParam.SL_T_ADD, qty: 4 },
    ]);
    // 15 pieces at 2.5 are worth 37.5. Capital is a credit balance, so it falls by that amount
    // when stock is added.
    expect(balanceOf(store, Account.SHARE_CAPITAL)).toBeCloseTo(capital - 37.5);
    checkBooks(store);
  });

  it("are the owners' capital until the product has been traded, and profit or loss from then on", () => {
    const { mei, store, prodId, shelf, change } = withDepot();
    const balances = watchBalances(store, Account.SHARE_CAPITAL, Account.STOCK_DIFFERENCES);
    change('add', shelf, 30);
    change('decrease', shelf, 2);
    // The watched balances count from where the watch began: 30 - 2 pieces at 2.5 put 70 into
    // capital and nothing into differences.
    expect(balances()).toEqual([-70, 0]);
    const { entId: toId } = store.first(members, {})!;
    const sale = submitOrder(mei, { transType: TypeParam.PRODTRANS_T_S, toId }, [
      { prodId, qty: 1, price: 5 },
    ]);
    const { prodTransfId } = submitDelivery(mei, sale);
    const prodTransf = { prodTransfId, frWarehouseId: shelf.owner };
    mei.do('transf/gotoPickingByAuto', { prodTransf });
    mei.do('pick/donePickTransList', { pickTransIdList: mei.latest(pickOrders).pickTransId });
    // The sale is picked but hasn't gone out, so the product doesn't count as traded yet and this
    // piece still comes off capital: 70 - 2.5 = 67.5.
    change('decrease', shelf, 1);
    expect(balances()).toEqual([-67.5, 0]);
    mei.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
    // After the delivery the same kind of change goes to the other account: 4 pieces at 2.5 are a
    // loss of 10, and capital stays put.
    change('decrease', shelf, 4);
    expect(balances()).toEqual([-67.5, 10]);
    checkBooks(store);
  });

  it("are worth the product's present cost until it has been traded, which corrects a missing one", () => {
    const { mei, store, prodId, shelf, change } = withDepot();
    const prod = store.first(prods, { prodId })!;
    const setCost = (cost: number) => mei.do('prod/updateProd', { prod: { ...prod, cost } });
    const worth = watchBalances(store, Account.INVENTORY, Account.SHARE_CAPITAL);
    // Each round takes out all that it added, so the next one starts from zero and its worth comes
    // from the new cost alone: 30 at 40 make 1200, 30 at 4 make 120.
    for (const [cost, value] of [
      [0, 0],
      [40, 1200],
      [4, 120],
    ]) {
      setCost(cost);
      change('add', shelf, 30);
      // Adding 0 turns the -0 of the first round into 0, since `toEqual` tells the two apart.
      expect(worth()).toEqual([value, -value + 0]);
      change('decrease', shelf, 30);
    }
    checkBooks(store);
  });

  it('leave the profit as it was when goods are carried from one warehouse to another', () => {
    const { store, prodId, shelf, bay, change } = withDepot();
    const bought = { type: TypeParam.IL_T_STORING, ref: 'GR-1', day: today() };
    // The lots are worth 399, 258 and 120, together 777 or 25.9 apiece. Bringing 20 pieces back at
    // that average would give 518, which matches neither 120 + 399 nor 120 + 258, so a difference
    // would show.
    for (const lot of [{ price: 39.9 }, { price: 25.8 }, { price: 12, batchRef: 'A' }]) {
      const { storageSpaceId } = shelf;
      move(store, bought, { prodId, qty: 10, storageSpaceId, ...lot }, Account.SHARE_CAPITAL);
    }
    const differences = watchBalances(store, Account.STOCK_DIFFERENCES);
    change('decrease', shelf, 10, { batchRef: 'A' });
    change('decrease', shelf, 10);
    change('add', bay, 10);
    change('add', bay, 10, { batchRef: 'A' });
    expect(differences()).toEqual([0]);
    checkBooks(store);
  });

  it('carry opening stock without a batch number to a shop, though all bought goods have one', () => {
    const { store, prodId, shelf, bay, change } = withDepot();
    change('add', shelf, 10);
    const bought = { prodId, qty: 20, price: 5, batchRef: 'A', warehouseId: shelf.owner };
    const receipt = { type: TypeParam.IL_T_STORING, ref: 'GR-1', day: today() };
    move(store, receipt, bought, Account.GOODS_NOT_BILLED);
    const differences = watchBalances(store, Account.STOCK_DIFFERENCES);
    // This takes the opening stock, the one lot without a batch number. All that remains has a
    // number, and yet the next line has to get in without one.
    change('decrease', shelf, 10);
    change('add', bay, 10);
    // The goods have to come back at their own 2.5; at the bought goods' price of 5, ten pieces
    // would leave a difference of 25.
    expect(differences()).toEqual([0]);
    expect(() => change('decrease', bay, 10)).not.toThrow();
  });

  it.each(['Area', 'Space'])('say that a disabled storage %s has to be enabled first', (kind) => {
    const { mei, bay, change } = withDepot();
    change('add', bay, 2);
    // One form serves both cases, with the area's id and the space's under separate fields.
    const ids = { storageAreaIdList: bay.storageAreaId, storageSpaceIdList: bay.storageSpaceId };
    mei.do(`warehouse/disableStorage${kind}List`, ids);
    // With 0 the form names no space, so the action itself has to find where the goods lie and say
    // which place is closed.
    const takeOut = () => change('decrease', bay, 2, { storageSpaceId: 0 });
    expect(takeOut).toThrow(expect.objectContaining({ values: { name: 'Depot / Yard / Bay' } }));
    mei.do(`warehouse/enableStorage${kind}List`, ids);
    expect(takeOut).not.toThrow();
  });

  it('take the only space that there is, and ask for one of several', () => {
    const { mei, store, prodId, bay, change } = withDepot();
    const addAnywhere = () => change('add', bay, 1, { storageSpaceId: 0 });
    // Taking out depends on where the goods lie, adding on which spaces exist. With a second,
    // empty space, adding needs a choice while taking out doesn't.
    const takeAnywhere = () => change('decrease', bay, 1, { storageSpaceId: 0 });
    addAnywhere();
    expect(store.first(batches, { prodId })).toMatchObject({ storageSpaceId: bay.storageSpaceId });
    const { storageAreaId } = bay;
    const storageSpace = { storageAreaId, custRef: 'Y-2', name: 'Gate' };
    mei.do('warehouse/createStorageSpace', { storageSpace });
    expect(addAnywhere).toThrow('select a storage space');
    expect(takeAnywhere).not.toThrow();
    change('add', bay, 1);
    // Now both spaces hold a piece, so taking out has become ambiguous too.
    change('add', mei.latest(storageSpaces), 1);
    expect(takeAnywhere).toThrow('select a storage space');
  });

  it('are refused without a quantity or a usable space, and beyond what the space holds', () => {
    const { mei, prodId, shelf, bay, change } = withDepot();
    change('add', shelf, 10);
    change('add', bay, 1, { batchRef: 'A' });
    // The second quantity is above zero but far too small to count, and has to be refused just
    // like 0.
    for (const qty of [0, 1e-9]) expect(() => change('add', bay, qty)).toThrow('the quantity');
    // The company holds 11 pieces, but the bay has 1, and the space named in the form sets the
    // limit.
    expect(() => change('decrease', bay, 2)).toThrow('Not enough stock');
    expect(() => change('decrease', bay, 1, { batchRef: 'B' })).toThrow('no such batch');
    // The shelf is a usable space of another warehouse than the one whose record is changed, which
    // is refused like a missing one.
    const { storageSpaceId } = shelf;
    expect(() => change('add', bay, 1, { storageSpaceId })).toThrow('select a storage space');
    mei.do('warehouse/disableStorageAreaList', { storageAreaIdList: bay.storageAreaId });
    expect(() => change('add', bay, 1)).toThrow('select a storage space');
    // The product's id is also the id of the company's own stock record. This company has
    // warehouses, so its stock is to be changed there instead.
    const invtItm = { invtId: prodId, qty: 1 };
    expect(() => mei.do('invt/addInvtQty', { invtItm })).toThrow('in its warehouse');
  });

  it('need a batch number and an expiry date once all stock of the product has them', () => {
    const { bay, change } = withDepot();
    const [batchRef, date1] = ['A', '2031-05-31'];
    change('add', bay, 2, { batchRef, date1 });
    // Adding takes the stock from 2 to 3 and removing brings it back to 2. It doesn't run out in
    // between, so the rule that all of it has both details applies in both rounds.
    for (const how of ['add', 'decrease'] as const) {
      expect(() => change(how, bay, 1, { date1 })).toThrow('enter the batch number');
      expect(() => change(how, bay, 1, { batchRef })).toThrow('enter the expiry date');
      expect(() => change(how, bay, 1, { batchRef, date1 })).not.toThrow();
    }
  });

  it('bring in the sub prices of a product that has some, and no longer the product itself', () => {
    const [siti] = openDemo().users('siti');
    const priceType = TypeParam.PROD_PRICE_MULTI;
    const { prodId, prodAttrId } = addProduct(siti, { ...SAFFRON, priceType });
    const change = (how: string, invtId: number) =>
      siti.do(`invt/${how}InvtQty`, { invtItm: { invtId, qty: 3 }, invtLog: { text1: 'Count' } });
    // These pieces come in before there is a sub price, and so belong to the product itself.
    change('add', prodId);
    const small = { parProdAttrId: prodAttrId, subName: 'Small', price: 9 };
    siti.do('prod/saveProdPrice', { prod: small });
    const sub = siti.latest(prods);
    expect(() => change('add', prodId)).toThrow('not kept in stock');
    // Goods of the product itself can still be taken out, which is how they are carried over to
    // the sub price.
    change('decrease', prodId);
    change('add', sub.prodId);
    const invt = { prodName: SAFFRON.name };
    // The search is for the product's plain name, yet the product has no row of its own any more:
    // it is no longer stocked and nothing is left of it.
    expect(list(siti, 'invt/getInvtList', { invt })).toMatchObject([
      { prodName: `${SAFFRON.name} - Small`, qty: 3 },
    ]);
    checkBooks(siti.store);
  });

  it('list a product that is no longer stocked until nothing is left of it', () => {
    const [siti] = openDemo().users('siti');
    const { prodId, prodAttrId } = addProduct(siti, SAFFRON);
    const listed = () => list(siti, 'invt/getInvtList', { invt: { prodId } }).map(({ qty }) => qty);
    const form = { invtItm: { invtId: prodId, qty: 3 }, invtLog: { text1: 'Count' } };
    expect(listed()).toEqual([0]);
    siti.do('invt/addInvtQty', form);
    siti.do('prod/updateProd', { prod: { ...SAFFRON, prodAttrId, invt: RS_NO } });
    // The product stays listed because 3 pieces are left, although it isn't marked as stocked any
    // longer.
    expect(listed()).toEqual([3]);
    siti.do('invt/decreaseInvtQty', form);
    expect(listed()).toEqual([]);
    expect(() => siti.do('invt/addInvtQty', form)).toThrow('No Data');
    checkBooks(siti.store);
  });
});

it('finds a sub price by the name that its row shows, in each list of products and stock', () => {
  const [mei, siti] = openDemo().users('mei', 'siti');
  const shown = 'Masala Chai Blend - 500 g pouch';
  const { prodAttrId } = mei.store.first(prods, { subName: '500 g pouch' })!;
  // Siti's company needs the product too, or the partner's stock would not show it to her.
  adoptProduct(siti, mei.owner, prodAttrId);
  // The first text differs from the shown name in case and by an accent; the second runs across
  // the joint between product name and sub price, which neither name contains alone.
  for (const text of ['500 G Poúch', 'blend - 500 ']) {
    const [invt, prod] = [{ prodName: text }, { name: text }];
    for (const [user, path] of [
      [mei, 'invt/getInvtList'],
      [mei, 'invt/getInvtWarehouseList'],
      [siti, 'invt/getRelComInvtList'],
    ] as const) {
      const names = list(user, path, { invt }).map(({ prodName }) => prodName);
      // The path stands in both arrays so that a failure tells which list it was. The set merges
      // the repeated names of a product that has a row per warehouse.
      expect([path, ...new Set(names)]).toEqual([path, shown]);
    }
    for (const [user, path, frId] of [
      [mei, 'prod/getProdList', 0],
      [mei, 'prod/getProdListForPurchase', 0],
      [mei, 'prod/getCatgyAllProdListForSales', 0],
      [siti, 'prod/getProdList', mei.owner],
    ] as const) {
      // `frId` tells whose products to list: 0 for the company's own, a partner's id for those
      // adopted from it.
      const rows = list<Prod>(user, path, { prod: { ...prod, frId } });
      expect([path, ...rows.map(prodName)]).toEqual([path, shown]);
    }
  }
});

it("pages the warehouses' stock, although a product's rows may lie on two pages", () => {
  const { mei } = withDepot();
  const page = (index: number, size: number) =>
    list(mei, 'invt/getInvtWarehouseList', { invt: { index, size } });
  // A size of 0 gives all rows at once, as the yardstick for the pages.
  const whole = page(0, 0);
  // The index counts rows, not pages: 0, 10 and 20 with a size of 10 give the first 30 rows
  // without gaps or repeats.
  expect([0, 10, 20].flatMap((index) => page(index, 10))).toEqual(whole.slice(0, 30));
  expect(page(whole.length - 1, 10)).toEqual(whole.slice(-1));
});

it('deletes a space or a warehouse only once it is empty', () => {
  const { mei, bay, change } = withDepot();
  const ids = { storageSpaceIdList: bay.storageSpaceId, warehouseIdList: bay.owner };
  // Gives two functions not yet called, for the space first and then its warehouse, so that each
  // can be run or expected to throw.
  const doBoth = (action: string) =>
    ['StorageSpace', 'Warehouse'].map((what) => () => mei.do(action.replace('*', what), ids));
  change('add', bay, 1);
  for (const disable of doBoth('warehouse/disable*List')) disable();
  for (const remove of doBoth('warehouse/delete*ListByStat')) {
    expect(remove).toThrow('goods are stored');
  }
  // The space and its warehouse are disabled by now, but goods can still be taken out when the
  // form names the space.
  change('decrease', bay, 1);
  for (const remove of doBoth('warehouse/delete*ListByStat')) expect(remove).not.toThrow();
});

it("shows a partner's stock only of the products that both companies have", () => {
  const [mei, siti, raj] = openDemo().users('mei', 'siti', 'raj');
  const { prodId } = siti.store.first(prods, { frId: mei.owner })!;
  const own = addProduct(siti, SAFFRON);
  const seenBy = (user: DemoUser, invt: object) => list(user, 'invt/getRelComInvtList', { invt });
  // An adopted product has the same `prodId` in both companies, so one id serves to compare what
  // the viewer sees with what the holder has, in both directions.
  for (const [viewer, holder] of [
    [mei, siti],
    [siti, mei],
  ]) {
    const [{ qty }] = list(holder, 'invt/getInvtList', { invt: { prodId } });
    expect(seenBy(viewer, { prodId })).toMatchObject([{ entId: holder.owner, qty }]);
  }
  // Mei's company doesn't have this product, so she gets an empty list and no refusal.
  expect(seenBy(mei, { prodId: own.prodId })).toEqual([]);
  expect(seenBy(raj, { entId: mei.owner })).toEqual([]);
});

it('picks no expired goods, which can still be written off', () => {
  const { store, prodId, bay, change } = withDepot();
  const [expired, expiring] = [dayAfter(today(), -1), today()];
  change('add', bay, 3, { date1: expired });
  change('add', bay, 2, { date1: expiring });
  change('add', bay, 4, { date1: expiring });
  // The date is cleared in the store because the form would demand one: up to here all stock of
  // the product has a date. Afterwards that no longer holds, so the decrease below needs none.
  store.update(batches, { prodId, qty: 4 }, { date1: '' });
  const left = () =>
    store.find(batches, { prodId }).map(({ qtyLeft, qtyBooked }) => [qtyLeft, qtyBooked]);
  // Of the 9 pieces the 3 that expired yesterday don't count, which leaves 6. Goods that expire
  // today are still offered.
  expect(() => pick(store, { prodId, qty: 7 })).toThrow(
    expect.objectContaining({ values: { name: SAFFRON.name, qty: 6 } }),
  );
  // The dated batch goes first: its 2 pieces are booked, then 3 of the 4 without a date.
  pick(store, { prodId, qty: 5 });
  // The write-off takes the expired batch whole and leaves the booked pieces of the others as they
  // are.
  change('decrease', bay, 3);
  expect(left()).toEqual([
    [0, 0],
    [2, 2],
    [4, 3],
  ]);
});

describe('serial numbers', () => {
  /** Two pieces each in two batches. */
  function withBatches() {
    const depot = withDepot();
    const { mei, store, prodId, bay, change } = depot;
    change('add', bay, 2);
    change('add', bay, 2);
    const [first, second] = store.find(batches, { prodId });
    return {
      ...depot,
      first,
      second,
      register: (serialNum: string, { invtItmId } = first) =>
        mei.do('prod/registerProdSerialNumForInvtItm', {
          invtItm: { invtItmId },
          prodSerialNum: { serialNum },
        }),
      act: (action: string, prodSerialNum: string) =>
        mei.do(`prod/${action}ProdSerialNumLogList`, {
          prodSerialNumLogIdList: store.first(
            serialNumbers,
            { prodSerialNum },
            'prodSerialNumLogId DESC',
          )!.prodSerialNumLogId,
        }),
      numbersOf: ({ invtItmId }: typeof first) =>
        store.find(serialNumbers, { invtItmId }).map(({ prodSerialNum }) => prodSerialNum),
    };
  }

  it('are registered once, and no more of them than a batch has pieces', () => {
    const { register, act } = withBatches();
    register('S-1');
    // The blank is trimmed and the case ignored, so this is the same number as S-1.
    expect(() => register(' s-1')).toThrow('already registered');
    register('S-2');
    expect(() => register('S-3')).toThrow('Every piece');
    act('assigned', 'S-1');
    expect(() => act('delete', 'S-1')).toThrow('no longer be changed');
    // Deleting frees a place, whereas S-1, whose piece has left, goes on counting against the
    // batch's 2 pieces.
    act('delete', 'S-2');
    expect(() => register('S-2')).not.toThrow();
  });

  it('are registered again for a piece that comes back, as often as it does', () => {
    const { register, act, first, second, numbersOf } = withBatches();
    // A number whose piece has left isn't in stock, so each round inserts a new row: two at the
    // first batch and one at the second.
    for (const batch of [first, first, second]) {
      register('S-1', batch);
      act('assigned', 'S-1');
    }
    // The limit counts different numbers, not rows. S-1 stands twice at the first batch but counts
    // once, so S-2 still fits and S-3 doesn't.
    register('S-2');
    expect(() => register('S-3')).toThrow('Every piece');
    expect([first, second].map(numbersOf)).toEqual([['S-1', 'S-1', 'S-2'], ['S-1']]);
  });

  it('move to the batch with which a piece comes back that had left without being scanned', () => {
    const { mei, store, register, first, second, numbersOf } = withBatches();
    register('S-1');
    // S-1 was not marked as gone, so its row is moved to the second batch and no new one is made.
    register('S-1', second);
    expect([first, second].map(numbersOf)).toEqual([[], ['S-1']]);
    const { prodId } = addProduct(mei, { name: 'Scale', invt: RS_YES });
    // Turns the first batch into one of another product. S-1 stands at the second batch, so the
    // number now meets a different product and may not move.
    store.update(batches, first.invtItmId, { prodId });
    expect(() => register('S-1')).toThrow('already registered');
    // The delivery order is checked before the batch; otherwise S-1, already at the second batch,
    // would be refused as registered.
    store.update(serialNumbers, { prodSerialNum: 'S-1' }, { prodTransfId: 1 });
    expect(() => register('S-1', second)).toThrow('belongs to a delivery order');
  });
});
