import assert from 'node:assert/strict';
import { it } from 'node:test';
import zh from '../src/assets/i18n/zh.json';
import { App } from './app';
import { stepsOn } from './steps';

/** The demo's sale of today comes to 4,470.00, and 13% of tax. */
const [CUSTOMER, TOTAL] = ['外滩茶馆', '5,051.10'];
const NUMBER = '90000001';

const app = await App.start();

it('takes a sale in China through its tax invoice to its receipt', async () => {
  const chen = await app.signIn('chen');
  const { front, press, expectScreen, print, answer } = stepsOn(chen, zh);
  const tap = (text: string) => front.getByText(text, { exact: true }).first().click();

  await tap(zh['Sales']);
  await front.getByText(TOTAL).first().click();
  await press('Create DO');
  await press('Done');
  await press('Picking');
  await answer('主仓库');
  await press('Done');
  await press('Delivery');

  await press('Create Income');
  await expectScreen('inv-with-do', CUSTOMER, TOTAL);
  await press('Done');
  await press('Payment Receiving');
  await expectScreen('inv-payment', 'Deposit Account');
  await press('Done');
  await expectScreen('order-detail', 'Payment Received');
  await press('Back');
  await expectScreen('order-list', CUSTOMER);
  await press('Back');

  await tap(zh['Sales Invoice']);
  await front.getByText(/^TI-/).first().click();
  await expectScreen('inv-china-detail', `CNY ${TOTAL}`, 'Saved');
  await press('Approve');
  await chen.locator('document-audit form-note').waitFor();
  await press('Approve');
  await press('Update Invoice Ref');
  await front.getByLabel(zh['China Invoice Ref.']).fill(NUMBER);
  await press('Save');
  await expectScreen('inv-china-detail', NUMBER, 'Done');

  const printed = await print();
  const expected = [zh['Tax Invoice'], NUMBER, CUSTOMER, `${zh['Total']} CNY ${TOTAL}`];
  for (const text of expected) assert.ok(printed.includes(text), `${text} in ${printed}`);
  assert.doesNotMatch(printed, /上海市上海市/);
});
