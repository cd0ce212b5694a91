import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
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
import { audits } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { Month, monthOf, payrollOf } from './monthly';
import { PayrollRow, payrolls } from './tables';

export function basicSalary(store: Store, payroll: PayrollRow): number {
  const terms = attendanceTerms(store, payroll);
  return terms.salaryType
    ? earnedSalary(store, { ...payroll, ...terms }, presentView(store, payroll))
    : cents(payroll.mnyBase);
}

/**
 * The terms of a job whose basic salary is worked out from attendances. A payroll keeps them, since
 * what is approved later changes the salary of its month. Otherwise the preparer types the salary.
 */
export function attendanceTerms(store: Store, payroll: PayrollRow) {
  const job = jobOf(store, payroll);
  if (job?.attendance !== SystemParam.RS_YES || job.schedule !== SystemParam.RS_YES) {
    return { salaryType: 0 };
  }
  const { salaryType, salary, salaryDay, salaryHour, joinDate } = job;
  return { salaryType: salaryType || SalaryType.MONTH, salary, salaryDay, salaryHour, joinDate };
}

/** The terms by which the basic salary of a day's month is worked out, if it is. */
export function termsOn(store: Store, payroll: PayrollRow, day: string): Partial<PayrollRow> {
  const approved = store.get(payrolls, payrollOf(store, payroll.staffId, day));
  return approved ?? attendanceTerms(store, payroll);
}

export function jobOf(store: Store, { staffId: userId }: PayrollRow) {
  return store.first(staffJobs, { userId });
}

/**
 * What the basic salaries of earlier months have changed by since they were last paid: days were
 * missed afterwards, or attendances and leave approved. It never takes back more than this month's.
 */
export function laterChanges(store: Store, payroll: PayrollRow): { months: string[]; mny: number } {
  const view = presentView(store, payroll);
  const approved = approvedPayrolls(store, payroll).map((one) => ({
    ...one,
    approvalDay: approvalDayOf(store, one),
  }));
  const payMonths = approved.map((one) => monthOf(one).frDate);
  const changes = approved
    .filter(({ bizDate, salaryType }) => salaryType && bizDate < payroll.bizDate)
    .map((earlier) => {
      const since = approved.filter(({ bizDate }) => bizDate >= earlier.bizDate);
      const [today] = since
        .map(({ approvalDay }) => approvalDay)
        .sort()
        .reverse();
      const paid = earnedSalary(store, earlier, { today, payMonths });
      return { earlier, mny: cents(earnedSalary(store, earlier, view) - paid) };
    })
    .filter(({ mny }) => mny);
  const mny = cents(sumOf(changes, (change) => change.mny));
  return {
    months: changes.map(({ earlier }) => earlier.bizDate.slice(0, 7)),
    mny: Math.max(mny, -basicSalary(store, payroll)),
  };
}

function approvedPayrolls(store: Store, { staffId }: PayrollRow): PayrollRow[] {
  return store.find(payrolls, { staffId, stat: Stat.COMMON_ACTIVE }, { ordering: 'bizDate' });
}

function approvalDayOf(store: Store, { payrollId: custId }: PayrollRow): string {
  const approval = { type: TypeParam.AUDITREL_T_PAYROLL, custId, stat: Stat.COMMON_ACTIVE };
  return store.first(audits, approval)?.editDate.slice(0, 10) ?? '';
}

/** What a payroll goes by: the day, and what was approved for the payrolls of these months. */
interface View {
  today: string;
  payMonths: string[];
}

function presentView(store: Store, payroll: PayrollRow): View {
  const paid = [payroll, ...approvedPayrolls(store, payroll)];
  return { today: today(), payMonths: paid.map((one) => monthOf(one).frDate) };
}

/**
 * What a staff member has earned in a payroll's month by the approved attendances, overtime included.
 * Hours and days are paid as they were worked; a monthly salary loses a day's pay for each day missed.
 */
function earnedSalary(store: Store, payroll: PayrollRow, view: View): number {
  const { staffId, salaryType, salary, salaryDay, salaryHour, joinDate } = payroll;
  const month = monthOf(payroll);
  const approved = { staffId, payMonth: view.payMonths };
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
  const missed = missedDays(planned, days, view.today);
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

function missedDays(planned: ScheduleRow[], days: CountedDay[], today: string): number {
  // A day with several shifts is due once. One that can still be worked isn't due yet, and one that
  // leave has freed without counting it never is.
  const free = days.filter(({ off }) => off === 0).map(({ bizDate }) => bizDate);
  const due = planned
    .map(({ bizDate }) => bizDate)
    .filter((day) => day < today || days.some(({ bizDate }) => bizDate === day))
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
  const { staffId } = payroll;
  const { salaryType, salary = 0, salaryDay = 0 } = jobOf(store, payroll) ?? {};
  if (salaryType === SalaryType.HOURS || salaryType === SalaryType.DAYS) return { days: 0, mny: 0 };
  const leave = store
    .find(leaveDays, { staffId, payMonth: monthOf(payroll).frDate })
    .filter(({ bizDate }) => {
      const terms = termsOn(store, payroll, bizDate);
      return !terms.salaryType || !terms.salaryDay;
    });
  const bizDate = leave.map((day) => day.bizDate);
  const worked = store.find(attendances, { staffId, bizDate, stat: Stat.ATTENDANCE_APPROVED });
  const days = quantity(sumOf(leave, (day) => countLeave(store, day, worked).unpaid));
  return { days, mny: cents(Math.min(days * salaryDay, salary)) };
}
