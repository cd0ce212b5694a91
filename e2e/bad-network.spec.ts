/*
 * Plays what a slow, broken or silent network does to forms, and compares the outcome with the
 * server's records. Each walk first prepares its data straight through the server's own functions,
 * under a partner name of its own where it needs to find a row. It then disturbs the requests of a
 * single page: it delays them, drops their answers or never answers. That comes only after the
 * form is open, because opening it needs the network too. The records opened beside the page
 * aren't affected, so they can play a colleague and tell what was really stored.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { pickOrders } from '@server/areas/deliveries/tables';
import { invoices } from '@server/areas/invoices/tables';
import { orders } from '@server/areas/orders/tables';
import { funds } from '@server/areas/payroll/tables';
import { prods } from '@server/areas/products/tables';
import { monthEnd } from '@server/store/days';
import { submitDelivery } from '@server/testing/deliveries';
import { submitOrder } from '@server/testing/orders';
import { addPartner, bill } from '@server/testing/payments';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start({ transitions: false });

/** Makes each answer take 1.5 s from now on. */
async function slowDown(page: Page): Promise<void> {
  // The delay is set through the DevTools protocol of Chromium, for this page only. A throughput
  // of -1 means no limit, so only the waiting time grows.
  const network = await page.context().newCDPSession(page);
  await network.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 1500,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
}

/** Presses a button. The server does what it asks, but its answer gets lost, of which the user is told. */
async function pressUnheard(page: Page, button: string, action: string): Promise<void> {
  const { press, answer, expectClosed } = stepsOn(page);
  // The request is really carried out before its answer is thrown away. The handler serves one
  // request, so pressing the button again gets through.
  await page.route(`**/${action}.action*`, (route) => route.fetch().then(() => route.abort()), {
    times: 1,
  });
  await press(button);
  await page.locator('ion-alert').getByText('Request timeout').waitFor();
  await answer('OK');
  await expectClosed('ion-alert');
}

it('submits a sale with the terms of the customer who was chosen last', async () => {
  const mei = openRecords(app, 'mei');
  // The two customers differ in their terms, 14 and 45 days. An order for the second with 14 days
  // would show that it was submitted with what had been loaded for the first.
  addPartner(mei, { num4: 14 }, 'Former Ltd');
  const toId = addPartner(mei, { num4: 45 });
  const page = await app.signIn('mei');
  const { press, pick, scanItem, expectScreen, expectClosed } = stepsOn(page);
  await press('Create');
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(page.locator('sale form-pick'));
  await pick('Former Ltd');
  await scanItem('2900000000018', 'Jasmine Tea, 500 g');
  await press('Done');
  await expectScreen('sale', '20.17');

  // The network turns slow only now, so that "Submit" is pressed while the change of the customer
  // is still on its way.
  await slowDown(page);
  await tap(page.locator('sale form-pick'));
  await pick('Amber Works');
  await press('Submit');
  await expectClosed('sale');
  // Gives requests that are still running the time to arrive, two in a row at 1.5 s each. One that
  // came late and changed the order again would be seen below.
  await page.waitForTimeout(3000);
  const { transType, termDays, stat, ...order } = mei.latest(orders);
  assert.equal(transType, TypeParam.PRODTRANS_T_S);
  assert.deepEqual([order.toId, termDays, stat], [toId, 45, StatusParam.TRANS_CONFRIM]);
});

it('takes a payment once, though its answer got lost and the remark was changed', async () => {
  const siti = openRecords(app, 'siti');
  // Of the 100 billed, 40 are paid, which leaves 60.00. Taken twice, the payment would leave
  // 20.00.
  const { invId } = bill(siti, { toId: addPartner(siti, {}, 'Birch & Co') }, 100);
  const page = await app.signIn('siti');
  const { front, press, expectScreen, expectClosed, answer } = stepsOn(page);
  await tap(page.getByText('Income', { exact: true }));
  await tap(front.getByText('Birch & Co').first());
  await press('Payment Receiving');
  await typeInto(front.getByLabel('Amount'), '40');
  await pressUnheard(page, 'Done', 'payInvByMnyTrans');
  // With another remark the second request is no longer a copy of the first. It must still count
  // as the same payment, and the user is told that the first version is the one that was saved.
  await typeInto(front.getByLabel('Remark'), 'By cheque');
  await press('Done');
  await page.getByText('What you sent first is saved').waitFor();
  await answer('OK');
  await expectClosed('inv-payment');
  await expectScreen('inv-detail', '60.00');
  assert.equal(siti.store.get(invoices, invId)!.amtRcvd, 40);
});

it('stores the wages of a fund that were typed last', async () => {
  const mei = openRecords(app, 'mei');
  const page = await app.signIn('mei');
  const { front, enter, fill, press, pick, expectScreen, expectClosed } = stepsOn(page);
  await enter('Funds', 'fund-mgt', 'Arun Pillai');
  await press('Add');
  await fill({ 'Fund Date': monthEnd(today(), -5).slice(0, 7) });
  await tap(front.locator('form-pick'));
  await pick('Priya Menon');
  await expectScreen('fund-create', 'Priya Menon');
  // The first of these two may take longer than the second.
  const hold = (route: Route) => setTimeout(() => void route.continue(), 3000);
  // Only the first request is held for 3 s, the one with 5000. The one with 5500 isn't held, so
  // without an order kept between them the older value would arrive last and win.
  await page.route('**/saveDefaultFund.action*', hold, { times: 1 });
  await fill({ 'Ordinary Wages': '5000' });
  // Leaving the field makes the form send its value, before the second one is typed.
  await page.keyboard.press('Tab');
  await fill({ 'Ordinary Wages': '5500' });
  await press('Save');
  await expectClosed('fund-create');
  // Waits longer than the 3 s of the hold, so that a late 5000 would have been stored before the
  // check.
  await page.waitForTimeout(4000);
  assert.equal(mei.latest(funds).mnyOrd, 5500);
});

