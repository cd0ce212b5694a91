import { cents, sumOf } from '@app/core/entity/money';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { SalaryType, StaffAttr } from '@app/crm/entity/staff-attr';
import { attendances, schedules } from '@server/areas/attendance/tables';
import { Below, Store } from '@server/store/store';
import { Month } from './monthly';

/** The share of a planned day that is paid without an attendance. */
const PAID_LEAVE = new Map<number, number>([
  [Stat.SCHEDULE_PAID_LEAVE, 1],
  [Stat.SCHEDULE_HALF_PAID_LEAVE, 0.5],
]);

/**
 * What a staff member has earned in a month by the approved attendances, overtime included. Hours
 * and days are paid as they were worked; a monthly salary loses a day's pay for each day missed.
 */
export function earnedSalary(store: Store, job: StaffAttr, month: Month): number {
  const { userId: staffId, salaryType, salary = 0, salaryDay = 0, salaryHour = 0 } = job;
  const worked = store.find(attendances, { staffId, stat: Stat.ATTENDANCE_APPROVED }, month);
  const leave = store.find(schedules, { staffId, stat: [...PAID_LEAVE.keys()] }, month);
  const days =
    sumOf(worked, (day) => day.workDay) + sumOf(leave, (day) => PAID_LEAVE.get(day.stat)!);
  const hours =
    sumOf(worked, (day) => day.workHours) +
    sumOf(leave, (day) => day.workHours * PAID_LEAVE.get(day.stat)!);
  const overtime = sumOf(worked, (day) => day.overtime * day.paidType) * salaryHour;

  if (salaryType === SalaryType.HOURS) return cents(hours * salaryHour + overtime);
  if (salaryType === SalaryType.DAYS) return cents(days * salaryDay + overtime);
  const missed = Math.max(0, daysDue(store, staffId, month) - days);
  return cents(Math.max(0, salary - missed * salaryDay) + overtime);
}

/** The planned days of the month, without those that can still be worked. */
function daysDue(store: Store, staffId: number | undefined, month: Month): number {
  const settled = [Stat.SCHEDULE_DONE, Stat.SCHEDULE_NOT_PAID_LEAVE, ...PAID_LEAVE.keys()];
  const passed = { stat: Stat.SCHEDULE_APPROVED, bizDate: new Below(today()) };
  return (
    store.count(schedules, { staffId, stat: settled }, month) +
    store.count(schedules, { staffId, ...passed }, month)
  );
}
