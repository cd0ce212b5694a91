/*
 * Runs the provider's two screens against the test server and checks the text they show and the
 * requests they send. Each test first checks the normal case and then makes one kind of request
 * fail, to see that the screen still shows something sensible.
 */
import { today } from '@app/core/entity/today';
import { breakServer } from '@testing/faults';
import { open } from '@testing/open';
import { AppDailyAllLog } from './app-daily-all-log';
import { AppMgt } from './app-mgt';

it('lists the companies with their editions, and disables and deletes one', async () => {
  const { screen, text, waitForReplies } = await open(AppMgt, { as: 'provider' });
  expect(text()).toMatch(/K Kopi Corner Enable Shop and Restaurant \d\d-\d\d-\d{4}/);
  const app = screen.rows!.find(({ name }) => name === 'Kopi Corner')!;
  // Picks an option by its text among those shown for this company, so a missing or hidden option
  // fails the test here.
  const choose = async (option: string) => {
    await screen.options.find((one) => one.text === option && one.show!(app))!.run(app);
    await waitForReplies();
  };
  await choose('Disable');
  expect(text()).toContain('Kopi Corner Disable');

  // The reload after the deletion now gets no sites. The remaining row must still appear, with the
  // date straight after `Enable` where the site's kind stood before.
  await breakServer('refusing', /getWebSiteByAttr/);
  await choose('Delete');
  expect(text()).not.toContain('Kopi Corner');
  expect(text()).toMatch(/Lion City Trading Enable \d/);
});

it("shows a day's own figures, and zeros for a day without a log", async () => {
  const { screen, text, posted, waitForReplies } = await open(AppDailyAllLog, { as: 'provider' });
  expect(posted('log/getReportLogByAttr')).toMatchObject([{ 'reportLog.startDate': today() }]);
  expect(text()).toMatch(/Login Count [1-9]\d* User Count 1 /);

  // Only the figures are refused; the calculation for the chosen day still goes through.
  await breakServer('refusing', /getReportLogByAttr/);
  await screen.changeDay('2001-02-03');
  await screen.calcaluteAppDailyAllLog();
  await waitForReplies();
  expect(posted('log/checkingAllDayAuditLog')).toMatchObject([{ logDate: '2001-02-03' }]);
  expect(text()).toContain('Login Count 0 User Count 0 Order Count 0 Order Amount 0.00');
});
