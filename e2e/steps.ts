import type { Page } from 'playwright-core';
import { checkAccessibility } from './accessibility';

/** What a user does on the screen that stands in front. */
export function stepsOn(page: Page) {
  const front = page
    .locator('.ion-page:not(.ion-page-hidden, .ion-page-invisible) > screen-page')
    .filter({ visible: true })
    .last();
  return {
    front,
    press: (name: string) => front.getByRole('button', { name, exact: true }).first().click(),

    async choose(field: string, name: string): Promise<void> {
      const label = page.locator('[slot="label"]').getByText(field, { exact: true });
      await front.locator('ion-select', { has: label }).click();
      await page.getByRole('radio', { name }).click();
      await page.getByRole('button', { name: 'OK' }).click();
      await page.locator('ion-alert').waitFor({ state: 'detached' });
    },

    /** Waits until the screen stands in front and shows the texts. */
    async expectScreen(screen: string, ...texts: string[]): Promise<void> {
      for (const text of texts) {
        const shown = page.locator(`${screen}:last-child`).getByText(text);
        await shown.filter({ visible: true }).first().waitFor();
      }
      await checkAccessibility(page);
    },
  };
}
