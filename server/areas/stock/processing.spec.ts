/*
 * Runs stock orders through the users' actions and checks what they do to batches, accounts and
 * order states. Building and decomposing turn parts into a product and back within one company. A
 * transfer takes goods out at the sender and leaves a receipt with the receiver, who takes them
 * in, cancels, or accepts less. The tests therefore often hold two stores side by side, and the
 * balances of the two companies towards each other have to mirror one another once the receipt is
 * settled. Many end with `checkBooks` on the stores involved.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { Prod } from '@app/pms/entity/prod';
import { deliveries, Delivery, deliveryLines } from '@server/areas/deliveries/tables';
import { Account } from '@server/areas/ledger/account';
import { orders } from '@server/areas/orders/tables';
import { prodRels, prods } from '@server/areas/products/tables';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { exchangeRates } from '@server/areas/settings/tables';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { balanceOf, checkBooks, watchBalances } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { addProduct } from '@server/testing/products';
import { processStockOrder, submitStockOrder } from './demo-orders';
import { move, Movement } from './move';
import { findBatchesInStock, stockOf } from './picks';
import { batches, storageSpaces } from './tables';

/**
 * `toThrow` with a string looks for it within the message, so this one text serves for several
 * actions that are refused because of an order's state.
 */
const FINAL = 'This can no longer be changed';

/** A new product with these batches. Gives its id. */
function stock(user: DemoUser, name: string, ...lots: Omit<Movement, 'prodId'>[]): number {
  // Without lots the product exists but has no batch yet, as the hamper needs before it is built.
  const { prodId } = addProduct(user, { name, invt: SystemParam.RS_YES });
  const opening = { type: TypeParam.IL_T_ADD, ref: 'OPENING', day: today() };
  // The lots go in one by one in the order given, all dated today. Their value is booked against
  // share capital, so the stock differences account, which a test below watches, isn't touched.
  for (const lot of lots) move(user.store, opening, { prodId, ...lot }, Account.SHARE_CAPITAL);
  return prodId;
}

