/*
 * Sells at the counter as a cashier does, with scans typed by keyboard, and reads the receipts
 * that open. The first walk follows a table's order and a QR payment through to the day's sales
 * and the ledger, the second measures quick scans, and the third delays and refuses a payment. The
 * day's totals in the first walk are fixed numbers, so it has to run before the others, of which
 * the third takes cash too. The code of a product comes from the store, so it fits the demo data.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { cents } from '@app/core/entity/money';
import { Account } from '@server/areas/ledger/account';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { balanceOf, checkBooks } from '@server/testing/books';
import { App } from './app';
import { openAtCounter } from './counter';
import { openRecords } from './records';
import { tap } from './steps';

const app = await App.start({ transitions: false });
const { store } = openRecords(app, 'siti');
const { barcode: laksa } = store.first(prods, { name: 'Laksa' })!;

/** Types a code into the box that asks for it, as a hand scanner does. */
async function handScan(page: Page, code: string): Promise<void> {
  // Keys go to whatever has the focus. Typed before the box has it, the first characters of the
  // code would be lost.
  await page.locator('ion-alert input:focus').waitFor();
  await page.keyboard.type(code);
  await page.keyboard.press('Enter');
  await page.locator('ion-alert').waitFor({ state: 'detached' });
}

it("takes a table's order in cash and another by QR code, and shows both in the day's sales", async () => {
  const money = () => [Account.CASH, Account.BANK].map((account) => balanceOf(store, account));
  // The accounts may hold money already, so the walk compares the growth of each and not its
  // balance.
  const before = money();
  const { page, front, row, press, enter, choose, download, expectScreen } = await openAtCounter(
    app,
    'New Order',
  );
  await expectScreen('pos-order', 'After Discount');
  await press('Select');
  await expectScreen('order-table', 'Persons');
  await press('7');
  await press('Done');
  await expectScreen('pos-order', 'Scan Item');
  await press('Add Item');
  await enter('Product', 'prod-selector', 'Chicken Rice');
  await enter('Chicken Rice', 'order-itm-edit', 'Chicken Rice');
  await press('Done');
  await expectScreen('pos-order', 'Chicken Rice');
  await press('Scan Item');
  await handScan(page, laksa);
  await expectScreen('pos-order', 'Laksa');
  await press('Hold');

  await expectScreen('pos-home', 'New Order');
  // The held order is found again by its table and must still have both dishes before the member
  // and the voucher are added.
  await press('Hold Order');
  await tap(row('Table: 7'));
  await expectScreen('pos-order', 'Laksa');
  await tap(front.getByText('Is Customer?'));
  await press('Scan');
  await handScan(page, store.first(members, { fullName: 'Aisha Rahim' })!.userCode);
  await tap(front.getByRole('switch', { name: 'Redeem Point' }));
  await press('Scan Voucher');
  await handScan(page, 'GIFT5');
  // Voucher and points take 5.00 and 3.00 off, so the order came to 17.29 before them. The tax of
  // 0.77 is contained in the 9.29 and not added to it.
  await expectScreen('pos-order', 'Gift voucher', 'Cash 9.29');
  const receipt = await download('Cash 9.29');
  assert.match(
    receipt,
    /Voucher -5.00\s+Redeem Point -3.00\s+Tax Included in Amount 0.77\s+Amount 9.29/,
  );

  await expectScreen('pos-home', 'New Order');
  await press('New Order');
  await press('Scan Item');
  await handScan(page, laksa);
  await expectScreen('pos-order', 'Laksa');
  await press('Payment');
  await expectScreen('pos-payment', 'SGD 9.70');
  await choose('Pay Mode', 'Alipay');
  // Decoding fails for a picture that is broken, so this checks more than that an image element
  // exists. It also makes sure that the charge exists before it is paid.
  await front.locator('img').evaluate((image: HTMLImageElement) => image.decode());
  await app.payLatestCharge();
  assert.match(await download('Checking Payment'), /Alipay/);

  await expectScreen('pos-home', 'New Order');
  // Coming back after two sales must not have piled up a second home screen.
  assert.equal(await page.locator('pos-home').count(), 1);
  await press('Today Sales');
  // The totals include earlier sales of the day: 31.97 less this walk's 9.29 leaves 22.68 in cash,
  // and 26.70 less 9.70 leaves 17.00 by Alipay.
  await expectScreen('pos-today-sales', 'Cash(31.97)', 'Alipay(26.70)');
  assert.deepEqual(
    money().map((amount, at) => cents(amount - before[at])),
    [9.29, 9.7],
  );
  checkBooks(store);
});

it('loses none of ten scans in a row', async (test) => {
  const { page, front, press, expectScreen } = await openAtCounter(app, 'New Order');
  await expectScreen('pos-order', 'After Discount');
  const delays: number[] = [];
  for (let lines = 1; lines <= 10; lines++) {
    await press('Scan Item');
    const input = page.locator('ion-alert input:focus');
    await input.waitFor();
    await page.keyboard.type(laksa);
    // The time is taken inside the page, so the way between the test and the browser isn't part of
    // it.
    delays.push(
      await input.evaluate(async (field, count) => {
        const start = performance.now();
        field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
        // Looks once per frame until the list has as many rows as there were scans. A lost scan
        // would keep this loop from ending.
        do await new Promise(requestAnimationFrame);
        while (document.querySelectorAll('line-list row-options').length < count);
        return Math.round(performance.now() - start);
      }, lines),
    );
  }
  // Ten times the 9.70 of a single dish would be 97.00. The extra cent shows that the total isn't
  // a sum of rounded prices.
  await expectScreen('pos-order', 'Cash 97.01');
  assert.equal(await front.locator('line-list row-options').count(), 10);
  // The times are only reported. No limit is set on them, so a slow machine doesn't fail the walk.
  test.diagnostic(`ms from a scan to its line: ${delays.join(' ')}`);
});

it('shows the receipt of a payment that took long, and leaves no tab after a refused one', async () => {
  const { page, press, answer, download, expectScreen } = await openAtCounter(app, 'New Order');
  await press('Scan Item');
  await handScan(page, laksa);
  await expectScreen('pos-order', 'Cash 9.70');
  const payment = '**/paySaleProdTransForPOSByCash.action*';
  // The refusal is made up here and never reaches the server, so nothing is sold. It serves one
  // request, and the later payment goes through.
  const refuse = (route: Route) => route.fulfill({ json: { code: '1', data: 'Busy' } });
  await page.route(payment, refuse, { times: 1 });
  await press('Cash 9.70');
  await page.locator('ion-alert').getByText('Busy').waitFor();
  // Only the page of the app itself may be left. A tab opened for the receipt has to be closed
  // again.
  assert.equal(page.context().pages().length, 1);
  await answer('OK');

  // The headless browser blocks no pop-ups. Others open none when the last click is some seconds old.
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => (navigator.userActivation.isActive ? open() : null);
  });
  // After 6 s the browser no longer counts the tap as recent, so the replaced function would
  // return null. The tab must therefore be opened at the tap and not when the answer comes.
  const delay = (route: Route) => setTimeout(() => void route.continue(), 6000);
  await page.route(payment, delay, { times: 1 });
  assert.match(await download('Cash 9.70'), /Laksa/);
});
