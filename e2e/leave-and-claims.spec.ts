/*
 * Leave requests and expense claims go from priya, who makes them, to mei and wei, who decide on
 * them. The three pages are signed in once and kept through all the tests, so each test begins on
 * the screens where the ones before it stopped, and the order cannot be changed. The server's
 * store supplies the references by which notices are opened, and shows what was booked.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { TypeParam } from '@app/core/entity/type-param';
import { claims } from '@server/areas/claims/tables';
import { leves } from '@server/areas/leave/tables';
import { ledgerLines } from '@server/areas/ledger/tables';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

/** From a Monday to a Wednesday, beyond the demo's own requests. */
const [FIRST, LAST] = ['2041-04-01', '2041-04-03'];

const app = await App.start();
const records = openRecords(app, 'mei');
const { store } = records;
/**
 * Gives priya exactly 9 days of leave to draw on, valid up to the last day she asks for. The
 * balances of 9 and 6.5 days expected below rest on this.
 */
const leveRecord = {
  staffId: openRecords(app, 'priya').user,
  type: 1,
  days: 9,
  startDate: '2000-01-01',
  endDate: LAST,
};
records.do('leave/createLeveRecord', { leveRecord });
const [priya, mei, wei] = await Promise.all(
  ['priya', 'mei', 'wei'].map((name) => app.signIn(name)),
);

/** Decides in the popup behind a button of the detail in front. */
async function decide(page: Page, button: string, popup: string, fields: Record<string, string>) {
  const { press, fill, expectScreen, expectClosed } = stepsOn(page);
  // The button that opens the popup and the one that confirms it have the same label, so it is
  // pressed once before and once after the fields are filled.
  await press(button);
  await expectScreen(popup, 'Remark');
  await fill(fields);
  await press(button);
  await expectClosed('ion-modal');
}

it('asks for leave with an attachment', async () => {
  const { press, enter, fill, choose, uploadPhoto, expectScreen } = stepsOn(priya);
  await enter('Leaves', 'leave-mgt', 'Approved');
  await press('Add');
  await expectScreen('leave-create', 'Priya Menon');
  await choose('Type', 'Annual Leave');
  await fill({ 'Start Date': FIRST, 'End Date': LAST, Remark: "My sister's wedding" });
  await press('Save');
  await priya.getByText('Save successfully').waitFor();
  await uploadPhoto();
  await press('Done');
  await expectScreen('leave-mgt', '01-04-2041 ~ 03-04-2041');
  await press('Back');
});

it('approves the leave with adjusted days, which the entitlement shows', async () => {
  // The start date finds the request that the test before has saved, as no demo request reaches
  // that far ahead.
  const { ref } = store.first(leves, { startDate: FIRST })!;
  const { front, press, expectScreen, openNotice, expectClosed } = stepsOn(mei);
  await openNotice(ref);
  await expectScreen('leave-detail', "My sister's wedding", 'Assign');
  await front.locator('photo-grid img').waitFor();
  await press('Leave Summary');
  await expectScreen('leave-record-detail', 'Left : 9 Days');
  await press('Close');
  await expectClosed('ion-modal');
  // The request runs over three days, but 2.5 are granted, and it is the granted days that are
  // deducted: 9 - 2.5 = 6.5.
  await decide(mei, 'Approve', 'leave-audit', { 'Leave Days': '2.5', 'Paid Days': '2.5' });
  await expectScreen('leave-detail', 'Approved');
  await press('Back');
  await expectScreen('activity-audit');
  await press('Back');

  await stepsOn(priya).openTab('Setting');
  await stepsOn(priya).enter('My Leave', 'leave-record-detail', 'Left : 6.5 Days');
  await stepsOn(priya).press('Close');
  // Returns priya to the first tab, where the next test looks for Claim.
  await tap(priya.getByRole('tab').first());
});

it('claims a fare with its receipt', async () => {
  const { press, enter, fill, choose, uploadPhoto, expectScreen } = stepsOn(priya);
  await enter('Claim', 'claim-mgt', 'Approved');
  await press('Add');
  await expectScreen('claim-create', 'Priya Menon');
  await choose('Type', 'Transport');
  await fill({ Amount: '42.8', Remark: 'Taxi to the airport' });
  await press('Save');
  // The photo is added only after the claim itself has been saved, and Done then leaves the form.
  await priya.getByText('Save successfully').waitFor();
  await uploadPhoto();
  await press('Done');
  await expectScreen('claim-mgt', 'Transport: 42.80');
});

it('verifies and assigns the claim, and books what the manager approves', async () => {
  const { claimId, ref } = store.first(claims, { mny: 42.8 })!;
  const { press, expectScreen, openNotice } = stepsOn(mei);
  await openNotice(ref);
  await expectScreen('claim-detail', 'Taxi to the airport', 'Verify');
  // The amount can be lowered at each stage: 42.80 claimed, 40.00 verified here, 38.50 approved by
  // wei.
  await decide(mei, 'Verify', 'claim-audit', { Amount: '40' });
  await expectScreen('claim-detail', 'Verified', '40.00');
  await press('Assign');
  await tap(mei.locator('assign-audit').getByText('Wei Jie Goh'));
  // Waits until mei's assignment has gone through before wei opens the claim.
  await mei.getByRole('button', { name: 'Assign' }).waitFor({ state: 'detached' });

  await stepsOn(wei).openNotice(ref);
  await decide(wei, 'Approve', 'claim-audit', { Amount: '38.5', Remark: 'Without the tip' });
  await stepsOn(wei).expectScreen('claim-detail', 'Approved', '38.50');
  const lines = store.find(ledgerLines, { type: TypeParam.STMTLOG_T_CLAIM, owner: claimId });
  // The approved amount is booked, not the claimed or verified one, and the two lines cancel out
  // to zero.
  assert.deepEqual(
    lines.map(({ amount }) => amount),
    [38.5, -38.5],
  );
});

it('rejects a claim, and lets its claimant delete it', async () => {
  const { front, press, chooseOption, expectScreen, row } = stepsOn(priya);
  // Mei's page still shows the claim she assigned, so Back takes her to the list of things to
  // audit.
  await stepsOn(mei).press('Back');
  await tap(mei.locator('activity-audit').getByText('64.50'));
  await decide(mei, 'Reject', 'claim-audit', { Remark: 'No receipt' });

  // Priya's page has stood on her claim list since she sent in the fare, so the row can be tapped
  // straight away.
  await tap(front.getByText('Meals'));
  await expectScreen('claim-detail', 'Rejected');
  await press('Back');
  // The fare claimed at 42.80 must now also show the 38.50 that was approved.
  await expectScreen('claim-mgt', 'Rejected', 'Transport: 38.50');
  // The row is picked by its status, which only fits while a single claim in the list is rejected.
  await chooseOption(row('Rejected'), 'Delete');
  await front.getByText('Meals').waitFor({ state: 'detached' });
});
