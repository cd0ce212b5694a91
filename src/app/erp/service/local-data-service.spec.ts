/*
 * Starts the test server, fills the device's copy and logs whether three of its tables are there.
 */
import { TestBed } from '@angular/core/testing';
import { open, startServer } from '../../../testing/open';
import { LocalDataService } from './local-data-service';
import { SystemParam } from '@app/core/entity/system-param';

it('starts', async () => {
  await startServer();
  const s = TestBed.inject(LocalDataService);
  // Has to come before `initLocalData`: without the flag, `fill` returns before it makes a table.
  SystemParam.APP_LOCAL_DATA = true;
  await s.initLocalData();
  console.log(s.has('prodRmk'), s.has('prod'), s.has('userInfo'));
});
