/*
 * Tests a list page, its loader and the drawn rows together, using a list whose requests stay open
 * until the test replies. Requests are kept in the order they were sent, so a test can answer them
 * by number and in an order of its choice. Request 0 is the first load, which `openList` answers
 * before a test goes on. The checks look at the visible text and at which requests were sent.
 */
import { Component } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { refusal, Reply, Result, success } from '@app/core/entity/result';
import { ListPage } from '@screens/base/list/list-page';
import { tryAgain } from '@testing/faults';
import { open } from '@testing/open';
import { kit } from '../page/kit';

interface Row {
  id: number;
  name: string;
}
type Query = BaseEntity & { name: string };

/**
 * The ids count up from `first`: `rowsOf('a', 2, 2)` gives ids 2 and 3, which the template shows
 * as "a2" and "a3".
 */
const rowsOf = (name: string, count: number, first = 0) =>
  Array.from({ length: count }, (_, i) => ({ id: first + i, name }));

/** A list whose requests the test answers by hand. */
@Component({
  imports: [kit],
  template: `
    <screen-page heading="">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader">
        <p *row="loader; let row">{{ row.name }}{{ row.id }}</p>
      </record-list>
    </screen-page>
  `,
})
class List extends ListPage<Row, void, Query> {
  /**
   * With two rows to a page, `rowsOf('a', 2)` is a full page and `rowsOf('a', 1, 2)` a short
   * second one.
   */
  readonly query = { name: 'a', size: 2 };
  readonly asked: { query: Query; reply(result: Result<Row[]>): void }[] = [];

  protected fetch(query: Query): Reply<Row[]> {
    // The promise's own resolve function is stored as `reply`, so the request stays pending until
    // a test calls it.
    return new Promise((reply) => this.asked.push({ query, reply }));
  }
}

async function openList(firstRows = rowsOf('a', 2)) {
  const opened = await open(List, { as: 'mei' });
  const { screen } = opened;
  const reply = (request: number, result: Result<Row[]>) => {
    screen.asked[request].reply(result);
    return opened.waitForReplies();
  };
  const search = (name: string) => {
    screen.query.name = name;
    // Not awaited, since the request stays open until the test replies to it.
    void screen.load();
  };
  await reply(0, success(firstRows));
  return { ...opened, reply, search, more: () => void screen.loader.more() };
}

it('drops the replies that a newer search has overtaken', async () => {
  const { text, reply, search, more } = await openList();
  more();
  search('b');
  search('c');
  // Request 1 is the further page of "a", 2 the search for "b" and 3 the one for "c". The newest
  // is answered first, so the other two arrive late and must neither replace "c0" nor add rows to
  // it.
  await reply(3, success(rowsOf('c', 1)));
  await reply(2, success(rowsOf('b', 2)));
  await reply(1, success(rowsOf('a', 2, 2)));
  expect(text()).toBe('c0');
});

it('keeps a search or a refresh that is on its way when the user scrolls', async () => {
  const { screen, text, reply, search, more } = await openList();
  search('b');
  more();
  await reply(1, success(rowsOf('b', 2)));
  void screen.refresh();
  more();
  // The three are the first load, the search and the refresh: neither call of `more` may add one.
  // The refresh is still unanswered, so the rows of "b" stay.
  expect(screen.asked).toHaveLength(3);
  expect(text()).toBe('b0 b1');
});

it('shows a refused search without the former rows, and not as "No Data"', async () => {
  const { text, reply, search } = await openList();
  search('b');
  await reply(1, refusal('Busy'));
  // The former rows belong to another search, so they must go. "No Data" is kept for a successful
  // reply without rows, as below.
  expect(text()).toBe('Busy Try Again');
  search('c');
  await reply(2, success([]));
  expect(text()).toBe('No Data');
});

it('keeps its rows when it is pulled down without a connection', async () => {
  const { fixture, text, reply } = await openList();
  const refresher = (fixture.nativeElement as HTMLElement).querySelector('ion-refresher')!;
  // `complete` is mocked before the event goes out, so that ending the pull needs no working
  // refresher.
  Object.assign(refresher, { complete: vi.fn() }).dispatchEvent(new Event('ionRefresh'));
  await reply(1, refusal('Request timeout'));
  expect(text()).toBe('Request timeout Try Again a0 a1');
});

it('keeps its rows when a further page fails, and retries that page', async () => {
  const list = await openList();
  list.more();
  await list.reply(1, refusal('Busy'));
  expect(list.text()).toBe('a0 a1 Busy Try Again');
  await tryAgain(list);
  // `index` counts rows, not pages: two are held, so the retry asks again for the page that starts
  // at row 2.
  expect(list.screen.asked[2].query).toEqual({ name: 'a', index: 2, size: 2 });
  await list.reply(2, success(rowsOf('a', 1, 2)));
  expect(list.text()).toBe('a0 a1 a2');
});

it.each([2, 3])('repeats none of %i rows of a server that ignores paging', async (count) => {
  const { screen, reply, more } = await openList(rowsOf('a', count));
  more();
  // A second request is answered only if `more` has sent one. Either way the list must end with
  // `count` rows and count as complete.
  if (screen.asked[1]) await reply(1, success(rowsOf('a', count)));
  expect(screen.rows).toHaveLength(count);
  expect(screen.loader.complete).toBe(true);
});

it('returns to sign-in when a load finds the session ended', async () => {
  const { navigation, reply, search } = await openList();
  search('b');
  await reply(1, refusal('no.token'));
  // This refusal differs from the ones above only in its text, and it must open exactly one modal.
  expect(navigation.modal).toHaveBeenCalledOnce();
});
