/*
 * Tests the server from outside, mostly through real HTTP and WebSocket connections to a free
 * local port. One server and one demo store serve the whole file, so what a test changes, such as
 * a disabled user, is still there for the tests after it. The helpers build on each other: post
 * sends a form, ask also demands success and unpacks the data, and signIn yields the session whose
 * token the other calls carry. Some tests reach past the network to the store or the notifier, to
 * cause an event or to check what was kept.
 */
import { EventEmitter, once } from 'node:events';
import { AddressInfo, connect as connectTo, Socket } from 'node:net';
import { onTestFinished } from 'vitest';
import { WebSocket } from 'ws';
import { Func } from '@app/cms/entity/func';
import { StatusParam } from '@app/core/entity/status-param';
import { TransProfile } from '@app/core/entity/trans-profile';
import { TypeParam } from '@app/core/entity/type-param';
import { UserSession } from '@app/core/entity/user-session';
import { AlbumImg } from '@app/erp/entity/album-img';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { orderLines, orders } from '@server/areas/orders/tables';
import { PASSWORD } from '@server/demo/demo';
import { openDemo } from '@server/testing/demo';
import { beginSale } from '@server/testing/orders';
import { createServer } from './server';
import { users } from './tables';

/**
 * Serves both sides: the server is created with these values and each form sends them, so the app
 * check passes unless a test overrides a field.
 */
const APP = { appId: 'phone', appSecret: 'secret', lang: 'en' };
/**
 * The start of a part in a hand-written multipart body. Its boundary "edge" must match the one in
 * the content-type headers below.
 */
const PART = '--edge\r\nContent-Disposition: form-data; name=';
/**
 * Twelve header bytes, then 2 << 20 = 2,097,152 bytes of filler.
 */
const JPEG = Buffer.concat([
  Buffer.from('ffd8ffe000104a4649460001', 'hex'),
  Buffer.alloc(2 << 20, 'a photo of ordinary size'),
]);

const demo = openDemo();
const { dispatcher, store } = demo;
/**
 * The order that the uploaded pictures are attached to.
 */
const orderId = String(beginSale(demo.users('mei')[0]));
/**
 * This is a promise, hence the "await server" wherever the instance is needed.
 */
const server = createServer({ dispatcher, ...APP });
let address = '';

beforeAll(async () => {
  // Port 0 lets the system pick a free port, which is read back for the address.
  await (await server).listen({ port: 0, host: '127.0.0.1' });
  address = `127.0.0.1:${((await server).server.address() as AddressInfo).port}`;
});

afterAll(async () => (await server).close());

/**
 * The number marks a request: a random one makes each call new, while a fixed one makes a later
 * call a repetition of the first. As params are spread after APP, they can replace its fields,
 * even with an empty text.
 */
async function post(action: string, params: Record<string, string> = {}, number = Math.random()) {
  const body = new URLSearchParams({ ...APP, ...params });
  const response = await fetch(`http://${address}/${action}.action?r=${number}`, {
    method: 'POST',
    body,
  });
  return (await response.json()) as { code: string; data: string };
}

async function ask<T>(action: string, params?: Record<string, string>): Promise<T> {
  const { code, data } = await post(action, params);
  // The data serves as the assertion's message, so a refused request rejects with the server's own
  // sentence. Tests can match that text with toThrow.
  expect(code, data).toBe('0');
  // The data is JSON within the JSON envelope, so it is parsed a second time.
  return JSON.parse(data) as T;
}

function signIn(userName: string): Promise<UserSession> {
  return ask('user/userLoginByCompanyFromApp', {
    'user.userName': userName,
    'user.password': PASSWORD,
  });
}

function formPart(name: string, value: string): string {
  return `${PART}"${name}"\r\n\r\n${value}\r\n`;
}

/** Sends a picture for an order; the answer is a code and a text, separated by a bar. */
async function upload(accessToken: string, bytes: Buffer): Promise<string> {
  const fields = { ...APP, accessToken, albumOwner: orderId, albumType: '1' };
  const form = Object.entries(fields).map(([name, value]) => formPart(name, value));
  // The file goes last, behind the token, so a server that reads in order can know the caller
  // before the file's bytes arrive.
  const file = `${PART}"upload"; filename="photo.jpg"\r\nContent-Type: image/jpeg\r\n\r\n`;
  const response = await fetch(`http://${address}/file/uploadProdTransAttachmentPhoto.action`, {
    method: 'POST',
    headers: { 'content-type': 'multipart/form-data; boundary=edge' },
    body: new Uint8Array(
      Buffer.concat([Buffer.from(form.join('') + file), bytes, Buffer.from('\r\n--edge--\r\n')]),
    ),
  });
  return response.text();
}

