import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Addr } from './addr';

/** A block is plain text with "\n" between its lines. */
export function getAddrData(addr: Partial<Addr> | undefined): string {
  if (addr?.country === undefined) return '';
  const street = join(isSingapore(addr) ? ' ' : '\n', getStreet(addr));
  const country = isChina(addr) ? '' : addr.countryFullName;
  return join('\n', [street, join(' ', [addr.postalCode, country])]);
}

export function getAddrDataInLine(addr: Partial<Addr> | undefined): string {
  return addr ? join(' ', [...getStreet(addr), addr.postalCode]) : '';
}

/**
 * One line as it is written in the address's own country, whoever reads the paper. Chinese
 * characters begin with the province, Latin letters with the street.
 */
export function getAddrOnPaper(addr: Partial<Addr> | undefined): string {
  const written = getAddrDataInLine(addr);
  if (!addr?.country || isSingapore(addr) || /\p{Script=Han}/u.test(written)) return written;
  const [region, city, ...street] = getStreet(addr);
  return join(' ', [join(', ', [...street, city, region]), addr.postalCode]);
}

/** The short form of a Chinese address, which has no blanks before the postal code. */
export function getCNAddrVal(addr: Partial<Addr> | undefined): string {
  if (!addr) return '';
  const country = isSingapore(addr) ? addr.countryFullName : '';
  const place = join(',', [join('', getStreet(addr)), country]);
  return join(' ', [place, addr.postalCode]);
}

/** The contact lines above a bill or shipping address. */
export function getTransfAddrData(addr: Partial<TransfAddr> | undefined): string {
  return join('\n', [addr?.company, addr?.contact, addr?.tel, addr?.email]);
}

function getStreet(addr: Partial<Addr>): (string | undefined)[] {
  if (addr.country === undefined) return [];
  if (isSingapore(addr)) return [addr.blockNo, addr.stName, join('-', [addr.levl, addr.unitNo])];
  // A city such as Shanghai is its own region.
  const city = addr.city === addr.region ? '' : addr.city;
  return [addr.region, city, addr.line1, addr.line2];
}

function isSingapore(addr: Partial<Addr>): boolean {
  return /^(SG|SINGAPORE)$/i.test(addr.country ?? '');
}

export function isChina(addr: Partial<Addr>): boolean {
  const isNamedChina =
    /^(CN|CHINA)$/i.test(addr.country ?? '') || /^CHINA$/i.test(addr.countryFullName ?? '');
  return isNamedChina && !isSingapore(addr);
}

function join(separator: string, parts: (string | undefined)[]): string {
  return parts.filter(Boolean).join(separator);
}
