import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { describe, it } from 'node:test';
import { App } from './app';
import { Tour } from './tour';

const app = await App.start();

const accounts = [...readFileSync('README.md', 'utf8').matchAll(/^\| `(\w+)` +\| `demo`/gm)];
const lists: [screen: string, hasRows: boolean][] = [];

describe('each demo account of the README', { concurrency: 5 }, () => {
  for (const [, account] of accounts) {
    it(`${account} opens every screen without a fault`, { timeout: 600_000 }, async () => {
      const page = await app.phone();
      // Without its transitions a screen is there at once.
      await page.goto(`${app.address}?ionic:animated=false`);
      const tour = new Tour(page);
      await app.signInOn(page, account);
      await tour.walk();
      await page.context().close();
      lists.push(...tour.lists);
      assert.deepEqual(tour.faults, []);
    });
  }
});

it('each list that a tile opens has rows for some demo account', () => {
  const filled = new Set(lists.filter(([, hasRows]) => hasRows).map(([screen]) => screen));
  const empty = new Set(lists.map(([screen]) => screen).filter((screen) => !filled.has(screen)));
  assert.ok(filled.size > 0);
  assert.deepEqual([...empty], []);
});
