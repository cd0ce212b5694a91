/*
 * Writes one sales order by touch and checks the accessibility of the screens on the way. It works
 * with raw taps and keys where the timing or the focus is what matters.
 */
import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('writes a sales order, which a second tap on Done does not submit and Back leaves after a question', async () => {
  const page = await app.signIn('mei');
  const { press, answer, scanItem } = stepsOn(page);
  await tap(page.getByRole('button', { name: 'Create' }).first());
  await page.locator('biz-action-popover').waitFor();
  await checkAccessibility(page);
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(page.locator('sale form-pick'));
  await page.getByText('Harbour Café').waitFor();
  await checkAccessibility(page);
  await tap(page.getByText('Harbour Café'));

  await scanItem('2900000000018', 'Jasmine Tea, 500 g');
  await checkAccessibility(page);
  // Typed at once, it replaces the number that stands there.
  const qty = (await page.getByLabel('Qty.').boundingBox())!;
  // The field isn't cleared first, so the tap itself has to select the old number; otherwise the
  // digits would be added to it.
  await page.touchscreen.tap(qty.x + qty.width / 2, qty.y + qty.height / 2);
  await page.keyboard.type('20');
  // Measured once, before the first tap, as the bar may be gone afterwards. Both taps hit the same
  // point, 700 ms apart, so the second lands on whatever has taken the button's place.
  const { x, y, width } = (await page.locator('save-bar ion-button').boundingBox())!;
  for (const pause of [700, 0]) {
    await page.touchscreen.tap(x + width - 40, y + 20);
    await page.waitForTimeout(pause);
  }
  // The draft with its total still stands, so the second tap hasn't submitted it.
  await page.locator('draft-bar').getByText('403.30').waitFor();
  await checkAccessibility(page);

  await page.evaluate(() => history.back());
  await page.getByText('Do you want to cancel?').waitFor();
  await checkAccessibility(page);
  // 'No' keeps the order, which the next step submits.
  await answer('No');
  await press('Submit');
  await page.getByText('Submitted').waitFor();
});
