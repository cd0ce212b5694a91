/*
 * The account names come from the table in the README, and each gets a test that tours the app and
 * must meet no fault. The tours also collect which lists had rows, and the last test judges them
 * together, so it has to run after all the tours.
 */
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
      const tour = await Tour.of(app, account, { withRows: true });
      lists.push(...tour.lists);
      assert.deepEqual(tour.faults, []);
    });
  }
});

it('each list that a tile opens has rows for some demo account', () => {
  const filled = new Set(lists.filter(([, hasRows]) => hasRows).map(([screen]) => screen));
  const empty = new Set(lists.map(([screen]) => screen).filter((screen) => !filled.has(screen)));
  // Without this, a run that collected no lists at all would pass, since nothing would be left
  // over as empty.
  assert.ok(filled.size > 0);
  assert.deepEqual([...empty], []);
});
