import { it } from 'node:test';
import { extractText } from 'unpdf';
import { App } from './app';
import { openAtCounter } from './counter';
import { stepsOn } from './steps';

const app = await App.start();

it('confirms a booking and makes a counter order of it', async () => {
  const { page, row, press, chooseOption, expectScreen } = await openAtCounter(
    app,
    'Booking Order',
  );
  await expectScreen('booking-sales-mgt', 'Aisha Rahim', 'Persons: 3');
  await chooseOption(row('Aisha Rahim'), 'Confirm');
  await row('Aisha Rahim').locator('status-badge', { hasText: 'Confirm' }).click();
  await expectScreen('booking-sales-detail', 'Chendol');
  await press('Actions');
  await stepsOn(page).answer('As Sales');
  await expectScreen('pos-order', 'Chendol');
  await press('Hold');
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await expectScreen('pos-home', 'New Order');
});

it('takes a takeaway order through the kitchen', async () => {
  const { front, row, press, chooseOption, expectScreen } = await openAtCounter(app, 'Takeaway');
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
  await front.locator('ion-segment-button', { hasText: 'Pending Delivered' }).click();
  await chooseOption(row('Aisha Rahim'), 'As Delivered');
  await row('Aisha Rahim').waitFor({ state: 'detached' });
  await front.locator('ion-segment-button').last().click();
  await row('Aisha Rahim').click();
  await expectScreen('takeaway-sales-detail', 'Delivered', 'Please ring the bell.');
});

it('prints a queue ticket, and accepts its code once', async () => {
  const { page, press, expectScreen } = await openAtCounter(app, 'Queue NO. List');
  await expectScreen('trans-seq-sales-mgt', 'Waiting');
  await press('Back');
  const request = page.waitForRequest(/downloadTransSeq/);
  await press('Take a queue');
  const pdf = await (await fetch((await request).url())).arrayBuffer();
  const { text } = await extractText(pdf, { mergePages: true });
  const [code] = /\d{8}-\d+-\d+/.exec(text)!;
  await page.bringToFront();

  for (const answer of ['Update successfully', 'It had been used']) {
    await press('Verify Queue NO.');
    await page.locator('ion-alert input').fill(code);
    await stepsOn(page).answer('OK');
    await page.getByText(answer).waitFor();
  }
});
