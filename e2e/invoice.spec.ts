/*
 * An invoice for 100.00 is made directly in the server's records, then edited twice in the
 * browser. The first edit is cut off by closing the page and must leave the receivable as it was,
 * and the second is finished with Done and must change it to 40.00.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { checkBooks, watchBalances } from '@server/testing/books';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { addPartner } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

/** The name that `addPartner` gives. */
const PARTNER = 'Amber Works';

const app = await App.start();

it('keeps an invoice in force when the page is closed in the middle of an edit', async () => {
  const siti = openRecords(app, 'siti');
  const receivable = watchBalances(siti.store, Account.RECEIVABLE);
  const head = { transType: TypeParam.PRODTRANS_T_S, toId: addPartner(siti) };
  const { prodId } = addProduct(siti, { name: 'Grinder' });
  submitInvoice(siti, submitOrder(siti, head, [{ prodId, qty: 10, price: 10 }]));

  const openForm = async () => {
    const page = await app.signIn('siti');
    const steps = stepsOn(page);
    await tap(page.getByText('Income', { exact: true }));
    await tap(steps.front.getByText(PARTNER));
    await steps.expectScreen('inv-detail', 'SGD 100.00');
    await steps.press('Actions');
    await steps.answer('Edit');
    await steps.expectScreen('inv-with-do', 'X 10 = 100.00');
    // Starts listening before the quantity is typed, since the answer could otherwise arrive
    // unnoticed.
    const stored = page.waitForResponse(/updateTransItmQty/);
    await steps.fill({ 'Invoice Qty.': '4' });
    // The change must have reached the server before the page closes, or the interrupted edit
    // would prove nothing.
    await stored;
    return { page, ...steps };
  };

  await (await openForm()).page.context().close();
  assert.deepEqual(receivable(), [100]);

  // Opening the form again is a check too: it waits for SGD 100.00 and a quantity of 10, so the
  // abandoned 4 must not show.
  const { press, expectScreen } = await openForm();
  await press('Done');
  await expectScreen('inv-detail', 'SGD 40.00');
  assert.deepEqual(receivable(), [40]);
  checkBooks(siti.store);
});
