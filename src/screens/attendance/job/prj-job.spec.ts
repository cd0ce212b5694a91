/*
 * Tests the job screens against a simulated server, whose tables the tests read directly. Jobs are
 * made either through the form or by `start`, which posts to the server without a screen. Several
 * tests lose the server's answer on purpose, to prove that trying again does not make a second
 * job. The device's position is mocked, so the stored places are known.
 */
import { Position } from '@app/core/device/position';
import { StatusParam } from '@app/core/entity/status-param';
import { prjJobs } from '@server/areas/attendance/tables';
import { prjs } from '@server/areas/projects/tables';
import { breakServer } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { PrjJobCreate } from './prj-job-create';
import { PrjJobFilter } from './prj-job-filter';
import { PrjJobMgt } from './prj-job-mgt';

const [priya] = demoUsers('priya');
const { store, user: staffId } = priya;
/**
 * Spying on the prototype reaches the instance that the screen uses, so a test can set the place
 * without having access to that object.
 */
const position = vi.spyOn(Position.prototype, 'current');

/**
 * Starts a job as priya at 09:00 on the given day, closes it if an end is given, and returns its
 * id. The id is found by title, so each title should be used once, or the id of another job may
 * come back.
 */
function start(title: string, day: string, endDate?: string): number {
  const times = { dueDate: `${day} 18:00:00`, startDate: `${day} 09:00:00` };
  priya.do('prj/startPrjJob', { prjJob: { staffId, title, ...times, startAddr: '1|2' } });
  const { prjJobId } = store.first(prjJobs, { title })!;
  // Closing needs the id of the stored job, so it can only follow the lookup.
  if (endDate) priya.do('prj/closePrjJob', { prjJob: { prjJobId, endDate } });
  return prjJobId;
}

it('saves a new job without an end, and then starts that one', async () => {
  // Latitude 1 and longitude 2 are stored as "1|2", which the last check of this test expects as
  // the start address.
  position.mockResolvedValue({ latitude: 1, longitude: 2 });
  const { screen, fixture, text, posted, waitForReplies } = await open(PrjJobCreate, {
    as: 'priya',
  });
  Object.assign(screen.record!, { title: 'Sweep', dueDate: '2040-03-05', dueDateTime: '14:30' });
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('footer-bar ion-button')!
    .click();
  await waitForReplies();
  // The form keeps day and time apart and joins them when it sends: 2040-03-05 and 14:30 become
  // "2040-03-05 14:30:00".
  expect(posted('prj/createPrjJob')[0]).toMatchObject({
    'prjJob.dueDate': '2040-03-05 14:30:00',
    'prjJob.endDate': '',
  });
  // Once the job is saved, that button is gone and the form can only start the job.
  expect(text()).not.toContain('Save');

  await screen.saveAndClose();
  // An expected array must match in length too, so a second job titled "Sweep" would fail here.
  expect(store.find(prjJobs, { title: 'Sweep' })).toMatchObject([
    { staffId, stat: StatusParam.COMMON_CREATE, startAddr: '1|2', endAddr: '' },
  ]);
});

it('starts nothing by a second tap on "Save", whose place "Start" takes', async () => {
  const { screen, fixture, posted, waitForReplies } = await open(PrjJobCreate, { as: 'priya' });
  const due = { dueDate: '2043-01-05', dueDateTime: '14:30' };
  Object.assign(screen.record!, { title: 'Tapped twice', ...due });
  // The button is looked up anew in each round, so the second tap hits whatever then stands first
  // in the footer.
  for (let taps = 0; taps < 2; taps++) {
    (fixture.nativeElement as HTMLElement)
      .querySelector('footer-bar ion-button')!
      .dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
    // Waiting here lets "Start" take the place of "Save" before the second tap. Without it, both
    // taps might land on the same button.
    await waitForReplies();
  }
  expect(posted('prj/createPrjJob')).toHaveLength(1);
  expect(posted('prj/startPrjJob')).toEqual([]);
});

it('starts the job that "Save" has stored, though the answer got lost', async () => {
  const { screen, fixture, waitForReplies } = await open(PrjJobCreate, { as: 'priya' });
  const due = { dueDate: '2043-01-05', dueDateTime: '14:30' };
  Object.assign(screen.record!, { title: 'Unheard', ...due });
  // The server carries out the request but its answer is lost, so the form cannot know that the
  // job exists.
  const repair = await breakServer('unheard', /createPrjJob/);
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('footer-bar ion-button')!
    .click();
  await waitForReplies();
  repair();
  // Changing the title between the tries shows which data wins. The stored job must end up as
  // "Heard", with no "Unheard" left beside it.
  screen.record!.title = 'Heard';
  await screen.saveAndClose();
  expect(store.find(prjJobs, { title: ['Unheard', 'Heard'] })).toMatchObject([
    { title: 'Heard', stat: StatusParam.COMMON_CREATE },
  ]);
});

