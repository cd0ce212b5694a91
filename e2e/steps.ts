import type { Page } from 'playwright-core';
import { extractText } from 'unpdf';
import { checkAccessibility } from './accessibility';

/** What a user does on the screen that stands in front. Texts are given in English. */
export function stepsOn(page: Page, dictionary: Record<string, string> = {}) {
  const say = (text: string) => dictionary[text] ?? text;
  const front = page
    .locator('.ion-page:not(.ion-page-hidden, .ion-page-invisible) > screen-page')
    .filter({ visible: true })
    .last();
  const press = (text: string) =>
    front
      .getByRole('button', { name: say(text), exact: true })
      .first()
      .click();
  return {
    front,
    press,

    async choose(field: string, name: string): Promise<void> {
      const label = page.locator('[slot="label"]').getByText(say(field), { exact: true });
      await front.locator('ion-select', { has: label }).click();
      await page.getByRole('radio', { name: say(name) }).click();
      await page.getByRole('button', { name: say('OK') }).click();
      await page.locator('ion-alert').waitFor({ state: 'detached' });
    },

    /** Waits until the screen stands in front and shows the texts. */
    async expectScreen(screen: string, ...texts: string[]): Promise<void> {
      for (const text of texts) {
        const shown = page.locator(`${screen}:last-child`).getByText(say(text));
        await shown.filter({ visible: true }).first().waitFor();
      }
      await checkAccessibility(page);
    },

    /** Prints the document in front, and gives the text of its PDF. */
    async print(): Promise<string> {
      const request = page.waitForRequest(/download\.action/);
      await press('Actions');
      await page.getByRole('button', { name: say('Print or Email') }).click();
      const pdf = await (await fetch((await request).url())).arrayBuffer();
      await page.bringToFront();
      return (await extractText(pdf, { mergePages: true })).text;
    },
  };
}
