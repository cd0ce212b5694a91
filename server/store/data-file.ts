import { randomInt } from 'node:crypto';
import {
  closeSync,
  existsSync,
  mkdirSync,
  openSync,
  readSync,
  realpathSync,
  renameSync,
  rmSync,
  statSync,
} from 'node:fs';
import { dirname } from 'node:path';
import Database from 'better-sqlite3';
import { Store } from './store';
import { Shape } from './table';

/** The oldest version of a file that can be converted. Each conversion leads to the next one. */
const FIRST_VERSION = 3;

interface DataFile {
  store: Store;
  /** Leaves all records in the file itself, so that a copy of it alone is complete. */
  close(): void;
}

/**
 * Opens or makes the file of a server's records, with these tables, and converts what an older server
 * has stored. If another server has it or it can't be used, this throws a sentence for whoever started
 * the server, and writes nothing to it.
 */
export function openDataFile(path: string, tables: Shape[], conversions: string[]): DataFile {
  mkdirSync(dirname(path), { recursive: true });
  // There is a file from here on, also where a link leads.
  closeSync(openSync(path, 'a'));
  const file = realpathSync(path);
  const lock = takeLock(file);
  putForeignLogAside(file, lock);
  const version = FIRST_VERSION + conversions.length;
  const fault = findFault(path, lock, version);
  if (fault) {
    lock.close();
    throw new Error(`The data file ${path} ${fault}.`);
  }
  const database = new Database(path);
  const store = new Store(database);
  try {
    // A change is on the disk before it is answered.
    database.pragma('synchronous = FULL');
    // What a nested transaction needs to roll back would otherwise go into a temporary file.
    database.pragma('temp_store = MEMORY');
    markFile(database, lock, version);
    store.transaction(() => {
      store.prepare(tables);
      const before = database.pragma('user_version', { simple: true }) as number;
      for (const step of conversions.slice(before - FIRST_VERSION)) database.exec(step);
      database.pragma(`user_version = ${version}`);
    });
  } catch (error) {
    database.close();
    lock.close();
    throw error;
  }
  return {
    store,
    close() {
      try {
        // SQLite does this by itself only if no other program has the file open.
        emptyLog(database);
        lock.pragma(`application_id = ${lastWrite(file)}`);
      } catch (error) {
        // The next start finds them there.
        console.error(`The latest records stay in ${path}-wal: ${(error as Error).message}`);
      }
      database.close();
      lock.close();
    },
  };
}

/**
 * Locks an empty database beside the file, which leaves the file itself open to other programs.
 * The operating system releases the lock when the process ends, even if it is killed.
 */
function takeLock(path: string): Database.Database {
  const lock = new Database(`${path}.lock`, { timeout: 0 });
  try {
    // In this mode the lock outlasts the transaction.
    lock.pragma('locking_mode = EXCLUSIVE');
    return lock.exec('PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE; COMMIT');
  } catch (error) {
    lock.close();
    if (!hasCode(error, /^SQLITE_BUSY/)) throw error;
    throw new Error(`Another server is using the data file ${path}.`, { cause: error });
  }
}

/**
 * Gives the file a new mark, and notes that beside the file. So the next start can tell whether
 * somebody has put a backup in its place. A new file also gets its version.
 */
function markFile(database: Database.Database, lock: Database.Database, version: number): void {
  const mark = randomInt(1, 2 ** 31);
  const isNew = database.pragma('page_count', { simple: true }) === 0;
  emptyLog(database);
  // No file bears this mark: a server that is killed here leaves a log that no file needs.
  lock.pragma('user_version = -1');
  if (isNew) database.pragma(`user_version = ${version}`);
  database.pragma('journal_mode = WAL');
  database.pragma(`application_id = ${mark}`);
  emptyLog(database);
  lock.pragma(`user_version = ${mark}`);
}

/** Brings all changes from the log into the file itself, which waits for others to finish reading. */
function emptyLog(database: Database.Database): void {
  const [{ busy }] = database.pragma('wal_checkpoint(TRUNCATE)') as { busy: number }[];
  if (busy) throw new Error(`Another program is reading the data file ${database.name}: close it.`);
}

/**
 * A killed server leaves a log of its latest changes, which SQLite would also lay over another file
 * that has been put in the place of the server's own. A backup bears the mark 0, so it shows even if
 * somebody has deleted the file with the noted mark.
 */
function putForeignLogAside(path: string, lock: Database.Database): void {
  const noted = lock.pragma('user_version', { simple: true });
  const mark = readMark(path);
  if (mark && (!noted || noted === mark)) return;
  // A file that is not yet a server's own has a journal in place of the log.
  for (const log of [`${path}-wal`, `${path}-journal`]) {
    if (existsSync(log)) renameSync(log, `${log}.old`);
  }
  rmSync(`${path}-shm`, { force: true });
}

/** Whether nothing has written to the file since a server closed it. Such a one needs no check. */
function isUntouched(path: string, lock: Database.Database): boolean {
  return lock.pragma('application_id', { simple: true }) === lastWrite(path);
}

/** In ms, as far as SQLite's numbers can hold it. */
function lastWrite(path: string): number {
  return Math.trunc(statSync(path).mtimeMs) % 2 ** 31;
}

/** The mark in the file itself. SQLite would read it from the log. */
function readMark(path: string): number {
  const mark = Buffer.alloc(4);
  const file = openSync(path, 'r');
  readSync(file, mark, 0, 4, 68);
  closeSync(file);
  return mark.readInt32BE();
}

/** Why the file can't be used, as the end of a sentence. */
function findFault(path: string, lock: Database.Database, latest: number): string | undefined {
  const damaged = 'is damaged: put a backup in its place';
  const database = new Database(path, { readonly: true });
  try {
    const read = (pragma: string) => database.pragma(pragma, { simple: true });
    if (!isUntouched(path, lock) && read('quick_check(1)') !== 'ok') return damaged;
    if (read('page_count') === 0) return undefined;
    const version = read('user_version') as number;
    if (version > latest) return 'is from a newer version: update the server';
    return version < FIRST_VERSION
      ? 'is from another version: move it away to start afresh'
      : undefined;
  } catch (error) {
    if (hasCode(error, /^SQLITE_(CORRUPT|NOTADB)/)) return damaged;
    throw error;
  } finally {
    database.close();
  }
}

function hasCode(error: unknown, code: RegExp): boolean {
  return error instanceof Database.SqliteError && code.test(error.code);
}
