import { Type } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { areas } from '@server/areas';
import { ents } from '@server/areas/company/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { warehouses } from '@server/areas/stock/tables';
import { Dispatcher } from '@server/channel/dispatcher';
import { DemoUser } from '@server/demo/demo-user';
import { transfAddrs } from '@server/documents/tables';
import { open, startServer } from '@testing/open';
import { OrderBillEdit } from './order-bill-edit';
import { OrderItmEdit } from './order-itm-edit';
import { OrderPage } from './order-page';
import { Purchase } from './purchase';
import { Quotation } from './quotation';
import { RelPurchase } from './rel-purchase';
import { Sale } from './sale';
import { SaleToRel } from './sale-to-rel';

const { PRODTRANS_T_S, PRODTRANS_T_S_REL, PRODTRANS_T_Q } = TypeParam;
const { PRODTRANS_T_P, PRODTRANS_T_P_REL, AMOUNT_T_IN_TAX } = TypeParam;
const { TRANS_CONFRIM, TRANS_DELETE, TRANS_PO } = StatusParam;

const as = 'mei';

/** A user who calls the server directly. */
async function writer(name = as): Promise<DemoUser> {
  const store = await startServer();
  return new DemoUser(new Dispatcher({ store, areas, send: () => undefined }), store, name);
}

async function prod(name = 'Jasmine Tea, 500 g') {
  return (await writer()).store.first(prods, { name })!;
}

async function draft(order: Partial<ProdTrans>, ...lines: Partial<ProdTransItm>[]) {
  const user = await writer();
  const prodTrans = user.do('trans/createDefaultProdTrans', { prodTrans: order }) as ProdTrans;
  const { prodId, salesTaxId: taxId, price } = await prod();
  for (const line of lines) {
    const prodTransItm = { prodId, taxId, price, qty: 1, ...line };
    user.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  }
  return prodTrans.prodTransId!;
}

async function sale(...lines: Partial<ProdTransItm>[]) {
  const { entId: toId } = (await writer()).store.first(members, { fullName: 'Harbour Café' })!;
  return draft({ transType: PRODTRANS_T_S, toId }, ...lines);
}

it('deletes a cancelled draft only if it was made for this visit', async () => {
  const prodTransId = await sale({});
  const old = await open(Sale, { as, params: { prodTransId } });
  old.screen.record!.custRef = 'Never mind';
  await old.screen.cancel();
  expect(old.navigation.close).toHaveBeenCalled();
  expect(old.store.get(orders, prodTransId)).toMatchObject({ stat: TRANS_PO });
  expect(old.store.get(orders, prodTransId)!.custRef).not.toBe('Never mind');

  const { screen, dialogs, store } = await open(Sale, { as, params: { prodTransId, isNew: true } });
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
  (used.fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('line-list ion-item-option')!
    .click();
  await used.waitForReplies();
  used.dialogs.confirm.mockResolvedValueOnce(false);
  await Promise.all([used.screen.back(), used.screen.back()]);
  expect(used.dialogs.confirm).toHaveBeenCalledOnce();
  expect(used.store.get(orders, prodTransId)!.stat).toBe(TRANS_PO);

  const { screen, dialogs, store } = await open(Sale, { as, params });
  await screen.back();
  expect(dialogs.confirm).not.toHaveBeenCalled();
  expect(store.get(orders, prodTransId)!.stat).toBe(TRANS_DELETE);
});

it.each<[string, Type<OrderPage>, number, string, 'frId' | 'toId']>([
  ['a sale', Sale, PRODTRANS_T_S, 'Lim & Sons Trading', 'toId'],
  ['a quotation', Quotation, PRODTRANS_T_Q, 'Lim & Sons Trading', 'toId'],
  ['a purchase', Purchase, PRODTRANS_T_P, 'Lim & Sons Trading', 'frId'],
  ['a sale to a relation', SaleToRel, PRODTRANS_T_S_REL, 'Kopi Corner', 'toId'],
  ['a distribute purchase', RelPurchase, PRODTRANS_T_P_REL, '上海春风贸易', 'frId'],
])(
  'enters the other company of %s on its side, and submits it',
  async (_, type, kind, name, side) => {
    const { store } = await writer();
    const { entId, userId } = store.first(members, { fullName: name }) ?? {
      ...store.everywhere.first(ents, { name })!,
      userId: undefined,
    };
    // A related company sells what is in its own catalogue.
    const isRelated = kind === PRODTRANS_T_P_REL;
    const order = { transType: kind, frId: isRelated ? entId : undefined };
    const line = isRelated ? { prodId: store.of(entId!).first(prods, {})!.prodId } : {};
    const prodTransId = await draft(order, line);
    const { screen, fixture, navigation, waitForReplies, text } = await open(type, {
      as,
      params: { prodTransId },
    });
    navigation.modal.mockResolvedValue({ entId, fullName: name, userId });
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('.party')!.click();
    await waitForReplies();
    expect(text()).toContain(name);
    await screen.done();
    expect(store.get(orders, prodTransId)).toMatchObject({ [side]: entId, stat: TRANS_CONFRIM });
  },
);

it('keeps what was typed while a line is edited, and shows what the line brings', async () => {
  const prodTransId = await sale({ qty: 20 });
  const { screen, fixture, navigation, waitForReplies, text } = await open(Sale, {
    as,
    params: { prodTransId },
  });
  Object.assign(screen.record!, { custRef: 'PO 4711', rmk: 'Before 8 am' });
  navigation.modal.mockImplementation(async () => {
    const user = await writer();
    const { prodTransItmId } = user.store.first(orderLines, { prodTransId })!;
    user.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty: 30 } });
  });
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('line-list ion-item')!.click();
  await waitForReplies();
  expect(screen.record).toMatchObject({ custRef: 'PO 4711', rmk: 'Before 8 am' });
  expect(text()).toMatch(/Subtotal 555\.00 Tax Total 49\.95 Total 604\.95/);
});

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
  Object.assign(first.screen.record!, { curr: 'USD', toCurrRate: 1.3 });
  const selects = (first.fixture.nativeElement as HTMLElement).querySelectorAll('ion-select');
  const change = new CustomEvent('ionChange', { detail: { value: warehouseId } });
  [...selects].at(-1)!.dispatchEvent(change);
  await first.screen.save();

  const { screen } = await open(Purchase, { as, params: { prodTransId } });
  expect(screen.record).toMatchObject({ curr: 'USD', toCurrRate: 1.3 });
  await screen.save();
  expect(store.first(transfAddrs, { transfId: prodTransId, warehouseId })).toBeDefined();
});