/**
 * Takes two requests: the first yields the album of the order, the second lists the images in it.
 * For a user who may not see the order it rejects with the refusal's text.
 */
async function pictures(accessToken: string): Promise<AlbumImg[]> {
  const album = { 'album.owner': orderId, 'album.type': '1' };
  const { albumId } = await ask<AlbumImg>('content/checkOrCreateProdTransAttachments', {
    accessToken,
    ...album,
  });
  const { AlbumImg } = await ask<{ AlbumImg: AlbumImg[] }>('content/getAlbumImgListByAttr', {
    accessToken,
    'albumImg.albumId': String(albumId),
  });
  return AlbumImg;
}

it('tells a signed-in user the rights, the profile and a page of a list', async () => {
  const { accessToken, owner } = await signIn('mei');
  const { Func } = await ask<{ Func: Func[] }>('system/getWebSiteFuncList', { accessToken });
  expect(Func.length).toBeGreaterThan(50);
  const profile = await ask<TransProfile>('system/getTransProfileByOwner', { accessToken });
  expect(profile).toMatchObject({ owner, loc: 'SG', curr: 'SGD' });
  const { CatgyData } = await ask<{ CatgyData: CatgyData[] }>('prod/getCatgyDataList', {
    accessToken,
    'catgyData.type': String(TypeParam.CATGYDATA_T_DEPARTMENT),
    'catgyData.ordering': 'catgyData.name DESC',
    'catgyData.index': '1',
    'catgyData.size': '1',
  });
  // With a size of 1, the single name shows that both the descending order and the page size were
  // applied.
  expect(CatgyData.map(({ name }) => name)).toEqual(['Operations']);
});

it('sends a long list compressed', async () => {
  const { accessToken } = await signIn('mei');
  const body = new URLSearchParams({ ...APP, accessToken });
  const url = `http://${address}/system/getWebSiteFuncList.action`;
  const { headers } = await fetch(url, { method: 'POST', body });
  // fetch asks for gzip by itself and unpacks the body unseen, so the header is what tells that
  // the list was compressed.
  expect(headers.get('content-encoding')).toBe('gzip');
});

it('answers nobody without the right password, token and app', async () => {
  const wrong = { 'user.userName': 'mei', 'user.password': 'wrong' };
  expect((await post('user/userLoginByCompanyFromApp', wrong)).code).toBe('1');
  expect(await post('system/getWebSiteFuncList', { accessToken: 'wrong' })).toEqual({
    code: '1',
    data: 'no.token',
  });
  const { accessToken } = await signIn('mei');
  expect((await post('system/getWebSiteFuncList', { accessToken, appSecret: '' })).code).toBe('1');
});

it('answers a form that is sent again as before, but only its user', async () => {
  const { accessToken } = await signIn('mei');
  const staff = {
    accessToken,
    'user.userName': 'ann',
    'user.password': 'a long password',
    'user.confirmPassword': 'a long password',
    'user.firstName': 'Ann',
    'user.lastName': 'Lee',
    'user.custCode': 'S-99',
    'user.mobile': '81234567',
  };
  // The fixed number 7 makes each call the same request.
  const send = () => post('staff/createStaff', staff, 7);
  const saved = { code: '0', data: 'Save successfully' };
  // Both are under way at once, so the second can arrive before the first has its answer. It must
  // still get that answer.
  expect(await Promise.all([send(), send()])).toEqual([saved, saved]);
  expect(await send()).toEqual(saved);
  await post('user/userLogout', { accessToken });
  // The session is checked before any kept answer is given, so an ended token learns nothing.
  expect(await send()).toEqual({ code: '1', data: 'no.token' });
  // A request is known by user, path and number, not by token, so a new session of the same user
  // gets the earlier answer.
  staff.accessToken = (await signIn('mei')).accessToken;
  expect(await send()).toEqual(saved);
});

