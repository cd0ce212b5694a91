import { ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Browser, BrowserContext, chromium, Page } from 'playwright-core';
import { findBrowser } from './browser';

/** The built app on a server with a fresh database, and a browser of phone size. */
export class App {
  private constructor(
    private readonly server: ChildProcess,
    private readonly browser: Browser,
    private readonly folder: string,
    readonly address: string,
  ) {}

  static async start(): Promise<App> {
    const folder = mkdtempSync(join(tmpdir(), 'business-'));
    const env = { ...process.env, PORT: '0', DATA: join(folder, 'business.db') };
    const server = spawn(process.execPath, ['dist/server.js'], { env });
    const address = await new Promise<string>((resolve, reject) => {
      server.stdout.on('data', (text) => {
        const ready = /Ready at (\S+)/.exec(String(text));
        if (ready) resolve(ready[1]);
      });
      server.stderr.on('data', (text) => console.error(String(text)));
      server.on('exit', () => reject(new Error('The server did not start')));
    });
    const browser = await chromium.launch({ executablePath: findBrowser() });
    return new App(server, browser, folder, address);
  }

  /** A page in a new browser context with empty storage. */
  async phone(prepare?: (context: BrowserContext) => Promise<void>): Promise<Page> {
    const context = await this.browser.newContext({
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
    });
    await prepare?.(context);
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);
    await page.goto(this.address);
    return page;
  }

  async signIn(userName: string, password = 'demo'): Promise<Page> {
    const page = await this.phone();
    await page.getByLabel('Username').fill(userName);
    await page.getByLabel('Password', { exact: true }).fill(password);
    await page.getByRole('button', { name: 'Sign In' }).click();
    return page;
  }

  async stop(): Promise<void> {
    await this.browser.close();
    this.server.kill();
    rmSync(this.folder, { recursive: true, force: true });
  }
}