it('leaves a picking that a colleague has finished, and undoes nothing', async () => {
  const mei = openRecords(app, 'mei');
  const { prodId } = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  const toId = addPartner(mei, {}, 'Cedar House');
  const head = { transType: TypeParam.PRODTRANS_T_S, toId };
  submitDelivery(mei, submitOrder(mei, head, [{ prodId, qty: 2, price: 5 }]));
  const page = await app.signIn('mei');
  const { front, press, answer, expectScreen, expectClosed } = stepsOn(page);
  await tap(page.getByText('Sales', { exact: true }));
  await tap(front.getByText('Cedar House').first());
  await press('Picking');
  await answer('Main Warehouse');
  await expectScreen('do-picking', 'Picking Qty.: 2');
  // Opening the picking on the page has just created this record, so it is the latest.
  const { pickTransId } = mei.latest(pickOrders);
  // Finishes the picking past the page, which goes on showing it as open. "Cancel" is then pressed
  // on a state that no longer holds.
  mei.do('pick/donePickTransList', { pickTransIdList: pickTransId });

  await slowDown(page);
  await press('Cancel');
  await answer('Yes');
  await expectClosed('do-picking');
  // Cancelling must leave the colleague's result as it is: still picked, neither deleted nor set
  // back.
  assert.equal(mei.store.get(pickOrders, pickTransId)!.stat, StatusParam.PICKTRANS_PICKED);
});

/** From now on no answer comes. */
const silence = (page: Page) => page.route('**/*.action*', () => undefined);

/** Taps "Cancel", and waits as long as a user does. */
async function leave(page: Page, form: string): Promise<void> {
  const { press, answer } = stepsOn(page);
  await press('Cancel');
  await answer('Yes');
  // The limit is shorter than the 15 s that a page otherwise allows, so the form has to give up
  // waiting by itself within 8 s.
  await page.locator(form).waitFor({ state: 'detached', timeout: 8000 });
  // Leaving isn't enough: the user must also learn that the server gave no answer.
  await page.locator('ion-alert').getByText('has not answered').waitFor();
}

it('leaves a delivery with a typed quantity within seconds though the server is silent', async () => {
  const mei = openRecords(app, 'mei');
  mei.setApprover(TypeParam.AUDITREL_T_SALES_DO, openRecords(app, 'wei'));
  const { prodId } = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  const head = { transType: TypeParam.PRODTRANS_T_S, toId: addPartner(mei, {}, 'Egret House') };
  submitDelivery(mei, submitOrder(mei, head, [{ prodId, qty: 5, price: 5 }]));
  const page = await app.signIn('mei');
  const { front, row, chooseOption, expectScreen } = stepsOn(page);
  await tap(page.getByText('DO', { exact: true }));
  await chooseOption(row('Egret House'), 'Edit');
  await expectScreen('do-with-inv', 'Jasmine Tea');
  // The silence begins before the typing, so that nothing the changed quantity sends is answered
  // either.
  await silence(page);
  await typeInto(front.getByLabel('Delivery Qty.').first(), '3');
  await leave(page, 'do-with-inv');
});

it('leaves a changed order within seconds though the server is silent', async () => {
  const mei = openRecords(app, 'mei');
  mei.setApprover(TypeParam.AUDITREL_T_SALES, openRecords(app, 'wei'));
  const toId = addPartner(mei, {}, 'Dove & Co');
  // Two lines are needed, since one gets deleted and the order must still have something in it.
  const lines = ['Jasmine Tea, 500 g', 'Afternoon Tea Hamper'].map((name) => ({
    prodId: mei.store.first(prods, { name })!.prodId,
    qty: 2,
    price: 5,
  }));
  submitOrder(mei, { transType: TypeParam.PRODTRANS_T_S, toId }, lines);
  const page = await app.signIn('mei');
  const { front, row, choose, chooseOption, expectScreen } = stepsOn(page);
  await tap(page.getByText('Sales', { exact: true }));
  await chooseOption(row('Dove & Co'), 'Edit');
  await expectScreen('sale', 'Afternoon Tea Hamper');
  await chooseOption(row('Jasmine Tea'), 'Delete');
  // The deletion has to be finished before the silence. Otherwise it would be the request that
  // hangs, and not the change of the currency.
  await front.getByText('Jasmine Tea').waitFor({ state: 'detached' });
  await silence(page);
  await choose('Currency', 'USD');
  // The new currency needs the server, so this request runs out first. Its alert covers the form
  // and has to be answered before "Cancel" can be reached.
  await page.locator('ion-alert').getByText('Request timeout').waitFor();
  await stepsOn(page).answer('OK');
  await leave(page, 'sale');
});
