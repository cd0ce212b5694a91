/*
 * Tops up a wallet from 0.00 by 120.5 and expects 120.50, both as the balance and in the list of
 * top-ups.
 */
import { it } from 'node:test';
import { App } from './app';
import { stepsOn } from './steps';

const app = await App.start();

it('tops the wallet up at the played provider', async () => {
  const page = await app.signIn('siti');
  const { enter, fill, press, expectScreen, openTab, answer } = stepsOn(page);
  await openTab('Setting');
  await enter('My Wallet', 'my-account', '0.00');
  await press('Top Up');
  await expectScreen('top-up', 'Amount');
  await fill({ Amount: '120.5' });
  await press('Alipay');
  // A browser has no payment app.
  await page.getByText('Payment failure').waitFor();
  await answer('OK');

  // Pays the charge that the tap on Alipay left open. It has to come before the check, which would
  // otherwise find nothing paid.
  await app.payLatestCharge();
  await press('Check Payment');
  await page.getByText('Payment successfully').waitFor();
  await press('Close');
  await expectScreen('my-account', '120.50');
  await press('Top Up List');
  await expectScreen('top-up-mgt', 'SGD 120.50', 'Fully paid');
});
