/*
 * Drives the delivery, approval, picking, receiving and serial number screens against a test
 * server, comparing what a screen shows with what the store holds. A delivery needs an order, so
 * the helpers submit one first and then draft or submit a delivery for it. Colleagues are played
 * by a second screen or by direct server calls, and `breakServer` makes chosen requests slow,
 * refused or unheard until the function it returns is called. Dialogs and navigation are mocks, so
 * a test opens the next screen itself.
 */
import { By } from '@angular/platform-browser';
import { FIRST_TRY_STORED } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Choice } from '@screens/base/dialogs/dialogs';
import { deliveries, Delivery, deliveryLines, pickOrders } from '@server/areas/deliveries/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { stockOf } from '@server/areas/stock/picks';
import { batches, storageSpaces } from '@server/areas/stock/tables';
import { routeApprovals } from '@server/documents/steps';
import { audits } from '@server/documents/tables';
import { draftDelivery, submitDelivery } from '@server/testing/deliveries';
import { submitOrder } from '@server/testing/orders';
import { addProduct } from '@server/testing/products';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open, openNamed, OpenedScreen } from '@testing/open';
import { DODetail } from './delivery/do-detail';
import { DOWithInv } from './delivery/do-with-inv';
import { ProdSerialNumListForDeliveryOrder } from './delivery/prod-serial-num-list-for-delivery-order';
import { DOPicking } from './picking/do-picking';
import { PickingMgt } from './picking/picking-mgt';
import { DOReceiving } from './receiving/do-receiving';
import { DOReceivingItmAdd } from './receiving/do-receiving-itm-add';
import { DOReceivingItmEdit } from './receiving/do-receiving-itm-edit';

const { PRODTRANSF_CREATE, PRODTRANSF_CONFIRM, PRODTRANSF_PICKED, PRODTRANSF_CANCEL } = StatusParam;
const { PICKTRANS_PICKED, PICKTRANS_CANCEL } = StatusParam;
const [mei, wei, siti] = demoUsers('mei', 'wei', 'siti');
/**
 * Wei's deliveries are found in this store too, as he works with the same data as mei. Tests with
 * siti go through `siti.store` instead.
 */
const { store } = mei;
/**
 * The default product of the orders below. Tests that count stock or work as siti add a product of
 * their own, so that other tests' kettles don't disturb them.
 */
const kettle = store.first(prods, { name: 'Room Kettle, 0.8 l' })!.prodId;

/**
 * The same member is put at both ends of the order, so one helper serves sales and purchases
 * alike. Each quantity becomes a line of its own, even for the same product: `[5, 7]` gives two
 * lines.
 */
function order(transType: number, quantities: number[], prodId = kettle, user = mei): number {
  const { entId } = user.store.first(members, {})!;
  const lines = quantities.map((qty) => ({ prodId, qty, price: 10 }));
  return submitOrder(user, { transType, frId: entId, toId: entId }, lines);
}

const sale = (qty: number) => order(TypeParam.PRODTRANS_T_S, [qty]);
const statOf = (prodTransfId: number) => store.get(deliveries, prodTransfId)!.stat;

/**
 * Calls the Angular click handler of the first match directly, without a DOM event. It fails if
 * nothing matches the selector.
 */
function tap({ fixture }: OpenedScreen<unknown>, selector: string): void {
  fixture.debugElement.query(By.css(selector)).triggerEventHandler('click');
}

/**
 * Takes the choices of the latest menu, so call it after the tap that opens one.
 */
function lastChoices({ dialogs }: OpenedScreen<unknown>): Choice[] {
  return dialogs.choose.mock.lastCall![0] as Choice[];
}

