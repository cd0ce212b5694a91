import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn } from './steps';

const app = await App.start();

it('writes a sales order, which Back leaves only after a question', async () => {
  const page = await app.signIn('mei');
  const { press, answer, scanItem } = stepsOn(page);
  await page.getByRole('button', { name: 'Create' }).first().click();
  await page.locator('biz-action-popover').waitFor();
  await checkAccessibility(page);
  await page.locator('biz-action-popover').getByText('Sale', { exact: true }).click();
  await page.locator('sale form-pick').click();
  await page.getByText('Harbour Café').waitFor();
  await checkAccessibility(page);
  await page.getByText('Harbour Café').click();

  await scanItem('2900000000018', 'Jasmine Tea, 500 g');
  await checkAccessibility(page);
  await page.getByLabel('Qty.').fill('20');
  await press('Done');
  await page.locator('draft-bar').getByText('403.30').waitFor();
  await checkAccessibility(page);

  await page.evaluate(() => history.back());
  await page.getByText('Do you want to cancel?').waitFor();
  await checkAccessibility(page);
  await answer('No');
  await press('Submit');
  await page.getByText('Submitted').waitFor();
});
