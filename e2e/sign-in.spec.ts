import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';

const app = await App.start();

it('signs in and shows the menu', async () => {
  const page = await app.signIn('mei');
  await page.getByRole('tab', { name: 'Business' }).waitFor();
  await checkAccessibility(page);
});

it('closes a popover when the session ends', async () => {
  const page = await app.signIn('mei');
  await page.getByRole('button', { name: 'Create', exact: true }).first().click();
  await page.route('**/createDefaultProdTrans.action*', (route) =>
    route.continue({ postData: route.request().postData()!.replace('accessToken=', '$&old') }),
  );
  await page.locator('biz-action-popover').getByText('Sale', { exact: true }).click();
  await page.getByLabel('Username').click();
  await page.locator('biz-action-popover').waitFor({ state: 'detached' });
});

it('says that its settings did not load, and starts once they do', async () => {
  const page = await app.phone();
  const settings = '**/settings.json';
  await page.route(settings, (route) => route.fulfill({ status: 404, json: {} }));
  await page.reload();
  await page.getByRole('alert').getByText('its settings could not be loaded').waitFor();
  await checkAccessibility(page);
  await page.unroute(settings);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByLabel('Username').waitFor();
});
