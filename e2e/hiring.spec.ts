/*
 * The manager mei sets up a new seller completely, with account, job, address, allowance,
 * approver, leave and work schedule, and the seller then writes a first order. That order must
 * reach wei, because hire chose him as her sales approver, and his approval must show on her own
 * list. The three setup helpers run one after another on mei's page, and each closes its screen so
 * that the next finds the Setting tab in front. Some results are read from the server's records
 * instead of the screen.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { today } from '@app/core/entity/today';
import { schedules } from '@server/areas/attendance/tables';
import { dayAfter } from '@server/store/days';
import { App } from './app';
import { countNotices, openRecords } from './records';
import { CUSTOMER, sell, TOTAL } from './sale';
import { stepsOn, tap } from './steps';

const NAME = 'Nora Lim';
const PASSWORD = 'long enough';
const day = (daysAhead: number) => dayAfter(today(), daysAhead);

const app = await App.start({ transitions: false });

it('hires a seller, whose first order reaches the manager who was chosen', async () => {
  const [mei, wei] = await Promise.all([app.signIn('mei'), app.signIn('wei')]);
  await stepsOn(mei).openTab('Setting');
  await hire(mei);
  await grantLeave(mei);
  await planWeek(mei);
  // Possible only after hire, since nora has no account before it.
  const { store, user } = openRecords(app, 'nora');
  // The plan covers seven days in a row from tomorrow, which hold each weekday once. So the count
  // is five on whatever day the test runs.
  assert.equal(store.count(schedules, { staffId: user }), 5, 'Monday to Friday');

  const nora = await app.signIn('nora', PASSWORD);
  await stepsOn(nora).expectScreen('business-page', 'Sales');
  // Counting does not wait, so the line above first makes sure that the page is showing. The
  // pattern must match a whole text, which keeps longer labels that contain one of these words out
  // of the count.
  assert.equal(await nora.getByText(/^(Purchases|Inventory|Report)$/).count(), 0);
  const badge = wei.locator('ion-tab-bar ion-badge');
  // Taken before the sale, so the test does not depend on how many notices the demo data holds.
  // With 3 waiting, the badge must go to 4 and return to 3 after the approval.
  const waiting = countNotices(app, 'wei');
  await sell(nora);

  const { front, press, expectScreen, openTab } = stepsOn(wei);
  await badge.getByText(String(waiting + 1), { exact: true }).waitFor();
  await openTab('Message');
  await expectScreen('message-list', 'Sales:');
  await tap(front.getByText('things to audit'));
  await tap(wei.locator('activity-audit').getByText(CUSTOMER));
  await expectScreen('order-detail', TOTAL, 'Approve');

  await press('Approve');
  await tap(wei.locator('document-audit').getByText('Approve'));
  // Asks only that the badge with the old number is in the page, not that it can be seen.
  await badge.getByText(String(waiting), { exact: true }).waitFor({ state: 'attached' });
  await nora.getByText('Sales', { exact: true }).click();
  await stepsOn(nora).expectScreen('order-list', CUSTOMER, 'Approved');
});

/** Enters the account, job, address, allowance and approver. */
async function hire(page: Page): Promise<void> {
  const { press, enter, fill, choose, expectScreen, expectClosed } = stepsOn(page);
  // Each save is followed by a wait for the screen it leads back to, so the next step cannot act
  // on the form that is closing.
  const save = async (screen: string, text: string) => {
    await press('Save');
    await expectScreen(screen, text);
  };
  await enter('Staff Setup', 'staff-mgt', 'Arun Pillai');
  await press('Add');
  await expectScreen('staff-create', 'Base Info.');
  await choose('Role', 'Sales');
  await fill({
    Code: 'N001',
    UserName: 'nora',
    FirstName: 'Nora',
    LastName: 'Lim',
    Password: PASSWORD,
    'Confirm Password': PASSWORD,
    Mobile: '91234567',
  });
  await save('staff-mgt', NAME);
  await enter(NAME, 'staff-detail', 'N001');

  await enter('Job Info.', 'staff-job-create', 'Join Date');
  await fill({ 'Join Date': day(0), 'Basic Salary': '3200' });
  await save('staff-detail', 'N001');

  await enter('Address', 'staff-addr-create', 'Postal Code');
  await choose('Country', 'Singapore');
  await fill({ Street: 'Tampines Avenue 4', 'Postal Code': '529684' });
  await save('staff-detail', 'N001');

  await enter('Salary Pay Item', 'staff-pay-itm-mgt', 'No Data');
  await press('Add');
  await expectScreen('staff-pay-itm-create', 'Start Month');
  await choose('Pay Item', 'Meal allowance');
  // Cuts the day out of the date, as 2031-05-14 becomes 2031-05. With the same month at both ends,
  // the allowance covers that month alone.
  const month = day(0).slice(0, 7);
  await fill({ 'Start Month': month, 'End Month': month, Amount: '120', Remark: 'Lunch' });
  await save('staff-pay-itm-mgt', '120.00');
  await press('Back');
  await expectScreen('staff-detail', 'N001');

  await enter('Approvers', 'staff-approver-create', 'Sales Approver');
  await choose('Sales Approver', 'Wei Jie Goh');
  // Save is not pressed on this screen. The chosen name must be showing before Back leaves it.
  await expectScreen('staff-approver-create', 'Wei Jie Goh');
  await press('Back');
  await expectScreen('staff-detail', 'N001');
  await press('Back');
  await expectScreen('staff-mgt', NAME);
  await press('Close');
  await expectClosed('staff-mgt');
}

async function grantLeave(page: Page): Promise<void> {
  const { front, press, enter, fill, choose, expectScreen, pick, expectClosed } = stepsOn(page);
  await enter('Staff Leave Setup', 'leave-record-mgt', 'Arun Pillai');
  await press('Add');
  await expectScreen('leave-record-create', 'Used Days');
  await tap(front.locator('form-pick'));
  await pick(NAME);
  await choose('Type', 'Annual');
  // Both ends count, so day 0 to day 364 makes 365 days.
  await fill({ Days: '14', 'Start Date': day(0), 'End Date': day(364) });
  await press('Save');
  await expectScreen('leave-record-mgt', NAME);
  await press('Close');
  await expectClosed('leave-record-mgt');
}

async function planWeek(page: Page): Promise<void> {
  const { front, press, enter, fill, answer, pick, expectClosed } = stepsOn(page);
  await enter('Create Staff Work Schedule', 'staff-work-schedule-create', 'Start Date');
  await tap(front.locator('ion-select'));
  await tap(page.getByRole('checkbox', { name: 'Office hours' }));
  // The select takes several schedules as checkboxes, and its popup stays open until it is
  // confirmed.
  await answer('OK');
  await fill({ 'Start Date': day(1), 'End Date': day(7) });
  await press('Add');
  await pick(NAME);
  await press('Create');
  // The caller counts the schedules in the store straight after this, so the helper may not return
  // before the screen has closed.
  await expectClosed('staff-work-schedule-create');
}