describe('a line', () => {
  const line = async (order: Partial<ProdTrans>, params: Partial<OrderItmEdit>) => {
    const prodTransId = await sale();
    const user = await writer();
    user.do('trans/updateProdTransCurr', { prodTrans: { prodTransId, ...order } });
    const prodTrans = user.do('trans/getProdTransByAttr', {
      prodTrans: { prodTransId },
    }) as ProdTrans;
    const opened = await open(OrderItmEdit, { as, params: { prodTrans, ...params } });
    return { ...opened, lines: () => opened.store.find(orderLines, { prodTransId }) };
  };

  it('takes a picked product once', async () => {
    const { screen, waitForReplies, lines } = await line({}, { prod: await prod() });
    expect(lines()).toMatchObject([{ qty: 1, price: 18.5, prodName: 'Jasmine Tea, 500 g' }]);
    screen.record!.qty = 12;
    screen.ionViewWillEnter();
    await waitForReplies();
    await screen.save();
    expect(lines()).toMatchObject([{ qty: 12, price: 18.5 }]);
  });

  it('has its price in the currency of the order', async () => {
    const { lines } = await line({ curr: 'USD', toCurrRate: 1.25 }, { prod: await prod() });
    expect(lines()).toMatchObject([{ price: 14.8, price1: 14.8 }]);
  });

  it("finds a distributor's barcode in the catalogue of the supplier", async () => {
    const { owner: frId } = await writer();
    const { barcode } = await prod();
    vi.spyOn(BarcodeScanner.prototype, 'scan').mockResolvedValueOnce(barcode);
    const prodTrans = (await writer('siti')).do('trans/createDefaultProdTrans', {
      prodTrans: { transType: PRODTRANS_T_P_REL, frId },
    }) as ProdTrans;
    const { screen } = await open(OrderItmEdit, { as: 'siti', params: { prodTrans, scan: true } });
    expect(screen.record).toMatchObject({ prodName: 'Jasmine Tea, 500 g', qty: 1 });
  });
});

it.each([
  ['', 'Harbour Café'],
  ['Harbour Holdings', 'Harbour Holdings'],
])('bills the customer unless the order names another company: "%s"', async (company, shown) => {
  const prodTrans = (await startServer()).get(orders, await sale())!;
  const transBillAddr = Object.assign(new TransfAddr(), { company });
  const { screen } = await open(OrderBillEdit, { as, params: { prodTrans, transBillAddr } });
  expect(screen.record!.company).toBe(shown);
});
