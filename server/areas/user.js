/*
 * Signs users in and out, returns the session and changes its language. Sign-in is wrapped in
 * `open`, unlike the other actions, which work on the session it leads to. It looks for active
 * accounts by user name, keeps those whose password matches, and opens a session only if exactly
 * one is left.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { open } from '../channel/area';
import { matches } from '../channel/password';
import { refuse } from '../channel/refusal';
import { ents, users } from '../store/tables/crm';
import { webSites } from '../store/tables/cms';
/** Accounts: signing in and out, and who a user is. */
export const user = {
  userLoginByCompanyFromApp: open(userLoginByCompanyFromApp),
  userLogout,
  getUserSessionData: (call) => call.session,
  changeAdminLang,
};
/** Equal user names of two companies are told apart by the company code. */
function userLoginByCompanyFromApp(call) {
  // Without a code `companies` stays undefined, so accounts of several companies can be found.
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
    .filter(({ userId }) =>
      matches(call.text('user.password'), call.store.blob(users, 'secret', userId)),
    );
  if (!found.length) refuse('The user name or the password is wrong');
  // This counts accounts after the password check, so namesakes with different passwords need no
  // company code.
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
function userLogout(call) {
  call.sessions.close(call.session.accessToken);
  return 'Done';
}
function changeAdminLang(call) {
  const lang = call.text('newsUserSession.lang');
  call.store.update(users, call.user, { lang });
  // The stored language serves later sign-ins, and this line changes the session already open.
  call.session.lang = lang;
  return 'Update successfully';
}