describe('the form of a delivery', () => {
  /** One that waits for mei's approval. */
  function waitingDelivery(): Delivery {
    // The approver has to be set before the delivery is submitted, or it would not wait for a
    // decision.
    wei.setApprover(TypeParam.AUDITREL_T_SALES_DO, mei);
    return submitDelivery(wei, sale(5));
  }

  // A function rather than a delivery, so that each test, and each row of the table below, makes
  // its own.
  const newDraft = () => draftDelivery(mei, sale(5));

  async function openForm({ prodTransfId }: Delivery, isNew = false, as = 'mei') {
    const opened = await open(DOWithInv, { as, params: { prodTransfId, isNew } });
    const { screen, store } = opened;
    // Finds the first item at the time of the call, as the record may have been replaced by then.
    const type = (qty?: number) => screen.changeQty(screen.record!.items[0], qty);
    // The delivery's status and the quantity of its first line as the server has them, which can
    // differ from what the form shows.
    const stored = () => [
      store.get(deliveries, prodTransfId)!.stat,
      store.first(deliveryLines, { prodTransfId })!.qty,
    ];
    return { ...opened, type, stored };
  }

  it('submits only once the last quantity typed is stored', async () => {
    const { screen, type, stored } = await openForm(draftDelivery(mei, sale(20)), true);
    // Holds the quantity updates back until `release` is called.
    const release = await breakServer('slow', /updateProdTransfItmQty/);
    type(1);
    // Lets the update for 1 get going before 12 is typed, so that the two overlap.
    await Promise.resolve();
    type(12);
    const done = screen.submitAndClose();
    // Gives a submission that doesn't wait for the updates time to show itself. The draft must
    // still hold its 20 after that.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(stored()).toEqual([PRODTRANSF_CREATE, 20]);
    release();
    await done;
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 12]);
  });

  it('tells a refused quantity, and stays open with it', async () => {
    const transId = sale(10);
    // Delivers 7 of the 10 ordered, which leaves 3 for the new draft.
    submitDelivery(mei, transId, [7]);
    const { screen, type, stored, dialogs, navigation } = await openForm(
      draftDelivery(mei, transId),
      true,
    );
    type(5);
    await screen.submitAndClose();
    expect(dialogs.alertError).toHaveBeenCalledWith('Only 3 of Room Kettle, 0.8 l left');
    // The form keeps the 5 that was typed while the store stays at 3, so the user can correct the
    // number instead of typing it again.
    expect([Object.values(screen.record!.quantities), stored()]).toEqual([
      [5],
      [PRODTRANSF_CREATE, 3],
    ]);
    expect(navigation.close).not.toHaveBeenCalled();
    type(2);
    await screen.submitAndClose();
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 2]);
  });

  // The colleague's 4 reaches the store after this user's 3. Submitting must still store 3, since
  // that is the number on this user's screen.
  it('submits the quantity that its user sees, also if a colleague has typed another', async () => {
    const { screen, type, stored, openBeside, waitForReplies } = await openForm(waitingDelivery());
    const { screen: theirs } = await openBeside();
    type(3);
    await waitForReplies();
    theirs.changeQty(theirs.record!.items[0], 4);
    await waitForReplies();
    await screen.submitAndClose();
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 3]);
  });

  it('shows a quantity that a colleague has changed before "Done" submits it', async () => {
    const { screen, stored, dialogs, openBeside, waitForReplies } = await openForm(
      newDraft(),
      true,
    );
    const { screen: theirs } = await openBeside();
    theirs.changeQty(theirs.record!.items[0], 4);
    await waitForReplies();
    await screen.submitAndClose();
    // The first "Done" only brings the colleague's 4 into the form and says so. The second one
    // submits it, now that the user has seen it.
    expect(dialogs.alertError.mock.calls).toEqual([['This has been changed in the meantime']]);
    expect(Object.values(screen.record!.quantities)).toEqual([4]);
    await screen.submitAndClose();
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 4]);
  });

  it('leaves a quantity that a colleague has submitted since, on "Cancel"', async () => {
    const { screen, type, stored, openBeside, waitForReplies } = await openForm(waitingDelivery());
    // Typing takes the waiting delivery back to a draft with 3. The colleague then submits 4, and
    // cancelling must not bring back the 5 from before.
    type(3);
    await waitForReplies();
    const { screen: theirs } = await openBeside();
    theirs.changeQty(theirs.record!.items[0], 4);
    await theirs.submitAndClose();
    await screen.cancel();
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 4]);
  });

  // Each row gives the delivery, whether it was made for this visit, and the status and quantity
  // expected after "Cancel". A cancelled new draft keeps the 3 just typed, while the other two get
  // their 5 back.
  it.each([
    ['cancels a draft that was made for this visit', newDraft, true, PRODTRANSF_CANCEL, 3],
    ['leaves a former draft with its quantities', newDraft, false, PRODTRANSF_CREATE, 5],
    ['submits one again as it was', waitingDelivery, false, PRODTRANSF_CONFIRM, 5],
  ])('%s', async (_, make, isNew, stat, qty) => {
    const opened = await openForm(make(), isNew);
    const { screen, type, stored, navigation, waitForReplies } = opened;
    type(3);
    await waitForReplies();
    // A typed quantity is stored at once, and a delivery that was waiting for approval is a draft
    // again. "Cancel" therefore has something to undo on the server.
    expect(stored()).toEqual([PRODTRANSF_CREATE, 3]);
    screen.record!.currProdTransf.custRef = '';
    await screen.cancel();
    expect(stored()).toEqual([stat, qty]);
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  it('puts an erased quantity back also where nobody approves deliveries', async () => {
    const { prodId } = addProduct(siti, { name: 'Cups', invt: SystemParam.RS_YES });
    const delivery = submitDelivery(siti, order(TypeParam.PRODTRANS_T_S, [5], prodId, siti));
    const { screen, type, stored, waitForReplies } = await openForm(delivery, false, 'siti');
    type(undefined);
    await waitForReplies();
    // An erased quantity is stored as 0. With no approver the delivery stays confirmed while it is
    // edited, so its status can't tell "Cancel" that there is a change to take back.
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 0]);
    await screen.cancel();
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 5]);
  });

  it('says that the first try counts, where the delivery was approved at once', async () => {
    const { screen, type, stored, dialogs, navigation } = await openForm(newDraft(), true);
    // The server carries out the request but its reply is lost, so the form can't know that the
    // delivery went through with 5.
    const repair = await breakServer('unheard', /doneDOWithItms/);
    await screen.submitAndClose();
    expect(navigation.close).not.toHaveBeenCalled();
    repair();
    // Typed after the first try was stored, so this 4 must not count. The store keeps 5, and the
    // user is told so once before the form closes.
    type(4);
    await screen.submitAndClose();
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 5]);
    expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(FIRST_TRY_STORED);
    expect(navigation.close).toHaveBeenCalledOnce();
  });
});

