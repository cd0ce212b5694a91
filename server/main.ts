import { mkdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { SystemParam } from '@app/core/entity/system-param';
import { areas } from './areas';
import { House } from './channel/house';
import { createServer } from './channel/server';
import { fill } from './demo/demo';
import { Store } from './store/store';
import { tables } from './store/table';
import { ents } from './store/tables/crm';

const path = (relative: string) => fileURLToPath(new URL(`../${relative}`, import.meta.url));

Object.assign(SystemParam, JSON.parse(readFileSync(path('src/settings.json'), 'utf8')));
const port = Number(process.env['PORT'] ?? 8100);
const host = process.env['HOST'] ?? '127.0.0.1';
const data = process.env['DATA'] ?? path('data/business.db');

mkdirSync(dirname(data), { recursive: true });
const store = Store.open(data);
store.prepare(tables);
if (!store.count(ents)) store.transaction(() => fill(store));

const house = new House({
  store,
  areas,
  // Where the central server sends a mail or a text message, this one writes to its console.
  send: (receiver, text) => console.log(`To ${receiver}: ${text}`),
});
const server = await createServer({
  house,
  appId: SystemParam.APP_ID,
  appSecret: SystemParam.APP_SECRET,
  client: process.env['CLIENT'] ?? path('dist/client'),
});
const address = await server.listen({ port, host });
console.log(`Ready at ${address.replace('127.0.0.1', 'localhost')}`);
