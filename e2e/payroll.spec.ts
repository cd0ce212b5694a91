/*
 * Follows wages and fund contributions from the form through approval to the ledger. Claims and
 * one payroll are written straight into the records, so that a walk can begin at the step it is
 * about. One user prepares or owns the document and, in the last two walks, another approves it.
 * `MONTH` ties the parts together: the forms, the prepared records and the final look into the
 * books all use it.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { ledgerLines } from '@server/areas/ledger/tables';
import { writePayroll } from '@server/areas/payroll/demo';
import { DemoUser } from '@server/demo/demo-user';
import { monthEnd } from '@server/store/days';
import { addClaim } from '@server/testing/claims';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

/**
 * Given to `stepsOn`, it lets the steps name labels by their English keys on a Chinese page. Names
 * and pay items that are data stay in Chinese. The path is relative, so the tests have to be run
 * from the project's root.
 */
const zh = JSON.parse(readFileSync('src/assets/i18n/zh.json', 'utf8')) as Record<string, string>;
/** A month for which the demo has nothing. */
const MONTH = monthEnd(today(), -3).slice(0, 7);

const app = await App.start();

it('prepares a payroll with a claim in China, approves it and prints the payslip', async () => {
  const chen = openRecords(app, 'chen');
  const claim = { claimId: addClaim(chen, { crtDate: `${MONTH}-05`, mny: 40 }) };
  // The claim is verified and approved before the payroll is begun, so that its 40 can go into the
  // pay.
  chen.do('claim/verifyClaim', { claim });
  chen.do('claim/approveClaim', { claim });

  const page = await app.signIn('chen');
  const { front, enter, fill, press, choose, expectScreen, download } = stepsOn(page, zh);
  await enter('Payroll', 'payroll-mgt', 'Approved');
  await press('Add');
  await expectScreen('payroll-create', 'Payroll Date');
  await fill({ 'Payroll Date': MONTH });
  await pickStaff(page, '陈明');
  await expectScreen('payroll-create', '交通补贴', '15,190.00');
  await fill({ 'Basic Salary': '14000' });
  // Leaves the field, so that the typed salary is taken over. The total drops from 15,190 to
  // 14,190, since the 190 on top of the basic salary, the claim's 40 among them, stays as it is.
  await page.keyboard.press('Tab');
  await expectScreen('payroll-create', '14,190.00');

  await press('Add');
  await expectScreen('payroll-pay-itm-create', 'Amount');
  await choose('Pay Item', '工资扣款');
  // Typed as a positive number although it is a deduction; the pay item decides the sign. 14,190 −
  // 200 = 13,990, and the payslip prints -200.00.
  await fill({ Amount: '200' });
  await press('Save');
  await expectScreen('payroll-create', '工资扣款', '13,990.00');
  await press('Save');
  await expectScreen('payroll-mgt', MONTH, 'Pending Audit');

  await tap(front.getByText('13,990.00'));
  await expectScreen('payroll-detail', 'Assign');
  await press('Approve');
  await expectScreen('payroll-audit', 'Remark');
  await press('Approve');
  await expectScreen('payroll-detail', 'Approved');
  // The `s` flag lets `.*` run across line breaks, so the pattern checks the amounts and their
  // order on the whole slip.
  assert.match(await download('Payslip'), /陈明.*14,000\.00.*40\.00.*-200\.00.*13,990\.00/s);
  // The claim is paid out with the wages but isn't booked as wages payable by this document:
  // 13,990 − 40 = 13,950.
  assert.equal(owed(chen, TypeParam.STMTLOG_T_MNY_PAYROLL), 13_950, 'without the claim');
});

it('shows a staff member her payroll once the manager has approved it, and no other', async () => {
  const staffId = openRecords(app, 'priya').user;
  // Written directly into the records, so the walk starts with a payroll that waits for approval.
  // The base of 2345 is the amount that `openStep` looks for.
  writePayroll(openRecords(app, 'mei'), { staffId, bizDate: `${MONTH}-01`, mnyBase: 2345 });
  const [wei, priya] = await Promise.all(['wei', 'priya'].map((one) => app.signIn(one)));

  await openStep(wei, 'Priya');
  await stepsOn(wei).press('Approve');
  // Searched inside the approval screen, as the button that opened it has the same label.
  await tap(wei.locator('payroll-audit').getByText('Approve'));
  await stepsOn(wei).expectScreen('payroll-detail', 'Approved');

  const { front, enter } = stepsOn(priya);
  await enter('Payroll', 'payroll-mgt', MONTH);
  // `count()` doesn't wait, but `enter` has already seen the month in the list, so zero can't just
  // mean that nothing has loaded.
  assert.equal(await front.getByText(/Arun|Wei Jie/).count(), 0);
});

it("works out a fund's shares as the wages are typed, and books the employer's", async () => {
  const page = await app.signIn('mei');
  const { enter, fill, press, expectScreen } = stepsOn(page);
  await enter('Funds', 'fund-mgt', 'Arun Pillai');
  await press('Add');
  await expectScreen('fund-create', 'Fund Date');
  await fill({ 'Fund Date': MONTH });
  await pickStaff(page, 'Priya Menon');
  await expectScreen('fund-create', 'Priya Menon');
  await fill({ 'Ordinary Wages': '5000' });
  await page.keyboard.press('Tab');
  // The employer's and the staff member's shares together. Only the employer's 850 is looked for
  // in the books below, which leaves 1,000 for the staff member.
  await expectScreen('fund-create', '1,850.00');
  await press('Save');
  await expectScreen('fund-mgt', '1,850.00');

  const wei = await app.signIn('wei');
  const manager = stepsOn(wei);
  await manager.enter('Funds', 'fund-mgt', 'Priya Menon');
  await manager.enter('1,850.00', 'fund-detail', 'Assign');
  await manager.press('Approve');
  await tap(wei.locator('fund-audit').getByText('Approve'));
  // The books are read directly and without waiting, so the approval has to be through before
  // that.
  await wei.locator('approval-bar').waitFor({ state: 'detached' });
  assert.equal(owed(openRecords(app, 'mei'), TypeParam.STMTLOG_T_FUND), 850);
});

async function pickStaff(page: Page, name: string): Promise<void> {
  // Needs a form in front that has a single field to pick from.
  await tap(stepsOn(page).front.locator('form-pick'));
  await stepsOn(page).pick(name);
}

/** Opens a staff member's payroll from the list of the open steps. */
async function openStep(page: Page, name: string): Promise<void> {
  const { front, expectScreen, openTab } = stepsOn(page);
  await openTab('Message');
  await tap(front.getByText('pending audit thing to do'));
  // The list can hold steps for other documents and other people, so both the type and the name
  // are needed.
  await tap(front.locator('ion-item', { hasText: 'Payroll' }).filter({ hasText: name }));
  await expectScreen('payroll-detail', '2,345.00', 'Assign');
}

/** What documents of this type have put on the wages payable in the month of the walks. */
function owed({ store }: DemoUser, type: number): number {
  const { stmtId } = findAccount(store, Account.WAGES_PAYABLE);
  const day = monthEnd(`${MONTH}-01`);
  // The account carries what is owed as a negative sum, so the minus makes it positive. The lines
  // are looked up by the month's last day, whatever day the document was written.
  return -store.sums(ledgerLines, ['amount'], [], { type, stmtId, day })[0].amount;
}
