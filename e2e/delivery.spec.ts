/*
 * One page signed in as mei goes through both halves of the stock flow on a freshly started app. A
 * purchase of 120 is received and placed on a shelf, then part of a sale is picked and delivered.
 * The halves share the page, so the receiving screens are closed with Back before the sale is
 * opened from the start screen.
 */
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it('receives a purchase into a space, and picks and delivers part of a sale', async () => {
  const page = await app.signIn('mei');
  const { front, press, choose, expectScreen, answer } = stepsOn(page);

  await tap(page.getByText('Receipts', { exact: true }));
  await expectScreen('do-mgt', 'Received');
  await tap(front.locator('ion-item', { hasText: 'Confirm' }));
  await expectScreen('do-detail', 'Receiving');
  await press('Receiving');
  await expectScreen('do-receiving', 'Pending Receiving Qty.: 120');
  await press('Receiving');
  await typeInto(page.getByLabel('Expired Date'), '2031-05-01');
  await expectScreen('do-receiving-itm-add', 'Arabica');
  await press('Done');
  // The received line has no storage space yet, so none of its 120 counts as stored. Choosing
  // Shelf 3 moves this figure from 0 to 120.
  await expectScreen('do-receiving', 'Storage Qty.: 0');
  await press('Select storage');
  await expectScreen('do-receiving-itm-edit', 'Shelf');
  await choose('Storage Space', 'Shelf 3');
  await press('Done');
  await expectScreen('do-receiving', 'Storage Qty.: 120');
  await press('Done');
  await expectScreen('do-detail', 'Received');
  await press('Back');
  await expectScreen('do-mgt', 'Received');
  await press('Back');

  await tap(page.getByText('Sales', { exact: true }));
  await tap(page.locator('order-list ion-item', { hasText: 'Pinewood School' }).first());
  await expectScreen('order-detail', 'Create DO');
  await press('Create DO');
  const quantity = page.getByLabel('Delivery Qty.').first();
  await tap(quantity);
  await page.keyboard.type('400');
  // More than was ordered is brought down to that.
  const input = await quantity.elementHandle();
  // What is typed into an input is not part of the page's text, so the wait reads the field's
  // value until 400 has become 40.
  await page.waitForFunction((field) => (field as HTMLInputElement).value === '40', input);
  await quantity.blur();
  // Delivering 25 of the 40 leaves 15 open, which is why the order ends as Partial Delivered.
  await typeInto(quantity, '25');
  await expectScreen('do-with-inv', 'Pending Delivery Qty.: 40');
  await press('Done');
  await expectScreen('order-detail', 'Picking');
  await press('Picking');
  await answer('Main Warehouse');
  await expectScreen('do-picking', 'Picking Qty.: 25');
  await press('Done');
  await expectScreen('order-detail', 'DO-');
  await press('Delivery');
  await expectScreen('order-detail', 'Partial Delivered');
});
