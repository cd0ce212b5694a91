/*
 * Takes demo staff through whole months of shifts, attendances, leave and claims, and compares
 * their pay with sums worked out by hand. Staff act through `do`, one user writes a payroll from
 * what has been recorded, and another approves it. Each test opens its own demo, so terms and
 * shifts don't carry over from one to the next. The order of the steps matters: a schedule comes
 * before the attendance that is read from it, and approvals come before the payroll that should
 * count them.
 */
import { extractText } from 'unpdf';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { Leve } from '@app/crm/entity/leve';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { attendances, schedules } from '@server/areas/attendance/tables';
import { Account } from '@server/areas/ledger/account';
import { systemInfos } from '@server/areas/settings/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { FileAnswer } from '@server/channel/action';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { dayAfter, monthEnd } from '@server/store/days';
import { balanceOf, checkBooks } from '@server/testing/books';
import { addClaim } from '@server/testing/claims';
import { openDemo } from '@server/testing/demo';
import { writeOther } from '@server/testing/other-money';
import { writePayroll } from './demo';
import { payrolls } from './tables';

it("takes a staff member's attendance, leave and claim to the payslip and the books", async () => {
  const [mei, wei, priya] = openDemo().users('mei', 'wei', 'priya');
  const { store, user: staffId } = priya;
  const { RS_YES } = SystemParam;
  const terms = { salary: 2640, salaryDay: 120, salaryHour: 15 };
  store.update(staffJobs, { userId: staffId }, { ...terms, attendance: RS_YES, schedule: RS_YES });
  const owedBefore = balanceOf(store, Account.WAGES_PAYABLE);
  // Counted from a month's end, the three days open one month, so a single payroll covers the
  // shift and both days of leave.
  const [worked, firstOff, lastOff] = [1, 2, 3].map((day) => dayAfter(monthEnd(today(), -5), day));
  const shift = (day: string) => ({
    staffId,
    startDate: `${day} 09:00:00`,
    endDate: `${day} 18:00:00`,
  });
  for (const day of [worked, firstOff, lastOff]) {
    wei.do('schedule/createSchedule', { schedule: shift(day) });
    const scheduleIdList = store.first(schedules, { staffId, bizDate: day })!.scheduleId;
    wei.do('schedule/enableScheduleList', { scheduleIdList });
  }

  priya.do('attendance/createAttendanceWithPayItm', { attendance: shift(worked) });
  const { attendanceId } = store.first(attendances, { staffId, bizDate: worked })!;
  // The approver grants 2 hours at 1.5, which is paid as three hours: 3 × 15 = 45.
  mei.do('attendance/approveAttendance', {
    attendance: { attendanceId, overtime: 2, paidType: 1.5 },
  });
  const leave = { staffId, type: 1, startDate: firstOff, endDate: lastOff };
  const { leveId } = priya.do('leave/createLeve', { leve: leave }) as Leve;
  // Both days are approved, but only the unpaid one costs a day's rate of 120.
  mei.do('leave/approveLeve', { leve: { leveId, days: 2, paidDays: 1, notPaidDays: 1 } });
  const claimId = addClaim(priya, { crtDate: worked, mny: 40 });
  mei.do('claim/verifyClaim', { claim: { claimId } });
  // Less is approved than was claimed, so the payslip has to show 35 and not 40.
  mei.do('claim/approveClaim', { claim: { claimId, mnyClaim: 35 } });
  const payroll = { payrollId: writePayroll(mei, { staffId, bizDate: worked }) };
  wei.do('payroll/approvePayroll', { payroll });

  // The salary less a day, plus three hours' pay; then the claim and the demo's allowance.
  const payslip = priya.do('payroll/download', { type: TypeParam.REPORT_T_MNY_PAYROLL, payroll });
  const pdf = new Uint8Array(await (payslip as FileAnswer).bytes);
  const { text } = await extractText(pdf, { mergePages: true });
  // The order of the amounts counts, and the s flag lets the gaps span lines. 2,640 - 120 + 45 is
  // 2,565, and with 35 and 150 it comes to 2,750.
  expect(text).toMatch(/2,565\.00.*35\.00.*150\.00.*2,750\.00/s);
  // What is owed is a credit and so a negative balance: approval lowers it by the claim as well as
  // the wages.
  expect(balanceOf(store, Account.WAGES_PAYABLE)).toBeCloseTo(owedBefore - 2750);

  // Paying the same 2,750 clears the debt, which brings the account back to where it began.
  writeOther(mei, 'doneOtherExpense', 'Wages and claims paid', { mny: 2750 });
  expect(balanceOf(store, Account.WAGES_PAYABLE)).toBeCloseTo(owedBefore);
  checkBooks(store);
});

