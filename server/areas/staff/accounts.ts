import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { chosenPassword } from '@server/areas/auth/passwords';
import { UserAccount, isUserNameTaken, toUserName } from '@server/areas/company/directory';
import { roles } from '@server/areas/company/tables';
import { after, Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { readIds } from '@server/channel/field';
import { hashPassword } from '@server/channel/password';
import { notFound, refuse } from '@server/channel/refusal';
import { hasRight, rightHolders, siteHas } from '@server/channel/rights';
import { checkSelected, listedIds, postedRow } from '@server/channel/rows';
import { disable, enable, remove } from '@server/channel/standard-actions';
import { users } from '@server/channel/tables';
import { fullNameOf } from '@server/channel/users';
import { addWaitingTodos } from '@server/documents/announce';
import { reassignSteps } from '@server/documents/approval';
import { NOT_DELETED } from '@server/store/codes';
import { Except } from '@server/store/store';
import { findStaff, nameOnly } from './lists';

const { APP_ROLE_MULT, FUNDAUDIT, FUNDEDIT, HRMMGT, STAFFEDIT } = FuncParam;
const { COMMON_ACTIVE, COMMON_DELETE } = StatusParam;

/** The staff list, and whether its members can sign in. */
export const staffListActions: Area = {
  ...requireRight([HRMMGT, STAFFEDIT], { getHRUserList }),
  ...requireRight([STAFFEDIT], {
    enableUserList,
    disableUserList,
    deleteUserListByStat: remove(users),
  }),
};

/** A staff member's account, roles and personal details. */
export const accountActions: Area = {
  ...signedIn({ getStaffByAttr }),
  ...requireRight([STAFFEDIT], { createStaff, updateStaff }),
};

function getHRUserList(call: Call) {
  return {
    UserInfo: findStaff(call).map((staff) => ({
      ...nameOnly(staff),
      ...rolesOf(call, staff),
      custCode: staff.custCode,
    })),
  };
}

/** Documents name colleagues by id, so every user gets the name. Funds depend on the details. */
function getStaffByAttr(call: Call) {
  const staff = postedRow(call, users);
  const seesDetails =
    staff.userId === call.user || hasRight(call, HRMMGT, STAFFEDIT, FUNDEDIT, FUNDAUDIT);
  return seesDetails ? { ...staff, ...rolesOf(call, staff) } : nameOnly(staff);
}

function createStaff(call: Call): Answer {
  const { store, owner, session } = call;
  const staff = postedStaff(call, new UserInfo());
  return after(hashPassword(chosenPassword(call, 'user.password')), (secret) => {
    requireFreeNames(call, staff, 0);
    const account = { ...staff, owner, secret, lang: session.lang, stat: COMMON_ACTIVE };
    addWaitingTodos(call, [store.insert(users, account).userId]);
    return 'Save successfully';
  });
}

function updateStaff(call: Call): string {
  const stored = call.store.get(users, call.id(users));
  if (!stored || stored.stat === COMMON_DELETE) notFound(users);
  const staff = postedStaff(call, { ...stored, ...rolesOf(call, stored) });
  requireFreeNames(call, staff, stored.userId);
  call.store.update(users, stored.userId, staff);
  afterLossOfRights(call, [stored.userId]);
  const hasNewRole = staff.roleId !== stored.roleId || staff.roleList !== stored.roleList;
  if (hasNewRole) addWaitingTodos(call, [stored.userId]);
  return 'Update successfully';
}

function enableUserList(call: Call): Answer {
  const answer = enable(users)(call);
  addWaitingTodos(call, listedIds(call, users));
  return answer;
}

function disableUserList(call: Call): Answer {
  const answer = disable(users)(call);
  afterLossOfRights(call, listedIds(call, users));
  return answer;
}

/** Somebody has to be left who can edit the staff, and no approval may wait for these users in vain. */
function afterLossOfRights(call: Call, userIds: number[]): void {
  if (!rightHolders(call, STAFFEDIT).length) refuse('The company needs at least one administrator');
  for (const userId of userIds) reassignSteps(call, userId);
}

/** The posted fields, checked together with the known ones that the form leaves out. */
function postedStaff(call: Call, known: UserInfo) {
  const form = call.record(users);
  const staff = { ...known, ...form };
  const custCode = staff.custCode.trim() || refuse('Please enter the code');
  const userName = toUserName(staff.userName) || refuse('Please enter the user name');
  const firstName = staff.firstName.trim() || refuse('Please enter the first name');
  const lastName = staff.lastName.trim() || refuse('Please enter the last name');
  const mobile = staff.mobile.trim() || refuse('Please enter the mobile number');
  const names = { userName, firstName, lastName, fullName: fullNameOf(firstName, lastName) };
  return { ...form, ...names, ...chosenRoles(call, staff, known), custCode, mobile };
}

/**
 * The list counts on a site where users may hold several roles, and the single id on any other. An app
 * that doesn't know yet that they may sends only the id, and while that is unchanged, so is the list.
 */
function chosenRoles(call: Call, { roleId, roleList }: UserInfo, known: UserInfo) {
  const isSeveral = siteHas(call, APP_ROLE_MULT);
  const list = roleList || (roleId === known.roleId ? known.roleList : '');
  const ids = readIds((isSeveral && list) || String(roleId ?? ''));
  checkSelected(call.store, roles, ids);
  return { roleId: ids.at(0) ?? 0, roleList: isSeveral ? roleListOf(ids) : '' };
}

/** A user's roles as both kinds of site show them. */
function rolesOf({ store }: Call, { roleId, roleList }: UserAccount) {
  const ids = readIds(roleList || String(roleId));
  const roleName = ids.map((id) => store.get(roles, id)?.name).join();
  return { roleId, roleName, roleList: roleListOf(ids) };
}

function roleListOf(ids: number[]): string {
  return ids.map((id) => `${id},`).join('');
}

function requireFreeNames(
  { store }: Call,
  { userName, custCode }: Pick<UserInfo, 'userName' | 'custCode'>,
  userId: number,
): void {
  if (isUserNameTaken(store, userName, userId)) refuse('This user name is already taken');
  const others = { userId: new Except(userId), stat: NOT_DELETED };
  if (store.count(users, { ...others, custCode })) refuse('This code is already taken');
}
