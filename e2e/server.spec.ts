/*
 * Starts servers on data files in a temporary folder, and checks what they serve, which files they
 * refuse, and what is left after a stop or a kill. start launches a server for one test, while ask
 * and signIn talk to it as a phone does. A test that names a file twice goes on with what the
 * earlier server left there. Refusals are matched to the end of the text, so the reason must be
 * one line with nothing after it.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import {
  copyFileSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, it, TestContext } from 'node:test';
import Database from 'better-sqlite3';
import { TypeParam } from '@app/core/entity/type-param';
import zh from '../src/assets/i18n/zh.json';
import settings from '../src/settings.json';
import { Server } from './server';

const folder = mkdtempSync(join(tmpdir(), 'business-'));
after(() => rmSync(folder, { recursive: true }));

/** Starts a server that ends with the test. */
async function start(
  test: TestContext,
  name: string,
  settings?: NodeJS.ProcessEnv,
): Promise<Server> {
  const server = await Server.start(join(folder, name), settings);
  // This also runs for servers that the test has already stopped or killed, so stop must bear a
  // second call.
  test.after(() => server.stop());
  return server;
}

/** Asks the server as a phone does, and answers the reply's data. */
async function ask(address: string, action: string, form: Record<string, string>): Promise<string> {
  const { APP_ID: appId, APP_SECRET: appSecret } = settings;
  const body = new URLSearchParams({ appId, appSecret, ...form });
  const reply = await fetch(`${address}/${action}.action`, { method: 'POST', body });
  return ((await reply.json()) as { data: string }).data;
}

/**
 * The reply's data is itself JSON in a string, so it is parsed a second time to reach the token
 * that later requests send along.
 */
async function signIn(address: string): Promise<string> {
  const user = { 'user.userName': 'mei', 'user.password': 'demo' };
  const session = await ask(address, 'user/userLoginByCompanyFromApp', user);
  return (JSON.parse(session) as { accessToken: string }).accessToken;
}

function countCompanies(database: Database.Database): number {
  return database.prepare('SELECT count(*) FROM Ent').pluck().get() as number;
}

it('serves the client compressed, and lets browsers keep only the hashed files', async (test) => {
  const { address } = await start(test, 'client.db');
  const get = (path: string, headers = {}) =>
    fetch(`${address}/${path}`, { headers: { 'accept-encoding': 'gzip', ...headers } });
  const page = await get('');
  const html = await page.text();
  const style = await get(/styles-\w+\.css/.exec(html)![0]);
  assert.match(style.headers.get('cache-control')!, /max-age=31536000, immutable/);
  // The first script may change under its name, so a browser asks whether it has.
  const main = /main-\w+\.js/.exec(html)![0];
  const script = await get(main);
  assert.equal(script.headers.get('content-encoding'), 'gzip');
  assert.match(await script.text(), /settings\.json/);
  assert.equal(script.headers.get('cache-control'), 'no-cache');
  // A browser that sends back the tag of its copy gets 304 as long as the script is the same.
  const known = { 'if-none-match': script.headers.get('etag')! };
  assert.equal((await get(main, known)).status, 304);
  assert.equal((await get('chunk-AAAAAAAA.js')).status, 404);
  assert.equal(page.headers.get('cache-control'), 'no-cache');
  assert.match(page.headers.get('content-security-policy')!, /frame-ancestors 'none'/);
  assert.equal((await get('settings.json')).headers.get('cache-control'), 'no-cache');
});

it('takes the settings from beside the built app', async (test) => {
  const CLIENT = mkdtempSync(join(folder, 'client-'));
  const file = join(CLIENT, 'settings.json');
  // Some editors begin a file with this mark.
  writeFileSync(file, `\uFEFF${JSON.stringify({ ...settings, APP_LOC: 'CN' })}`);
  const { address } = await start(test, 'china.db', { CLIENT });
  const accounts = await ask(address, 'shop/getSystemProdDemoAccountList', {});
  assert.match(accounts, /chen/);
  // The comma before the closing brace makes this invalid JSON, which must end the start with exit
  // code 1.
  writeFileSync(file, '{ "APP_LOC": "CN", }');
  await assert.rejects(
    start(test, 'none.db', { CLIENT }),
    /Exit code 1: The settings .*settings.json can not be used: .*\n$/,
  );
});

