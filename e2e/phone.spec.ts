/*
 * Walks through the app on a phone, with a NativeSide installed in the browser, in one test whose
 * steps build on each other. Signing in fills its secrets, the first reload must reach the
 * Business tab without another sign-in, and a reload with isOnline off must end in a message
 * instead of an endless wait.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import settings from '../src/settings.json';
import { App } from './app';
import { NativeSide } from './native';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('remembers the account, shows what is typed above the keyboard, and gives up on a silent server', async () => {
  const native = new NativeSide();
  const page = await app.phone(async (context) => {
    await native.install(context);
    // Only requests to another origin take the native way.
    const APP_ACTION_SG = `${app.address.replace('localhost', '127.0.0.1')}/`;
    const json = { ...settings, APP_ACTION_SG, REQUEST_TIMEOUT: 5000 };
    await context.route('**/settings.json', (route) => route.fulfill({ json }));
  });
  const menu = page.getByRole('tab', { name: 'Business' });
  await app.signInOn(page, 'mei');
  await menu.waitFor();
  assert.deepEqual([...native.secrets.values()], ['demo']);
  assert.ok(![...native.preferences.values()].includes('demo'));

  await page.reload();
  await menu.waitFor();

  await tap(page.getByRole('button', { name: 'Create', exact: true }).first());
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(stepsOn(page).front.getByLabel('Memo'));
  // The keyboard makes the page smaller, so that the form's buttons move up.
  await page.setViewportSize({ width: 390, height: 508 });
  // Polls until the point 10 pixels inside the lower left corner of the focused field belongs to
  // that field. A field below the shrunken page or under another element fails this, since
  // elementFromPoint then finds nothing or something else.
  await page.waitForFunction(() => {
    const { left, bottom } = document.activeElement!.getBoundingClientRect();
    return document.elementFromPoint(left + 10, bottom - 10) === document.activeElement;
  });

  native.isOnline = false;
  await page.reload();
  await page.getByText('Request timeout').waitFor();
});
