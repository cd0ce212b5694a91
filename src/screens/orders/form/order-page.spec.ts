/*
 * Checks the order screens by running them against a server and store set up inside the test. A
 * test first puts an order into the store through direct server calls, then opens a screen on it
 * and drives that by clicks, change events or the screen's own methods. What is expected is read
 * from the rendered text, the mocked dialogs and navigation, the posted requests and, above all,
 * the stored rows. This works because the calls that start the server within one test reach the
 * same data, so a direct call can also play a colleague who changes an order while its screen is
 * open. Such steps must keep their order: what is stored before opening is what the screen reads
 * first, and what is stored after it is what the screen has to cope with.
 */
import { TestBed } from '@angular/core/testing';
import { Type } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { areas } from '@server/areas';
import { ents } from '@server/areas/company/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { contacts, custAttrs, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { terms } from '@server/areas/settings/tables';
import { warehouses } from '@server/areas/stock/tables';
import { Dispatcher } from '@server/channel/dispatcher';
import { DemoUser } from '@server/demo/demo-user';
import { transfAddrs } from '@server/documents/tables';
import { addProduct } from '@server/testing/products';
import { breakServer } from '@testing/faults';
import { open, openNamed, OpenedScreen, startServer } from '@testing/open';
import { OrderItmEdit } from './order-itm-edit';
import { OrderRmk } from './order-rmk';
import { PricedOrderPage } from './priced-order-page';
import { Purchase } from './purchase';
import { Quotation } from './quotation';
import { RelPurchase } from './rel-purchase';
import { Sale } from './sale';
import { SaleToRel } from './sale-to-rel';

/**
 * TRANS_PO is the state in which the helpers below leave an order, and TRANS_CONFRIM the one it
 * has after submitting.
 */
const { PRODTRANS_T_S, PRODTRANS_T_S_REL, PRODTRANS_T_Q } = TypeParam;
const { PRODTRANS_T_P, PRODTRANS_T_P_REL, AMOUNT_T_IN_TAX } = TypeParam;
const { TRANS_CONFRIM, TRANS_DELETE, TRANS_PO } = StatusParam;

/**
 * The default for direct calls is also the user of most screens here, so a "colleague" in these
 * tests is often the same user in a second session.
 */
const as = 'mei';

/** A user who calls the server directly. */
async function writer(name = as): Promise<DemoUser> {
  const store = await startServer();
  // Whatever the dispatcher sends out is dropped, so a direct caller sees the result of a call in
  // its return value or in the store.
  return new DemoUser(new Dispatcher({ store, areas, send: () => undefined }), store, name);
}

/**
 * The default product has a list price of 18.50, on which the amounts expected further down are
 * based.
 */
async function prod(name = 'Jasmine Tea, 500 g') {
  return (await writer()).store.first(prods, { name })!;
}

/**
 * Stores an order with one line for each object given and answers its id. The order comes first
 * because its lines are created with the order that the server returned. The lines of purchases go
 * through the same call as those of sales.
 */
async function draft(order: Partial<ProdTrans>, ...lines: Partial<ProdTransItm>[]) {
  const user = await writer();
  const prodTrans = user.do('trans/createDefaultProdTrans', { prodTrans: order }) as ProdTrans;
  const { prodId, salesTaxId: taxId, price } = await prod();
  for (const line of lines) {
    // The spread comes last so that a test can replace any default. An empty object therefore
    // gives one tea at 18.50, and { price: 4.35, qty: 0.5 } changes just those two.
    const prodTransItm = { prodId, taxId, price, qty: 1, ...line };
    user.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  }
  return prodTrans.prodTransId!;
}

/**
 * Without arguments the order has no lines, while sale({}) gives it one line of defaults. The
 * customer matters to several tests: its orders start with 30 days to pay and offer an address in
 * Harbourfront Walk.
 */
async function sale(...lines: Partial<ProdTransItm>[]) {
  const { entId: toId } = (await writer()).store.first(members, { fullName: 'Harbour Café' })!;
  return draft({ transType: PRODTRANS_T_S, toId }, ...lines);
}

/**
 * Clicks the first element that matches and waits until the replies are in, so that a test can
 * look at the result at once. A selector without a match throws here instead of letting the test
 * go on.
 */
