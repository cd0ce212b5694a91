/*
 * Signs users in and out, sends verify codes and sets a new password for whoever returns a valid
 * one. A sign-in is counted against its user name, then compared with a mailed password and
 * otherwise with the stored hashes; both ways end in `openSession`. Hashing runs through `after`,
 * so what was read before it may have changed when the callback runs. The limit on sign-ins is
 * shared by all requests and is cleared by a password reset.
 */
import { isDeepStrictEqual } from 'node:util';
import { StatusParam } from '@app/core/entity/status-param';
import { UserSession } from '@app/core/entity/user-session';
import {
  UserAccount,
  countSignIn,
  findActiveAccounts,
  isUserNameTaken,
  passwordHashOf,
  siteOf,
  toUserName,
  updateAccount,
} from '@server/areas/company/directory';
import { after, Answer, anybody, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { readLanguage } from '@server/channel/field';
import { hashPassword, isPassword } from '@server/channel/password';
import { refuse } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import { AttemptLimit } from './attempt-limit';
import { chosenPassword } from './passwords';
import {
  countWrongTry,
  isIssued,
  issueCode,
  Purpose,
  redeemCode,
  requestedReceiver,
  revokeCode,
} from './verify-codes';

/** Ten wrong passwords in a quarter of an hour for a user name, whether or not anybody has it. */
const signIns = new AttemptLimit(10, 15);

/** Accounts: signing in and out, and who a user is. */
export const signInActions: Area = {
  ...anybody({
    userLoginByCompanyFromApp,
    createRegisterComVerifyCode,
    createRegisterComVerifyCodeForMobile: createRegisterComVerifyCode,
    createRegisterOAVerifyCodeForUniqueMobile,
    createStaffForgetPwdVerifyCodeForMobile,
    updatePwdByVerifyCode,
  }),
  ...signedIn({
    userLogout,
    getUserSessionData: (call) => call.session,
    changeAdminLang,
  }),
};

/**
 * The limit is keyed by the lower-cased name, so "MEI" and "mei" share ten tries. `openSession`
 * has to build the same key to give an attempt back.
 */
function userLoginByCompanyFromApp(call: Call): Answer {
  const userName = toUserName(call.text('user.userName'));
  const password = call.text('user.password');
  // Counted before the password is checked, so that attempts made at once are limited too.
  signIns.count(userName.toLowerCase());
  // Equal user names of two companies are told apart by the company code.
  const entCode = call.text('user.uownerCode').trim();
  // May be empty, or hold accounts of several companies. Neither is refused here;
  // `signInWithPassword` settles both once the password has been checked.
  const accounts = findActiveAccounts(call.store, userName, entCode);
  // `isIssued` rather than `isValidCode`, because a text that isn't the mailed password may still
  // be the old one, which mustn't cost a try.
  const mailed = accounts.find(({ userId }) => isIssued('mail', String(userId), password));
  return mailed
    ? signInWithMailedPassword(call, mailed, password)
    : signInWithPassword(call, accounts, password);
}

function signInWithPassword(call: Call, accounts: UserAccount[], password: string): Answer {
  // Reads the store anew at each call, so the second call, after the hashing, notices a changed
  // password.
  const secretOf = ({ userId }: UserAccount) => passwordHashOf(call.store, userId);
  // With no account there is still one check, against no hash, so that an unknown name isn't
  // refused sooner than a known one.
  const secrets = accounts.length ? accounts.map(secretOf) : [undefined];
  return after(Promise.all(secrets.map((secret) => isPassword(password, secret))), (matches) => {
    // A password that was changed while it was being checked is no longer right.
    const [account, other] = accounts.filter(
      (one, at) => matches[at] && isDeepStrictEqual(secretOf(one), secrets[at]),
    );
    if (!account) {
      // Now the text was neither the old nor the mailed password, so it counts against each mailed
      // one; the fifth voids it.
      for (const { userId } of accounts) countWrongTry('mail', String(userId));
      refuse('The user name or the password is wrong');
    }
    // Two companies have the same user name with the same password. Matches of false and true open
    // the second account; two of true can't be told apart without the code.
    if (other) refuse('Type your company code,then try again.');
    return openSession(call, account);
  });
}

/** The mailed password takes the place of the old one. */
function signInWithMailedPassword(call: Call, account: UserAccount, password: string): Answer {
  // Done before the hashing starts, so that a request arriving meanwhile can't use the mailed
  // password a second time.
  revokeCode('mail', String(account.userId));
  return after(hashPassword(password), (secret) => {
    updateAccount(call.store, account.userId, { secret });
    return openSession(call, account);
  });
}

function openSession(call: Call, account: UserAccount): UserSession {
  const { userId, userName, fullName, owner, roleId, lang } = account;
  const site = siteOf(call.store, account) ?? refuse('The company was not found');
  // Gives back the attempt, so right passwords don't use up the ten. It precedes the status check,
  // so users of a disabled company don't lose one either.
  signIns.takeBack(userName.toLowerCase());
  if (site.stat !== StatusParam.COMMON_ACTIVE) refuse('The account of your company is disabled');
  countSignIn(call.store, account);
  // The account's own language wins; an empty one leaves the language that the caller had before
  // signing in.
  return call.sessions.open({
    lang: lang || call.session.lang,
    owner,
    user: userId,
    // Screens show it as the name of the signed-in user.
    userName: fullName || userName,
    webSite: site.webSiteId,
    webSiteKind: site.kind,
    role: roleId,
  });
}

function userLogout(call: Call): string {
  call.sessions.close(call.session.accessToken);
  return 'Done';
}

function changeAdminLang(call: Call): string {
  const lang = readLanguage(call.text('newsUserSession.lang'));
  // Stored for later sign-ins, and set on the session below because that one took its language
  // when it was opened.
  call.store.update(users, call.user, { lang });
  call.session.lang = lang;
  return 'Update successfully';
}

function createRegisterComVerifyCode(call: Call): string {
  const receiver = requestedReceiver(call, 'verifyCode.custName');
  return sendCode(call, receiver, codeMessage(call, 'company', receiver));
}

function createRegisterOAVerifyCodeForUniqueMobile(call: Call): string {
  const mobile = requestedReceiver(call, 'verifyCode.custName');
  // A taken number gets a message without a code, and none is issued. Only the holder of the
  // number learns of it, as the answer to the caller doesn't differ.
  const text = isUserNameTaken(call.store, mobile)
    ? call.say('You already have an account with this number.')
    : codeMessage(call, 'office', mobile);
  return sendCode(call, mobile, text);
}

function createStaffForgetPwdVerifyCodeForMobile(call: Call): string {
  const mobile = requestedReceiver(call, 'verifyCode.custName');
  // One account is enough to issue a code, which then counts for all accounts with this number.
  const [known] = accountsOf(call, mobile);
  const text = known
    ? codeMessage(call, 'password', mobile)
    : call.say(
        'To get a new password by text message, your user name and your mobile have to be this number. Your company can change them.',
      );
  return sendCode(call, mobile, text);
}

function codeMessage(call: Call, purpose: Purpose, receiver: string): string {
  // Building the text already issues the code, so an earlier one for the same purpose and receiver
  // stops working here, before anything is sent.
  return call.say('Your verify code is {{code}}', { code: issueCode(purpose, receiver) });
}

/** The answer is the same either way, so that it doesn't reveal whether an account exists. */
function sendCode(call: Call, receiver: string, text: string): string {
  call.send(receiver, text);
  return 'The verify code has been sent';
}

function updatePwdByVerifyCode(call: Call): Answer {
  // Read before the code is checked, so a password that is refused costs no try.
  const password = chosenPassword(call, 'user.newPassword');
  return redeemCode(call, 'password', password, (mobile, secret) => {
    // Looked up after the hashing, so accounts changed meanwhile are seen as they are now.
    // Accounts of several companies with this number all get the new password.
    for (const { userId } of accountsOf(call, mobile)) {
      updateAccount(call.store, userId, { secret });
    }
    // Forgets earlier wrong guesses; otherwise somebody who had used up the ten couldn't sign in
    // with the new password straight away.
    signIns.reset(toUserName(mobile));
    return 'Update successfully';
  });
}

/** The active accounts whose user name is their mobile number. */
function accountsOf(call: Call, mobile: string): UserAccount[] {
  // The stored mobile may be spaced: "+65 9123 4567" agrees with the user name "6591234567". No
  // company code is passed, so several accounts can come back.
  return findActiveAccounts(call.store, mobile).filter(
    (account) => toUserName(account.mobile) === account.userName,
  );
}
