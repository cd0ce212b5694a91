import { StatusParam as Stat } from '@app/core/entity/status-param';
import { leaveDays } from '@server/areas/leave/tables';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { attendances, schedules } from './tables';

/** The states of a schedule from its approval on. */
export const PLANNED = [
  Stat.SCHEDULE_APPROVED,
  Stat.SCHEDULE_DONE,
  Stat.SCHEDULE_PAID_LEAVE,
  Stat.SCHEDULE_HALF_PAID_LEAVE,
  Stat.SCHEDULE_NOT_PAID_LEAVE,
];

/** Says of each approved schedule of a period whether it is leave, done, or still to be worked. */
export function refreshSchedules(
  store: Store,
  staffId: number,
  frDate: string,
  toDate: string,
): void {
  const period = { frDate, toDate };
  const daysOff = store.find(leaveDays, { staffId }, period);
  const worked = store.find(attendances, { staffId, stat: Stat.ATTENDANCE_APPROVED }, period);
  for (const schedule of store.find(schedules, { staffId, stat: PLANNED }, period)) {
    const isThatDay = ({ bizDate }: { bizDate: string }) => bizDate === schedule.bizDate;
    const dayOff = daysOff.find(isThatDay);
    const unlessOff = worked.some(isThatDay) ? Stat.SCHEDULE_DONE : Stat.SCHEDULE_APPROVED;
    const stat = dayOff ? leaveStat(dayOff) : unlessOff;
    if (stat !== schedule.stat) store.update(schedules, schedule.scheduleId, { stat });
  }
}

/** Leave that costs neither pay nor entitlement counts as paid: the day was no working day. */
function leaveStat({ paid, unpaid }: Row<typeof leaveDays>): number {
  if (paid === 1 || !(paid + unpaid)) return Stat.SCHEDULE_PAID_LEAVE;
  return paid ? Stat.SCHEDULE_HALF_PAID_LEAVE : Stat.SCHEDULE_NOT_PAID_LEAVE;
}
