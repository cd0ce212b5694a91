import { readFileSync } from 'node:fs';
import Database from 'better-sqlite3';
import { inject } from 'vitest';
import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { areas } from '@server/areas';
import { Dispatcher } from '@server/channel/dispatcher';
import { PASSWORD } from '@server/demo/demo';
import { DemoUser } from '@server/demo/demo-user';
import { Store } from '@server/store/store';
import settings from '../../src/settings.json';

// Tests run without the settings, but must know which of the demo companies is the provider.
SystemParam.APP_PROD_OWNER = settings.APP_PROD_OWNER;

/**
 * A copy of the demo companies in memory, which takes a few ms to open:
 * `const [mei, arun] = openDemo().users('mei', 'arun')`.
 */
export function openDemo(options?: Database.Options) {
  const database = new Database(readFileSync(inject('demoFile')), options);
  const store = new Store(database);
  const outbox: string[] = [];
  const dispatcher = new Dispatcher({ store, areas, send: (_, text) => outbox.push(text) });
  return {
    database,
    /** The records of all companies. */
    store,
    dispatcher,
    /** What the server has sent by mail and text message. */
    outbox,
    /** Signs in with a password, as a client does. */
    signIn: async (userName: string, password = PASSWORD) =>
      (await dispatcher.perform('user/userLoginByCompanyFromApp', {
        'user.userName': userName,
        'user.password': password,
      })) as UserSession,
    /** Opens sessions for these users, without their passwords. */
    users: (...names: string[]) => names.map((name) => new DemoUser(dispatcher, store, name)),
  };
}
