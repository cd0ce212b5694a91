/*
 * A newly registered company in China is taken through hiring, an unpaid day of leave and a first
 * payroll, with owner, manager and staff each on their own page. The order matters: the leave has
 * to be approved before the payroll is prepared, because the payroll deducts it. The helpers below
 * each start from the screen where the step before left the page. At the end the payslip and the
 * company's books are checked.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { today } from '@app/core/entity/today';
import { dayAfter, monthStart, weekdayOf } from '@server/store/days';
import { checkBooks } from '@server/testing/books';
import { App } from './app';
import { hire, PASSWORD, register } from './company';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

const COMPANY = { name: '江南茶业', owner: '13800138000' };
const STAFF = '员工 Lim';
/**
 * This is also the join date, so the day off can never fall before the employment starts.
 */
const firstOfMonth = monthStart(today());
/** A working day of this month. */
const DAY_OFF = dayAfter(firstOfMonth, weekdayOf(firstOfMonth) > 5 ? 2 : 0);

const app = await App.startInChina();
/**
 * Hands the app's dictionary to the steps, which are given English labels such as Save next to
 * Chinese texts such as 经理 Lim.
 */
const on = (page: Page) => stepsOn(page, app.dictionary);

it('takes a company in China from its registration to its first payroll', async () => {
  const owner = await register(app, '贸易', COMPANY);
  const { openTab, enter, press } = on(owner);
  await openTab('Setting');
  await enter('Staff Setup', 'staff-mgt', COMPANY.name);
  await hire(app, owner, '经理', 'manager');
  await hire(app, owner, '员工', 'staff');
  await employ(owner);
  // Closes the staff setup, which is still open on the owner's page, so that the tab bar can be
  // used for Business later on.
  await press('Close');

  const staff = await app.signIn('staff', PASSWORD);
  await askForLeave(staff);
  const manager = await app.signIn('manager', PASSWORD);
  await approve(manager, 'Leave', 'leave');

  await openTab('Business');
  await preparePayroll(owner);
  await approve(manager, 'Payroll', 'payroll');
  await on(staff).enter('Payroll', 'payroll-mgt', '8,400.00');
  await on(staff).enter('8,400.00', 'payroll-detail', '工资扣款 (无薪假: 1)');
  // The payslip must show the sum in this order: 8,800 salary, less 400 for one unpaid day, gives
  // 8,400. The s flag lets the pattern run across line breaks in the downloaded text.
  assert.match(await on(staff).download('Payslip'), /员工.*8,800\.00.*-400\.00.*8,400\.00/s);
  checkBooks(openRecords(app, COMPANY.owner).store);
});

/** Enters the staff member's salary, and who approves their leave. */
async function employ(page: Page): Promise<void> {
  const { press, enter, fill, choose, expectScreen } = on(page);
  await enter(STAFF, 'staff-detail', 'Job Info.');
  await enter('Job Info.', 'staff-job-create', 'Join Date');
  // The day salary is what one day of unpaid leave costs, so it fixes the -400.00 expected in the
  // payroll.
  await fill({ 'Join Date': firstOfMonth, 'Basic Salary': '8800', 'Day Salary': '400' });
  await press('Save');
  await expectScreen('staff-detail', 'Approvers');
  await enter('Approvers', 'staff-approver-create', 'Leave Approver');
  await choose('Leave Approver', '经理 Lim');
  await press('Back');
  await expectScreen('staff-detail', 'Approvers');
  await press('Back');
  await expectScreen('staff-mgt', COMPANY.name);
}

async function askForLeave(page: Page): Promise<void> {
  const { press, enter, fill, choose, expectScreen } = on(page);
  await enter('Leave', 'leave-mgt', 'No Data');
  await press('Add');
  await expectScreen('leave-create', 'Start Date');
  await choose('Type', 'Unpaid Leave');
  // The same date at both ends asks for exactly one day.
  await fill({ 'Start Date': DAY_OFF, 'End Date': DAY_OFF });
  await press('Done');
  await expectScreen('leave-mgt', 'Pending Audit');
  await press('Back');
}

async function preparePayroll(page: Page): Promise<void> {
  const { front, press, enter, pick, expectScreen } = on(page);
  await enter('Payroll', 'payroll-mgt', 'No Data');
  await press('Add');
  await expectScreen('payroll-create', 'Payroll Date');
  await tap(front.locator('form-pick'));
  await pick(STAFF);
  // The deduction is expected before anything is saved, so the approved leave must already count
  // when the staff member is picked.
  await expectScreen('payroll-create', '无薪假: 1', '-400.00', '8,400.00');
  await press('Save');
  await expectScreen('payroll-mgt', 'Pending Audit');
}

/** Opens the staff member's request or payroll from its list, and approves it. */
async function approve(page: Page, tile: string, document: string): Promise<void> {
  const { press, enter, expectScreen, expectClosed } = on(page);
  // The document's name is the prefix of its screens: leave leads to leave-mgt, leave-detail and
  // leave-audit.
  await enter(tile, `${document}-mgt`, STAFF);
  await enter(STAFF, `${document}-detail`, 'Assign');
  // This first Approve only opens the audit form. The second one, on that form, decides.
  await press('Approve');
  await expectScreen(`${document}-audit`, 'Remark');
  await press('Approve');
  await expectScreen(`${document}-detail`, 'Approved');
  await press('Back');
  // The list below has a Back button too, so the detail must be gone before the next press.
  await expectClosed(`${document}-detail`);
  await press('Back');
}
