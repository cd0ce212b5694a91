import { By } from '@angular/platform-browser';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Choice } from '@screens/base/dialogs/dialogs';
import { deliveries, deliveryLines, pickOrders } from '@server/areas/deliveries/tables';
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
const [mei, wei, siti] = demoUsers('mei', 'wei', 'siti');
const { store } = mei;
const kettle = store.first(prods, { name: 'Room Kettle, 0.8 l' })!.prodId;

function order(transType: number, quantities: number[], prodId = kettle, user = mei): number {
  const { entId } = user.store.first(members, {})!;
  const lines = quantities.map((qty) => ({ prodId, qty, price: 10 }));
  return submitOrder(user, { transType, frId: entId, toId: entId }, lines);
}

const sale = (qty: number) => order(TypeParam.PRODTRANS_T_S, [qty]);
const statOf = (prodTransfId: number) => store.get(deliveries, prodTransfId)!.stat;

function tap({ fixture }: OpenedScreen<unknown>, selector: string): void {
  fixture.debugElement.query(By.css(selector)).triggerEventHandler('click');
}

function lastChoices({ dialogs }: OpenedScreen<unknown>): Choice[] {
  return dialogs.choose.mock.lastCall![0] as Choice[];
}

describe('the form of a delivery', () => {
  async function openDraft(transId: number, isNew = true) {
    const { prodTransfId } = draftDelivery(mei, transId);
    const opened = await open(DOWithInv, { as: 'mei', params: { prodTransfId, isNew } });
    const { quantities } = opened.screen;
    const type = (qty: number) => quantities.change(quantities.items[0], qty);
    const stored = () => [statOf(prodTransfId), store.first(deliveryLines, { prodTransfId })!.qty];
    return { ...opened, type, stored };
  }

  it('submits only once the last quantity typed is stored', async () => {
    const { screen, type, stored } = await openDraft(sale(20));
    const release = await breakServer('slow', /updateProdTransfItmQty/);
    type(1);
    await Promise.resolve();
    type(12);
    const done = screen.submitAndClose();
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(stored()).toEqual([PRODTRANSF_CREATE, 20]);
    release();
    await done;
    expect(stored()).toEqual([PRODTRANSF_CONFIRM, 12]);
  });

  it('tells a refused quantity, turns it back and stays open', async () => {
    const transId = sale(10);
    submitDelivery(mei, transId, [7]);
    const { screen, type, stored, dialogs, navigation } = await openDraft(transId);
    type(5);
    await screen.submitAndClose();
    expect(dialogs.alertError).toHaveBeenCalledWith('Only 3 of Room Kettle, 0.8 l left');
    expect([screen.quantities.items[0].currQty, ...stored()]).toEqual([3, PRODTRANSF_CREATE, 3]);
    expect(navigation.close).not.toHaveBeenCalled();
  });

  it('puts only what was typed on what a colleague has saved meanwhile', async () => {
    const { screen, posted } = await openDraft(sale(5), false);
    const { prodTransfId } = screen;
    wei.do('transf/doneDOWithItms', { prodTransf: { prodTransfId, custRef: 'DO 12' } });
    screen.record!.currProdTransf.rmk = 'By lorry';
    await screen.submitAndClose();
    expect(posted('transf/doneDOWithItms')).toMatchObject([
      { 'prodTransf.custRef': 'DO 12', 'prodTransf.rmk': 'By lorry' },
    ]);
  });

  it.each([
    ['cancels a draft that was made for this visit', true, PRODTRANSF_CANCEL, 3],
    ['leaves a former one as it was, with its quantities', false, PRODTRANSF_CREATE, 5],
  ])('%s', async (_, isNew, stat, qty) => {
    const { screen, type, stored, navigation, waitForReplies } = await openDraft(sale(5), isNew);
    type(3);
    await waitForReplies();
    await screen.cancel();
    expect(stored()).toEqual([stat, qty]);
    expect(navigation.close).toHaveBeenCalled();
  });
});

it('offers the approver to decide on a delivery, and its next step only after that', async () => {
  const { AUDITREL_T_SALES_DO: type } = TypeParam;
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
  expect(lastChoices(seller).map(({ text }) => text)).toEqual(['Print or Email', 'Bookmark']);
});

it.each([
  ['Approve', SystemParam.RS_YES, StatusParam.COMMON_ACTIVE],
  ['Reject', SystemParam.RS_NO, StatusParam.COMMON_UNACTIVE],
])('decides on a delivery with a remark: %s', async (button, action, stat) => {
  const { AUDITREL_T_SALES_DO: type } = TypeParam;
  routeApprovals(store, { type, frId: wei.user, toId: mei.user, owner: mei.owner });
  const { prodTransfId } = submitDelivery(wei, sale(1));
  const { auditId } = store.first(audits, { type, custId: prodTransfId })!;
  const { screen, text } = await openNamed('DOAudit', { as: 'mei', params: { action, auditId } });
  expect(text()).toMatch(new RegExp(`Remark.* ${button}$`));
  screen.record!.rmk = 'Counted';
  await screen.saveAndClose();
  expect(store.get(audits, auditId)).toMatchObject({ stat, rmk: 'Counted' });
  expect(store.get(deliveries, prodTransfId)!.statAudit).toBe(stat);
});

