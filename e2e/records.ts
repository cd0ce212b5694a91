import Database from 'better-sqlite3';
import { Activity } from '@app/erp/entity/activity';
import { areas } from '@server/areas';
import { Dispatcher } from '@server/channel/dispatcher';
import { DemoUser } from '@server/demo/demo-user';
import { Store } from '@server/store/store';
import { App } from './app';

/**
 * A user who works on the app's data file without a browser: to enter what a walk begins with, and
 * to read the books afterwards.
 */
export function openRecords({ dataFile }: App, userName: string): DemoUser {
  const store = new Store(new Database(dataFile));
  return new DemoUser(new Dispatcher({ store, areas, send: () => undefined }), store, userName);
}

/**
 * How many notices wait for a user. The badge of the Message tab shows less until all of its lists
 * have arrived.
 */
export function countNotices(app: App, userName: string): number {
  const user = openRecords(app, userName);
  const lists = ['getPendingAuditNotificationActivityList', 'getNotificationActivityList'].map(
    (action) => user.do(`activity/${action}`, {}) as { Activity: Activity[] },
  );
  return lists.flatMap(({ Activity }) => Activity).length;
}
