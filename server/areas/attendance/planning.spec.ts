/*
 * Tests the planning of schedules for several staff members at once on the demo data. Two work
 * schedules are added first, one with weekdays and one without, and a valid form serves as the
 * base that each call varies. Within the first test the calls build on each other, since they
 * share one store.
 */
import { systemInfos } from '@server/areas/settings/tables';
import { openDemo } from '@server/testing/demo';
import { schedules } from './tables';

const [mei, arun, wei, raj] = openDemo().users('mei', 'arun', 'wei', 'raj');

// The numbers 7 and 5 are Sunday and Friday, as the dates expected below show. The empty list is
// there to be refused.
for (const [text4, text3] of [
  ['Evening', '7,5,'],
  ['On call', ''],
]) {
  mei.do('system/createCompanyWorkSchedule', {
    systemInfo: { text4, text3, text1: '19:00', text2: '22:00', val1: 3, float1: 2 },
  });
}
/**
 * Unpacked by position, so the demo's own work schedule has to come before the two that were just
 * created.
 */
const [office, evening, idle] = mei.store
  .find(systemInfos, { list: 'workSchedule' })
  .map(({ systemInfoId }) => systemInfoId);

/** From a Friday to the Monday after. */
const form = {
  'schedule.startDate': '2040-03-02',
  'schedule.endDate': '2040-03-05',
  userIdList: `${wei.user},${arun.user},${wei.user},`,
  systemInfoIdList: `${evening},${office},`,
};
const plan = (changes = {}, caller = mei) =>
  caller.do('schedule/createStaffWorkSchedule', { ...form, ...changes });

it('plans each staff member, work schedule and weekday once', () => {
  // Office hours fall on the Friday and the Monday, the evening on the Friday and the Sunday. That
  // makes 4 for each of two people, although one of them is listed twice.
  expect(plan()).toBe('Schedules created: 8');
  const planned = mei.store.find(
    schedules,
    { staffId: wei.user },
    { frDate: '2040-01-01', ordering: 'startDate' },
  );
  expect(planned.map(({ startDate, endDate }) => `${startDate} to ${endDate}`)).toEqual([
    '2040-03-02 09:00:00 to 2040-03-02 18:00:00',
    '2040-03-02 19:00:00 to 2040-03-02 22:00:00',
    '2040-03-04 19:00:00 to 2040-03-04 22:00:00',
    '2040-03-05 09:00:00 to 2040-03-05 18:00:00',
  ]);

  // The same form again finds all its hours taken.
  expect(plan).toThrow('There is no new schedule for these dates');
  // The added day is a Tuesday, which brings office hours for two people and no evening.
  expect(plan({ 'schedule.endDate': '2040-03-06' })).toBe('Schedules created: 2');
  expect(() => plan({}, arun)).toThrow('You do not have the right');
});

// Each case changes a single field of the valid form, so the refusal can be traced to that field.
it.each([
  [{ userIdList: '' }, 'Please select a staff member'],
  [{ userIdList: `${raj.user},` }, 'does not exist'],
  [{ systemInfoIdList: '' }, 'Please select a work schedule'],
  [{ systemInfoIdList: `${office},${idle},` }, 'Please select the days of'],
  [
    { systemInfoIdList: mei.store.first(systemInfos, { list: 'unit' })!.systemInfoId },
    'does not exist',
  ],
  [{ 'schedule.endDate': '2040-03-01' }, 'The end date is before the start date'],
  [{ 'schedule.endDate': '2041-03-03' }, 'at most one year'],
])('refuses %o', (changes, sentence) => {
  expect(() => plan(changes)).toThrow(sentence);
});