async function tap({ fixture, waitForReplies }: OpenedScreen<unknown>, selector: string) {
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>(selector)!.click();
  await waitForReplies();
}

/**
 * Sends the change event that ion-select raises after a choice, so no popover has to be opened.
 * The value goes to the form as it is, which means that it need not be one of the options on
 * display.
 */
async function choose(
  { fixture, waitForReplies }: OpenedScreen<unknown>,
  label: string,
  value: unknown,
) {
  (fixture.nativeElement as HTMLElement)
    .querySelector(`form-choice[label="${label}"] ion-select`)!
    .dispatchEvent(new CustomEvent('ionChange', { detail: { value }, bubbles: true }));
  await waitForReplies();
}

it('deletes a cancelled draft only if it was made for this visit', async () => {
  const prodTransId = await sale({});
  const old = await open(Sale, { as, params: { prodTransId } });
  // Typed but not saved, which shows below that cancelling an older order drops the input and
  // leaves the order itself alone.
  old.screen.record!.order.custRef = 'Never mind';
  await old.screen.cancel();
  expect(old.navigation.close).toHaveBeenCalled();
  expect(old.store.get(orders, prodTransId)).toMatchObject({ stat: TRANS_PO });
  expect(old.store.get(orders, prodTransId)!.custRef).not.toBe('Never mind');

  const { screen, dialogs, store } = await open(Sale, { as, params: { prodTransId, isNew: true } });
  // Just the first question is refused. The order has to survive that, and the second cancel is
  // what deletes it.
  dialogs.confirm.mockResolvedValueOnce(false);
  await screen.cancel();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);
  await screen.cancel();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_DELETE);
});

it('lets Back delete a new draft without a question, unless something was put into it', async () => {
  const prodTransId = await sale({});
  const params = { prodTransId, isNew: true };
  const used = await open(Sale, { as, params });
  // This tap counts as putting something into the order, although no field was typed. It needs the
  // line from sale({}), since an order without lines has no such option.
  await tap(used, 'line-list ion-item-option');
  used.dialogs.confirm.mockResolvedValueOnce(false);
  // Two calls at once stand for a double press. The second must join the question that is already
  // open, as the single refusal covers one question and the count below allows no other.
  await Promise.all([used.screen.back(), used.screen.back()]);
  expect(used.dialogs.confirm).toHaveBeenCalledOnce();
  expect(used.store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);

  // The order is still a draft after the refusal. A fresh visit in which nothing is touched
  // deletes it without asking.
  const { screen, dialogs, store } = await open(Sale, { as, params });
  await screen.back();
  expect(dialogs.confirm).not.toHaveBeenCalled();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_DELETE);
});

// Half of 4.35 is 2.175, which rounds to 2.18. Tax at 9% is then taken from the rounded amount:
// 0.1962 gives 0.20, and the sum is 2.38. Adding the tax before rounding would give 2.37075 and
// thus 2.37, a cent away from the sum of the figures shown.
it('shows the same cents in a lone row as in the totals', async () => {
  const prodTransId = await sale({ price: 4.35, qty: 0.5 });
  const { text } = await open(Sale, { as, params: { prodTransId } });
  expect(text()).toMatch(/= 2\.18 .*: 0\.20 2\.38 .*Subtotal 2\.18 Tax Total 0\.20 Total 2\.38/);
});

it('keeps the currency that a colleague has chosen when it stores the location of a new order', async () => {
  const prodTransId = await sale({});
  const mine = await open(Sale, { as, params: { prodTransId, isNew: true } });
  // The second screen changes the currency after the first one has read the order, so the first
  // still holds the old value when it saves.
  await choose(await mine.openBeside(), 'Currency', 'USD');
  await choose(mine, 'Location', 0);
  // Proves that the first screen did save. Without this the currency would also survive if
  // choosing a location stored nothing.
  expect(mine.posted('trans/saveProdTransAllData')).toHaveLength(1);
  expect(mine.store.get(orders, prodTransId)!.curr).toBe('USD');
});

