import { SystemParam } from '@app/core/entity/system-param';
import { stringToIntArray } from '@app/core/util/data-converter';

interface Addr {
  country?: string;
  countryFullName?: string;
  postalCode?: string;
  // in Singapore
  blockNo?: string;
  stName?: string;
  levl?: string;
  unitNo?: string;
  // elsewhere
  region?: string;
  city?: string;
  line1?: string;
  line2?: string;
}

interface Contact {
  company?: string;
  contact?: string;
  tel?: string;
  email?: string;
}

interface Stmt {
  name?: string;
  labelName?: string;
}

interface Role {
  roleId?: number;
  name?: string;
  purview?: number;
}

// Addresses. A block is plain text with "\n" between its lines.

export function getAddrData(addr: Addr | undefined): string {
  if (addr?.country === undefined) return '';
  const street = join(isSingapore(addr) ? ' ' : '\n', getStreet(addr));
  const country = isChina(addr) ? '' : addr.countryFullName;
  return join('\n', [street, join(' ', [addr.postalCode, country])]);
}

export function getAddrDataInLine(addr: Addr | undefined): string {
  return addr ? join(' ', [...getStreet(addr), addr.postalCode]) : '';
}

/** The short form of a Chinese address, which has no blanks before the postal code. */
export function getCNAddrVal(addr: Addr | undefined): string {
  if (!addr) return '';
  const country = isSingapore(addr) ? addr.countryFullName : '';
  const place = join(',', [join('', getStreet(addr)), country]);
  return join(' ', [place, addr.postalCode]);
}

/** The contact lines above a bill or shipping address. */
export function getTransfAddrData(addr: Contact | undefined): string {
  return join('\n', [addr?.company, addr?.contact, addr?.tel, addr?.email]);
}

function getStreet(addr: Addr): (string | undefined)[] {
  if (addr.country === undefined) return [];
  return isSingapore(addr)
    ? [addr.blockNo, addr.stName, join('-', [addr.levl, addr.unitNo])]
    : [addr.region, addr.city, addr.line1, addr.line2];
}

function isSingapore(addr: Addr): boolean {
  return /^(SG|SINGAPORE)$/i.test(addr.country ?? '');
}

function isChina(addr: Addr): boolean {
  const isNamedChina =
    /^(CN|CHINA)$/i.test(addr.country ?? '') || /^CHINA$/i.test(addr.countryFullName ?? '');
  return isNamedChina && !isSingapore(addr);
}

function join(separator: string, parts: (string | undefined)[]): string {
  return parts.filter(Boolean).join(separator);
}

// Names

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