it('makes one job of a "Start" without an answer and the next button that is pressed', async () => {
  const { screen, fixture, text, waitForReplies } = await open(PrjJobCreate, { as: 'priya' });
  const due = { dueDate: '2043-01-05', dueDateTime: '14:30' };
  Object.assign(screen.record!, { title: 'Begun', ...due });
  const repair = await breakServer('unheard', /startPrjJob/);
  // Before the first try both buttons are there. The same texts are checked again after the lost
  // answer.
  expect(text()).toMatch(/Upload Remark .* Save Start$/);
  await screen.saveAndClose();
  await waitForReplies();
  repair();
  // After a "Start" without an answer the job may already be running, so the form no longer offers
  // to save it as a new one.
  expect(text()).not.toMatch(/Upload Remark|Save/);
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('footer-bar ion-button')!
    .click();
  await waitForReplies();
  // The start had reached the server before its answer was lost, so the click must not add a
  // second job.
  expect(store.find(prjJobs, { title: 'Begun' })).toHaveLength(1);
});

it('is started once when it is sent again, from another place', async () => {
  // Holds for one reading only. The second try gets the place that is queued further down.
  position.mockResolvedValueOnce({ latitude: 5, longitude: 6 });
  const { screen, dialogs } = await open(PrjJobCreate, { as: 'priya' });
  Object.assign(screen.record!, { title: 'Lost', dueDate: '2040-03-05', dueDateTime: '14:30' });
  const repair = await breakServer('unheard', /startPrjJob/);
  await screen.saveAndClose();
  repair();
  position.mockResolvedValueOnce({ latitude: 5, longitude: 7 });
  // Calls Ionic's lifecycle hook by hand, as if the user had come back to the screen. The new
  // place must be queued before this.
  screen.ionViewDidEnter();
  await screen.saveAndClose();
  expect(store.find(prjJobs, { title: 'Lost' })).toHaveLength(1);
  // Two tries may raise one alert in all, so the repeated request must not be reported as an error
  // again.
  expect(dialogs.alertError.mock.calls).toHaveLength(1);
});

it('closes a job at the present place, and keeps that of its start', async () => {
  position.mockResolvedValue({ latitude: 3, longitude: 4 });
  // The job is started on the server at "1|2", while the mocked device now stands at "3|4". The
  // two can therefore not be confused in the request that closes the job.
  const params = { prjJobId: start('Paint', '2020-03-05') };
  const { screen, posted, navigation } = await open(PrjJobCreate, { as: 'priya', params });
  expect(screen.record).toMatchObject({ endBizDate: '', endDate: '' });
  Object.assign(screen.record!, { endBizDate: '2020-03-05', endDate: '11:00' });
  await screen.saveAndClose();
  expect(posted('prj/closePrjJob')[0]).toMatchObject({
    'prjJob.startDate': '2020-03-05 09:00:00',
    'prjJob.startAddr': '1|2',
    'prjJob.endAddr': '3|4',
  });
  expect(navigation.close).toHaveBeenCalled();
});

it("shows each job's times, and opens one that is done only to read it", async () => {
  // The three jobs cover the cases of the time column: no end, an end on the same day and an end
  // on the next day. Their starts run from late to early, so "Open" is the first row and "Short"
  // the second, on which the clicks below rely.
  const working = start('Open', '2041-01-03');
  const done = start('Short', '2041-01-02', '2041-01-02 11:30:00');
  start('Long', '2041-01-01', '2041-01-02 10:00:00');
  const { fixture, text, navigation } = await open(PrjJobMgt, { as: 'priya' });
  // The first date is the row's display day, written day-month-year. The second belongs to the
  // time column, which keeps the date because the job has no end yet.
  expect(text()).toContain('03-01-2041 2041-01-03 09:00 Priya Menon Working Open');
  expect(text()).toContain('02-01-2041 09:00~11:30 Priya Menon Done Short');
  expect(text()).toContain('2041-01-01 09:00~2041-01-02 10:00');

  const [first, second] = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-item');
  first.click();
  second.click();
  expect(navigation.push.mock.calls).toEqual([
    ['PrjJobCreate', { prjJobId: working }],
    ['PrjJobDetail', { prjJobId: done }],
  ]);
});

it("offers the company's projects in the filter", async () => {
  const { prjId, name } = store.first(prjs, { stat: StatusParam.COMMON_ACTIVE })!;
  const { screen, fixture, text, navigation } = await open(PrjJobFilter, { as: 'priya' });
  expect(text()).toContain(name);
  // Ionic reports a choice through `ionChange` with the value in `detail`, so the event is sent by
  // hand instead of opening the list of options.
  (fixture.nativeElement as HTMLElement)
    .querySelector('ion-select')!
    .dispatchEvent(new CustomEvent('ionChange', { detail: { value: prjId } }));
  await screen.apply();
  // Applying the filter closes the screen and hands the record over as the result.
  expect(navigation.close).toHaveBeenCalledWith(expect.objectContaining({ prjId }));
});
