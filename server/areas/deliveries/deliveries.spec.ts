/*
 * Plays purchases and sales through the server's actions as demo users, and checks statuses,
 * stock, stock log and ledger after the steps. trade() binds those actions to one user and one
 * product, and stocked() runs a whole purchase through them so that there is something to sell.
 * With warehouses, a purchase goes from receipt to receiving order, optional placing and
 * finishing, and a sale from delivery to pick order, picking done and delivering; without
 * warehouses, one step moves the goods. The users opened at the top share their data across tests,
 * so expectations rest on a product of the test's own. Tests that remove the approval setting open
 * a demo of their own.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { roles } from '@server/areas/company/tables';
import { funcs, users } from '@server/channel/tables';
import { Account } from '@server/areas/ledger/account';
import { orderLines, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { taxes } from '@server/areas/settings/tables';
import { stockOf } from '@server/areas/stock/picks';
import {
  batches,
  serialNumbers,
  stockLogs,
  storageSpaces,
  warehouses,
} from '@server/areas/stock/tables';
import { FileAnswer } from '@server/channel/action';
import { DemoUser } from '@server/demo/demo-user';
import { activities, audits, noticeTasks, rmks } from '@server/documents/tables';
import { checkBooks, watchBalances } from '@server/testing/books';
import { draftDelivery, submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { beginSale, submitOrder } from '@server/testing/orders';
import { textOf } from '@server/testing/papers';
import { addProduct } from '@server/testing/products';
import { deliveries, Delivery, deliveryLines, pickLines, pickOrders, placements } from './tables';

const { TRANS_CONFRIM, TRANS_PDLV, TRANS_DLV, COMMON_ACTIVE, COMMON_ASSIGNED } = StatusParam;
const { PRODTRANSF_CONFIRM, PRODTRANSF_PICKED, PRODTRANSF_DLV } = StatusParam;
const { PRODTRANS_T_P, PRODTRANS_T_P_REL, PRODTRANS_T_S, PRODTRANS_T_Q } = TypeParam;
const { IL_T_STORING, IL_T_SHIPING, AUDITREL_T_SALES_DO, ACTIVITY_T_SALES } = TypeParam;
const { RS_YES } = SystemParam;

// mei's company has warehouses, siti's has none.
const [mei, wei, arun, siti, chen] = openDemo().users('mei', 'wei', 'arun', 'siti', 'chen');
/**
 * Takes the first two warehouses that the store gives. Later tests use these ids, and those of
 * spaceId(), with a demo of their own too, so they need demos that number their records alike.
 */
const [main, showroom] = mei.store.find(warehouses).map(({ warehouseId }) => warehouseId);
const spaceId = (name: string) => mei.store.first(storageSpaces, { name })!.storageSpaceId;

/** The steps of a user who trades in a product, a new one unless it is named. */
function trade(
  user: DemoUser,
  prodId = addProduct(user, { name: 'Grinder', cost: 1, invt: RS_YES }).prodId,
) {
  const { store } = user;
  // One member plays both parts, the supplier in buy() and the customer in sell().
  const { entId } = store.first(members, {})!;
  // Takes the newest, because a delivery gets another pick order once an earlier one has been
  // withdrawn.
  const pickOrderOf = ({ prodTransfId: transId }: Delivery) =>
    store.first(pickOrders, { transId }, 'pickTransId DESC')!;
  return {
    prodId,
    // What the caller gives comes last and wins: a line may name another product, and the head may
    // replace the type or supplier or add a currency.
    buy: (lines: Partial<ProdTransItm>[], head = {}) =>
      submitOrder(
        user,
        { transType: PRODTRANS_T_P, frId: entId, ...head },
        lines.map((line) => ({ prodId, ...line })),
      ),
    // The price is fixed at 50, well apart from the purchase prices, so that a cost posted at the
    // selling price would show.
    sell: (qty: number, transType: number = PRODTRANS_T_S) =>
      submitOrder(user, { transType, toId: entId }, [{ prodId, qty, price: 50 }]),
    // Serves receipts as well as sales: for a company without warehouses this one step also takes
    // purchased goods into stock.
    deliver: ({ prodTransfId }: Delivery) =>
      user.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId }),
    // Submits a draft. Quantities are checked against the order here again, as a draft reserves
    // nothing.
    done: ({ prodTransfId }: Delivery) =>
      user.do('transf/doneDOWithItms', { prodTransf: { prodTransfId } }),
    cancel: ({ prodTransfId }: Delivery) =>
      user.do('transf/cancelProdTransfList', { prodTransfIdList: prodTransfId }),
    // Gives the id of the delivery's newest pick order. Starting twice has to give the same id,
    // which the test of the two-part purchase checks.
    startPicking({ prodTransfId }: Delivery, frWarehouseId = main) {
      user.do('transf/gotoPickingByAuto', { prodTransf: { prodTransfId, frWarehouseId } });
      return store.first(pickOrders, { transId: prodTransfId }, 'pickTransId DESC')!.pickTransId;
    },
    // The action's name is put together from the word given: 'done' finishes the picking,
    // 'disable' withdraws it.
    changePickOrder: (action: 'done' | 'disable', delivery: Delivery) =>
      user.do(`pick/${action}PickTransList`, {
        pickTransIdList: pickOrderOf(delivery).pickTransId,
      }),
    /** Notes what has arrived of a receipt's first line, and gives the receiving order's line. */
    receive({ prodTransfId }: Delivery, qty: number, batch = {}) {
      // With several lines in a receipt this is the first one, so its quantity is the limit that
      // the refusals in later tests are about.
      const { prodTransfItmId } = store.first(deliveryLines, { prodTransfId })!;
      const prodTransfItm = { prodTransfItmId, qty, ...batch };
      user.do('transf/createReceivingItm', { prodTransf: { prodTransfId }, prodTransfItm });
      // The action has just added this line, so it has the highest id. Its prodTransfId is that of
      // the receiving order and not of the receipt, which is why the line can be handed to
      // finish() as it is.
      return store.first(deliveryLines, {}, 'prodTransfItmId DESC')!;
    },
    // Here frId is the id of a receiving order's line, as given by receive(). Goods that are never
    // placed are still stored when the receiving is finished.
    place: (frId: number, qty: number, storageSpaceId: number) =>
      user.do('warehouse/addStorageSpaceItm', { storageSpaceItm: { frId, qty, storageSpaceId } }),
    finish: ({ prodTransfId }: { prodTransfId: number }) =>
      user.do('transf/receivingProdTransf', { receivingTransf: { prodTransfId } }),
    statOf: ({ prodTransfId }: Delivery) => store.get(deliveries, prodTransfId)!.stat,
    /** An order's status, and what has been delivered of its first line. */
    progress: (prodTransId: number) => [
      store.get(orders, prodTransId)!.stat,
      store.first(orderLines, { prodTransId })!.deliyQty,
    ],
    // One pair for a batch: what is left of it, and how much of that is booked by pick orders. A
    // batch that has been used up stays in the list as [0, 0].
    stock: () =>
      store.find(batches, { prodId }).map(({ qtyLeft, qtyBooked }) => [qtyLeft, qtyBooked]),
    log: () =>
      store
        .find(stockLogs, { prodId })
        .map(({ type, qty, prodTransfCustRef }) => [type, qty, prodTransfCustRef]),
  };
}

