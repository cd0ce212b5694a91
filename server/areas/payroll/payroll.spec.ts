/*
 * Runs the payroll and fund actions against a demo company and checks the amounts, states, ledger
 * entries and refusals that result. A test opens its own demo through setUp, mostly writes
 * payrolls as mei and has wei approve them, and then reads the rows from the store. Attendances,
 * leave and claims are often inserted straight into the tables, which stands for changes that
 * happen between two saves. Expected amounts are mostly written as sums, so that each part can be
 * traced: 3600 is the salary of arun, 150 the regular allowance.
 */
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Leve } from '@app/crm/entity/leve';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollPayItm } from '@app/crm/entity/payroll-pay-itm';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { attendancePayItms, attendances, schedules } from '@server/areas/attendance/tables';
import { claims } from '@server/areas/claims/tables';
import { leaveDays, leves } from '@server/areas/leave/tables';
import { Account } from '@server/areas/ledger/account';
import { ledgerLines } from '@server/areas/ledger/tables';
import { payItms } from '@server/areas/payments/tables';
import { staffJobs, staffPayItms } from '@server/areas/staff/tables';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { audits } from '@server/documents/tables';
import { dayAfter, monthEnd } from '@server/store/days';
import { balanceOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { writeFund, writePayroll } from './demo';
import { funds, payrollLines, payrolls } from './tables';

const NO_RIGHT = 'You do not have the right to do this';
/** Days in months for which the demo has nothing, but for an allowance of 150. */
const [EARLIER, MONTH] = [-4, -3].map((months) => `${monthEnd(today(), months).slice(0, 7)}-01`);

/**
 * The users share one store, so what one of them does is seen by the others. The helpers act as
 * mei and for arun unless a test says otherwise.
 */
function setUp() {
  const [mei, arun, wei, priya] = openDemo().users('mei', 'arun', 'wei', 'priya');
  const { store } = mei;
  const staffId = arun.user;
  return {
    mei,
    arun,
    wei,
    priya,
    store,
    // The form comes last, so a test can replace the staff member or the month.
    write: (form: Partial<Payroll> = {}) => writePayroll(mei, { staffId, bizDate: MONTH, ...form }),
    // Only the given fields are sent, and the server lays them over the stored row. With no form
    // at all, a save just works the payroll out again from the leave, claims and attendances of
    // that moment.
    save: (payrollId: number, form: object = {}) =>
      mei.do('payroll/saveDefaultPayroll', { payroll: { payrollId, ...form } }),
    // A name that no pay item has is sent as id 0, which the test of refusals uses with "Rent".
    addLine: (payrollId: number, name: string, mny: number) =>
      mei.do('payroll/createOrUpdatePayrollPayItm', {
        payrollPayItm: { payrollId, payItmId: store.first(payItms, { name })?.payItmId ?? 0, mny },
      }),
    // The 999 in mny is a decoy: a payroll that added up this field in place of mnyClaim would
    // miss the expected total.
    addClaim: (mnyClaim: number, crtDate: string, stat: number = Stat.COMMON_ACTIVE) =>
      store.insert(claims, { staffId, crtDate, mny: 999, mnyClaim, stat }),
    stored: (payrollId: number) => store.get(payrolls, payrollId)!,
  };
}

// Of three claims only the first counts: the second is not approved yet, and the third falls on
// the first day of the next month. The total is 3600 + 42.5 + 150 + 500 + 30 - 80.25 = 4242.25.
it('adds up a payroll, and books it without its claims once it is approved', () => {
  const { mei, wei, store, write, save, addLine, addClaim, stored } = setUp();
  addClaim(42.5, MONTH);
  addClaim(10, MONTH, Stat.COMMON_CREATE);
  addClaim(20, dayAfter(monthEnd(MONTH), 1));
  const payrollId = write();
  addLine(payrollId, 'Bonus', 500);
  addLine(payrollId, 'Expenses without a claim', 30);
  addLine(payrollId, 'Salary deduction', 80.25);
  // The allowance comes first, then the three lines added above. A deduction is entered as 80.25
  // and listed as -80.25.
  const rows = mei.do('payroll/getPayrollPayItmList', { payrollPayItm: { payrollId } });
  expect(rows).toMatchObject({ PayrollPayItm: [{}, {}, {}, { mny: -80.25 }] });
  const amounts = { mnyBase: 3600, mnyClaim: 42.5, mnyPayroll: 4242.25 };
  expect(stored(payrollId)).toMatchObject({ ...amounts, stat: Stat.COMMON_CREATE });
  const booked = { type: Type.STMTLOG_T_MNY_PAYROLL, owner: payrollId };
  expect(store.count(ledgerLines, booked)).toBe(0);

  // The approver sends other amounts along, and the next check shows that the stored ones stay.
  wei.do('payroll/approvePayroll', { payroll: { payrollId, mnyBase: 9000, mnyBonus: 1000 } });
  expect(stored(payrollId)).toMatchObject({ ...amounts, stat: Stat.COMMON_ACTIVE });
  const { WAGES, SUNDRY_EXPENSES, WAGES_PAYABLE } = Account;
  // The entries are looked up by the last day of the payroll's month, not by the day of approval.
  const atMonthEnd = { ...booked, day: monthEnd(MONTH) };
  // Wages take 3600 + 150 + 500 - 80.25 = 4169.75, and the expenses of 30 go to an account of
  // their own. The amount payable is 4242.25 without the claim of 42.5, so the three balances add
  // up to 0.
  expect(
    [WAGES, SUNDRY_EXPENSES, WAGES_PAYABLE].map((account) => balanceOf(store, account, atMonthEnd)),
  ).toEqual([4169.75, 30, -4199.75]);

  const { payrollPayItmId } = store.first(payrollLines, { payrollId })!;
  // These are functions, because toThrow has to make the call itself. An approved payroll refuses
  // a save, a new line, the removal of a line and its own deletion.
  for (const change of [
    () => save(payrollId, { mnyBase: 1 }),
    () => addLine(payrollId, 'Bonus', 1),
    () => mei.do('payroll/deletePayrollPayItmList', { payrollPayItmIdList: payrollPayItmId }),
    () => mei.do('payroll/deletePayrollListByStat', { payrollIdList: payrollId }),
  ]) {
    expect(change).toThrow('This can no longer be changed');
  }
  checkBooks(store);
});

// The claim is dated in the earlier month, but a payroll of a later month may take it too.
// Whichever is saved first while the claim is free gets it.
it('pays a claim once, and frees it when its payroll is rejected or deleted', () => {
  const { mei, wei, write, save, addClaim, stored } = setUp();
  addClaim(42.5, EARLIER);
  const [first, second] = [write({ bizDate: EARLIER }), write()];
  // Relies on the save answering a text that is not empty; otherwise the amount would never be
  // read.
  const claimAfterSave = (payrollId: number) => save(payrollId) && stored(payrollId).mnyClaim;
  expect([first, second].map(claimAfterSave)).toEqual([42.5, 0]);

  wei.do('payroll/rejectPayroll', { payroll: { payrollId: first } });
  // The order is turned round on purpose: the second payroll is saved first and takes the freed
  // claim, so the rejected one finds nothing left.
  expect([second, first].map(claimAfterSave)).toEqual([42.5, 0]);
  // Saving a rejected payroll submits it again.
  expect(stored(first).stat).toBe(Stat.COMMON_CREATE);

  mei.do('payroll/deletePayrollListByStat', { payrollIdList: second });
  expect(claimAfterSave(first)).toBe(42.5);
});

it("takes the new staff member's salary and regular items, and keeps the lines added by hand", () => {
  const { mei, priya, wei, store, write, addLine, stored } = setUp();
  const payrollId = write();
  addLine(payrollId, 'Bonus', 500);
  // Changes the staff member of the same payroll, so lines of the former one have to give way
  // while the bonus stays.
  const payTo = ({ user: staffId }: DemoUser) => {
    mei.do('payroll/updateDefaultPayrollStaff', { payroll: { payrollId, staffId } });
    return stored(payrollId);
  };
  // 5400 is the salary of wei. The bonus of 500 and regular items of 150 make it 6050.
  expect(payTo(wei)).toMatchObject({ staffName: 'Wei Jie Goh', mnyBase: 5400, mnyPayroll: 6050 });
  // Without a job there is no salary to take over, and the base becomes 0 instead of keeping the
  // 5400 of wei.
  store.delete(staffJobs, { userId: priya.user });
  expect(payTo(priya).mnyBase).toBe(0);
});

// Paid are 1 + 0.5 worked days and two days of paid leave, 3.5 in all, or 8 + 4 + 8 + 8 = 28
// hours. Unpaid are 0.5 + 2 planned days and one day of leave outside the plan, 3.5 as well.
// Overtime adds 2 hours × 1.5 × 20 = 60. So the monthly salary gives 3600 - 560 + 60 = 3100, and
// the other two types 560 + 60 = 620.
it.each([
  // Of five planned days one is worked whole, one half, one is paid leave and two are missed. Two
  // more days of leave, one of them paid, were never planned.
  [SalaryType.MONTH, 3600 - 3.5 * 160 + 60],
  [SalaryType.DAYS, 3.5 * 160 + 60],
  [SalaryType.HOURS, 28 * 20 + 60],
])('works out the base of salary type %i from the attendances', (salaryType, mnyBase) => {
  const { arun, store, write, stored } = setUp();
  const staffId = arun.user;
  const terms = { salaryType, salaryDay: 160, salaryHour: 20, attendance: 1, schedule: 1 };
  store.update(staffJobs, { userId: staffId }, terms);
  const { SCHEDULE_DONE, SCHEDULE_PAID_LEAVE, SCHEDULE_NOT_PAID_LEAVE, SCHEDULE_APPROVED } = Stat;
  // Each day has two shifts.
  [SCHEDULE_DONE, SCHEDULE_DONE, SCHEDULE_PAID_LEAVE, SCHEDULE_NOT_PAID_LEAVE, SCHEDULE_APPROVED]
    .map((stat, day) => ({ staffId, stat, bizDate: dayAfter(MONTH, day), workHours: 4 }))
    .forEach((shift) => [shift, shift].forEach((one) => store.insert(schedules, one)));
  // The keys count days from the start of the month and arrive as strings, hence the plus sign.
  // Days 2 and 3 are also leave in the schedule and must not count twice; days 7 and 8 have no
  // shifts.
  for (const [day, paid] of Object.entries({ 2: 1, 3: 0, 7: 1, 8: 0 })) {
    const bizDate = dayAfter(MONTH, +day);
    store.insert(leaveDays, { staffId, bizDate, paid, unpaid: 1 - paid });
  }
  const approved = { stat: Stat.ATTENDANCE_APPROVED };
  const day = { staffId, ...approved, workDay: 1, workHours: 8 };
  // Each entry replaces parts of a full approved day. The last is still pending, so its planned
  // day counts as missed.
  for (const attendance of [
    { bizDate: MONTH, overtime: 2, paidType: 1.5 },
    { bizDate: dayAfter(MONTH, 1), workDay: 0.5, workHours: 4 },
    { bizDate: dayAfter(MONTH, 4), stat: Stat.ATTENDANCE_PANDING },
  ]) {
    store.insert(attendances, { ...day, ...attendance });
  }
  // The typed 9999 does not survive: for a salary by attendance the base is worked out anew.
  expect(stored(write({ mnyBase: 9999 })).mnyBase).toBe(mnyBase);
});

// The rates in force when the earlier month was paid must apply, not those of the new job terms. A
// day gives 160 and 7 hours give 7 × 20 = 140. Overtime gives 0.8 × 1.5 × 20 = 24; at the new rate
// of 25 it would be 30.
it.each([
  [SalaryType.DAYS, 160, 24],
  [SalaryType.HOURS, 7 * 20, 24],
])('pays with the next payroll what was approved late: type %i', (salaryType, pay, overtime) => {
  const { arun, wei, store, write, stored } = setUp();
  const [staffId, stat] = [arun.user, Stat.ATTENDANCE_APPROVED];
  const employ = (changes: object) => store.update(staffJobs, { userId: staffId }, changes);
  employ({ salaryType, salaryDay: 160, salaryHour: 20, attendance: 1, schedule: 1 });
  // The earlier month is approved before any work is recorded in it. Only then does the attendance
  // below count as late.
  wei.do('payroll/approvePayroll', { payroll: { payrollId: write({ bizDate: EARLIER }) } });
  const worked = { workDay: 1, workHours: 7, overtime: 0.8, paidType: 1.5 };
  const late = { staffId, stat, bizDate: EARLIER };
  store.insert(attendances, { ...late, ...worked });
  // The new terms have other rates throughout, so a mix-up of old and new would change the sum.
  employ({ salaryType: SalaryType.MONTH, salary: 4000, salaryDay: 180, salaryHour: 25 });
  const { mnyBase, mnyPayroll } = stored(write());
  // The late pay does not touch the basic salary of 4000. It comes as lines on top, next to the
  // allowance of 150.
  expect([mnyBase, mnyPayroll]).toEqual([4000, 4000 + 150 + pay + overtime]);
});

// For a typed salary the leave becomes a line of its own and the base stays at 3600. A day costs
// 160, so 2.5 unpaid days cost 400.
it('deducts unpaid leave from a typed monthly salary: in its month, or later if that is paid', () => {
  const { mei, wei, arun, store, write, save, stored } = setUp();
  store.update(staffJobs, { userId: arun.user }, { salaryDay: 160 });
  /** In the first week of a month. */
  const takeLeave = (startDate: string, paidDays: number, notPaidDays: number) => {
    const week = { startDate, endDate: dayAfter(startDate, 6) };
    const leve = { staffId: arun.user, type: 1, ...week };
    const { leveId } = mei.do('leave/createLeve', { leve }) as Leve;
    const days = paidDays + notPaidDays;
    // The approver decides how the days split into paid and unpaid; only the unpaid ones are
    // deducted.
    wei.do('leave/approveLeve', { leve: { leveId, days, paidDays, notPaidDays } });
  };
  takeLeave(MONTH, 1, 2.5);
  const payrollId = write();
  expect(store.first(payrollLines, { payrollId, rmk: 'Unpaid Leave: 2.5' })?.mny).toBe(400);
  expect(stored(payrollId)).toMatchObject({ mnyBase: 3600, mnyPayroll: 3600 + 150 - 400 });
  // Moved to the earlier month, the payroll loses the deduction, because that leave is not in its
  // month.
  save(payrollId, { bizDate: EARLIER });
  expect(stored(payrollId).mnyPayroll).toBe(3600 + 150);

  wei.do('payroll/approvePayroll', { payroll: { payrollId } });
  // This leave falls in a month that is already approved, so its 160 go to the next payroll,
  // beside the 400 of that month's own leave.
  takeLeave(EARLIER, 0, 1);
  const later = write();
  expect(stored(later).mnyPayroll).toBe(3600 + 150 - 400 - 160);

  const payLater = () => wei.do('payroll/approvePayroll', { payroll: { payrollId: later } });
  // Deleting the leave makes the saved deduction outdated. Approval is refused until a save
  // removes the 160, and 3600 + 150 - 400 remains.
  mei.do('leave/deleteLeveListByStat', { leveIdList: mei.latest(leves).leveId });
  expect(payLater).toThrow('must be saved again');
  save(later);
  payLater();
  expect(stored(later).mnyPayroll).toBe(3600 + 150 - 400);
});

// With no job there is no day's rate, and with the deduction item disabled there is no item to
// book on. The line is still proposed, with the amount 0 and the name "Basic Salary", so that the
// preparer sees the leave.
it('proposes unpaid leave without a rate or a pay item, and a second regular item like the first', () => {
  const { mei, arun, store, write, save, stored } = setUp();
  const { user: staffId } = arun;
  store.delete(staffJobs, { userId: staffId });
  const { payItmId: payItmIdList } = store.first(payItms, { name: 'Salary deduction' })!;
  mei.do('payroll/disableCustPayItmList', { payItmIdList });
  store.insert(leaveDays, { staffId, bizDate: MONTH, unpaid: 1 });
  const payrollId = write({ mnyBase: 1000 });
  const proposed = () => store.first(payrollLines, { payrollId, rmk: 'Unpaid Leave: 1' })!;
  expect(proposed()).toMatchObject({ name: 'Basic Salary', mny: 0 });
  const payrollPayItm = { payrollPayItmId: proposed().payrollPayItmId, mny: 40 };
  mei.do('payroll/updatePayrollPayItm', { payrollPayItm });
  // The typed 40 is subtracted although the line has no pay item: it carries the category of a
  // deduction itself.
  expect(stored(payrollId).mnyPayroll).toBe(1000 + 150 - 40);

  // A fitting item changes what the line is proposed for, from item 0 to the new one. The next
  // save therefore replaces the line, and the typed 40 is lost.
  const payItm = { name: 'Days off', catgyType: Type.PAYITM_T_DEDUCTION };
  mei.do('payroll/createCustPayItm', { payItm });
  save(payrollId);
  expect(proposed()).toMatchObject({ name: 'Days off', mny: 0 });

  // The id is taken out, so that the copy becomes a second item that is otherwise the same. Both
  // must be paid, which works only if lines are told apart by the id of the regular item.
  const { staffPayItmId, ...allowance } = store.first(staffPayItms, { staffId })!;
  mei.do('payroll/createStaffPayItm', { staffPayItm: allowance });
  save(payrollId);
  expect(stored(payrollId).mnyPayroll).toBe(1000 + 150 + 150);
  // Disabling one of the two removes just its own line and leaves the other 150.
  mei.do('payroll/disableStaffPayItmList', { staffPayItmIdList: staffPayItmId });
  save(payrollId);
  expect(stored(payrollId).mnyPayroll).toBe(1000 + 150);
});

it('is not approved without the leave that was granted since its last save', () => {
  const { wei, arun, store, write, save, stored } = setUp();
  store.update(staffJobs, { userId: arun.user }, { salaryDay: 160 });
  const takeUnpaidDay = (bizDate: string) =>
    store.insert(leaveDays, { staffId: arun.user, bizDate, unpaid: 1 });
  takeUnpaidDay(MONTH);
  const payrollId = write();
  // The preparer lets the first day pass. With a second one, both are proposed again.
  store.delete(payrollLines, { payrollId, rmk: 'Unpaid Leave: 1' });
  // The proposal is now for two days instead of one, so it counts as new and the earlier deletion
  // no longer holds.
  takeUnpaidDay(dayAfter(MONTH, 1));
  const approve = () => wei.do('payroll/approvePayroll', { payroll: { payrollId } });
  expect(approve).toThrow('must be saved again');
  // Saved twice to show that an unchanged proposal adds no second line: 2 × 160 = 320 is deducted
  // once.
  save(payrollId);
  save(payrollId);
  approve();
  expect(stored(payrollId).mnyPayroll).toBe(3600 + 150 - 320);
});

// The two approved days make one line with their number; the pending one is left out. The match on
// an array also checks its length, so a line for each day would fail.
it('proposes the pay items of the approved attendances, for the preparer to fill in', () => {
  const { arun, store, write } = setUp();
  const { payItmId } = store.first(payItms, { name: 'Bonus' })!;
  [Stat.ATTENDANCE_APPROVED, Stat.ATTENDANCE_APPROVED, Stat.ATTENDANCE_PANDING].forEach(
    (stat, day) => {
      const bizDate = dayAfter(MONTH, day);
      const attendance = { staffId: arun.user, bizDate, stat };
      store.insert(attendancePayItms, {
        relId: store.insert(attendances, attendance).attendanceId,
        payItmId,
      });
    },
  );
  expect(store.find(payrollLines, { payrollId: write(), payItmId })).toMatchObject([
    { mny: 0, rmk: 'Attendances: 2' },
  ]);
});

it('proposes the overtime of a fixed salary, anew when more of it is approved', () => {
  const { mei, wei, arun, store, write, save, stored } = setUp();
  store.update(staffJobs, { userId: arun.user }, { salaryHour: 20.45 });
  const work = (day: number, hours: number, paidType = 1.5) =>
    store.insert(attendances, {
      staffId: arun.user,
      bizDate: dayAfter(MONTH, day),
      stat: Stat.ATTENDANCE_APPROVED,
      overtime: hours,
      paidType,
    });
  const rows = (payrollId: number) =>
    (
      mei.do('payroll/getPayrollPayItmList', { payrollPayItm: { payrollId } }) as {
        PayrollPayItm: PayrollPayItm[];
      }
    ).PayrollPayItm.map(({ name, mny }) => `${name}: ${mny}`);
  work(1, 2.5);
  work(2, 1);
  work(3, 4, 2);
  const payrollId = write();
  expect(rows(payrollId)).toContain('Overtime (Hours: 3.5 × 1.5, 4 × 2): 270.96');
  // The line is found by its proposed amount, so this must come before the amount is changed.
  const { payrollPayItmId } = store.first(payrollLines, { payrollId, mny: 270.96 })!;
  const payrollPayItm = { payrollPayItmId, mny: 265 };
  mei.do('payroll/updatePayrollPayItm', { payrollPayItm });
  // Nothing about the overtime has changed, so the save keeps the 265 that the preparer typed.
  save(payrollId);
  expect(stored(payrollId).mnyPayroll).toBe(3600 + 150 + 265);

  // One more hour at 2 makes 15.25 hours, or 311.86. The line is replaced, and the typed 265 goes
  // with it.
  work(4, 1, 2);
  const approve = () => wei.do('payroll/approvePayroll', { payroll: { payrollId } });
  expect(approve).toThrow('must be saved again');
  save(payrollId);
  expect(rows(payrollId)).toEqual([
    'Transport allowance: 150',
    'Overtime (Hours: 3.5 × 1.5, 5 × 2): 311.86',
  ]);
});

// By attendance, leave and overtime go into the basic salary where there is a rate for them. Where
// the rate is 0, a line with the amount 0 asks the preparer instead: overtime without an hour's
// rate, leave without a day's rate. With both rates nothing is left to ask.
it.each([
  [SalaryType.DAYS, { salaryDay: 100, salaryHour: 0 }, ['Hours: 2 × 1.5']],
  [SalaryType.MONTH, { salaryDay: 0, salaryHour: 12 }, ['Unpaid Leave: 1']],
  [SalaryType.MONTH, { salaryDay: 100, salaryHour: 12 }, []],
])('proposes what salary type %i by attendance can not price: %o', (salaryType, rates, reasons) => {
  const { arun, store, write } = setUp();
  const { user: staffId } = arun;
  const terms = { salaryType, ...rates, attendance: 1, schedule: 1 };
  store.update(staffJobs, { userId: staffId }, terms);
  const day = { staffId, bizDate: MONTH };
  const stat = Stat.ATTENDANCE_APPROVED;
  store.insert(attendances, { ...day, stat, workDay: 1, overtime: 2, paidType: 1.5 });
  store.insert(leaveDays, { ...day, bizDate: dayAfter(MONTH, 1), unpaid: 1 });
  // Looking for the amount 0 leaves out the allowance of 150.
  const lines = store.find(payrollLines, { payrollId: write(), mny: 0 });
  expect(lines.map(({ rmk }) => rmk)).toEqual(reasons);
});

it('asks the preparer to approve only if there is no other, and the paid one last of all', () => {
  const { mei, arun, wei, priya, store, write, save } = setUp();
  const roleOf = ({ user }: DemoUser) => store.get(users, user)!.roleId;
  // Finds the step that is still open, hence the state; nothing is answered where no step is open.
  const approverOf = (custId: number) =>
    store.first(audits, { type: Type.AUDITREL_T_PAYROLL, custId, stat: Stat.COMMON_CREATE })
      ?.auditor;
  const payrollId = write();
  expect(approverOf(payrollId)).toBe(wei.user);
  const staffRole = roleOf(priya);
  store.update(users, priya.user, { roleId: roleOf(wei) });
  // The payroll is now for wei, who would otherwise approve it, so it goes to priya, who has just
  // been given the same role.
  save(payrollId, { staffId: wei.user });
  expect(approverOf(payrollId)).toBe(priya.user);

  store.update(users, arun.user, { roleId: roleOf(wei) });
  const ofArun = write();
  expect(approverOf(ofArun)).toBe(priya.user);
  // Disabling priya passes her open step on to wei at once; the payroll is not saved in between.
  mei.do('user/disableUserList', { userIdList: priya.user });
  expect(approverOf(ofArun)).toBe(wei.user);

  // With arun back in his role and priya disabled, only wei could approve, but he is the one paid.
  // So it falls to mei, who prepared it.
  store.update(users, arun.user, { roleId: staffRole });
  save(payrollId, { rmk: 'Corrected' });
  expect(approverOf(payrollId)).toBe(mei.user);
  // Here mei both prepares the payroll and is paid by it. Once wei has lost the role nobody else
  // is left, and she approves it herself.
  const ofMei = write({ staffId: mei.user });
  store.update(users, wei.user, { roleId: staffRole });
  save(ofMei, { rmk: 'Corrected' });
  expect(approverOf(ofMei)).toBe(mei.user);
});

// Both mei and wei have the role to prepare payrolls here. The routing alone decides that arun is
// offered to wei and refused to mei.
it("leaves a staff member's payroll to the preparer whom it is routed to", () => {
  const { mei, arun, wei, store, write } = setUp();
  store.update(users, wei.user, { roleId: store.get(users, mei.user)!.roleId });
  const type = Type.AUDITREL_T_PAYROLL_PREPARER;
  arun.setApprover(type, wei);
  const isOffered = (user: DemoUser) =>
    JSON.stringify(user.do('staff/getStaffListForPreparePayroll', {})).includes('Arun');
  expect([mei, wei].map(isOffered)).toEqual([false, true]);
  expect(write).toThrow('Somebody else prepares');
  expect(writePayroll(wei, { staffId: arun.user, bizDate: MONTH })).toBeGreaterThan(0);
});

// The attempts are functions that run one by one in the loop. Each is refused, so the two payrolls
// stay as they were written.
it('refuses what no form checks', () => {
  const { wei, write, save, addLine } = setUp();
  const payrollId = write();
  const other = write({ staffId: wei.user });
  for (const [attempt, refusal] of [
    [() => write({ staffId: 0 }), 'Please select a staff member'],
    [() => save(payrollId, { bizDate: '' }), 'Please select the month'],
    [() => save(payrollId, { mnyBase: -1 }), 'can not be negative'],
    [() => write({ bizDate: dayAfter(MONTH, 9) }), 'already has a payroll for this month'],
    [() => save(payrollId, { staffId: wei.user }), 'already has a payroll for this month'],
    [() => addLine(other, 'Rent', 5), 'Please select a pay item'],
    [() => addLine(other, 'Bonus', 0), 'Please enter the amount'],
    [() => addLine(other, 'Salary deduction', 5550.01), 'The deductions are more than the pay'],
  ] as const) {
    expect(attempt).toThrow(refusal);
  }
});

it('lists no drafts, and reports only the approved payrolls before the given day', () => {
  const { mei, wei, write } = setUp();
  const listed = (action: string, payroll: object) =>
    (mei.do(`payroll/${action}`, { payroll }) as { Payroll: Payroll[] }).Payroll.map(
      ({ payrollId }) => payrollId,
    );
  const [earlier, later] = [write({ bizDate: EARLIER }), write()];
  // This payroll lies in the period but is never approved, so the report has to leave it out.
  write({ staffId: mei.user, bizDate: EARLIER });
  for (const payrollId of [earlier, later]) {
    wei.do('payroll/approvePayroll', { payroll: { payrollId } });
  }
  // The end of the period is not part of it: the approved payroll dated on MONTH itself is
  // missing.
  expect(listed('getPayrollListForReport', { frDate: EARLIER, toDate: MONTH })).toEqual([earlier]);
  const draft = mei.do('payroll/createDefaultPayroll', {}) as Payroll;
  expect(listed('getPayrollList', {})).toContain(later);
  expect(listed('getPayrollList', {})).not.toContain(draft.payrollId);
});

it('shows a payroll and a fund to their staff member, and to no colleague', () => {
  const { mei, arun, priya, store, write, addLine } = setUp();
  // Writes a payroll and a fund for the given staff member, and answers the ways in which priya
  // may try to read them. Nothing is read until a test calls them.
  const attempts = (staffId: number) => {
    const payrollId = write({ staffId });
    addLine(payrollId, 'Bonus', 500);
    const { payrollPayItmId } = store.first(payrollLines, { payrollId })!;
    const fundId = writeFund(mei, { staffId, bizDate: MONTH, mnyOrd: 1000 });
    return [
      () => priya.do('payroll/getPayrollById', { payrollId }),
      () => priya.do('payroll/getPayrollPayItmList', { payrollPayItm: { payrollId } }),
      () => priya.do('payroll/getPayrollPayItmById', { payrollPayItmId }),
      () =>
        priya.do('payroll/download', { type: Type.REPORT_T_MNY_PAYROLL, payroll: { payrollId } }),
      () =>
        priya.do('payroll/download', {
          type: Type.REPORT_T_MNY_PAYROLL_LIST,
          payrollIdList: payrollId,
        }),
      () => priya.do('fund/getFundById', { fundId }),
    ];
  };
  for (const attempt of attempts(arun.user)) expect(attempt).toThrow(NO_RIGHT);
  for (const attempt of attempts(priya.user)) expect(attempt).not.toThrow();

  const list = (payroll: object) => priya.do('payroll/getPayrollList', { payroll });
  // A list is not refused like a single payroll: that of a colleague comes back empty, and one
  // without a staff member holds just her own.
  expect(list({ staffId: arun.user })).toEqual({ Payroll: [] });
  expect(list({ toDate: MONTH })).toMatchObject({ Payroll: [{ staffId: priya.user }] });
  const { payrollId } = store.first(payrolls, { staffId: priya.user }, 'payrollId DESC')!;
  // Being the one paid gives no right to save, approve or report, even for her own payroll.
  for (const action of ['saveDefaultPayroll', 'approvePayroll', 'getPayrollListForReport']) {
    expect(() => priya.do(`payroll/${action}`, { payroll: { payrollId } })).toThrow(NO_RIGHT);
  }
});

// The typed shares of 1 are replaced by calculated ones, and their sum is the total: 1700.11 +
// 1495.09 = 3195.2.
it("works out a fund's shares up to the ceiling, and books the employer's once it is approved", () => {
  const { mei, wei, store } = setUp();
  const form = { staffId: mei.user, bizDate: MONTH, mnyOrd: 9000, mnyAdd: 500.55, mnyLevy: 50 };
  const fundId = writeFund(mei, { ...form, mnyEmployee: 1, mnyEmployer: 1 });
  expect(() => writeFund(mei, form)).toThrow('already has a fund for this month');
  const step = { type: Type.AUDITREL_T_FUND, custId: fundId, stat: Stat.COMMON_CREATE };
  expect(store.find(audits, step)).toMatchObject([{ auditor: wei.user }]);

  // As with a payroll, amounts sent along with the approval change nothing.
  wei.do('fund/approveFund', { fund: { fundId, mnyOrd: 1, mnyLevy: 0 } });
  const shares = { mnyEmployee: 1700.11, mnyEmployer: 1495.09, mnyTot: 3195.2 };
  expect(store.get(funds, fundId)).toMatchObject({ mnyOrd: 9000, ...shares });
  const booked = { type: Type.STMTLOG_T_FUND, owner: fundId };
  // Only the employer's share of 1495.09 is booked for the fund, as wages against wages payable.
  // The employee's 1700.11 does not appear.
  expect(balanceOf(store, Account.WAGES, booked)).toBe(1495.09);
  expect(balanceOf(store, Account.WAGES_PAYABLE, booked)).toBe(-1495.09);
  checkBooks(store);
});
