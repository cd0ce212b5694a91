/*
 * Runs the customer and supplier pickers against the test server: searching, the role filter, the
 * list kept from the last visit, and names missing from the device's copy. The later tests wait
 * for that copy before they insert a member on the server, so that the two differ.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { TestBed } from '@angular/core/testing';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { members } from '@server/areas/partners/tables';
import { breakServer, tryAgain } from '@testing/faults';
import { openNamed } from '@testing/open';
import { CustomerSelector } from './customer-selector';

it('finds customers by any part of their name, and again when characters are deleted', async () => {
  const { screen, text, waitForReplies, navigation } = await openNamed('CustomerSelector', {
    as: 'mei',
  });
  const search = async (keywords: string) => {
    screen.keywords.set(keywords);
    await waitForReplies();
    return screen.rows!.map(({ fullName }) => fullName);
  };
  const all = await search('');
  expect(await search('HARBOUR C')).toEqual(['Harbour Café']);
  expect(text()).toContain('H Harbour Café');
  // The letters also stand inside "Orchard", so a match needn't begin a word.
  expect(await search('har')).toEqual(['Harbour Café', 'Orchard Fitness']);
  expect(await search('')).toEqual(all);

  await screen.select(screen.rows![0]);
  expect(navigation.close).toHaveBeenCalledWith(expect.objectContaining({ fullName: all[0] }));
});

it('offers only suppliers for a purchase', async () => {
  const { screen } = await openNamed('SupplierSelector', { as: 'mei' });
  const roles = new Set(screen.rows!.map(({ supplier }) => supplier));
  expect([...roles]).toEqual([SystemParam.RS_YES]);
});

it('shows the list as it last was while the fresh one is on its way', async () => {
  const { screen } = await openNamed('CustomerSelector', { as: 'mei' });
  const { componentInstance: next } = TestBed.createComponent(CustomerSelector);
  next.title = screen.title;
  next.query = screen.query;
  // Nothing is awaited between this call and the check, so the rows can only be those kept for the
  // same session and title.
  next.ionViewWillEnter();
  expect(next.rows).toEqual(screen.rows);
});

it("finds whom a colleague has just entered, which the phone's copy lacks", async () => {
  const opened = await openNamed('CustomerSelector', { as: 'raj' });
  const { screen, text, store, waitForReplies } = opened;
  // The copy must be complete before the insert, or it could already contain the new member.
  await vi.waitUntil(() => TestBed.inject(LocalDataService).has('customer'), 10_000);
  const { owner } = screen['shareDataService'].userSession;
  store.of(owner).insert(members, { ...screen.rows![0], fullName: 'Newton Bikes' });

  const repair = await breakServer('dead', /getActiveMemberList/);
  // No row matches, so the picker marks its copy as outdated and asks the server, which fails
  // here. The page must then report the error and not claim that there is no data.
  screen['search']('newton');
  await vi.waitUntil(() => screen.loader.error, 5000);
  await waitForReplies();
  expect(text()).toContain('Request timeout');
  expect(text()).not.toContain('No Data');
  repair();
  await tryAgain(opened);
  expect(text()).toContain('Newton Bikes');

  const asked = opened.posted('user/getActiveMemberList').length;
  // The copy has been renewed by now, so a second name without a match must not ask the server
  // again. The pause leaves time for a late request to show up.
  screen['search']('nwton');
  await new Promise((resolve) => setTimeout(resolve, 600));
  await waitForReplies();
  expect(opened.posted('user/getActiveMemberList')).toHaveLength(asked);
});

it("lists whom a colleague has just entered beside those of the phone's copy", async () => {
  const { screen, store } = await openNamed('SupplierSelector', { as: 'raj' });
  await vi.waitUntil(() => TestBed.inject(LocalDataService).has('customer'), 10_000);
  const { owner } = screen['shareDataService'].userSession;
  const [known] = screen.rows!;
  // The new name contains the known one, so a search for the known name must find both rows.
  store.of(owner).insert(members, { ...known, fullName: `${known.fullName} II`, userId: 999_999 });
  await screen.refresh();
  screen['search'](known.fullName);
  expect(screen.rows).toHaveLength(2);
});