/** A new product of which mei's company has ten in the main warehouse. */
function stocked(user = mei) {
  // The user can be replaced by the owner of a separate demo, who then buys and receives in that
  // demo's store.
  const steps = trade(user);
  // Read from the inside out: buys ten at 4, submits the receipt, notes ten as arrived and
  // finishes the receiving. Nothing is placed, so the ten become a single batch, and later tests
  // can expect one pair such as [10, 0].
  steps.finish(steps.receive(submitDelivery(user, steps.buy([{ qty: 10, price: 4 }])), 10));
  return steps;
}

// Two texts are followed: the remark on an order line, looked for on both papers, and the message
// of the whole order, looked for on the delivery paper.
it('tells on their papers what a sale says to those who pack and deliver it', async () => {
  const { prodId, startPicking } = stocked();
  const head = { transType: PRODTRANS_T_S, toId: mei.store.first(members, {})!.entId };
  // The angle brackets show whether the text gets onto the paper unaltered, neither dropped as a
  // tag nor left escaped.
  const rmk = 'Deliver to <back door>';
  const transId = submitOrder(mei, { ...head, rmk }, [{ prodId, qty: 1, price: 5 }]);
  const { prodTransItmId: owner } = mei.store.first(orderLines, { prodTransId: transId })!;
  // Written straight into the store, with the order line's id as its owner, so that the papers
  // have to find it through the line.
  mei.store.insert(rmks, { owner, type: TypeParam.RMK_T_PT_PRODITM, rmk1: 'Gift wrap' });

  const prodTransf = submitDelivery(mei, transId);
  // The pick list is printed from a pick order, so picking has to be started before it can be
  // asked for.
  const pickTrans = { pickTransId: startPicking(prodTransf) };
  const print = (type: number, form: object) => textOf(mei, 'trans/download', { type, ...form });
  const delivery = await print(TypeParam.REPORT_T_DO, { prodTransf });
  // The pattern also fixes the order of the texts: product, its remark, then the message. Its s
  // flag lets the dots run across line breaks.
  expect(delivery).toMatch(/Grinder.*Gift wrap.*Deliver to <back door>/s);
  expect(await print(TypeParam.REPORT_T_PO, { pickTrans })).toMatch(/Grinder.*Gift wrap/s);
});

// In the first case the seller writes the order itself. In the second siti writes a purchase from
// mei's company, so the message has to reach deliveries that belong to another company than the
// order.
it.each([
  ['sale', chen, chen],
  ['distributor', mei, siti],
])(
  "bears its %s's new message until it has left, unless its own was changed",
  (_, seller, writer) => {
    const { prodId } = addProduct(seller, { name: 'Grinder' });
    // The same person in both columns means an ordinary sale to a member; otherwise the order is a
    // purchase that names the seller's company as its source.
    const head =
      writer === seller
        ? { transType: PRODTRANS_T_S, toId: seller.store.first(members, {})!.entId }
        : { transType: PRODTRANS_T_P_REL, frId: seller.owner };
    const prodTransId = submitOrder(writer, head, [{ prodId, qty: 2, price: 5 }]);
    const say = (rmk: string) =>
      writer.do('trans/updateProdTransRmk', { prodTrans: { prodTransId, rmk } });
    // Two deliveries of one piece use up the order's two pieces, so both are waiting when the
    // message changes.
    const [first, second] = [1, 1].map((qty) => submitDelivery(seller, prodTransId, [qty]));
    say('Ring twice');
    // Gives the second delivery a message of its own between the two changes. 'Back door' must
    // then replace the first one's message and leave this one alone.
    seller.store.update(deliveries, second.prodTransfId, { rmk: 'Leave it outside' });
    say('Back door');
    const messageOf = ({ prodTransfId }: Delivery) =>
      seller.store.get(deliveries, prodTransfId)!.rmk;
    expect([first, second].map(messageOf)).toEqual(['Back door', 'Leave it outside']);
  },
);

