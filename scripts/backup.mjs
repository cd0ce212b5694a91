// Copies all records to a new file beside the data file, also while the server is running.
import Database from 'better-sqlite3';

const data = process.env.DATA ?? 'data/business.db';
const time = new Date().toLocaleString('sv').replace(/\D/g, '-');
const copy = `${data.replace(/\.db$/, '')}-${time}.db`;

// Nobody else on this machine may read the records.
process.umask(0o077);
new Database(data, { readonly: true }).prepare('VACUUM INTO ?').run(copy);
// The server never gives its own file this mark, so its start notices a copy in that file's place.
new Database(copy).pragma('application_id = 0');
console.log(`Copied to ${copy}`);
