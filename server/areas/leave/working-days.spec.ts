/*
 * Tests how many days of a leave request count as working days, depending on the shifts planned
 * around it. A plan is written as weekdays per week, stored as approved shifts, and followed by a
 * request whose counted days are read back. With no shifts to go by, the usual weekdays or the
 * company's work schedule decide.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { Leve } from '@app/crm/entity/leve';
import { schedules } from '@server/areas/attendance/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { DemoUser } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { leves } from './tables';

const MONDAY = '2040-03-05';
const WEEK = [1, 7];
const [OFFICE, WEEKEND] = ['12345', '67'];

/** The weekdays planned in some of the weeks, of which 0 is the one from that Monday on. */
type Plan = Record<number, string>;

let mei: DemoUser, priya: DemoUser;

beforeEach(() => {
  [mei, priya] = openDemo().users('mei', 'priya');
  // Shifts of the demo data would otherwise change the usual weekdays and the last planned day.
  mei.store.delete(schedules, { staffId: priya.user });
});

/** Asks for leave from one day to another, of which 1 is that Monday, and answers the days counted. */
function count(plan: Plan, [first, last]: number[]): number {
  for (const [week, weekdays] of Object.entries(plan)) {
    for (const weekday of weekdays) {
      // Week 1 and weekday 6 give 7 + 6 - 1 = 12 days after that Monday, Saturday 17 March. Week
      // -1 and weekday 5 give -3, the Friday before.
      const bizDate = dayAfter(MONDAY, 7 * Number(week) + Number(weekday) - 1);
      const stat = StatusParam.SCHEDULE_APPROVED;
      mei.store.insert(schedules, { staffId: priya.user, bizDate, stat });
    }
  }
  const [startDate, endDate] = [first, last].map((day) => dayAfter(MONDAY, day - 1));
  const leve = { staffId: priya.user, type: 1, startDate, endDate };
  const { leveId } = priya.do('leave/createLeve', { leve }) as Leve;
  return (mei.do('leave/getLeveWithLeveDaysById', { leveId }) as Leve).days!;
}

// Two cases traced: with shifts on '12', '13', '1' and '124' in the last four planned weeks, only
// weekdays 1 and 2 occur twice or more, so 2 days count. With six usual days and Monday planned,
// the schedule's five days leave room for four more, so Tuesday to Friday count and Saturday
// doesn't.
it.each<[string, Plan, number[], number]>([
  ['planned days', { [-1]: OFFICE, 0: '1246', 1: OFFICE }, WEEK, 4],
  ['all planned days, even if they are many', { 0: '1234567' }, WEEK, 7],
  ['office hours without a plan', {}, WEEK, 5],
  ['office hours after a single Saturday', { [-1]: '6' }, WEEK, 5],
  ['office hours before a single Saturday', { 1: '6' }, WEEK, 5],
  ['office hours of somebody new', { [-1]: '45' }, WEEK, 5],
  ['usual days that the plan leaves out', { [-2]: '135', [-1]: '135', 1: '135' }, WEEK, 3],
  ['no office day of weekend staff', { [-2]: WEEKEND, [-1]: WEEKEND, 1: WEEKEND }, [1, 5], 0],
  [
    'what was planned in half of the last four weeks with shifts',
    { [-9]: OFFICE, [-8]: OFFICE, [-7]: '12', [-5]: '13', [-2]: '1', [-1]: '124' },
    WEEK,
    2,
  ],
  ['usual days after the last shift only', { [-2]: OFFICE, [-1]: OFFICE, 0: '13' }, WEEK, 4],
  ['each week by itself', { [-2]: '123', [-1]: '123', 0: '12', 2: '4' }, [1, 21], 2 + 3 + 1],
  ['no day off of a full week', { [-2]: OFFICE, [-1]: OFFICE, 0: '12346' }, [5, 5], 0],
  ['usual days until the week is full', { [-2]: '123456', [-1]: '123456', 0: '1' }, [2, 7], 4],
])('counts %s', (_, plan, days, counted) => {
  expect(count(plan, days)).toBe(counted);
});

it("counts by the company's work schedule with the most weekdays, other than one for shifts", () => {
  const [office] = mei.store.find(systemInfos, { list: 'workSchedule' });
  const [weekend, sixDays, allDays] = ['6,7,', '1,2,3,4,5,6,', '7,6,5,4,3,2,1,'];
  mei.store.update(systemInfos, office.systemInfoId!, { [WorkScheduleSlot.weekdays]: weekend });
  for (const weekdays of [sixDays, allDays]) {
    mei.store.insert(systemInfos, { ...office, [WorkScheduleSlot.weekdays]: weekdays });
  }
  // Two weeks of six days. The schedule with all seven weekdays is passed over, and the weekend
  // one has fewer days.
  expect(count({}, [1, 14])).toBe(12);
});

it('counts no more days for a week that is taken off in two parts', () => {
  expect(count({ [-2]: '123456', [-1]: '123456' }, [1, 3])).toBe(3);
  // Only approved leave takes up room in the week. Of the schedule's five days 3 are then gone, so
  // 2 remain, although Thursday to Saturday are three usual days.
  mei.do('leave/approveLeve', { leve: { leveId: mei.latest(leves).leveId } });
  expect(count({}, [4, 7])).toBe(2);
});
