import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { USUAL_DAY } from '@server/areas/attendance/hours';
import { PLANNED } from '@server/areas/attendance/schedule-status';
import { attendances, schedules } from '@server/areas/attendance/tables';
import { leaveDays } from '@server/areas/leave/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { daysOf } from '@server/channel/period';
import { audits } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { Month, monthOf, payrollOf } from './monthly';
import { PayrollRow } from './tables';

export function basicSalary(store: Store, payroll: PayrollRow): number {
  return isPaidByAttendance(store, payroll)
    ? earnedSalary(store, jobOf(store, payroll)!, monthOf(payroll))
    : cents(payroll.mnyBase);
}

/** Whether the basic salary is worked out from attendances. Otherwise the preparer types it. */
function isPaidByAttendance(store: Store, payroll: PayrollRow): boolean {
  const job = jobOf(store, payroll);
  return job?.attendance === SystemParam.RS_YES && job.schedule === SystemParam.RS_YES;
}

/** Whether the basic salary includes the overtime: it is worked out, and an hour's pay is known. */
export function includesOvertime(store: Store, payroll: PayrollRow): boolean {
  return isPaidByAttendance(store, payroll) && !!jobOf(store, payroll)?.salaryHour;
}

export function jobOf(store: Store, { staffId: userId }: PayrollRow) {
  return store.first(staffJobs, { userId });
}

/**
 * What a staff member has earned in a month by the approved attendances, overtime included. Hours
 * and days are paid as they were worked; a monthly salary loses a day's pay for each day missed.
 */
function earnedSalary(store: Store, job: Row<typeof staffJobs>, month: Month): number {
  const { userId: staffId, salaryType, salary, salaryDay, salaryHour, joinDate } = job;
  // With what was approved too late for the payroll of an earlier month.
  const payMonth = month.frDate;
  const worked = store.find(attendances, { staffId, stat: Stat.ATTENDANCE_APPROVED, payMonth });
  const leave = store.find(leaveDays, { staffId, payMonth });
  const days = [...worked, ...leave.map((day) => countLeave(store, day))];
  const overtime = sumOf(worked, (day) => day.overtime * day.paidType) * salaryHour;
  if (salaryType === SalaryType.HOURS) {
    return cents(sumOf(days, (day) => day.workHours) * salaryHour + overtime);
  }
  if (salaryType === SalaryType.DAYS) {
    return cents(sumOf(days, (day) => day.workDay) * salaryDay + overtime);
  }
  const missed = missedDays(store, staffId, month, days) - lateDays(store, staffId, month, days);
  const due = salary * shareOf(month, joinDate);
  return cents(Math.max(0, due - missed * salaryDay) + overtime);
}

/** The share of a month's days from the join date on. */
function shareOf({ frDate, toDate }: Month, joinDate: string): number {
  const days = daysOf(frDate, toDate);
  return days.filter((day) => day >= joinDate).length / days.length;
}

/** What a day of attendance or leave counts for. */
interface CountedDay {
  bizDate: string;
  workDay: number;
  /** The shares of it that were leave, and unpaid leave. */
  off?: number;
  unpaid?: number;
}

function missedDays(store: Store, staffId: number, month: Month, days: CountedDay[]): number {
  const ofMonth = days.filter(({ bizDate }) => bizDate >= month.frDate);
  // A day with several shifts is due once. One that can still be worked isn't due yet, and one that
  // leave has freed without counting it never is.
  const free = ofMonth.filter(({ off }) => off === 0).map(({ bizDate }) => bizDate);
  const due = store
    .find(schedules, { staffId, stat: PLANNED }, month)
    .filter(({ stat, bizDate }) => stat !== Stat.SCHEDULE_APPROVED || bizDate < today())
    .map(({ bizDate }) => bizDate)
    .filter((day) => !free.includes(day));
  const unplanned = ofMonth.filter(({ bizDate }) => !due.includes(bizDate));
  const daysDue = new Set(due).size + sumOf(unplanned, ({ off = 0 }) => off);
  return Math.max(0, daysDue - sumOf(ofMonth, ({ workDay }) => workDay));
}

/**
 * The days of earlier months that were approved after their payroll, as far as it has deducted them,
 * less the unpaid leave that it hasn't.
 */
function lateDays(store: Store, staffId: number, month: Month, days: CountedDay[]): number {
  const late = days.filter(({ bizDate }) => bizDate < month.frDate);
  return sumOf(late, ({ bizDate, workDay, unpaid = 0 }) =>
    wasDeducted(store, staffId, bizDate) ? workDay : -unpaid,
  );
}

/** Whether a day was planned, and over when its month's payroll was approved. */
function wasDeducted(store: Store, staffId: number, bizDate: string): boolean {
  const custId = payrollOf(store, staffId, bizDate);
  const approval = { type: TypeParam.AUDITREL_T_PAYROLL, custId, stat: Stat.COMMON_ACTIVE };
  const approvalDay = store.first(audits, approval)?.editDate?.slice(0, 10) ?? '';
  return bizDate < approvalDay && store.count(schedules, { staffId, bizDate, stat: PLANNED }) > 0;
}

/** If a day of leave was worked all the same, it is neither paid twice nor unpaid. */
function countLeave(store: Store, { staffId, bizDate, paid, unpaid }: Row<typeof leaveDays>) {
  const day = { staffId, bizDate };
  const worked = store.first(attendances, { ...day, stat: Stat.ATTENDANCE_APPROVED });
  const open = Math.max(0, 1 - (worked?.workDay ?? 0));
  const workDay = Math.min(paid, open);
  const shifts = store.find(schedules, { ...day, stat: PLANNED });
  return {
    bizDate,
    workDay,
    workHours: workDay * (sumOf(shifts, ({ workHours }) => workHours) || USUAL_DAY),
    off: paid + unpaid,
    unpaid: Math.min(unpaid, open - workDay),
  };
}

/**
 * The days of unpaid leave that the basic salary still includes, and what they take off it: 0 if the
 * staff member's pay for a day isn't known.
 */
export function unpaidLeave(store: Store, payroll: PayrollRow): { days: number; mny: number } {
  const job = jobOf(store, payroll);
  const isByTime = job?.salaryType === SalaryType.HOURS || job?.salaryType === SalaryType.DAYS;
  const { salary = 0, salaryDay = 0 } = job ?? {};
  const isDeducted = salaryDay > 0 && isPaidByAttendance(store, payroll);
  if (isByTime || isDeducted) return { days: 0, mny: 0 };
  const payMonth = monthOf(payroll).frDate;
  const leave = store.find(leaveDays, { staffId: payroll.staffId, payMonth });
  const days = quantity(sumOf(leave, (day) => countLeave(store, day).unpaid));
  return { days, mny: cents(Math.min(days * salaryDay, salary)) };
}
