/*
 * Checks what order forms do when replies come late or get lost, or when somebody else changes the
 * order. The tests prepare an order through the server, open a screen, break chosen requests with
 * `breakServer`, act, call the repair function it returned, and compare the shared `store` with
 * the screen. A fault must be set before the action it should hit, and repaired before the retry.
 * Where the stored order differs from what the user has seen, the first Submit reports that and
 * the second one goes through.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { orderLines, orders } from '@server/areas/orders/tables';
import { custAttrs, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { submitStockOrder } from '@server/areas/stock/demo-orders';
import { warehouses } from '@server/areas/stock/tables';
import { audits, transfAddrs } from '@server/documents/tables';
import { beginOrder, submitOrder } from '@server/testing/orders';
import { breakServer } from '@testing/faults';
import { fillForm } from '@testing/fill-form';
import { demoUsers, open, OpenedScreen, openNamed } from '@testing/open';
import { OrderItmEditForTransfer } from '../stock/order-itm-edit-for-transfer';
import { OrderItmEdit } from './order-itm-edit';
import { Purchase } from './purchase';
import { Sale } from './sale';

const T = TypeParam;
/**
 * In these tests a draft has the state TRANS_PO, and submitting makes it TRANS_CONFRIM.
 */
const { TRANS_PO, TRANS_CONFRIM, COMMON_CREATE } = StatusParam;
const CHANGED = 'This has been changed in the meantime';
const as = 'mei';
const [mei, wei, siti] = demoUsers('mei', 'wei', 'siti');
const { store } = mei;
const member = (fullName: string) => store.first(members, { fullName })!;
const cafe = member('Harbour Café');
const trading = member('Lim & Sons Trading');
const tea = store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
const hamper = store.first(prods, { name: 'Afternoon Tea Hamper' })!;

/**
 * Goes to the server directly, so a screen that is already open doesn't learn of the line. The
 * given fields come last and replace the defaults, which are one pack of tea at its own price and
 * tax.
 */
function addLine(prodTransId: number, line: Partial<ProdTransItm> = {}) {
  const { prodId, salesTaxId: taxId, price } = tea;
  const prodTransItm = { prodId, taxId, price, qty: 1, ...line };
  mei.do('trans/createProdTransItmForSale', { prodTrans: { prodTransId }, prodTransItm });
}

/**
 * Gives a draft with four packs of tea in two lines, three and one. The totals expected below
 * depend on these quantities.
 */
function draftSale(toId?: number): number {
  const prodTransId = beginOrder(mei, { transType: T.PRODTRANS_T_S, toId });
  addLine(prodTransId, { qty: 3 });
  addLine(prodTransId);
  return prodTransId;
}

/**
 * Clicks the first match only, and fails if there is none. The tests that delete a line therefore
 * delete the first in the list.
 */
async function tap({ fixture, waitForReplies }: OpenedScreen<unknown>, selector: string) {
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>(selector)!.click();
  await waitForReplies();
}

it.each([
  ['submits it with', 'SGD', []],
  ['shows it first in', 'USD', [[CHANGED]]],
])(
  'waits for all that the choice of a customer changes in an order, and %s the currency %s',
  async (_, curr, told) => {
    // These two attributes end up in the order as its `termDays` and `curr`, which the expectation
    // at the end compares.
    store.update(custAttrs, { owner: trading.userId }, { num4: 60, val4: curr });
    const prodTransId = draftSale();
    const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
    opened.navigation.modal.mockResolvedValue(trading);
    // The request is held until `repair` is called, so Submit starts while the order still lacks
    // its customer on the server.
    const repair = await breakServer('slow', /updateProdTransToId/);
    await tap(opened, 'form-pick');
    expect(opened.text()).toContain('Lim & Sons Trading');
    // Not awaited yet: it has to wait for the held request, which continues only after `repair`.
    const submitted = opened.screen.submitAndClose();
    repair();
    await submitted;
    expect(opened.dialogs.alertError.mock.calls).toEqual(told);
    // In the USD row the first Submit only shows the new currency, so a second one is needed. In
    // the SGD row the first has already submitted the order.
    if (told.length) await opened.screen.submitAndClose();
    await opened.waitForReplies();
    const stored = { stat: TRANS_CONFRIM, toId: trading.entId, termDays: 60, curr };
    expect(store.get(orders, prodTransId)).toMatchObject(stored);
    const addresses = store.find(transfAddrs, { transfId: prodTransId });
    // Comparing the whole list also proves that there is one address, not a second one from a
    // repeated request.
    expect(addresses.map(({ stName }) => stName)).toEqual(['Pandan Loop']);
  },
);