it('receives a purchase in two parts into two spaces, and delivers a sale in two', () => {
  const { store } = mei;
  const goods = trade(mei);
  // Watched from before the purchase, as the store is shared. Ten pieces at 20 have to move the
  // first account by -200, and nine sold pieces the second by 180.
  const unbilled = watchBalances(store, Account.GOODS_NOT_BILLED);
  const cost = watchBalances(store, Account.COST_OF_GOODS);
  const purchase = goods.buy([{ qty: 10, price: 20 }]);
  const receipt = submitDelivery(mei, purchase);
  const prodTransf = { prodTransfId: receipt.prodTransfId };
  // An id of 0 says that no receiving has begun for this receipt.
  expect(mei.do('transf/getReceivingTransfByTransf', { prodTransf })).toEqual({ prodTransfId: 0 });

  const first = goods.receive(receipt, 4, { batchRef: 'B-1', date1: '2031-05-01' });
  goods.place(first.prodTransfItmId, 4, spaceId('Shelf 2'));
  // Goods that are noted and even placed are not stock yet; finishing the receiving makes the
  // batches.
  expect(goods.stock()).toEqual([]);
  goods.finish(first);
  // The receipt counts as delivered though 4 of its 10 pieces came, while the order is partly
  // delivered with 4. The receipt must not go on holding the other 6, or the next one could not
  // ask for them.
  expect([goods.statOf(receipt), ...goods.progress(purchase)]).toEqual([
    PRODTRANSF_DLV,
    TRANS_PDLV,
    4,
  ]);
  checkBooks(store);

  // What didn't arrive with the first receipt is open on the order again.
  const later = submitDelivery(mei, purchase);
  const second = goods.receive(later, 6, { batchRef: 'B-2' });
  // Places 5 of the 6 on purpose: the sixth has to end up on Shelf 1 without anybody naming a
  // space.
  goods.place(second.prodTransfItmId, 5, spaceId('Shelf 3'));
  goods.finish(second);
  expect([goods.statOf(later), ...goods.progress(purchase)]).toEqual([
    PRODTRANSF_DLV,
    TRANS_DLV,
    10,
  ]);
  const stored = store.find(batches, { prodId: goods.prodId });
  // The lists must be equally long, so this also proves that there are three batches and no more:
  // 4, 5, and the 1 that nobody placed.
  expect(stored).toMatchObject([
    { qty: 4, price: 20, batchRef: 'B-1', date1: '2031-05-01', storageSpaceId: spaceId('Shelf 2') },
    { qty: 5, batchRef: 'B-2', storageSpaceId: spaceId('Shelf 3') },
    { qty: 1, batchRef: 'B-2', storageSpaceId: spaceId('Shelf 1') },
  ]);
  expect(unbilled()).toEqual([-200]);
  const prodSerialNum = { serialNum: 'G-1' };
  // The number goes to the oldest batch, from which the sale below is picked first, so that the
  // delivery can take it.
  const invtItm = { invtItmId: stored[0].invtItmId };
  mei.do('prod/registerProdSerialNumForInvtItm', { invtItm, prodSerialNum });

  // wei's deliveries are approved by mei.
  wei.setApprover(AUDITREL_T_SALES_DO, mei);
  const sale = goods.sell(9);
  // Sends 6 of the 9, more than the oldest batch holds, so that picking has to go on to the second
  // one.
  const part = submitDelivery(wei, sale, [6]);
  expect(() => goods.startPicking(part)).toThrow('This has to be approved first');
  const { auditId } = store.first(audits, {
    type: AUDITREL_T_SALES_DO,
    custId: part.prodTransfId,
  })!;
  // The one who submitted the delivery can't approve it: the request went to mei.
  expect(() => wei.do('audit/approveProdTransfAudit', { audit: { auditId } })).toThrow('right');
  mei.do('audit/approveProdTransfAudit', { audit: { auditId } });
  expect(() => goods.deliver(part)).toThrow('Please pick the goods first');

  const pickTransId = goods.startPicking(part);
  // Starting again gives the pick order that is already open. A second one would book the same
  // goods twice.
  expect(goods.startPicking(part)).toBe(pickTransId);
  // The oldest batches come first: 6 is made up of the 4 of B-1 and 2 of the 5 of B-2.
  expect(store.find(pickLines, { pickTransId })).toMatchObject([
    { qty: 4, text2: 'B-1', frName: 'Main Warehouse / Main Area / Shelf 2' },
    { qty: 2, text2: 'B-2', frName: 'Main Warehouse / Main Area / Shelf 3' },
  ]);
  // Open picking leaves the delivery's status as it was; finishing it changes that to picked. The
  // order shows no progress before the goods have left.
  expect(goods.statOf(part)).toBe(PRODTRANSF_CONFIRM);
  goods.changePickOrder('done', part);
  expect([goods.statOf(part), ...goods.progress(sale)]).toEqual([
    PRODTRANSF_PICKED,
    TRANS_CONFRIM,
    0,
  ]);
  // Picked goods are booked but still there: 4 of 4 and 2 of 5, while the quantities left are
  // unchanged.
  expect(goods.stock()).toEqual([
    [4, 4],
    [5, 2],
    [1, 0],
  ]);
  mei.do('prod/registerProdSerialNumForDeliveryOrder', {
    prodTransf: { prodTransfId: part.prodTransfId },
    prodSerialNum,
  });

  goods.deliver(part);
  // A second delivering is refused, so the goods can't leave stock twice.
  expect(() => goods.deliver(part)).toThrow('This can no longer be changed');
  expect([goods.statOf(part), ...goods.progress(sale)]).toEqual([PRODTRANSF_DLV, TRANS_PDLV, 6]);
  expect(store.first(serialNumbers, { prodSerialNum: 'G-1' })!.stat).toBe(COMMON_ASSIGNED);
  // Once the goods have gone, their pick order can't be withdrawn either, as that would free
  // bookings that were already used up.
  expect(() => goods.changePickOrder('disable', part)).toThrow('This can no longer be changed');
  checkBooks(store);

  // Without quantities a delivery takes what is open, here 9 - 6 = 3. These are the 3 pieces left
  // in B-2's batch of 5, so two batches end at 0.
  const rest = submitDelivery(mei, sale);
  goods.startPicking(rest);
  goods.changePickOrder('done', rest);
  goods.deliver(rest);
  expect(goods.progress(sale)).toEqual([TRANS_DLV, 9]);
  expect(goods.stock()).toEqual([
    [0, 0],
    [0, 0],
    [1, 0],
  ]);
  // Storing writes an entry for each batch, hence 5 and 1 for the second receipt. Shipping writes
  // one for the delivery line, so the 6 pieces from two batches stay together.
  expect(goods.log()).toEqual([
    [IL_T_STORING, 4, receipt.custRef],
    [IL_T_STORING, 5, later.custRef],
    [IL_T_STORING, 1, later.custRef],
    [IL_T_SHIPING, 6, part.custRef],
    [IL_T_SHIPING, 3, rest.custRef],
  ]);
  // 9 pieces at their purchase price of 20, whatever they were sold for.
  expect(cost()).toEqual([180]);
  expect(() => draftDelivery(mei, sale)).toThrow('Nothing is left to deliver');
  checkBooks(store);
});

it("moves goods in one step without warehouses, at the order's net price and rate", () => {
  const goods = trade(siti);
  const { taxId, rate } = siti.store.first(taxes, { type: TypeParam.TAX_T_PURCHASE })!;
  // Prices include tax, so 100 + rate is 100 net, and at 1.5 a piece costs 150 in the company's
  // own currency. The balances below follow from it: 7.5 x 150 = 1125 received and 6 x 150 = 900
  // sold.
  const inDollars = { curr: 'USD', toCurrRate: 1.5, amtType: TypeParam.AMOUNT_T_IN_TAX };
  const purchase = goods.buy([{ qty: 7.5, price: 100 + rate, taxId }], inDollars);
  const unbilled = watchBalances(siti.store, Account.GOODS_NOT_BILLED);
  const cost = watchBalances(siti.store, Account.COST_OF_GOODS);
  const sale = goods.sell(6);
  // Both deliveries, of 2 and of the remaining 4, are submitted before any goods are there. Stock
  // is checked when they are delivered.
  const [part, rest] = [submitDelivery(siti, sale, [2]), submitDelivery(siti, sale)];

  goods.deliver(submitDelivery(siti, purchase, [2.5]));
  goods.deliver(part);
  expect([goods.progress(purchase), goods.progress(sale)]).toEqual([
    [TRANS_PDLV, 2.5],
    [TRANS_PDLV, 2],
  ]);
  // Of the 2.5 received, 2 have left, so 0.5 can't cover the remaining 4. The books are checked
  // right after, since a refused step must not leave half its postings behind.
  expect(() => goods.deliver(rest)).toThrow('Not enough stock');
  checkBooks(siti.store);

  goods.deliver(submitDelivery(siti, purchase));
  goods.deliver(rest);
  expect([goods.progress(purchase), goods.progress(sale)]).toEqual([
    [TRANS_DLV, 7.5],
    [TRANS_DLV, 6],
  ]);
  // The second receipt brings 5. The last 4 pieces take 0.5 from the first batch and 3.5 from the
  // second, which leaves 1.5.
  expect(goods.stock()).toEqual([
    [0, 0],
    [1.5, 0],
  ]);
  expect(unbilled()).toEqual([-1125]);
  expect(cost()).toEqual([900]);
  checkBooks(siti.store);
});

