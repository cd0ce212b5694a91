import { round, sumOf } from '@app/core/entity/money';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { ReadonlyStore } from '@server/store/store';
import { Hours, minuteOf, USUAL_DAY } from './hours';
import { PLANNED } from './schedule-status';
import { AttendanceRow, ScheduleRow, schedules } from './tables';

/** The states of the schedules by which somebody works. */
export const IN_FORCE: number[] = [Stat.SCHEDULE_APPROVED, Stat.SCHEDULE_DONE];

type Figures = Pick<
  AttendanceRow,
  'workDay' | 'workHours' | 'overtime' | 'paidType' | 'statAttendance'
>;

/**
 * What an attendance counts for, by the schedules of its day. Overtime is the time after the last
 * of them; coming early counts for nothing.
 */
export function figuresOf(
  store: ReadonlyStore,
  attendance: Hours & Pick<AttendanceRow, 'staffId' | 'bizDate'>,
): Figures {
  const { staffId, bizDate } = attendance;
  const [came, left] = minutesOf(attendance);
  // Whoever is on leave for half the day, or comes all the same, works by them too.
  const planned = { staffId, bizDate, stat: PLANNED };
  const shifts = store.find(schedules, planned, { ordering: 'startDate' });
  if (!shifts.length) return unplannedFigures((left - came) / 60);

  const [first, last] = [shifts[0], shifts.at(-1)!];
  const [start, end] = [minuteOf(first.startDate), minuteOf(last.endDate)];
  const isLate = came > start + first.lateAllowance;
  const isEarly = left < end - last.leaveEarlyAllowance;
  const isOnLeave = shifts.some(({ stat }) => !IN_FORCE.includes(stat));
  // Whoever is still at work has the same time for both, and no hours yet.
  const present: Span = came === left ? [0, 0] : [isLate ? came : start, isEarly ? left : end];
  const workHours = sumOf(shifts, (shift) => hoursWorked(shift, present));
  return {
    workDay: round(workHours / sumOf(shifts, (shift) => shift.workHours), 2),
    workHours: round(workHours, 2),
    overtime: round(overlap([came, left], [end, Infinity]) / 60, 2),
    paidType: last.overtimeMultiple,
    statAttendance: isOnLeave ? Stat.ATTENDANCE_ON_DUTY : punctuality(isLate, isEarly),
  };
}

function unplannedFigures(hours: number): Figures {
  return {
    workDay: round(Math.min(hours / USUAL_DAY, 1), 2),
    workHours: round(hours, 2),
    overtime: 0,
    paidType: 1,
    statAttendance: Stat.ATTENDANCE_ON_DUTY,
  };
}

/** The share of a shift's work hours for which somebody was present. Its break is in the middle. */
function hoursWorked(shift: ScheduleRow, present: Span): number {
  const [start, end] = minutesOf(shift);
  const length = end - start;
  const half = (length > shift.breakHours * 60 ? length - shift.breakHours * 60 : length) / 2;
  const minutes = overlap(present, [start, start + half]) + overlap(present, [end - half, end]);
  return (shift.workHours * minutes) / (2 * half);
}

function punctuality(isLate: boolean, isEarly: boolean): number {
  if (isLate) return isEarly ? Stat.ATTENDANCE_LATER_EARLY_LEAVE : Stat.ATTENDANCE_LATER;
  return isEarly ? Stat.ATTENDANCE_EARLY_LEAVE : Stat.ATTENDANCE_ON_DUTY;
}

/** Two times of a day, in minutes. */
type Span = [start: number, end: number];

function minutesOf({ startDate, endDate }: Hours): Span {
  return [minuteOf(startDate), minuteOf(endDate)];
}

function overlap(a: Span, b: Span): number {
  return Math.max(Math.min(a[1], b[1]) - Math.max(a[0], b[0]), 0);
}