it('submits a purchase with the usual warehouse, though that comes late', async () => {
  const head = { transType: T.PRODTRANS_T_P, frId: trading.entId };
  const prodTransId = beginOrder(mei, head);
  addLine(prodTransId);
  const repair = await breakServer('slow', /getWarehouseList/);
  const { screen } = await open(Purchase, { as, params: { prodTransId } });
  // The warehouse list is still held here. If Submit didn't wait for it, the order would go out
  // without the warehouse that is looked up below.
  const submitted = screen.submitAndClose();
  repair();
  await submitted;
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_CONFRIM);
  const { warehouseId } = store.first(warehouses, { type: T.WAREHOUSE_T_STORAGE })!;
  expect(store.find(transfAddrs, { transfId: prodTransId, warehouseId })).toHaveLength(1);
});

it('keeps showing the customer who was chosen while an older answer was on its way', async () => {
  const opened = await open(Sale, { as, params: { prodTransId: draftSale(cafe.entId) } });
  opened.navigation.modal.mockResolvedValue(trading);
  const service = TestBed.inject(ProdTransService);
  const { getProdTransByAttr } = service;
  let release!: () => void;
  const released = new Promise<void>((resolve) => (release = resolve));
  // Asks at once but delivers only after `release`, so the reply still names Harbour Café when the
  // other customer has been chosen. It applies to one call; later ones reach the service as usual.
  vi.spyOn(service, 'getProdTransByAttr').mockImplementationOnce(async (query) => {
    const reply = await getProdTransByAttr(query);
    return released.then(() => reply);
  });
  opened.screen.ionViewWillEnter();
  await opened.waitForReplies();
  await tap(opened, 'form-pick');
  // Holds any further reading of the order. Otherwise a fresh answer could put the right name back
  // and hide that the old one had replaced it.
  await breakServer('slow', /getProdTransByAttr/);
  release();
  await opened.waitForReplies();
  expect(opened.text()).toContain('Lim & Sons Trading');
});

it('submits an order with a line that was stored just before', async () => {
  const prodTransId = draftSale(cafe.entId);
  const { screen, dialogs } = await open(Sale, { as, params: { prodTransId } });
  const repair = await breakServer('slow', /getProdTransItmList/);
  addLine(prodTransId);
  // Entering the screen again starts the reload that Submit must wait for. Unlike a colleague's
  // change in the next test, a line found this way raises no message.
  screen.ionViewWillEnter();
  const submitted = screen.submitAndClose();
  repair();
  await submitted;
  expect(dialogs.alertError).not.toHaveBeenCalled();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_CONFRIM);
});

it.each([
  ['lines', 'Total 100.83', (id: number) => addLine(id)],
  [
    'currency',
    'Total USD',
    (prodTransId: number) =>
      mei.do('trans/updateProdTransCurr', { prodTrans: { prodTransId, curr: 'USD' } }),
  ],
  [
    'customer',
    'Lim & Sons Trading',
    (prodTransId: number) =>
      mei.do('trans/updateProdTransToId', { prodTrans: { prodTransId, toId: trading.entId } }),
  ],
])('shows the %s that a colleague has changed before it submits an order', async (...row) => {
  const [, shown, change] = row;
  // The draft has four packs. The "lines" row adds a fifth, which makes 100.83; that is less than
  // five times the 20.17 shown for one pack, since the sum is rounded and not each pack.
  const prodTransId = draftSale(cafe.entId);
  // A new order is on the list of the colleague, too.
  const params = { prodTransId, isNew: true };
  const { screen, dialogs, text, fixture } = await open(Sale, { as, params });
  expect(text()).not.toContain(shown);
  change(prodTransId);
  // The first Submit finds the difference, reports it and leaves the order a draft. The second one
  // submits what the user has now been shown.
  await screen.submitAndClose();
  expect(dialogs.alertError).toHaveBeenCalledExactlyOnceWith(CHANGED);
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);
  // The text is read from the page, so the reloaded order must be rendered first.
  fixture.detectChanges();
  expect(text()).toContain(shown);
  await screen.submitAndClose();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_CONFRIM);
});

