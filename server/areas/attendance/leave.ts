import { StatusParam } from '@app/core/entity/status-param';
import { leaveDays } from '@server/areas/leave/tables';
import { Store } from '@server/store/store';
import { schedules } from './tables';

/** Turns the approved schedules of a period into leave, on the days for which it was granted. */
export function markLeave(store: Store, staffId: number, frDate: string, toDate: string): void {
  for (const { bizDate, scheduleStat } of store.find(leaveDays, { staffId }, { frDate, toDate })) {
    const planned = { staffId, bizDate, stat: StatusParam.SCHEDULE_APPROVED };
    store.update(schedules, planned, { stat: scheduleStat });
  }
}