it('lets Back ask about a choice only if that is not stored yet', async () => {
  const opened = await open(Sale, { as, params: { prodTransId: await sale({}) } });
  // On an order that is not new, a currency is stored as soon as it is chosen, so there is nothing
  // left to ask about.
  await choose(opened, 'Currency', 'USD');
  expect(opened.screen.record!.order.curr).toBe('USD');
  await opened.screen.back();
  expect(opened.dialogs.confirm).not.toHaveBeenCalled();

  const next = await opened.openBeside();
  // The location of an existing order waits for a save. The currency chosen after it is stored at
  // once, and that must not make the form forget the location that is still pending.
  await choose(next, 'Location', 0);
  await choose(next, 'Currency', 'SGD');
  await next.screen.back();
  expect(next.dialogs.confirm).toHaveBeenCalledOnce();
});

// The own company takes one side of an order and the picked one the other: toId where it buys from
// us, frId where it sells to us.
it.each<[string, Type<PricedOrderPage>, number, string, 'frId' | 'toId']>([
  ['a sale', Sale, PRODTRANS_T_S, 'Lim & Sons Trading', 'toId'],
  ['a quotation', Quotation, PRODTRANS_T_Q, 'Lim & Sons Trading', 'toId'],
  ['a purchase', Purchase, PRODTRANS_T_P, 'Lim & Sons Trading', 'frId'],
  ['a sale to a relation', SaleToRel, PRODTRANS_T_S_REL, 'Kopi Corner', 'toId'],
  ['a distribute purchase', RelPurchase, PRODTRANS_T_P_REL, '上海春风贸易', 'frId'],
])(
  'enters the other company of %s on its side, and submits it',
  async (_, type, kind, name, side) => {
    const { store } = await writer();
    // A company that is not among the user's members is looked up across the companies on the
    // server. It has no member account there, hence the undefined userId.
    const { entId, userId } = store.first(members, { fullName: name }) ?? {
      ...store.everywhere.first(ents, { name })!,
      userId: undefined,
    };
    // A related company sells what is in its own catalogue.
    const isRelated = kind === PRODTRANS_T_P_REL;
    // The supplier has to be on the order from the start here, because the line below is taken
    // from that supplier's catalogue. The other kinds get their company by the pick alone.
    const order = { transType: kind, frId: isRelated ? entId : undefined };
    const line = isRelated ? { prodId: store.of(entId!).first(prods, {})!.prodId } : {};
    const prodTransId = await draft(order, line);
    const opened = await open(type, { as, params: { prodTransId } });
    // The modal is answered by the mock, so it must be set before the tap that opens it.
    opened.navigation.modal.mockResolvedValue({ entId, name, fullName: name, userId });
    await tap(opened, 'form-pick');
    expect(opened.text()).toContain(name);
    await opened.screen.submitAndClose();
    expect(store.get(orders, prodTransId)).toMatchObject({ [side]: entId, stat: TRANS_CONFRIM });
  },
);

it('lets a quotation expire after the terms of the customer that is picked', async () => {
  const { store } = await writer();
  const customer = store.first(members, { fullName: 'Harbour Café' })!;
  // The 30 days are set directly on the customer. They yield the due date below: 15 January plus
  // 30 days is 14 February.
  store.update(custAttrs, { owner: customer.userId }, { num4: 30 });
  const prodTransId = await draft({ transType: PRODTRANS_T_Q });
  const opened = await open(Quotation, { as, params: { prodTransId } });
  // Tried before a customer is picked, this ends in the alert and leaves the form usable for the
  // rest of the test.
  await tap(opened, '.with-action ion-button');
  expect(opened.dialogs.alert).toHaveBeenCalledWith('Please select the customer');

  opened.screen.record!.order.transDate = '2024-01-15';
  opened.navigation.modal.mockResolvedValue(customer);
  await tap(opened, 'form-pick');
  await opened.screen.saveAndClose();
  expect(store.get(orders, prodTransId)).toMatchObject({ dueDate: '2024-02-14' });
});