// March 2025 begins on a Saturday and has 21 weekdays and 10 weekend days. The days are fixed
// because the expected sums depend on that calendar.
it('pays a month of weekdays, of weekends and of shifts to the cent', async () => {
  const demo = openDemo();
  const [mei, wei, arun, priya] = demo.users('mei', 'wei', 'arun', 'priya');
  const { store } = mei;
  const hired = { userName: 'nora', firstName: 'Nora', lastName: 'Lim', custCode: 'N1' };
  const secret = { password: 'Orchid-2025', confirmPassword: 'Orchid-2025' };
  const { roleId } = store.get(users, priya.user)!;
  await mei.do('staff/createStaff', { user: { ...hired, ...secret, mobile: '9000', roleId } });
  const [nora] = demo.users('nora');
  const march = (day: number) => `2025-03-${String(day).padStart(2, '0')}`;
  const { RS_YES, RS_NO } = SystemParam;

  // The rules are spread last, so terms can't override them. The fund is switched off, which
  // leaves its contributions out of the expected pay.
  const employ = (staff: DemoUser, terms: object, byAttendance = RS_YES) => {
    const rules = { attendance: byAttendance, schedule: byAttendance, fund: RS_NO };
    const staffAttr = { userId: staff.user, joinDate: '2025-01-02', ...terms, ...rules };
    mei.do('staff/saveStaffAttr', { staffAttr });
  };
  // Arun isn't paid by attendance: he records one day below, and the other weekdays cost him
  // nothing. Only unpaid leave lowers his salary, while his overtime still counts.
  employ(
    arun,
    { salaryType: SalaryType.MONTH, salary: 3600, salaryDay: 163.64, salaryHour: 20.45 },
    RS_NO,
  );
  employ(priya, { salaryType: SalaryType.DAYS, salaryDay: 110.5, salaryHour: 13.8 });
  employ(nora, { salaryType: SalaryType.MONTH, salary: 2600, salaryDay: 130, salaryHour: 16.25 });

  // Schedules are found by name, so those that `addHours` makes must exist before they are planned
  // here.
  const plan = (staff: DemoUser, workSchedule: string, ...periods: [number, number][]) => {
    const named = { list: 'workSchedule', [WorkScheduleSlot.name]: workSchedule } as const;
    const { systemInfoId } = store.first(systemInfos, named)!;
    for (const [first, last] of periods) {
      mei.do('schedule/createStaffWorkSchedule', {
        schedule: { startDate: march(first), endDate: march(last) },
        userIdList: staff.user,
        systemInfoIdList: systemInfoId,
      });
    }
  };
  // The last argument is the rate for overtime on that schedule. The weekend's 2 turns Priya's 2
  // extra hours into 2 × 2 × 13.80 = 55.20.
  const addHours = (text4: string, text3: string, text1: string, text2: string, float1: number) =>
    mei.do('system/createCompanyWorkSchedule', {
      systemInfo: { text4, text3, text1, text2, val1: 8, float1 },
    });
  addHours('Weekend', '6,7,', '10:00', '18:00', 2);
  addHours('Early', '1,2,3,4,5,6,7,', '06:00', '14:00', 1.5);
  addHours('Late', '1,2,3,4,5,6,7,', '14:00', '22:00', 1.5);
  plan(arun, 'Office hours', [1, 31]);
  plan(priya, 'Weekend', [1, 31]);
  // Four days on and two off.
  plan(nora, 'Early', [1, 4], [13, 16], [25, 28]);
  // The blocks start six days apart, early and late in turn: 1, 7, 13, 19, 25 and 31. The month's
  // end cuts the last to one day, which makes 12 early and 9 late shifts.
  plan(nora, 'Late', [7, 10], [19, 22], [31, 31]);

  // Records the entitlement before the leave is requested and approved. Without `corrected`
  // nothing is added to the approval, so the server's own split into paid and unpaid days stands.
  const takeLeave = (
    staff: DemoUser,
    type: number,
    entitled: number,
    [first, last]: [number, number],
    corrected?: Partial<Leve>,
  ) => {
    const [startDate, endDate] = [first, last].map(march);
    const year = { startDate: '2025-01-01', endDate: '2025-12-31' };
    const leveRecord = { staffId: staff.user, type, days: entitled, ...year };
    mei.do('leave/createLeveRecord', { leveRecord });
    const leve = { staffId: staff.user, type, startDate, endDate };
    const { leveId } = staff.do('leave/createLeve', { leve }) as Leve;
    mei.do('leave/approveLeve', { leve: { leveId, ...corrected } });
  };
  // Friday the 21st to Thursday the 27th holds five weekdays; 3.5 are covered, which leaves 1.5
  // unpaid.
  takeLeave(arun, 1, 3.5, [21, 27]);
  // Only the 22nd and 23rd of these seven days are in her weekend schedule, so the leave counts as
  // 2 days.
  takeLeave(priya, 2, 14, [17, 23]);
  // The 17th and 18th are her days off, though she often works on Mondays.
  takeLeave(nora, 1, 2, [13, 18], { days: 4, paidDays: 2, notPaidDays: 2 });

  /** Attends the staff member's shifts of these days; the last of them for longer. */
  const work = (staff: DemoUser, days: number[], until: string) => {
    for (const day of days) {
      // The times come from the planned shift, so one helper serves early, late and office hours.
      // A day without a shift fails here.
      const { startDate, endDate } = store.first(schedules, {
        staffId: staff.user,
        bizDate: march(day),
      })!;
      // The last day is the last in the list, not the latest date.
      const end = day === days.at(-1) ? `${march(day)} ${until}:00` : endDate;
      const attendance = { staffId: staff.user, startDate, endDate: end };
      staff.do('attendance/createAttendanceWithPayItm', { attendance });
      const { attendanceId } = staff.latest(attendances);
      mei.do('attendance/approveAttendance', { attendance: { attendanceId } });
    }
  };
  // Attending until 20:30 gives 2.5 hours of overtime after an end at 18:00.
  work(arun, [12], '20:30');
  work(priya, [1, 2, 8, 9, 15, 16, 30], '20:00');
  // The 7th stands last so that its late shift, ending at 22:00, gets the 1.5 hours until 23:30.
  // The 28th is left out and is the missed shift.
  work(nora, [1, 2, 3, 4, 8, 9, 10, 19, 20, 21, 22, 25, 26, 27, 31, 7], '23:30');

  // Any day of the month names the month to pay; the amount is read back from the stored payroll
  // after approval.
  const pay = (staff: DemoUser) => {
    const payrollId = writePayroll(mei, { staffId: staff.user, bizDate: march(1) });
    wei.do('payroll/approvePayroll', { payroll: { payrollId } });
    return store.get(payrolls, payrollId)!.mnyPayroll;
  };
  // 5 days of leave, 1.5 of them unpaid: 3,600 - 1.5 × 163.64, and 2.5 hours × 1.5 × 20.45.
  expect(pay(arun)).toBe(3431.23);
  // 7 days worked, 2 of paid leave, 1 missed: 9 × 110.50, and 2 hours × 2 × 13.80.
  expect(pay(priya)).toBe(1049.7);
  // Of 21 shifts 16 worked, 2 paid and 2 unpaid leave, 1 missed: 2,600 - 3 × 130, and 1.5 × 1.5 × 16.25.
  expect(pay(nora)).toBe(2246.56);
  // The three payrolls alone make up the balance: 3,431.23 + 1,049.70 + 2,246.56 = 6,727.49.
  expect(balanceOf(store, Account.WAGES_PAYABLE, { day: march(31) })).toBe(-6727.49);
  checkBooks(store);
});

