import { StatusParam } from '@app/core/entity/status-param';
import { refuse } from '../channel/refusal';
import { funcs } from '../store/tables/cms';
import { users } from '../store/tables/crm';
/** The features switched on for the caller's site: all of them, or those among the given codes. */
export function siteGrants(call, codes) {
  return grants(call, [0], codes);
}
/** The features that a user's roles allow. */
export function userGrants(call, user = call.user, codes) {
  const found = call.store.get(users, user);
  const many = (found?.roleList ?? '').split(',').map(Number).filter(Boolean);
  return grants(call, many.length ? many : [found?.roleId || -1], codes);
}
export function grants(call, roleId, codes) {
  return call.store.find(funcs, { roleId, val: codes, statFunc: StatusParam.COMMON_ACTIVE });
}
export function may(call, right) {
  return siteGrants(call, [right]).length > 0 && userGrants(call, call.user, [right]).length > 0;
}
/** Actions for those who hold one of the given rights. */
export function only(rights, area) {
  return Object.fromEntries(
    Object.entries(area).map(([name, action]) => [name, guard(rights, action)]),
  );
}
function guard(rights, action) {
  const guarded = (call) =>
    rights.some((right) => may(call, right))
      ? action(call)
      : refuse('You do not have the right to do this');
  return Object.assign(guarded, action);
}
