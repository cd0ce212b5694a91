/*
 * Runs Store against SQLite databases in memory, so that the tests see what the built SQL really
 * finds and writes. All but the two tests that create their table by hand go through storeWith,
 * which returns a store bound to company 1. Ids there follow the order of insertion from 1, and
 * expected orders and ids rest on that. The list tests share two stores and only read them.
 */
import Database from 'better-sqlite3';
import { Above, Containing, Except, Store } from './store';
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
  const store = new Store(new Database(':memory:'));
  // The table must exist before the first insert, because SQLite looks it up when the statement is
  // prepared.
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
  const named = storeWith([{ name: 'Café [*]' }, { name: 'ÉCLAIR' }, { name: 'चाय' }]);

  // Without an ordering, rows come by id. Names sort regardless of case, so "anchor" precedes
  // "Bolt". Rows that tie follow their id in the same direction: by falling price, 10 comes first,
  // and of the two at 2.5 "Cable 100%" (id 3) comes before "Bolt" (id 1).
  it.each([
    [{ price: 2.5, stat: 20 }, {}, ['Bolt']],
    [{ stat: [20, 100] }, { ordering: 'thing.name ASC' }, ['anchor', 'Bolt', 'Cable 100%']],
    [{ stat: new Except(100) }, {}, ['Bolt', 'anchor']],
    [{ price: new Above(2.5) }, {}, ['anchor']],
    [{ name: new Containing('NCHO') }, {}, ['anchor']],
    [{ name: new Containing('0%') }, {}, ['Cable 100%']],
    [{ name: undefined }, { keywords: 'b' }, ['Bolt', 'Cable 100%']],
    [{}, { frDate: '2026-02-01', toDate: '2026-02-28' }, ['anchor', 'Cable 100%']],
    [{}, { ordering: ' thing.price desc ', size: 2 }, ['anchor', 'Cable 100%']],
    [{}, { size: 2, index: 2 }, ['Cable 100%']],
  ])('finds %j %j', (criteria, page, found) => {
    expect(names(store.find(things, criteria, page))).toEqual(found);
  });

  // GLOB gives "[", "*" and "?" a meaning of their own. As a wildcard, "?" would find every name
  // here, so the empty result shows that it is taken literally.
  it.each([
    ['cafe ', ['Café [*]']],
    ['CAFÉ', ['Café [*]']],
    ['é', ['Café [*]', 'ÉCLAIR']],
    ['[*', ['Café [*]']],
    ['?', []],
    ['चा', ['चाय']],
    ['च ', ['चाय']],
    ['ची', []],
    [' ', ['Café [*]', 'ÉCLAIR', 'चाय']],
  ])('finds what contains "%s"', (text, found) => {
    expect(names(named.find(things, { name: new Containing(text) }))).toEqual(found);
    expect(names(named.find(things, {}, { keywords: text }))).toEqual(found);
  });

  it('adds up all rows, and those of each group', () => {
    expect(store.sums(things, ['price'], [])).toEqual([{ price: 15 }]);
    // No row matches, yet one row comes back: total() gives 0 where SQL's sum() would give null.
    expect(store.sums(things, ['price'], [], { stat: 1 })).toEqual([{ price: 0 }]);
    expect(store.sums(things, ['price'], ['stat'])).toEqual([
      { stat: 20, price: 12.5 },
      { stat: 100, price: 2.5 },
    ]);
    expect(store.sums(things, ['price'], ['day', 'stat'], { price: 2.5 })).toEqual([
      { day: '2026-01-31 09:30', stat: 20, price: 2.5 },
      { day: '2026-02-28 23:59:59', stat: 100, price: 2.5 },
    ]);
    // The day isn't a grouping column, so each group sorts by its largest one: 2026-02-28 for stat
    // 100 against 2026-02-01 for stat 20.
    const latest = store.sums(things, [], ['stat'], {}, { ordering: 'day DESC' });
    expect(latest.map(({ stat }) => stat)).toEqual([100, 20]);
  });

  // Some of these fail the pattern in parseOrdering; "secret" and "constructor" pass it but are no
  // columns of the table's own. Either way the rows come by id.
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
  // Empty criteria still carry the condition on the tenant, so only rows of company 2 could go.
  expect(theirs.delete(things, {})).toBe(0);
  expect(names(mine.everywhere.find(things))).toEqual(['Bolt']);
});

