/*
 * Tests when the device's copied lists are renewed and when they are dropped, against a started
 * test server. Both tests wait until a first copy exists, because copying goes on in the
 * background after the sign-in.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SystemParam } from '@app/core/entity/system-param';
import { UserService } from '@app/crm/service/user-service';
import { PASSWORD as password } from '@server/demo/demo';
import { addProduct } from '@server/testing/products';
import { demoUsers, signIn, startServer } from '@testing/open';
import { AppDataService } from './app-data-service';
import { LocalDataService } from './local-data-service';

it('copies the lists anew on the next day, on a device where the app stays open', async () => {
  await startServer();
  // Only `Date` is faked, so intervals and `waitUntil` still run in real time.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(23, 50) });
  // The keep-alive interval in milliseconds, short enough to tick many times within the test.
  SystemParam.SESSION_TIMEOUT = 20;
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('raj');
  const copy = TestBed.inject(LocalDataService);
  const find = () => copy.find('prod', { name: 'Chain Guard' });
  await vi.waitUntil(() => copy.has('prod'), 10_000);
  addProduct(demoUsers('raj')[0], { name: 'Chain Guard' });
  expect(find()).toBeUndefined();
  // From 23:50 to 00:10, so the next tick sees a new date.
  vi.setSystemTime(Date.now() + 20 * 60_000);
  let isMissing = false;
  // Polled every millisecond to catch even a brief gap during which the old copy is gone.
  const isRenewed = () => {
    isMissing ||= !copy.has('prod');
    return find();
  };
  await vi.waitUntil(isRenewed, { timeout: 10_000, interval: 1 });
  expect(isMissing).toBe(false);
});

it('forgets the copy with the next user, also where a sign-in makes none', async () => {
  await startServer();
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('raj');
  const copy = TestBed.inject(LocalDataService);
  await vi.waitUntil(() => copy.has('customer'), 10_000);
  const { data } = await TestBed.inject(UserService).login({ userName: 'mei', password });
  // Calls only the session step, which drops copies but doesn't start a new one.
  await TestBed.inject(AppDataService).initSessionData(data!);
  expect(copy.has('customer')).toBe(false);
});
