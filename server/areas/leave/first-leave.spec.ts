/*
 * Takes leave all the way from the request to the payroll, to show that paid leave keeps a monthly
 * salary whole. Both tests follow the same order: save the staff terms, ask for leave, approve it,
 * and only then write the payroll of that month and read its amount from the store. The first
 * starts from a newly registered company in which one user does everything, the second from demo
 * staff with planned shifts.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { Leve } from '@app/crm/entity/leve';
import { LeveRecord } from '@app/crm/entity/leve-record';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { attendances } from '@server/areas/attendance/tables';
import { writePayroll } from '@server/areas/payroll/demo';
import { payrolls } from '@server/areas/payroll/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { dayAfter, monthStart, weekdayOf } from '@server/store/days';
import { registerCompany } from '@server/testing/company';
import { openDemo } from '@server/testing/demo';

it('pays the first annual leave in a new company, as its leave types say', () => {
  const demo = openDemo();
  registerCompany(demo.store, 'lan', { loc: 'CN', lang: 'zh_CN' });
  const [lan] = demo.users('lan');
  const staffId = lan.user;
  const month = monthStart(today());
  const terms = { salaryType: SalaryType.MONTH, salary: 8800, salaryDay: 400 };
  lan.do('staff/saveStaffAttr', { staffAttr: { userId: staffId, joinDate: month, ...terms } });

  // The first Monday on or after the first of the month. A month that begins on a Wednesday (3)
  // gives (8 - 3) % 7 = 5 days more, one that begins on a Monday gives 7 % 7 = 0.
  const startDate = dayAfter(month, (8 - weekdayOf(month)) % 7);
  const leve = { staffId, type: 1, startDate, endDate: dayAfter(startDate, 6) };
  const { leveId } = lan.do('leave/createLeve', { leve }) as Leve;
  lan.do('leave/approveLeve', { leve: { leveId } });
  const payrollId = writePayroll(lan, { staffId, bizDate: month });
  expect(lan.store.get(payrolls, payrollId)!.mnyPayroll).toBe(8800);

  const summary = lan.do('leave/getStaffCurrLeveRecordList', { leveRecord: { staffId } });
  // The test enters no entitlement: saving the request creates it from the leave type. Monday to
  // Sunday uses 5 days of it, since the weekend isn't counted.
  expect((summary as { LeveRecord: LeveRecord[] }).LeveRecord).toMatchObject([
    { typeName: '年假', days: 14, daysUse: 5, startDate: month },
  ]);
});

it.each([
  ['a public holiday falls into approved leave', 4, false],
  ['the first morning of approved leave is worked', 4.5, true],
])('pays the salary in full when %s', (_, days, isWorked) => {
  const [mei, arun] = openDemo().users('mei', 'arun');
  const { store, user: staffId } = arun;
  const { RS_YES, RS_NO } = SystemParam;
  const terms = { salaryType: SalaryType.MONTH, salary: 3100, salaryDay: 140 };
  const rules = { attendance: RS_YES, schedule: RS_YES, fund: RS_NO };
  const staffAttr = { userId: staffId, joinDate: '2024-01-02', ...terms, ...rules };
  mei.do('staff/saveStaffAttr', { staffAttr });
  const week = { startDate: '2025-03-10', endDate: '2025-03-14' };
  mei.do('schedule/createStaffWorkSchedule', {
    schedule: week,
    userIdList: staffId,
    systemInfoIdList: store.first(systemInfos, { list: 'workSchedule' })!.systemInfoId,
  });
  const { leveId } = arun.do('leave/createLeve', { leve: { staffId, type: 1, ...week } }) as Leve;
  // Fewer than the five days of the week are approved, all of them as paid. The day or half day
  // that remains is no counted leave, and must not lower the salary either.
  mei.do('leave/approveLeve', { leve: { leveId, days, paidDays: days, notPaidDays: 0 } });
  if (isWorked) {
    const [startDate, endDate] = ['09:00:00', '13:00:00'].map((time) => `2025-03-10 ${time}`);
    const attendance = { staffId, startDate, endDate };
    arun.do('attendance/createAttendanceWithPayItm', { attendance });
    // The approval needs the id of the new attendance, which is read back from the store.
    const { attendanceId } = arun.latest(attendances);
    mei.do('attendance/approveAttendance', { attendance: { attendanceId } });
  }
  const payrollId = writePayroll(mei, { staffId, bizDate: '2025-03-01' });
  expect(store.get(payrolls, payrollId)!.mnyPayroll).toBe(3100);
});
