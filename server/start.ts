import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer as createListener } from 'node:net';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { SystemParam } from '@app/core/entity/system-param';
import { areas, tables } from '@server/areas';
import { ents } from '@server/areas/company/tables';
import { conversions } from '@server/areas/conversions';
import { writeArticles } from '@server/areas/provider/help';
import { Dispatcher } from '@server/channel/dispatcher';
import { LongReader } from '@server/channel/long-reader';
import { createServer } from '@server/channel/server';
import { fillDemo } from '@server/demo/demo';
import { openDataFile } from '@server/store/data-file';
import { Store } from '@server/store/store';

const path = (relative: string) => fileURLToPath(new URL(`../${relative}`, import.meta.url));

const client = process.env['CLIENT'] ?? path('dist/client');
const settings = readSettings();
Object.assign(SystemParam, settings);
const port = Number(process.env['PORT'] ?? 8100);
const host = process.env['HOST'] ?? '127.0.0.1';
const data = process.env['DATA'] ?? path('data/business.db');

// Nobody else on this machine may read the records.
process.umask(0o077);
const store = await checkPort().then(openStore).catch(exitWithMessage);

// A thread can't load the sources, from which `npm run dev` starts.
const isBuilt = !import.meta.url.endsWith('.ts');
const newReader = () => (isBuilt ? new LongReader({ file: data, settings }) : undefined);
const reader = newReader();
// It has a thread of its own, so that no paper waits for somebody's report.
const printer = newReader();
reader?.start();
// The data file can't be closed while a thread reads it.
process.prependListener('exit', () => {
  reader?.stop();
  printer?.stop();
});

const dispatcher = new Dispatcher({
  store,
  areas,
  reader,
  printer,
  // Where the central server sends a mail or a text message, this one writes to its console.
  send: (receiver, text) => console.log(`To ${receiver}: ${text}`),
});
const server = await createServer({
  dispatcher,
  appId: SystemParam.APP_ID,
  appSecret: SystemParam.APP_SECRET,
  client,
});
const address = await server.listen({ port, host }).catch(exitWithMessage);
console.log(`Ready at ${address.replace('127.0.0.1', 'localhost')}`);

function readSettings(): object {
  // An installation may have replaced the built app's file. While the app is being built there is none.
  const file = [join(client, 'settings.json'), path('src/settings.json')].find(existsSync)!;
  try {
    // Like a browser, it passes over the mark with which some editors begin a file.
    return JSON.parse(new TextDecoder().decode(readFileSync(file))) as object;
  } catch (error) {
    exitWithMessage(new Error(`The settings ${file} can not be used: ${(error as Error).message}`));
  }
}

async function openStore(): Promise<Store> {
  try {
    const { store, close } = openDataFile(data, tables, conversions);
    process.on('exit', close);
    // A transaction never waits, so a signal is always handled between two of them.
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
    if (store.count(ents)) writeArticles(store.of(SystemParam.APP_PROD_OWNER));
    else await fillDemo(store);
    return store;
  } catch (error) {
    // A folder that can't be written, or a full disk.
    if (!(error as NodeJS.ErrnoException).code) throw error;
    throw new Error(`The data file ${data} can not be used: ${(error as Error).message}`);
  }
}

/** Tries the port first, so that a server that can't start doesn't touch the data file. */
async function checkPort(): Promise<void> {
  const listener = createListener().listen(port, host);
  await once(listener, 'listening').catch((error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE') throw error;
    throw new Error(`Port ${port} is in use: choose another with the variable PORT.`);
  });
  await once(listener.close(), 'close');
}

function exitWithMessage({ message }: Error): never {
  console.error(message);
  process.exit(1);
}
