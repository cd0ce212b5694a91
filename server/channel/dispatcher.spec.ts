/*
 * Checks whether a Dispatcher runs a request itself or hands it to a thread, and how it treats
 * several tries under one number. The threads here record what they are asked and never answer, or
 * are left out altogether. The dispatchers share one in-memory store, so the rows that the first
 * test adds are still there in the later ones. The last test covers the queue in which companies
 * take turns.
 */
import Database from 'better-sqlite3';
import { Store } from '@server/store/store';
import { table } from '@server/store/table';
import { after, anybody, download, FileAnswer, long } from './action';
import { Call } from './call';
import { Dispatcher } from './dispatcher';
import { LongReader } from './long-reader';
import { list } from './standard-actions';
import { keptAnswers } from './tables';
import { Turns } from './turns';

class Thing {
  thingId?: number;
  name?: string;
}
const things = table(Thing, { thingId: 'id', name: 'text' });

const store = new Store(new Database(':memory:'));
store.prepare([things, keptAnswers]);
const add = ({ store }: Call) => store.insert(things, { name: 'Bolt' });
const addAndList = (call: Call) => [add(call), list(things)(call)];
/**
 * Open to anybody, so the requests need neither a token nor a right. `long` sends an action to the
 * reader, and `download` inside it to the printer instead.
 */
const areas = {
  thing: anybody({
    add,
    addAndList,
    getThingList: list(things),
    report: long(add),
    print: long(download(file)),
    // Finishes in a second step after a promise, so the request counts as running for a moment, in
    // which other tries can meet it. It changes nothing, so no answer is kept.
    echo: (call) => after(Promise.resolve(), () => ({ word: call.text('word') })),
  }),
};

function file(): FileAnswer {
  return new FileAnswer('text/plain', Buffer.of());
}

/** A dispatcher whose threads only note what they are asked for. */
function withThreads() {
  const asked: [path: string, isAwaited: () => boolean][] = [];
  const threadOf = (name: string) => ({
    read: ({ path }: { path: string }, isAwaited: () => boolean) => {
      asked.push([`${name} ${path}`, isAwaited]);
      // Never settles, so a numbered request stays among the running ones for the rest of the
      // test.
      return new Promise(() => undefined);
    },
  });
  const [reader, printer] = ['reader', 'printer'].map(threadOf) as unknown as LongReader[];
  return { asked, dispatcher: new Dispatcher({ store, areas, reader, printer, send: vi.fn() }) };
}

it('reads in a thread only reports, papers and the whole of a long list', () => {
  const { asked, dispatcher } = withThreads();
  const ask = (name: string, size = '') =>
    dispatcher.perform(`thing/${name}`, { 'thing.size': size });
  // 1000 rows are just what a list may have without a thread. With one more, a size of 1000 still
  // fits, but no size, 0 or 2000 would give 1001 rows, and the printer has to read them.
  for (let row = 0; row < 1000; row++) void ask('add');
  expect(ask('getThingList')).toMatchObject({ Thing: { length: 1000 } });
  void ask('add');
  expect(ask('getThingList', '1000')).toMatchObject({ Thing: { length: 1000 } });
  for (const size of ['', '0', '2000']) void ask('getThingList', size);
  void ask('report');
  void ask('print');
  const list = 'printer thing/getThingList';
  expect(asked.map(([what]) => what)).toEqual([
    list,
    list,
    list,
    'reader thing/report',
    'printer thing/print',
  ]);
});

it('reads on for the second try of a request whose first connection has closed', () => {
  const { asked, dispatcher } = withThreads();
  const open = [true, true];
  for (const at of [0, 1]) {
    // The second try finds the first one running with the same content. It adds its connection to
    // that request and asks no thread again, so the work is awaited while either connection is
    // open.
    void dispatcher.perform('thing/report', {}, { number: '7', isOpen: () => open[at] });
  }
  const [[, isAwaited], ...others] = asked;
  expect(others).toEqual([]);
  open[0] = false;
  expect(isAwaited()).toBe(true);
  open[1] = false;
  expect(isAwaited()).toBe(false);
});

it('answers each content under a number by itself while the first try is still running', async () => {
  const dispatcher = new Dispatcher({ store, areas, send: vi.fn() });
  const ask = (word: string) => dispatcher.perform('thing/echo', { word }, { number: '1' });
  // The third try shares the answer of the first. The second has another content, so it waits for
  // the first to end and then runs by itself, and nobody gets the answer to another form.
  const answers = await Promise.all(['right', 'wrong', 'right'].map(ask));
  expect(answers).toEqual([{ word: 'right' }, { word: 'wrong' }, { word: 'right' }]);
});

it('drops what waits for another try once its sender has left', async () => {
  const dispatcher = new Dispatcher({ store, areas, send: vi.fn() });
  const ask = (word: string, isOpen: () => boolean) =>
    dispatcher.perform('thing/echo', { word }, { number: '2', isOpen });
  const first = ask('first', () => true);
  const left = ask('left', () => false);
  // Whether the sender is still there is asked only once the first try has ended, so this
  // rejection comes after that answer.
  await expect(left).rejects.toThrow('Request timeout');
  expect(await first).toEqual({ word: 'first' });
});

it('holds lists and reports to reading where there is no thread, but not their functions elsewhere', () => {
  const dispatcher = new Dispatcher({ store, areas, send: vi.fn() });
  // The first test has left more than 1000 rows. Without a size of 1, `addAndList` would exceed
  // the limit and fail as too long a list before its change is noticed.
  const ask = (name: string) => () => dispatcher.perform(`thing/${name}`, { 'thing.size': '1' });
  expect(ask('report')).toThrow('readonly');
  expect(ask('addAndList')).toThrow('A list has changed something');
  expect(ask('add')).not.toThrow();
});

it('lets companies take turns, and drops the work that nobody waits for any more', async () => {
  const turns = new Turns();
  const done: string[] = [];
  // Queues work that notes its name when it runs, so `done` shows the order and what was left out.
  const give = (company: number, name: string, isAwaited = true) =>
    turns.take(
      company,
      () => isAwaited,
      async () => done.push(name),
    );
  // Company 2 comes last but gets the second turn, ahead of b and c. The work that isn't awaited
  // is rejected without running, hence allSettled.
  const given = [give(1, 'a'), give(1, 'b'), give(1, 'left', false), give(1, 'c'), give(2, 'x')];
  const outcomes = await Promise.allSettled(given);
  expect(done).toEqual(['a', 'x', 'b', 'c']);
  expect(outcomes.map(({ status }) => status)).toContain('rejected');
});
