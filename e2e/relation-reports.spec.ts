/*
 * Follows two reports of the Report tab down to the records behind their figures, one from sales
 * to an order and one from a project's hours to the person who spent them. Each test signs in
 * anew, and both share the app started at the top.
 */
import { it } from 'node:test';
import { App } from './app';
import { stepsOn, tap } from './steps';

const app = await App.start();

it("goes from a distributor's sales of today to one of its orders", async () => {
  const page = await app.signIn('mei');
  const { front, enter, choose, expectScreen, openTab } = stepsOn(page);
  await openTab('Report');
  await enter('Daily Sales', 'rel-receiving-report', 'Payment Receiving');
  await choose('Company', 'Kopi Corner');
  await tap(front.getByRole('button', { name: /^Kopi Corner Sales/ }));
  await expectScreen('rel-sales-data', 'Blue Door Architects');
  // Only the beginning of the order's number is fixed here; the customer's name picks the right
  // one.
  await tap(front.getByRole('button', { name: /^TA-.*Blue Door Architects/ }));
  await expectScreen('order-detail-for-rel', 'Kaya Toast Set');
});

it("calculates a project's time, and lists who spent it", async () => {
  const page = await app.signIn('mei');
  const { front, enter, choose, press, expectScreen, openTab } = stepsOn(page);
  await openTab('Report');
  await enter('Project Summary Report', 'prj-summary-report', 'Attendances');
  await choose('Project', 'Harbour Hotel Pantry');
  await press('Calculate');
  await tap(front.getByRole('button', { name: /^Hours 3.5/ }));
  await expectScreen('prj-job-report', 'Priya Menon');
});
