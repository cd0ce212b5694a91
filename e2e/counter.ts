import { App } from './app';
import { stepsOn } from './steps';

/** Signs the restaurant's owner in, and opens an entry of the counter's home screen. */
export async function openAtCounter(app: App, entry: string) {
  const page = await app.signIn('siti');
  const steps = stepsOn(page);
  await steps.openTab('Business');
  await page.getByText('POS', { exact: true }).click();
  await steps.press(entry);
  return { page, ...steps };
}
