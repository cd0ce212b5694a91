/*
 * Walks through the main screens with doubled text, once in English and once in Tamil, and gathers
 * what can't be read at two phone widths. A screen is left only after it has been measured, and
 * the next step waits until it has gone. The faults are compared with an empty list at the very
 * end, so one run reports the faults of all the screens it reached.
 */
import assert from 'node:assert/strict';
import { describe, it } from 'node:test';
import tamil from '../src/assets/i18n/ta.json';
import { waitUntilStill } from './accessibility';
import { App } from './app';
import { stepsOn } from './steps';
import { findUnreadable } from './text-size';

const app = await App.start();

describe('with the text at 200 %, nothing is cut off or covered', () => {
  // The user keeps the language, so English comes first.
  for (const [language, dictionary] of Object.entries({ English: {}, தமிழ்: tamil })) {
    it(`in ${language}`, async () => {
      const page = await app.signIn('mei');
      // Doubles the sizes that are given relative to the root. The rule belongs to the loaded
      // document, so a reload would lose it.
      await page.addStyleTag({ content: 'html { font-size: 200% }' });
      // The app is still in English here, so these steps have no dictionary. Those made after the
      // choice of language look their texts up in it.
      await stepsOn(page).openTab('Setting');
      if (language !== 'English') await stepsOn(page).choose('Language', language);
      const { front, openTab, press, answer, expectClosed } = stepsOn(page, dictionary);
      const faults: string[] = [];
      // Needs the screen to be in front already: it waits for the named content, then measures the
      // whole screen, not just that part.
      const check = async (content: string) => {
        await front.locator(content).first().waitFor();
        for (const width of [320, 390]) {
          await page.setViewportSize({ width, height: 844 });
          // A new width lays the page out afresh, and places measured before it settles could show
          // faults that don't last.
          await waitUntilStill(page);
          faults.push(...(await findUnreadable(front)));
        }
      };
      await check('ion-select');
      await openTab('Report');
      await press('Balance Sheet');
      await check('amount-row');
      await press('Back');
      await expectClosed('balance-sheet');

      await openTab('Business');
      await check('tile-grid');
      await press('Sales');
      await check('record-list ion-item');
      await front.locator('record-list ion-item').first().click();
      await check('line-list');
      await press('Back');
      await expectClosed('order-detail');
      await press('Back');
      await expectClosed('order-list');

      await press('Leaves');
      await front.locator('record-list ion-item').first().click();
      await check('leave-files');
      await press('Back');
      await expectClosed('leave-detail');
      await press('Back');
      await expectClosed('leave-mgt');

      for (const form of ['Sale', 'Payment']) {
        await press('Create');
        // English has an empty dictionary, so the name falls back to the text itself.
        const name = (dictionary as Record<string, string>)[form] ?? form;
        await page.locator('ion-popover').getByText(name, { exact: true }).click();
        await check('draft-bar');
        await press('Cancel');
        // Cancel asks before it drops the draft. The alert must be gone before the next form is
        // opened.
        await answer('Yes');
        await expectClosed('ion-alert');
      }
      assert.deepEqual(faults, []);
    });
  }
});