describe('building and decomposing', () => {
  /** A hamper takes one basket and 1.5 kg of nuts. */
  function withHamper() {
    const [mei, arun] = openDemo().users('mei', 'arun');
    const basket = stock(mei, 'Basket', { qty: 10, price: 3 });
    // Two lots at different prices make the cost of a hamper depend on which nuts are taken.
    const nuts = stock(mei, 'Nuts', { qty: 6, price: 10 }, { qty: 6, price: 12.01 });
    const toProdId = stock(mei, 'Hamper');
    // `frProdId` is the part, `toProdId` what is made of it, and `num1` how much of the part goes
    // into one piece.
    mei.do('prod/createProdRel', { prodRel: { frProdId: basket, toProdId, num1: 1 } });
    mei.do('prod/createProdRel', { prodRel: { frProdId: nuts, toProdId, num1: 1.5 } });
    const inStock = () => [toProdId, basket, nuts].map((prodId) => stockOf(mei.store, prodId));
    return { mei, arun, toProdId, inStock };
  }

  it('makes seven hampers that cost what went in, and gives the parts of one back', () => {
    const { mei, toProdId, inStock } = withHamper();
    const differences = balanceOf(mei.store, Account.STOCK_DIFFERENCES);
    const prodTransIdList = processStockOrder(mei, 'Build', { Hamper: 7 });
    // Seven hampers use 7 of 10 baskets and 10.5 of 12 kg of nuts.
    expect(inStock()).toEqual([7, 3, 1.5]);
    // 7 × 3 + 6 × 10 + 4.5 × 12.01, to the cent
    const [batch] = findBatchesInStock(mei.store, { prodId: toProdId });
    // The second lot falls from 72.06 to 18.02 in worth, so its 4.5 kg cost 54.04 and the whole
    // 135.04. The price of one hamper is rounded to six decimals, hence the comparison by
    // closeness.
    expect(batch.price * 7).toBeCloseTo(135.04);
    // The hampers come in at exactly the value at which their parts went out, so no difference is
    // left to book.
    expect(balanceOf(mei.store, Account.STOCK_DIFFERENCES)).toBe(differences);
    // An order that has been processed can be neither processed again nor cancelled. Otherwise the
    // parts would be taken twice, or the order would read as cancelled while its goods had moved.
    for (const action of ['processBuildProdTransList', 'cancelProdTransList']) {
      expect(() => mei.do(`trans/${action}`, { prodTransIdList })).toThrow(FINAL);
    }

    processStockOrder(mei, 'Decompose', { Hamper: 1 });
    // One hamper gives back one basket and 1.5 kg of nuts, the same amounts that went into it.
    expect(inStock()).toEqual([6, 4, 3]);
    checkBooks(mei.store);
  });

  it('leaves what is made where its first goods lay, as long as goods can be put there', () => {
    const { mei, toProdId } = withHamper();
    const window = mei.store.first(storageSpaces, { name: 'Window' })!.storageSpaceId;
    const { frProdId } = mei.store.first(prodRels, { toProdId })!;
    // This moves the batches of the first part only, so the window can't have come from the nuts.
    mei.store.update(batches, { prodId: frProdId }, { storageSpaceId: window });
    const placesOf = (prodId: number) =>
      findBatchesInStock(mei.store, { prodId }).map(({ storageSpaceId }) => storageSpaceId);
    processStockOrder(mei, 'Build', { Hamper: 2 });
    processStockOrder(mei, 'Decompose', { Hamper: 1 });
    // The hamper has one batch, of which one piece is left. The basket has two: what remains of
    // the old batch, and the new one that decomposing made, which went where the hamper lay.
    expect([toProdId, frProdId].map(placesOf)).toEqual([[window], [window, window]]);
    // The baskets still lie in the window, but nothing new may be put there, so the next hamper
    // falls back to the first storage space.
    mei.do('warehouse/disableStorageSpaceList', { storageSpaceIdList: window });
    processStockOrder(mei, 'Build', { Hamper: 1 });
    const first = mei.store.first(storageSpaces, {})!.storageSpaceId;
    expect(placesOf(toProdId)).toEqual([window, first]);
  });

  it('makes the sub prices of a product that has some, and no longer the product itself', () => {
    const { mei, toProdId, inStock } = withHamper();
    const priceType = TypeParam.PROD_PRICE_MULTI;
    mei.do('prod/updateProd', { prod: { prodAttrId: toProdId, name: 'Hamper', priceType } });
    const large = { parProdAttrId: toProdId, subName: 'Large', price: 90 };
    mei.do('prod/saveProdPrice', { prod: large });
    // Saving the price has created a product of its own for "Large", which is the latest one in
    // the table.
    const { prodId, prodAttrId } = mei.latest(prods);
    const { frProdId } = mei.store.first(prodRels, { toProdId })!;
    // The sub price gets its own parts list: two baskets and no nuts, unlike the hamper's.
    mei.do('prod/createProdRel', { prodRel: { frProdId, toProdId: prodId, num1: 2 } });
    const { Prod: offered } = mei.do('prod/getProdListForBuild', {}) as { Prod: Prod[] };
    const offeredIds = offered.map((prod) => prod.prodId);
    expect(offeredIds).toContain(prodId);
    expect(offeredIds).not.toContain(toProdId);
    // The hamper still has its parts, yet having sub prices is enough to have the order refused.
    expect(() => processStockOrder(mei, 'Build', { Hamper: 1 })).toThrow('not kept in stock');

    // With a name of its own, the sub price can be told from the hamper in the order below.
    mei.do('prod/updateProd', { prod: { prodAttrId, name: 'Grand Hamper' } });
    processStockOrder(mei, 'Build', { 'Grand Hamper': 3 });
    expect(stockOf(mei.store, prodId)).toBe(3);
    // Three pieces take 3 × 2 = 6 baskets. The nuts stay at 12, which shows that the hamper's
    // parts aren't added to those of the sub price.
    expect(inStock()).toEqual([0, 4, 12]);
  });

  it('moves the goods of an order that has waited on the day when it is processed', () => {
    const { mei, toProdId } = withHamper();
    const prodTransIdList = submitStockOrder(mei, 'Build', { Hamper: 1 });
    // The order is dated back after it was submitted, as if it had waited for 40 days.
    mei.store.update(orders, prodTransIdList, { transDate: dayAfter(today(), -40) });
    mei.do('trans/processBuildProdTransList', { prodTransIdList });
    const built = findBatchesInStock(mei.store, { prodId: toProdId });
    // The batch carries the day of processing. With the order's date it would count as older than
    // goods that were there before it, and go out first.
    expect(built).toMatchObject([{ storeDate: today() }]);
  });

  it('refuses the whole order for a part that is short, another kind, a right or lost parts', () => {
    const { mei, arun, toProdId, inStock } = withHamper();
    // Nine hampers need 9 of 10 baskets, which is enough, but 13.5 of 12 kg of nuts.
    const prodTransIdList = submitStockOrder(mei, 'Build', { Hamper: 9 });
    const process = (user: DemoUser, kind: string) => () =>
      user.do(`trans/process${kind}ProdTransList`, { prodTransIdList });
    expect(process(mei, 'Build')).toThrow(
      expect.objectContaining({ values: { name: 'Nuts', qty: 12 } }),
    );
    // The order was submitted for building, so the action for decomposing must not take it,
    // although the id is valid.
    expect(process(mei, 'Decompose')).toThrow(FINAL);
    expect(process(arun, 'Build')).toThrow('right');
    // The parts list is read anew when the order is processed, so an order submitted earlier fails
    // once it is gone.
    mei.store.delete(prodRels, { toProdId });
    expect(process(mei, 'Build')).toThrow('has no parts');

    // There were enough baskets, yet none are missing after the refusals. The order also keeps its
    // state and could be tried again.
    expect(inStock()).toEqual([0, 10, 12]);
    expect(mei.store.get(orders, prodTransIdList)!.stat).toBe(StatusParam.TRANS_CONFRIM);
    checkBooks(mei.store);
  });
});

