import { isExists } from 'date-fns/isExists';
import { CheckedType, problemOf } from '@app/core/entity/field-checks';
import { today } from '@app/core/entity/today';
import { LARGEST_NUMBER } from '@server/store/store';
import { Codes, NumberType, TextType } from '@server/store/table';
import { refuse } from './refusal';

const LONGEST = { text: 200, note: 10_000 };
const MOST_IDS = 1000;
/** Finer fractions are rounded: dividing by one of them could overflow. */
const DECIMALS = 8;

const NUMBER = /^[+-]?(\d{1,30}(\.\d{0,30})?|\.\d{1,30})(e[+-]?\d{1,3})?$/i;
const DAY = /^((?:19|20|21)\d\d)-(\d\d)-(\d\d)/;
/** What may follow a day. Fractions of a second and the time zone are left out. */
const TIME = /^[ T]((?:[01]\d|2[0-3])(?::[0-5]\d){1,2})(?:\.\d{1,9})?(?:Z|[+-]\d\d:\d\d)?$/;

export type ValueOf<T> = T extends TextType | CheckedType ? string : number;

/** Reads a field of a form as a value of its type, or refuses it. An empty field is 0 or "". */
export function readField<T extends NumberType | TextType | CheckedType>(
  field: string,
  type: T,
): ValueOf<T> {
  return readers[type](field) as ValueOf<T>;
}

const readers = {
  int: readWholeNumber,
  real: readAmount,
  signed: readNumber,
  text: (field: string) => readText(field, LONGEST.text),
  note: (field: string) => readText(field, LONGEST.note),
  day: (field: string) => readDateTime(field).slice(0, 10),
  dateTime: readDateTime,
  email: (field: string) => check('email', readers.text(field).trim()),
  tel: (field: string) => check('tel', readers.text(field).trim()),
  pastDay: (field: string) => todayAtLatest(check('pastDay', readers.day(field))),
};

function check(type: CheckedType, text: string): string {
  const problem = problemOf(type, text);
  return problem ? refuse(problem) : text;
}

/** What took place where tomorrow has begun counts as done today. */
function todayAtLatest(day: string): string {
  return day > today() ? today() : day;
}

/** An id or a code. Clients write "none" and "all" as an empty text, as 0 or as -1. */
export function readId(field: string): number {
  return field === '-1' ? 0 : readWholeNumber(field);
}

/** One of the codes, or 0 for none. */
export function readCode(field: string, codes: Codes): number {
  const code = readId(field);
  return !code || codes.includes(code)
    ? code
    : refuse('Something that you selected does not exist');
}

/** A comma list of ids, each of them once. It may end in a comma. */
export function readIds(field: string): number[] {
  const items = field.split(',', MOST_IDS + 2);
  if (items.length > MOST_IDS + 1) {
    refuse('Please select no more than {{count}} entries', { count: MOST_IDS });
  }
  return [...new Set(items.map(readId))].filter(Boolean);
}

/** "en" or "zh_CN". Anything else would make `Intl` throw on every later request of that user. */
export function readLanguage(field: string): string {
  return /^[a-z]{2}(?:[_-][A-Z]{2}\b)?/.exec(field)?.[0] ?? 'en';
}

function readNumber(field: string): number {
  const text = field.trim();
  if (!text) return 0;
  if (!NUMBER.test(text)) refuse('"{{value}}" is not a number', excerpt(text));
  const number = Number(text);
  if (Math.abs(number) > LARGEST_NUMBER) refuse('The number is too large');
  return Number(number.toFixed(DECIMALS));
}

function readAmount(field: string): number {
  const amount = readNumber(field);
  return amount < 0 ? refuse('The number {{value}} can not be negative', excerpt(field)) : amount;
}

function readWholeNumber(field: string): number {
  const number = readAmount(field);
  if (!Number.isInteger(number)) refuse('"{{value}}" is not a whole number', excerpt(field));
  return number;
}

function readText(text: string, count: number): string {
  if (text.length <= count) return text;
  refuse('The text "{{value}}" is longer than {{count}} characters', { ...excerpt(text), count });
}

/** "2026-01-31", "2026-01-31 09:30" or "2026-01-31 09:30:15" */
function readDateTime(field: string): string {
  const text = field.trim();
  if (!text) return '';
  const [day = '', year, month, date] = DAY.exec(text) ?? [];
  const time = TIME.exec(text.slice(day.length))?.[1];
  const exists = isExists(Number(year), Number(month) - 1, Number(date));
  if (!exists || (text !== day && !time)) refuse('"{{value}}" is not a date', excerpt(text));
  return time ? `${day} ${time}` : day;
}

/** As much of a field as lets the user find it on the screen. */
function excerpt(field: string): { value: string } {
  return { value: field.length > 20 ? `${field.slice(0, 20)}…` : field };
}