it('writes the day of its companies, wherever it stands', async (test) => {
  const dayIn = (timeZone: string) => new Date().toLocaleDateString('sv', { timeZone });
  const day = dayIn('Asia/Singapore');
  // These zones lie at UTC-12 and UTC+14. Being 26 hours apart they never share a date, so at
  // least one differs from Singapore's. At 21:00 there, the first has the same day, at 01:00, and
  // the second is at 03:00 of the next.
  const TZ = ['Etc/GMT+12', 'Etc/GMT-14'].find((zone) => dayIn(zone) !== day);
  const { address } = await start(test, 'abroad.db', { TZ });
  const order = {
    accessToken: await signIn(address),
    'prodTrans.transType': String(TypeParam.PRODTRANS_T_S),
  };
  assert.match(await ask(address, 'trans/createDefaultProdTrans', order), new RegExp(day));
});

it('answers and refuses long reads as all others', async (test) => {
  const { address } = await start(test, 'long.db');
  const accessToken = await signIn(address);
  const report = (endDate: string) =>
    ask(address, 'report/getRelSalesReportTotalListForCust', {
      accessToken,
      lang: 'zh_CN',
      'reportTotal.startDate': '2020-01-02',
      'reportTotal.endDate': endDate,
    });
  assert.match(await report('2021-01-01'), /"name":"Lion City Trading"/);
  // The end lies one day before the start. The refusal comes as the reply's data, in Chinese
  // because of lang.
  assert.equal(await report('2020-01-01'), zh['The end date is before the start date']);
});

it('leaves a complete file after Ctrl-C, even while another program reads it', async (test) => {
  const server = await start(test, 'stopped.db');
  const reader = new Database(join(folder, 'stopped.db'));
  const companies = countCompanies(reader);
  // The reader is still connected, so the server can not count on being the last to close the
  // file, which is when SQLite would clear up a write-ahead log. Only the main file is copied
  // next, and it must hold everything by itself.
  await server.stop('SIGINT');
  copyFileSync(join(folder, 'stopped.db'), join(folder, 'copy.db'));
  assert.equal(countCompanies(new Database(join(folder, 'copy.db'))), companies);
  reader.close();
});

it("goes on from a backup that takes the place of a killed server's file", async (test) => {
  const file = join(folder, 'killed.db');
  const countDepartments = () => {
    const database = new Database(file, { readonly: true });
    assert.equal(database.pragma('quick_check', { simple: true }), 'ok');
    const count = database.prepare('SELECT count(*) FROM CatgyData').pluck().get();
    database.close();
    return Number(count);
  };
  /** What is entered here is still in the log when the server is killed. */
  const workAndKill = async (server: Server) => {
    const form = { accessToken: await signIn(server.address), 'catgyData.name': 'Night Shift' };
    const type = String(TypeParam.CATGYDATA_T_DEPARTMENT);
    await ask(server.address, 'prod/createCatgyData', { ...form, 'catgyData.type': type });
    await server.stop('SIGKILL');
  };
  const server = await start(test, 'killed.db');
  const before = countDepartments();
  const env = { ...process.env, DATA: file };
  const output = execFileSync(process.execPath, ['scripts/backup.mjs'], { env, encoding: 'utf8' });
  // This department is entered after the backup was made, and stays in the killed server's log.
  // Applied to the backup, that log would bring back a record that the backup does not have, or
  // damage the file.
  await workAndKill(server);
  const backup = /Copied to (.*)/.exec(output)![1];
  copyFileSync(backup, file);
  // What a server leaves that is killed while it prepares another backup.
  const other = new Database(backup);
  // The open transaction makes SQLite keep a journal beside the backup, which is then copied next
  // to the data file. Closing without a commit rolls the change back, so the backup itself keeps
  // its content.
  other.exec('PRAGMA synchronous = OFF; BEGIN; PRAGMA user_version = 9');
  copyFileSync(`${backup}-journal`, `${file}-journal`);
  other.close();

  const restored = await start(test, 'killed.db');
  assert.equal(countDepartments(), before);
  // This time no backup takes the file's place, so what the log holds must be kept, and the count
  // rises by one.
  await workAndKill(restored);
  await start(test, 'killed.db');
  assert.equal(countDepartments(), before + 1);
  // The mask takes the bits of the group and of others: mode 600 gives 0, while 644 would give
  // 044.
  assert.equal(statSync(file).mode & 0o077, 0, 'others may read the records');
});

