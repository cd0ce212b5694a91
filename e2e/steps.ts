import type { Locator, Page } from 'playwright-core';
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
  /** Presses a button of the alert or the action sheet that is open. */
  const answer = (text: string) =>
    page
      .locator('ion-alert, ion-action-sheet')
      .getByRole('button', { name: say(text), exact: true })
      .last()
      .click();
  /** Waits until a screen or an overlay has gone. */
  const expectClosed = (selector: string) => page.locator(selector).waitFor({ state: 'detached' });

  const openTab = (tab: string) => page.getByRole('tab', { name: say(tab) }).click();

  /** Presses a button that scans, and types the code into the box that a browser shows for it. */
  async function scan(button: string, code: string): Promise<void> {
    await press(button);
    await page.locator('ion-alert input').fill(code);
    await answer('OK');
  }

  /** Waits until the screen stands in front and shows the texts. */
  async function expectScreen(screen: string, ...texts: string[]): Promise<void> {
    for (const text of texts) {
      const shown = page.locator(`${screen}:last-child`).getByText(say(text));
      await shown.filter({ visible: true }).first().waitFor();
    }
    await checkAccessibility(page);
  }

  /** Does what opens a PDF, and gives its text. */
  const readPdf = async (open: () => Promise<void>) => {
    const [request] = await Promise.all([page.waitForRequest(/download\.action/), open()]);
    const pdf = await (await fetch(request.url())).arrayBuffer();
    await page.bringToFront();
    return (await extractText(pdf, { mergePages: true })).text;
  };

  return {
    front,
    press,
    answer,
    expectScreen,
    expectClosed,
    openTab,
    scan,

    /** The row with options that shows the text. */
    row: (hasText: string) => front.locator('row-options', { hasText }),

    openSegment: (text: string) =>
      front.locator('ion-segment-button', { hasText: say(text) }).click(),

    /** Goes from the Message tab to the document that waits for the user and shows the text. */
    async openNotice(text: string): Promise<void> {
      await openTab('Message');
      await front.getByText('things to audit').click();
      await page.locator('activity-audit').getByText(text).first().click();
    },

    /** Opens a screen from a menu or a list, and waits until it shows the text. */
    async enter(entry: string, screen: string, text: string): Promise<void> {
      await front.getByText(say(entry), { exact: true }).click();
      await expectScreen(screen, text);
    },

    /** Types into the fields with these labels. */
    async fill(values: Record<string, string>): Promise<void> {
      for (const [label, value] of Object.entries(values)) {
        await front
          .getByLabel(new RegExp(`^${say(label)}`))
          .first()
          .fill(value);
      }
    },

    async choose(field: string, name: string): Promise<void> {
      const label = page.locator('[slot="label"]').getByText(say(field), { exact: true });
      await front.locator('ion-select', { has: label }).click();
      await page.getByRole('radio', { name: say(name) }).click();
      await answer('OK');
      await expectClosed('ion-alert');
    },

    /** Taps a row of the picker that is open, and waits until that has closed. */
    async pick(name: string, picker = 'ion-modal'): Promise<void> {
      await page.locator(picker).getByText(name).click();
      await expectClosed(picker);
    },

    /** Chooses one of a row's options, as a keyboard does. */
    async chooseOption(row: Locator, option: string): Promise<void> {
      await page.locator('body:not(.busy)').waitFor();
      await row.getByRole('button', { name: say('Options') }).press('Enter');
      const sheet = page.locator('ion-action-sheet');
      await sheet
        .getByRole('button', { name: say(option) })
        .first()
        .click();
    },

    /** Adds a line to the order in front by its barcode, and waits for the line's editor. */
    async scanItem(barcode: string, product: string): Promise<void> {
      await press('Add Item');
      await scan('Scan', barcode);
      await page.getByText(product).waitFor();
    },

    /** Uploads a picture to the album in front, and waits for its thumbnail. */
    async uploadPhoto(): Promise<void> {
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press('Upload')]);
      const buffer = await page.screenshot();
      await chooser.setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
      await front.locator('photo-grid img').waitFor();
    },

    /** Prints the document in front, and gives the text of its PDF. */
    async print(): Promise<string> {
      await press('Actions');
      return readPdf(() => answer('Print or Email'));
    },

    /** Presses a button that opens a PDF, and gives its text. */
    download: (button: string) => readPdf(() => press(button)),
  };
}
