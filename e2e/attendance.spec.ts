/*
 * Follows one working day from its schedule to the approved overtime, and then a job from start to
 * end. The pages of three users stay signed in for the whole file, and the store of the server's
 * database is read to check what the screens don't show. The walks build on each other and need
 * their order: the schedule of the first gives the overtime in the third, which approves the
 * attendance that the second has made.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { today } from '@app/core/entity/today';
import { attendances, prjJobs } from '@server/areas/attendance/tables';
import { dayAfter } from '@server/store/days';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

/** Beyond the days for which the demo has schedules and attendances. */
const DAY = dayAfter(today(), 30);
const PROJECT = 'Warehouse Refit';
/**
 * A place is stored as latitude and longitude with a bar between them, so this one is expected as
 * "1.3|103.8". Two different places show whether start and end are kept apart.
 */
const GATE = { latitude: 1.3, longitude: 103.8 };
const YARD = { latitude: 1.4, longitude: 103.9 };

const app = await App.start();
const { store } = openRecords(app, 'mei');
const [priya, mei, wei] = await Promise.all(
  ['priya', 'mei', 'wei'].map((name) => app.signIn(name)),
);
// The browser gives a page its position only with this permission. It belongs to priya's context,
// so it holds for both of her walks.
await priya.context().grantPermissions(['geolocation']);

it('plans a day and approves the schedule', async () => {
  const { front, press, enter, fill, chooseOption, expectScreen, pick, row } = stepsOn(wei);
  await enter('Work Schedules', 'schedule-mgt', 'Priya Menon');
  await press('Add');
  await expectScreen('schedule-create', 'Start Time');
  await tap(front.locator('form-pick'));
  await pick('Priya Menon');
  await fill({ Date: DAY, 'Start Time': '09:00', 'End Time': '18:00' });
  await press('Save');
  await expectScreen('schedule-mgt', 'Pending');
  await chooseOption(row('Pending'), 'Approve');
  // The list is filtered by nothing here, so no other row may say "Pending" either before the walk
  // goes on to the detail.
  await front.getByText('Pending').waitFor({ state: 'detached' });
  await tap(front.getByText('Priya Menon').first());
  await expectScreen('schedule-detail', DAY, 'Approved', 'Add');
});

it('clocks in and out, with a photo and the places', async () => {
  const { front, press, enter, fill, choose, chooseOption, uploadPhoto, expectScreen } =
    stepsOn(priya);
  await priya.context().setGeolocation(GATE);
  await enter('Attendances', 'attendance-mgt', 'Priya Menon');
  await press('Add');
  await expectScreen('attendance-create', 'Meal allowance');
  // Clocking in stores the same time as start and end. The row then reads "08:55 ~ 08:55" until
  // the day is closed through "Edit".
  await fill({ Date: DAY, 'Start Time': '08:55', 'End Time': '08:55' });
  await choose('Project', PROJECT);
  await tap(front.getByRole('checkbox', { name: 'Meal allowance' }));
  await press('Done');
  await expectScreen('attendance-mgt', '08:55 ~ 08:55');

  // She moves before she clocks out. If closing wrote over the first place, or reused it, the two
  // stored values below would be equal.
  await priya.context().setGeolocation(YARD);
  await chooseOption(front.locator('row-options').first(), 'Edit');
  await expectScreen('attendance-create', 'Upload photos for closing');
  await fill({ 'End Time': '20:00' });
  await uploadPhoto();
  await press('Done');
  await expectScreen('attendance-mgt', '08:55 ~ 20:00');
  // The day alone finds the record, since the demo has no attendance that far ahead.
  const { startLoc, endLoc } = store.first(attendances, { bizDate: DAY })!;
  assert.deepEqual([startLoc, endLoc], ['1.3|103.8', '1.4|103.9']);
  // Leaves her page where the later walk can enter "Jobs".
  await press('Back');
});

it('lets the approver, led there by the notice, adjust the overtime', async () => {
  const { front, press, fill, expectScreen, openNotice } = stepsOn(mei);
  await openNotice(store.first(attendances, { bizDate: DAY })!.ref);
  await expectScreen('attendance-detail', PROJECT, 'Meal allowance', 'Assign');
  await front.locator('photo-grid img').waitFor();
  await press('Approve');
  await expectScreen('attendance-audit', 'Overtime');
  // The form proposes the overtime itself: the schedule ends at 18:00 and she left at 20:00, which
  // makes 2 hours. The approver's 1.5 must replace it in the store.
  assert.equal(await front.getByLabel('Overtime').inputValue(), '2');
  await fill({ Overtime: '1.5' });
  await press('Approve');
  await mei.locator('attendance-detail').getByText('Approved').waitFor();
  const { workHours, overtime } = store.first(attendances, { bizDate: DAY })!;
  assert.deepEqual([workHours, overtime], [8, 1.5]);
});

it('starts and closes a job, with a photo of each', async () => {
  const { front, press, enter, fill, choose, uploadPhoto, expectScreen } = stepsOn(priya);
  const title = 'Paint the gate';
  await priya.context().setGeolocation(GATE);
  await enter('Jobs', 'prj-job-mgt', 'Working');
  await press('Add');
  await expectScreen('prj-job-create', 'Remark for starting');
  await choose('Project', PROJECT);
  await choose('Priority', 'High');
  await fill({ Title: title, 'Due Date': DAY, 'Start Date': DAY });
  await choose('Due Time', '18:00');
  await choose('Start Time', '09:00');
  await press('Save');
  // The form stays open after saving and goes on to offer "Start". The photo has to wait until the
  // job is saved.
  await front.getByRole('button', { name: 'Save' }).waitFor({ state: 'detached' });
  await uploadPhoto();
  await press('Start');
  await expectScreen('prj-job-mgt', title);

  await priya.context().setGeolocation(YARD);
  await enter(title, 'prj-job-create', 'Remark for closing');
  await fill({ 'End Date': DAY, 'Remark for closing': 'Two coats' });
  await choose('End Time', '11:30');
  await uploadPhoto();
  await press('Done');
  await expectScreen('prj-job-mgt', '09:00~11:30');
  await enter(title, 'prj-job-detail', 'Two coats');
  // The index counts from 0, so this waits for the second picture: the photo of the start and that
  // of the end must both be there.
  await front.locator('photo-grid img').nth(1).waitFor();
  const { startAddr, endAddr } = store.first(prjJobs, { title })!;
  assert.deepEqual([startAddr, endAddr], ['1.3|103.8', '1.4|103.9']);
});
