/*
 * Handles accounts: signing in and out, the session's language, and the verify codes for
 * registering and for a forgotten password. A code is issued for a purpose and a receiver, sent to
 * that receiver, and later redeemed for the same purpose. Sign-in takes the stored password or a
 * code issued under `mail` for the user's id, which then becomes the password. Passwords are
 * sealed before they are stored.
 */
import { UserSession } from '@app/core/entity/user-session';
import { StatusParam } from '@app/core/entity/status-param';
import { Area, open } from '../channel/area';
import { Call } from '../channel/call';
import { matches, seal } from '../channel/password';
import { refuse } from '../channel/refusal';
import { ents, users } from '../store/tables/crm';
import { webSites } from '../store/tables/cms';
import { addressIn, issue, proves, Purpose, redeem, spend } from './verify-codes';

const SHORTEST_PASSWORD = 8;

/** Accounts: signing in and out, and who a user is. */
export const user: Area = {
  userLoginByCompanyFromApp: open(userLoginByCompanyFromApp),
  userLogout,
  getUserSessionData: (call) => call.session,
  changeAdminLang,
  createRegisterComVerifyCode: open(createRegisterComVerifyCode),
  createRegisterComVerifyCodeForMobile: open(createRegisterComVerifyCode),
  createRegisterOAVerifyCodeForUniqueMobile: open(createRegisterOAVerifyCodeForUniqueMobile),
  createStaffForgetPwdVerifyCodeForMobile: open(createStaffForgetPwdVerifyCodeForMobile),
  updatePwdByVerifyCode: open(updatePwdByVerifyCode),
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
    .filter(({ userId }) => accepts(call, userId, call.text('user.password')));
  // `refuse` has to end the call in both checks, because the lines below rely on exactly one
  // account.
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

/**
 * Tries the stored password first and the mailed code second. A code that fits is sealed as the
 * account's password and then spent, so the next sign-in with the same text passes the first
 * check. The `mail` codes are kept by user id, so one user's code does not open another's account.
 */
function accepts(call: Call, userId: number, password: string): boolean {
  if (matches(password, call.store.blob(users, 'secret', userId))) return true;
  if (!proves('mail', String(userId), password)) return false;
  call.store.update(users, userId, { secret: seal(password) });
  spend('mail', String(userId));
  return true;
}

function userLogout(call: Call): string {
  call.sessions.close(call.session.accessToken);
  return 'Done';
}

function changeAdminLang(call: Call): string {
  const lang = call.text('newsUserSession.lang');
  call.store.update(users, call.user, { lang });
  // The row keeps the choice for the next sign-in, and the session needs it now.
  call.session.lang = lang;
  return 'Update successfully';
}

function createRegisterComVerifyCode(call: Call): string {
  const receiver = addressIn(call, 'verifyCode.custName');
  return tell(call, receiver, codeFor(call, 'company', receiver));
}

function createRegisterOAVerifyCodeForUniqueMobile(call: Call): string {
  const mobile = addressIn(call, 'verifyCode.custName');
  const taken = call.store.first(users, { userName: mobile });
  // A number already in use gets a message instead of a code. Only the phone learns this, as the
  // caller's answer is the same either way.
  const text = taken
    ? call.say('You already have an account with this number.')
    : codeFor(call, 'office', mobile);
  return tell(call, mobile, text);
}

function createStaffForgetPwdVerifyCodeForMobile(call: Call): string {
  const mobile = addressIn(call, 'verifyCode.custName');
  const known = call.store.first(users, accountsOf(mobile));
  // For an unknown number `known` is undefined, so no code is issued and `tell` sends nothing.
  return tell(call, mobile, known && codeFor(call, 'password', mobile));
}

function codeFor(call: Call, purpose: Purpose, receiver: string): string {
  return call.say('Your verify code is {{code}}', { code: issue(purpose, receiver) });
}

/** Answers always the same: whether there is an account is only for its owner to know. */
function tell(call: Call, receiver: string, text?: string): string {
  if (text) call.send(receiver, text);
  return 'The verify code has been sent';
}

function updatePwdByVerifyCode(call: Call): string {
  // The new password is checked before the code is redeemed, so a short or mistyped one is refused
  // without touching the code.
  const password = chosenPassword(call, 'user.newPassword');
  return redeem(call, 'password', (mobile) => {
    // The mobile comes from the redeemed code and not from the form, so only accounts of the
    // number that received the code are changed.
    call.store.update(users, accountsOf(mobile), { secret: seal(password) });
    return 'Update successfully';
  });
}

/** The accounts that the owner of a mobile number signs in to by that number. */
function accountsOf(mobile: string) {
  // User name and mobile must both equal the number. An account that merely lists it as its
  // mobile, under another user name, is not matched.
  return { userName: mobile, mobile, stat: StatusParam.COMMON_ACTIVE };
}

/** A new password from the form, typed twice. */
export function chosenPassword(call: Call, name: string): string {
  const password = call.text(name);
  // Seven characters are refused and eight pass. Length is checked before the repeat, so a short
  // password typed differently twice is reported as short.
  if (password.length < SHORTEST_PASSWORD) {
    refuse('The password needs at least {{count}} characters', { count: SHORTEST_PASSWORD });
  }
  if (password !== call.text('user.confirmPassword')) refuse('The two passwords are not the same');
  return password;
}
