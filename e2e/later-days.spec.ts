/*
 * The app's day is moved on, first by 1 and then by 31, and the tiles and reports are opened again
 * to find screens that fail once the demo data is no longer from today. Within each group the
 * tests run side by side on the one app.
 */
import assert from 'node:assert/strict';
import { before, describe, it } from 'node:test';
import { today } from '@app/core/entity/today';
import { App } from './app';
import { stepsOn } from './steps';
import { Tour } from './tour';

const app = await App.start();
/**
 * Read before the day is moved, so the reports below start their period on the day the data was
 * made.
 */
const demoDay = today();
/** Whose tiles and reports are opened. Together these accounts have every screen. */
const TOURS = [
  { later: 'a day', days: 1, accounts: ['grace'] },
  { later: 'a month', days: 31, accounts: ['chen', 'siti'] },
];

for (const { later, days, accounts } of TOURS) {
  describe(`${later} after the data was made`, { concurrency: true }, () => {
    // Runs once ahead of the group's tests, which all share the moved day.
    before(() => app.moveTo(days));

    for (const account of accounts) {
      it(`${account} opens every tile and report without a fault`, async () => {
        const { faults } = await Tour.of(app, account, { withRows: false });
        assert.deepEqual(faults, []);
      });
    }

    it('shows the sales of a period in the stage reports', async () => {
      const { front, press, enter, choose, openTab } = stepsOn(await app.signIn('mei'));
      await openTab('Report');
      for (const report of ['Stage Sales', 'Stage Staff Sales', 'Stage Product Sales']) {
        // Each report has a screen of its own, so any screen in the navigation will do if it shows
        // a start date.
        await enter(report, 'ion-nav > *', 'Start Date');
        await front.getByLabel('Start Date').fill(demoDay);
        await choose('Company', 'Kopi Corner');
        await front.locator('record-list ion-item').first().waitFor();
        await press('Back');
      }
    });
  });
}
