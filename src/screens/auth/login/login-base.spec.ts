/*
 * Opens the sign-in screens on the test server and checks what they share: the demo accounts and
 * their cache, the language, the automatic sign-in, and the order in which the country and the
 * requests are settled. `SystemParam` keeps its values on the class, so the token, the demo
 * accounts and the country are set again before each test, and the storage is emptied. A sign-in
 * counts as done once `navigation.restart` has been called with `TabsPage`.
 */
import { Type } from '@angular/core';
import { CredentialStore } from '@app/core/device/credential-store';
import { Position } from '@app/core/device/position';
import { SystemParam } from '@app/core/entity/system-param';
import { MapService } from '@app/core/service/map-service';
import { Choice } from '@screens/base/dialogs/dialogs';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer } from '@testing/faults';
import { open } from '@testing/open';
import { LoginBase } from './login-base';
import { LoginCNPage } from './login-cn-page';
import { LoginPage } from './login-page';
import { LoginQYVEPage } from './login-qyve-page';
import { LoginSGPage } from './login-sg-page';

const DEMO_LIST = 'shop/getSystemProdDemoAccountList';
const { S_K_SYS_PROD_LIST, S_K_SYS_PROD_LIST_UPDATE, S_K_USERNAME } = SystemParam;
const DAY = 86_400_000;

/**
 * Capacitor's preferences prefix their keys like this in a browser, so the screen's own store
 * finds the value.
 */
const storeOnDevice = (key: string, value: string) =>
  localStorage.setItem(`CapacitorStorage.${key}`, value);

/**
 * Each call opens a new screen, so a second call in the same test shows what the first one left in
 * the cache.
 */
const demoUserNames = async (page: Type<LoginBase>) =>
  (await open(page)).screen.systemProdList.map(({ text2 }) => text2);

beforeEach(() => {
  localStorage.clear();
  SystemParam.APP_TOKEN = '';
  SystemParam.APP_DEMO_ACCOUNTS = {
    SG: [{ name: 'Parts Dealer', userName: 'raj', password: 'demo' }],
    CN: [{ name: 'Trading Company', userName: 'chen', password: 'demo' }],
  };
  SystemParam.APP_LOC = 'SG';
});
afterEach(() => vi.restoreAllMocks());

// The slow reply leaves `systemProdList` empty, so `showDemoAccountList` takes the first entry of
// `APP_DEMO_ACCOUNTS.SG`, here `raj`.
it('signs in with the built-in demo account while the server has not sent its own', async () => {
  const repair = await breakServer('slow', new RegExp(DEMO_LIST));
  const { screen, text, navigation, waitForReplies } = await open(LoginSGPage);
  expect(text()).toContain('Demo Account');
  await screen.showDemoAccountList();
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
  // This edition signs in with the demo account directly. The form stays empty, and `remember` is
  // off, so that the demo account doesn't take the place of the user's own.
  expect(screen).toMatchObject({ remember: false, userInfo: { userName: '' } });
  repair();
  await waitForReplies();
});

// The lifetime is 86,400,000 ms: an age of 86,340,000 is still within it, one of 86,400,001 is
// not. `{}` parses but holds no `Prod`, and the text `undefined` isn't JSON, so both lead to a
// request.
it.each([
  ['a fresh list', DAY - 60_000, '{"Prod":[{"text2":"cached"}]}', 'cached'],
  ['an old list', DAY + 1, '{"Prod":[{"text2":"cached"}]}', 'raj'],
  ['a reply without accounts', 0, '{}', 'raj'],
  ['an unreadable text', 0, 'undefined', 'raj'],
])('with %s in the cache, offers the right demo accounts', async (_, age, list, expected) => {
  storeOnDevice(S_K_SYS_PROD_LIST, list);
  storeOnDevice(S_K_SYS_PROD_LIST_UPDATE, String(Date.now() - age));
  expect(await demoUserNames(LoginSGPage)).toEqual([expected]);
  // `LoginPage` passes over the cache even when the list in it is fresh, since that list may come
  // from another country's server.
  expect(await demoUserNames(LoginPage)).toEqual(['raj']);
});

// Only a list with accounts is stored. If an empty one were kept too, the second screen would
// offer nothing for a day.
it('asks again for demo accounts after a reply without any', async () => {
  changeNextReply(DEMO_LIST, () => ({ code: '0', data: '{}' }));
  expect(await demoUserNames(LoginSGPage)).toEqual([]);
  expect(await demoUserNames(LoginSGPage)).toEqual(['raj']);
});

