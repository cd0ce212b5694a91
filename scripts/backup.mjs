// Copies all records to a new file beside the data file, also while the server is running.
import { renameSync, rmSync } from 'node:fs';
import Database from 'better-sqlite3';

const data = process.env.DATA ?? 'data/business.db';
const time = new Date().toLocaleString('sv').replace(/\D/g, '-');
const copy = `${data.replace(/\.db$/, '')}-${time}.db`;
// Only a complete copy gets the name of one.
const unfinished = `${copy}.unfinished-${process.pid}`;

// Nobody else on this machine may read the records.
process.umask(0o077);
try {
  new Database(data, { readonly: true }).prepare('VACUUM INTO ?').run(unfinished);
  // The server never gives its own file this mark, so its start notices a copy in that file's place.
  new Database(unfinished).exec('PRAGMA application_id = 0').close();
  renameSync(unfinished, copy);
  console.log(`Copied to ${copy}`);
} catch (error) {
  rmSync(unfinished, { force: true });
  console.error(`${data} can not be copied: ${error.message}`);
  process.exitCode = 1;
}
