/*
 * Checks that a sale ends up with dollar prices however the currency reaches it: from the
 * customer's terms or by the user's choice, with requests that fail, lose their answer or come
 * late. The tests open a draft, choose a customer or the currency, add tea through a line editor
 * and compare the total on the page with the stored order. Navigation is a mock, so `openLine`
 * builds the editor itself and reports the return to the order.
 */
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { orders } from '@server/areas/orders/tables';
import { custAttrs, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { beginOrder } from '@server/testing/orders';
import { breakServer } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { OrderItmEdit } from './order-itm-edit';
import { Sale } from './sale';

const as = 'mei';
const [mei] = demoUsers(as);
const { store } = mei;
const tea = store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
const cafe = store.first(members, { fullName: 'Harbour Café' })!;
const abroad = store.first(members, { fullName: 'Lim & Sons Trading' })!;
// Gives this customer dollars as the usual currency, so that choosing the customer is enough to
// change the currency of an order.
store.update(custAttrs, { owner: abroad.userId }, { val4: 'USD' });

/** What the tea costs in the currency of the customer abroad, with its tax. */
const IN_DOLLARS = { curr: 'USD', toCurrRate: 1.282, mnySale: 15.73 };

const find = ({ nativeElement }: { nativeElement: unknown }, selector: string) =>
  (nativeElement as HTMLElement).querySelector<HTMLElement>(selector)!;

/**
 * The selector's answer is queued for one call and must be there before the click.
 */
async function pickCustomer({ fixture, navigation, waitForReplies }: OpenedScreen<Sale>) {
  navigation.modal.mockResolvedValueOnce(abroad);
  find(fixture, 'form-pick').click();
  await waitForReplies();
}

/**
 * Sends the event that the select would send on a choice. It has to bubble to reach listeners
 * further up.
 */
async function chooseDollars({ fixture, waitForReplies }: OpenedScreen<Sale>) {
  const change = new CustomEvent('ionChange', { detail: { value: 'USD' }, bubbles: true });
  find(fixture, 'form-choice[label="Currency"] ion-select').dispatchEvent(change);
  await waitForReplies();
}

async function pickCustomerAndDollars(opened: OpenedScreen<Sale>) {
  await pickCustomer(opened);
  await chooseDollars(opened);
}

/** Opens a new line, and gives what picks the tea there and returns to the order. */
async function openLine({ screen, fixture, navigation, waitForReplies }: OpenedScreen<Sale>) {
  find(fixture, '.with-action ion-button').click();
  await waitForReplies();
  // The push opened nothing, so the editor is created here with the parameters of the latest push
  // and loaded by hand.
  const editor = TestBed.createComponent(OrderItmEdit);
  const line = Object.assign(editor.componentInstance, navigation.push.mock.lastCall![1]);
  await line.load();
  editor.detectChanges();
  // The tea is picked later, so a test can let replies arrive while the line is open. Entering the
  // order again at the end stands for the return from the editor.
  return async () => {
    navigation.modal.mockResolvedValueOnce(tea);
    find(editor, 'ion-item').click();
    await waitForReplies();
    screen.ionViewWillEnter();
  };
}

it.each([
  ['the currency of the customer', 'dead', /updateProdTransCurr/, pickCustomer],
  ['the answer to that', 'unheard', /updateProdTransCurr/, pickCustomer],
  ['the answer to the choice of the customer', 'unheard', /updateProdTransToId/, pickCustomer],
  ['the list of exchange rates', 'dead', /getExchangeRateList/, pickCustomer],
  ['the answer to the choice of the currency', 'unheard', /updateProdTransCurr/, chooseDollars],
  [
    'that answer and the terms of the customer',
    'unheard',
    /updateProdTransCurr|getCustAttr/,
    pickCustomerAndDollars,
  ],
] as const)('sells at the price in dollars though %s got lost', async (...row) => {
  const [, fault, actions, choose] = row;
  // Choosing dollars needs an order that has a customer; the other rows choose the customer
  // themselves.
  const toId = choose === chooseDollars ? cafe.entId : undefined;
  const prodTransId = beginOrder(mei, { transType: TypeParam.PRODTRANS_T_S, toId });
  // Set before the screen opens, so that requests made during opening are hit as well.
  const repair = await breakServer(fault, actions);
  const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
  await choose(opened);
  repair();
  const addTea = await openLine(opened);
  await addTea();
  await opened.waitForReplies();
  // One pack costs 20.17 in the company's own currency, and 20.17 / 1.282 gives 15.73.
  expect(opened.text()).toContain('Total USD 15.73');
  await opened.screen.saveAndClose();
  expect(store.get(orders, prodTransId)).toMatchObject(IN_DOLLARS);
});

it('converts a line that was open when the currency of the customer came', async () => {
  const prodTransId = beginOrder(mei, { transType: TypeParam.PRODTRANS_T_S });
  const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
  // Holds the customer's terms, so the line is opened before the order has changed to dollars.
  const release = await breakServer('slow', /getCustAttr/);
  await pickCustomer(opened);
  const addTea = await openLine(opened);
  release();
  // Now the reading of the order is held instead. The tea is added before the screen can read the
  // order again, and the stored total must still come out in dollars.
  const repair = await breakServer('slow', /getProdTransByAttr/);
  await opened.waitForReplies();
  await addTea();
  repair();
  await opened.screen.saveAndClose();
  expect(store.get(orders, prodTransId)).toMatchObject(IN_DOLLARS);
});

it.each([
  ['of its next customer', pickCustomer],
  ['whose choice got no answer', chooseDollars],
])('opens no line until the order shows the currency %s', async (_, choose) => {
  const toId = choose === chooseDollars ? cafe.entId : undefined;
  const prodTransId = beginOrder(mei, { transType: TypeParam.PRODTRANS_T_S, toId });
  const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
  if (choose === chooseDollars) await breakServer('unheard', /updateProdTransCurr/);
  const repair = await breakServer('slow', /getProdTransByAttr/);
  await choose(opened);
  // The server already has dollars while the screen still waits for the order. A line opened now
  // would start with the former currency and rate.
  expect(store.get(orders, prodTransId)!.curr).toBe('USD');
  find(opened.fixture, '.with-action ion-button').click();
  await opened.waitForReplies();
  expect(opened.navigation.push).not.toHaveBeenCalled();
  repair();
  await opened.waitForReplies();
  // The click from before is carried out once the order has arrived, with no second click, and
  // passes on the new currency and rate.
  expect(opened.navigation.push.mock.lastCall).toMatchObject([
    'OrderItmEdit',
    { prodTrans: { curr: 'USD', toCurrRate: 1.282 } },
  ]);
});

it.each([
  ['"Submit" asks for them again', false],
  ['the user has just returned from an editor', true],
])('submits no prices unseen that got lost twice, when %s', async (_, isReturning) => {
  const prodTransId = beginOrder(mei, { transType: TypeParam.PRODTRANS_T_S, toId: cafe.entId });
  const { prodId, price, salesTaxId: taxId } = tea;
  const prodTransItm = { prodId, price, taxId, qty: 1 };
  mei.do('trans/createProdTransItmForSale', { prodTrans: { prodTransId }, prodTransItm });
  const opened = await open(Sale, { as, params: { prodTransId, isNew: true } });
  const { screen, dialogs, fixture, text } = opened;
  // Without the customer's terms the order gets its currency but not its converted prices.
  const repair = await breakServer('dead', /getCustAttr/);
  await pickCustomer(opened);
  await chooseDollars(opened);
  repair();
  // The currency has changed but the amount hasn't: 20.17 is still the figure from before the
  // conversion to 15.73.
  expect(text()).toContain('Total USD 20.17');
  // Returning from an editor starts a reload of its own. The prices which that brings must not
  // count as seen by the user.
  if (isReturning) screen.ionViewWillEnter();
  await screen.submitAndClose();
  expect(dialogs.alertError).toHaveBeenLastCalledWith('This has been changed in the meantime');
  fixture.detectChanges();
  expect(text()).toContain('Total USD 15.73');
  // Accepted now, since the converted total has been on the page since the first attempt.
  await screen.submitAndClose();
  const submitted = { ...IN_DOLLARS, stat: StatusParam.TRANS_CONFRIM };
  expect(store.get(orders, prodTransId)).toMatchObject(submitted);
});
