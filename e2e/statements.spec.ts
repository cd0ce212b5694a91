/*
 * Follows the profit report from its total down to the journal lines of one row, and across to the
 * daily chart. Each step waits for the overlay or screen before it to go, because the next tap
 * needs the page beneath.
 */
import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

it("shows this year's profit, the lines of a row and the daily chart", async () => {
  const page = await app.signIn('mei');
  const { openTab, answer, expectClosed } = stepsOn(page);
  await openTab('Report');
  await tap(page.getByRole('button', { name: 'Profit & Loss' }));
  await tap(page.locator('income-stmt ion-select'));
  await tap(page.getByRole('radio', { name: 'This Year' }));
  await answer('OK');
  await expectClosed('ion-alert');
  await page.getByText('Profit Total').waitFor();
  await checkAccessibility(page);

  await tap(page.getByRole('button', { name: 'Sales of goods' }));
  // The name of the row stands on the statement too, so the search for it is kept to the report
  // that opens.
  const lines = page.locator('journal-report');
  await lines.getByText('Sales of goods').waitFor();
  await tap(lines.getByRole('button', { name: 'Back' }));
  await lines.waitFor({ state: 'detached' });

  await tap(page.getByRole('button', { name: 'Actions' }));
  await answer('Daily Profit & Loss');
  const chart = page.getByRole('img', { name: 'Daily Profit & Loss' });
  await chart.waitFor();
  // A canvas has no text to wait for. Its pixels are all zero bytes until something is drawn, so
  // the first byte other than zero shows that the chart has been painted.
  await page.waitForFunction(() => {
    const canvas = document.querySelector<HTMLCanvasElement>('line-chart canvas')!;
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    return data.some(Boolean);
  });
  await checkAccessibility(page);
});
