/*
 * Takes users through signing in, losing a session and a failed load of the settings. The tests
 * share one running app and open their own pages in it. Two of them upset the order of events on
 * purpose: one restarts the server while an order is open, the other holds back an answer until
 * the user has signed out. What they then check is the state that the next sign-in finds.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Route } from 'playwright-core';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

const app = await App.start();

it('signs in and shows the menu', async () => {
  const page = await app.signIn('mei');
  await page.getByRole('tab', { name: 'Business' }).waitFor();
  await checkAccessibility(page);
});

it('gives the open order back to the user whose session has ended, and to nobody else', async () => {
  const page = await app.signIn('mei');
  const { front, press, scanItem, expectClosed, expectScreen } = stepsOn(page);
  const writeOrder = async () => {
    await press('Create');
    await tap(page.locator('biz-action-popover').getByText('Sale', { exact: true }));
    await tap(page.locator('sale form-pick'));
    await tap(page.getByText('Harbour Café'));
    await scanItem('2900000000018', 'Jasmine Tea, 500 g');
    await typeInto(page.getByLabel('Qty.'), '20');
  };
  const ended = page.getByText('Your session has ended');

  await writeOrder();
  // The restart comes after the form is filled, so the next request, sent by Done, is the one that
  // meets the ended session.
  await app.restartServer();
  await press('Done');
  await ended.waitFor();
  await checkAccessibility(page);
  // Going back while the sign-in is asked for must not cost the order: the quantity of 20 is read
  // again below.
  await page.evaluate(() => history.back());
  await app.signInOn(page, 'mei');
  await expectClosed('ion-modal:has(login-sg-page)');
  assert.equal(await front.getByLabel('Qty.').inputValue(), '20');
  await press('Done');
  await expectScreen('sale', 'Harbour Café', '403.30');

  await app.restartServer();
  await press('Add Item');
  await ended.waitFor();
  // With another user the same steps must end the other way: the sale and its overlays go, and the
  // tabs stand there instead.
  await app.signInOn(page, 'arun');
  await expectClosed('sale');
  await expectClosed('ion-modal');
  await page.getByRole('tab', { name: 'Business' }).waitFor();
});

it('opens the tabs for who signs in again, although a list was refused after the sign-out', async () => {
  const page = await app.signIn('mei');
  const { openTab } = stepsOn(page);
  const lists = '**/getNotificationActivityList.action*';
  await page.getByText('Sales', { exact: true }).waitFor();
  // Requests still under way could be caught by the route below in place of the one that the
  // Message tab sends.
  await page.waitForLoadState('networkidle');
  // The promise's own resolve function serves as the route handler, so the request stays
  // unanswered until the test continues it. With a limit of one, later requests for the list pass
  // untouched.
  const request = new Promise<Route>((hold) => void page.route(lists, hold, { times: 1 }));
  await openTab('Message');
  const list = await request;
  await openTab('Setting');
  await tap(page.getByText('Sign Out'));
  await page.getByLabel('Username').waitFor();
  // Listening starts before the request goes on, or a quick answer could be missed.
  const refusal = page.waitForResponse(lists);
  await list.continue();
  await (await refusal).finished();
  await app.signInOn(page, 'mei');
  await page.getByRole('tab', { name: 'Business' }).waitFor();
});

it('says that its settings did not load, and starts once they do', async () => {
  const page = await app.phone();
  const settings = '**/settings.json';
  // A route affects later requests only, so the page is reloaded to ask for its settings again.
  await page.route(settings, (route) => route.fulfill({ status: 404, json: {} }));
  await page.reload();
  await page.getByRole('alert').getByText('its settings could not be loaded').waitFor();
  await checkAccessibility(page);
  // Without this, Try Again would get the same 404.
  await page.unroute(settings);
  await tap(page.getByRole('button', { name: 'Try Again' }));
  await page.getByLabel('Username').waitFor();
});
