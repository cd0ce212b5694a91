/*
 * Describes how attendances, schedules and project jobs behave as documents: who writes and reads
 * them, when they can be edited and what follows a change. Each kind spreads the `personal`
 * settings first, so a key that is set here wins over the shared one. Attendances name an approval
 * step, and attendances and schedules refresh the staff member's day after a change.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { isAttendanceEditable, isScheduleEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { JOB_OVERSEERS } from '@app/pms/entity/prj-job';
import { refreshDay } from '@server/areas/leave/days';
import { payrollOf } from '@server/areas/payroll/monthly';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { documentKind } from '@server/documents/kind';
import { personal, personalSummary } from '@server/documents/personal';
import { isTaken, TAKES_HOURS } from './shifts';
import { AttendanceRow, attendances, JobRow, prjJobs, ScheduleRow, schedules } from './tables';

export const SCHEDULE_PREFIX = 'WS-';

/** A job that is neither closed nor deleted. */
function isOpenJob({ stat }: JobRow): boolean {
  // Once a job is COMMON_FINISH it no longer counts as editable.
  return stat === Stat.COMMON_CREATE || stat === Stat.COMMON_UNACTIVE;
}

/**
 * Serves both kinds of row, since the refresh needs no more than the staff member and the day.
 */
function afterChange({ store }: Call, { staffId, bizDate }: AttendanceRow | ScheduleRow): void {
  refreshDay(store, staffId, bizDate);
}

export const attendanceKinds = [
  documentKind({
    ...personal,
    table: attendances,
    prefix: 'AT-',
    writers: [Func.ATTENDANCEEDIT],
    readers: [Func.ATTENDANCEAUDIT],
    isEditable: ({ stat }) => isAttendanceEditable(stat),
    approval: {
      type: Type.AUDITREL_T_ATTENDANCE,
      column: 'stat',
      pending: Stat.ATTENDANCE_PANDING,
      // `payMonth` is noted on the attendance when a payroll counts it, and leads back to that
      // payroll here.
      usedBy: (store, { staffId, payMonth }) => payrollOf(store, staffId, payMonth),
    },
    notice: Type.ACTIVITY_T_ATTENDANCE,
    bookmark: Type.FAVORITE_T_ATTENDANCE,
    summary: personalSummary,
    afterChange,
  }),
  // A schedule is approved on its list by whoever has the right, without a step.
  documentKind({
    ...personal,
    table: schedules,
    prefix: SCHEDULE_PREFIX,
    writers: [Func.SCHEDULEEDIT],
    readers: [Func.SCHEDULEEDIT, Func.SCHEDULEAUDIT],
    isEditable: isScheduleEditable,
    summary: ({ ref }) => ({ ref }),
    // Sees the schedule as it is after the change. It doesn't collide with itself, because
    // `isTaken` leaves out its own `scheduleId`.
    afterChange: (call, schedule) => {
      // A rejected schedule has given up its hours, but can still be approved.
      if (TAKES_HOURS.includes(schedule.stat) && isTaken(call.store, schedule)) {
        // With 09:00 to 18:00 taken on a day, 17:00 to 22:00 is refused and 19:00 to 22:00 passes.
        refuse('There is already a schedule for these hours');
      }
      // The day is refreshed only for a schedule that the check above has let through.
      afterChange(call, schedule);
    },
  }),
  documentKind({
    ...personal,
    table: prjJobs,
    writers: [Func.PRJ_JOB],
    readers: JOB_OVERSEERS,
    isEditable: isOpenJob,
    summary: () => ({}),
  }),
];
