import { UserSession } from '@app/core/entity/user-session';
import { StatusParam } from '@app/core/entity/status-param';
import { Area, open } from '../channel/area';
import { Call } from '../channel/call';
import { matches, seal } from '../channel/password';
import { refuse } from '../channel/refusal';
import { ents, users } from '../store/tables/crm';
import { webSites } from '../store/tables/cms';
import { addressIn, issue, proves, redeem, spend } from './verify-codes';

const SHORTEST_PASSWORD = 8;
const CODE_SENT = 'The verify code has been sent';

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
  call.session.lang = lang;
  return 'Update successfully';
}

function createRegisterComVerifyCode(call: Call): string {
  const receiver = addressIn(call, 'verifyCode.custName');
  return sendCode(call, receiver, issue('company', receiver));
}

/** Only the number's owner learns that it has an account. */
function createRegisterOAVerifyCodeForUniqueMobile(call: Call): string {
  const mobile = addressIn(call, 'verifyCode.custName');
  const taken = call.store.first(users, { userName: mobile });
  if (!taken) return sendCode(call, mobile, issue('office', mobile));
  call.send(mobile, call.say('You already have an account with this number.'));
  return CODE_SENT;
}

/** The answer doesn't tell whether the number has an account. */
function createStaffForgetPwdVerifyCodeForMobile(call: Call): string {
  const mobile = addressIn(call, 'verifyCode.custName');
  const known = call.store.first(users, accountsOf(mobile));
  return known ? sendCode(call, mobile, issue('password', mobile)) : CODE_SENT;
}

function updatePwdByVerifyCode(call: Call): string {
  const password = chosenPassword(call, 'user.newPassword');
  return redeem(call, 'password', (mobile) => {
    call.store.update(users, accountsOf(mobile), { secret: seal(password) });
    return 'Update successfully';
  });
}

/** The accounts that the owner of a mobile number signs in to by that number. */
function accountsOf(mobile: string) {
  return { userName: mobile, mobile, stat: StatusParam.COMMON_ACTIVE };
}

function sendCode(call: Call, receiver: string, code: string): string {
  call.send(receiver, call.say('Your verify code is {{code}}', { code }));
  return CODE_SENT;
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
