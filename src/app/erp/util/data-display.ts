import { SystemParam } from '@app/core/entity/system-param';
import { stringToIntArray } from '@app/core/util/data-converter';

interface Stmt {
  name?: string;
  labelName?: string;
}

interface Role {
  roleId?: number;
  name?: string;
  purview?: number;
}

export function getStmtName(stmt: Stmt): string | undefined {
  return stmt.name;
}

export function getStmtNameByLabel(stmt: Stmt): string | undefined {
  return stmt.labelName || getStmtName(stmt);
}

/** The names of the roles in a list of ids such as "3,1", without the basic role of all users. */
export function getRoleListName(roleIds: string | undefined, roles: Role[] | undefined): string {
  const ownRoles = (roles ?? []).filter((role) => role.purview !== SystemParam.USER_R_P_BASE_USER);
  return stringToIntArray(roleIds)
    .flatMap((id) => ownRoles.filter((role) => role.roleId === id))
    .map((role) => role.name)
    .join(',');
}

/** A random whole number below the current time in milliseconds, to keep file names apart. */
export function getRandom(): string {
  const [bits] = crypto.getRandomValues(new BigUint64Array(1));
  const fraction = Number(bits >> 11n) / 2 ** 53;
  return String(Math.floor(fraction * Date.now()));
}
