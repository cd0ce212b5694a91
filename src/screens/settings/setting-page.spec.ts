/*
 * Checks the settings tab for users of different sites and roles: which rows they see, what
 * clearing the cache leaves, and how the page behaves when the server refuses a change of language
 * or a logout.
 */
import { TestBed } from '@angular/core/testing';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { SystemParam } from '@app/core/entity/system-param';
import { breakServer, REFUSAL } from '@testing/faults';
import { open } from '@testing/open';
import { SettingPage } from './setting-page';

// The rows are matched as one string, so the patterns check their order as well. The `$` makes
// `Sign Out` the last row.
it.each([
  ['mei', /My Leave Bookmarks Company Information Staff Setup.*Module Setup Helps/, /Local Data/],
  ['arun', /Company Information Helps Questions & Answers Clear Cache/, /Setup/],
  ['raj', /Updata Local Data Clear Cache Background Mode Sign Out$/, /Local Data.*Helps/],
])('shows %s the rows that site and role allow', async (as, shown, hidden) => {
  const { text } = await open(SettingPage, { as });
  expect(text()).toMatch(shown);
  expect(text()).not.toMatch(hidden);
});

it('empties the cache and keeps the menu', async () => {
  const { screen, text, waitForReplies } = await open(SettingPage, { as: 'mei' });
  const store = TestBed.inject(KeyValueStore);
  // Something for the clearing to remove; the test looks for it again at the end.
  await store.set(SystemParam.S_K_USERNAME, 'mei');
  await screen.showClearCacheDataConfirm();
  // Works out the rows anew, now with an empty cache.
  screen.ionViewWillEnter();
  await waitForReplies();
  expect(await store.get(SystemParam.S_K_USERNAME)).toBeUndefined();
  expect(text()).toContain('Staff Setup');
});

it('changes the language only if the server does, and stays signed in after a refusal', async () => {
  const { screen, posted, dialogs, navigation } = await open(SettingPage, { as: 'wei' });
  const repair = await breakServer('refusing', /changeAdminLang|userLogout/);
  screen.lang = 'ta';
  await screen.changeSystemLang();
  await screen.logout();
  // One message from the change of language and one from the logout.
  expect(dialogs.alertError.mock.calls).toEqual([[REFUSAL], [REFUSAL]]);
  // The choice returns to the session's language in the form the list uses, `en_SG`, while the
  // app's default is still the `en` it had.
  expect([screen.lang, SystemParam.APP_DEF_LANG]).toEqual(['en_SG', 'en']);
  expect(navigation.restart).not.toHaveBeenCalled();

  repair();
  screen.lang = 'hi_IN';
  await screen.changeSystemLang();
  await screen.logout();
  // The accepted language is in the session by now, so the logout is sent with it.
  expect(posted('user/userLogout')).toMatchObject([{ lang: 'hi_IN' }]);
  expect(navigation.restart).toHaveBeenCalled();
});
