import Database from 'better-sqlite3';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Containing, Except, Store } from './store';
import { table } from './table';

class Thing {
  thingId?: number;
  name?: string;
  price?: number;
  stat?: number;
  day?: string;
}

const things = table(
  Thing,
  { thingId: 'id', name: 'text', price: 'real', stat: 'int', day: 'text' },
  { search: ['name'], date: 'day', indexes: [['name']] },
);

const names = (rows: Thing[]) => rows.map(({ name }) => name);

function storeWith(rows: Thing[]): Store {
  const store = Store.open(':memory:');
  store.prepare([things]);
  for (const row of rows) store.of(1).insert(things, row);
  return store.of(1);
}

describe('what a list asks for', () => {
  const store = storeWith([
    { name: 'Bolt', price: 2.5, stat: 20, day: '2026-01-31 09:30' },
    { name: 'anchor', price: 10, stat: 20, day: '2026-02-01' },
    { name: 'Cable 100%', price: 2.5, stat: 100, day: '2026-02-28 23:59:59' },
  ]);

  it.each([
    [{ price: 2.5, stat: 20 }, {}, ['Bolt']],
    [{ stat: [20, 100] }, { ordering: 'thing.name ASC' }, ['anchor', 'Bolt', 'Cable 100%']],
    [{ stat: new Except(100) }, {}, ['Bolt', 'anchor']],
    [{ name: new Containing('NCHO') }, {}, ['anchor']],
    [{ name: new Containing('0%') }, {}, ['Cable 100%']],
    [{ name: undefined }, { keywords: 'b' }, ['Bolt', 'Cable 100%']],
    [{}, { frDate: '2026-02-01', toDate: '2026-02-28' }, ['anchor', 'Cable 100%']],
    [{}, { ordering: ' thing.price desc ', size: 2 }, ['anchor', 'Cable 100%']],
    [{}, { size: 2, index: 2 }, ['Cable 100%']],
  ])('finds %j %j', (criteria, page, found) => {
    expect(names(store.find(things, criteria, page))).toEqual(found);
  });

  it.each(['secret', 'thing.name; DROP TABLE Thing', '(SELECT 1)', 'name, price', 'constructor'])(
    'passes over the ordering "%s"',
    (ordering) => {
      expect(names(store.find(things, {}, { ordering }))).toEqual(['Bolt', 'anchor', 'Cable 100%']);
    },
  );
});

it('shows and changes nothing of another company', () => {
  const mine = storeWith([{ name: 'Bolt' }]);
  const theirs = mine.of(2);
  expect(theirs.get(things, 1)).toBeUndefined();
  expect(theirs.update(things, 1, { name: 'Nut' })).toBe(0);
  expect(theirs.delete(things, {})).toBe(0);
  expect(names(mine.everywhere.find(things))).toEqual(['Bolt']);
});

it('keeps what an update leaves out', () => {
  const store = storeWith([{ name: 'Bolt', price: 2.5, stat: 20 }]);
  store.update(things, 1, { price: 3, name: undefined });
  expect(store.get(things, 1)).toMatchObject({ name: 'Bolt', price: 3, stat: 20 });
});

describe('a file', () => {
  const folder = mkdtempSync(join(tmpdir(), 'store-'));
  afterAll(() => rmSync(folder, { recursive: true }));

  /** A store over a file that was written by other means. */
  function fileWith(name: string, sql: string): Store {
    const file = join(folder, name);
    const database = new Database(file);
    database.exec(sql);
    database.close();
    const store = Store.open(file);
    store.prepare([things]);
    return store.of(1);
  }

  it('gets the columns that it lacks', () => {
    const store = fileWith(
      'old.db',
      `CREATE TABLE Thing (tenant INTEGER, thingId INTEGER PRIMARY KEY, name TEXT);
       INSERT INTO Thing VALUES (1, 5, 'Bolt')`,
    );
    expect(store.get(things, 5)).toMatchObject({ name: 'Bolt', price: 0, day: '' });
    store.close();
  });

  it('gives ten of 200,000 rows at once', () => {
    const store = fileWith(
      'large.db',
      `CREATE TABLE Thing (tenant INTEGER, thingId INTEGER PRIMARY KEY, name TEXT, stat INTEGER);
       WITH RECURSIVE numbers (at) AS
         (SELECT 1 UNION ALL SELECT at + 1 FROM numbers WHERE at < 200000)
       INSERT INTO Thing (tenant, name, stat) SELECT 1, 'Thing ' || at % 977, 20 FROM numbers`,
    );
    const start = performance.now();
    const page = { ordering: 'thing.name ASC', index: 20, size: 10 };
    expect(store.find(things, { stat: new Except(100) }, page)).toHaveLength(10);
    expect(performance.now() - start).toBeLessThan(200);
    store.close();
  });
});