it('offers the approver to decide on a delivery, and its next step only after that', async () => {
  const { AUDITREL_T_SALES_DO: type } = TypeParam;
  // Sends wei's deliveries to mei for approval. Wei then sees neither the next step nor the
  // approval buttons, while mei sees both.
  routeApprovals(store, { type, frId: wei.user, toId: mei.user, owner: mei.owner });
  const params = { prodTransfId: submitDelivery(wei, sale(1)).prodTransfId };
  const asker = await open(DODetail, { as: 'wei', params });
  expect(asker.text()).toMatch(/Pending Audit .* Room Kettle, 0.8 l 1/);
  expect(asker.text()).not.toMatch(/Todo|Picking|Approve/);
  tap(asker, 'action-menu icon-button');
  const actions = ['Edit', 'Cancel', 'Print or Email', 'Serial Number', 'Bookmark'];
  expect(lastChoices(asker).map(({ text }) => text)).toEqual(actions);
  expect((await open(DODetail, { as: 'mei', params })).text()).toMatch(
    /Todo .* Approve Reject Assign/,
  );
});

it('offers a seller, who may only read deliveries, neither a change nor the next step', async () => {
  const params = { prodTransfId: submitDelivery(mei, sale(1)).prodTransfId };
  const seller = await open(DODetail, { as: 'arun', params });
  expect(seller.text()).toMatch(/Confirm Date .* Room Kettle, 0.8 l 1/);
  tap(seller, 'action-menu icon-button');
  // Edit, Cancel and Serial Number, which the asker's menu above has, are left out here.
  expect(lastChoices(seller).map(({ text }) => text)).toEqual(['Print or Email', 'Bookmark']);
});

