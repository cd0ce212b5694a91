import { extractText } from 'unpdf';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Leve } from '@app/crm/entity/leve';
import { attendances, schedules } from '@server/areas/attendance/tables';
import { Account } from '@server/areas/ledger/account';
import { staffJobs } from '@server/areas/staff/tables';
import { FileAnswer } from '@server/channel/action';
import { dayAfter, monthEnd } from '@server/store/days';
import { balanceOf, checkBooks } from '@server/testing/books';
import { addClaim } from '@server/testing/claims';
import { openDemo } from '@server/testing/demo';
import { writePayroll } from './demo';

it("takes a staff member's attendance, leave and claim to the payslip and the books", async () => {
  const [mei, wei, priya] = openDemo().users('mei', 'wei', 'priya');
  const { store, user: staffId } = priya;
  const { RS_YES } = SystemParam;
  const terms = { salary: 2640, salaryDay: 120, salaryHour: 15 };
  store.update(staffJobs, { userId: staffId }, { ...terms, attendance: RS_YES, schedule: RS_YES });
  const owedBefore = balanceOf(store, Account.WAGES_PAYABLE);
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
  mei.do('attendance/approveAttendance', {
    attendance: { attendanceId, overtime: 2, paidType: 1.5 },
  });
  const leave = { staffId, type: 1, startDate: firstOff, endDate: lastOff };
  const { leveId } = priya.do('leave/createLeve', { leve: leave }) as Leve;
  mei.do('leave/approveLeve', { leve: { leveId, days: 2, paidDays: 1, notPaidDays: 1 } });
  const claimId = addClaim(priya, { crtDate: worked, mny: 40 });
  mei.do('claim/verifyClaim', { claim: { claimId } });
  mei.do('claim/approveClaim', { claim: { claimId, mnyClaim: 35 } });
  const payroll = { payrollId: writePayroll(mei, { staffId, bizDate: worked }) };
  wei.do('payroll/approvePayroll', { payroll });

  // The salary less a day, plus three hours' pay; then the claim and the demo's allowance.
  const payslip = priya.do('payroll/download', { type: TypeParam.REPORT_T_MNY_PAYROLL, payroll });
  const pdf = new Uint8Array(await (payslip as FileAnswer).bytes);
  const { text } = await extractText(pdf, { mergePages: true });
  expect(text).toMatch(/2,565\.00.*35\.00.*150\.00.*2,750\.00/s);
  expect(balanceOf(store, Account.WAGES_PAYABLE)).toBeCloseTo(owedBefore - 2750);
  checkBooks(store);
});