// The due date is the order date plus the days of the terms: 60 days from 15 January 2024 is 15
// March, as February has 29 days that year, and 14 days is 29 January. With no days both dates are
// the same.
it.each([
  ['those of the next customer', { num1: 2, terms: '60 days' }, 60, '2024-03-15'],
  ['terms that were disabled since', { num1: 2, terms: '14 days' }, 14, '2024-01-29'],
  ['payment on delivery', { num1: 2, terms: 'Cash on delivery' }, 0, '2024-01-15'],
  ['no terms', { num1: 0, terms: '' }, 0, '2024-01-15'],
])('passes on to another customer with %s', async (_, agreed, termDays, dueDate) => {
  const { store } = await writer();
  const { num1, terms: name } = agreed;
  const termsId = store.first(terms, { name })?.termsId ?? 0;
  // The customer still refers to these terms after they are disabled, and their 14 days must go on
  // counting.
  if (termDays === 14) store.update(terms, termsId, { stat: StatusParam.COMMON_UNACTIVE });
  const next = store.first(members, { fullName: 'Lim & Sons Trading' })!;
  // The customer's own currency differs from the order's on purpose: the order stays in SGD when
  // the customer changes.
  const attr = { num1, num2: termsId, num4: 0, val4: 'USD' };
  store.update(custAttrs, { owner: next.userId }, attr);
  const prodTransId = await sale({});
  // Makes sure that the order starts with other terms than any row expects, so that a pick which
  // changes nothing fails.
  expect(store.get(orders, prodTransId)).toMatchObject({ termDays: 30 });
  // The fixed date makes the due dates predictable, and payment type 1 differs from that of each
  // row.
  store.update(orders, prodTransId, { transDate: '2024-01-15', payType: 1 });

  const opened = await open(Sale, { as, params: { prodTransId } });
  opened.navigation.modal.mockResolvedValue(next);
  await tap(opened, 'form-pick');
  const passedOn = { payType: num1, termDays, dueDate, curr: 'SGD' };
  // Checked before saving as well as after it. The pick stores the new terms by itself, and the
  // later save must not put back what the form had read at first.
  expect(store.get(orders, prodTransId)).toMatchObject(passedOn);
  await opened.screen.saveAndClose();
  expect(store.get(orders, prodTransId)).toMatchObject(passedOn);
});

it('offers the addresses of another customer, though those of the first were saved', async () => {
  const { store } = await writer();
  const opened = await open(Sale, { as, params: { prodTransId: await sale(), isNew: true } });
  expect(opened.text()).toContain('Harbourfront Walk');
  // Saves the new order together with the first customer's addresses. Without this step there
  // would be no saved address to compete with those of the next customer.
  await choose(opened, 'Location', 0);
  const other = store.first(members, { fullName: 'Lim & Sons Trading' })!;
  opened.navigation.modal.mockResolvedValue(other);
  await tap(opened, 'form-pick');
  expect(opened.text()).toContain('Pandan Loop');
  expect(opened.text()).not.toContain('Harbourfront Walk');
});

it('runs only a Chinese address together, where the company is Chinese', async () => {
  const chen = await writer('chen');
  const prodTrans = { transType: PRODTRANS_T_S };
  const { prodTransId } = chen.do('trans/createDefaultProdTrans', { prodTrans }) as ProdTrans;
  const place = { region: 'Riau', city: 'Batam', line1: 'Jl. Raya 5' };
  // Stores the address with the given country and opens a new screen on it, so the two results
  // differ by the country alone. The company is Chinese both times, which shows that its own
  // country does not decide the format.
  const shown = async (country: string) => {
    const transBillAddr = { ...place, country };
    chen.do('trans/saveProdTransBillInfo', { prodTrans: { prodTransId }, transBillAddr });
    return (await open(Sale, { as: 'chen', params: { prodTransId } })).text();
  };
  expect(await shown('CN')).toContain('RiauBatamJl. Raya 5');
  expect(await shown('ID')).toMatch(/Riau\s+Batam\s+Jl\. Raya 5/);
});

it('saves the whole form of a new order silently when its location is chosen', async () => {
  const opened = await open(Sale, { as, params: { prodTransId: await sale(), isNew: true } });
  // Spied on after opening, so that the calls counted are those of the service in use by the
  // opened screen.
  const save = vi.spyOn(TestBed.inject(ProdTransService), 'saveProdTransAllData');
  await choose(opened, 'Location', 0);
  // The number is exact: a field that is added to or removed from what the form sends changes it,
  // and this line must follow.
  expect(Object.keys(save.mock.lastCall![0])).toHaveLength(48);
  expect(opened.dialogs.showSuccess).not.toHaveBeenCalled();
  expect(opened.navigation.close).not.toHaveBeenCalled();
});

