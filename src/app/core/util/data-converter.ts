import {
  addMonths,
  endOfMonth,
  endOfQuarter,
  endOfYear,
  format,
  isValid,
  parseISO,
  startOfMonth,
  startOfQuarter,
  startOfYear,
  subDays,
  subMonths,
  subQuarters,
  subYears,
} from 'date-fns';
import { cents } from '../entity/money';
import { SystemParam } from '../entity/system-param';

/** A text field of a record, which may be absent. */
type ServerText = string | undefined;

/** A number, or the text of one as a user types it. */
type Numeric = number | string | null | undefined;

/** The first and the last day, both "YYYY-MM-DD" and both part of the period. */
export type Period = [start: string, end: string];

// Periods

export function getThisMonStartEndDate(): Period {
  const today = new Date();
  return period(startOfMonth(today), today);
}

export function getThisQuarterStartEndDate(): Period {
  const today = new Date();
  return period(startOfQuarter(today), today);
}

export function getThisYearStartEndDate(): Period {
  const today = new Date();
  return period(startOfYear(today), today);
}

export function getLastMonStartEndDate(): Period {
  const day = subMonths(new Date(), 1);
  return period(startOfMonth(day), endOfMonth(day));
}

export function getLastQuarterStartEndDate(): Period {
  const day = subQuarters(new Date(), 1);
  return period(startOfQuarter(day), endOfQuarter(day));
}

export function getLastYearStartEndDate(): Period {
  const day = subYears(new Date(), 1);
  return period(startOfYear(day), endOfYear(day));
}

function period(start: Date, end: Date): Period {
  return [formatDate(start), formatDate(end)];
}

// Days and times: the server writes "YYYY-MM-DD", or "YYYY-MM-DD HH:mm" with or without seconds

/** Writes a date with a pattern such as "YYYY-MM-DD HH:mm". */
function formatDate(date: Date, pattern = 'YYYY-MM-DD'): string {
  return format(
    date,
    pattern.replace(/[YD]/g, (letter) => letter.toLowerCase()),
  );
}

export function getCurrDate(pattern?: string): string {
  return formatDate(new Date(), pattern);
}

export function getCurrYear(): number {
  return new Date().getFullYear();
}

/** The day that lies so many days before the given one, or after it when `days` is negative. */
export function getStringDateOffDays(date: ServerText, days: number, pattern?: string): string {
  const day = subDays(parseISO(date ?? ''), days);
  return isValid(day) ? formatDate(day, pattern) : '';
}

/** The last month of a period of `months` months that starts with `month` ("YYYY-MM"). */
export function getMonthOffMonth(month: ServerText, months: number): string {
  const last = addMonths(parseISO(month ?? ''), months - 1);
  return isValid(last) ? formatDate(last, 'YYYY-MM') : '';
}

/** "YYYY-MM" of a date-time; a day without a time has none. */
export function getMonthFromDB(dateTime: ServerText): string {
  return /^([^ ]*)-[^ ]* /.exec(dateTime ?? '')?.[1] ?? '';
}

/** "YYYY-MM-01" of a month "YYYY-MM". An empty month stays empty. */
export function getFirstDayOfMonth(month: ServerText): string {
  return month ? `${month}-01` : '';
}

export function getDayFromDB(dateTime: ServerText): string {
  const text = dateTime ?? '';
  const blank = text.indexOf(' ');
  return blank > 0 ? text.slice(0, blank) : text;
}

/** The time part, including the blank before it. */
export function getTimeFromDB(dateTime: ServerText): string {
  const text = dateTime ?? '';
  const blank = text.indexOf(' ');
  return blank > 0 ? text.slice(blank) : text;
}

/** "HH:mm" of a date-time, or of a time with seconds. */
export function getTimeWithoutSecondFromDB(dateTime: ServerText): string {
  return /^(?:[^ ]+ |(?=..:..:))(..:..)/.exec(dateTime ?? '')?.[1] ?? '';
}

export function getDateTimeWithoutSecondFromDB(dateTime: ServerText): string {
  return `${getDayFromDB(dateTime)} ${getTimeWithoutSecondFromDB(dateTime)}`;
}

