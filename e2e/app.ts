import { cpSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { after } from 'node:test';
// The walks go by the server's days, as the browser does.
import '@server/time-zone';
import { Browser, BrowserContext, chromium, Page } from 'playwright-core';
import zh from '../src/assets/i18n/zh.json';
import settings from '../src/settings.json';
import { findBrowser } from './browser';
import { Server } from './server';
import { tap, typeInto } from './steps';

/** Sets the clock of the program that runs it forward. The server and the browser have one each. */
const clockAhead = (days: number) => `
  globalThis.Date = class extends Date {
    constructor(...values) {
      super(...(values.length ? values : [Date.now()]));
    }
    static now() {
      return super.now() + ${days} * 86_400_000;
    }
  }`;

/** The built app on a server with a fresh database, and a browser of phone size. */
export class App {
  private startPage = '';
  /** What moves the clocks: nothing, until `moveTo`. */
  private clock = '';

  private constructor(
    private server: Server,
    private readonly browser: Browser,
    readonly dataFile: string,
    /** What its sign-in says for an English text. */
    readonly dictionary: Record<string, string>,
    private readonly environment: NodeJS.ProcessEnv,
  ) {}

  /**
   * Starts the app for a file of walks. It stops after the last of them. Long walks go without
   * transitions, which take a quarter of their time.
   */
  static async start({ transitions = true } = {}): Promise<App> {
    const app = await App.startIn(mkdtempSync(join(tmpdir(), 'business-')), {}, {});
    if (!transitions) app.startPage = '?ionic:animated=false';
    return app;
  }

  /** The same for an installation in China, with settings of its own beside the built app. */
  static async startInChina(): Promise<App> {
    const folder = mkdtempSync(join(tmpdir(), 'business-'));
    const CLIENT = join(folder, 'client');
    cpSync('dist/client', CLIENT, { recursive: true });
    writeFileSync(join(CLIENT, 'settings.json'), JSON.stringify({ ...settings, APP_LOC: 'CN' }));
    return App.startIn(folder, { CLIENT }, zh);
  }

  private static async startIn(
    folder: string,
    environment: NodeJS.ProcessEnv,
    dictionary: Record<string, string>,
  ): Promise<App> {
    const dataFile = join(folder, 'business.db');
    // The browser comes first: if it doesn't start, no server is left running.
    const browser = await chromium.launch({ executablePath: findBrowser() });
    const server = await Server.start(dataFile, environment);
    const app = new App(server, browser, dataFile, dictionary, environment);
    after(() => app.stop());
    return app;
  }

  get address(): string {
    return this.server.address;
  }

  /** Every session ends with the server that knew it. The new one has the same address and data. */
  async restartServer(): Promise<void> {
    const { port: PORT } = new URL(this.address);
    await this.server.stop();
    const NODE_OPTIONS = `--import "data:text/javascript,${encodeURIComponent(this.clock)}"`;
    this.server = await Server.start(this.dataFile, {
      ...this.environment,
      PORT,
      NODE_OPTIONS,
    });
  }

  /** Goes on with the same data so many days after today, on the server and each new phone. */
  async moveTo(daysAhead: number): Promise<void> {
    this.clock = clockAhead(daysAhead);
    await this.restartServer();
  }

  /** A page in a new browser context with empty storage. */
  async phone(prepare?: (context: BrowserContext) => Promise<void>): Promise<Page> {
    const context = await this.browser.newContext({
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      timezoneId: 'Asia/Singapore',
    });
    await context.addInitScript(this.clock);
    await prepare?.(context);
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);
    await page.goto(`${this.address}/${this.startPage}`);
    return page;
  }

  async signIn(userName: string, password?: string): Promise<Page> {
    return this.signInOn(await this.phone(), userName, password);
  }

  async signInOn(page: Page, userName: string, password = 'demo'): Promise<Page> {
    const say = (text: string) => this.dictionary[text] ?? text;
    await typeInto(page.getByLabel(say('Username')), userName);
    await typeInto(page.getByLabel(say('Password'), { exact: true }), password);
    await tap(page.getByRole('button', { name: say('Sign In') }));
    return page;
  }

  /** Opens the address that the played payment provider has last shown on the server's console. */
  async payLatestCharge(): Promise<void> {
    const address = this.server.output.match(/\S+\/played\/pay\S+/g)!.at(-1)!;
    const reply = await fetch(address);
    if (!reply.ok) throw new Error(await reply.text());
  }

  /** The last text that the server has sent to a mail address or a mobile number. */
  latestMessageTo(receiver: string): string {
    return this.server.output.split(`To ${receiver}: `).at(-1)!.split('\n')[0];
  }

  private async stop(): Promise<void> {
    await this.browser.close();
    await this.server.stop();
    rmSync(dirname(this.dataFile), { recursive: true, force: true });
  }
}
