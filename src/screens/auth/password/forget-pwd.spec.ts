/*
 * Follows a password through registering, resetting and signing in, on the real screens and the
 * test server. Codes and passwords are read from `outbox`, which collects the messages the server
 * sends. Whether a password counts is tested by signing in with it, not by looking into the
 * tables.
 */
import { VerifyCode } from '@app/crm/entity/verify-code';
import { users } from '@server/channel/tables';
import { breakServer } from '@testing/faults';
import { open } from '@testing/open';
import { LoginSGPage } from '../login/login-sg-page';
import { RegisterQYVEPage } from '../register/register-qyve-page';
import { ForgetPwdByMobilePage } from './forget-pwd-by-mobile-page';
import { ForgetPwdPage } from './forget-pwd-page';

const TABS = 'TabsPage';

/**
 * With `autologin` off, a remembered account can't sign in by itself, so a call of `restart` can
 * come only from the given name and password.
 */
async function canSignIn(userName: string, password: string): Promise<boolean> {
  const { screen, navigation } = await open(LoginSGPage, { params: { autologin: false } });
  await screen.login({ userName, password });
  return navigation.restart.mock.calls.length > 0;
}

it('registers by mobile number, and sets a new password with a code sent there', async () => {
  const userMobile = '91234567';
  const register = await open(RegisterQYVEPage);
  Object.assign(register.screen, { userMobile, userPwd: 'first one', userConPwd: 'first one' });
  await register.screen.getVeriyCode();
  const { outbox } = register;
  // A function, since each request adds a message and the newest one holds the code that counts.
  const lastCode = () => /\d{6}/.exec(outbox.at(-1)!)![0];
  register.screen.verifyCode.code = lastCode();
  await register.screen.registerCompany();
  expect(register.navigation.restart).toHaveBeenCalledWith(TABS);

  const { screen, navigation, dialogs } = await open(ForgetPwdByMobilePage);
  // The repeated password differs on purpose, to get the refusal first.
  Object.assign(screen, { newPassword: 'second one', comPassword: 'second' });
  screen.verifyCode.custName = userMobile;
  await screen.getStaffForgetPwdVerifyCodeForMobile();
  screen.verifyCode.code = lastCode();
  await screen.updatePwdByVerifyCode();
  expect(dialogs.alertError).toHaveBeenCalledWith('The two passwords are not the same');

  // The same code is sent again, so the refusal above must not have used it up.
  screen.comPassword = screen.newPassword;
  await screen.updatePwdByVerifyCode();
  expect(navigation.restart).toHaveBeenCalledWith(TABS);
  expect(await canSignIn(userMobile, 'first one')).toBe(false);
});

// The server stores the first registration, but its reply is lost. The second try carries another
// password, yet `first one` is what the server holds, so the screen has to sign in with that and
// tell the user.
it('signs in with the password that was stored, and says so, if another was typed after a lost reply', async () => {
  const custName = '91234568';
  const { screen, navigation, dialogs, outbox } = await open(RegisterQYVEPage);
  const typeCode = (verifyCode: VerifyCode) =>
    Object.assign(verifyCode, { code: /\d{6}/.exec(outbox.at(-1)!)![0] });
  Object.assign(screen, { userMobile: custName, userPwd: 'first one', userConPwd: 'first one' });
  await screen.getVeriyCode();
  typeCode(screen.verifyCode);
  const repair = await breakServer('unheard', /registerOACompany|updatePwd/);
  await screen.registerCompany();
  repair();
  // Both fields change together, so that the two passwords still match and the second try isn't
  // refused for that.
  screen.userPwd = screen.userConPwd = 'second one';
  await screen.registerCompany();
  expect(navigation.restart).toHaveBeenCalledWith(TABS);
  // The start of the tabs closes all alerts.
  expect(dialogs.alert).toHaveBeenCalledAfter(navigation.restart);
});

it('mails a password that replaces the old one when it is first used', async () => {
  const { screen, dialogs, outbox, store } = await open(ForgetPwdPage);
  store.update(users, { userName: 'mei' }, { email: 'mei@lioncity.sg' });
  const sent = outbox.length;
  Object.assign(screen, { userName: 'mei', userEmail: 'other@lioncity.sg' });
  await screen.sendPwdEmail();
  // An address that isn't the user's gets no mail, so the number of messages stays the same.
  expect(outbox).toHaveLength(sent);

  screen.userEmail = 'mei@lioncity.sg';
  await screen.sendPwdEmail();
  const [[refused], [accepted]] = dialogs.alert.mock.calls;
  // Both answers read the same, so the screen doesn't reveal whether the name and the address
  // belong together.
  expect(refused).toBe(accepted);

  // The order matters: the old password still works until the mailed one, the last word of the
  // message, is first used. After that the old one is refused.
  expect(await canSignIn('mei', 'demo')).toBe(true);
  expect(await canSignIn('mei', outbox.at(-1)!.split(' ').at(-1)!)).toBe(true);
  expect(await canSignIn('mei', 'demo')).toBe(false);
});
