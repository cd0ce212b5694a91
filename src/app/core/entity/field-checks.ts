import { latestToday } from './today';

/** One address, without control characters or what separates the addresses of a list. */
export const MAIL_ADDRESS = /^(?!.*[\p{C},;<>])[^\s@]+@[^\s@]+\.[^\s@]+$/u;

/** A number in any notation, or several, perhaps with extensions: "+65 6555 0101 ext. 12". */
const PHONE_NUMBER = /^(?=.*\d)[\d+()/.,;、\p{Pd}\p{Zs}\p{Cf}]{3,}(?:\D{1,12}\d+)*$/u;

const checks = {
  email: (text: string) => MAIL_ADDRESS.test(text) || 'Please type a valid email address',
  tel: (text: string) => PHONE_NUMBER.test(halfWidth(text)) || 'Please type a valid phone number',
  pastDay: (day: string) =>
    day.slice(0, 10) <= latestToday() || 'The date can not be in the future',
};

/** What a phone dials for the text of such a field: its first number, without the extension. */
export function numberToDial(text: string): string {
  const [number = ''] = /\+?\d(?:[\d().\p{Pd}\p{Zs}\p{Cf}]|\/(?=\d))*/u.exec(halfWidth(text)) ?? [];
  // In "+65 (0)6555 0101" the 0 is for callers from the same country.
  return number.replace(/^(\+.*?)\(0\)/, '$1').replace(/[^+\d]/g, '');
}

/** Chinese keyboards type digits and brackets of double width. */
function halfWidth(text: string): string {
  return text.normalize('NFKC');
}

/** What a text field can be asked to hold. A `pastDay` has come, such as a birthday. */
export type CheckedType = keyof typeof checks;

export function isChecked(type: unknown): type is CheckedType {
  return typeof type === 'string' && type in checks;
}

/** Why a field of a type can't hold this, for the user; nothing if it can, or if it is empty. */
export function problemOf(type: unknown, text?: string | null): string | undefined {
  const typed = text?.trim();
  if (!typed || !isChecked(type)) return undefined;
  const result = checks[type](typed);
  return result === true ? undefined : result;
}
