// Fills a store with the demo companies and writes it to the file that the command line names.
import { writeFileSync } from 'node:fs';
import Database from 'better-sqlite3';
import { tables } from '@server/areas';
import { fillDemo } from '@server/demo/demo';
import { Store } from '@server/store/store';

const database = new Database(':memory:');
const store = new Store(database);
store.prepare(tables);
await fillDemo(store);
writeFileSync(process.argv[2], database.serialize());
