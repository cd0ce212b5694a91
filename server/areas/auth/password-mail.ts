import { findActiveAccounts, MOBILE_NUMBER, toUserName } from '@server/areas/company/directory';
import { anybody, Area } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { randomPassword } from './passwords';
import { issueCode, requestedReceiver } from './verify-codes';

export const passwordMailActions: Area = anybody({
  sendComUserForgetPwd,
});

/**
 * Sends a password that takes the old one's place when it is first used, so that nobody can be
 * locked out by a stranger. The answer doesn't tell whether there is such an account.
 */
function sendComUserForgetPwd(call: Call): string {
  const userName = call.text('user.userName').trim();
  const receivers = MOBILE_NUMBER.test(userName) ? [requestedReceiver(call, 'user.userName')] : [];
  // Who registered by mobile number may have no mail address.
  if (!receivers.length || call.text('user.email').trim()) {
    receivers.unshift(requestedReceiver(call, 'user.email'));
  }
  for (const { userId, email, mobile } of findActiveAccounts(call.store, userName)) {
    const own = [email.toLowerCase(), toUserName(mobile)];
    const receiver = receivers.find((one) => own.includes(toUserName(one)));
    if (!receiver) continue;
    const password = issueCode('mail', String(userId), randomPassword());
    const text = 'Sign in within 24 hours with your new password: {{password}}';
    call.send(receiver, call.say(text, { password }));
  }
  return 'If the user name and the email belong together, a new password is on its way to you.';
}
