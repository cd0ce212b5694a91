/*
 * Plans schedules in bulk: each chosen work schedule is laid over the days of a period and given
 * to each chosen staff member. The checks on the form come before the first insert. Templates and
 * days are turned into shifts once, and the same shifts are then tried for each person. Hours
 * already taken are passed over, so repeating a request for a longer period adds only what is new.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { WorkScheduleSlot as Slot } from '@app/crm/entity/hr-slots';
import { systemInfos } from '@server/areas/settings/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { readIds } from '@server/channel/field';
import { daysOf } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';
import { checkSelected } from '@server/channel/rows';
import { users } from '@server/channel/tables';
import { nextNumber } from '@server/documents/numbers';
import { weekdayOf } from '@server/store/days';
import { Row } from '@server/store/table';
import { SCHEDULE_PREFIX } from './kinds';
import { refreshSchedules } from './schedule-status';
import { isTaken, shiftOf } from './shifts';
import { schedules } from './tables';

const { COMMON_ACTIVE, SCHEDULE_APPROVED, SCHEDULE_PANDING } = StatusParam;

/** This limit keeps one request from holding up the server. */
const MOST_SCHEDULES = 20_000;

export const planningActions: Area = requireRight([FuncParam.SCHEDULEEDIT], {
  createStaffWorkSchedule,
});

/**
 * Gives each staff member each work schedule on its weekdays of the period, unless those hours are
 * taken. The schedules are approved at once if the caller may approve them.
 */
function createStaffWorkSchedule(call: Call): string {
  // This right is needed on top of the one that the area asks for.
  checkRight(call, FuncParam.BIZADMIN_FUNC);
  const templates = postedTemplates(call);
  const days = postedDays(call);
  const staffIds = postedStaffIds(call);
  // An upper bound, taken before weekdays and taken hours thin it out. 100 staff, 2 work schedules
  // and 100 days make 20,000 and pass, while 101 days make 20,200 and are refused.
  if (staffIds.length * templates.length * days.length > MOST_SCHEDULES) {
    refuse('Please select fewer staff or a shorter period');
  }
  // A work schedule without weekdays is refused in this step, while nothing is stored yet.
  const shifts = templates.flatMap((template) => shiftsOf(template, days));
  const stat = hasRight(call, FuncParam.SCHEDULEAUDIT) ? SCHEDULE_APPROVED : SCHEDULE_PANDING;
  let count = 0;
  for (const staffId of staffIds) {
    for (const shift of shifts) {
      // Asks the store anew for each shift, so it also sees those just inserted. If two chosen
      // work schedules overlap on a day, the first one gets the hours.
      if (isTaken(call.store, { ...shift, staffId })) continue;
      const ref = nextNumber(call.store, SCHEDULE_PREFIX);
      call.store.insert(schedules, { ...shift, staffId, ref, stat });
      count++;
    }
    // Approved schedules may fall on leave or on days already worked, and get the matching state
    // here. Pending ones are left as they are.
    refreshSchedules(call.store, staffId, days[0], days.at(-1)!);
  }
  // This happens when all the hours are taken, but also when no day of the period is among the
  // weekdays.
  if (!count) refuse('There is no new schedule for these dates');
  return call.say('Schedules created: {{count}}', { count });
}

/** The hours that a work schedule plans, on those of the days that are among its weekdays. */
function shiftsOf(template: Row<typeof systemInfos>, days: string[]) {
  const weekdays = readIds(template[Slot.weekdays]);
  if (!weekdays.length) {
    refuse('Please select the days of "{{name}}" first', { name: template[Slot.name] });
  }
  // With the weekdays 7 and 5, a period from Friday to Monday leaves the Friday and the Sunday.
  return days
    .filter((day) => weekdays.includes(weekdayOf(day)))
    .map((day) => shiftOf(template, day));
}

function postedTemplates(call: Call) {
  const systemInfoId = call.ids('systemInfoIdList');
  if (!systemInfoId.length) refuse('Please select a work schedule');
  // The condition is needed because `systemInfos` holds other lists too, such as units.
  checkSelected(call.store, systemInfos, systemInfoId, { list: 'workSchedule' });
  return call.store.find(systemInfos, { systemInfoId });
}

function postedDays(call: Call): string[] {
  const first = call.field('schedule.startDate', 'day');
  const last = call.field('schedule.endDate', 'day');
  // Both ends are included. An end before the start is refused, so the caller can rely on a first
  // and a last day.
  return daysOf(first, last);
}

function postedStaffIds(call: Call): number[] {
  const userId = call.ids('userIdList');
  if (!userId.length) refuse('Please select a staff member');
  checkSelected(call.store, users, userId, { stat: COMMON_ACTIVE });
  return userId;
}
