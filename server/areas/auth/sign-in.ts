import { isDeepStrictEqual } from 'node:util';
import { StatusParam } from '@app/core/entity/status-param';
import { UserSession } from '@app/core/entity/user-session';
import { ents, webSites } from '@server/areas/company/tables';
import { after, Answer, anybody, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hashPassword, isPassword } from '@server/channel/password';
import { refuse } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import { AttemptLimit } from './attempt-limit';
import {
  issueCode,
  isValidCode,
  requestedReceiver,
  Purpose,
  redeemCode,
  revokeCode,
} from './verify-codes';

const SHORTEST_PASSWORD = 8;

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

type Account = ReturnType<typeof findAccounts>[number];

function userLoginByCompanyFromApp(call: Call): Answer {
  const userName = call.text('user.userName').trim();
  const password = call.text('user.password');
  // Counted before the password is checked, so that attempts made at once are limited too.
  signIns.count(userName.toLowerCase());
  const accounts = findAccounts(call, userName);
  const mailed = accounts.find(({ userId }) => isValidCode('mail', String(userId), password));
  return mailed
    ? signInWithMailedPassword(call, mailed, password)
    : signInWithPassword(call, accounts, password);
}

/** Equal user names of two companies are told apart by the company code. */
function findAccounts(call: Call, userName: string) {
  const code = call.text('user.uownerCode').trim();
  const companies = code
    ? call.store.find(ents, { entCode: code }).map((ent) => ent.entId)
    : undefined;
  return call.store.find(users, { userName, owner: companies, stat: StatusParam.COMMON_ACTIVE });
}

function signInWithPassword(call: Call, accounts: Account[], password: string): Answer {
  const secretOf = ({ userId }: Account) => call.store.blob(users, 'secret', userId);
  const secrets = accounts.map(secretOf);
  return after(Promise.all(secrets.map((secret) => isPassword(password, secret))), (matches) => {
    // A password that was changed while it was being checked is no longer right.
    const [account, other] = accounts.filter(
      (one, at) => matches[at] && isDeepStrictEqual(secretOf(one), secrets[at]),
    );
    if (!account) refuse('The user name or the password is wrong');
    if (other) refuse('Type your company code,then try again.');
    return openSession(call, account);
  });
}

/** The mailed password takes the place of the old one. */
function signInWithMailedPassword(call: Call, account: Account, password: string): Answer {
  revokeCode('mail', String(account.userId));
  return after(hashPassword(password), (secret) => {
    call.store.update(users, account.userId, { secret });
    return openSession(call, account);
  });
}

function openSession(call: Call, account: Account): UserSession {
  const { userId, userName, owner, roleId, lang } = account;
  const site = call.store.first(webSites, { owner }) ?? refuse('No Data');
  signIns.takeBack(userName.toLowerCase());
  return call.sessions.open({
    lang: lang || call.session.lang,
    owner,
    user: userId,
    userName,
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
  const lang = call.text('newsUserSession.lang');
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
  const taken = call.store.first(users, { userName: mobile });
  const text = taken
    ? call.say('You already have an account with this number.')
    : codeMessage(call, 'office', mobile);
  return sendCode(call, mobile, text);
}

function createStaffForgetPwdVerifyCodeForMobile(call: Call): string {
  const mobile = requestedReceiver(call, 'verifyCode.custName');
  const known = call.store.first(users, accountsOf(mobile));
  return sendCode(call, mobile, known && codeMessage(call, 'password', mobile));
}

function codeMessage(call: Call, purpose: Purpose, receiver: string): string {
  return call.say('Your verify code is {{code}}', { code: issueCode(purpose, receiver) });
}

/** The answer is the same either way, so that it doesn't reveal whether an account exists. */
function sendCode(call: Call, receiver: string, text?: string): string {
  if (text) call.send(receiver, text);
  return 'The verify code has been sent';
}

function updatePwdByVerifyCode(call: Call): Answer {
  const password = chosenPassword(call, 'user.newPassword');
  return redeemCode(call, 'password', password, (mobile, secret) => {
    call.store.update(users, accountsOf(mobile), { secret });
    signIns.reset(mobile);
    return 'Update successfully';
  });
}

/** Criteria for the active accounts whose user name is their mobile number. */
function accountsOf(mobile: string) {
  return { userName: mobile, mobile, stat: StatusParam.COMMON_ACTIVE };
}

/** A new password from the form, typed twice. */
export function chosenPassword(call: Call, name: string): string {
  const password = call.text(name);
  if (password.length < SHORTEST_PASSWORD) {
    refuse('The password needs at least {{count}} characters', { count: SHORTEST_PASSWORD });
  }
  if (password !== call.text('user.confirmPassword')) refuse('The two passwords are not the same');
  return password;
}