it('takes an undefined criterion for an error, not for every row', () => {
  const store = storeWith([{ name: 'Bolt' }]);
  const thingId = undefined as unknown as number;
  expect(() => store.get(things, thingId)).toThrow('undefined');
  expect(() => store.update(things, { thingId }, { name: 'Nut' })).toThrow('undefined');
  expect(() => store.delete(things, thingId)).toThrow('undefined');
  // A list passes over an undefined criterion, as an empty field of a search form would need.
  expect(names(store.find(things, { thingId }))).toEqual(['Bolt']);
});

it('forgets statements that are not used again, and keeps those that are', () => {
  const store = storeWith([]);
  const prepare = vi.spyOn(Database.prototype, 'prepare');
  const ids = (length: number) => Array.from({ length }, (_, at) => at);
  const once = () => store.find(things, { name: 'Bolt' });
  once();
  // Lists of up to 50 values get a question mark for each, so every pair of lengths is a statement
  // of its own: 40 × 40 = 1,600, more than the 1,000 that are kept.
  for (const one of ids(40)) {
    for (const other of ids(40)) store.find(things, { thingId: ids(one), stat: ids(other) });
    store.count(things);
  }
  prepare.mockClear();
  store.count(things);
  once();
  expect(prepare).toHaveBeenCalledOnce();
  prepare.mockRestore();
});

it('keeps what an update leaves out', () => {
  const store = storeWith([{ name: 'Bolt', price: 2.5, stat: 20 }]);
  // Undefined changes are dropped before the SQL is built; otherwise the name would be stored as
  // ''.
  store.update(things, 1, { price: 3, name: undefined });
  expect(store.get(things, 1)).toMatchObject({ name: 'Bolt', price: 3, stat: 20 });
});

it('writes only what differs, if only by its case', () => {
  const store = storeWith([{ name: 'Bolt', price: 2.5 }]);
  const write = (name: string) => {
    const before = store.changes;
    // The update runs before the second reading of changes, as array elements are evaluated in
    // order. An equal row counts as matched but not as written.
    return [store.update(things, 1, { name, price: 2.5 }), store.changes - before];
  };
  expect([write('Bolt'), write('BOLT')]).toEqual([
    [1, 0],
    [1, 1],
  ]);
  expect(store.get(things, 1)?.name).toBe('BOLT');
});

it('adds the columns that an older file lacks', () => {
  const database = new Database(':memory:').exec(
    `CREATE TABLE Thing (tenant INTEGER, thingId INTEGER PRIMARY KEY, name TEXT);
     INSERT INTO Thing VALUES (1, 5, 'Bolt')`,
  );
  const store = new Store(database);
  store.prepare([things]);
  expect(store.of(1).get(things, 5)).toMatchObject({ name: 'Bolt', price: 0, day: '' });
});

it('gives ten of 200,000 rows at once', () => {
  const database = new Database(':memory:').exec(
    `CREATE TABLE Thing (tenant INTEGER, thingId INTEGER PRIMARY KEY, name TEXT, stat INTEGER);
     WITH RECURSIVE numbers (at) AS
       (SELECT 1 UNION ALL SELECT at + 1 FROM numbers WHERE at < 200000)
     INSERT INTO Thing (tenant, name, stat) SELECT 1, 'Thing ' || at % 977, 20 FROM numbers`,
  );
  const store = new Store(database).of(1);
  store.prepare([things]);
  // The clock starts after prepare, so building the index on tenant and name isn't measured. That
  // index holds the rows in the order asked for.
  const start = performance.now();
  const page = { ordering: 'thing.name ASC', index: 20, size: 10 };
  expect(store.find(things, { stat: new Except(100) }, page)).toHaveLength(10);
  expect(performance.now() - start).toBeLessThan(200);
});
