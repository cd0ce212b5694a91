/*
 * Runs the project report against the demo server for last month and compares the text on the page
 * with figures worked out by hand. `calculateLastMonth` does the shared part: it opens the report
 * with a project and a period, calculates, and waits for the replies. One test does without a page
 * and checks the rounding of `attendanceSheet` alone.
 */
import { prjs } from '@server/areas/projects/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { monthEnd } from '@server/store/days';
import { today } from '@app/core/entity/today';
import { ReportTime } from '@app/rms/entity/report-time';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { PrjAttendanceReport } from './prj-attendance-report';
import { PrjSummaryReport } from './prj-summary-report';
import { attendanceSheet } from './time-sheet';

const [priya] = demoUsers('priya');
const [{ prjId }, other] = priya.store.find(prjs);
// Fixed pay makes the costs predictable: one day at 100 gives 100.00, and 3.5 hours at 20 give
// 70.00.
priya.store.update(staffJobs, { userId: priya.user }, { salaryDay: 100, salaryHour: 20 });

/** Last month she attended for one day of eight hours, and closed a job of three and a half. */
async function calculateLastMonth() {
  const endDate = monthEnd(today(), -1);
  // The first seven characters are year and month, so the period starts on the first day of the
  // month that `endDate` closes.
  const params = { prjId, startDate: `${endDate.slice(0, 7)}-01`, endDate };
  const opened = await open(PrjSummaryReport, { as: 'mei', params });
  await opened.screen.calculateCurrReport();
  await opened.waitForReplies();
  return opened;
}

it('shows hours and cost, and hands the rows of a block to its list', async () => {
  const { text, fixture, navigation } = await calculateLastMonth();
  expect(text()).toContain(
    'Attendances Hours 8 Cost 100.00 Jobs Hours 3.5 Cost 70.00 Hours 11.5 Total 170.00',
  );
  // The first line on the page is that of the attendances.
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('figure-line')!.click();
  const [name, params] = navigation.modal.mock.calls[0] as [string, never];
  expect(name).toBe('PrjAttendanceReport');
  // The list opens with the very parameters the report passed, so a mismatch in their names would
  // show here.
  const list = await open(PrjAttendanceReport, { as: 'mei', params });
  expect(list.text()).toContain('Priya Menon Hours 8 Cost 100.00 Hours 8 Total 100.00');
});

it('shows hours with two decimals at most, in rows that add up to their sum', () => {
  const time = (mins: number) => ({ ...new ReportTime(), mins });
  const { rows, hours } = attendanceSheet([time(980), time(980), time(90)]);
  // 980 minutes are 16.333 hours, shown as 16.33. The sum is taken from the rounded rows, 16.33 +
  // 16.33 + 1.5 = 34.16, whereas all 2050 minutes at once would give 34.17.
  expect([...rows.map((row) => row.hours), hours]).toEqual([16.33, 16.33, 1.5, 34.16]);
});

it("never shows one project's figures under another", async () => {
  const { screen, text, waitForReplies } = await calculateLastMonth();
  screen.prjId = other.prjId;
  // Nothing is calculated again here, so the figures have to be back at zero.
  await screen.changeCurrPrjData();
  await waitForReplies();
  expect(text()).toContain('Jobs Hours 0 Cost 0.00 Hours 0 Total 0.00');
});

it('shows why a block has failed, the other block, and no total', async () => {
  // Only the calculation of the jobs is refused, so the attendances still arrive.
  await breakServer('refusing', /calculatePrjJob/);
  const { text } = await calculateLastMonth();
  expect(text()).toContain(`Cost 100.00 Jobs ${REFUSAL}`);
  expect(text()).not.toContain('Total');
});
