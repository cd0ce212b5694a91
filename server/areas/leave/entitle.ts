import { StatusParam } from '@app/core/entity/status-param';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { systemInfos } from '@server/areas/settings/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { daysOf } from '@server/channel/period';
import { NOT_DELETED } from '@server/store/codes';
import { dayAfter, dayAfterMonths, monthStart } from '@server/store/days';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { LeaveRow, leveRecords } from './tables';

const YEAR = 12;
const CENTURY = 1200;

type Entitlement = Row<typeof leveRecords>;

/**
 * Grants the days of the requested leave type, for its valid months, where the staff member has no
 * entitlement to it for a day of the request. A disabled one stays as it is, and no other is made.
 */
export function entitleByType(store: Store, leave: LeaveRow): void {
  const { staffId, type, startDate, endDate } = leave;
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
    const stat = StatusParam.COMMON_ACTIVE;
    granted.push(store.insert(leveRecords, { staffId, type, days, ...period, stat }));
  }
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
