/*
 * Takes one registration through its refusals, a lost reply and a repeated try, then signs in with
 * the account from the mail. The steps build on each other: the same screen, code and `outbox`
 * serve throughout.
 */
import { breakServer } from '@testing/faults';
import { open } from '@testing/open';
import { LoginSGPage } from '../login/login-sg-page';
import { RegisterPage } from './register-page';

it('registers a company with the code from the mail, but only once', async () => {
  const { screen, dialogs, outbox } = await open(RegisterPage);
  const { num1: webSiteKind } = screen.systemProdList.value!.find(
    ({ name }) => name === 'Trading',
  )!;
  Object.assign(screen, { webSiteKind, userName: 'Pinewood', userEmail: 'a@pinewood.sg' });
  await screen.getVeriyCode();
  // No code has been typed, and requesting one has emptied the field, so the first refusal is
  // about the code.
  await screen.registerCompany();
  expect(dialogs.alertError).toHaveBeenCalledWith('The verify code is wrong or too old');

  screen.verifyCode.code = /\d{6}/.exec(outbox.at(-1)!)![0];
  screen.userName = 'lion city trading';
  await screen.registerCompany();
  expect(dialogs.alertError).toHaveBeenLastCalledWith('A company of this name already exists');

  screen.userName = 'Pinewood';
  const repair = await breakServer('unheard', /registerCompany/);
  await screen.registerCompany();
  repair();
  // The company is already stored as `Pinewood`. The changed name must not register a second one,
  // and the user is told that the first version counts.
  screen.userName = 'Pinewood Trading';
  await screen.registerCompany();
  expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(
    expect.stringContaining('registered as you first sent it'),
  );
  const [userName, password] = /is (\S+) and .* is (\S+)/.exec(outbox.at(-1)!)!.slice(1);

  await screen.registerCompany();
  // The four are the missing code, the taken name, the lost reply and this last try. The one
  // before it was answered with `alert` instead.
  expect(dialogs.alertError).toHaveBeenCalledTimes(4);

  const login = await open(LoginSGPage);
  await login.screen.login({ userName, password });
  expect(login.navigation.restart).toHaveBeenCalledWith('TabsPage');
});
