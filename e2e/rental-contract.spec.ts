/*
 * Takes quotation RQ-000004 from approval to a finished contract in one test. The contract form
 * opens from the quotation's actions and gets a product and then an installed device, each from a
 * screen of its own. After Submit the quotation is shown again, now as Done.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

it('approves a quotation, and makes it a contract with a product and an installed device', async () => {
  const page = await app.signIn('grace');
  const { front, press, fill, choose, expectScreen, print, openTab, answer, pick, expectClosed } =
    stepsOn(page);

  await openTab('Business');
  await tap(page.getByText('Quotations', { exact: true }).last());
  await expectScreen('rental-quota-mgt', 'RQ-000004');
  await tap(front.getByText('RQ-000004'));
  await expectScreen('rental-quota-detail', 'Colour Copier A3', 'Aisha Karim');
  await press('Approve');
  await expectScreen('rental-audit', 'Remark');
  // This Approve belongs to the audit screen, which the one before it opened. Waiting for Remark
  // in between keeps the second press from landing on the quotation again.
  await press('Approve');
  await expectClosed('rental-audit');
  await expectScreen('rental-quota-detail', 'Confirmed');
  // The s flag lets the dot match line breaks, so the title and the amount may stand lines apart.
  assert.match(await print(), /Rental Quotation.*283\.40/s);

  await press('Actions');
  await answer('As Contract');
  await expectScreen('rental-contract-create', 'Config Product');
  await press('Config Product');
  await expectScreen('rental-contract-itm-prod-edit', 'Brand');
  await tap(front.getByText('Product', { exact: true }));
  await pick('Colour Copier A3', 'prod-selector-view');
  await fill({ 'Qty.': '1' });
  await press('Save');
  await expectClosed('rental-contract-itm-prod-edit');
  await press('Add');
  await expectScreen('rental-contract-install-itm-edit', 'Department');
  await choose('Contacts', 'Ben Chia');
  await choose('Product', 'Colour Copier A3');
  await fill({ 'Qty.': '1' });
  await press('Save');
  await expectClosed('rental-contract-install-itm-edit');
  await expectScreen('rental-contract-create', 'Tuas Avenue', 'QC-450');
  await press('Submit');
  await expectScreen('rental-quota-detail', 'Done');
});
