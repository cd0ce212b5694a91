import { sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { daysLeft } from '@app/crm/entity/leve-record';
import { refreshSchedules } from '@server/areas/attendance/schedule-status';
import { attendances } from '@server/areas/attendance/tables';
import { payrollOf } from '@server/areas/payroll/monthly';
import { daysOf } from '@server/channel/period';
import { dayAfter } from '@server/store/days';
import { Above, Below, ReadonlyStore, Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { leaveDays, LeaveRow, leaveUses, leveRecords, leves } from './tables';
import { workingDaysOf } from './working-days';

/** The kind of leave that is unpaid even within its entitlement. */
const UNPAID_LEAVE = 3;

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
  const entitlements = entitlementsFor(store, leave);
  const covered = sumOf(workingDays, (day) => draw(entitlements, day, 1));
  const paidDays = leave.type === UNPAID_LEAVE ? 0 : quantity(covered);
  return { days, paidDays, notPaidDays: quantity(days - paidDays) };
}

/** Uses up the entitlements by the approver's figures, and takes the days off the schedules. */
export function grantLeave(store: Store, leave: LeaveRow): void {
  const { leveId, staffId, type } = leave;
  const daysOff = daysOffFor(store, leave);
  const entitlements = entitlementsFor(store, leave);
  for (const { bizDate, off, paid } of daysOff) {
    draw(entitlements, bizDate, type === UNPAID_LEAVE ? off : paid);
    store.insert(leaveDays, { staffId, bizDate, paid, unpaid: quantity(off - paid) });
  }
  for (const one of entitlements) {
    const { leveRecordId, daysUse } = one;
    const used = quantity(daysLeft(one) - one.left);
    store.update(leveRecords, leveRecordId, { daysUse: quantity(daysUse + used) });
    store.insert(leaveUses, { leveId, leveRecordId, days: used });
  }
  placeHalfDay(store, leave);
}

/**
 * No request says which of its days is half a day, so it is the one that was worked most, and until then the
 * last. Brings the schedules up to date.
 */
function placeHalfDay(store: Store, leave: LeaveRow): void {
  const { staffId, startDate: frDate, endDate: toDate } = leave;
  const attended = { staffId, stat: Stat.ATTENDANCE_APPROVED };
  const page = { frDate, toDate, ordering: 'workDay DESC' };
  const worked = store.find(attendances, attended, page).at(0);
  const days = daysOffOf(store, leave);
  const half = days.find(({ paid, unpaid }) => (paid + unpaid) % 1);
  const place = days.find(({ bizDate }) => bizDate === worked?.bizDate);
  if (half && place) {
    store.update(leaveDays, half.leaveDayId, { bizDate: place.bizDate });
    store.update(leaveDays, place.leaveDayId, { bizDate: half.bizDate });
  }
  refreshSchedules(store, staffId, frDate, toDate);
}

/** Does the same after a day's attendance has changed, also for a day without leave. */
export function refreshDay(store: Store, staffId: number, bizDate: string): void {
  const approved = { staffId, stat: Stat.COMMON_ACTIVE, ...overlapping(bizDate, bizDate) };
  const leave = store.first(leves, approved);
  if (leave) placeHalfDay(store, leave);
  else refreshSchedules(store, staffId, bizDate, bizDate);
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

/** Notes the month whose payroll has counted these days. */
export function setPayMonth(store: Store, days: Row<typeof leaveDays>[], payMonth: string): void {
  store.update(leaveDays, { leaveDayId: days.map((day) => day.leaveDayId) }, { payMonth });
}

/** No other request shares a day with an approved one. */
export function daysOffOf(store: ReadonlyStore, { staffId, startDate, endDate }: LeaveRow) {
  return store.find(leaveDays, { staffId }, { frDate: startDate, toDate: endDate });
}

interface DayOff {
  bizDate: string;
  /** The share of the day for which it is leave, and the share that is paid. */
  off: number;
  paid: number;
}

/** The days of a request by its approver's figures. Those that an entitlement covers are paid first. */
function daysOffFor(store: Store, leave: LeaveRow): DayOff[] {
  const { startDate, endDate, days, paidDays } = leave;
  const workingDays = workingDaysOf(store, leave);
  const others = daysOf(startDate, endDate).filter((day) => !workingDays.includes(day));
  // More days than the working days were granted if the staff member works on others, too.
  const counted = [...workingDays, ...others].slice(0, Math.ceil(days)).sort();
  const entitlements = entitlementsFor(store, leave);
  const daysOff = counted.map((bizDate, at) => {
    const off = Math.min(days - at, 1);
    return { bizDate, off, covered: draw(entitlements, bizDate, off), paid: 0 };
  });
  let rest = paidDays;
  for (const most of ['covered', 'off'] as const) {
    for (const day of daysOff) {
      const share = Math.min(rest, day[most] - day.paid);
      day.paid += share;
      rest -= share;
    }
  }
  // The others are free as well: some are public holidays, or are planned only afterwards.
  const free = daysOf(startDate, endDate).filter((day) => !counted.includes(day));
  return [...daysOff, ...free.map((bizDate) => ({ bizDate, off: 0, paid: 0 }))];
}

/** What is left of an entitlement. */
type Entitlement = Row<typeof leveRecords> & { left: number };

/** Those that expire first come first. */
function entitlementsFor(store: Store, leave: LeaveRow): Entitlement[] {
  const { staffId, type, startDate, endDate } = leave;
  const inForce = { staffId, type, stat: Stat.COMMON_ACTIVE, ...overlapping(startDate, endDate) };
  return store
    .find(leveRecords, inForce, { ordering: 'endDate' })
    .map((one) => ({ ...one, left: daysLeft(one) }));
}

/**
 * Takes a share of a day from the entitlements of its own period, and answers how much they covered.
 * What is beyond them overdraws the last.
 */
function draw(entitlements: Entitlement[], day: string, share: number): number {
  const inForce = entitlements.filter((one) => one.startDate <= day && day <= one.endDate);
  let open = share;
  for (const one of inForce) {
    const taken = Math.min(Math.max(one.left, 0), open);
    one.left -= taken;
    open -= taken;
  }
  if (inForce.length) inForce.at(-1)!.left -= open;
  return share - open;
}
