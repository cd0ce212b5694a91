/*
 * These tests work the app through the keyboard and check where the focus goes. The first signs
 * in, writes an order and deletes a line of it, and the second follows the focus into a screen and
 * back. Controls are reached by pressing Tab until they have the focus, so one that Tab cannot
 * reach fails the test even if a tap would work.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Locator } from 'playwright-core';
import { checkAccessibility, waitUntilStill } from './accessibility';
import { App } from './app';

const app = await App.start();

async function tabTo(control: Locator): Promise<void> {
  const page = control.page();
  await control.waitFor();
  await waitUntilStill(page);
  // The focus is looked at before each Tab, so a control that already has it gets no key press.
  // The limit of 60 turns an unreachable control into a failure with its name instead of an
  // endless loop.
  for (let tabs = 0; !(await control.evaluate((element) => element.matches(':focus'))); tabs++) {
    assert.ok(tabs < 60, `Tab does not reach ${control}`);
    await page.keyboard.press('Tab');
  }
}

async function activate(control: Locator): Promise<void> {
  await tabTo(control);
  await control.page().keyboard.press('Enter');
}

it('signs in once, writes an order and deletes a line by keyboard alone', async () => {
  const page = await app.phone();
  // Screens that were left can stay in the page beneath the one in front, so the last match is
  // taken.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  const typeInto = async (label: string, text: string) => {
    // Nothing here moves the focus. The field must have it already, from the app itself or from
    // tabTo.
    await page.getByLabel(label).and(page.locator('input:focus')).waitFor();
    await waitUntilStill(page);
    // Selects the old content so that the text replaces it. The line break at the end presses
    // Enter.
    await page.keyboard.press('ControlOrMeta+A');
    await page.keyboard.type(`${text}\n`);
  };
  let signIns = 0;
  // Has to be registered before the sign-in, as earlier requests would not be counted. A matching
  // address adds 1, another adds 0.
  page.on('request', (request) => (signIns += Number(request.url().includes('userLogin'))));
  await page.getByLabel('Username').waitFor();
  await checkAccessibility(page);
  await page.getByLabel('Username').focus();
  await page.keyboard.type('mei');
  await page.keyboard.press('Tab');
  // Enter is pressed twice in a row, yet only one sign-in request may go out, which is checked
  // below.
  await page.keyboard.type('demo\n\n');

  await activate(page.getByRole('tab', { name: 'Setting' }));
  await page.getByText('Sign Out').waitFor();
  assert.equal(signIns, 1);
  await activate(page.getByRole('tab', { name: 'Business' }));
  await activate(page.getByRole('button', { name: 'Create' }).first());
  await activate(button('Sale'));
  await activate(button('Customer'));
  await activate(button('Harbour Café'));

  await activate(button(/^Pay Mode/));
  await page.getByRole('radio').first().waitFor();
  await checkAccessibility(page);
  await page.keyboard.press('Escape');
  await activate(button(/^Customer Harbour Café/));
  await page.getByRole('dialog', { name: 'Customer List' }).waitFor();
  await waitUntilStill(page);
  await page.keyboard.press('Escape');

  for (const [barcode, quantity] of [
    ['2900000000438', '3'],
    ['2900000000018', '20'],
  ]) {
    // The editor of the round before must be gone, or its buttons could be taken for those of the
    // order.
    await page.locator('ion-modal, order-itm-edit').waitFor({ state: 'detached' });
    await activate(button('Add Item'));
    await activate(button('Scan'));
    // Safari says of neither key that it only ends the writing of a Chinese word.
    for (const key of ['Enter', 'Escape']) {
      // Key code 229 marks a key press that an input method is handling. The scan box must stay
      // open and submit nothing, or the barcode could not be typed next.
      await page.getByRole('textbox').dispatchEvent('keydown', { key, keyCode: 229 });
    }
    await typeInto('Barcode', barcode);
    await page.getByText('Save successfully').last().waitFor();
    await tabTo(page.getByLabel('Qty.'));
    await typeInto('Qty.', quantity);
    await activate(button('Done'));
  }
  const unwanted = page.locator('line-list row-options', { hasText: 'Afternoon Tea Hamper' });
  await page.locator('line-list').getByText('Jasmine Tea').waitFor();
  await activate(unwanted.getByRole('button', { name: 'Options' }));
  await activate(page.locator('ion-action-sheet').getByRole('button', { name: 'Delete' }));
  await unwanted.waitFor({ state: 'detached' });
  // The total of the tea alone, which shows that the deleted hamper no longer counts.
  await page.locator('draft-bar').getByText('403.30').waitFor();
  await activate(button('Submit'));
  await page.getByText('Submitted').waitFor();
});

it('puts the focus on the title of a screen that opens, and back on the row that opened it', async () => {
  const page = await app.signIn('mei');
  // Matches only an element that is both the control and the one in focus, so it waits for the
  // focus to arrive.
  const expectFocus = (control: Locator) => control.and(page.locator(':focus')).waitFor();
  const title = (name: string) => page.getByRole('heading', { name, exact: true, level: 1 });
  // A locator is looked up anew at each use, so it can be written before the list is open and
  // serves again after Back.
  const row = page.getByRole('button', { name: /^SO-/ }).first();
  await activate(page.getByRole('button', { name: 'Sales', exact: true }));
  await expectFocus(title('Sales List'));
  assert.equal(await page.title(), 'Sales List');
  await activate(row);
  await expectFocus(title('Sales Detail'));
  await activate(page.getByRole('button', { name: 'Back' }).last());
  await expectFocus(row);
  assert.equal(await page.title(), 'Sales List');
});