it.each([
  ['Approve', SystemParam.RS_YES, StatusParam.COMMON_ACTIVE],
  ['Reject', SystemParam.RS_NO, StatusParam.COMMON_UNACTIVE],
])(
  'decides on a delivery with a remark, though the first reply gets lost: %s',
  async (button, action, stat) => {
    const { AUDITREL_T_SALES_DO: type } = TypeParam;
    routeApprovals(store, { type, frId: wei.user, toId: mei.user, owner: mei.owner });
    const { prodTransfId } = submitDelivery(wei, sale(1));
    // The approval step refers to its delivery by `custId`, so the type is needed as well to tell
    // it from steps of other documents.
    const { auditId } = store.first(audits, { type, custId: prodTransfId })!;
    const popup = await openNamed('DOAudit', { as: 'mei', params: { action, auditId } });
    const { screen, text, dialogs, navigation } = popup;
    // The popup ends with the button of the chosen action, and the other one isn't offered after
    // it.
    expect(text()).toMatch(new RegExp(`Remark.* ${button}$`));
    screen.record!.rmk = 'Counted';
    const repair = await breakServer('unheard', /ProdTransfAudit/);
    await screen.saveAndClose();
    expect(navigation.close).not.toHaveBeenCalled();
    repair();
    await screen.saveAndClose();
    // Only the lost reply is reported. The second try counts as a success although the decision
    // had been stored by the first.
    expect(dialogs.alertError.mock.calls).toEqual([['Request timeout']]);
    expect(navigation.close).toHaveBeenCalledOnce();
    expect(store.get(audits, auditId)).toMatchObject({ stat, rmk: 'Counted' });
    // The decision is kept twice, on the approval step and on the delivery, and the two have to
    // agree.
    expect(store.get(deliveries, prodTransfId)!.statAudit).toBe(stat);
  },
);

it('delivers a goods receipt at once where there are no warehouses', async () => {
  const { prodId } = addProduct(siti, { name: 'Cups', invt: SystemParam.RS_YES });
  const { prodTransfId } = submitDelivery(siti, order(TypeParam.PRODTRANS_T_P, [8], prodId, siti));
  const detail = await open(DODetail, { as: 'siti', params: { prodTransfId } });
  // The one thing left to do is the delivery itself; no receiving screen comes in between. A tap
  // on it books the 8 pieces into stock.
  expect(detail.text()).toMatch(/^Goods Receipt .* Todo Detail Delivery$/);
  tap(detail, 'ion-item[button]');
  await detail.waitForReplies();
  expect(detail.text()).toMatch(/Received .* Cups 8/);
  expect(stockOf(siti.store, prodId)).toBe(8);
});

