/*
 * Follows one order through approval, delivery, invoice and two receipts, and then cancels the
 * first receipt. Three users are signed in side by side: one sells, one does the work on the
 * documents, and one looks up the customer's balance. After the steps that move money, the balance
 * and the order's status are read on those other pages, so the working page keeps its place. The
 * steps can't be reordered, since each needs the document that the one before has made.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { App } from './app';
import { CUSTOMER, sell, TOTAL } from './sale';
import { stepsOn, tap, typeInto } from './steps';

/**
 * The two parts must add up to TOTAL: 50.05 + 91.11 = 141.16. After the first receipt the invoice
 * has to show exactly the second part as its rest, so a change to the sale's total needs a change
 * here.
 */
const [FIRST_PART, SECOND_PART] = ['50.05', '91.11'];

const app = await App.start({ transitions: false });

it('takes a sale through approval, delivery and invoice to two part receipts', async () => {
  // `Promise.all` keeps the order of its input, so the pages match the names however the sign-ins
  // finish.
  const [arun, mei, wei] = await Promise.all(['arun', 'mei', 'wei'].map((one) => app.signIn(one)));
  const {
    front,
    press,
    choose,
    chooseOption,
    expectScreen,
    print,
    openTab,
    pick,
    openSegment,
    openNotice,
  } = stepsOn(mei);

  await sell(arun);
  await openNotice(CUSTOMER);
  await expectScreen('order-detail', TOTAL, 'Pending Audit');
  await press('Approve');
  // The button on the order and the one on the approval screen have the same label. Without this
  // wait the second press could hit the first button again.
  await mei.locator('document-audit form-note').waitFor();
  await press('Approve');
  await deliver(mei);

  await press('Create Invoice');
  await expectScreen('inv-with-do', TOTAL);
  await press('Done');
  await expectScreen('order-detail', 'Pending Receiving Invoices');
  await expectBalance(wei, TOTAL);

  // The first part is received from the invoice.
  await tap(front.getByText(/^IN-/));
  await expectScreen('inv-detail', `SGD ${TOTAL}`);
  const printed = await print();
  assert.ok(printed.includes(CUSTOMER) && printed.includes(`Total SGD ${TOTAL}`), printed);
  await press('Payment Receiving');
  await expectScreen('inv-payment', 'Deposit Account');
  // The form proposes the whole open sum; only a part payment needs typing.
  assert.equal(await front.getByLabel('Amount').inputValue(), TOTAL);
  await typeInto(front.getByLabel('Amount'), FIRST_PART);
  await press('Done');
  await expectScreen('inv-detail', `SGD ${SECOND_PART}`);
  await press('Back');
  await expectScreen('order-detail', 'Partial Payment Received', `SGD ${SECOND_PART}`);
  await expectBalance(wei, SECOND_PART);

  // The rest comes by cheque, and is entered in the list of receipts.
  await press('Back');
  await expectScreen('activity-audit', 'Audit List');
  await press('Back');
  await openTab('Business');
  await tap(mei.getByText('Receiving', { exact: true }));
  await expectScreen('payment-receiving-mgt', FIRST_PART);
  await press('Add');
  await tap(mei.locator('payment-receiving form-pick'));
  await pick(CUSTOMER, 'rel-cust-selector');
  await tap(front.getByRole('checkbox'));
  // Ticking the invoice brings in its open rest, so no amount is typed here, unlike for the first
  // part.
  await front.locator('total-list').getByText(SECOND_PART).waitFor();
  await choose('Pay Mode', 'Cheque');
  await choose('Bank', 'HSBC');
  await typeInto(front.getByLabel('Cheque NO.'), '004217');
  await expectScreen('payment-receiving', CUSTOMER);
  await press('Done');
  await expectScreen('payment-receiving-mgt', SECOND_PART);
  await expectBalance(wei, '0.00');

  await tap(front.getByText(SECOND_PART));
  await expectScreen('payment-detail', 'Payment Received', 'Invoices');
  await openSegment('Invoices');
  await tap(front.getByText(/^IN-/));
  await expectScreen('inv-detail', 'SGD 0.00');
  await press('Back');
  await expectScreen('payment-detail', CUSTOMER);
  await press('Back');
  await expectScreen('payment-receiving-mgt', SECOND_PART);
  await expectOrder(arun, 'Payment Received');

  // Cancels the first receipt, not the latest. The second stays valid, so the customer owes 50.05
  // again and the order falls back from paid to partly paid.
  const row = front.locator('row-options', { hasText: FIRST_PART });
  await chooseOption(row, 'Cancel');
  await row.locator('status-badge', { hasText: 'Cancel' }).waitFor();
  await expectBalance(wei, FIRST_PART);
  await expectOrder(arun, 'Partial Payment Received');
});

/**
 * Expects the approved order on the screen and ends on that same order, with the invoice as the
 * next step. Between presses it waits for a text of the new state, as a button of the old one may
 * still be there. The quantity of 7 has to match what `sell` orders.
 */
async function deliver(page: Page): Promise<void> {
  const { press, expectScreen, answer } = stepsOn(page);
  await expectScreen('order-detail', 'Approved', 'Create DO');
  await press('Create DO');
  await expectScreen('do-with-inv', 'Pending Delivery Qty.: 7');
  await press('Done');
  await expectScreen('order-detail', 'Picking');
  await press('Picking');
  await answer('Main Warehouse');
  await expectScreen('do-picking', 'Picking Qty.: 7');
  await press('Done');
  await expectScreen('order-detail', 'DO-');
  await press('Delivery');
  await expectScreen('order-detail', 'Create Invoice');
}

/** Looks up what the customer owes, and returns to the menu. */
async function expectBalance(page: Page, amount: string): Promise<void> {
  // The page must show the menu, where the tile is. The amount is compared as text, hence '0.00'
  // for a settled customer.
  const { front, press, expectScreen } = stepsOn(page);
  await tap(page.getByText('Customer', { exact: true }));
  await tap(page.locator('rel-for-cust').getByText(CUSTOMER));
  await expectScreen('cust-detail', 'Balance');
  // Looks in the header alone, because the same amount may also stand in a document further down.
  await front.locator('header').getByText(`SGD ${amount}`).waitFor();
  await press('Back');
  await expectScreen('rel-for-cust', CUSTOMER);
  await press('Back');
}

/** Looks the order up in the list of sales, and returns to the menu. */
async function expectOrder(page: Page, status: string): Promise<void> {
  await tap(page.getByText('Sales', { exact: true }));
  // The customer may have other orders, so the total is needed to single out this one.
  const row = page.locator('order-list ion-item', { hasText: CUSTOMER }).filter({ hasText: TOTAL });
  // Without `exact`, 'Payment Received' would also match 'Partial Payment Received', and a partly
  // paid order would pass as paid.
  await row.getByText(status, { exact: true }).waitFor();
  await stepsOn(page).press('Back');
}