it('keeps pictures for the company that sent them', async () => {
  const { accessToken } = await signIn('mei');
  expect(await upload(accessToken, JPEG)).toMatch(/^0\|/);
  // The name and type still claim a JPEG, so the refusal has to come from the bytes.
  expect(await upload(accessToken, Buffer.from('<script>alert(1)</script>'))).toMatch(/^1\|/);
  // Just over 18 MiB: the 2 MiB picture and 16 MiB of zeros.
  const huge = Buffer.concat([JPEG, Buffer.alloc(16 << 20)]);
  expect(await upload(accessToken, huge)).toBe('1|The file is too large');
  // A stranger's file isn't even read.
  expect(await upload('', huge)).toBe('1|no.token');
  // Of the four uploads just one was accepted, so the album must hold a single picture.
  const [picture, ...others] = await pictures(accessToken);
  expect(others).toEqual([]);

  // The token is joined with "&" because imgUrl already carries a query.
  const see = (token: string) => fetch(`http://${address}/${picture.imgUrl}&accessToken=${token}`);
  const seen = await see(accessToken);
  expect(seen.headers.get('content-type')).toBe('image/jpeg');
  expect(JPEG.equals(Buffer.from(await seen.arrayBuffer()))).toBe(true);

  // A user of another company is refused in two ways: the GET answers with status 403, while the
  // POST's envelope makes ask reject.
  const outsider = await signIn('raj');
  expect((await see(outsider.accessToken)).status).toBe(403);
  await expect(pictures(outsider.accessToken)).rejects.toThrow('was not found');
});

/** The socket of a user's open app, once the server has taken its token. */
async function connect({ accessToken }: UserSession): Promise<WebSocket> {
  const socket = new WebSocket(`ws://${address}/ws/notification`);
  await once(socket, 'open');
  // The notifier parses the message and then its data, so the token is wrapped in JSON twice.
  socket.send(JSON.stringify({ code: '0', data: JSON.stringify({ accessToken }) }));
  // The server reads in order, so its answer to the ping comes after it has read the token.
  socket.ping();
  await once(socket, 'pong');
  return socket;
}

it('tells the open apps of a user what concerns them', async () => {
  const session = await signIn('mei');
  const socket = await connect(session);
  const command = TypeParam.COMMAND_NEW_ACTIVITY;
  dispatcher.notifier.push([session.user], command);
  // Listening after the push is early enough: nothing is awaited in between, so the message can't
  // have been delivered yet.
  const [message] = await once(socket, 'message');
  expect(JSON.parse(String(message))).toEqual({ code: command, data: '' });
  socket.close();
});

it('closes the socket at sign-out, and tells a disabled user nothing more', async () => {
  const [mei, wei] = [await signIn('mei'), await signIn('wei')];
  const sockets = [await connect(mei), await connect(wei)];
  const onMessage = vi.fn();
  // The listeners are attached before anything closes, or a quick close event would be missed and
  // the wait below would hang.
  const closed = sockets.map((socket) => once(socket.on('message', onMessage), 'close'));
  await post('user/userLogout', { accessToken: mei.accessToken });
  // Changing the store directly leaves wei's socket open. It is the push that finds the session
  // ended, closes the socket and sends nothing.
  store.update(users, wei.user, { stat: StatusParam.COMMON_UNACTIVE });
  dispatcher.notifier.push([wei.user], TypeParam.COMMAND_NEW_ACTIVITY);
  // Once both sockets are closed no message can follow, so the check after this is final.
  await Promise.all(closed);
  expect(onMessage).not.toHaveBeenCalled();
});

it('closes a socket that names no session for a minute, or sends more than that takes', async () => {
  // Just setTimeout is faked, as the notifier's wait depends on it. An emitter with a terminate
  // method is all that accept needs of a socket.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const silent = Object.assign(new EventEmitter(), { terminate: vi.fn() });
  dispatcher.notifier.accept(silent as unknown as WebSocket);
  vi.advanceTimersByTime(60_000);
  // Real timers have to be back before the next part, which uses a real connection.
  vi.useRealTimers();
  expect(silent.terminate).toHaveBeenCalled();

  const talkative = await connect(await signIn('mei'));
  talkative.send('x'.repeat(5000));
  await once(talkative, 'close');
});

it('gives files only to GET, where somebody waits for their bytes', async () => {
  const { accessToken } = await signIn('mei');
  const body = new URLSearchParams({ ...APP, accessToken });
  const response = await fetch(`http://${address}/trans/download.action`, { method: 'POST', body });
  expect(response.status).toBe(405);
});

