/*
 * Drives the order lists and the bookmark list as the demo user mei against a test server. Where a
 * test needs a special order, it first changes the server's tables, then opens the screen and
 * compares its text, its rows and the calls to navigation. The dialogs are mocked, so a test
 * decides what the filter answers.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { orders } from '@server/areas/orders/tables';
import { beginSale } from '@server/testing/orders';
import { breakServer } from '@testing/faults';
import { demoUsers, open, openNamed } from '@testing/open';
import { Sale } from '../form/sale';
import { OrderFavoriteMgt } from './order-favorite-mgt';

it.each([
  ['purchases', 'PurchaseMgt', /^PO-/, 'Nine Hills Coffee Roasters'],
  ['sales', 'SalesMgt', /^SO-/, 'Harbour Café'],
  ['quotations', 'QuotationMgt', /^QU-/, 'Island Airport Lounges'],
  ['distribute purchases', 'RelPurchaseMgt', /^PO-/, 'Kopi Corner'],
] as const)('shows %s under their days', async (_, list, reference, partner) => {
  const { screen, text } = await openNamed(list, { as: 'mei' });
  const { rows = [] } = screen;
  // Comparing the misfits with an empty list makes a failure show the offending rows.
  expect(rows.filter(({ custRef }) => !reference.test(custRef))).toEqual([]);
  // A Set keeps the order of first appearance, so each day must be shown once, in the order of the
  // rows.
  const days = [...new Set(rows.map(({ transDate }) => getDisplayDayFromDB(transDate)))];
  expect(text().match(/\d\d-\d\d-\d{4}/g)).toEqual(days);
  expect(text()).toContain(partner);
});

it('keeps to the days that were searched for, until they are cleared', async () => {
  const { screen, fixture, waitForReplies, navigation } = await openNamed('SalesMgt', {
    as: 'mei',
  });
  const all = screen.rows!;
  const filter = fixture.debugElement.query(By.css('filter-button icon-button'));
  // Queues the answer of the filter dialog before the click that opens it, then waits for the list
  // to settle.
  const choose = async (answer?: object) => {
    navigation.modal.mockResolvedValueOnce(answer);
    filter.triggerEventHandler('click');
    await waitForReplies();
  };
  // The list runs from the newest day to the oldest, so the last loaded row has the earliest day
  // so far. With that as toDate, the first row found must be of that very day.
  const { transDate } = all.at(-1)!;
  await choose({ frDate: '', toDate: transDate });
  const days = () => screen.rows!.map((row) => row.transDate);
  expect(days()[0]).toBe(transDate);
  // The next page has to keep to the range as well.
  await screen.loader.more();
  expect(days().every((day) => day <= transDate)).toBe(true);

  const found = screen.rows;
  // This dialog writes into the filter that it was given and then answers nothing. The next
  // opening must still get the former range, which shows that the list hands out a copy.
  navigation.modal.mockImplementationOnce(async (_, { filter }) => {
    filter.toDate = 'typed, but dismissed';
  });
  filter.triggerEventHandler('click');
  await choose(undefined);
  // The very same array means that a dismissed dialog didn't load the list again.
  expect(screen.rows).toBe(found);
  expect(navigation.modal).toHaveBeenLastCalledWith('OrderFilter', {
    filter: { frDate: '', toDate: transDate },
  });
  await choose({ frDate: '', toDate: '' });
  expect(screen.rows).toEqual(all);
});

it('begins another sale on "+" once the form of the first has deleted it, though "+" got no answer', async () => {
  const [mei] = demoUsers('mei');
  const { fixture, navigation, waitForReplies } = await openNamed('SalesMgt', { as: 'mei' });
  const add = async () => {
    fixture.debugElement.query(By.css('add-button')).triggerEventHandler('click');
    await waitForReplies();
  };
  // The server creates the sale but its answer is lost, so the id is looked up in the table below.
  const repair = await breakServer('unheard', /createDefaultProdTrans/);
  await add();
  repair();
  const { prodTransId } = mei.latest(orders);
  const form = TestBed.createComponent(Sale);
  await TestBed.inject(ProdTransService).deleteProdTransListByStat(prodTransId);
  form.destroy();
  await add();
  const opened = navigation.push.mock.lastCall![1] as { prodTransId: number };
  // A greater id proves that a new sale was opened and not the deleted one.
  expect(opened.prodTransId).toBeGreaterThan(prodTransId);
});

it('shows the amount of a draft in the currency of the company until another is chosen', async () => {
  const [mei] = demoUsers('mei');
  // The draft sets no curr, so SGD has to come from the company. The far day puts it at the top of
  // the list.
  const draft = { custRef: 'SO-NEW', transDate: '2099-01-01', mnySale: 7 };
  mei.store.update(orders, beginSale(mei), draft);
  const list = await openNamed('SalesMgt', { as: 'mei' });
  expect(list.text()).toContain('SO-NEW SGD 7.00');
});

it('shows a rejected sale as rejected in its list and among the bookmarks', async () => {
  const [mei] = demoUsers('mei');
  const customer = beginSale(mei);
  // A rejected sale keeps the confirmed stat, and only statAudit tells of the rejection.
  const { TRANS_CONFRIM: stat, COMMON_UNACTIVE: statAudit } = StatusParam;
  const sale = { custRef: 'SO-X', transDate: '2099-01-01', curr: 'SGD', mnySale: 100, mnyInv: 40 };
  mei.store.update(orders, customer, { ...sale, stat, statAudit });
  const favorite = { customer, type: TypeParam.FAVORITE_T_SALES, title: 'SO-X' };
  mei.do('favorite/createOrderFavorite', { favorite });

  const list = await openNamed('SalesMgt', { as: 'mei' });
  // The pending invoice is what remains of the sale: 100 less 40 gives 60.00.
  expect(list.text()).toContain(
    'SO-X SGD 100.00 Rejected Confirm Pending Received Pending Invoice: 60.00',
  );
  expect(list.posted('trans/getSaleProdTransList')[0]).toMatchObject({
    'prodTrans.ordering': ' prodTrans.transDate DESC ',
    'prodTrans.size': '10',
    'prodTrans.custRef': '',
  });

  const { screen, text, waitForReplies, fixture, navigation } = await open(OrderFavoriteMgt, {
    as: 'mei',
  });
  expect(text()).toContain('Sales SO-X Confirm Rejected');
  fixture.debugElement.query(By.css('ion-item')).triggerEventHandler('click');
  expect(navigation.push).toHaveBeenCalledWith('OrderDetail', { prodTransId: customer });
  mei.store.update(orders, customer, { mnyInv: 0 });
  mei.do('trans/cancelProdTransList', { prodTransIdList: customer });
  await screen.load();
  await waitForReplies();
  // The lookahead fails if the cancelled sale shows a second Cancel or is still marked as
  // Rejected.
  expect(text()).toMatch(/Sales SO-X Cancel(?! Cancel| Rejected)/);
  // Delete is the only option of a row, hence index 0.
  await screen.options[0].run(screen.rows![0]);
  await waitForReplies();
  expect(text()).not.toContain('SO-X');
});