it('pays who joined in the month, took half a day off and was approved late to the cent', () => {
  const [mei, wei, arun] = openDemo().users('mei', 'wei', 'arun');
  const { store, user: staffId } = arun;
  const { RS_YES, RS_NO } = SystemParam;
  const terms = { salaryType: SalaryType.MONTH, salary: 3100, salaryDay: 140, salaryHour: 17.5 };
  const rules = { attendance: RS_YES, schedule: RS_YES, fund: RS_NO };
  const staffAttr = { userId: staffId, joinDate: '2025-05-12', ...terms, ...rules };
  mei.do('staff/saveStaffAttr', { staffAttr });
  const { systemInfoId } = store.first(systemInfos, { list: 'workSchedule' })!;
  // Only these days have shifts. The later weekdays of May have none, so they don't count as
  // missed.
  for (const [startDate, endDate] of [
    ['2025-05-12', '2025-05-16'],
    ['2025-06-02', '2025-06-03'],
  ]) {
    mei.do('schedule/createStaffWorkSchedule', {
      schedule: { startDate, endDate },
      userIdList: staffId,
      systemInfoIdList: systemInfoId,
    });
  }
  const leve = { staffId, type: 1, startDate: '2025-05-14', endDate: '2025-05-14' };
  const { leveId } = arun.do('leave/createLeve', { leve }) as Leve;
  // The request is for the whole day, but half a day is approved, all of it paid. The afternoon
  // attended below makes up the rest, so the 14th costs nothing.
  mei.do('leave/approveLeve', { leve: { leveId, days: 0.5, paidDays: 0.5, notPaidDays: 0 } });

  const work = (day: string, from = '09:00', until = '18:00') => {
    const attendance = { staffId, startDate: `${day} ${from}:00`, endDate: `${day} ${until}:00` };
    arun.do('attendance/createAttendanceWithPayItm', { attendance });
    const { attendanceId } = arun.latest(attendances);
    mei.do('attendance/approveAttendance', { attendance: { attendanceId } });
  };
  const pay = (bizDate: string) => {
    const payrollId = writePayroll(mei, { staffId, bizDate });
    wei.do('payroll/approvePayroll', { payroll: { payrollId } });
    return store.get(payrolls, payrollId)!.mnyPayroll;
  };
  // The 16th is left out until May has been paid, to leave a day for June's payroll to correct.
  for (const day of ['2025-05-12', '2025-05-13', '2025-05-15']) work(day);
  work('2025-05-14', '14:00', '20:30');
  // 20 of 31 days: 2,000, less the 16th, which isn't approved yet, and 2.5 × 1.5 × 17.50.
  expect(pay('2025-05-01')).toBe(1925.63);
  // Approving the 16th now can't change May's payroll, which is already approved.
  for (const day of ['2025-05-16', '2025-06-02', '2025-06-03']) work(day);
  // Both June shifts are attended, so the full salary is due, and the 140 that May took off for
  // the 16th comes back.
  expect(pay('2025-06-01')).toBe(3100 + 140);
  checkBooks(store);
});
