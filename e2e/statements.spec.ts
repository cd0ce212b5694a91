import { it } from 'node:test';
import { checkAccessibility } from './accessibility';
import { App } from './app';
import { stepsOn } from './steps';

const app = await App.start();

it("shows this year's profit, the lines of a row and the daily chart", async () => {
  const page = await app.signIn('mei');
  const { openTab, answer, expectClosed } = stepsOn(page);
  await openTab('Report');
  await page.getByRole('button', { name: 'Profit & Loss' }).click();
  await page.locator('income-stmt ion-select').click();
  await page.getByRole('radio', { name: 'This Year' }).click();
  await answer('OK');
  await expectClosed('ion-alert');
  await page.getByText('Profit Total').waitFor();
  await checkAccessibility(page);

  await page.getByRole('button', { name: 'Sales of goods' }).click();
  const lines = page.locator('journal-report');
  await lines.getByText('Sales of goods').waitFor();
  await lines.getByRole('button', { name: 'Back' }).click();
  await lines.waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Actions' }).click();
  await answer('Daily Profit & Lost');
  const chart = page.getByRole('img', { name: 'Daily Profit & Loss' });
  await chart.waitFor();
  await page.waitForFunction(() => {
    const canvas = document.querySelector<HTMLCanvasElement>('line-chart canvas')!;
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    return data.some(Boolean);
  });
  await checkAccessibility(page);
});
