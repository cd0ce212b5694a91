import { BaseEntity } from '../entity/base-entity';

/** Form parameters by name. An undefined one is not sent; null is sent as an empty text. */
export type Params = Record<string, string | number | boolean | null | undefined>;

/** The id of a record; one that was never stored has none. */
export type Id = number | undefined;

/** One id, or a text of several joined by commas. */
export type Ids = Id | string;

/** The fields with which a list is sorted and paged. */
export const PAGING = ['ordering', 'index', 'size'] satisfies (keyof BaseEntity)[];

/** The same, after a range of days. */
export const PERIOD_AND_PAGING = ['frDate', 'toDate', ...PAGING] satisfies (keyof BaseEntity)[];

/** The named fields of a record as form parameters: "prod.name", "prod.stat", … */
export function fields<R extends object>(
  alias: string,
  record: R,
  names: (keyof R & string)[],
): Params {
  const query = { ...new BaseEntity(), ...record };
  return Object.fromEntries(names.map((name) => [`${alias}.${name}`, query[name]])) as Params;
}

/** Ids or codes as the server takes a list of them: each followed by a comma ("5,9,"). */
export function commaList(elements: readonly (string | number | undefined)[]): string {
  return elements.map((element) => `${element},`).join('');
}

/** A day and a time of it ("09:00") as the server takes them; empty unless both are given. */
export function dateTime(day?: string, time?: string): string {
  return day && time ? `${day} ${time}:00` : '';
}
