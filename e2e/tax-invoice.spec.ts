/*
 * Takes one sale through delivery, income and payment, then approves its tax invoice, enters the
 * invoice number and reads the printed PDF. The app is shown in Chinese, so the steps are given
 * English texts and look them up in the app's own dictionary. The order matters, as the invoice
 * opened in the second half belongs to the sale completed in the first.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import zh from '../src/assets/i18n/zh.json';
import { App } from './app';
import { stepsOn, tap, typeInto } from './steps';

/** The demo's sale of today comes to 4,470.00, and 13% of tax. */
const [CUSTOMER, TOTAL] = ['外滩茶馆', '5,051.10'];
const NUMBER = '90000001';

const app = await App.start();

it('takes a sale in China through its tax invoice to its receipt', async () => {
  const chen = await app.signIn('chen');
  const { front, press, expectScreen, print, answer } = stepsOn(chen, zh);
  // Unlike the shared steps, this one looks nothing up: its texts must already be Chinese.
  const open = (text: string) => tap(front.getByText(text, { exact: true }).first());

  await open(zh['Sales']);
  await tap(front.getByText(TOTAL).first());
  await press('Create DO');
  await press('Done');
  await press('Picking');
  // The warehouse's name is data rather than a text of the app. Steps pass on unchanged what the
  // dictionary doesn't have.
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

  await open(zh['Sales Invoice']);
  await tap(front.getByText(/^TI-/).first());
  await expectScreen('inv-china-detail', `CNY ${TOTAL}`, 'Saved');
  await press('Approve');
  // The first Approve opens the audit, which has an Approve of its own. Pressing again before it
  // is there could hit the first button twice.
  await chen.locator('document-audit form-note').waitFor();
  await press('Approve');
  await press('Update Invoice Ref');
  await typeInto(front.getByLabel(zh['China Invoice Ref.']), NUMBER);
  await press('Save');
  await expectScreen('inv-china-detail', NUMBER, 'Done');

  const printed = await print();
  const expected = [zh['Tax Invoice'], NUMBER, CUSTOMER, `${zh['Total']} CNY ${TOTAL}`];
  for (const text of expected) assert.ok(printed.includes(text), `${text} in ${printed}`);
  // The name of the city must not be printed twice in a row.
  assert.doesNotMatch(printed, /上海市上海市/);
});
