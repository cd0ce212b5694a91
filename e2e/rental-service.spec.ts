/*
 * Runs the rental service business in two tests: an enquiry that becomes a service order, a paid
 * sale and a delivery, and a contract whose machine is delivered after approval. In the first the
 * office and an engineer work in pages of their own, and the order's number leads both to the same
 * order. doService does the engineer's part, and both tests use pickGoods to take goods from the
 * warehouse.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { App } from './app';
import { stepsOn, tap } from './steps';

const [CUSTOMER, ENGINEER, PART] = ['Tanjong Law Chambers', 'Hafiz Osman', 'Black Toner'];
const TOTAL = '185.30';

const app = await App.start();

it('takes an enquiry through its service order to a sale that is delivered and paid', async () => {
  const [office, engineer] = await Promise.all(['joyce', 'hafiz'].map((one) => app.signIn(one)));
  const { front, press, enter, expectScreen, print, answer, pick } = stepsOn(office);

  await enter('Service Enquiry', 'rental-service-enquiry-mgt', CUSTOMER);
  await tap(front.getByText(CUSTOMER).first());
  await expectScreen('rental-service-enquiry-detail', 'Colour Copier A3');
  await press('As Service');
  await expectScreen('rental-service-create', 'Evelyn Quek');
  // The number is on the form before the order is assigned. It is kept because both users' lists
  // and the printed sale are searched for it later. Without a match the destructuring throws, and
  // the test ends here.
  const [ref] = /SV-\d+/.exec(await front.innerText())!;
  await tap(front.getByText('Engineer', { exact: true }));
  await pick(ENGINEER, 'staff-engineer-selector');
  await press('Assign');
  await expectScreen('rental-service-enquiry-detail', ENGINEER);
  await press('Back');
  await expectScreen('rental-service-enquiry-mgt', CUSTOMER);
  await press('Back');

  // The office waits for the engineer, since the steps below count on the reading and the toners
  // that doService enters.
  await doService(engineer, ref);

  await enter('Services', 'rental-service-mgt', ref);
  await enter(ref, 'rental-service-detail', PART);
  await press('Edit');
  await expectScreen('rental-service-create', PART);
  await press('Close Order');
  await answer('Yes');
  await expectScreen('rental-service-detail', 'Done');
  // 12400 is the reading that the engineer typed, with or without a comma for the thousands. The
  // pattern also checks the sequence on paper: reading, part, total.
  assert.match(await print(), /12,?400.*Black Toner.*185\.30/s);
  await press('Back');
  await expectScreen('rental-service-mgt', ref);
  await press('Back');

  await enter('Sales', 'rental-sales-mgt', TOTAL);
  await enter(`SGD ${TOTAL}`, 'rental-sales-detail', 'Create Invoice');
  assert.match(await print(), new RegExp(`Rental Sales Order.*Total SGD ${TOTAL}.*${ref}`, 's'));
  await press('Create Invoice');
  await expectScreen('inv-with-do', TOTAL);
  await press('Done');
  await expectScreen('rental-sales-detail', 'Pending Receiving Invoices');
  await press('Payment Receiving');
  await expectScreen('inv-payment', 'Deposit Account');
  await press('Done');
  await expectScreen('rental-sales-detail', 'Payment Received');

  await press('Create DO');
  // Two, because doService enters a quantity of 2 for the toner. The picking form must show the
  // same number.
  await expectScreen('do-with-inv', 'Pending Delivery Qty.: 2');
  await press('Done');
  await expectScreen('rental-sales-detail', 'Picking');
  await pickGoods(office, 2);
  await expectScreen('rental-sales-detail', 'DO-');
  await press('Delivery');
  await expectScreen('rental-sales-detail', 'Delivered', 'Shipping Information');
});

it('delivers the machine of a contract once that is approved', async () => {
  const page = await app.signIn('grace');
  const { press, enter, expectScreen, print, openTab, expectClosed } = stepsOn(page);
  await openTab('Business');
  await enter('Contract', 'rental-contract-mgt', 'CT-000003');
  await enter('CT-000003', 'rental-contract-detail', 'Approve');
  await press('Approve');
  await expectScreen('rental-audit', 'Remark');
  await press('Approve');
  await expectClosed('rental-audit');
  await press('Back');
  await expectScreen('rental-contract-mgt', 'CT-000003');
  await press('Back');

  // The first of two tiles with this name.
  await press('DO');
  await expectScreen('rental-do-mgt', 'Little Acorn School');
  await enter('Little Acorn School', 'do-detail', 'Picking');
  await pickGoods(page, 1);
  // Here the goods count as delivered right after picking, while the sale in the test above needs
  // a press on Delivery.
  await expectScreen('do-detail', 'Delivered', 'Mono Copier A4', 'Priya Nathan');
  assert.match(await print(), /Rental Delivery Order.*CT-000003.*Mono Copier A4/s);
});

/** The engineer accepts the order, and submits it with a reading and two toners. */
async function doService(page: Page, ref: string): Promise<void> {
  const { front, press, enter, fill, expectScreen, pick, expectClosed } = stepsOn(page);
  await enter('Services', 'rental-service-mgt', ref);
  await enter(ref, 'rental-service-detail', 'Assigning');
  await press('Accept');
  await expectScreen('rental-service-detail', 'Assigned');
  await press('Edit');
  await expectScreen('rental-service-create', 'Reading Device');
  await fill({ 'A4 B/W': '12400', 'A4 Color': '3100' });
  await press('Add');
  await expectScreen('rental-service-itm-edit', 'Brand');
  await tap(front.getByText('Product', { exact: true }));
  await pick(PART, 'prod-selector-view');
  // The form must show the part before the quantity is filled in, or that step could run while the
  // selector is still open.
  await expectScreen('rental-service-itm-edit', PART);
  await fill({ 'Qty.': '2' });
  await press('Save');
  await expectClosed('rental-service-itm-edit');
  await expectScreen('rental-service-create', PART);
  await press('Submit');
  await expectScreen('rental-service-detail', 'Submitted');
}

/**
 * Needs a screen with a Picking button, and checks the quantity on the picking form before it
 * accepts it. It returns right after Done, so the caller has to wait for the screen that follows.
 */
async function pickGoods(page: Page, qty: number): Promise<void> {
  const { press, expectScreen, answer } = stepsOn(page);
  await press('Picking');
  await answer('Main Warehouse');
  await expectScreen('do-picking', `Picking Qty.: ${qty}`);
  await press('Done');
}