it('keeps what was typed while the editors are open, and shows what they have saved', async () => {
  const prodTransId = await sale({ qty: 20 });
  const user = await writer();
  const saveBill = (country: string) =>
    user.do('trans/saveProdTransBillInfo', {
      prodTrans: { prodTransId },
      transBillAddr: { country, postalCode: '600001' },
    });
  saveBill('SG');
  const { screen, waitForReplies, text } = await open(Sale, { as, params: { prodTransId } });
  expect(text()).toContain('600001 Singapore');
  // Put into the record without saving, to see whether reading the order again keeps it.
  Object.assign(screen.record!.order, { custRef: 'PO 4711', rmk: 'Before 8 am' });

  const { prodTransItmId } = user.store.first(orderLines, { prodTransId })!;
  user.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty: 30 } });
  saveBill('IN');
  // Coming back from an editor is imitated by calling the Ionic hook directly, which makes the
  // screen read the order again.
  screen.ionViewWillEnter();
  await waitForReplies();
  expect(screen.record!.order).toMatchObject({ custRef: 'PO 4711', rmk: 'Before 8 am' });
  // The quantity has gone from 20 to 30 meanwhile: 30 times 18.50 is 555.00, 9% of that is 49.95,
  // and together they make 604.95.
  expect(text()).toMatch(/Subtotal 555\.00 Tax Total 49\.95 Total 604\.95/);
  expect(text()).toContain('600001 India');
});

it('puts only what was typed on an order that a colleague has changed meanwhile', async () => {
  const prodTransId = await sale({});
  const user = await writer();
  const opened = await open(Sale, { as, params: { prodTransId } });
  // This choice is stored right away and so is no longer a pending change. That is why the
  // colleague's later SGD wins over it, while the remark typed afterwards wins over the
  // colleague's.
  await choose(opened, 'Currency', 'USD');
  user.do('trans/saveProdTransAllData', {
    prodTrans: { prodTransId, custRef: 'PO 4711', rmk: 'Before 8 am', curr: 'SGD' },
    transRmk: { rmk1: 'Pays late' },
    transBillAddr: { contact: 'Ravi Menon' },
  });
  opened.screen.record!.order.rmk = 'After 8 am';
  await opened.screen.saveAndClose();
  const saved = { custRef: 'PO 4711', rmk: 'After 8 am', curr: 'SGD' };
  expect(user.store.get(orders, prodTransId)).toMatchObject(saved);
  // The save sends the remark and address too, so it must carry the colleague's values there and
  // not the older ones the screen had read. The array also limits it to one such request.
  expect(opened.posted('trans/saveProdTransAllData')).toMatchObject([
    { 'transRmk.rmk1': 'Pays late', 'transBillAddr.contact': 'Ravi Menon' },
  ]);
});

// The order starts at 30 days, the pick stores 60, and the user types 30 again. Measured against
// the values read at opening, that looks like no change, so the form has to compare with what the
// pick has stored.
it('keeps terms that were typed back after another customer had changed them', async () => {
  const prodTransId = await sale({});
  const { store } = await writer();
  const next = store.first(members, { fullName: 'Lim & Sons Trading' })!;
  store.update(custAttrs, { owner: next.userId }, { num1: 2, num4: 60 });
  const opened = await open(Sale, { as, params: { prodTransId } });
  opened.navigation.modal.mockResolvedValue(next);
  await tap(opened, 'form-pick');
  expect(opened.screen.record!.order).toMatchObject({ termDays: 60 });
  opened.screen.record!.order.termDays = 30;
  await opened.screen.saveAndClose();
  expect(store.get(orders, prodTransId)).toMatchObject({ termDays: 30 });
});

it('offers the addresses of the customer that a colleague has chosen meanwhile', async () => {
  const prodTransId = await sale({});
  const user = await writer();
  const { entId: toId } = user.store.first(members, { fullName: 'Lim & Sons Trading' })!;
  const opened = await open(Sale, { as, params: { prodTransId } });
  expect(opened.text()).toContain('Harbourfront Walk');
  // The screen keeps showing the first customer's addresses after this. Saving must neither bring
  // back that customer nor write those addresses to the order.
  user.do('trans/updateProdTransToId', { prodTrans: { prodTransId, toId } });
  await opened.screen.saveAndClose();
  expect(user.store.get(orders, prodTransId)).toMatchObject({ toId });
  const addresses = user.store.find(transfAddrs, { transfId: prodTransId });
  // Compares the whole list, so an address left over from the first customer fails the test too.
  expect(addresses.map(({ stName }) => stName)).toEqual(['Pandan Loop']);
});