it('frees quantities, batches and serial numbers when a delivery or its pick order is withdrawn', () => {
  const goods = stocked();
  const sale = goods.sell(8);
  const delivery = submitDelivery(mei, sale, [5]);
  // The order has 8 - 5 = 3 pieces open. The expected message keeps its placeholders, as the error
  // carries the text before they are filled in.
  expect(() => draftDelivery(mei, sale, [4])).toThrow('Only {{qty}} of {{name}} left');
  // Asks whether the order needs another delivery: 'Done' means that something is open, and 'No
  // Data' is thrown when nothing is.
  const needsMore = () =>
    mei.do('trans/checkProdTransNeedNewsDO', { prodTrans: { prodTransId: sale } });
  // A draft that was begun holds nothing until it is done.
  const forgotten = draftDelivery(mei, sale);
  expect(needsMore()).toBe('Done');
  // Submits the 3 open pieces and cancels them at once, which has to make them available to the
  // next delivery.
  goods.cancel(submitDelivery(mei, sale));
  const rest = submitDelivery(mei, sale);
  expect(needsMore).toThrow('No Data');
  // The draft was begun while the 3 pieces were open, but another delivery has been submitted for
  // them since. Submitting it now would promise 11 of 8.
  expect(() => goods.done(forgotten)).toThrow('Only {{qty}} of {{name}} left');
  goods.cancel(rest);

  // All ten pieces are in the main warehouse, and picking takes goods from the warehouse it is
  // given.
  expect(() => goods.startPicking(delivery, showroom)).toThrow('Not enough stock');
  goods.startPicking(delivery);
  goods.changePickOrder('done', delivery);
  // A delivery whose goods have been picked can't be cancelled directly. Its pick order has to be
  // withdrawn first, which puts it back to confirmed and frees the 5 booked pieces.
  expect(() => goods.cancel(delivery)).toThrow('This can no longer be changed');
  goods.changePickOrder('disable', delivery);
  expect([goods.statOf(delivery), goods.stock()]).toEqual([PRODTRANSF_CONFIRM, [[10, 0]]]);

  const prodSerialNum = { serialNum: 'G-2' };
  const { invtItmId } = mei.store.first(batches, { prodId: goods.prodId })!;
  const { prodTransfId } = delivery;
  mei.do('prod/registerProdSerialNumForInvtItm', { invtItm: { invtItmId }, prodSerialNum });
  mei.do('prod/registerProdSerialNumForDeliveryOrder', {
    prodTransf: { prodTransfId },
    prodSerialNum,
  });
  goods.startPicking(delivery);
  // While picking is merely open, cancelling is allowed. It has to take the open pick order along
  // and release the serial number, which is active again and belongs to no delivery.
  goods.cancel(delivery);
  expect(goods.stock()).toEqual([[10, 0]]);
  expect(() => goods.changePickOrder('done', delivery)).toThrow('This can no longer be changed');
  expect(mei.store.first(serialNumbers, { invtItmId })).toMatchObject({
    prodTransfId: 0,
    stat: COMMON_ACTIVE,
  });
  const again = draftDelivery(mei, sale);
  // With every earlier delivery cancelled or still a draft, the whole order is open again, so the
  // new draft asks for 8.
  expect(mei.store.first(deliveryLines, { prodTransfId: again.prodTransfId })!.qty).toBe(8);
  checkBooks(mei.store);
});

it('refuses to receive or store more than is left, or anywhere but in the warehouse', () => {
  const goods = trade(mei);
  // Both lines are of the same product. The 9 of the second must not make up for what the first
  // lacks, which asks for 5.
  const receipt = submitDelivery(
    mei,
    goods.buy([
      { qty: 5, price: 1 },
      { qty: 9, price: 1 },
    ]),
  );
  expect(() => goods.deliver(receipt)).toThrow('Please receive the goods into a warehouse');
  const line = goods.receive(receipt, 3);
  const { prodTransfItmId: id } = line;
  goods.place(id, 2, spaceId('Shelf 2'));
  // At this point 3 of 5 have been received and 2 of those 3 placed. So 2 more can be received and
  // 1 more placed, and asking for 3 or 2 is too much. The last two steps name no space at all and
  // one that isn't in the receiving warehouse.
  for (const [step, refusal] of [
    [() => goods.receive(receipt, 3), 'Only'],
    [() => goods.receive(receipt, 0), 'Please enter the quantity'],
    [() => goods.place(id, 2, spaceId('Shelf 2')), 'Only'],
    [() => goods.place(id, 1, 0), 'of this warehouse'],
    [() => goods.place(id, 1, spaceId('Window')), 'of this warehouse'],
  ] as const) {
    expect(step).toThrow(refusal);
  }
  // Exactly the 2 missing pieces are accepted. Deleting the line again, though it had been placed,
  // must leave nothing of it for finishing to store.
  const mistaken = goods.receive(receipt, 2);
  goods.place(mistaken.prodTransfItmId, 2, spaceId('Shelf 3'));
  mei.do('transf/deleteReceivingProdTransfItmList', {
    prodTransfItmIdList: mistaken.prodTransfItmId,
  });
  // Taking back the placement of 2 leaves all 3 pieces without a chosen space, so they end up as
  // one batch of 3 instead of two of 2 and 1.
  const { storageSpaceItmId } = mei.store.first(placements, { frId: id })!;
  mei.do('warehouse/deleteStorageSpaceItmList', { storageSpaceItmIdList: storageSpaceItmId });
  goods.finish(line);
  expect(() => goods.finish(line)).toThrow('This can no longer be changed');
  // After finishing, the line stands for goods in stock and can't be deleted any more.
  expect(() =>
    mei.do('transf/deleteReceivingProdTransfItmList', { prodTransfItmIdList: id }),
  ).toThrow('This can no longer be changed');
  expect(goods.stock()).toEqual([[3, 0]]);
  checkBooks(mei.store);
});

