import { it } from 'node:test';
import type { Route } from 'playwright-core';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it('tells of a dead, a refusing and a slow server, and recovers from each', async () => {
  const page = await app.signIn('mei');
  const { openTab, answer, press } = stepsOn(page);
  const context = page.context();
  await page.getByText('Sales', { exact: true }).waitFor();
  await page.waitForLoadState('networkidle');

  // A tab whose code can't be fetched opens at the next tap.
  await context.setOffline(true);
  await openTab('Setting');
  await page.locator('ion-alert').getByText('Request timeout').waitFor();
  await answer('OK');
  await context.setOffline(false);
  await openTab('Setting');

  const products = '**/prod/*ProdList*';
  await page.route(products, (route) => route.fulfill({ json: { code: '1', data: 'Busy' } }));
  await tap(page.getByText('Product Setup'));
  await page.getByRole('alert').getByText('Busy').waitFor();
  await checkAccessibility(page);

  await page.unroute(products);
  const request = new Promise<Route>((hold) => void page.route(products, hold, { times: 1 }));
  await press('Try Again');
  await page.getByRole('progressbar').waitFor();
  await (await request).continue();
  await page.getByText('Afternoon Tea Hamper').waitFor();

  // What failed for lack of a connection loads by itself when that returns.
  await context.setOffline(true);
  await typeInto(page.getByRole('searchbox'), 'Jasmine');
  await press('Search');
  await page.getByRole('alert').getByText('Request timeout').waitFor();
  await context.setOffline(false);
  await page.getByText('Jasmine Tea, 500 g').waitFor();
});
