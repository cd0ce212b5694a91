/*
 * Tests planning, approving and viewing schedules, with wei as the manager and priya as the staff
 * member. `plan` stores a schedule on the server directly, and the tests then open a screen as one
 * of the two. Some changes are made behind an open screen's back, to see how it copes with
 * outdated data.
 */
import { schedules } from '@server/areas/attendance/tables';
import { demoUsers, open, openNamed } from '@testing/open';
import { ScheduleCreate } from './schedule-create';
import { ScheduleDetail } from './schedule-detail';
import { ScheduleMgt } from './schedule-mgt';

const [wei, priya] = demoUsers('wei', 'priya');
const { store, user: staffId } = priya;

/**
 * Plans 10:00 to 14:00 for priya and returns the new id. Only the hours are sent, and the server
 * derives the day from them. The lookup goes by that day, so each test needs a day of its own.
 */
function plan(day: string): number {
  const hours = { startDate: `${day} 10:00:00`, endDate: `${day} 14:00:00` };
  // The angle brackets show that a remark is kept and displayed as plain text, not taken as
  // markup.
  wei.do('schedule/createSchedule', { schedule: { staffId, ...hours, descri: 'Stall <A>' } });
  return store.first(schedules, { bizDate: day })!.scheduleId;
}

it('tells what a new schedule lacks, and then stores it', async () => {
  const { screen, dialogs } = await open(ScheduleCreate, { as: 'wei' });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenLastCalledWith('Please select a staff member');
  // Leaves out the end time, so the next save passes the check of the staff member and fails at
  // the times.
  Object.assign(screen.record!, { staffId, bizDate: '2040-03-01', startDate: '09:00' });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenLastCalledWith('Please enter the date and both times');
  screen.record!.endDate = '18:00';
  await screen.saveAndClose();
  // The day and "18:00" must have been joined to "2040-03-01 18:00:00". The count of 1 also proves
  // that the refused tries stored nothing with that end.
  expect(store.count(schedules, { staffId, endDate: '2040-03-01 18:00:00' })).toBe(1);
});

it('moves a stored schedule to another day with all that it holds', async () => {
  const scheduleId = plan('2040-03-02');
  const { screen } = await open(ScheduleCreate, { as: 'wei', params: { scheduleId } });
  // Only the day is changed. The start must follow it while its time, 10:00, stays.
  screen.record!.bizDate = '2040-03-03';
  await screen.saveAndClose();
  expect(store.get(schedules, scheduleId)).toMatchObject({
    staffId,
    bizDate: '2040-03-03',
    startDate: '2040-03-03 10:00:00',
    descri: 'Stall <A>',
  });
});

it('is approved on the list by a manager, and not by its staff member', async () => {
  plan('2041-01-02');
  const own = await open(ScheduleMgt, { as: 'priya' });
  expect(own.text()).toContain('02-01-2041 Priya Menon 10:00 ~ 14:00 Pending');
  expect(own.fixture.nativeElement.querySelector('row-options, add-button')).toBeNull();

  const { screen } = await open(ScheduleMgt, { as: 'wei' });
  // The latest day comes first, so the schedule just planned is expected in the first row.
  const [row] = screen.rows!;
  // A function, not a list, because the options have to be worked out again after the approval.
  const offered = () => screen.options.filter(({ show }) => show!(row));
  expect(offered().map(({ text }) => text)).toEqual(['Edit', 'Approve', 'Reject', 'Delete']);
  // Index 1 is "Approve", as the order checked above shows.
  await offered()[1].run(row);
  expect(offered().map(({ text }) => text)).toEqual(['Reject']);
});

it('shows no attendance until one is made of the approved schedule', async () => {
  const scheduleId = plan('2040-03-05');
  const { screen, fixture, text, posted, waitForReplies } = await open(ScheduleDetail, {
    as: 'priya',
    params: { scheduleId },
  });
  expect(text()).toMatch(/Stall <A> Attendance No Data$/);
  // While the schedule is pending, the attendance must not even be asked for.
  expect(posted('attendance/getAttendanceByAttr')).toEqual([]);

  wei.do('schedule/enableScheduleList', { scheduleIdList: scheduleId });
  // The approval happened on the server alone, so the open screen learns of it only by loading
  // again.
  await screen.load();
  await waitForReplies();
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('card-title ion-button')!
    .click();
  await waitForReplies();
  // The attendance takes over the planned hours, 10:00 to 14:00.
  expect(text()).toMatch(/Attendance AT-\d+ 2040-03-05 Pending 10:00 ~ 14:00$/);
});

it('keeps the hours that the staff member has recorded meanwhile', async () => {
  const scheduleId = plan('2040-03-06');
  wei.do('schedule/enableScheduleList', { scheduleIdList: scheduleId });
  const { fixture, text, waitForReplies } = await open(ScheduleDetail, {
    as: 'priya',
    params: { scheduleId },
  });
  const hours = { startDate: '2040-03-06 08:00:00', endDate: '2040-03-06 15:00:00' };
  // Recorded after the screen was opened, which therefore still offers to make an attendance.
  priya.do('attendance/createAttendanceWithPayItm', { attendance: { staffId, ...hours } });
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('card-title ion-button')!
    .click();
  await waitForReplies();
  // The recorded hours must win over the planned 10:00 to 14:00.
  expect(text()).toContain('08:00 ~ 15:00');
});

it('filters by the days of this year and the next', async () => {
  const year = new Date().getFullYear();
  // Opened by its name instead of its class, so the test covers the screen that the name leads to.
  const { fixture } = await openNamed('ScheduleFilter', { as: 'wei' });
  const days = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-input');
  const range = { min: `${year}-01-01`, max: `${year + 1}-12-31` };
  // Both date fields, start and end, share the same bounds.
  expect([...days].map(({ min, max }) => ({ min, max }))).toEqual([range, range]);
});