it('receives goods where their order has them shipped by now, or else where goods can be put', () => {
  const [owner] = openDemo().users('mei');
  // Where nobody approves orders, a submitted one can be changed until its goods have moved.
  owner.store.delete(funcs, { val: FuncParam.ORD_AUDIT, roleId: 0 });
  // The trade belongs to the separate demo's owner, since the approval setting just removed and
  // the warehouses switched below would disturb tests on the shared data.
  const goods = trade(owner);
  const prodTransId = goods.buy([{ qty: 5, price: 1 }]);
  const shipTo = (warehouseId: number) =>
    owner.do('trans/saveProdTransShippingInfo', {
      prodTrans: { prodTransId },
      transShippingAddr: { warehouseId },
    });
  const change = (how: 'enable' | 'disable', warehouseIdList: number) =>
    owner.do(`warehouse/${how}WarehouseList`, { warehouseIdList });
  const { prodTransfId } = submitDelivery(owner, prodTransId);
  const goesTo = () => owner.store.get(deliveries, prodTransfId)!.toWarehouseId;
  // receive() reads nothing but the id, so the cast spares loading the whole delivery.
  const line = goods.receive({ prodTransfId } as Delivery, 5);
  goods.place(line.prodTransfItmId, 5, spaceId('Shelf 2'));
  expect(goesTo()).toBe(main);

  shipTo(showroom);
  expect(goesTo()).toBe(showroom);
  // Shelf 2 belongs to the main warehouse, so its placement has to go when the receipt moves to
  // the showroom.
  expect(owner.store.count(placements, { frId: line.prodTransfItmId })).toBe(0);
  // The order still names the showroom, but a disabled warehouse can't take goods, so the receipt
  // falls back to main.
  change('disable', showroom);
  expect(goesTo()).toBe(main);
  // Main is disabled while the showroom is still off, so for a moment no warehouse is left of the
  // two. Enabling the showroom has to bring the receipt there.
  change('disable', main);
  change('enable', showroom);
  expect(goesTo()).toBe(showroom);
  // The order now asks for main, which is still disabled. The goods therefore stay with the
  // showroom, and that is where their batch is made.
  shipTo(main);
  goods.finish(line);
  expect(owner.store.find(batches, { prodId: goods.prodId })).toMatchObject([
    { qty: 5, warehouseId: showroom },
  ]);
});

it('keeps what a storekeeper has noted while the quantity of the receipt is changed', () => {
  const [owner] = openDemo().users('mei');
  owner.store.delete(funcs, { val: FuncParam.ORD_AUDIT, roleId: 0 });
  const goods = trade(owner);
  const receipt = submitDelivery(owner, goods.buy([{ qty: 10, price: 1 }]));
  const line = owner.store.first(deliveryLines, { prodTransfId: receipt.prodTransfId })!;
  // Sends the receipt's line as it was first read, with another quantity.
  const change = (qty: number) =>
    owner.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...line, qty } });
  const noted = goods.receive(receipt, 7, { batchRef: 'B-1' });
  // Both quantities are below the 7 that were noted: 0 as when a field is emptied before typing, 4
  // as a real reduction. Finishing is refused, but the note has to survive so that raising the
  // quantity to 10 makes it valid again.
  for (const qty of [0, 4]) {
    change(qty);
    expect(() => goods.finish(noted)).toThrow('Only {{qty}} of {{name}} left');
  }
  // With 7 noted against a quantity of 4, not even one more piece can be received.
  expect(() => goods.receive(receipt, 1)).toThrow('Only {{qty}} of {{name}} left');
  change(10);
  goods.finish(noted);
  expect(goods.stock()).toEqual([[7, 0]]);
  checkBooks(owner.store);
});

it('has only stocked goods picked, so that a service is delivered or cancelled at once', () => {
  const goods = stocked();
  const { prodId: training } = addProduct(mei, { name: 'Training', invt: SystemParam.RS_NO });
  const { entId: toId } = mei.store.first(members, {})!;
  const sell = (...prodIds: number[]) =>
    submitOrder(
      mei,
      { transType: PRODTRANS_T_S, toId },
      prodIds.map((prodId) => ({ prodId, qty: 2, price: 80 })),
    );
  const withdrawn = submitDelivery(mei, sell(training));
  // With nothing to pick, submitting takes the delivery straight to picked. Unlike one with picked
  // goods, it can still be cancelled from there.
  expect(withdrawn.stat).toBe(PRODTRANSF_PICKED);
  goods.cancel(withdrawn);
  // The cancelled delivery has freed the order's 2 pieces, so the same order can be delivered
  // again.
  const service = submitDelivery(mei, withdrawn.transId);
  goods.deliver(service);
  expect([goods.statOf(service), ...goods.progress(service.transId)]).toEqual([
    PRODTRANSF_DLV,
    TRANS_DLV,
    2,
  ]);

  wei.setApprover(AUDITREL_T_SALES_DO, mei);
  const asked = submitDelivery(wei, sell(training));
  // Having nothing to pick doesn't get round approval: the delivery waits as confirmed, and
  // approving it moves it on to picked.
  expect(asked.stat).toBe(PRODTRANSF_CONFIRM);
  const step = { type: AUDITREL_T_SALES_DO, custId: asked.prodTransfId };
  const { auditId } = mei.store.first(audits, step)!;
  mei.do('audit/approveProdTransfAudit', { audit: { auditId } });
  expect(goods.statOf(asked)).toBe(PRODTRANSF_PICKED);

  // A single stocked line is enough to require picking for the whole delivery, but the list of
  // what to pick leaves the service out.
  const mixed = submitDelivery(mei, sell(training, goods.prodId));
  expect(() => goods.deliver(mixed)).toThrow('Please pick the goods first');
  goods.startPicking(mixed);
  const prodTransfItm = { prodTransfId: mixed.prodTransfId };
  expect(mei.do('transf/getProdTransfItmListWithExpireDate', { prodTransfItm })).toMatchObject({
    ProdTransfItm: [{ prodId: goods.prodId }],
  });
  goods.changePickOrder('done', mixed);
  goods.deliver(mixed);
  // Progress looks at the order's first line, the service, and the stock at the other one: 10 - 2
  // = 8.
  expect([goods.progress(mixed.transId), goods.stock()]).toEqual([[TRANS_DLV, 2], [[8, 0]]]);
  checkBooks(mei.store);
});

