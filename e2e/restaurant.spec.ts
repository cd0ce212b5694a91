/*
 * Plays the work at a restaurant's counter: a booking that becomes an order, a takeaway order that
 * passes through the kitchen, and a queue ticket that is checked by its code. openAtCounter gives
 * each test its steps at the section it names. In the takeaway test the order leaves a list when
 * its status changes, so the walk looks for it elsewhere each time.
 */
import { it } from 'node:test';
import { extractText } from 'unpdf';
import { App } from './app';
import { openAtCounter } from './counter';
import { tap } from './steps';

const app = await App.start();

it('confirms a booking and makes a counter order of it', async () => {
  const { row, press, chooseOption, expectScreen, answer, expectClosed } = await openAtCounter(
    app,
    'Booking Order',
  );
  await expectScreen('booking-sales-mgt', 'Aisha Rahim', 'Persons: 3');
  await chooseOption(row('Aisha Rahim'), 'Confirm');
  // The badge with Confirm exists only once the new status is shown, so this tap both waits for it
  // and opens the booking.
  await tap(row('Aisha Rahim').locator('status-badge', { hasText: 'Confirm' }));
  await expectScreen('booking-sales-detail', 'Chendol');
  await press('Actions');
  await answer('As Sales');
  await expectScreen('pos-order', 'Chendol');
  await press('Hold');
  await expectClosed('ion-modal');
  await expectScreen('pos-home', 'New Order');
});

it('takes a takeaway order through the kitchen', async () => {
  const { front, row, press, chooseOption, expectScreen, openSegment } = await openAtCounter(
    app,
    'Takeaway',
  );
  await expectScreen('today-takeaway-sales-mgt', 'Aisha Rahim');
  await chooseOption(row('Aisha Rahim'), 'Cooking');
  await expectScreen('today-takeaway-sales-mgt', 'No Data');
  await press('Back');

  await press('Kitchen Jobs');
  await expectScreen('kichen-jobs', 'No ice');
  for (const dish of ['Mee Siam', 'Lime Juice']) {
    await chooseOption(row(dish), 'Done');
    await row(dish).waitFor({ state: 'detached' });
  }
  await press('Close');

  await press('Takeaway');
  await openSegment('Pending Delivered');
  await chooseOption(row('Aisha Rahim'), 'As Delivered');
  await row('Aisha Rahim').waitFor({ state: 'detached' });
  await tap(front.locator('ion-segment-button').last());
  await tap(row('Aisha Rahim'));
  await expectScreen('takeaway-sales-detail', 'Delivered', 'Please ring the bell.');
});

it('prints a queue ticket, and accepts its code once', async () => {
  const { page, press, expectScreen, scan } = await openAtCounter(app, 'Queue NO. List');
  await expectScreen('trans-seq-sales-mgt', 'Waiting');
  await press('Back');
  // The wait begins before the press and is awaited after it, since the request could otherwise
  // pass unseen. Its address is then fetched again from Node, to read the ticket's text.
  const request = page.waitForRequest(/downloadTransSeq/);
  await press('Take a queue');
  const pdf = await (await fetch((await request).url())).arrayBuffer();
  const { text } = await extractText(pdf, { mergePages: true });
  const [code] = /\d{8}-\d+-\d+/.exec(text)!;
  await page.bringToFront();

  for (const answer of ['Update successfully', 'It had been used']) {
    await scan('Verify Queue NO.', code);
    await page.getByText(answer).waitFor();
  }
});