it('does not start while another program reads, when it could not notice a backup later', async (test) => {
  await (await start(test, 'read.db')).stop();
  const reader = new Database(join(folder, 'read.db'));
  // BEGIN alone locks nothing in SQLite. The count after it takes the read lock, which lasts until
  // the reader closes.
  reader.exec('BEGIN');
  countCompanies(reader);
  await assert.rejects(start(test, 'read.db'), /Exit code 1: Another program is reading .*\n$/);
  reader.close();
  await start(test, 'read.db');
});

it('gives no half copy the name of a backup', async (test) => {
  await start(test, 'large.db');
  // As on a full disk.
  const command = `ulimit -f 100; ${process.execPath} scripts/backup.mjs`;
  const env = { ...process.env, DATA: join(folder, 'large.db') };
  assert.throws(() => execFileSync('sh', ['-c', command], { env, stdio: 'pipe' }));
  assert.deepEqual(
    readdirSync(folder).filter((name) => /^large-.*\.db$/.test(name)),
    [],
  );
});

it('says which file it can not use', async (test) => {
  // client.db is a file that the first test made, so it can not serve as a folder.
  await assert.rejects(
    start(test, 'client.db/new.db'),
    /Exit code 1: .*client.db\/new.db can not be used: .*\n$/,
  );
});

it('gives up a request that stands still for a minute', async (test) => {
  const { hostname: host, port } = new URL((await start(test, 'still.db')).address);
  const socket = connect({ host, port: Number(port) });
  const head = [
    'Host: here',
    'Content-Type: multipart/form-data; boundary=x',
    'Content-Length: 99',
  ];
  // The head promises 99 bytes that never follow, so only a time limit on the server's side ends
  // the connection.
  socket.write(`POST /file/uploadClaimReceiptFile.action HTTP/1.1\r\n${head.join('\r\n')}\r\n\r\n`);
  const begin = Date.now();
  // Without resume, an unread reply could keep the socket from closing. The check below allows ten
  // seconds beyond the minute.
  await once(socket.resume(), 'close');
  assert.ok(Date.now() - begin < 70_000);
});

it('refuses a file that a server is using, but not one that a killed server has left', async (test) => {
  const first = await start(test, 'shared.db');
  await assert.rejects(start(test, 'shared.db'), /Exit code 1: Another server is using .*\n$/);
  // A killed server can not clear anything away, so its claim on the file must end with the
  // process.
  await first.stop('SIGKILL');
  await start(test, 'shared.db');
  // A link whose file is yet to be made.
  symlinkSync('linked.db', join(folder, 'link.db'));
  await start(test, 'link.db');
  await assert.rejects(start(test, 'link.db'), /Exit code 1: Another server is using .*\n$/);
});

it('refuses a busy port before it makes a file', async (test) => {
  const { port } = new URL((await start(test, 'first.db')).address);
  await assert.rejects(
    start(test, 'second.db', { PORT: port }),
    /Exit code 1: Port \d+ is in use.*\n$/,
  );
  assert.equal(existsSync(join(folder, 'second.db')), false);
});

it('refuses a damaged file, and leaves it as it is', async (test) => {
  await (await start(test, 'damaged.db')).stop();
  const file = join(folder, 'damaged.db');
  const sound = readFileSync(file);
  // This is a whole number, as SQLite's page sizes are even. The third case below keeps the header
  // and spoils 20,000 bytes from the middle on, so a look at the file's beginning would not find
  // it. Buffer.from copies, so the fill does not touch sound.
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
  // A valid database that even has a table named Ent, so it must be refused for its version and
  // not as damaged.
  new Database(join(folder, 'old.db')).exec('CREATE TABLE Ent (entId)').close();
  await assert.rejects(start(test, 'old.db'), /Exit code 1: .* is from another version.*\n$/);
});
