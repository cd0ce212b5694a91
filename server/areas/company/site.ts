/*
 * Answers what the signed-in user's company is and may do: its site, its trading profile, its
 * roles, and the rights of the site, of a role or of a user. The lists "ByVal" narrow the rights
 * to the posted feature numbers.
 */
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound } from '@server/channel/refusal';
import { grants, siteGrants, userGrants } from '@server/channel/rights';
import { byId, list } from '@server/channel/standard-actions';
import { roles, transProfiles, webSites } from './tables';

/** The company's site, rights and roles. */
export const siteActions: Area = signedIn({
  getWebSiteFuncList: (call) => ({ Func: siteGrants(call) }),
  getWebSiteFuncListByValList: (call) => ({ Func: siteGrants(call, call.ids('funcValList')) }),
  getWebSiteRoleFuncList: (call) => ({ Func: grants(call, [postedRole(call)]) }),
  getRoleFuncListByValList: (call) => ({
    Func: grants(call, [postedRole(call)], call.ids('funcValList')),
  }),
  getUserFuncListByValList: (call) => ({
    Func: userGrants(call, call.number('func.userId'), call.ids('funcValList')),
  }),
  getEntRoleList: list(roles),
  getTransProfileByOwner,
  getWebSiteById: byId(webSites),
});

/** A user without a role posts 0, under which the features of the site are stored. */
function postedRole(call: Call): number {
  // With 0 passed on, a user without a role would be shown the features of the whole site as
  // rights; -1 stands for no role.
  return call.number('func.roleId') || -1;
}

function getTransProfileByOwner(call: Call) {
  return call.store.first(transProfiles, {}) ?? notFound(transProfiles);
}
