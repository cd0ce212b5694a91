/*
 * Checks how a payroll corrects the months before it: days missed, worked or taken as unpaid leave
 * that came to light only after a month was paid. Each test starts with setUp, which opens a demo
 * store and returns helpers that act as employee, preparer or approver on a faked date. The order
 * of goTo, work and pay matters, since an approval notes what each month has earned by then, and a
 * later payroll corrects only what has changed since.
 */
import { extractText } from 'unpdf';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Leve } from '@app/crm/entity/leve';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { attendances, schedules } from '@server/areas/attendance/tables';
import { payItms } from '@server/areas/payments/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { FileAnswer } from '@server/channel/action';
import { checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { writePayroll } from './demo';
import { payrollLines, payrolls } from './tables';

const { RS_YES, RS_NO } = SystemParam;

// Without this, openDemo, which runs before the first goTo, would open the next test's store on
// the faked day that the last test ended with.
afterEach(() => void vi.useRealTimers());

/** A staff member whose basic salary attendances decide: 3,100 a month, 140 a day, 17.50 an hour. */
function setUp(terms: object = {}) {
  const demo = openDemo();
  // The helpers below read these variables when they are called, so after goTo they act through
  // the users fetched on the new day.
  let [mei, wei, arun] = demo.users('mei', 'wei', 'arun');
  const { store, user: staffId } = arun;
  // Payrolls from the demo data would count as earlier approved months.
  store.delete(payrolls, { staffId });
  const goTo = (day: string) => {
    vi.setSystemTime(`${day}T10:00`);
    [mei, wei, arun] = demo.users('mei', 'wei', 'arun');
  };
  // Each call starts from these terms again, so what an earlier call changed is lost unless it is
  // given anew.
  const employ = (changes: object) => {
    const pay = { salaryType: SalaryType.MONTH, salary: 3100, salaryDay: 140, salaryHour: 17.5 };
    const rules = { attendance: RS_YES, schedule: RS_YES, fund: RS_NO };
    const staffAttr = { userId: staffId, joinDate: '2025-01-02', ...pay, ...rules, ...changes };
    mei.do('staff/saveStaffAttr', { staffAttr });
  };
  /** Office hours on the weekdays of a period. */
  const plan = (startDate: string, endDate: string) =>
    mei.do('schedule/createStaffWorkSchedule', {
      schedule: { startDate, endDate },
      userIdList: staffId,
      systemInfoIdList: store.first(systemInfos, { list: 'workSchedule' })!.systemInfoId,
    });
  const work = (...days: string[]) => {
    for (const day of days) {
      const attendance = { staffId, startDate: `${day} 09:00:00`, endDate: `${day} 18:00:00` };
      arun.do('attendance/createAttendanceWithPayItm', { attendance });
      // The attendance is found by being the latest, so it has to be approved before the next one
      // is made.
      const { attendanceId } = arun.latest(attendances);
      mei.do('attendance/approveAttendance', { attendance: { attendanceId } });
    }
  };
  const write = (month: string) => writePayroll(mei, { staffId, bizDate: `${month}-01` });
  const save = (payrollId: number, form: object = {}) =>
    mei.do('payroll/saveDefaultPayroll', { payroll: { payrollId, ...form } });
  const approve = (payrollId: number) => {
    wei.do('payroll/approvePayroll', { payroll: { payrollId } });
    return store.get(payrolls, payrollId)!.mnyPayroll;
  };
  const lineOf = (payrollId: number, rmk: string) =>
    store.first(payrollLines, { payrollId, rmk: `Attendance and leave: ${rmk}` });
  goTo('2025-05-26');
  employ(terms);
  return {
    store,
    staffId,
    goTo,
    employ,
    plan,
    work,
    write,
    save,
    approve,
    lineOf,
    pay: (month: string) => approve(write(month)),
    total: (payrollId: number) => store.get(payrolls, payrollId)!.mnyPayroll,
    change: (payrollPayItmId: number, mny: number) =>
      mei.do('payroll/updatePayrollPayItm', { payrollPayItm: { payrollPayItmId, mny } }),
    remove: (payrollPayItmId: number) =>
      mei.do('payroll/deletePayrollPayItmList', { payrollPayItmIdList: payrollPayItmId }),
    addLine: (payrollId: number, name: string, mny: number) =>
      mei.do('payroll/createOrUpdatePayrollPayItm', {
        payrollPayItm: { payrollId, payItmId: store.first(payItms, { name })!.payItmId, mny },
      }),
    takeLeave: (startDate: string, paidDays: number, notPaidDays: number) => {
      const leve = { staffId, type: 1, startDate, endDate: startDate };
      const { leveId } = arun.do('leave/createLeve', { leve }) as Leve;
      const days = paidDays + notPaidDays;
      mei.do('leave/approveLeve', { leve: { leveId, days, paidDays, notPaidDays } });
    },
    payslip: async () => {
      const payroll = { payrollId: arun.latest(payrolls).payrollId };
      const type = TypeParam.REPORT_T_MNY_PAYROLL;
      const { bytes } = arun.do('payroll/download', { type, payroll }) as FileAnswer;
      return (await extractText(new Uint8Array(await bytes), { mergePages: true })).text;
    },
  };
}

it('takes days missed after a payroll with the next, and gives back those approved later', async () => {
  const { store, goTo, employ, plan, work, write, pay, payslip } = setUp();
  plan('2025-05-26', '2025-05-30');
  work('2025-05-26');
  goTo('2025-05-28');
  work('2025-05-27');
  // On 28 May, the days from the 28th on don't count as missed yet, so the full salary is paid.
  expect(pay('2025-05')).toBe(3100);

  // Of the last three days, one was worked and approved, one is approved only in July, one was missed.
  goTo('2025-06-27');
  work('2025-05-30');
  employ({ salary: 3410, salaryDay: 155 });
  // The two days cost the 140 a day of May's own terms, not the new 155.
  expect(pay('2025-06')).toBe(3410 - 2 * 140);
  expect(await payslip()).toMatch(/Basic Salary.*Attendance and leave: 2025-05.*-280\.00/s);
  goTo('2025-07-30');
  work('2025-05-28');
  expect(pay('2025-07')).toBe(3410 + 140);
  expect(pay('2025-08')).toBe(3410);

  // August's 21 working days are missed after its payroll, and so are the 22 of September, of whose
  // salary nothing is left to take them from.
  plan('2025-08-01', '2025-09-30');
  goTo('2025-10-01');
  expect(pay('2025-09')).toBe(0);
  // August's debt isn't carried on: September's approval has noted what August earned by then, and
  // only a change since would make a line.
  expect(pay('2025-10')).toBe(3410);
  write('2025-11');
  checkBooks(store);
});

it('gives back no more than it has taken, whatever the preparer made of the line', () => {
  const { goTo, plan, work, write, save, approve, pay, lineOf, total, change, remove } = setUp();
  const [wednesday, thursday, friday] = ['2025-05-28', '2025-05-29', '2025-05-30'];
  plan(wednesday, friday);
  expect(pay('2025-05')).toBe(3100);
  goTo('2025-06-27');
  const june = write('2025-06');
  expect(lineOf(june, '2025-05')?.mny).toBe(420);
  // Two of the days were worked, but aren't approved yet.
  change(lineOf(june, '2025-05')!.payrollPayItmId, 140);
  save(june);
  expect(approve(june)).toBe(3100 - 140);
  goTo('2025-07-28');
  work(wednesday);
  expect(pay('2025-07')).toBe(3100);
  work(thursday);
  expect(pay('2025-08')).toBe(3100);
  work(friday);
  // June's approval noted 2,680 as earned in May, but 2,960 stayed paid. The three approvals raise
  // the earnings to 2,820, 2,960 and 3,100, so -140, 0 and then 140 is open, and only the last day
  // is given back.
  expect(pay('2025-09')).toBe(3100 + 140);

  plan('2025-10-30', '2025-10-31');
  expect(pay('2025-10')).toBe(3100);
  goTo('2025-11-03');
  const november = write('2025-11');
  remove(lineOf(november, '2025-10')!.payrollPayItmId);
  save(november);
  expect(approve(november)).toBe(3100);
  // The removal holds: November's approval noted October's lower earnings, so December finds no
  // change.
  expect(total(write('2025-12'))).toBe(3100);
});

it('pays what was approved late with the next payroll, after months without any', () => {
  const { goTo, employ, work, pay, takeLeave } = setUp({ salaryType: SalaryType.DAYS });
  work('2025-05-26');
  expect(pay('2025-05')).toBe(140);
  goTo('2025-06-10');
  work('2025-05-27');
  goTo('2025-08-20');
  work('2025-08-19');
  expect(pay('2025-08')).toBe(280);
  work('2025-08-20');
  // May's late day went into August, and August isn't earlier than June, so June has nothing to
  // pay. Its approval leaves August's noted earnings alone, which is why September still finds the
  // 20th.
  expect(pay('2025-06')).toBe(0);
  expect(pay('2025-09')).toBe(140);

  // The same for the unpaid leave of a salary that is typed.
  employ({ attendance: RS_NO, schedule: RS_NO });
  expect(pay('2025-10')).toBe(3100);
  takeLeave('2025-10-01', 0, 1);
  expect(pay('2025-12')).toBe(3100 - 140);
  expect(pay('2025-11')).toBe(3100);
});

it('takes back only what the other lines of a payroll leave, and lets the rest go', () => {
  const { store, staffId, goTo, plan, work, write, save, approve, pay, lineOf, addLine, remove } =
    setUp();
  plan('2025-05-26', '2025-05-30');
  expect(pay('2025-05')).toBe(3100);
  goTo('2025-06-02');
  const june = write('2025-06');
  expect(lineOf(june, '2025-05')?.mny).toBe(700);
  addLine(june, 'Salary deduction', 2500);
  expect(lineOf(june, '2025-05')?.mny).toBe(600);
  addLine(june, 'Salary deduction', 600);
  expect(lineOf(june, '2025-05')?.mny).toBe(0);
  // The attendance line is at 0 by now, so only the second deduction matches 600. Once it is gone,
  // the attendance line may take 600 again.
  remove(store.first(payrollLines, { payrollId: june, mny: 600 })!.payrollPayItmId);
  save(june);
  expect(approve(june)).toBe(0);
  work('2025-05-26', '2025-05-27', '2025-05-28');
  // May has now earned 2,820 after a noted 2,400, a change of 420. But 2,500 stayed paid after the
  // 600 taken back, so only 320 is open, and the smaller amount counts.
  expect(pay('2025-07')).toBe(3100 + 320);
  expect(store.count(payrolls, { staffId })).toBe(3);
});

it('pays of a month that a former version has paid only what was approved since, and takes nothing', () => {
  const { store, staffId, goTo, plan, work, write, pay, takeLeave } = setUp();
  plan('2025-05-19', '2025-05-30');
  // Whether it was typed is unknown.
  store.update(payrolls, write('2025-05'), { mnyBase: 2000, stat: 20, isConverted: 1 });
  goTo('2025-06-25');
  expect(pay('2025-06')).toBe(3100);
  work('2025-05-19');
  takeLeave('2025-05-20', 0, 1);
  // With nine of ten planned days missed or unpaid, May has earned 3,100 - 1,260 = 1,840. That is
  // less than the 2,000 paid, so the 19th brings nothing.
  expect(pay('2025-07')).toBe(3100);
  store.update(payrolls, { staffId, bizDate: '2025-05-01 00:00:00' }, { mnyBase: 1000 });
  work('2025-05-21');
  expect(pay('2025-08')).toBe(3100 + 140);
  expect(pay('2025-09')).toBe(3100);

  // A line has corrected it together with another month, so what was taken back of it is unknown.
  const may = { staffId, bizDate: '2025-05-01 00:00:00' };
  // With 2, the amount already paid no longer limits the change. With 1, a paid 3,100 would leave
  // nothing open, and the 22nd would bring nothing.
  store.update(payrolls, may, { mnyBase: 3100, isConverted: 2 });
  work('2025-05-22');
  expect(pay('2025-10')).toBe(3100 + 140);
  expect(pay('2025-11')).toBe(3100);
});

it('pays a joiner for the whole time since the join date, if shifts were planned before it', () => {
  const { store, goTo, plan, pay, work } = setUp({ joinDate: '2025-05-17' });
  plan('2025-05-01', '2025-05-31');
  const due = store.find(schedules, {}, { frDate: '2025-05-17', toDate: '2025-05-31' });
  // The set keeps a day with several schedules from being worked twice.
  work(...new Set(due.map(({ bizDate }) => bizDate)));
  goTo('2025-06-01');
  // 15 of 31 days.
  expect(pay('2025-05')).toBe(1500);
});

it('begins a waiting payroll again with the salary once attendances no longer decide it', () => {
  const { goTo, employ, plan, takeLeave, write, save, approve, total } = setUp();
  plan('2025-05-26', '2025-05-30');
  takeLeave('2025-05-26', 0, 1);
  goTo('2025-05-31');
  const may = write('2025-05');
  // The day of unpaid leave is also a planned day without attendance, yet it is deducted only
  // once.
  expect(total(may)).toBe(3100 - 5 * 140);
  employ({ attendance: RS_NO });
  expect(() => approve(may)).toThrow('must be saved again');
  save(may);
  expect(total(may)).toBe(3100 - 140);

  employ({});
  save(may);
  employ({ attendance: RS_NO });
  // A typed amount takes the place of the 3,100, and the unpaid leave still comes off it.
  save(may, { mnyBase: 3000 });
  expect(approve(may)).toBe(3000 - 140);
});