/** "YYYY-MM-DDTHH:mm" for a date-and-time input, which would reject a value with a time zone. */
export function setPageDateTimeWithoutSecondFromDB(dateTime: ServerText): string {
  return `${getDayFromDB(dateTime)}T${getTimeWithoutSecondFromDB(dateTime)}`;
}

export function getDateTimeFromPage(dateTime: ServerText): string {
  return (dateTime ?? '').replace('T', ' ').replace('Z', '');
}

/** As the lists show a day. */
export function getDisplayDayFromDB(dateTime: ServerText): string {
  return getStringDateOffDays(dateTime, 0, SystemParam.APP_DEF_DATT_FM_D);
}

/** Local time, without the seconds. */
export function getDateTimeFromDB(dateTime: ServerText): Date | undefined {
  return dateTime ? parseISO(dateTime.slice(0, 'YYYY-MM-DD HH:mm'.length)) : undefined;
}

/** Midnight in local time. */
export function getDateFromDB(dateTime: ServerText): Date | undefined {
  return dateTime ? parseISO(getDayFromDB(dateTime)) : undefined;
}

/** Midnight in UTC. */
export function getJSDateFromDB(dateTime: ServerText): Date {
  return new Date(getDayFromDB(dateTime));
}

/** Local time. */
export function getJSDateTimeFromDB(dateTime: ServerText): Date {
  return new Date((dateTime ?? '').replace(' ', 'T'));
}

// Numbers: what cannot be read counts as 0

export function stringToInt(value: Numeric): number {
  return (typeof value === 'number' ? Math.trunc(value) : parseInt(value ?? '', 10)) || 0;
}

/** The numbers of a list such as "3,5". */
export function stringToIntArray(list: ServerText): number[] {
  return (list ?? '').split(',').filter(Boolean).map(stringToInt);
}

export function stringToFloat(value: Numeric): number {
  return parseFloat(removeMoneyComma(value)) || 0;
}

export function removeMoneyComma(value: Numeric): string {
  return String(value ?? '').replaceAll(',', '');
}

export const getMoneyVal = removeMoneyComma;

/** Rounded to two places; NaN when there is no number to read. Amounts go through `cents`. */
export function reSetFloatVal(value: Numeric): number {
  return reSetFloatVal2(value, 2);
}

/** Halves go up, those of negative numbers too: -0.125 becomes -0.12. */
export function reSetFloatVal2(value: Numeric, places: number): number {
  const power = 10 ** places;
  return Math.round(parseFloat(removeMoneyComma(value)) * power) / power;
}

export function autoFloatToIntText(value: number): number {
  return Math.floor(value);
}

// Money

/** Formats an amount as "-1,234.50". `decimals` outside 0 to 20 counts as 2. */
export function formatMoney(value: number, decimals = 2): string {
  const digits = Math.abs(value).toFixed(decimals >= 0 && decimals <= 20 ? decimals : 2);
  const sign = value < 0 ? '-' : '';
  return sign + digits.replace(/^\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));
}

/** The way every screen shows an amount; one that cannot be read is "0.00". */
export function floatToMoneyText(value: Numeric): string {
  return formatMoney(cents(stringToFloat(value)));
}

export function autoConverterCurrDisplay(curr: ServerText): string {
  return curr === 'CNY' ? '¥' : (curr ?? '');
}

// Files and query texts

export function getFileName(path: ServerText): string {
  return path?.slice(path.lastIndexOf('/') + 1) ?? 'file';
}

/** The full address of a file, from the path that the server sent. */
export function getFileUrl(url: string): string {
  const path = url.replace(/^\//, '');
  return path.startsWith('http') ? path : SystemParam.APP_ACTION + path;
}

/**
 * The full address of a picture, with the session's token. The path already holds a "?". Browsers take
 * "\" for "/" and pass over tabs, so any of these at its start could name another server.
 */
export function getPhotoUrl(path: ServerText): string {
  return path
    ? `${SystemParam.APP_ACTION}${path.replace(/^[/\\\s]+/, '')}&accessToken=${SystemParam.APP_TOKEN}`
    : '';
}

/** The keys and values after the "?", or of the whole text, as they stand: nothing is decoded. */
export function getJsonFromParams(query: string): Record<string, string | undefined> {
  const pairs = query.slice(query.indexOf('?') + 1).split('&');
  return Object.fromEntries(pairs.map((pair) => pair.split('=')));
}