describe('the picking of a delivery', () => {
  async function startPicking() {
    const params = { prodTransfId: submitDelivery(mei, sale(2)).prodTransfId };
    const detail = await open(DODetail, { as: 'mei', params });
    tap(detail, 'ion-item[button]');
    await detail.waitForReplies();
    // The first choice starts the picking: the pick order is in the store after it, and the
    // picking screen has been asked for.
    await lastChoices(detail)[0].run();
    expect(detail.navigation.push).toHaveBeenCalledWith(
      'DOPicking',
      expect.objectContaining(params),
    );
    const { pickTransId } = store.first(pickOrders, { transId: params.prodTransfId })!;
    const picking = await open(DOPicking, { as: 'mei', params });
    // The pick order's status comes first, then the delivery's.
    const statsOf = () => [store.get(pickOrders, pickTransId)!.stat, statOf(params.prodTransfId)];
    return { ...picking, pickTransId, statsOf };
  }

  it('takes the goods from the chosen warehouse', async () => {
    const { screen, text, statsOf } = await startPicking();
    expect(text()).toMatch(/Pending Picking Qty.: 2 .* Main Warehouse .* Picking Qty.: 2/);
    await screen.saveAndClose();
    expect(statsOf()).toEqual([PICKTRANS_PICKED, PRODTRANSF_PICKED]);
  });

  // The last column counts the notices. Only "Done" on a withdrawn pick order needs one, because
  // what the user wanted did not happen; in the other three cases the screen just closes.
  it.each([
    ['finished', 'Done', 'donePickTransList', PICKTRANS_PICKED, 0],
    ['finished', 'Cancel', 'donePickTransList', PICKTRANS_PICKED, 0],
    ['withdrawn', 'Done', 'disablePickTransList', PICKTRANS_CANCEL, 1],
    ['withdrawn', 'Cancel', 'disablePickTransList', PICKTRANS_CANCEL, 0],
  ])('closes once a colleague has %s it, on "%s"', async (_, button, action, stat, alerts) => {
    const { screen, pickTransId, statsOf, dialogs, navigation } = await startPicking();
    // Goes straight to the server, so the open screen learns of it only when it sends its own
    // request.
    wei.do(`pick/${action}`, { pickTransIdList: pickTransId });
    await (button === 'Done' ? screen.saveAndClose() : screen.cancel());
    expect(statsOf()[0]).toBe(stat);
    expect([dialogs.alert.mock.calls.length, dialogs.alertError.mock.calls.length]).toEqual([
      alerts,
      0,
    ]);
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  it('stays open with a pick order that the server refuses to withdraw', async () => {
    const { screen, dialogs, navigation } = await startPicking();
    // The server turns the withdrawal down with a message of its own. The pick order still stands,
    // so the screen has to stay until a later try succeeds.
    const repair = await breakServer('refusing', /disablePickTransList/);
    await screen.cancel();
    expect(dialogs.alertError).toHaveBeenCalledExactlyOnceWith(REFUSAL);
    expect(navigation.close).not.toHaveBeenCalled();
    repair();
    await screen.cancel();
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  it('is done once after a lost reply', async () => {
    const { screen, statsOf, dialogs, navigation } = await startPicking();
    const repair = await breakServer('unheard', /donePickTransList/);
    await screen.saveAndClose();
    repair();
    await screen.saveAndClose();
    // The lost first try had already picked the goods. Repeating it changes nothing further and
    // closes the screen without a notice.
    expect(statsOf()).toEqual([PICKTRANS_PICKED, PRODTRANSF_PICKED]);
    expect(dialogs.alertError.mock.calls).toEqual([['Request timeout']]);
    expect(dialogs.alert).not.toHaveBeenCalled();
    expect(navigation.close).toHaveBeenCalledOnce();
  });
});

it('receives two lines of one product apart, and suggests a space of this warehouse', async () => {
  const { prodId } = addProduct(mei, { name: 'Urn', invt: SystemParam.RS_YES });
  const [window, disabled, shelf] = ['Window', 'Shelf 2', 'Shelf 3'].map((name) =>
    store.first(storageSpaces, { name })!,
  );
  const { prodTransfId } = submitDelivery(mei, order(TypeParam.PRODTRANS_T_P, [5, 7], prodId));
  mei.do('warehouse/disableStorageSpaceList', { storageSpaceIdList: disabled.storageSpaceId });
  // The product now lies in two spaces, yet neither may be suggested below: one has been disabled,
  // and the other is not in this warehouse.
  for (const { storageSpaceId } of [window, disabled]) {
    store.insert(batches, { prodId, storageSpaceId, qtyLeft: 1 });
  }

  /** Opens the receiving screen, and gives what one of its buttons hands to the next screen. */
  const handedOver = async (press: (screen: DOReceiving) => unknown) => {
    const { screen, navigation } = await open(DOReceiving, { as: 'mei', params: { prodTransfId } });
    await press(screen);
    // The parameters of the latest push are handed to the next screen as they are, so the tests
    // also cover what the screens pass to each other.
    return { as: 'mei', params: navigation.push.mock.lastCall![1] as never };
  };
  const receive = (at: number) =>
    handedOver((screen) =>
      screen.gotoAddReceivingProdTransItm(screen.record!.currProdTransfItmList[at]),
    );
  const selectStorage = () =>
    handedOver((screen) =>
      screen.gotoSelectReceivingProdTransItmStorage(screen.record!.currReceivingTransfItmList[0]),
    );

  const { screen: entry } = await open(DOReceivingItmAdd, await receive(0));
  expect(entry.record).toMatchObject({
    qty: 5,
    batchRef: expect.stringMatching(/^\d+$/) as string,
  });
  Object.assign(entry.record!, { qty: 3, batchRef: 'U-1', date1: '2035-01-31' });
  await entry.saveAndClose();
  // 3 of the first line's 5 have been noted, which leaves 2. The second line still waits for its
  // 7, although it is for the same product.
  expect((await receive(0)).params).toMatchObject({ pendingRcvdQty: 2 });
  expect((await receive(1)).params).toMatchObject({ pendingRcvdQty: 7 });
  // The receipt's own form can ask for less than has been noted here.
  const { prodTransfItmId } = store.first(deliveryLines, { prodTransfId })!;
  store.update(deliveryLines, prodTransfItmId, { qty: 2 });
  // With 2 asked for and 3 noted the difference would be -1, but the pending quantity stops at 0.
  expect((await receive(0)).params).toMatchObject({ pendingRcvdQty: 0 });
  store.update(deliveryLines, prodTransfItmId, { qty: 5 });

  const elsewhere = await open(DOReceivingItmEdit, await selectStorage());
  // A storage space of 0 means that there is no suggestion.
  expect(elsewhere.screen.record).toMatchObject({ qty: 3, storageSpaceId: 0 });
  store.insert(batches, { prodId, storageSpaceId: shelf.storageSpaceId, qtyLeft: 1 });
  // Saved just as it opens, so the space must come from the suggestion that the new batch on Shelf
  // 3 brings about.
  await (await open(DOReceivingItmEdit, await selectStorage())).screen.saveAndClose();

  const receiving = await open(DOReceiving, { as: 'mei', params: { prodTransfId } });
  expect(receiving.text()).toMatch(/Storage Qty.: 3 .* Shelf 3 3/);
  const repair = await breakServer('refusing', /receivingProdTransf/);
  await receiving.screen.doneCurrProdTransf();
  expect(receiving.dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(receiving.navigation.close).not.toHaveBeenCalled();
  repair();
  await receiving.screen.doneCurrProdTransf();
  // The batch takes its reference and date from the entry form and its space from the storage
  // form. It is looked up after the second try, as the first was refused.
  expect(store.first(batches, { prodId, batchRef: 'U-1' })).toMatchObject({
    qty: 3,
    date1: '2035-01-31',
    storageSpaceId: shelf.storageSpaceId,
  });
});

it('lists delivery orders and goods receipts apart, and pick orders by the chosen days', async () => {
  const shipping = (await openNamed('DOShippingMgt', { as: 'mei' })).text();
  const receiving = (await openNamed('DOReceivingMgt', { as: 'mei' })).text();
  expect([/DO-/.test(shipping), /GR-/.test(shipping)]).toEqual([true, false]);
  expect([/DO-/.test(receiving), /GR-\d+ Received/.test(receiving)]).toEqual([false, true]);

  const { screen } = await open(PickingMgt, { as: 'mei' });
  const { transDate } = store.first(pickOrders, {})!;
  // The same day at both ends selects that single day. Comparing sets also fails if the list is
  // empty.
  Object.assign(screen.query, { frDate: transDate, toDate: transDate });
  await screen.load();
  expect(new Set(screen.rows!.map((row) => row.transDate))).toEqual(new Set([transDate]));
});

it('registers a scanned serial number to a delivery order, and takes it off again', async () => {
  const params = { currProdTransf: submitDelivery(mei, sale(1)) };
  const list = await open(ProdSerialNumListForDeliveryOrder, { as: 'mei', params });
  const { screen, dialogs } = list;
  // The delivery has one piece, so the first number is registered and the second is refused.
  for (const serialNum of ['RK-240101', 'RK-240102']) {
    dialogs.prompt.mockResolvedValueOnce(serialNum);
    await screen.openScanProdSerialNum();
  }
  expect(screen.rows).toMatchObject([{ prodSerialNum: 'RK-240101' }]);
  expect(dialogs.alertError).toHaveBeenCalledWith('Every piece already has a serial number');
  // The row's first option takes the number off the delivery again.
  await screen.options[0].run(screen.rows![0]);
  expect(screen.rows).toEqual([]);
});