it('leaves an order with its approver when its form is saved unchanged', async () => {
  const prodTransId = await sale({});
  const user = await writer();
  // With an approver set, submitting leaves the order waiting for approval instead of finishing
  // it.
  user.setApprover(TypeParam.AUDITREL_T_SALES, await writer('wei'));
  const first = await open(Sale, { as, params: { prodTransId } });
  await first.screen.submitAndClose();
  const order = user.store.get(orders, prodTransId);
  expect(order).toMatchObject({ statAudit: StatusParam.COMMON_CREATE });
  const { screen } = await open(Sale, { as, params: { prodTransId } });
  await screen.saveAndClose();
  // The whole row is compared, as a save without changes must not touch the approval state or any
  // other field.
  expect(user.store.get(orders, prodTransId)).toEqual(order);
});

// Two at 10.90 make 21.80, and the total is the same. The line does have a tax, so adding 9% on
// top would show 23.76.
it('adds no tax to prices that include it', async () => {
  const prodTransId = await draft({ transType: PRODTRANS_T_S_REL }, { price: 10.9, qty: 2 });
  const { store } = await writer();
  store.update(orders, prodTransId, { amtType: AMOUNT_T_IN_TAX });
  const { text } = await open(SaleToRel, { as, params: { prodTransId } });
  expect(text()).toMatch(/Subtotal 21\.80 .* Total 21\.80/);
});

it('buys at the typed exchange rate, for the warehouse that was chosen', async () => {
  const prodTransId = await draft({ transType: PRODTRANS_T_P }, {});
  const { store, owner } = await writer();
  const { warehouseId } = store.insert(warehouses, { owner, name: 'Jurong', type: 1, stat: 20 });
  const first = await open(Purchase, { as, params: { prodTransId } });
  Object.assign(first.screen.record!.order, { curr: 'USD', toCurrRate: 1.3 });
  await choose(first, 'Warehouse', warehouseId);
  // The screen reads the order again before anything is saved by hand, which must not cost the
  // typed rate or currency.
  first.screen.ionViewWillEnter();
  await first.waitForReplies();
  await first.screen.saveAndClose();

  const { screen } = await open(Purchase, { as, params: { prodTransId } });
  expect(screen.record!.order).toMatchObject({ curr: 'USD', toCurrRate: 1.3 });
  // A second save without changes, to see that the warehouse is still on the order after being
  // read and written back.
  await screen.saveAndClose();
  expect(store.first(transfAddrs, { transfId: prodTransId, warehouseId })).toBeDefined();
});

