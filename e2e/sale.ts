import type { Page } from 'playwright-core';
import { stepsOn, tap, typeInto } from './steps';

/** A customer who has bought nothing yet. */
export const CUSTOMER = 'Daniel Tan';
/** Seven packs of tea at 18.50, and 9% of tax. */
export const TOTAL = '141.16';

/** Writes and submits a sale, starting on the Business tab. */
export async function sell(page: Page): Promise<void> {
  const { front, press, scanItem, expectScreen } = stepsOn(page);
  await press('Create');
  await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
  await tap(page.locator('sale form-pick'));
  await tap(page.getByText(CUSTOMER));
  await expectScreen('sale', CUSTOMER);
  await scanItem('2900000000018', 'Jasmine Tea, 500 g');
  await typeInto(front.getByLabel('Qty.'), '7');
  await press('Done');
  await expectScreen('sale', TOTAL);
  await press('Submit');
  await page.getByText('Submitted').waitFor();
}
