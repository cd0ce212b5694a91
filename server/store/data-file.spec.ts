/*
 * Opens real files in a temporary folder as successive servers would, and checks which records
 * they find afterwards. The helpers close each file before it is opened again, since an open one
 * keeps its lock.
 */
import { copyFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Database from 'better-sqlite3';
import { openDataFile } from './data-file';
import { table } from './table';

class Thing {
  thingId?: number;
  weight?: number;
  unit?: string;
}

const former = table(Thing, { thingId: 'id', weight: 'real' });
const things = table(Thing, { thingId: 'id', weight: 'real', unit: 'text' });
/**
 * Running this twice would show: 1500 becomes 1.5, then 0.0015.
 */
const TO_KG = `UPDATE Thing SET weight = weight / 1000, unit = 'kg'`;

const folder = mkdtempSync(join(tmpdir(), 'business-file-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** A file in which the first server has stored a thing of 1500 g. */
function oldFile(name: string): string {
  const path = join(folder, name);
  const { store, close } = openDataFile(path, [former], []);
  store.insert(former, { weight: 1500 });
  close();
  return path;
}

/** What a server with these conversions finds in the file. */
function read(path: string, conversions: string[]): Thing[] {
  const { store, close } = openDataFile(path, [things], conversions);
  const rows = store.find(things);
  close();
  return rows;
}

it('converts what an older server has stored, each step once', () => {
  const path = oldFile('old.db');
  // Without conversions the version stays at 3, yet the missing column is added with its empty
  // default.
  expect(read(path, [])).toMatchObject([{ weight: 1500, unit: '' }]);
  expect(read(path, [TO_KG])).toMatchObject([{ weight: 1.5, unit: 'kg' }]);
  // The file is at version 4 by now, so only the last two steps run: 1.5 + 1 = 2.5, then `KG`. The
  // second round finds version 6 and runs none.
  const further = [TO_KG, 'UPDATE Thing SET weight = weight + 1', `UPDATE Thing SET unit = 'KG'`];
  for (let start = 0; start < 2; start++) {
    expect(read(path, further)).toMatchObject([{ weight: 2.5, unit: 'KG' }]);
  }
  expect(() => read(path, [TO_KG])).toThrow('is from a newer version');
});

it('leaves the file to the older server if a step fails', () => {
  const path = oldFile('failed.db');
  // The first step succeeds before the second fails. Both share a transaction with the new column
  // and the version, so the weight is back at 1500.
  expect(() => read(path, [TO_KG, 'UPDATE Absent SET weight = 1'])).toThrow('no such table');
  expect(read(path, [])).toMatchObject([{ weight: 1500, unit: '' }]);
});

it("takes a backup beside a killed server's log, though the lock file is gone", () => {
  const path = oldFile('killed.db');
  const backup = join(folder, 'backup.db');
  new Database(path).exec(`VACUUM INTO '${backup}'`).close();
  // The mark 0 is what tells a backup from a server's own file.
  new Database(backup).exec('PRAGMA application_id = 0').close();
  const { store, close } = openDataFile(path, [former], []);
  store.insert(former, { weight: 20 });
  const restored = join(folder, 'restored.db');
  // The log is copied before `close` empties it, as a killed server would leave it, with the thing
  // of 20 g. No lock file exists under the new name.
  copyFileSync(`${path}-wal`, `${restored}-wal`);
  close();
  copyFileSync(backup, restored);
  // Had the log been laid over the backup, the second thing would turn up here.
  expect(read(restored, [])).toMatchObject([{ weight: 1500 }]);
});