describe('a line', () => {
  /** Opens the order's first line, or a new one, and picks the tea. */
  const pickTea = async (prodTransId: number) => {
    const { store } = await writer();
    // A function, so that each call reads the store as it is at that moment and not as it was
    // before the pick.
    const lines = () => store.find(orderLines, { prodTransId });
    const prodTrans = store.get(orders, prodTransId)!;
    // An order without lines gives id 0, which OrderLineForm takes as a new line.
    const params = { prodTrans, prodTransItmId: lines()[0]?.prodTransItmId ?? 0 };
    const opened = await open(OrderItmEdit, { as, params });
    opened.navigation.modal.mockResolvedValue(await prod());
    await tap(opened, '.row-with-button ion-item');
    return { ...opened, lines };
  };

  it('takes a picked product once', async () => {
    const { screen, waitForReplies, lines, dialogs } = await pickTea(await sale());
    // The pick alone has stored the line, before any save by the user.
    expect(lines()).toMatchObject([{ qty: 1, price: 18.5, prodName: 'Jasmine Tea, 500 g' }]);
    expect(dialogs.showSuccess).toHaveBeenCalledExactlyOnceWith('Save successfully');
    screen.record!.qty = 12;
    screen.ionViewWillEnter();
    await waitForReplies();
    await screen.saveAndClose();
    // The array must match in length, so this fails if saving creates a second line instead of
    // updating the one that the pick has stored.
    expect(lines()).toMatchObject([{ qty: 12, price: 18.5 }]);
  });

  it('sells a newly chosen product at its list price, whatever the discount was', async () => {
    // The line starts at 150 instead of 200, which is 25% off. Carrying that over would sell the
    // tea at 13.875, but both prices become 18.50 and the quantity goes back to 1.
    const { lines } = await pickTea(await sale({ price1: 200, price: 150, qty: 4 }));
    expect(lines()).toMatchObject([{ qty: 1, price: 18.5, price1: 18.5 }]);
  });

  it.each([
    ['stays without a product', []],
    ['keeps its product', [{ qty: 4, price: 150 }]],
  ])('%s if the server refuses the one that was picked', async (_, stored) => {
    const prodTransId = await sale(...stored);
    // The pattern covers creating and updating a line and nothing else, so the form can still read
    // the order while the pick is refused.
    const repair = await breakServer('refusing', /(create|update)ProdTransItm/);
    const { screen, lines, dialogs } = await pickTea(prodTransId);
    // Comes before the checks, so that a failing one does not leave the server broken.
    repair();
    expect(dialogs.alertError).toHaveBeenCalledOnce();
    // A line that was not stored counts as having no product and a quantity of 0. The stored line
    // already holds the tea, so there it is the quantity that tells: 4 if the pick was undone, 1
    // if it was not.
    const { prodId = undefined, qty = 0 } = lines()[0] ?? {};
    expect(screen.record).toMatchObject({ prodId, qty });
  });

  it('has its price in the currency of the order', async () => {
    const prodTransId = await sale();
    const prodTrans = { prodTransId, curr: 'USD', toCurrRate: 1.28 };
    (await writer()).do('trans/updateProdTransCurr', { prodTrans });
    // The list price of 18.50 divided by the rate of 1.28 is exactly 14.453125, and it is stored
    // without rounding to cents.
    expect((await pickTea(prodTransId)).lines()).toMatchObject([{ price: 14.453125 }]);
  });

  it("scans a product that took the place of one in the phone's copy, at the second try", async () => {
    const raj = await writer('raj');
    const old = addProduct(raj, { name: 'Old Axle', barcode: '4711' });
    const { entId: toId } = raj.store.first(members, { cust: SystemParam.RS_YES })!;
    const prodTrans = raj.do('trans/createDefaultProdTrans', {
      prodTrans: { transType: PRODTRANS_T_S, toId },
    }) as ProdTrans;
    const opened = await open(OrderItmEdit, { as: 'raj', params: { prodTrans } });
    const copy = TestBed.inject(LocalDataService);
    // The copy must be filled while the old product still exists. Changing the products earlier
    // could put the new one into the copy, and the first scan would then succeed.
    await vi.waitUntil(() => copy.has('prod'), 10_000);
    raj.store.update(prods, old.prodAttrId, { stat: StatusParam.COMMON_DELETE });
    addProduct(raj, { name: 'New Axle', barcode: '4711' });

    vi.spyOn(BarcodeScanner.prototype, 'scan').mockResolvedValue('4711');
    await tap(opened, 'icon-button');
    expect(opened.dialogs.alertError).toHaveBeenCalledExactlyOnceWith('The product was not found');
    // The failed scan is followed by a refresh of the copy. Waiting for the new product in it
    // keeps the second scan from running too early.
    await vi.waitUntil(() => copy.find('prod', { name: 'New Axle' }), 10_000);
    await tap(opened, 'icon-button');
    expect(opened.screen.record!.prodName).toBe('New Axle');
  });

  it("finds a distributor's barcode in the supplier's catalogue, not in its own", async () => {
    const { owner: frId } = await writer();
    const { barcode } = await prod();
    vi.spyOn(BarcodeScanner.prototype, 'scan').mockResolvedValueOnce(barcode);
    const siti = await writer('siti');
    // Takes the barcode off the distributor's own products first, so that the one added next is
    // its single match there and a clear rival to the supplier's tea.
    siti.store.update(prods, { barcode }, { barcode: '' });
    addProduct(siti, { name: 'House Tea', barcode });
    const prodTrans = siti.do('trans/createDefaultProdTrans', {
      prodTrans: { transType: PRODTRANS_T_P_REL, frId },
    }) as ProdTrans;
    await tap(await open(OrderItmEdit, { as: 'siti', params: { prodTrans } }), 'icon-button');
    expect(siti.store.find(orderLines, { prodTransId: prodTrans.prodTransId })).toMatchObject([
      { prodName: 'Jasmine Tea, 500 g', qty: 1 },
    ]);
  });
});

