import { sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { findLeaveType } from '@server/areas/settings/hr-settings';
import { staffJobs } from '@server/areas/staff/tables';
import { daysOf } from '@server/channel/period';
import { NOT_DELETED } from '@server/store/codes';
import { dayAfter, dayAfterMonths, monthStart } from '@server/store/days';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { daysOffOf, overlapping } from './days';
import { LeaveRow, leaveUses, leveRecords, leves } from './tables';

const { COMMON_ACTIVE } = StatusParam;
const YEAR = 12;
const CENTURY = 1200;

type Entitlement = Row<typeof leveRecords>;

/**
 * Grants the days of the requested leave type, for its valid months, where the staff member has no
 * entitlement to it for a day of the request. A disabled one stays as it is, and no other is made.
 */
export function entitleByType(store: Store, leave: LeaveRow): void {
  const { leveId, staffId, type, startDate, endDate } = leave;
  const leaveType = findLeaveType(store, type);
  const days = Number(leaveType?.[LeaveTypeSlot.defaultDays]);
  if (!days) return;
  const months = Math.min(Number(leaveType?.[LeaveTypeSlot.validMonths]) || YEAR, CENTURY);
  const joinDate = store.first(staffJobs, { userId: staffId })?.joinDate ?? '';
  const granted = store.find(leveRecords, { staffId, type, stat: NOT_DELETED });
  const isGranted = (day: string) =>
    granted.some((one) => one.startDate <= day && day <= one.endDate);
  for (const day of daysOf(startDate, endDate)) {
    if (day < joinDate || isGranted(day)) continue;
    const period = periodAround(day, months, joinDate, granted);
    const entitlement = { staffId, type, days, ...period, leveId, stat: COMMON_ACTIVE };
    const stored = store.insert(leveRecords, entitlement);
    countTaken(store, stored);
    granted.push(stored);
  }
}

/** Counts as used what paid leave of its period was approved before the entitlement was made. */
function countTaken(store: Store, entitlement: Entitlement): void {
  const { leveRecordId, staffId, type, startDate, endDate } = entitlement;
  const approved = { staffId, type, stat: COMMON_ACTIVE, ...overlapping(startDate, endDate) };
  const uses = store.find(leves, approved).map((leave) => {
    const daysOff = daysOffOf(store, leave).filter(
      ({ bizDate }) => startDate <= bizDate && bizDate <= endDate,
    );
    const days = quantity(sumOf(daysOff, ({ paid }) => paid));
    return store.insert(leaveUses, { leveId: leave.leveId, leveRecordId, days });
  });
  store.update(leveRecords, leveRecordId, { daysUse: quantity(sumOf(uses, ({ days }) => days)) });
}

/**
 * The period of an entitlement that a day needs. It begins the day after the former one or with the
 * employment, if it then lasts until that day; else with the year, or with the month if that is over too.
 */
function periodAround(day: string, months: number, joinDate: string, others: Entitlement[]) {
  const ends = others.map((one) => one.endDate).filter((end) => end < day);
  const starts = others.map((one) => one.startDate).filter((start) => start > day);
  const next = [joinDate, ...ends.map((end) => dayAfter(end, 1))].sort().at(-1);
  const newYear = `${day.slice(0, 4)}-01-01`;
  const reachesDay = (first?: string) => first && dayAfterMonths(first, months) > day;
  const startDate = [next, newYear].find(reachesDay) ?? monthStart(day);
  const [afterwards] = [dayAfterMonths(startDate, months), ...starts].sort();
  return { startDate, endDate: dayAfter(afterwards, -1) };
}