it('delivers a goods receipt at once where there are no warehouses', async () => {
  const { prodId } = addProduct(siti, { name: 'Cups', invt: SystemParam.RS_YES });
  const { prodTransfId } = submitDelivery(siti, order(TypeParam.PRODTRANS_T_P, [8], prodId, siti));
  const detail = await open(DODetail, { as: 'siti', params: { prodTransfId } });
  expect(detail.text()).toMatch(/^Goods Receipt .* Todo Detail Delivery$/);
  tap(detail, 'ion-item[button]');
  await detail.waitForReplies();
  expect(detail.text()).toMatch(/Received .* Cups 8/);
  expect(stockOf(siti.store, prodId)).toBe(8);
});

it('picks in the chosen warehouse, and never leaves as if done without a pick order', async () => {
  const { prodTransfId } = submitDelivery(mei, sale(2));
  const params = { prodTransfId };
  const startPicking = async () => {
    const detail = await open(DODetail, { as: 'mei', params });
    tap(detail, 'ion-item[button]');
    await detail.waitForReplies();
    await lastChoices(detail)[0].run();
    expect(detail.navigation.push).toHaveBeenCalledWith(
      'DOPicking',
      expect.objectContaining(params),
    );
    return open(DOPicking, { as: 'mei', params });
  };
  await (await startPicking()).screen.cancel();

  const withdrawn = await open(DOPicking, { as: 'mei', params });
  await withdrawn.screen.saveAndClose();
  expect(withdrawn.navigation.close).not.toHaveBeenCalled();

  const picking = await startPicking();
  expect(picking.text()).toMatch(/Pending Picking Qty.: 2 .* Main Warehouse .* Picking Qty.: 2/);
  await picking.screen.saveAndClose();
  expect(statOf(prodTransfId)).toBe(PRODTRANSF_PICKED);
});

it('receives two lines of one product apart, and suggests a space of this warehouse', async () => {
  const { prodId } = addProduct(mei, { name: 'Urn', invt: SystemParam.RS_YES });
  const [window, shelf] = ['Window', 'Shelf 3'].map((name) =>
    store.first(storageSpaces, { name })!,
  );
  const { prodTransfId } = submitDelivery(mei, order(TypeParam.PRODTRANS_T_P, [5, 7], prodId));
  store.insert(batches, { prodId, storageSpaceId: window.storageSpaceId, qtyLeft: 1 });

  /** Opens the receiving screen, and gives what one of its buttons hands to the next screen. */
  const handedOver = async (press: (screen: DOReceiving) => unknown) => {
    const { screen, navigation } = await open(DOReceiving, { as: 'mei', params: { prodTransfId } });
    await press(screen);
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
  expect((await receive(0)).params).toMatchObject({ pendingRcvdQty: 2 });
  expect((await receive(1)).params).toMatchObject({ pendingRcvdQty: 7 });
  // The receipt's own form can ask for less than has been noted here.
  const { prodTransfItmId } = store.first(deliveryLines, { prodTransfId })!;
  store.update(deliveryLines, prodTransfItmId, { qty: 2 });
  expect((await receive(0)).params).toMatchObject({ pendingRcvdQty: 0 });
  store.update(deliveryLines, prodTransfItmId, { qty: 5 });

  const elsewhere = await open(DOReceivingItmEdit, await selectStorage());
  expect(elsewhere.screen.record).toMatchObject({ qty: 3, storageSpaceId: 0 });
  store.insert(batches, { prodId, storageSpaceId: shelf.storageSpaceId, qtyLeft: 1 });
  await (await open(DOReceivingItmEdit, await selectStorage())).screen.saveAndClose();

  const receiving = await open(DOReceiving, { as: 'mei', params: { prodTransfId } });
  expect(receiving.text()).toMatch(/Storage Qty.: 3 .* Shelf 3 3/);
  const repair = await breakServer('refusing', /receivingProdTransf/);
  await receiving.screen.doneCurrProdTransf();
  expect(receiving.dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(receiving.navigation.close).not.toHaveBeenCalled();
  repair();
  await receiving.screen.doneCurrProdTransf();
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
  Object.assign(screen.query, { frDate: transDate, toDate: transDate });
  await screen.load();
  expect(new Set(screen.rows!.map((row) => row.transDate))).toEqual(new Set([transDate]));
});

it('registers a scanned serial number to a delivery order, and takes it off again', async () => {
  const params = { currProdTransf: submitDelivery(mei, sale(1)) };
  const list = await open(ProdSerialNumListForDeliveryOrder, { as: 'mei', params });
  const { screen, dialogs } = list;
  for (const serialNum of ['RK-240101', 'RK-240102']) {
    dialogs.prompt.mockResolvedValueOnce(serialNum);
    await screen.openScanProdSerialNum();
  }
  expect(screen.rows).toMatchObject([{ prodSerialNum: 'RK-240101' }]);
  expect(dialogs.alertError).toHaveBeenCalledWith('Every piece already has a serial number');
  await screen.options[0].run(screen.rows![0]);
  expect(screen.rows).toEqual([]);
});