it('delivers a service that was sold while "Inventory" was on, once that is switched off', () => {
  const { store } = mei;
  const prod = { name: 'Training', invt: RS_YES };
  const { prodId, prodAttrId } = addProduct(mei, prod);
  const goods = trade(mei, prodId);
  // The product is caught in several states when the switch comes: sold, standing in an unfinished
  // sale, and on two purchases that haven't arrived.
  const [sale, draft] = [goods.sell(2), beginSale(mei)];
  const prodTransItm = { prodId, qty: 1, price: 50 };
  mei.do('trans/createProdTransItmForSale', { prodTrans: { prodTransId: draft }, prodTransItm });
  const delivery = submitDelivery(mei, sale);
  // The product counts as stocked but has no stock, so picking can't start. The refusal names the
  // way out that the test then takes.
  expect(() => goods.startPicking(delivery)).toThrow('switch off "Inventory"');
  const bought = goods.buy([{ qty: 3, price: 20 }]);
  const billed = goods.buy([{ qty: 4, price: 20 }]);
  // One purchase is invoiced before its goods arrive and the other isn't, so that the books are
  // tested for both orders of events.
  submitInvoice(mei, billed);

  // The switch has to reach existing records: the waiting delivery becomes picked, and the line of
  // the unfinished sale takes over the new setting.
  mei.do('prod/updateProd', { prod: { ...prod, prodAttrId, invt: SystemParam.RS_NO } });
  expect(goods.statOf(delivery)).toBe(PRODTRANSF_PICKED);
  goods.deliver(delivery);
  expect(goods.progress(sale)).toEqual([TRANS_DLV, 2]);
  expect(store.first(orderLines, { prodTransId: draft })!.invt).toBe(SystemParam.RS_NO);
  for (const [order, qty] of [
    [bought, 3],
    [billed, 4],
  ]) {
    // Both purchases are received in the usual way, but what is no longer stocked must not make a
    // batch.
    goods.finish(goods.receive(submitDelivery(mei, order), qty));
  }
  expect(goods.stock()).toEqual([]);
  checkBooks(store);
});

it('delivers such a service to a distributor too, whose order is not its own to change', () => {
  const prod = { name: 'Barista Course', invt: RS_YES };
  const { prodId, prodAttrId } = addProduct(mei, prod);
  // The order is siti's while the delivery and the product are mei's, so the switch has to work on
  // the delivery without relying on an order of mei's own.
  const transId = submitOrder(siti, { transType: PRODTRANS_T_P_REL, frId: mei.owner }, [
    { prodId, qty: 1, price: 90 },
  ]);
  const goods = trade(mei, prodId);
  const delivery = submitDelivery(mei, transId);
  expect(() => goods.startPicking(delivery)).toThrow('switch off "Inventory"');
  const setInventory = (invt: number) =>
    mei.do('prod/updateProd', { prod: { ...prod, prodAttrId, invt } });
  setInventory(SystemParam.RS_NO);
  expect(goods.statOf(delivery)).toBe(PRODTRANSF_PICKED);
  // Switching back on has to undo the effect: the delivery needs picking again and is refused as
  // before.
  setInventory(RS_YES);
  expect(() => goods.startPicking(delivery)).toThrow('switch off "Inventory"');
  setInventory(SystemParam.RS_NO);
  goods.deliver(delivery);
  // The buyer's order still learns that it has been delivered.
  expect(siti.store.get(orders, transId)!.stat).toBe(TRANS_DLV);
  checkBooks(mei.store);
});

it('takes goods out of stock though "Inventory" was switched off and on again after their sale', () => {
  const goods = stocked();
  const prod = mei.store.first(prods, { prodId: goods.prodId })!;
  const setInventory = (invt: number) => mei.do('prod/updateProd', { prod: { ...prod, invt } });
  // Two stages are prepared: a sale whose delivery is already waiting, and one without a delivery
  // yet.
  const [waiting, later] = [submitDelivery(mei, goods.sell(2)), goods.sell(3)];
  setInventory(SystemParam.RS_NO);
  expect(goods.statOf(waiting)).toBe(PRODTRANSF_PICKED);
  setInventory(RS_YES);
  // The second delivery is submitted here, after the setting is back on. Both have to be picked,
  // or the goods would leave without being taken out of stock: 10 - 2 - 3 = 5.
  for (const delivery of [waiting, submitDelivery(mei, later)]) {
    expect(goods.statOf(delivery)).toBe(PRODTRANSF_CONFIRM);
    goods.startPicking(delivery);
    goods.changePickOrder('done', delivery);
    goods.deliver(delivery);
  }
  expect(goods.stock()).toEqual([[5, 0]]);
  checkBooks(mei.store);
});

it('has goods picked though their quantity was erased to type another one', () => {
  const [owner] = openDemo().users('mei');
  // Where nobody approves deliveries, a submitted one stays submitted while it is changed.
  owner.store.delete(funcs, { val: FuncParam.ORD_AUDIT, roleId: 0 });
  const goods = stocked(owner);
  const delivery = submitDelivery(owner, goods.sell(5));
  const line = owner.store.first(deliveryLines, { prodTransfId: delivery.prodTransfId })!;
  const type = (qty: number) =>
    owner.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...line, qty } });
  // A line with quantity 0 is still a line of stocked goods. If it were taken for nothing to pick,
  // the delivery would turn to picked and skip picking when the real quantity is typed.
  type(0);
  expect(goods.statOf(delivery)).toBe(PRODTRANSF_CONFIRM);
  expect(() => goods.deliver(delivery)).toThrow('Please enter the quantity');
  expect(() => goods.startPicking(delivery)).toThrow('Please enter the quantity');
  type(3);
  goods.done(delivery);
  goods.startPicking(delivery);
  goods.changePickOrder('done', delivery);
  goods.deliver(delivery);
  // 3 of the 5 sold pieces were sent, so the order is partly delivered and 7 of 10 remain.
  expect([goods.progress(delivery.transId), goods.stock()]).toEqual([[TRANS_PDLV, 3], [[7, 0]]]);
});

it('delivers nothing of a quotation, of a cancelled order, or without a quantity', () => {
  const goods = stocked();
  expect(() => draftDelivery(mei, goods.sell(1, PRODTRANS_T_Q))).toThrow(
    'Nothing is left to deliver',
  );
  expect(() => submitDelivery(mei, goods.sell(1), [0])).toThrow('Please enter the quantity');
  const sale = goods.sell(1);
  // arun may not deliver here. A later test lends him the Warehouse role for its own duration, so
  // this refusal depends on its being taken back there.
  expect(() => draftDelivery(arun, sale)).toThrow('right');
  const delivery = submitDelivery(mei, sale);
  // Cancelling the order reaches its delivery, which can't be picked afterwards.
  mei.do('trans/cancelProdTransList', { prodTransIdList: sale });
  expect(() => goods.startPicking(delivery)).toThrow('This can no longer be changed');
});

