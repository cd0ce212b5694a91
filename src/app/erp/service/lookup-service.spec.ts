/*
 * Checks that the cache of `LookupService` follows the server at the right moments, by changing
 * the test server's tables directly and comparing what the service gives. Both tests use the
 * payment terms and read the stored entry under `lookupKey`, which includes the company's id.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { StatusParam } from '@app/core/entity/status-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { terms } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { signIn, startServer } from '@testing/open';
import { lookupKey } from '../entity/lookup-key';
import { LookupService } from './lookup-service';

it("caches a company's list at start-up, and forgets it at the next sign-in there", async () => {
  const everywhere = await startServer();
  const { owner } = everywhere.first(users, { userName: 'raj' })!;
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const lookups = TestBed.inject(LookupService);
  const names = async () =>
    (await lookups.get('S_K_TRANS_TERMS_LIST')).data!.map(({ name }) => name);

  await signIn('raj');
  const device = TestBed.inject(KeyValueStore);
  const cached = () => device.get(lookupKey('S_K_TRANS_TERMS_LIST', owner!));
  // Wait until the cache is filled before inserting a row, or the new row could already be in the
  // first list.
  await expect.poll(cached, { timeout: 10_000 }).toBeTruthy();
  const before = await names();
  const stat = StatusParam.COMMON_ACTIVE;
  // This goes past the service, so the cached list stays as it was until `refresh` fetches it
  // again.
  everywhere.of(owner!).insert(terms, { owner, name: 'At the full moon', stat });
  expect(await names()).toEqual(before);
  await lookups.refresh('S_K_TRANS_TERMS_LIST');
  expect(await names()).toEqual([...before, 'At the full moon']);

  // The former company may still be open in another tab.
  const kept = await cached();
  await signIn('mei');
  expect(await names()).not.toContain('At the full moon');
  // The entry must be the very same text, since signing in elsewhere may not touch another
  // company's cache.
  expect(await cached()).toBe(kept);
  everywhere.of(owner!).insert(terms, { owner, name: 'At the new moon', stat });
  await signIn('raj');
  // `get` prefers a cached list, so the new row shows only if this sign-in has dropped or renewed
  // the old entry.
  expect(await names()).toContain('At the new moon');
});

it('gives a list that the device has no room to cache, and forgets the outdated one', async () => {
  await startServer();
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('raj');
  const lookups = TestBed.inject(LookupService);
  const { owner } = TestBed.inject(ShareDataService).userSession;
  // Stores an entry while there is still room, so that there is an outdated one to forget.
  await lookups.refresh('S_K_TRANS_TERMS_LIST');
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  // The list has to arrive although storing it fails, as `refresh` waits for the store before it
  // returns.
  expect((await lookups.refresh('S_K_TRANS_TERMS_LIST')).data).not.toEqual([]);
  const device = TestBed.inject(KeyValueStore);
  // An entry left behind would be given by the next `get` in place of the newer list.
  expect(await device.get(lookupKey('S_K_TRANS_TERMS_LIST', owner))).toBeUndefined();
  vi.restoreAllMocks();
});
