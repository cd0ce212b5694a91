import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';

const app = await App.start();

it('writes a sales order, which Back leaves only after a question', async () => {
  const page = await app.signIn('mei');
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  await page.getByRole('button', { name: 'Create' }).first().click();
  await page.locator('biz-action-popover').waitFor();
  await checkAccessibility(page);
  await page.locator('biz-action-popover').getByText('Sale', { exact: true }).click();
  await page.locator('sale form-pick').click();
  await page.getByText('Harbour Café').waitFor();
  await checkAccessibility(page);
  await page.getByText('Harbour Café').click();

  await button('Add Item').click();
  await button('Scan').click();
  await page.locator('ion-alert input').fill('2900000000018');
  await button('OK').click();
  const quantity = page.getByLabel('Qty.');
  await page.getByText('Jasmine Tea, 500 g').waitFor();
  await checkAccessibility(page);
  await quantity.fill('20');
  await button('Done').click();
  await page.locator('draft-bar').getByText('403.30').waitFor();
  await checkAccessibility(page);

  await page.evaluate(() => history.back());
  await page.getByText('Do you want to cancel?').waitFor();
  await checkAccessibility(page);
  await button('No').click();
  await button('Submit').click();
  await page.getByText('Submitted').waitFor();
});
