import { mkdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { SystemParam } from '@app/core/entity/system-param';
import { areas, tables } from '@server/areas';
import { ents } from '@server/areas/company/tables';
import { Dispatcher } from '@server/channel/dispatcher';
import { createServer } from '@server/channel/server';
import { fillDemo } from '@server/demo/demo';
import { Store } from '@server/store/store';

const path = (relative: string) => fileURLToPath(new URL(`../${relative}`, import.meta.url));

Object.assign(SystemParam, JSON.parse(readFileSync(path('src/settings.json'), 'utf8')));
const port = Number(process.env['PORT'] ?? 8100);
const host = process.env['HOST'] ?? '127.0.0.1';
const data = process.env['DATA'] ?? path('data/business.db');

mkdirSync(dirname(data), { recursive: true });
const store = Store.open(data);
store.prepare(tables);
if (!store.count(ents)) await fillDemo(store);

const dispatcher = new Dispatcher({
  store,
  areas,
  // Where the central server sends a mail or a text message, this one writes to its console.
  send: (receiver, text) => console.log(`To ${receiver}: ${text}`),
});
const server = await createServer({
  dispatcher,
  appId: SystemParam.APP_ID,
  appSecret: SystemParam.APP_SECRET,
  client: process.env['CLIENT'] ?? path('dist/client'),
});
const address = await server.listen({ port, host });
console.log(`Ready at ${address.replace('127.0.0.1', 'localhost')}`);
