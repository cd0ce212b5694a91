import { Func } from '@app/cms/entity/func';
import { StatusParam } from '@app/core/entity/status-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { Action, Area } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { Criteria } from '../store/store';
import { funcs } from '../store/tables/cms';
import { users } from '../store/tables/crm';

/** The features switched on for the caller's site: all of them, or those among the given codes. */
export function siteGrants(call: Call, codes?: number[]): Func[] {
  return grants(call, [0], codes);
}

/** The features that a user's roles allow. */
export function userGrants(call: Call, user = call.user, codes?: number[]): Func[] {
  const found = call.store.get(users, user);
  const many = (found?.roleList ?? '').split(',').map(Number).filter(Boolean);
  return grants(call, many.length ? many : [found?.roleId || -1], codes);
}

export function grants(call: Call, roleId: number[], codes?: number[]): Func[] {
  return call.store.find(funcs, { roleId, val: codes, statFunc: StatusParam.COMMON_ACTIVE });
}

/** The staff that the criteria describe, as far as their roles allow the right; all for the right 0. */
export function holders(
  call: Call,
  right: number,
  criteria: Criteria<UserInfo> = { stat: StatusParam.COMMON_ACTIVE },
): UserInfo[] {
  const staff = call.store.find(users, criteria, { ordering: 'fullName ASC' });
  return right ? staff.filter(({ userId }) => userGrants(call, userId, [right]).length) : staff;
}

export function may(call: Call, right: number): boolean {
  return siteGrants(call, [right]).length > 0 && userGrants(call, call.user, [right]).length > 0;
}

/** Actions for those who hold one of the given rights. */
export function only(rights: number[], area: Area): Area {
  return Object.fromEntries(
    Object.entries(area).map(([name, action]) => [name, guard(rights, action)]),
  );
}

function guard(rights: number[], action: Action): Action {
  const guarded = (call: Call) =>
    rights.some((right) => may(call, right))
      ? action(call)
      : refuse('You do not have the right to do this');
  return Object.assign(guarded, action);
}
