import assert from 'node:assert/strict';
import {
  copyFileSync,
  existsSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, it, TestContext } from 'node:test';
import Database from 'better-sqlite3';
import { Server } from './server';

const folder = mkdtempSync(join(tmpdir(), 'business-'));
after(() => rmSync(folder, { recursive: true }));

/** Starts a server that ends with the test. */
async function start(test: TestContext, name: string, port?: string): Promise<Server> {
  const server = await Server.start(join(folder, name), port);
  test.after(() => server.stop());
  return server;
}

function countCompanies(database: Database.Database): number {
  return database.prepare('SELECT count(*) FROM Ent').pluck().get() as number;
}

it('serves the client compressed, and lets browsers keep only the hashed files', async (test) => {
  const { address } = await start(test, 'client.db');
  const get = (path: string) =>
    fetch(`${address}/${path}`, { headers: { 'accept-encoding': 'gzip' } });
  const page = await get('');
  const script = await get(/main-\w+\.js/.exec(await page.text())![0]);
  assert.equal(script.headers.get('content-encoding'), 'gzip');
  assert.match(script.headers.get('cache-control')!, /max-age=31536000, immutable/);
  assert.match(await script.text(), /settings\.json/);
  assert.equal((await get('chunk-AAAAAAAA.js')).status, 404);
  assert.equal(page.headers.get('cache-control'), 'no-cache');
  assert.equal((await get('settings.json')).headers.get('cache-control'), 'no-cache');
});

it('leaves a complete file after Ctrl-C, even while another program reads it', async (test) => {
  const server = await start(test, 'stopped.db');
  const reader = new Database(join(folder, 'stopped.db'));
  const companies = countCompanies(reader);
  await server.stop('SIGINT');
  copyFileSync(join(folder, 'stopped.db'), join(folder, 'copy.db'));
  assert.equal(countCompanies(new Database(join(folder, 'copy.db'))), companies);
  reader.close();
});

it('refuses a file that a server is using, but not one that a killed server has left', async (test) => {
  const first = await start(test, 'shared.db');
  await assert.rejects(start(test, 'shared.db'), /Exit code 1: Another server is using .*\n$/);
  await first.stop('SIGKILL');
  await start(test, 'shared.db');
});

it('refuses a busy port before it makes a file', async (test) => {
  const { port } = new URL((await start(test, 'first.db')).address);
  await assert.rejects(start(test, 'second.db', port), /Exit code 1: Port \d+ is in use.*\n$/);
  assert.equal(existsSync(join(folder, 'second.db')), false);
});

it('refuses a damaged file, and leaves it as it is', async (test) => {
  await (await start(test, 'damaged.db')).stop();
  const file = join(folder, 'damaged.db');
  const sound = readFileSync(file);
  const half = sound.length / 2;
  for (const damaged of [
    Buffer.from('This is no database, however long one looks at it.'),
    sound.subarray(0, half),
    Buffer.from(sound).fill(0xff, half, half + 20_000),
  ]) {
    writeFileSync(file, damaged);
    await assert.rejects(
      start(test, 'damaged.db'),
      /Exit code 1: The data file .* is damaged.*\n$/,
    );
    assert.ok(readFileSync(file).equals(damaged));
  }
});

it('refuses a file of another version, whose codes it would misread', async (test) => {
  new Database(join(folder, 'old.db')).exec('CREATE TABLE Ent (entId)').close();
  await assert.rejects(start(test, 'old.db'), /Exit code 1: .* is from another version.*\n$/);
});
