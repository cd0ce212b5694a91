import { StatusParam } from '@app/core/entity/status-param';
import { UserSession } from '@app/core/entity/user-session';
import { ents, webSites } from '@server/areas/company/tables';
import { anybody, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hashPassword, isPassword } from '@server/channel/password';
import { refuse } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import {
  issueCode,
  isValidCode,
  postedReceiver,
  Purpose,
  redeemCode,
  revokeCode,
} from './verify-codes';

const SHORTEST_PASSWORD = 8;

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

/** Equal user names of two companies are told apart by the company code. */
function userLoginByCompanyFromApp(call: Call): UserSession {
  const code = call.text('user.uownerCode').trim();
  const companies = code
    ? call.store.find(ents, { entCode: code }).map((ent) => ent.entId)
    : undefined;
  const found = call.store
    .find(users, {
      userName: call.text('user.userName').trim(),
      owner: companies,
      stat: StatusParam.COMMON_ACTIVE,
    })
    .filter(({ userId }) => checkPassword(call, userId, call.text('user.password')));
  if (!found.length) refuse('The user name or the password is wrong');
  if (found.length > 1) refuse('Type your company code,then try again.');
  const [{ userId, userName, owner = 0, roleId = 0, lang }] = found;
  const site = call.store.first(webSites, { owner }) ?? refuse('No Data');
  return call.sessions.open({
    lang: lang || call.session.lang,
    owner,
    user: userId,
    userName,
    webSite: site.webSiteId ?? 0,
    webSiteKind: site.kind ?? 0,
    role: roleId,
  });
}

function checkPassword(call: Call, userId: number, password: string): boolean {
  if (isPassword(password, call.store.blob(users, 'secret', userId))) return true;
  if (!isValidCode('mail', String(userId), password)) return false;
  call.store.update(users, userId, { secret: hashPassword(password) });
  revokeCode('mail', String(userId));
  return true;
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
  const receiver = postedReceiver(call, 'verifyCode.custName');
  return sendCode(call, receiver, codeMessage(call, 'company', receiver));
}

function createRegisterOAVerifyCodeForUniqueMobile(call: Call): string {
  const mobile = postedReceiver(call, 'verifyCode.custName');
  const taken = call.store.first(users, { userName: mobile });
  const text = taken
    ? call.say('You already have an account with this number.')
    : codeMessage(call, 'office', mobile);
  return sendCode(call, mobile, text);
}

function createStaffForgetPwdVerifyCodeForMobile(call: Call): string {
  const mobile = postedReceiver(call, 'verifyCode.custName');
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

function updatePwdByVerifyCode(call: Call): string {
  const password = chosenPassword(call, 'user.newPassword');
  return redeemCode(call, 'password', (mobile) => {
    call.store.update(users, accountsOf(mobile), { secret: hashPassword(password) });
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
