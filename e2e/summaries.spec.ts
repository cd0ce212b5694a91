/*
 * Goes from summaries to the records behind them: from a customer's balance through its list of
 * invoices to one invoice, and from a month of salaries to the people paid. The download at the
 * end is read as text and must name one of them.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('leads from a balance to its invoice, and from a month of salaries to their list', async () => {
  const page = await app.signIn('mei');
  const { front, press, enter, expectScreen, download, openTab, expectClosed } = stepsOn(page);
  const tapFirstRow = () => tap(front.locator('record-list ion-item').first());
  await openTab('Report');

  await enter('Customer Balance Summary', 'balance-summary', 'Total');
  await tapFirstRow();
  await expectScreen('report-inv-data', 'IN-');
  await tapFirstRow();
  await expectScreen('inv-detail', 'IN-');
  // Close acts on the screen in front, so the screens go in the reverse order of their opening,
  // and each must be gone before the next press.
  for (const screen of ['inv-detail', 'report-inv-data']) {
    await press('Close');
    await expectClosed(screen);
  }
  await press('Back');

  await enter('Salary Summary Monthly', 'salary-summary-monthly', 'Total');
  await tapFirstRow();
  await expectScreen('salary-monthly-detail', 'Arun');
  assert.match(await download('Download'), /Arun/);
});
