import { StatusParam } from '@app/core/entity/status-param';
import { leaveDays } from '@server/areas/leave/tables';
import { Store } from '@server/store/store';
import { schedules } from './tables';

/** Turns the approved schedules of a period into leave, on the days for which it was granted. */
export function markLeave(store: Store, staffId: number, frDate: string, toDate: string): void {
  for (const { bizDate, paid } of store.find(leaveDays, { staffId }, { frDate, toDate })) {
    const planned = { staffId, bizDate, stat: StatusParam.SCHEDULE_APPROVED };
    store.update(schedules, planned, { stat: leaveStat(paid) });
  }
}

function leaveStat(paidShare: number): number {
  if (paidShare === 1) return StatusParam.SCHEDULE_PAID_LEAVE;
  return paidShare ? StatusParam.SCHEDULE_HALF_PAID_LEAVE : StatusParam.SCHEDULE_NOT_PAID_LEAVE;
}
