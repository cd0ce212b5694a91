/*
 * Walks the app through a broken or slow network and expects it to go on without a restart.
 * Playwright cuts the connection, answers requests in the server's place or holds them back, and
 * each such fault is lifted again before the step that has to succeed. Most checks are waits for a
 * text or an element, so something that doesn't appear fails the walk by a timeout. The walks
 * share one running app, and their steps build on the screen that the step before has left open.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Route } from 'playwright-core';
import { checkAccessibility, waitUntilStill } from './accessibility';
import { App } from './app';
import { sell } from './sale';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it('tells of a dead, a refusing and a slow server, and recovers from each', async () => {
  const page = await app.signIn('mei');
  const { openTab, answer, press, expectClosed } = stepsOn(page);
  const context = page.context();
  await page.getByText('Sales', { exact: true }).waitFor();
  // Lets the requests of the start finish, so that going offline further down doesn't cut them
  // off.
  await page.waitForLoadState('networkidle');

  // The first screen opens without a connection too, once the code has come, for which the tab waits.
  await openTab('Report');
  await openTab('Business');
  await context.setOffline(true);
  await tap(page.getByText('Sales', { exact: true }));
  await page.getByRole('alert').getByText('Request timeout').waitFor();
  await context.setOffline(false);
  // Nothing is tapped after the timeout: the rows have to come from the return of the connection
  // alone.
  await page.locator('order-list row-options').first().waitFor();
  await press('Back');
  await expectClosed('order-list');

  // A screen whose code can't be fetched opens at the next tap. Only those with a chart come late.
  await openTab('Report');
  await press('Profit & Loss');
  await page.getByText('Profit Total').waitFor();
  await context.setOffline(true);
  await press('Actions');
  await answer('Daily Profit & Loss');
  await page.locator('ion-alert').getByText('Request timeout').waitFor();
  await answer('OK');
  await context.setOffline(false);
  // A newer version of the app has other files.
  const code = '**/chunk-*.js';
  // The connection is back, so this failure differs from the last: the server answers, but with a
  // 404, and the app has to ask for a reload instead of reporting a timeout.
  await page.route(code, (route) => route.fulfill({ status: 404 }));
  await press('Actions');
  await answer('Daily Profit & Loss');
  await page.locator('ion-alert').getByText('Please load this page again').waitFor();
  await answer('OK');
  // The page isn't reloaded in between, so the next tap has to ask for the same chunk again
  // although it has failed twice.
  await page.unroute(code);
  await press('Actions');
  await answer('Daily Profit & Loss');
  await page.getByRole('img', { name: 'Daily Profit & Loss' }).waitFor();
  await press('Back');
  await expectClosed('income-stmt-daily');
  await press('Back');
  await expectClosed('income-stmt');
  await openTab('Setting');

  const products = '**/prod/*ProdList*';
  // The reply is a plain HTTP 200. The refusal sits in its body, whose `data` is the text that the
  // alert has to show.
  await page.route(products, (route) => route.fulfill({ json: { code: '1', data: 'Busy' } }));
  await tap(page.getByText('Product Setup'));
  await page.getByRole('alert').getByText('Busy').waitFor();
  await checkAccessibility(page);

  await page.unroute(products);
  // The handler is the promise's own `resolve`, so it neither answers nor forwards the request,
  // which hangs until `continue()` below. That gives the progress bar time to be seen. The route
  // must be set before the tap that sends the request, and `times: 1` lets later ones through.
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

it('takes an order on a network that needs two seconds for each answer', async () => {
  const page = await app.phone();
  const network = await page.context().newCDPSession(page);
  // Latency is in milliseconds, and -1 leaves the throughput unlimited. It is set before the
  // sign-in, so that is slowed down too.
  await network.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 2000,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
  await app.signInOn(page, 'mei');
  await sell(page);
});

it('moves no tab under the finger when the list behind another one comes late', async () => {
  const page = await app.signIn('mei');
  const { front, press, expectClosed } = stepsOn(page);
  for (const [tile, row, list, detail] of [
    ['Sales', 'Mei Ling Bakery', 'getInvList', 'order-detail'],
    ['Payment', 'PV-', 'getMnyTransDetListWithInv', 'payment-detail'],
  ]) {
    // One second is enough to open a row and measure its tab while the late list is still on its
    // way. Only the first request is held.
    const hold = (route: Route) => setTimeout(() => void route.continue(), 1000);
    await page.route(`**/${list}.action*`, hold, { times: 1 });
    // Waiting starts before the tap; started later, it could miss the reply.
    const reply = page.waitForResponse(`**/${list}.action*`);
    await tap(front.getByText(tile, { exact: true }));
    await tap(front.getByText(row).first());
    const tab = front.locator('ion-segment-button', { hasText: 'Detail' });
    await tab.waitFor();
    const place = (await tab.boundingBox())!;
    await reply;
    await waitUntilStill(page);
    // Compares the tab's left edge from before the reply with the one after it, once the page has
    // come to rest. The screen's name is the message, as both rounds fail at this same line.
    assert.equal((await tab.boundingBox())!.x, place.x, detail);
    await press('Back');
    await expectClosed(detail);
    await press('Back');
    await front.locator('tile-grid').first().waitFor();
  }
});
