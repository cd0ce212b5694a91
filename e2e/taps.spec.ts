/*
 * Checks what touches and keys do when they come fast or land where the screen has just changed.
 * Many of the touches go to raw coordinates, because the shared tap helper waits a second before
 * it repeats a spot and would hide the case. The helpers at the end measure a spot on one screen,
 * bring a line of another under it and touch there twice. What must not have happened is then read
 * from the switches or the store.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Locator } from 'playwright-core';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { deliveries } from '@server/areas/deliveries/tables';
import { prods } from '@server/areas/products/tables';
import { submitDelivery } from '@server/testing/deliveries';
import { submitOrder } from '@server/testing/orders';
import { addPartner } from '@server/testing/payments';
import { waitUntilStill } from './accessibility';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('ignores a second tap on an option, and lets taps through the toast', async () => {
  const page = await app.signIn('mei');
  const { front, openTab, chooseOption, expectClosed } = stepsOn(page);
  await openTab('Setting');
  await tap(page.getByText('Product Setup'));
  const row = front.locator('row-options').nth(1);
  // Disabling the row first makes its next sheet offer Enable.
  await chooseOption(row, 'Disable');
  await expectClosed('ion-action-sheet');
  // The toast of this first change must be gone, or the wait for a toast further down could be met
  // by it.
  await expectClosed('ion-toast');

  await row.getByRole('button', { name: 'Options' }).press('Enter');
  const enable = page.locator('ion-action-sheet').getByRole('button', { name: 'Enable' });
  await enable.waitFor();
  await waitUntilStill(page);
  const { x, y } = (await enable.boundingBox())!;
  // The box gives the top left corner, so this point lies a little inside the button.
  await page.touchscreen.tap(x + 40, y + 20);
  await expectClosed('ion-action-sheet');
  // The sheet has gone, so the same point now meets whatever lay beneath it.
  await page.touchscreen.tap(x + 40, y + 20);

  await page.locator('ion-toast').getByText('Update successfully').waitFor();
  const field = (await page.getByRole('searchbox').boundingBox())!;
  // The field is touched while the toast is up. The toast still standing and the field having the
  // focus show together that the touch went through.
  await page.touchscreen.tap(field.x + field.width / 2, field.y + field.height / 2);
  await page.locator('ion-toast').waitFor();
  await page.locator('prod-mgt input:focus').waitFor();
});

it('turns no switch by a second tap on the line that opened its screen', async () => {
  const page = await app.signIn('mei');
  const { front, press, openTab, expectScreen } = stepsOn(page);
  await openTab('Setting');
  const entry = front.getByText('Module Setup');
  await tap(entry);
  await expectScreen('module-cust', 'Order and Payment Approvals');
  const toggles = front.getByRole('switch');
  const before = await toggles.evaluateAll(areOn);
  // The spot is measured while the switches are on the screen, and used after going back to the
  // line that opens them.
  const spot = await middleOf(toggles.nth(2));
  await press('Back');
  await tapTwice(entry, spot, page.locator('module-cust ion-toggle').first());
  assert.deepEqual(await toggles.evaluateAll(areOn), before);
});

it('delivers nothing by a second tap on the order that it opened', async () => {
  const mei = openRecords(app, 'mei');
  const { prodId } = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  // The order and its delivery are written through the server's helpers, so the test on the screen
  // can begin at the picking.
  const head = { transType: TypeParam.PRODTRANS_T_S, toId: addPartner(mei, {}, 'Cedar House') };
  const { prodTransfId } = submitDelivery(
    mei,
    submitOrder(mei, head, [{ prodId, qty: 2, price: 5 }]),
  );
  const page = await app.signIn('mei');
  const { front, press, answer, expectScreen } = stepsOn(page);
  await tap(page.getByText('Sales', { exact: true }));
  const order = front.getByText('Cedar House');
  await tap(order);
  await press('Picking');
  await answer('Main Warehouse');
  await expectScreen('do-picking', 'Picking Qty.: 2');
  await press('Done');
  const button = front.getByRole('button', { name: 'Delivery', exact: true });
  await button.waitFor();
  // Done has left the order picked and offering Delivery. This is the spot that a careless second
  // touch would hit.
  const spot = await middleOf(button);
  await press('Back');
  await tapTwice(order, spot, button);
  // The status is read from the store: had the second touch delivered the order, it would no
  // longer be the picked one.
  const { stat } = mei.store.get(deliveries, prodTransfId)!;
  assert.equal(stat, StatusParam.PRODTRANSF_PICKED);
});

it('reads a comma as the decimal point, unless it parts off thousands', async () => {
  const page = await app.signIn('mei');
  const { front, press, scanItem, expectScreen } = stepsOn(page);
  await press('Create');
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(page.locator('sale form-pick'));
  await tap(page.getByText('Harbour Café'));
  await scanItem('2900000000018', 'Jasmine Tea, 500 g');
  const qty = front.getByLabel('Qty.');
  const read: string[] = [];
  // Two commas can only part off thousands. In 0,125 three digits follow the comma as well, but a
  // number of thousands doesn't begin with 0, so it is a decimal.
  for (const text of ['1,234,567', '0,125', '2,5']) {
    await tap(qty);
    // A hand needs longer than the field, which selects its number after each tap.
    await page.waitForTimeout(50);
    await page.keyboard.type(text);
    read.push(await qty.inputValue());
  }
  assert.deepEqual(read, ['1234567', '0.125', '2.5']);
  await press('Done');
  // The last quantity counts. The sign-in test has 403.30 for 20 of the same product, or 20.165
  // each, and 2.5 of them make 50.4125, shown as 50.41.
  await expectScreen('sale', '50.41');
});

it('types into the field that was tapped, although the caret stood in the text of another', async () => {
  const page = await app.signIn('mei');
  const { front, press, expectScreen } = stepsOn(page);
  await press('Customer');
  await press('Add');
  await expectScreen('cust-create', 'FirstName');
  const typed = { FirstName: 'Ann', Email: 'ann@example.com', Tel: '6555 0101', Fax: '6555 0102' };
  for (const [label, text] of Object.entries(typed)) {
    const { x, y, width, height } = (await front.getByLabel(label).boundingBox())!;
    // The typing helper would wait for the focus of this very field. A bare touch leaves it to the
    // page where the keys go.
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.locator('input:focus').waitFor();
    await page.keyboard.type(text);
    // Leaves the caret inside the text, before its last character, which is the state that the
    // next touch has to cope with.
    await page.keyboard.press('ArrowLeft');
  }
  // Compared once all are typed, so a text that went into an earlier field shows up too.
  for (const [label, text] of Object.entries(typed))
    assert.equal(await front.getByLabel(label).inputValue(), text);
});

async function middleOf(target: Locator): Promise<{ x: number; y: number }> {
  // A box measured during a transition would give a place that the element soon leaves.
  await waitUntilStill(target.page());
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Scrolls a line to a spot, as far as it goes, and taps there again once the line has opened what comes next. */
async function tapTwice(line: Locator, spot: { x: number; y: number }, next: Locator) {
  const page = line.page();
  await line.waitFor();
  // Positive when the line stands below the spot: a line at 500 and a spot at 300 give 200, and
  // scrolling down by that much lifts the line to 300.
  const shift = (await middleOf(line)).y - spot.y;
  await stepsOn(page)
    .front.locator('ion-content')
    .evaluate((content, by) => (content as HTMLIonContentElement).scrollByPoint(0, by, 0), shift);
  // Lets a second pass since the caller's last tap, so that the first touch here isn't itself
  // taken for a repeated one.
  await page.waitForTimeout(1000);
  // The list may end before the full distance is scrolled, so the line is measured again and
  // touched at the height it has reached.
  const { y } = await middleOf(line);
  await page.touchscreen.tap(spot.x, y);
  await next.waitFor();
  await waitUntilStill(page);
  await page.touchscreen.tap(spot.x, y);
  // Gives an unwanted effect time to happen before the caller looks for it.
  await page.waitForTimeout(500);
}

/** Runs in the page. */
function areOn(toggles: Element[]): boolean[] {
  // An element without the attribute counts as off.
  return toggles.map((toggle) => toggle.getAttribute('aria-checked') === 'true');
}