it('cancels the deliveries for which a changed order no longer asks, and frees what was picked', () => {
  const [owner] = openDemo().users('mei');
  // Where nobody approves orders, a submitted one can be changed until its goods have moved.
  owner.store.delete(funcs, { val: FuncParam.ORD_AUDIT, roleId: 0 });
  const goods = stocked(owner);
  const sale = goods.sell(10);
  // The deliveries of 3, 5 and 2 cover the whole order. The middle one is picked, so that
  // cancelling it has bookings to free.
  const [first, picked, last] = [3, 5, 2].map((qty) => submitDelivery(owner, sale, [qty]));
  goods.startPicking(picked);
  goods.changePickOrder('done', picked);
  const line = owner.store.first(orderLines, { prodTransId: sale })!;
  const change = (qty: number) => {
    owner.do('trans/updateProdTransItmAllData', { prodTransItm: { ...line, qty } });
    // Gives the three statuses followed by the single batch's pair, so one comparison shows both
    // effects of a change.
    return [...[first, picked, last].map(goods.statOf), ...goods.stock()];
  };
  const { PRODTRANSF_CANCEL } = StatusParam;
  // The newest are given up first. For 8, dropping the 2 is enough, as 3 + 5 = 8. For 4, the
  // picked 5 has to go too and its booking with it, which leaves the first delivery of 3.
  expect(change(8)).toEqual([PRODTRANSF_CONFIRM, PRODTRANSF_PICKED, PRODTRANSF_CANCEL, [10, 5]]);
  expect(change(4)).toEqual([PRODTRANSF_CONFIRM, PRODTRANSF_CANCEL, PRODTRANSF_CANCEL, [10, 0]]);
  // 4 - 3 = 1 piece is open again; this would throw if the cancelled deliveries still held it.
  submitDelivery(owner, sale, [1]);
});

it('sends a waiting delivery to the customer whom its order names by now', () => {
  const [owner] = openDemo().users('mei');
  owner.store.delete(funcs, { val: FuncParam.ORD_AUDIT, roleId: 0 });
  const goods = stocked(owner);
  const prodTransId = goods.sell(4);
  const picked = submitDelivery(owner, prodTransId, [3]);
  const pickTransId = goods.startPicking(picked);
  // The remaining piece stays in a draft, so the change of customer meets a delivery being picked
  // and one that was never submitted.
  const draft = draftDelivery(owner, prodTransId);
  const { entId: toId, fullName: toName } = owner.store.find(members)[1];
  // Guards the test itself: if the second member were the customer already, the checks below would
  // prove nothing.
  expect(toId).not.toBe(picked.toId);
  owner.do('trans/updateProdTransToId', { prodTrans: { prodTransId, toId } });
  for (const { prodTransfId } of [picked, draft]) {
    expect(owner.store.get(deliveries, prodTransfId)).toMatchObject({ toId, toName });
  }
  // The pick order keeps the customer's name in a field of its own, which has to follow as well.
  expect(owner.store.get(pickOrders, pickTransId)).toMatchObject({ toName });
});

it('cancels the deliveries of an order with it, and frees what was picked for them', () => {
  const goods = stocked();
  const sale = goods.sell(4);
  const delivery = submitDelivery(mei, sale);
  goods.startPicking(delivery);
  goods.changePickOrder('done', delivery);
  expect(goods.stock()).toEqual([[10, 4]]);
  // Cancelling the order also cancels a delivery that has been picked, which can't be done on the
  // delivery itself. The 4 booked pieces are freed.
  mei.do('trans/cancelProdTransList', { prodTransIdList: sale });
  expect(goods.statOf(delivery)).toBe(StatusParam.PRODTRANSF_CANCEL);
  expect(goods.stock()).toEqual([[10, 0]]);
});

it("keeps an order on a storekeeper's to-do list until its goods have left", () => {
  const { store } = mei;
  const goods = stocked();
  // Sold before arun becomes a storekeeper, to see whether it reaches his list later.
  const older = goods.sell(2);
  const { roleId: before } = store.get(users, arun.user)!;
  const { roleId } = store.first(roles, { name: 'Warehouse' })!;
  mei.do('staff/updateStaff', { user: { userId: arun.user, roleId } });
  // The users are shared with other tests, so his former role is put back even if this test fails.
  onTestFinished(() => void store.update(users, arun.user, { roleId: before }));
  // Gives the users who have a task open for the sales activity of an order.
  const waitsFor = (custId: number) => {
    const { activityId } = store.first(activities, { type: ACTIVITY_T_SALES, custId })!;
    return store.find(noticeTasks, { activityId }).map(({ userId }) => userId);
  };
  expect(waitsFor(goods.sell(1))).toEqual([arun.user]);

  // The same product, but with arun taking the steps.
  const keeper = trade(arun, goods.prodId);
  const delivery = submitDelivery(arun, older);
  keeper.startPicking(delivery);
  keeper.changePickOrder('done', delivery);
  // Picking alone doesn't settle the order; the task goes when the goods are delivered.
  expect(waitsFor(older)).toEqual([arun.user]);
  keeper.deliver(delivery);
  expect(waitsFor(older)).toEqual([]);
  checkBooks(store);
});

