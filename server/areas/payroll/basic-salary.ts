import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { SalaryType, StaffAttr } from '@app/crm/entity/staff-attr';
import { USUAL_DAY } from '@server/areas/attendance/hours';
import { PLANNED } from '@server/areas/attendance/schedule-status';
import { attendances, schedules } from '@server/areas/attendance/tables';
import { leaveDays } from '@server/areas/leave/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { Month, monthOf } from './monthly';
import { PayrollRow } from './tables';

export function basicSalary(store: Store, payroll: PayrollRow): number {
  return isPaidByAttendance(store, payroll)
    ? earnedSalary(store, jobOf(store, payroll)!, monthOf(payroll))
    : cents(payroll.mnyBase);
}

/** Whether the basic salary is worked out from attendances. Otherwise the preparer types it. */
export function isPaidByAttendance(store: Store, payroll: PayrollRow): boolean {
  const job = jobOf(store, payroll);
  return job?.attendance === SystemParam.RS_YES && job.schedule === SystemParam.RS_YES;
}

function jobOf(store: Store, { staffId: userId }: PayrollRow) {
  return store.first(staffJobs, { userId });
}

/**
 * What a staff member has earned in a month by the approved attendances, overtime included. Hours
 * and days are paid as they were worked; a monthly salary loses a day's pay for each day missed.
 */
function earnedSalary(store: Store, job: StaffAttr, month: Month): number {
  const { userId: staffId, salaryType, salary = 0, salaryDay = 0, salaryHour = 0 } = job;
  // With what was approved too late for the payroll of an earlier month.
  const payMonth = month.frDate;
  const worked = store.find(attendances, { staffId, stat: Stat.ATTENDANCE_APPROVED, payMonth });
  const leave = store.find(leaveDays, { staffId, payMonth });
  const paidDays = [...worked, ...leave.map((day) => paidLeave(store, day))];
  const overtime = sumOf(worked, (day) => day.overtime * day.paidType) * salaryHour;
  if (salaryType === SalaryType.HOURS) {
    return cents(sumOf(paidDays, (day) => day.workHours) * salaryHour + overtime);
  }
  if (salaryType === SalaryType.DAYS) {
    return cents(sumOf(paidDays, (day) => day.workDay) * salaryDay + overtime);
  }

  // A day with several shifts is due once. One that can still be worked isn't due yet, and one that
  // leave has freed without counting it never is.
  const free = leave.filter(({ paid, unpaid }) => !(paid + unpaid)).map(({ bizDate }) => bizDate);
  const due = store
    .find(schedules, { staffId, stat: PLANNED }, month)
    .filter(({ stat, bizDate }) => stat !== Stat.SCHEDULE_APPROVED || bizDate < today())
    .map(({ bizDate }) => bizDate)
    .filter((day) => !free.includes(day));
  const isOfMonth = ({ bizDate }: { bizDate: string }) => bizDate >= payMonth;
  const unplannedLeave = leave.filter((day) => isOfMonth(day) && !due.includes(day.bizDate));
  const daysDue = new Set(due).size + sumOf(unplannedLeave, ({ paid, unpaid }) => paid + unpaid);
  const missed = Math.max(0, daysDue - sumOf(paidDays.filter(isOfMonth), (day) => day.workDay));
  return cents(Math.max(0, salary - missed * salaryDay) + overtime);
}

/** What a day of leave counts for. If it was worked all the same, it isn't paid twice. */
function paidLeave(store: Store, { staffId, bizDate, paid }: Row<typeof leaveDays>) {
  const day = { staffId, bizDate };
  const worked = store.first(attendances, { ...day, stat: Stat.ATTENDANCE_APPROVED });
  const workDay = Math.max(0, Math.min(paid, 1 - (worked?.workDay ?? 0)));
  const shifts = store.find(schedules, { ...day, stat: PLANNED });
  return {
    bizDate,
    workDay,
    workHours: workDay * (sumOf(shifts, ({ workHours }) => workHours) || USUAL_DAY),
  };
}

/** The days of unpaid leave, and what they take off a monthly salary that the preparer types. */
export function unpaidLeave(store: Store, payroll: PayrollRow): { days: number; mny: number } {
  const job = jobOf(store, payroll);
  const isByTime = job?.salaryType === SalaryType.HOURS || job?.salaryType === SalaryType.DAYS;
  if (!job || isByTime || isPaidByAttendance(store, payroll)) return { days: 0, mny: 0 };
  const { userId: staffId, salary, salaryDay } = job;
  const payMonth = monthOf(payroll).frDate;
  const leave = store.find(leaveDays, { staffId, payMonth });
  const days = quantity(sumOf(leave, ({ unpaid }) => unpaid));
  return { days, mny: cents(Math.min(days * salaryDay, salary)) };
}