describe('the bill information', () => {
  // Stores the address through the server before opening, so the screen shows what it reads from
  // there and not what the test hands it.
  const openBill = async (transBillAddr: Partial<TransfAddr>) => {
    const prodTrans = (await startServer()).get(orders, await sale())!;
    (await writer()).do('trans/saveProdTransBillInfo', { prodTrans, transBillAddr });
    return openNamed('OrderBillEdit', { as, params: { prodTrans } });
  };

  it.each([
    ['', 'Harbour Café'],
    ['Harbour Holdings', 'Harbour Holdings'],
  ])('names the customer unless the order names another company: "%s"', async (company, shown) => {
    expect((await openBill({ company })).screen.record!.company).toBe(shown);
  });

  it('is filled from a contact that has an address, and stored by Done', async () => {
    const opened = await openBill({ contact: 'Nobody' });
    const { screen, store, dialogs } = opened;
    const owner = screen.prodTrans.toId;
    // Answers the selection dialog with the contact's id as a string. The answer must be set
    // before the tap that opens the dialog.
    const pick = async ({ contactId }: { contactId: number }) => {
      dialogs.select.mockResolvedValueOnce(String(contactId));
      await tap(opened, '.with-action ion-button');
    };
    // A contact without an address leaves the form as it was.
    await pick(store.insert(contacts, { owner, name: 'Without an address' }));
    expect(screen.record!.contact).toBe('Nobody');

    const contact = store.find(contacts, { owner }).find(({ addrId }) => addrId)!;
    await pick(contact);
    const { prodTransId: transfId } = screen.prodTrans;
    // The pick has filled the form but not the store, which keeps the old contact until the form
    // is saved.
    expect(store.first(transfAddrs, { transfId })).toMatchObject({ contact: 'Nobody' });
    await screen.saveAndClose();
    const stored = { contact: contact.name, country: 'SG' };
    expect(store.first(transfAddrs, { transfId })).toMatchObject(stored);
  });

  it("offers nobody's contacts until a customer is chosen", async () => {
    // Built by hand and not stored, with 0 as the customer. Looking up contacts by that owner must
    // not even open the dialog.
    const prodTrans = Object.assign(new ProdTrans(), { transType: PRODTRANS_T_S, toId: 0 });
    const opened = await openNamed('OrderBillEdit', { as, params: { prodTrans } });
    await tap(opened, '.with-action ion-button');
    expect(opened.dialogs.select).not.toHaveBeenCalled();
  });
});

it('stores a shipping address with its postal fields, and reads it again', async () => {
  const prodTrans = (await startServer()).get(orders, await sale())!;
  const address = { contact: 'Night porter', stName: 'Keppel Road', levl: '03', country: 'SG' };
  const { screen, posted } = await openNamed('OrderShippingEdit', { as, params: { prodTrans } });
  Object.assign(screen.record!, address);
  await screen.saveAndClose();
  // The fields travel under the prefix of the shipping address. The level is a string, so its
  // leading zero is kept.
  expect(posted('trans/saveProdTransShippingInfo')).toMatchObject([
    { 'transShippingAddr.stName': 'Keppel Road', 'transShippingAddr.levl': '03' },
  ]);

  // Opens a second screen, so that the values come from the server and not from the record filled
  // above.
  const again = await openNamed('OrderShippingEdit', { as, params: { prodTrans } });
  expect(again.screen.record).toMatchObject(address);
});

// Taps the first and the last note, which the pattern expects as two parts with one comma between
// them. The screen is opened without an owner, so the remark is handed back on closing and no
// request to create one is sent.
it("joins the company's notes to a remark, and stores none that has no owner", async () => {
  const opened = await open(OrderRmk, { as: 'siti' });
  await tap(opened, '.notes ion-button');
  await tap(opened, '.notes ion-button:last-child');
  await opened.screen.saveAndClose();
  expect(opened.navigation.close).toHaveBeenCalledWith(
    expect.objectContaining({ rmk1: expect.stringMatching(/^[^,]+,[^,]+$/) }),
  );
  expect(opened.posted('rmk/createRmk')).toEqual([]);
});