it.each([
  ['application/json', JSON.stringify(APP)],
  ['text/plain', 'appId=phone'],
  ['application/x-www-form-urlencoded', `note=${'x'.repeat(2 << 20)}`],
  ['multipart/form-data; boundary=edge', '--edge\r\nno header'],
  ['multipart/form-data; boundary=edge', `${formPart('note', 'x').repeat(100)}--edge--\r\n`],
  ['multipart/form-data; boundary=edge', `${formPart('note', 'x'.repeat(1 << 20))}--edge--\r\n`],
])('refuses a body of %s that is no form within the limits (%#)', async (type, body) => {
  // The body can't be read, so its lang field is of no use and the language has to come from this
  // header.
  const headers = { 'content-type': type, 'accept-language': 'zh-CN,zh' };
  const url = '/shop/getSystemProdDemoAccountList.action';
  const response = await (await server).inject({ method: 'POST', url, headers, body });
  const sentence = '请求过大或无法读取';
  const envelope = JSON.stringify({ code: '1', data: sentence });
  // Even an unreadable body gets status 200; clients learn of the failure from the code in the
  // envelope, or before the bar for multipart.
  expect(response.statusCode).toBe(200);
  expect(response.body).toBe(type.startsWith('multipart') ? `1|${sentence}` : envelope);
});

it('gives a form a minute to arrive, and an upload as long as it keeps a useful pace', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  // Restores the clock even if an assertion fails, so that later tests don't run on a stopped one.
  onTestFinished(() => void vi.useRealTimers());
  const begin = async (type: string) => {
    // Waits from before the client connects, so the event can't be missed. It yields the server's
    // end of the connection, whose state the test watches.
    const accepted = once((await server).server, 'connection');
    const client = connectTo(Number(address.split(':')[1]), '127.0.0.1').on(
      'error',
      () => undefined,
    );
    // Announces 999,999 bytes, of which little more than 200,000 are sent, so the request stays
    // unfinished.
    const head = `POST /user/userLogout.action HTTP/1.1\r\nHost: x\r\nContent-Length: 999999`;
    client.write(
      `${head}\r\nContent-Type: ${type}\r\n\r\n${PART}"note"\r\n\r\n${'x'.repeat(200_000)}`,
    );
    const [socket] = (await accepted) as [Socket];
    // The bytes must have arrived before the clock is moved, since an upload is judged by its
    // pace.
    await vi.waitFor(() => expect(socket.bytesRead).toBeGreaterThan(200_000));
    return socket;
  };
  const form = await begin('application/x-www-form-urlencoded');
  const upload = await begin('multipart/form-data; boundary=edge');
  const areOpen = () => [form, upload].map(({ destroyed }) => !destroyed);
  vi.advanceTimersByTime(60_000);
  expect(areOpen()).toEqual([true, true]);
  // At 66 seconds the form is past its minute. The upload, with some 200,000 bytes, has averaged
  // about 3,000 a second and may go on.
  vi.advanceTimersByTime(6000);
  expect(areOpen()).toEqual([false, true]);
  // At 86 seconds, with nothing more received, the upload's average has sunk to about 2,300 bytes
  // a second and it is cut off too.
  vi.advanceTimersByTime(20_000);
  expect(areOpen()).toEqual([false, false]);
});

it("refuses a field and a result that don't fit, in the caller's language", async () => {
  const { accessToken, owner } = await signIn('mei');
  const { prodTransId } = store.first(orders, { owner, stat: StatusParam.TRANS_PO })!;
  const { prodTransItmId, qty } = store.first(orderLines, { prodTransId })!;
  // Sends the same order line with another quantity. The lang field makes the refusals come back
  // in Chinese.
  const change = (qty: string) =>
    post('trans/updateProdTransItmAllData', {
      accessToken,
      lang: 'zh_CN',
      'prodTransItm.prodTransItmId': String(prodTransItmId),
      'prodTransItm.qty': qty,
      'prodTransItm.price': '1000',
    });
  // A comma isn't part of a number here, so "1,50" is refused rather than read as 1.5 or 150.
  expect(await change('1,50')).toEqual({ code: '1', data: '“1,50”不是数字' });
  expect(await change('999999999999')).toEqual({ code: '1', data: '数值太大' });
  // Neither refusal may leave a trace: the line still has the quantity read at the start.
  expect(store.first(orderLines, { prodTransId })?.qty).toBe(qty);
});
