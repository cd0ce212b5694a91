import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn } from './steps';

const app = await App.start();

it('adds goods to a storage space by hand, and finds them in its stock', async () => {
  const page = await app.signIn('mei');
  const { choose, press, answer } = stepsOn(page);
  await page.getByText('Warehouse Invt.').click();
  await page.getByRole('searchbox').fill('Arabica');
  await press('Search');
  await page.getByText('Afternoon Tea Hamper').first().waitFor({ state: 'detached' });
  await page.getByText('Showroom').waitFor();
  await checkAccessibility(page);
  await page.getByText('Showroom').click();

  await press('Actions');
  await answer('Manual add');
  await page.getByLabel('Qty.').fill('5');
  await choose('Storage Area', 'Shop Floor');
  await choose('Storage Space', 'Counter');
  await page.getByLabel('Ref.').fill('Samples');
  await page.getByLabel('Batch Number').fill('B-7');
  await page.getByLabel('Expired Date').fill('2031-05-31');
  await checkAccessibility(page);
  await press('Add');

  await page.locator('invt-detail-for-wh').getByText('5 / pack').waitFor();
  await page.getByText('Expired Date: 2031-05-31').waitFor();
  await checkAccessibility(page);
});