describe('transferring', () => {
  // The first lot has a batch number and an expiry date and the second has neither, so a test can
  // see whether both survive the journey.
  const LOTS = [
    { qty: 5, price: 4, batchRef: 'A', date1: '2031-05-31' },
    { qty: 5, price: 4.5 },
  ];

  function receiptOf(user: DemoUser) {
    // The receipt is taken from the list that the receiver is given, not straight from the table.
    // It has to be fetched while it is still the user's latest delivery.
    const { ProdTransf: receipts } = user.do('transf/getPurchaseProdTransfList', {
      prodTransf: { type: TypeParam.PRODTRANSF_T_DO },
    }) as { ProdTransf: Delivery[] };
    return receipts.find(
      ({ prodTransfId }) => prodTransfId === user.latest(deliveries).prodTransfId,
    )!;
  }

  it('stands at the sender until the related company takes the same batches in', () => {
    const [mei, siti] = openDemo().users('mei', 'siti');
    const prodId = stock(mei, 'Honey', ...LOTS);
    // The watch starts after the opening stock, whose 42.5 would otherwise count as a change of
    // the inventory account.
    const [sent, received] = [mei, siti].map(({ store }) =>
      watchBalances(store, Account.RELATED_COMPANIES, Account.INVENTORY),
    );
    const prodTransIdList = processStockOrder(mei, 'Transfer', { Honey: 8 }, { toId: siti.owner });
    expect(() => mei.do('trans/processTransferProdTransList', { prodTransIdList })).toThrow(FINAL);
    // Five at 4 and three at 4.5 make 33.5. The sender's stock has turned into a claim on the
    // related company, while the receiver's books show nothing yet.
    expect([sent(), received()]).toEqual([
      [33.5, -33.5],
      [0, 0],
    ]);
    const receipt = receiptOf(siti);
    expect(receipt).toMatchObject({ frId: mei.owner });
    const { Activity: todos } = siti.do('activity/getNotificationActivityList', {}) as {
      Activity: Activity[];
    };
    expect(todos).toContainEqual(expect.objectContaining({ ref: receipt.custRef, mny1: 33.5 }));

    // Only now does the receiver take the goods in, which also moves the sender's order on to
    // delivered.
    siti.do('transf/delyProdTransfList', { prodTransfIdList: receipt.prodTransfId });
    expect(mei.store.get(orders, prodTransIdList)!.stat).toBe(StatusParam.TRANS_DLV);
    // The product has the same id in both stores. Eight pieces arrive as two batches, since
    // merging them would lose the price, number and expiry date of each.
    expect(findBatchesInStock(siti.store, { prodId })).toMatchObject([
      LOTS[0],
      { ...LOTS[1], qty: 3 },
    ]);
    // The receiver's entries mirror the sender's, so the two companies cancel out.
    expect([sent(), received()]).toEqual([
      [33.5, -33.5],
      [-33.5, 33.5],
    ]);
    for (const { store } of [mei, siti]) checkBooks(store);
  });

  it.each(['cancels', 'never answers'])('gives the goods back if the receiver %s', (reaction) => {
    const [mei, siti, provider] = openDemo().users('mei', 'siti', 'provider');
    const prodId = stock(mei, 'Honey', ...LOTS);
    const balances = watchBalances(mei.store, Account.RELATED_COMPANIES, Account.INVENTORY);
    const prodTransIdList = processStockOrder(mei, 'Transfer', { Honey: 8 }, { toId: siti.owner });
    const prodTransfIdList = receiptOf(siti).prodTransfId;
    if (reaction === 'cancels') {
      // The receiver also deletes the cancelled receipt, which must not give the goods back a
      // second time.
      for (const action of ['cancelProdTransfList', 'deleteProdTransfListByStat']) {
        siti.do(`transf/${action}`, { prodTransfIdList });
      }
    } else {
      // A disabled company can't answer, so here the sender cancels the order instead.
      provider.do('ent/disableAppList', { entIdList: siti.owner });
      mei.do('trans/cancelProdTransList', { prodTransIdList });
    }
    // The second batch keeps the two pieces that never left. What returns makes new batches at the
    // old prices, and the emptied first batch isn't listed.
    expect(findBatchesInStock(mei.store, { prodId })).toMatchObject([
      { qtyLeft: 2, price: 4.5 },
      LOTS[0],
      { qty: 3, price: 4.5 },
    ]);
    expect(balances()).toEqual([0, 0]);
    expect(stockOf(siti.store, prodId)).toBe(0);
    expect(mei.store.get(orders, prodTransIdList)!.stat).toBe(StatusParam.TRANS_CANCEL);
    // The code may be higher than the one for cancelled, as one of the two cases goes on to delete
    // the receipt.
    expect(siti.store.get(deliveries, prodTransfIdList)!.stat).toBeGreaterThanOrEqual(
      StatusParam.PRODTRANSF_CANCEL,
    );
    for (const { store } of [mei, siti]) checkBooks(store);
  });

  it('leaves no cent between the companies, whatever is cancelled or received less', () => {
    const [mei, siti] = openDemo().users('mei', 'siti');
    // Five pieces at 0.333 are worth 1.665, which is no whole number of cents, so rounding on
    // either side could leave a difference.
    stock(mei, 'Honey', { qty: 10, price: 0.333 });
    // Where approvals are in use, a receipt that nobody has to approve counts as approved.
    siti.store.insert(funcs, {
      roleId: 0,
      val: FuncParam.ORD_AUDIT,
      statFunc: StatusParam.COMMON_ACTIVE,
    });
    const owed = [mei, siti].map(({ store }) => watchBalances(store, Account.RELATED_COMPANIES));
    const send = () => {
      processStockOrder(mei, 'Transfer', { Honey: 5 }, { toId: siti.owner });
      return receiptOf(siti).prodTransfId;
    };
    siti.do('transf/cancelProdTransfList', { prodTransfIdList: send() });
    expect(owed.map((balance) => balance())).toEqual([[0], [0]]);

    const prodTransfIdList = send();
    const line = siti.store.first(deliveryLines, { prodTransfId: prodTransfIdList })!;
    // The receiver lowers the quantity before accepting, so three of the five pieces don't arrive.
    siti.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...line, qty: 2 } });
    siti.do('transf/delyProdTransfList', { prodTransfIdList });
    // Two pieces at 0.333 make 0.666, so 0.67 is owed, and both companies must arrive at that same
    // amount.
    expect(owed.map((balance) => balance())).toEqual([[0.67], [-0.67]]);
    const sent = mei.latest(orders);
    // A partly delivered order can't be cancelled, since the receiver already holds some of its
    // goods.
    expect(sent.stat).toBe(StatusParam.TRANS_PDLV);
    expect(() =>
      mei.do('trans/cancelProdTransList', { prodTransIdList: sent.prodTransId }),
    ).toThrow(FINAL);
    for (const { store } of [mei, siti]) checkBooks(store);
  });

  it('can be cancelled also if none of it is kept in stock', () => {
    const [mei, siti] = openDemo().users('mei', 'siti');
    // `move` passes over a product that isn't stocked, so the transfer leaves no batches for
    // cancelling to bring back.
    addProduct(mei, { name: 'Voucher', invt: SystemParam.RS_NO });
    const prodTransIdList = processStockOrder(
      mei,
      'Transfer',
      { Voucher: 1 },
      { toId: siti.owner },
    );
    expect(mei.do('trans/cancelProdTransList', { prodTransIdList })).toBe('Cancelled');
  });

  it("is stored in the receiver's currency, and what doesn't arrive goes back", () => {
    const [chen, mei] = openDemo().users('chen', 'mei');
    const prodId = stock(chen, 'Teapot', { qty: 5, price: 100, batchRef: 'T-1' });
    processStockOrder(chen, 'Transfer', { Teapot: 4 }, { toId: mei.owner });
    const { prodTransfId } = receiptOf(mei);
    const [line] = mei.store.find(deliveryLines, { prodTransfId });
    const receivingTransf = mei.do('transf/createReceivingItm', {
      prodTransf: { prodTransfId },
      prodTransfItm: { ...line, qty: 3, batchRef: 'NEW' },
    });
    mei.do('transf/receivingProdTransf', { receivingTransf });
    // The rate comes from the receiver's store and is read before it is deleted further down.
    const rate = listedRate(mei.store, 'CNY')!;
    expect(findBatchesInStock(mei.store, { prodId })).toMatchObject([
      { qty: 3, batchRef: 'T-1', price: expect.closeTo(100 * rate) },
    ]);
    // One teapot was never sent, and the one that didn't arrive is back as a new batch with its
    // old price and number. With the three received, that makes the five.
    expect(findBatchesInStock(chen.store, { prodId })).toMatchObject([
      { qtyLeft: 1 },
      { qtyLeft: 1, price: 100, batchRef: 'T-1' },
    ]);
    for (const { store } of [chen, mei]) checkBooks(store);

    // Without a rate the receiver couldn't value the goods, so the transfer is refused at the
    // sender when it is processed.
    mei.store.delete(exchangeRates, { frCurr: 'CNY' });
    stock(chen, 'Teacup', { qty: 5, price: 10 });
    expect(() => processStockOrder(chen, 'Transfer', { Teacup: 4 }, { toId: mei.owner })).toThrow(
      'no exchange rate',
    );
  });

  it('goes only to a company that is still a distributor and uses the system', () => {
    const [mei, siti, chen, provider] = openDemo().users('mei', 'siti', 'chen', 'provider');
    stock(mei, 'Honey', { qty: 5, price: 4 });
    const submit = ({ owner: toId }: DemoUser) =>
      submitStockOrder(mei, 'Transfer', { Honey: 1 }, { toId });
    // A company that isn't related is refused on submitting, before there is an order.
    expect(() => submit(chen)).toThrow('related company');
    const prodTransIdList = submit(siti);
    // The receiver is checked again on processing, because its standing may change while the order
    // waits.
    const process = () => mei.do('trans/processTransferProdTransList', { prodTransIdList });
    const entIdList = siti.owner;
    provider.do('ent/disableAppList', { entIdList });
    expect(process).toThrow('is disabled');
    // The company is enabled again so that the next refusal can only come from the ended relation.
    provider.do('ent/enableAppList', { entIdList });
    mei.do('ent/disableRelComListForDistributor', { entIdList });
    expect(process).toThrow('related company');
  });
});
