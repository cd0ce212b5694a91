import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { USUAL_DAY } from '@server/areas/attendance/hours';
import { PLANNED } from '@server/areas/attendance/schedule-status';
import {
  AttendanceRow,
  attendances,
  ScheduleRow,
  schedules,
} from '@server/areas/attendance/tables';
import { leaveDays } from '@server/areas/leave/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { daysOf } from '@server/channel/period';
import { Except, Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { Month, monthOf, payrollOf } from './monthly';
import { PayrollRow, payrolls } from './tables';

export function basicSalary(store: Store, payroll: PayrollRow): number {
  const terms = attendanceTerms(store, payroll);
  if (terms.salaryType) return earnedSalary(store, { ...payroll, ...terms });
  // Once attendances no longer decide it, it begins again with the salary.
  return cents(payroll.salaryType ? (jobOf(store, payroll)?.salary ?? 0) : payroll.mnyBase);
}

/**
 * The terms by which the basic salary is worked out from attendances. Without a type, the preparer types
 * it. A payroll keeps them, since what is approved later changes the salary of its month.
 */
export function attendanceTerms(store: Store, payroll: PayrollRow) {
  const job = jobOf(store, payroll);
  if (job?.attendance !== SystemParam.RS_YES || job.schedule !== SystemParam.RS_YES) {
    return { salaryType: 0 };
  }
  const { salaryType, salary, salaryDay, salaryHour, joinDate } = job;
  return { salaryType: salaryType || SalaryType.MONTH, salary, salaryDay, salaryHour, joinDate };
}

/**
 * Whether the basic salary of a day's month allows for its overtime (by the hour's pay) or its unpaid leave
 * (by the day's pay): it is worked out, and that pay is known.
 */
export function isInBasicSalary(
  store: Store,
  payroll: PayrollRow,
  day: string,
  pay: 'salaryHour' | 'salaryDay',
): boolean {
  const approved = store.get(payrolls, payrollOf(store, payroll.staffId, day));
  const terms: Partial<PayrollRow> = approved ?? attendanceTerms(store, payroll);
  return !!terms.salaryType && !!terms[pay];
}

export function jobOf(store: Store, { staffId: userId }: PayrollRow) {
  return store.first(staffJobs, { userId });
}

/**
 * The approved attendances that a payroll is the first to count: those of its month, and those of earlier
 * months that were approved only after the payroll of theirs.
 */
export function newAttendances(store: Store, payroll: PayrollRow): AttendanceRow[] {
  const { staffId } = payroll;
  const approved = { staffId, stat: Stat.ATTENDANCE_APPROVED, payMonth: '' };
  return store
    .find(attendances, approved, { toDate: monthOf(payroll).toDate })
    .filter((day) => isFirstCountedBy(store, payroll, day.bizDate));
}

/** The same for the days of approved leave. */
export function newLeaveDays(store: Store, payroll: PayrollRow): Row<typeof leaveDays>[] {
  const { staffId } = payroll;
  return store
    .find(leaveDays, { staffId, payMonth: '' }, { toDate: monthOf(payroll).toDate })
    .filter((day) => isFirstCountedBy(store, payroll, day.bizDate));
}

function isFirstCountedBy(store: Store, payroll: PayrollRow, day: string): boolean {
  return day >= monthOf(payroll).frDate || !!payrollOf(store, payroll.staffId, day);
}

/**
 * What a staff member has earned in a payroll's month by all approved attendances and leave, or by those
 * that a payroll has counted; overtime included. Hours and days are paid as they were worked; a monthly
 * salary loses a day's pay for each day missed since the join date.
 */
export function earnedSalary(store: Store, payroll: PayrollRow, isCounted = false): number {
  const { staffId, salaryType, salary, salaryDay, salaryHour, joinDate } = payroll;
  const month = monthOf(payroll);
  const approved = { staffId, payMonth: isCounted ? new Except('') : undefined };
  const worked = store.find(attendances, { ...approved, stat: Stat.ATTENDANCE_APPROVED }, month);
  const leave = store.find(leaveDays, approved, month);
  const days = [...worked, ...leave.map((day) => countLeave(store, day, worked))];
  const overtime = sumOf(worked, (day) => day.overtime * day.paidType) * salaryHour;
  if (salaryType === SalaryType.HOURS) {
    return cents(sumOf(days, (day) => day.workHours) * salaryHour + overtime);
  }
  if (salaryType === SalaryType.DAYS) {
    return cents(sumOf(days, (day) => day.workDay) * salaryDay + overtime);
  }
  const planned = store.find(schedules, { staffId, stat: PLANNED }, month);
  const isEmployed = ({ bizDate }: { bizDate: string }) => bizDate >= joinDate;
  const missed = missedDays(planned.filter(isEmployed), days.filter(isEmployed));
  return cents(Math.max(0, salary * shareOf(month, joinDate) - missed * salaryDay) + overtime);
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
  /** The share of it that was leave. */
  off?: number;
}

function missedDays(planned: ScheduleRow[], days: CountedDay[]): number {
  // A day with several shifts is due once. One that can still be worked isn't due yet, and one that
  // leave has freed without counting it never is.
  const free = days.filter(({ off }) => off === 0).map(({ bizDate }) => bizDate);
  const due = planned
    .map(({ bizDate }) => bizDate)
    .filter((day) => day < today() || days.some(({ bizDate }) => bizDate === day))
    .filter((day) => !free.includes(day));
  const unplanned = days.filter(({ bizDate }) => !due.includes(bizDate));
  const daysDue = new Set(due).size + sumOf(unplanned, ({ off = 0 }) => off);
  return Math.max(0, daysDue - sumOf(days, ({ workDay }) => workDay));
}

/** If a day of leave was worked all the same, it is neither paid twice nor unpaid. */
function countLeave(store: Store, leave: Row<typeof leaveDays>, worked: AttendanceRow[]) {
  const { staffId, bizDate, paid, unpaid } = leave;
  const attendance = worked.find((day) => day.bizDate === bizDate);
  const open = Math.max(0, 1 - (attendance?.workDay ?? 0));
  const workDay = Math.min(paid, open);
  const shifts = store.find(schedules, { staffId, bizDate, stat: PLANNED });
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
  const { salaryType, salary = 0, salaryDay = 0 } = jobOf(store, payroll) ?? {};
  if (salaryType === SalaryType.HOURS || salaryType === SalaryType.DAYS) return { days: 0, mny: 0 };
  const leave = newLeaveDays(store, payroll).filter(
    ({ bizDate }) => !isInBasicSalary(store, payroll, bizDate, 'salaryDay'),
  );
  const bizDate = leave.map((day) => day.bizDate);
  const worked = store.find(attendances, {
    staffId: payroll.staffId,
    bizDate,
    stat: Stat.ATTENDANCE_APPROVED,
  });
  const days = quantity(sumOf(leave, (day) => countLeave(store, day, worked).unpaid));
  return { days, mny: cents(Math.min(days * salaryDay, salary)) };
}