it('picks the pieces that are scanned, be it before or after picking, and the oldest of the rest', () => {
  const goods = trade(mei);
  // Makes three batches of 2 in a known order of age, told apart by price.
  for (const price of [4, 5, 6]) {
    goods.finish(goods.receive(submitDelivery(mei, goods.buy([{ qty: 2, price }])), 2));
  }
  const stored = mei.store.find(batches, { prodId: goods.prodId });
  // Can be reassigned because scan() reads it when it is called, so the later parts of the test
  // aim at another delivery by changing it.
  let delivery = submitDelivery(mei, goods.sell(3));
  const scan = (serialNum: string, invtItm: object) => {
    const prodSerialNum = { serialNum };
    // A number has to belong to a batch before a delivery can take it, so both steps are done in
    // this order.
    mei.do('prod/registerProdSerialNumForInvtItm', { invtItm, prodSerialNum });
    const prodTransf = { prodTransfId: delivery.prodTransfId };
    mei.do('prod/registerProdSerialNumForDeliveryOrder', { prodTransf, prodSerialNum });
  };
  const booked = () => goods.stock().map(([, qtyBooked]) => qtyBooked);
  scan('P-1', stored[2]);
  goods.startPicking(delivery);
  // Of 3 pieces, the scanned one comes from the third batch and the other 2 from the oldest.
  expect(booked()).toEqual([2, 0, 1]);
  goods.changePickOrder('done', delivery);
  scan('P-2', stored[1]);
  // Scanning a piece of the second batch after picking moves one booking there from the oldest
  // batch. The total stays 3.
  expect(booked()).toEqual([1, 1, 1]);
  goods.deliver(delivery);
  expect(goods.stock()).toEqual([
    [1, 0],
    [1, 0],
    [1, 0],
  ]);

  // A number that is scanned afterwards may be of another batch than the one that was booked.
  delivery = submitDelivery(mei, goods.sell(1));
  goods.startPicking(delivery);
  goods.changePickOrder('done', delivery);
  goods.deliver(delivery);
  // This delivery has already left, so the number can no longer change which batch was booked for
  // it.
  scan('P-3', stored[2]);
  const next = submitDelivery(mei, goods.sell(1));
  delivery = next;
  scan('P-4', stored[0]);
  goods.startPicking(next);
  goods.changePickOrder('done', next);

  delivery = submitDelivery(mei, goods.sell(1));
  goods.startPicking(delivery);
  // Two pieces are left in stock, one held by the other open delivery and one by this one. A
  // number from a batch of which this delivery has no piece is refused.
  expect(() => scan('P-5', stored[1])).toThrow('not among the picked goods');
  goods.deliver(next);
  checkBooks(mei.store);
});

it('delivers no more serial numbers than pieces', () => {
  const goods = trade(siti);
  goods.deliver(submitDelivery(siti, goods.buy([{ qty: 2, price: 1 }])));
  const invtItm = siti.store.first(batches, { prodId: goods.prodId })!;
  const prodTransf = submitDelivery(siti, goods.sell(2));
  for (const prodSerialNum of [{ serialNum: 'S-1' }, { serialNum: 'S-2' }]) {
    siti.do('prod/registerProdSerialNumForInvtItm', { invtItm, prodSerialNum });
    siti.do('prod/registerProdSerialNumForDeliveryOrder', { prodTransf, prodSerialNum });
  }
  // Both numbers were accepted while the quantity was 2. Lowering it to 1 leaves one too many,
  // which delivering has to notice.
  const line = siti.store.first(deliveryLines, { prodTransfId: prodTransf.prodTransfId });
  siti.do('transf/updateProdTransfItmQty', { prodTransfItm: { ...line, qty: 1 } });
  expect(() => goods.deliver(prodTransf)).toThrow('more serial numbers than pieces');
});

it('lets the supplier deliver a distribute purchase, and its buyer receive it', () => {
  const goods = stocked();
  const { prodId } = goods;
  const transId = submitOrder(siti, { transType: PRODTRANS_T_P_REL, frId: mei.owner }, [
    { prodId, qty: 4, price: 6 },
  ]);
  // Reads the delivered quantity of the order's line as the given user sees it, since supplier and
  // buyer count the same order separately.
  const seenBy = (user: DemoUser) => {
    const {
      ProdTransItm: [line],
    } = user.do('trans/getProdTransItmList', { prodTransItm: { prodTransId: transId } }) as {
      ProdTransItm: ProdTransItm[];
    };
    return line.deliyQty;
  };
  const delivery = submitDelivery(mei, transId);
  goods.startPicking(delivery);
  goods.changePickOrder('done', delivery);
  goods.deliver(delivery);
  // The supplier has sent 4 and the order counts as delivered, but the buyer has received 0 until
  // it books a receipt of its own.
  expect([seenBy(mei), seenBy(siti), siti.store.get(orders, transId)!.stat]).toEqual([
    4,
    0,
    TRANS_DLV,
  ]);

  // For the buyer the same order leads to a receipt. It moves in one step, and ends with 10 - 4 =
  // 6 pieces at the supplier and 4 at the buyer.
  const { prodTransfId } = submitDelivery(siti, transId);
  siti.do('transf/delyProdTransfList', { prodTransfIdList: prodTransfId });
  expect([seenBy(siti), stockOf(mei.store, prodId), stockOf(siti.store, prodId)]).toEqual([
    4, 6, 4,
  ]);
  checkBooks(mei.store);
  checkBooks(siti.store);
});

it.each(['cancels', 'lowers'])(
  'frees what a supplier has picked for a distribute purchase that its buyer %s',
  (change) => {
    const goods = stocked();
    const { prodId } = goods;
    const head = { transType: PRODTRANS_T_P_REL, frId: mei.owner };
    // The second order is left untouched, to show that its picked goods stay booked.
    const [transId, other] = [4, 3].map((qty) =>
      submitOrder(siti, head, [{ prodId, qty, price: 6 }]),
    );
    const [delivery, unchanged] = [transId, other].map((id) => submitDelivery(mei, id));
    for (const one of [delivery, unchanged]) {
      goods.startPicking(one);
      goods.changePickOrder('done', one);
    }
    expect(goods.stock()).toEqual([[10, 7]]);
    if (change === 'cancels') siti.do('trans/cancelProdTransList', { prodTransIdList: transId });
    else {
      const line = siti.store.first(orderLines, { prodTransId: transId })!;
      // 2 is less than the delivery's 4, so that delivery is cancelled whole and not cut down. Of
      // the 4 + 3 booked pieces, 3 remain either way.
      siti.do('trans/updateProdTransItmAllData', { prodTransItm: { ...line, qty: 2 } });
    }
    expect([delivery, unchanged].map(goods.statOf)).toEqual([
      StatusParam.PRODTRANSF_CANCEL,
      PRODTRANSF_PICKED,
    ]);
    expect(goods.stock()).toEqual([[10, 3]]);
  },
);

// The rows are built while the tests are being collected, before any has run, so these documents
// come from the demo's own data.
it.each([
  ['delivery order', TypeParam.REPORT_T_DO, { prodTransf: chen.store.first(deliveries, {})! }],
  ['pick list', TypeParam.REPORT_T_PO, { pickTrans: chen.store.first(pickOrders, {})! }],
])('prints a %s for its own company only', async (_, type, document) => {
  const { bytes } = chen.do('trans/download', { type, ...document }) as FileAnswer;
  expect(String(await bytes)).toMatch(/^%PDF/);
  // Another company gets the same answer as for a document that doesn't exist. The refusal is
  // thrown at once, without waiting for the bytes.
  expect(() => mei.do('trans/download', { type, ...document })).toThrow('was not found');
});
