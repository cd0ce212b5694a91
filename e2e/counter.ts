import { App } from './app';
import { stepsOn, tap } from './steps';

/** Signs the restaurant's owner in, and opens an entry of the counter's home screen. */
export async function openAtCounter(app: App, entry: string) {
  const page = await app.signIn('siti');
  const steps = stepsOn(page);
  await steps.openTab('Business');
  await tap(page.getByText('POS', { exact: true }));
  await steps.press(entry);
  return { page, ...steps };
}