it.each([
  ['deleted a line', 'line-list ion-item-option', 'Total 20.17'],
  ['chosen a customer', 'form-pick', 'Lim & Sons Trading'],
])('shows what is stored after a user has %s without an answer', async (_, selector, shown) => {
  const prodTransId = draftSale(cafe.entId);
  const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
  opened.navigation.modal.mockResolvedValue(trading);
  await fillForm(opened, (label) => label === 'Ref.');
  // Remembers what was typed into the form but not saved. The last expectation checks that it
  // survives the reload of the order.
  const { custRef } = opened.screen.record!.order;
  // With `unheard` the server carries out the request but its reply is lost. The pattern covers
  // the reading of the order too, so the screen can't find out by itself before Submit.
  const repair = await breakServer('unheard', /delete|updateProdTransToId|getProdTrans/);
  await tap(opened, selector);
  repair();
  await opened.screen.submitAndClose();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);
  opened.fixture.detectChanges();
  // Of the lines with three packs and one, the first is deleted, which leaves one pack at 20.17.
  expect(opened.text()).toContain(shown);
  await opened.screen.submitAndClose();
  expect(store.get(orders, prodTransId)).toMatchObject({ stat: TRANS_CONFRIM, custRef });
});

it('saves what was typed after a Save without an answer', async () => {
  const prodTransId = draftSale(cafe.entId);
  const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
  // Both remarks are typed into this same object, so a failed Save must leave it in place as the
  // record of the form.
  const { order } = opened.screen.record!;
  const repair = await breakServer('unheard', /saveProdTransAllData/);
  order.rmk = 'Before 8 am';
  // The server stores this remark although the screen hears nothing. The next Save must neither
  // take the order for saved nor stop at the difference that it made itself.
  await opened.screen.saveAndClose();
  repair();
  order.rmk = 'After 8 am';
  await opened.screen.saveAndClose();
  expect(store.get(orders, prodTransId)!.rmk).toBe('After 8 am');
});

describe('a new line whose first reply got lost is changed to', () => {
  // Opens an editor for a new line whose creation is stored but never confirmed to it. The editor
  // then has no id for a line that exists, and storing again must change that line instead of
  // adding another.
  const newLine = async (
    editor: Type<OrderItmEdit | OrderItmEditForTransfer>,
    transType: number,
  ) => {
    // A transfer goes to the company of another user, a sale to a customer.
    const toId = transType === T.PRODTRANS_T_TRANSFER ? siti.owner : cafe.entId;
    const prodTransId = beginOrder(mei, { transType, toId });
    const params = { prodTrans: store.get(orders, prodTransId)! };
    const opened = await open<OrderItmEdit | OrderItmEditForTransfer>(editor, { as, params });
    // The answer of the product selector has to be queued before the click that opens it.
    const pick = async (prod: object) => {
      opened.navigation.modal.mockResolvedValueOnce(prod);
      await tap(opened, 'ion-item');
    };
    const repair = await breakServer('unheard', /createProdTransItm/);
    // Reads the store on every call, so it shows the lines as they are after the latest step.
    const lines = () => store.find(orderLines, { prodTransId });
    return { ...opened, pick, repair, lines };
  };

  it('the product that is picked next', async () => {
    const { pick, repair, lines } = await newLine(OrderItmEdit, T.PRODTRANS_T_S);
    await pick(tea);
    repair();
    await pick(hamper);
    // The list must match in length as well, so a second line would fail here even if it had the
    // right product.
    expect(lines()).toMatchObject([{ prodId: hamper.prodId, qty: 1 }]);
  });

  it.each([
    ['an order', OrderItmEdit, T.PRODTRANS_T_S],
    ['a transfer order', OrderItmEditForTransfer, T.PRODTRANS_T_TRANSFER],
  ])('the quantity that is typed next, in %s', async (_, editor, transType) => {
    const { screen, pick, repair, lines, dialogs } = await newLine(editor, transType);
    await pick(tea);
    // The order editor stores the line as soon as a product is picked. The transfer editor needs
    // this Save to send the request whose reply gets lost.
    if (editor === OrderItmEditForTransfer) await screen.saveAndClose();
    repair();
    screen.record!.qty = 12;
    await screen.saveAndClose();
    expect(lines()).toMatchObject([{ prodId: tea.prodId, qty: 12 }]);
    expect(dialogs.alert).not.toHaveBeenCalled();
  });
});

