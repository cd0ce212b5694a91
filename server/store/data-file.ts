import { existsSync, mkdirSync, realpathSync } from 'node:fs';
import { dirname } from 'node:path';
import Database from 'better-sqlite3';
import { Store } from './store';

/** Raised when stored rows change their meaning. New tables and columns need no new version. */
const VERSION = 3;

interface DataFile {
  store: Store;
  /** Leaves all records in the file itself, so that a copy of it alone is complete. */
  close(): void;
}

/**
 * Opens or makes the file of a server's records. If another server has it or it can't be used, this
 * throws a sentence for whoever started the server, and writes nothing to it.
 */
export function openDataFile(path: string): DataFile {
  mkdirSync(dirname(path), { recursive: true });
  const exists = existsSync(path);
  const lock = takeLock(exists ? realpathSync(path) : path);
  const fault = exists && findFault(path);
  if (fault) {
    lock.close();
    throw new Error(`The data file ${path} ${fault}.`);
  }
  const database = new Database(path);
  database.pragma(`user_version = ${VERSION}`);
  database.pragma('journal_mode = WAL');
  // A change is on the disk before it is answered.
  database.pragma('synchronous = FULL');
  // What a nested transaction needs to roll back would otherwise go into a temporary file.
  database.pragma('temp_store = MEMORY');
  return {
    store: new Store(database),
    close() {
      // SQLite does this by itself only if no other program has the file open.
      database.pragma('wal_checkpoint(TRUNCATE)');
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
    return lock.exec('PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE');
  } catch (error) {
    lock.close();
    if (!hasCode(error, /^SQLITE_BUSY/)) throw error;
    throw new Error(`Another server is using the data file ${path}.`, { cause: error });
  }
}

/** Why the file can't be used, as the end of a sentence. */
function findFault(path: string): string | undefined {
  const damaged = 'is damaged: put a backup in its place';
  const database = new Database(path, { readonly: true });
  try {
    const read = (pragma: string) => database.pragma(pragma, { simple: true });
    if (read('quick_check(1)') !== 'ok') return damaged;
    const isUsable = read('page_count') === 0 || read('user_version') === VERSION;
    return isUsable ? undefined : 'is from another version: move it away to start afresh';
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
