/*
 * Searches the warehouse stock, then adds goods by hand and looks for them in the detail. A
 * product that doesn't match the search serves as the sign: it must go when a search takes effect
 * and return when the search is reset.
 */
import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it('adds goods to a storage space by hand, and finds them in its stock', async () => {
  const page = await app.signIn('mei');
  const { choose, press, answer } = stepsOn(page);
  await tap(page.getByText('Warehouse Invt.'));
  const others = page.getByText('Afternoon Tea Hamper').first();
  await page.locator('record-list ion-item').last().scrollIntoViewIfNeeded();
  // A phone's keyboard adds a blank to a word, and has a Search key.
  await typeInto(page.getByRole('searchbox'), 'arábica ');
  await page.keyboard.press('Enter');
  await others.waitFor({ state: 'detached' });
  // The hamper has to be back before the second search, or its absence afterwards would prove
  // nothing about the Search button.
  await tap(page.getByRole('button', { name: 'reset' }));
  await others.waitFor();
  await typeInto(page.getByRole('searchbox'), 'Arabica');
  await press('Search');
  await others.waitFor({ state: 'detached' });
  await page.getByText('Showroom').waitFor();
  await checkAccessibility(page);
  await tap(page.getByText('Showroom'));

  await press('Actions');
  await answer('Manual add');
  await typeInto(page.getByLabel('Qty.'), '5');
  // The area is chosen before the space, and each choice waits until its alert has gone, so the
  // next tap meets the form.
  await choose('Storage Area', 'Shop Floor');
  await choose('Storage Space', 'Counter');
  await typeInto(page.getByLabel('Ref.'), 'Samples');
  await typeInto(page.getByLabel('Batch Number'), 'B-7');
  // Where the field is a date field, the value is set at once in this form and no keys are
  // pressed.
  await typeInto(page.getByLabel('Expired Date'), '2031-05-31');
  await checkAccessibility(page);
  await press('Add');

  await page.locator('invt-detail-for-wh').getByText('5 / pack').waitFor();
  await page.getByText('Expired Date: 2031-05-31').waitFor();
  await checkAccessibility(page);
});