// The Chinese edition opens with `zh_CN`. An empty array as the country counts as none and
// switches to English, while a failed request leaves the language as it was.
it.each([
  [
    'names a country',
    async () => ({ regeocode: { addressComponent: { country: '中国' } } }),
    'zh_CN',
  ],
  ['names none', async () => ({ regeocode: { addressComponent: { country: [] as [] } } }), 'en_SG'],
  ['fails', () => Promise.reject(new Error()), 'zh_CN'],
])('chooses the language when the map %s', async (_, answer, lang) => {
  vi.spyOn(Position.prototype, 'current').mockResolvedValue({ latitude: 1.3, longitude: 103.8 });
  vi.spyOn(MapService.prototype, 'available', 'get').mockReturnValue(true);
  const map = vi.spyOn(MapService.prototype, 'getLocationDataFromAMap').mockImplementation(answer);
  await open(LoginCNPage);
  // The map takes the longitude first, the reverse of the order in the mocked position.
  expect(map).toHaveBeenCalledExactlyOnceWith('103.8,1.3');
  expect(SystemParam.APP_DEF_LANG).toBe(lang);
});

it('signs in where the browser blocks the storage', async () => {
  const block = () => {
    throw new DOMException('', 'SecurityError');
  };
  // The getter itself throws, so even reading `window.localStorage` fails, before any key is asked
  // for.
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(block);
  vi.spyOn(console, 'warn').mockReturnValue();
  const { screen, text, navigation } = await open(LoginPage);
  expect(text()).toContain('Sign In');
  await screen.login({ userName: 'raj', password: 'demo' });
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
});

it('signs in by itself only with the remembered account, and never after a sign-out', async () => {
  storeOnDevice(S_K_USERNAME, 'mei');
  vi.spyOn(CredentialStore.prototype, 'get').mockResolvedValue('demo');
  // Without automatic sign-in, opening the screen just fills the form with `mei` and the stored
  // password. The steps below then differ in the user name alone.
  const { screen, navigation } = await open(LoginSGPage, { params: { autologin: false } });
  screen.autologin = true;
  screen.userInfo.userName = 'arun';
  await screen.ionViewDidEnter();
  expect(navigation.restart).not.toHaveBeenCalled();

  screen.userInfo.userName = 'mei';
  await screen.ionViewDidEnter();
  expect(navigation.restart).toHaveBeenCalledExactlyOnceWith('TabsPage');
});

// Accounts that arrive after a change of country are dropped. A list that isn't empty therefore
// shows that the request went out with `CN` already set.
it('asks for the demo accounts only once the remembered country is applied', async () => {
  storeOnDevice(SystemParam.S_K_COUNTRY, 'CN');
  const { screen } = await open(LoginPage);
  expect(screen.country).toBe('CN');
  expect(screen.systemProdList).not.toEqual([]);
});

it("with a country choice, keeps the country's language and makes no local copy", async () => {
  SystemParam.APP_LOCAL_DATA = false;
  const { screen, dialogs, navigation } = await open(LoginPage);
  dialogs.select.mockResolvedValue('CN');
  await screen.changeCurrCountry();
  // The change of country has already waited for the new list, so this offers choices instead of
  // signing in with the build's own account.
  await screen.showDemoAccountList();
  const [partsDealer] = dialogs.choose.mock.lastCall![0] as Choice[];
  await partsDealer.run();
  // Unlike the editions with a fixed country, `LoginPage` puts the demo account into the form
  // before it signs in.
  expect(screen.userInfo.userName).toBe('raj');
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
  expect(document.documentElement.lang).toBe('zh');
  expect(SystemParam.APP_LOCAL_DATA).toBe(false);
});

it('registers and resets a password by mobile in the office edition', async () => {
  const { fixture, navigation } = await open(LoginQYVEPage);
  const page = fixture.nativeElement as HTMLElement;
  for (const link of page.querySelectorAll<HTMLElement>('button.end')) link.click();
  // The order follows the template: the link for a forgotten password comes before the one for
  // registering.
  const opened = navigation.flip.mock.calls.map(([screen]) => screen);
  expect(opened).toEqual(['ForgetPwdByMobilePage', 'RegisterQYVEPage']);
});
