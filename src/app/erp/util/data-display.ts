import { SystemParam } from '@app/core/entity/system-param';
import { Numeric } from '@app/core/entity/code';
import { ServerText, stringToInt, stringToIntArray } from '@app/core/util/data-converter';

interface Addr {
  country?: ServerText;
  countryFullName?: ServerText;
  postalCode?: ServerText;
  // in Singapore
  blockNo?: ServerText;
  stName?: ServerText;
  levl?: ServerText;
  unitNo?: ServerText;
  // elsewhere
  region?: ServerText;
  city?: ServerText;
  line1?: ServerText;
  line2?: ServerText;
}

interface Contact {
  company?: ServerText;
  contact?: ServerText;
  tel?: ServerText;
  email?: ServerText;
}

interface Stmt {
  name?: ServerText;
  labelName?: ServerText;
}

interface Role {
  roleId?: Numeric;
  name?: ServerText;
  purview?: Numeric;
}

// Addresses. A block is plain text with "\n" between its lines.

export function getAddrData(addr: Addr | null | undefined): string {
  if (addr?.country == null) return '';
  const street = join(isSingapore(addr) ? ' ' : '\n', getStreet(addr));
  const country = isChina(addr) ? '' : addr.countryFullName;
  return replaceKeyData(join('\n', [street, join(' ', [addr.postalCode, country])]));
}

export function getAddrDataInLine(addr: Addr | null | undefined): string {
  return addr ? replaceKeyData(join(' ', [...getStreet(addr), addr.postalCode])) : '';
}

/** The short form of a Chinese address, which has no blanks before the postal code. */
export function getCNAddrVal(addr: Addr | null | undefined): string {
  if (!addr) return '';
  const country = isSingapore(addr) ? addr.countryFullName : '';
  const place = join(',', [join('', getStreet(addr)), country]);
  return replaceKeyData(join(' ', [place, addr.postalCode]));
}

/** The block of people and numbers above the address of a bill or a delivery. */
export function getTransfAddrData(addr: Contact | null | undefined): string {
  return replaceKeyData(join('\n', [addr?.company, addr?.contact, addr?.tel, addr?.email]));
}

function getStreet(addr: Addr): ServerText[] {
  if (addr.country == null) return [];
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

function join(separator: string, parts: ServerText[]): string {
  return parts.filter(Boolean).join(separator);
}

// Names

/** Restores the "&" and "'" that the server sends escaped, with or without the semicolon. */
export function replaceKeyData<T extends ServerText>(text: T): T | string {
  return (
    text?.replace(/&amp;|&#38;?(#38;?)?|&#39;?/g, (escaped) =>
      escaped.startsWith('&#39') ? "'" : '&',
    ) ?? text
  );
}

/** The same for all texts of a record, before a form shows them. */
export function replaceRecordData<R extends object>(record: R): R {
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'string') Object.assign(record, { [name]: replaceKeyData(value) });
  }
  return record;
}

export function getStmtName(stmt: Stmt): ServerText {
  return replaceKeyData(stmt.name);
}

export function getStmtNameByLabel(stmt: Stmt): ServerText {
  return stmt.labelName || replaceKeyData(stmt.name);
}

/** The names of the roles in a list of ids such as "3,1". The role that all users have goes unsaid. */
export function getRoleListName(roleIds: ServerText, roles: Role[] | null | undefined): string {
  const named = (roles ?? []).filter(
    (role) => stringToInt(role.purview) !== SystemParam.USER_R_P_BASE_USER,
  );
  return stringToIntArray(roleIds)
    .flatMap((id) => named.filter((role) => stringToInt(role.roleId) === id))
    .map((role) => role.name)
    .join(',');
}

/** A random whole number below the current time in milliseconds, to keep file names apart. */
export function getRandom(): string {
  const [bits] = crypto.getRandomValues(new BigUint64Array(1));
  const fraction = Number(bits >> 11n) / 2 ** 53;
  return String(Math.floor(fraction * Date.now()));
}
