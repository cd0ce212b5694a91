/*
 * Tests payments from both sides: the steps go through the screens, while the results are also
 * read from the ledger. `openRecords` gives direct access to the data that the app works on, so
 * partners, products and bills are written there before the page needs them. The first walk pays a
 * foreign invoice in two parts and follows the exchange difference, the second settles several
 * invoices by one receipt and takes that back.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { SystemParam } from '@app/core/entity/system-param';
import { Account } from '@server/areas/ledger/account';
import { balanceOf, checkBooks } from '@server/testing/books';
import { addPartner, bill } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap, typeInto } from './steps';

/** The name that `addPartner` gives. */
const PARTNER = 'Amber Works';

const app = await App.start();

it('takes a purchase in dollars through receipt and invoice to two part payments', async () => {
  const siti = openRecords(app, 'siti');
  addPartner(siti, { val4: 'USD' });
  addProduct(siti, { name: 'Grinder', barcode: '4711', invt: SystemParam.RS_YES });
  const page = await app.signIn('siti');
  const { front, press, choose, scanItem, expectScreen, print, answer } = stepsOn(page);
  // A function, since the walk returns to the list of suppliers several times.
  const openSupplier = () => tap(page.locator('rel-for-supplier').getByText(PARTNER));
  const start = async (name: string) => {
    await press('Actions');
    await answer(name);
  };

  // Three at 33.33 and 9% of tax are USD 108.99, which is SGD 147.14 at 1.35.
  await tap(page.getByText('Supplier', { exact: true }));
  await openSupplier();
  await start('Purchase');
  await typeInto(front.getByLabel('Exchange Rate'), '1.35');
  await scanItem('4711', 'Grinder');
  await typeInto(front.getByLabel('Price', { exact: true }), '33.33');
  await typeInto(front.getByLabel('Qty.'), '3');
  // The tax is rounded to cents: 99.99 × 9% = 8.9991 becomes 9.00, which makes 108.99. At 1.35
  // that is 147.1365, booked as 147.14.
  await choose('Tax', '9%');
  await press('Done');
  await expectScreen('purchase', '108.99');
  await press('Submit');
  await openSupplier();
  await tap(front.getByText(/^PO-/).first());
  await press('Create Goods Receipt');
  await press('Done');
  await press('Receiving');
  // The books are checked after the receipt and again after the invoice, so an imbalance shows up
  // at the step that made it.
  checkBooks(siti.store);
  await press('Create Invoice');
  await press('Done');
  await tap(front.getByText(/^VO-/));
  await expectScreen('inv-detail', 'USD 108.99');
  assert.match(await print(), /Total USD 108\.99/);
  checkBooks(siti.store);

  // USD 50 take 67.50 off the invoice, but cost only 64.10 at the listed rate of 1.282.
  await press('Payment');
  await choose('Payment Account', '(USD)');
  await typeInto(front.getByLabel('Amount'), '50');
  await press('Done');
  await expectScreen('inv-detail', 'USD 58.99');
  // A gain stands in this account as a negative number: 67.50 − 64.10 = 3.40.
  assert.equal(balanceOf(siti.store, Account.EXCHANGE_DIFFERENCES), -3.4);
  checkBooks(siti.store);
  await press('Back');
  await expectScreen('order-detail', 'Partial paid');
  await press('Back');

  // The rest takes 79.64 off, and costs 75.63.
  await start('Payment');
  await tap(front.getByRole('checkbox', { name: 'USD 58.99' }));
  await press('Done');
  await openSupplier();
  await expectScreen('cust-detail', 'SGD 0.00', 'Fully paid');
  // What remains of the invoice is 147.14 − 67.50 = 79.64, and 58.99 × 1.282 rounds to 75.63. The
  // gain of 4.01 comes on top of the first: 3.40 + 4.01 = 7.41.
  assert.equal(balanceOf(siti.store, Account.EXCHANGE_DIFFERENCES), -7.41);
  checkBooks(siti.store);
});

it('settles three invoices by one receipt with a photo, and reopens them by cancelling it', async () => {
  const mei = openRecords(app, 'mei');
  const toId = addPartner(mei);
  // Written as the screen shows them, with the thousands separator, because they are matched as
  // text. They add up to 1,030.31.
  const amounts = ['10.10', '20.20', '1,000.01'];
  // The fourth bill, of 5, isn't ticked below. It would raise the receipt's total if the form took
  // in more than the chosen invoices.
  for (const price of [10.1, 20.2, 1000.01, 5]) bill(mei, { toId }, price);
  // Taken before the receipt as the base for both later checks, since the account also holds other
  // debts, at least the bill of 5.
  const owed = balanceOf(mei.store, Account.RECEIVABLE);
  const page = await app.signIn('mei');
  const { front, press, chooseOption, uploadPhoto, expectScreen, pick, openSegment } =
    stepsOn(page);

  await press('Create');
  await tap(page.locator('biz-action-popover').getByText('Receiving', { exact: true }));
  await tap(page.locator('payment-receiving form-pick'));
  await pick(PARTNER, 'rel-cust-selector');
  for (const name of amounts) await tap(front.getByRole('checkbox', { name }));
  await uploadPhoto();
  await expectScreen('payment-receiving', '1,030.31');
  await press('Done');

  await tap(page.getByText('Receiving', { exact: true }));
  await tap(front.getByText('SGD 1,030.31'));
  // The photo has to come back with the saved receipt, not just show in the form.
  await front.locator('photo-grid img').waitFor();
  await openSegment('Invoices');
  await expectScreen('payment-detail', 'Payment Received', ...amounts, '1,030.31');
  // Rounded to cents, as subtracting floating-point numbers can leave a tiny remainder.
  assert.equal((owed - balanceOf(mei.store, Account.RECEIVABLE)).toFixed(2), '1030.31');
  checkBooks(mei.store);

  await press('Back');
  const row = front.locator('row-options', { hasText: '1,030.31' });
  await chooseOption(row, 'Cancel');
  await row.locator('status-badge', { hasText: 'Cancel' }).waitFor();
  // Cancelling has to restore the whole debt, so the balance is compared with the one from before
  // the receipt.
  assert.equal(balanceOf(mei.store, Account.RECEIVABLE), owed);
  checkBooks(mei.store);
});
