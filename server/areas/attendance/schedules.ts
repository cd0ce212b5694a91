/*
 * Handles single schedules: reading, creating and editing them, and approving, rejecting or
 * deleting listed ones. Creating and editing both go through `postedSchedule`, which derives the
 * day and the terms and sets the state to pending, so an edited schedule has to be approved again.
 * The actions on lists set only the state, each under its own rule for the states that allow it.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isScheduleDeleteable,
  isScheduleDisable,
  isScheduleEnable,
} from '@app/core/entity/status-rules';
import { systemInfos } from '@server/areas/settings/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { createDocument, setListedState, updateDocument } from '@server/documents/changes';
import { findPersonal, readPersonal, requireStaff } from '@server/documents/personal';
import { dayOf, minuteOf } from './hours';
import { shiftOf } from './shifts';
import { ScheduleRow, schedules } from './tables';

const { COMMON_DELETE, SCHEDULE_APPROVED, SCHEDULE_PANDING, SCHEDULE_REJECTED } = StatusParam;

export const scheduleActions: Area = {
  ...signedIn({
    getScheduleList: (call) => ({ Schedule: findPersonal(call, schedules) }),
    getScheduleById: (call) => readPersonal(call, schedules, call.number('scheduleId')),
  }),
  ...requireRight([FuncParam.SCHEDULEEDIT], {
    createSchedule,
    updateSchedule: updateDocument(schedules, postedSchedule),
    deleteScheduleListByStat: setListedState(schedules, isScheduleDeleteable, {
      stat: COMMON_DELETE,
    }),
  }),
  ...requireRight([FuncParam.SCHEDULEAUDIT], {
    enableScheduleList: setListedState(schedules, isScheduleEnable, { stat: SCHEDULE_APPROVED }),
    disableScheduleList: setListedState(schedules, isScheduleDisable, { stat: SCHEDULE_REJECTED }),
  }),
};

function createSchedule(call: Call): string {
  // There is no stored schedule to compare with, so the terms are looked up.
  createDocument(call, schedules, postedSchedule(call));
  return 'Save successfully';
}

/** The form's schedule, which waits for approval. It keeps its terms as long as it keeps its hours. */
function postedSchedule(call: Call, stored?: ScheduleRow): Partial<ScheduleRow> {
  // Later entries win: the empty dates are there for a form that brings none, then come the stored
  // values, then the posted ones.
  const posted = { startDate: '', endDate: '', ...stored, ...call.record(schedules) };
  const { staffId } = requireStaff(call, schedules, posted.staffId);
  // The day is no field of the form. It follows from the times, so it moves along with them.
  const schedule = { ...posted, staffId, bizDate: dayOf(posted) };
  const [start, end] = [minuteOf(schedule.startDate), minuteOf(schedule.endDate)];
  if (start === end) refuse('The end time must be after the start time');
  const isUnmoved =
    stored && minuteOf(stored.startDate) === start && minuteOf(stored.endDate) === end;
  // Changing only the note keeps the terms, even if the company's work schedule has changed since.
  // New hours look them up again.
  const terms = isUnmoved ? {} : termsFor(call, schedule.bizDate, start, end);
  // The terms come after the schedule, so that fresh ones replace the stored ones. An empty object
  // leaves those in place.
  return { ...schedule, ...terms, stat: SCHEDULE_PANDING };
}

/** Those of the company's work schedule with the same hours. Without one, all the time is work. */
function termsFor({ store }: Call, bizDate: string, start: number, end: number) {
  // Each work schedule is laid on this day to make its times comparable, and the first match wins.
  // Its weekdays play no part.
  const usual = store
    .find(systemInfos, { list: 'workSchedule' })
    .map((template) => shiftOf(template, bizDate))
    .find((shift) => minuteOf(shift.startDate) === start && minuteOf(shift.endDate) === end);
  // For 10:00 to 14:30 without a match, `workHours` is 270 / 60 = 4.5, with no break and no
  // allowances.
  return (
    usual ?? {
      name: '',
      workHours: (end - start) / 60,
      breakHours: 0,
      overtimeMultiple: 1,
      lateAllowance: 0,
      leaveEarlyAllowance: 0,
    }
  );
}
