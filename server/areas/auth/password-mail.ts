import { findActiveAccounts } from '@server/areas/company/directory';
import { anybody, Area } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { randomPassword } from './passwords';
import { issueCode, requestedReceiver } from './verify-codes';

export const passwordMailActions: Area = anybody({
  sendComUserForgetPwd,
});

/**
 * Mails a password that takes the old one's place when it is first used, so that nobody can be
 * locked out by a stranger. The answer doesn't tell whether there is such an account.
 */
function sendComUserForgetPwd(call: Call): string {
  const address = requestedReceiver(call, 'user.email');
  const userName = call.text('user.userName').trim();
  for (const { userId } of findActiveAccounts(call.store, { userName, email: address })) {
    const password = issueCode('mail', String(userId), randomPassword());
    call.send(address, call.say('Your new password is {{password}}', { password }));
  }
  return 'If the user name and the email belong together, a new password is on its way to you.';
}
