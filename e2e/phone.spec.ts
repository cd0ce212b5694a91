import assert from 'node:assert/strict';
import { it } from 'node:test';
import settings from '../src/settings.json';
import { App } from './app';
import { NativeSide } from './native';

const app = await App.start();

it('remembers the account on a phone, and gives up on a server that stays silent', async () => {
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

  native.isOnline = false;
  await page.reload();
  await page.getByText('Request timeout').waitFor();
});
