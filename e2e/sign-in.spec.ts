import { after, before, it } from 'node:test';
import { App } from './app';

let app: App;
before(async () => {
  app = await App.start();
});
after(() => app.stop());

it('signs in and shows the menu', async () => {
  const page = await app.signIn('mei');
  await page.getByRole('tab', { name: 'Business' }).waitFor();
});