describe('leaving an order that was submitted and changed', () => {
  // Two lines, so that an order still has one to submit after the tests have deleted the first.
  const lines = [tea, hamper].map(({ prodId }) => ({ prodId, qty: 2, price: 5 }));

  it.each([
    ['Sale', T.PRODTRANS_T_S, T.AUDITREL_T_SALES, { toId: cafe.entId }],
    ['SaleToRel', T.PRODTRANS_T_S_REL, T.AUDITREL_T_SALES, { toId: siti.owner }],
    ['Quotation', T.PRODTRANS_T_Q, T.AUDITREL_T_QUOTATION, { toId: cafe.entId }],
    ['Purchase', T.PRODTRANS_T_P, T.AUDITREL_T_PURCHASE, { frId: trading.entId }],
  ] as const)('submits a %s to its approver again', async (name, transType, type, party) => {
    // The approver must be set before the order is submitted, since submitting is what asks for
    // the approval.
    mei.setApprover(type, wei);
    const prodTransId = submitOrder(mei, { transType, ...party }, lines);
    // Matches an open request to this approver for this order. Deleting a line must remove it, and
    // leaving must bring back exactly one.
    const asked = { custId: prodTransId, auditor: wei.user, stat: COMMON_CREATE };
    const opened = await openNamed(name, { as, params: { prodTransId } });
    await tap(opened, 'line-list ion-item-option');
    expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);
    expect(store.find(audits, asked)).toEqual([]);
    // Even cancelling submits the order again, because the deletion is already stored and has
    // turned it into a draft.
    await opened.screen.cancel();
    expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_CONFRIM);
    expect(store.find(audits, asked)).toHaveLength(1);
    expect(opened.navigation.close).toHaveBeenCalledOnce();
  });

  it('submits no draft that nobody had submitted', async () => {
    const prodTransId = draftSale(cafe.entId);
    const opened = await open(Sale, { as, params: { prodTransId } });
    // The same change as above, but the order was a draft before the screen opened, so leaving
    // must not submit it.
    await tap(opened, 'line-list ion-item-option');
    await opened.screen.cancel();
    expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);
  });

  it('submits it again though the reply to the change got lost', async () => {
    const head = { transType: T.PRODTRANS_T_S, toId: cafe.entId };
    const prodTransId = submitOrder(mei, head, lines);
    const opened = await open(Sale, { as, params: { prodTransId } });
    // The deletion takes effect, yet the screen isn't told. It still has to notice on leaving that
    // the order has become a draft.
    const repair = await breakServer('unheard', /deleteProdTransItmList/);
    await tap(opened, 'line-list ion-item-option');
    repair();
    expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);
    await opened.screen.cancel();
    expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_CONFRIM);
  });

  it('tells the user why it stays a draft', async () => {
    mei.setApprover(T.AUDITREL_T_QUOTATION, wei);
    const head = { transType: T.PRODTRANS_T_Q, toId: cafe.entId };
    const prodTransId = submitOrder(mei, head, lines);
    // Written straight into the store after the order was submitted, so that only the second
    // submission meets a date that has passed.
    store.update(orders, prodTransId, { dueDate: '2024-01-01' });
    const opened = await openNamed('Quotation', { as, params: { prodTransId } });
    await tap(opened, 'line-list ion-item-option');
    await opened.screen.back();
    const reason = 'The expiry date has passed';
    // The refusal doesn't keep the user on the screen: the reason is shown once, and the screen
    // closes all the same.
    expect(opened.dialogs.alert).toHaveBeenCalledExactlyOnceWith(reason, 'This is a draft now');
    expect(opened.navigation.close).toHaveBeenCalledOnce();
  });

  it.each(['Build', 'Decompose'] as const)('leaves a %s order submitted', async (kind) => {
    const prodTransId = submitStockOrder(mei, kind, { [hamper.name]: 1, [tea.name]: 2 });
    const opened = await openNamed(`Prod${kind}`, { as, params: { prodTransId } });
    // Deleting a line in these two forms doesn't turn the order into a draft, so there is nothing
    // to submit again and no confirmation may be posted.
    await tap(opened, 'quantity-lines ion-item-option');
    await opened.screen.cancel();
    expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_CONFRIM);
    expect(opened.posted(`trans/confirm${kind}ProdTrans`)).toEqual([]);
  });
});
