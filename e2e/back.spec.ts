import { after, before, it } from 'node:test';
import { App } from './app';

let app: App;
before(async () => {
  app = await App.start();
});
after(() => app.stop());

it("leaves one screen at a time with the browser's Back", async () => {
  const page = await app.signIn('mei');
  const heading = (text: string) => page.locator('ion-title').getByText(text, { exact: true });
  await page.getByRole('tab', { name: 'Setting' }).click();
  // Two taps open one screen.
  await page.getByText('Product Setup').dblclick();
  await page.locator('record-list ion-item').first().click();
  await page.getByText('Brand', { exact: true }).dblclick();
  await heading('Brand').waitFor();

  // The modal first, then what stands on the tab's own stack.
  for (const front of ['Brand', 'Product', 'Product List']) {
    await page.evaluate(() => history.back());
    await heading(front).waitFor({ state: 'hidden' });
  }
  await heading('Setting').waitFor();
});
