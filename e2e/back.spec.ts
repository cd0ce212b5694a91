/*
 * Checks what Back and a repeated tap do to the screens, on one app with a new sign-in for each
 * walk. Back is pressed through the page's own history, as a browser's button does, or through the
 * app's button. The walks cover a stack of screens, a form with typed text, a request that is
 * still running and a form that has just been saved.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it("leaves one screen at a time with the browser's Back", async () => {
  const page = await app.signIn('mei');
  const { openTab } = stepsOn(page);
  // The match is exact because "Product" is also the beginning of "Product List".
  const heading = (text: string) => page.locator('ion-title').getByText(text, { exact: true });
  await openTab('Setting');
  // Two taps open one screen.
  await page.getByText('Product Setup').dblclick();
  await tap(page.locator('record-list ion-item').first());
  await page.getByText('Brand', { exact: true }).dblclick();
  await heading('Brand').waitFor();
  await checkAccessibility(page);

  // The modal first, then what stands on the tab's own stack.
  for (const front of ['Brand', 'Product', 'Product List']) {
    await page.evaluate(() => history.back());
    // One Back must be enough for each heading. Had a double tap opened two screens, the second
    // would still show the same heading and this wait would run out.
    await heading(front).waitFor({ state: 'hidden' });
    await checkAccessibility(page);
  }
  await heading('Setting').waitFor();
});

it('asks before Back drops what was typed, only then, and once', async () => {
  const page = await app.signIn('mei');
  const { openTab, press, answer, expectClosed } = stepsOn(page);
  const back = () => page.evaluate(() => history.back());
  const form = page.locator('prod-create');
  await openTab('Setting');
  await tap(page.getByText('Product Setup'));
  const openForm = () => tap(page.locator('record-list ion-item').first());

  await openForm();
  // The field is only touched, not changed, so Back has to leave without a question.
  await tap(form.getByLabel('SKU'));
  await press('Back');
  await form.waitFor({ state: 'detached' });

  await openForm();
  await typeInto(form.getByLabel('SKU'), 'Typed');
  await press('Back');
  await answer('No');
  await expectClosed('ion-alert');
  assert.equal(await form.getByLabel('SKU').inputValue(), 'Typed');
  await back();
  await answer('Yes');
  await expectClosed('ion-alert');
  // Back comes once more right after the "Yes", when the form may still be closing. It must not
  // bring up a second question.
  await back();
  await form.waitFor({ state: 'detached' });
  assert.equal(await page.locator('ion-alert').count(), 0);
});

it('stays in the app when Back is pressed again while a request runs', async () => {
  const page = await app.signIn('mei');
  // A handler that neither answers nor continues leaves the request open, which keeps the popover
  // waiting for as long as the walk lasts.
  await page.route('**/createDefaultProdTrans.action*', () => undefined);
  await tap(page.getByRole('button', { name: 'Create', exact: true }).first());
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  for (let press = 0; press < 2; press++) {
    await page.evaluate(() => history.back());
    await page.waitForTimeout(300);
  }
  assert.equal(await page.locator('biz-action-popover').count(), 1);
});

it('saves once, and leaves only the form, when Save is tapped twice', async () => {
  const page = await app.signIn('mei');
  const { openTab, press, fill } = stepsOn(page);
  await openTab('Setting');
  await tap(page.getByText('Terms Setting'));
  await press('Add');
  await fill({ Name: 'Twice', Days: '1' });
  // The place of the button is measured while the form stands still. The second click goes to that
  // point whatever is there by then, whereas a click on the locator would wait for a button that
  // is leaving.
  const { x, y, width } = (await page.locator('terms-create save-bar ion-button').boundingBox())!;
  const pressSave = () => page.mouse.click(x + width / 2, y + 10);
  // Listening starts before the click, so that a quick answer isn't missed.
  await Promise.all([page.waitForResponse(/createTerms/), pressSave()]);
  await pressSave();
  const saved = page.locator('terms-mgt').getByText('Twice');
  // Counting doesn't wait, so the list must show the first entry before the count can tell one
  // from two.
  await saved.first().waitFor();
  assert.equal(await saved.count(), 1);
});
