/*
 * Signs in on the Singapore screen against the test server's own tables, and checks what stays on
 * the device and when the company code is asked for. The code field has two triggers, many
 * failures or a server that asks for it, and each has its test.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { ents } from '@server/areas/company/tables';
import { hashPassword } from '@server/channel/password';
import { users } from '@server/channel/tables';
import { open } from '@testing/open';
import { LoginSGPage } from './login-sg-page';

it('signs in, opens the tabs, and remembers the user name but not the password', async () => {
  const { screen, navigation } = await open(LoginSGPage);
  await screen.login({ userName: 'mei', password: 'demo' });
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
  expect(SystemParam.APP_TOKEN).not.toBe('');

  // A second screen reads the device's storage anew, so it shows what the first sign-in left
  // there.
  const again = await open(LoginSGPage);
  expect(again.screen.userInfo).toMatchObject({ userName: 'mei', password: '' });
  expect(Object.values({ ...localStorage })).not.toContain('demo');
});

it('asks for the company code after five refusals', async () => {
  const { screen, text, waitForReplies } = await open(LoginSGPage);
  // Before each attempt there have been 0 to 4 failures, and the field must be hidden. The fifth
  // brings `errorCount` to 5, the limit.
  for (let refusals = 0; refusals < 5; refusals++) {
    await waitForReplies();
    expect(text()).not.toContain('Company Code');
    await screen.login({ userName: 'mei', password: 'wrong' });
  }
  await waitForReplies();
  expect(text()).toContain('Company Code');
});

it('tells equal user names apart by the company code', async () => {
  const { screen, text, waitForReplies, navigation, store } = await open(LoginSGPage);
  // `owner` is taken out of the copy, so that the second `mei` differs in her company but not in
  // name or password.
  const { owner, ...mei } = store.first(users, { userName: 'mei' })!;
  const other = store.first(ents, { name: 'Kopi Corner' })!;
  store.insert(users, { ...mei, owner: other.entId, secret: await hashPassword('demo') });

  // One refusal is enough here, because the server's text asks for the code.
  await screen.login({ userName: 'mei', password: 'demo' });
  await waitForReplies();
  expect(text()).toContain('Company Code');

  const uownerCode = store.get(ents, owner!)!.entCode;
  await screen.login({ userName: 'mei', password: 'demo', uownerCode });
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
});
