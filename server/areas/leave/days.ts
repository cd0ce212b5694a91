import { sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { daysLeft } from '@app/crm/entity/leve-record';
import { refreshSchedules } from '@server/areas/attendance/schedule-status';
import { schedules } from '@server/areas/attendance/tables';
import { payrollMonthOf, payrollOf } from '@server/areas/payroll/monthly';
import { systemInfos } from '@server/areas/settings/tables';
import { readIds } from '@server/channel/field';
import { daysOf } from '@server/channel/period';
import { dayAfter, weekdayOf } from '@server/store/days';
import { Above, Below, ReadonlyStore, Store } from '@server/store/store';
import { leaveDays, LeaveRow, leaveUses, leveRecords } from './tables';

/** The kind of leave that is unpaid even within its entitlement. */
const UNPAID_LEAVE = 3;
const MONDAY_TO_FRIDAY = '1,2,3,4,5';

export type Figures = Pick<LeaveRow, 'days' | 'paidDays' | 'notPaidDays'>;

/** The criteria of what shares a day with a period, either end of which may be open. */
export function overlapping(first?: string, last?: string) {
  return {
    endDate: first ? new Above(dayAfter(first, -1)) : undefined,
    startDate: last ? new Below(dayAfter(last, 1)) : undefined,
  };
}

/** The working days of a request. They are paid as far as its entitlements reach at present. */
export function countDays(store: Store, leave: LeaveRow): Figures {
  const workingDays = workingDaysOf(store, leave);
  const days = workingDays.length;
  const covered = sumOf(entitlementsFor(store, leave, workingDays), ({ available }) => available);
  const paidDays = leave.type === UNPAID_LEAVE ? 0 : quantity(Math.min(days, covered));
  return { days, paidDays, notPaidDays: quantity(days - paidDays) };
}

/** Uses up the entitlements by the approver's figures, and takes the days off the schedules. */
export function grantLeave(store: Store, leave: LeaveRow): void {
  const { staffId, startDate, endDate, days, paidDays } = leave;
  const workingDays = workingDaysOf(store, leave);
  const entitlements = entitlementsFor(store, leave, workingDays);
  let rest = leave.type === UNPAID_LEAVE ? days : paidDays;
  entitlements.forEach(({ leveRecordId, daysUse, available }, at) => {
    // What the approver grants beyond the entitlements overdraws the last of them.
    const used = at === entitlements.length - 1 ? rest : Math.min(rest, available);
    store.update(leveRecords, leveRecordId, { daysUse: quantity(daysUse + used) });
    store.insert(leaveUses, { leveId: leave.leveId, leveRecordId, days: used });
    rest -= used;
  });
  // More days than these were granted if the staff member works on others, too.
  const daysOff = days > workingDays.length ? daysOf(startDate, endDate) : workingDays;
  daysOff.slice(0, Math.ceil(days)).forEach((bizDate, at) => {
    // The paid days come first.
    const [off, paid] = [days, paidDays].map((total) => Math.min(Math.max(total - at, 0), 1));
    const payMonth = payrollMonthOf(store, staffId, bizDate);
    store.insert(leaveDays, { staffId, bizDate, paid, unpaid: off - paid, payMonth });
  });
  refreshSchedules(store, staffId, startDate, endDate);
}

/** Gives the days of a request that was approved back to its entitlements and to the schedules. */
export function takeLeaveBack(store: Store, leave: LeaveRow): void {
  const { leveId, staffId, startDate, endDate } = leave;
  for (const { leveRecordId, days } of store.find(leaveUses, { leveId })) {
    const { daysUse } = store.get(leveRecords, leveRecordId)!;
    store.update(leveRecords, leveRecordId, { daysUse: quantity(Math.max(daysUse - days, 0)) });
  }
  store.delete(leaveUses, { leveId });
  store.delete(leaveDays, { leaveDayId: daysOffOf(store, leave).map((day) => day.leaveDayId) });
  refreshSchedules(store, staffId, startDate, endDate);
}

/** The payroll that has used one of the days of an approved request, or 0. */
export function payrollOfLeave(store: ReadonlyStore, leave: LeaveRow): number {
  return daysOffOf(store, leave)
    .map(({ staffId, payMonth }) => payrollOf(store, staffId, payMonth))
    .reduce((one, other) => one || other, 0);
}

/** No other request shares a day with an approved one. */
function daysOffOf(store: ReadonlyStore, { staffId, startDate, endDate }: LeaveRow) {
  return store.find(leaveDays, { staffId }, { frDate: startDate, toDate: endDate });
}

/** The weekdays of the company's first work schedule, and any other day that is planned for work. */
function workingDaysOf(store: Store, { staffId, startDate, endDate }: LeaveRow): string[] {
  const usual = store.first(systemInfos, { list: 'workSchedule' });
  const weekdays = readIds(usual?.[WorkScheduleSlot.weekdays] ?? MONDAY_TO_FRIDAY);
  const period = { frDate: startDate, toDate: endDate };
  const planned = store
    .find(schedules, { staffId, stat: Stat.SCHEDULE_APPROVED }, period)
    .map(({ bizDate }) => bizDate);
  return daysOf(startDate, endDate).filter(
    (day) => weekdays.includes(weekdayOf(day)) || planned.includes(day),
  );
}

/** Those that expire first come first. Each can cover only the days of its own period. */
function entitlementsFor(store: Store, leave: LeaveRow, workingDays: string[]) {
  const { staffId, type, startDate, endDate } = leave;
  const inForce = { staffId, type, stat: Stat.COMMON_ACTIVE, ...overlapping(startDate, endDate) };
  return store.find(leveRecords, inForce, { ordering: 'endDate' }).map((one) => {
    const within = workingDays.filter((day) => one.startDate <= day && day <= one.endDate);
    return { ...one, available: Math.min(Math.max(daysLeft(one), 0), within.length) };
  });
}
