/*
 * Checks how Call turns the text fields of a form into typed values, search criteria and ids, and
 * which input it refuses. An in-memory store holds shelves of two companies, so references and
 * parents are looked up in real rows. No test writes to it, so the shelf ids 1 to 4 hold
 * throughout. The last test calls readField directly, under a set clock.
 */
import Database from 'better-sqlite3';
import { UserSession } from '@app/core/entity/user-session';
import { Store } from '@server/store/store';
import { table } from '@server/store/table';
import { Call, Form } from './call';
import { readField } from './field';
import { Sessions } from './session';

class Shelf {
  shelfId?: number;
  parId?: number;
}

class Item {
  itemId?: number;
  owner?: number;
  stat?: number;
  total?: number;
  count?: number;
  kind?: number;
  price?: number;
  balance?: number;
  name?: string;
  rmk?: string;
  dueDate?: string;
  start?: string;
  shelfId?: number;
}

const shelves = table(Shelf, { shelfId: 'id' }, { form: { parId: 'parent' } });
/**
 * The three columns beside the id stand outside `form`, so record() passes over them, while
 * criteria() can still search by them.
 */
const items = table(
  Item,
  { itemId: 'id', owner: 'int', stat: 'int', total: 'real' },
  {
    form: {
      count: 'int',
      kind: [1, 2],
      price: 'real',
      balance: 'signed',
      name: 'text',
      rmk: 'note',
      dueDate: 'day',
      start: 'dateTime',
      shelfId: shelves,
    },
  },
);

const store = new Store(new Database(':memory:'));
store.prepare([shelves, items]);
// The caller's shelves 1, 2 and 3 each stand under the one before; 4 is another company's.
for (const parId of [0, 1, 2]) store.of(1).insert(shelves, { parId });
store.of(2).insert(shelves, {});

/**
 * The store decides whose rows a reference may name, here those of company 1; the session is
 * blank.
 */
function callWith(form: Form): Call {
  return new Call(store.of(1), new UserSession(), new Sessions(() => store), form);
}

// A reference of 0 or -1 means none and comes out as 0, so no row is looked up. A time zone is
// dropped without shifting the hour: 09:30:15+08:00 stays 09:30:15.
it.each([
  ['count', '', 0],
  ['count', '12', 12],
  ['kind', '2', 2],
  ['kind', '', 0],
  ['price', ' 1.5 ', 1.5],
  ['price', '1e-7', 1e-7],
  ['price', '0.30000000000000004', 0.3],
  ['balance', '-5', -5],
  ['rmk', 'x'.repeat(10_000), 'x'.repeat(10_000)],
  ['dueDate', '', ''],
  ['dueDate', '2028-02-29 23:59:59', '2028-02-29'],
  ['start', '2026-01-31 09:30', '2026-01-31 09:30'],
  ['start', '2026-01-31T09:30:15+08:00', '2026-01-31 09:30:15'],
  ['shelfId', '3', 3],
  ['shelfId', '0', 0],
  ['shelfId', '-1', 0],
])('takes a %s (%#)', (column, field, value) => {
  expect(callWith({ [`item.${column}`]: field }).record(items)).toEqual({ [column]: value });
});

// Number() alone would accept 0x10 and Infinity. 2026 has no leap day, unlike 2028 above. Shelf 4
// exists, but the store of company 1 doesn't find it.
it.each([
  ['count', '1.5', 'not a whole number'],
  ['count', '-1', 'can not be negative'],
  ['price', '-5', 'can not be negative'],
  ['price', '1,50', 'not a number'],
  ['price', '0x10', 'not a number'],
  ['price', 'Infinity', 'not a number'],
  ['balance', '-1e308', 'too large'],
  ['name', 'x'.repeat(201), 'longer than'],
  ['rmk', 'x'.repeat(10_001), 'longer than'],
  ['dueDate', 'zzz', 'not a date'],
  ['dueDate', '2026-02-29', 'not a date'],
  ['dueDate', '0026-01-31', 'not a date'],
  ['start', '2026-01-31 24:00', 'not a date'],
  ['kind', '3', 'does not exist'],
  ['shelfId', '4', 'does not exist'],
])('refuses a %s (%#)', (column, field, sentence) => {
  expect(() => callWith({ [`item.${column}`]: field }).record(items)).toThrow(sentence);
});

it('takes the columns that the server sets only as criteria', () => {
  const call = callWith({ 'item.owner': '2', 'item.stat': '20', 'item.total': '9' });
  expect(call.record(items)).toEqual({});
  expect(call.criteria(items)).toEqual({ owner: 2, stat: 20, total: 9 });
});

it('matches everything by an empty, 0 or -1 criterion, and lets an id decide alone', () => {
  const all = { 'item.name': '', 'item.price': '0', 'item.shelfId': '-1', 'item.itemId': '0' };
  expect(callWith(all).criteria(items)).toEqual({});
  // The id makes criteria() return before it reads `stat`. It isn't looked up, so no item 7 has to
  // exist.
  expect(callWith({ 'item.itemId': '7', 'item.stat': '20' }).criteria(items)).toEqual({
    itemId: 7,
  });
});

it('takes each id of a list once, in their order', () => {
  const ids = (idList: string) => callWith({ idList }).ids('idList');
  expect(ids('9,5,9,')).toEqual([9, 5]);
  expect(ids('')).toEqual([]);
  expect(() => ids('9,five')).toThrow('not a number');
  // The limit counts entries before repeats are dropped, since these 1001 would leave a single id.
  expect(() => ids('1,'.repeat(1001))).toThrow('no more than');
});

it('lets no row stand under itself, at any depth', () => {
  const move = (shelfId: string, parId: string) => () =>
    callWith({ 'shelf.shelfId': shelfId, 'shelf.parId': parId }).record(shelves);
  expect(move('3', '1')()).toEqual({ parId: 1 });
  expect(move('1', '1')).toThrow('under itself');
  // The walk up from 3 goes 3, 2, 1 and so meets the moved row. Shelf 3 under 1 passes, because
  // the parent of 1 is 0, which ends the walk.
  expect(move('1', '3')).toThrow('under itself');
  // 5 would be the id of the new row.
  expect(move('', '5')).toThrow('does not exist');
  expect(move('', '4')).toThrow('does not exist');
});

it('takes the day of a phone where tomorrow has begun for today, and refuses a later one', () => {
  // Months count from 0, so this is 23:30 on 1 March, local time. The 2nd is cut back to the 1st.
  vi.setSystemTime(new Date(2026, 2, 1, 23, 30));
  expect(readField('2026-03-02', 'pastDay')).toBe('2026-03-01');
  expect(() => readField('2026-03-03', 'pastDay')).toThrow('in the future');
  vi.useRealTimers();
});
