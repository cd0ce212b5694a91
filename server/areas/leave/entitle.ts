import { sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { systemInfos } from '@server/areas/settings/tables';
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
  const kind = { list: 'leaveType', [LeaveTypeSlot.kind]: String(type) } as const;
  const leaveType = store.first(systemInfos, kind);
  const days = Number(leaveType?.[LeaveTypeSlot.defaultDays]);
  if (!days) return;
  const months = Math.min(Number(leaveType?.[LeaveTypeSlot.validMonths]) || YEAR, CENTURY);
  const joinDate = store.first(staffJobs, { userId: staffId })?.joinDate ?? '';
  const granted = store.find(leveRecords, { staffId, type, stat: NOT_DELETED });
  for (const day of daysOf(startDate, endDate)) {
    if (day < joinDate || granted.some((one) => one.startDate <= day && day <= one.endDate))
      continue;
    const period = periodAround(day, months, joinDate, granted);
    const entitlement = { staffId, type, days, ...period, leveId, stat: COMMON_ACTIVE };
    granted.push(countTaken(store, store.insert(leveRecords, entitlement)));
  }
}

/** Uses it up by the paid leave of its period that was approved before there was this entitlement. */
function countTaken(store: Store, entitlement: Entitlement): Entitlement {
  const { leveRecordId, staffId, type, startDate, endDate } = entitlement;
  const approved = { staffId, type, stat: COMMON_ACTIVE, ...overlapping(startDate, endDate) };
  const uses = store.find(leves, approved).map((leave) => {
    const daysOff = daysOffOf(store, leave).filter(
      ({ bizDate }) => startDate <= bizDate && bizDate <= endDate,
    );
    const days = quantity(sumOf(daysOff, ({ paid }) => paid));
    return store.insert(leaveUses, { leveId: leave.leveId, leveRecordId, days });
  });
  const daysUse = quantity(sumOf(uses, ({ days }) => days));
  store.update(leveRecords, leveRecordId, { daysUse });
  return { ...entitlement, daysUse };
}

/**
 * It begins with the year, or later with the employment, and never overlaps another entitlement. If it
 * would be over before the day, it begins with that month.
 */
function periodAround(day: string, months: number, joinDate: string, others: Entitlement[]) {
  const ends = others.map((one) => one.endDate).filter((end) => end < day);
  const starts = others.map((one) => one.startDate).filter((start) => start > day);
  const earliest = [`${day.slice(0, 4)}-01-01`, joinDate, ...ends.map((end) => dayAfter(end, 1))];
  const first = earliest.sort().at(-1)!;
  const startDate = dayAfterMonths(first, months) > day ? first : monthStart(day);
  const afterwards = [dayAfterMonths(startDate, months), ...starts].sort()[0];
  return { startDate, endDate: dayAfter(afterwards, -1) };
}
