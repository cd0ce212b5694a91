import { StatusParam } from '@app/core/entity/status-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { Criteria } from '@server/store/store';
import { Row } from '@server/store/table';
import { Call } from './call';
import { refuse } from './refusal';
import { funcs, users } from './tables';

type Grant = Row<typeof funcs>;

/** The features switched on for the caller's site: all of them, or those among the given codes. */
export function siteGrants(call: Call, codes?: number[]): Grant[] {
  return grants(call, [0], codes);
}

/** Whether the caller's site has any of the features, whatever the caller's roles. */
export function siteHas(call: Call, ...features: number[]): boolean {
  return siteGrants(call, features).length > 0;
}

/** The features that a user's roles allow. */
export function userGrants(call: Call, user = call.user, codes?: number[]): Grant[] {
  const account = call.store.get(users, user);
  const roleIds = (account?.roleList ?? '').split(',').map(Number).filter(Boolean);
  return grants(call, roleIds.length ? roleIds : [account?.roleId || -1], codes);
}

/** The features granted to any of these roles; the role 0 stands for the whole site. */
export function grants(call: Call, roleId: number[], codes?: number[]): Grant[] {
  const criteria = { roleId, val: codes, statFunc: StatusParam.COMMON_ACTIVE };
  // In the order of the index. For the order of the ids, SQLite would read all the company's rows.
  return call.store.find(funcs, criteria, { ordering: 'val' });
}

/** The matching users whose roles grant the right. The right 0 selects all of them. */
export function rightHolders(
  call: Call,
  right: number,
  criteria: Criteria<UserInfo> = { stat: StatusParam.COMMON_ACTIVE },
): UserInfo[] {
  const staff = call.store.find(users, criteria, { ordering: 'fullName ASC' });
  return right ? staff.filter(({ userId }) => userGrants(call, userId, [right]).length) : staff;
}

/** Whether the caller holds any of the rights: the site has it, and one of their roles grants it. */
export function hasRight(call: Call, ...rights: number[]): boolean {
  const onSite = siteGrants(call, rights).map(({ val }) => val);
  return userGrants(call, call.user, onSite).length > 0;
}

/** Refuses a caller who holds none of the rights. */
export function checkRight(call: Call, ...rights: number[]): void {
  if (!hasRight(call, ...rights)) refuse('You do not have the right to do this');
}

/** The ids of the active users whose roles grant the right. */
export function holderIds(call: Call, right: number): number[] {
  return rightHolders(call, right).map(({ userId }) => userId);
}
