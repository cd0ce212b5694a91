import { groupBy } from '@app/core/entity/group-by';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { PLANNED } from '@server/areas/attendance/schedule-status';
import { schedules } from '@server/areas/attendance/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { readIds } from '@server/channel/field';
import { daysOf } from '@server/channel/period';
import { dayAfter, weekdayOf } from '@server/store/days';
import { ReadonlyStore } from '@server/store/store';
import { leaveDays, LeaveRow } from './tables';

const MONDAY_TO_FRIDAY = [1, 2, 3, 4, 5];

/**
 * The days of a request on which the staff member would work: those with a planned shift. In a week in
 * which no requested day has one, and after the last shift of all, it is the usual weekdays, until the
 * week has as many working days as the company's work schedule, other leave included.
 */
export function workingDaysOf(store: ReadonlyStore, leave: LeaveRow): string[] {
  const { staffId, startDate, endDate } = leave;
  const planned = plannedDays(store, staffId);
  const lastPlanned = planned.at(-1) ?? '';
  const plannedWeeks = groupBy(planned, mondayOf);
  const takenWeeks = groupBy([...new Set([...planned, ...countedLeave(store, staffId)])], mondayOf);
  const scheduled = scheduledWeekdays(store);

  return [...groupBy(daysOf(startDate, endDate), mondayOf)].flatMap(([monday, requested]) => {
    const shifts = plannedWeeks.get(monday) ?? [];
    const isPlanned = requested.some((day) => shifts.includes(day));
    const earlier = [...plannedWeeks].filter(([week]) => week < monday).slice(-4);
    const usual = usualWeekdays(earlier.flatMap(([, days]) => days)) ?? scheduled;
    const open = Math.max(0, scheduled.length - (takenWeeks.get(monday)?.length ?? 0));
    const unplanned = requested
      .filter((day) => !shifts.includes(day) && (!isPlanned || day > lastPlanned))
      .filter((day) => usual.includes(weekdayOf(day)))
      .slice(0, open);
    return requested.filter((day) => shifts.includes(day) || unplanned.includes(day));
  });
}

/** The days with a shift, in their order. */
function plannedDays(store: ReadonlyStore, staffId: number): string[] {
  const days = store.sums(schedules, [], ['bizDate'], { staffId, stat: PLANNED });
  return days.map(({ bizDate }) => bizDate);
}

/** The days of approved leave, without those that it has only freed of shifts. */
function countedLeave(store: ReadonlyStore, staffId: number): string[] {
  const days = store.find(leaveDays, { staffId }).filter(({ paid, unpaid }) => paid + unpaid);
  return days.map(({ bizDate }) => bizDate);
}

function mondayOf(day: string): string {
  return dayAfter(day, 1 - weekdayOf(day));
}

/** The weekdays that were planned in two of four weeks or more, so that a single Saturday is none. */
function usualWeekdays(planned: string[]): number[] | undefined {
  const weekdays = [...groupBy(planned, weekdayOf)].filter(([, { length }]) => length >= 2);
  return weekdays.length ? weekdays.map(([weekday]) => weekday) : undefined;
}

/**
 * The weekdays of the company's work schedule: the one with the most. One with all seven is for shifts,
 * since nobody works every day.
 */
function scheduledWeekdays(store: ReadonlyStore): number[] {
  const [most = []] = store
    .find(systemInfos, { list: 'workSchedule' })
    .map((schedule) => readIds(schedule[WorkScheduleSlot.weekdays]))
    .filter(({ length }) => length < 7)
    .sort((one, other) => other.length - one.length);
  return most.length ? most : MONDAY_TO_FRIDAY;
}
