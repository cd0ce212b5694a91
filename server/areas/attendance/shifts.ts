import { StatusParam } from '@app/core/entity/status-param';
import { WorkScheduleSlot as Slot } from '@app/crm/entity/hr-slots';
import { systemInfos } from '@server/areas/settings/tables';
import { Above, Below, Except, ReadonlyStore } from '@server/store/store';
import { Row } from '@server/store/table';
import { Hours } from './hours';
import { PLANNED } from './schedule-status';
import { schedules } from './tables';

/** The states in which a schedule takes up its hours: all but rejected and deleted. */
export const TAKES_HOURS: number[] = [StatusParam.SCHEDULE_PANDING, ...PLANNED];

/** The schedule that one of the company's work schedules plans for a day. */
export function shiftOf(template: Row<typeof systemInfos>, bizDate: string) {
  return {
    name: template[Slot.name],
    bizDate,
    startDate: `${bizDate} ${template[Slot.startTime]}:00`,
    endDate: `${bizDate} ${template[Slot.endTime]}:00`,
    workHours: Number(template[Slot.workHours]),
    breakHours: Number(template[Slot.breakHours]),
    overtimeMultiple: Number(template[Slot.overtimeMultiple]),
    lateAllowance: Number(template[Slot.lateAllowance]),
    leaveEarlyAllowance: Number(template[Slot.leaveEarlyAllowance]),
  };
}

/** Whether another schedule of the staff member covers some of these hours. */
export function isTaken(
  store: ReadonlyStore,
  shift: Hours & { scheduleId?: number; staffId: number; bizDate: string },
): boolean {
  const { scheduleId = 0, staffId, bizDate, startDate, endDate } = shift;
  const overlapping = {
    staffId,
    bizDate,
    scheduleId: new Except(scheduleId),
    startDate: new Below(endDate),
    endDate: new Above(startDate),
    stat: TAKES_HOURS,
  };
  return store.count(schedules, overlapping) > 0;
}
