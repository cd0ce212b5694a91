import type { Locator, Page, Response } from 'playwright-core';
import chinese from '../src/assets/i18n/zh.json';
import { App } from './app';
import { stepsOn } from './steps';
import { findBrokenNumbers } from './text-size';

/** Matches any of the texts, in the languages of the demo accounts. */
const anyOf = (...texts: (keyof typeof chinese)[]) =>
  new RegExp(texts.flatMap((text) => [text, chinese[text]]).join('|'));

/** Names a tile alike for accounts of both languages. */
const inChinese = (text: string) => (chinese as Record<string, string>)[text] ?? text;

/** What the server answers to an action that it doesn't have, and to one that throws. */
const SERVER_FAULT = anyOf(
  'The server does not know this request',
  'Something went wrong on the server',
);

/** What a template shows when a value is missing or of the wrong type. */
const BROKEN_TEXT = /undefined|NaN|\[object|\{\{|Invalid Date/;

/** Tiles, and the rows that lead somewhere. "Sign Out" is the only red one. */
const ENTRIES = 'tile-grid button, ion-content ion-item[button]:not(:has([color="danger"]))';

/** The rows that can be tapped. A bound `[button]` leaves no attribute, but Ionic sets this class. */
const ROWS = 'record-list ion-item.ion-activatable';

/** Screens that are no tab, but whose entries are opened like those of one. */
const MENUS = ['report-home', 'pos-home'];

/** Opens everything that a signed-in user's tabs lead to, and perhaps the first row of each list. */
export class Tour {
  /** What went wrong, each with the way to its screen. */
  readonly faults: string[] = [];
  /** The lists that a tile opens, by their tag and the tile's text, and whether they had rows. */
  readonly lists = new Map<string, boolean>();
  private readonly front: Locator;
  private readonly way: string[] = [];
  private openRequests = 0;

  /** Goes with a demo account through the whole app. */
  static async of(app: App, account: string, { withRows }: { withRows: boolean }): Promise<Tour> {
    const page = await app.phone();
    // Without its transitions a screen is there at once.
    await page.goto(`${app.address}?ionic:animated=false`);
    // A narrow phone with a larger text, where lines break early.
    await page.setViewportSize({ width: 320, height: 844 });
    await page.addStyleTag({ content: 'html { font-size: 130% }' });
    const tour = new Tour(page, withRows);
    await app.signInOn(page, account);
    await tour.walk();
    await page.context().close();
    return tour;
  }

  private constructor(
    private readonly page: Page,
    private readonly withRows: boolean,
  ) {
    this.front = stepsOn(page).front;
    page.on('request', () => this.openRequests++);
    page.on('requestfinished', () => this.openRequests--);
    page.on('requestfailed', () => this.openRequests--);
    page.on('response', (response) => void this.checkReply(response));
    // A tile that prints opens the PDF in another tab, and would leave the app in the background.
    page.context().on('page', (other) => void other.close());
    page.on('pageerror', ({ message }) => this.report(message));
    page.on('console', (line) => line.type() === 'error' && this.report(line.text()));
  }

  private async walk(): Promise<void> {
    await this.page.locator('business-page').waitFor();
    for (const tab of await this.page.locator('ion-tab-button').all()) {
      await tab.tap();
      await this.waitUntilLoaded();
      await this.check();
      await this.openEntries();
    }
  }

  private async openEntries(): Promise<void> {
    for (const entry of await this.front.locator(ENTRIES).all()) {
      const isTile = await entry.evaluate((element) => element.localName === 'button');
      await this.open(entry, async (screen) => {
        if (MENUS.includes(screen)) return this.openEntries();
        if (!(await this.front.locator('record-list').count())) return;
        const name = `${screen} ${inChinese(this.way.at(-1)!)}`;
        if (isTile) this.lists.set(name, !(await this.front.locator('.empty').count()));
        if (!this.withRows) return;
        const row = this.front.locator(ROWS).first();
        if (await row.isVisible()) await this.open(row);
      });
    }
  }

  /** Taps the entry, checks the screen that it opens, goes on from there, and returns. */
  private async open(entry: Locator, goOn?: (screen: string) => Promise<void>): Promise<void> {
    const origin = await this.screenInFront();
    this.way.push((await entry.innerText()).split('\n')[0]);
    await entry.tap();
    await this.waitUntilLoaded();
    const screen = await this.screenInFront();
    await this.check();
    if (screen === 'business-page') this.report('The tile opens nothing');
    if (screen !== origin && !(await this.dialog.count())) await goOn?.(screen);
    await this.returnTo(origin);
    this.way.pop();
  }

  private async check(): Promise<void> {
    const failures = this.front.locator('load-state .failure').or(
      this.page.locator('ion-alert', {
        has: this.page.locator('h2', { hasText: anyOf('Error') }),
      }),
    );
    for (const text of await failures.allInnerTexts()) this.report(text);
    for (const number of await findBrokenNumbers(this.front)) {
      this.report(`"${number}" is broken into two lines`);
    }
    const content = this.front.locator('ion-content').first();
    const text = (await content.innerText()).trim();
    if (!text && !(await content.locator('input').count())) this.report('The screen is blank');
    if (BROKEN_TEXT.test(text)) this.report(`The screen shows "${BROKEN_TEXT.exec(text)}"`);
  }

  private async checkReply(response: Response): Promise<void> {
    if (response.request().method() !== 'POST') return;
    const text = await response.text().catch(() => '');
    if (SERVER_FAULT.test(text)) this.report(`${response.url()}: ${text}`);
  }

  private async returnTo(origin: string): Promise<void> {
    for (let attempt = 0; attempt < 4; attempt++) {
      if (await this.dialog.count()) {
        await this.dialog.evaluate((dialog: HTMLIonAlertElement) => dialog.dismiss());
      } else if ((await this.screenInFront()) === origin) return;
      else await this.page.evaluate(() => history.back());
      await this.waitUntilLoaded();
    }
    throw new Error(`There is no way back from ${this.way.join(' > ')}`);
  }

  /** Waits for several looks in a row without an open request, a screen on its way or a loader. */
  private async waitUntilLoaded(): Promise<void> {
    const busy = this.page.locator(
      '.ion-page-invisible, body.busy, ion-loading, load-state .progress',
    );
    for (let quiet = 0; quiet < 3;) {
      await this.page.waitForTimeout(30);
      quiet = this.openRequests > 0 || (await busy.count()) ? 0 : quiet + 1;
    }
  }

  private get dialog(): Locator {
    return this.page.locator('ion-alert, ion-action-sheet').last();
  }

  private screenInFront(): Promise<string> {
    return this.front.evaluate((frame) => frame.parentElement!.localName);
  }

  private report(fault: string): void {
    this.faults.push(`${this.way.join(' > ')}: ${fault}`);
  }
}
