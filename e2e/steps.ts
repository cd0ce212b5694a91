import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { extractText } from 'unpdf';
import { checkAccessibility } from './accessibility';

const lastTaps = new WeakMap<Page, { x: number; y: number }>();

/** Taps the middle. Who taps a spot twice first looks for a second at what stands there now. */
export async function tap(target: Locator): Promise<void> {
  const page = target.page();
  await page.locator('body:not(.busy)').waitFor();
  await target.evaluate((element) => element.scrollIntoView({ block: 'nearest' }));
  const spot = await restingPlace(target);
  const last = lastTaps.get(page);
  if (last && Math.hypot(spot.x - last.x, spot.y - last.y) < 50) await page.waitForTimeout(1000);
  lastTaps.set(page, spot);
  await target.tap();
}

/** Its middle, once it has stopped moving. A sheet slides in, and rows may be drawn anew. */
async function restingPlace(target: Locator): Promise<{ x: number; y: number }> {
  for (let last = ''; ; await target.page().waitForTimeout(20)) {
    const box = await target.boundingBox();
    const place = JSON.stringify(box);
    if (box && place === last) return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    last = place;
  }
}

/** Taps the middle of a field and types. A day or a time is chosen in the phone's own picker. */
export async function typeInto(field: Locator, text: string): Promise<void> {
  const kind = (await field.getAttribute('type')) ?? 'text';
  if (/date|month|time/.test(kind)) return field.fill(text);
  await tap(field);
  const page = field.page();
  await field.and(page.locator(':focus')).waitFor();
  // The field places the caret, or selects its number, just after it has the focus.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
  let { length } = kind === 'number' ? '' : await field.inputValue();
  while (length--) await page.keyboard.press('Backspace');
  await page.keyboard.type(text);
  assert.equal(await field.inputValue(), text);
}

/** What a user does on the screen that stands in front. Texts are given in English. */
export function stepsOn(page: Page, dictionary: Record<string, string> = {}) {
  const say = (text: string) => dictionary[text] ?? text;
  const front = page
    .locator('.ion-page:not(.ion-page-hidden, .ion-page-invisible) > screen-page')
    .filter({ visible: true })
    .last();
  const press = (text: string) =>
    tap(front.getByRole('button', { name: say(text), exact: true }).first());
  /** Presses a button of the alert or the action sheet that is open. */
  const answer = (text: string) =>
    tap(
      page
        .locator('ion-alert, ion-action-sheet')
        .getByRole('button', { name: say(text), exact: true })
        .last(),
    );
  /** Waits until a screen or an overlay has gone. */
  const expectClosed = (selector: string) => page.locator(selector).waitFor({ state: 'detached' });

  const openTab = (tab: string) => tap(page.getByRole('tab', { name: say(tab) }));

  /** Presses a button that scans, and types the code into the box that a browser shows for it. */
  async function scan(button: string, code: string): Promise<void> {
    await press(button);
    await page.locator('ion-alert input:focus').waitFor();
    await page.keyboard.type(code);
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

    openSegment: (text: string) => tap(front.locator('ion-segment-button', { hasText: say(text) })),

    /** Goes from the Message tab to the document that waits for the user and shows the text. */
    async openNotice(text: string): Promise<void> {
      await openTab('Message');
      await tap(front.getByText('things to audit'));
      await tap(page.locator('activity-audit').getByText(text).first());
    },

    /** Opens a screen from a menu or a list, and waits until it shows the text. */
    async enter(entry: string, screen: string, text: string): Promise<void> {
      await tap(front.getByText(say(entry), { exact: true }));
      await expectScreen(screen, text);
    },

    /** Types into the fields with these labels. */
    async fill(values: Record<string, string>): Promise<void> {
      for (const [label, value] of Object.entries(values)) {
        await typeInto(front.getByLabel(new RegExp(`^${say(label)}`)).first(), value);
      }
    },

    async choose(field: string, name: string): Promise<void> {
      const label = page.locator('[slot="label"]').getByText(say(field), { exact: true });
      await tap(front.locator('ion-select', { has: label }));
      await tap(page.getByRole('radio', { name: say(name) }));
      await answer('OK');
      await expectClosed('ion-alert');
    },

    /** Taps a row of the picker that is open, and waits until that has closed. */
    async pick(name: string, picker = 'ion-modal'): Promise<void> {
      await tap(page.locator(picker).getByText(name));
      await expectClosed(picker);
    },

    /** Chooses one of a row's options, as a keyboard does. */
    async chooseOption(row: Locator, option: string): Promise<void> {
      await page.locator('body:not(.busy)').waitFor();
      const sheet = page.locator('ion-action-sheet');
      // A tap where the last sheet has just closed is taken for a second one.
      await sheet.waitFor({ state: 'detached' });
      await row.getByRole('button', { name: say('Options') }).press('Enter');
      await tap(sheet.getByRole('button', { name: say(option) }).first());
      // The second that a user looks before tapping the same spot again begins when it has gone.
      await sheet.waitFor({ state: 'detached' });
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
