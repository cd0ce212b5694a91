import { BaseEntity } from '../entity/base-entity';

/** Form parameters by name. An undefined one is not sent; null is sent as an empty text. */
export type Params = Record<string, string | number | boolean | null | undefined>;

/** The id of a record; one that was never stored has none. */
export type Id = number | undefined;

/** One id, or a text of several joined by commas. */
export type Ids = Id | string;

/** The named fields of a record as form parameters: "prod.name", "prod.stat", … */
export function fields<R extends object>(
  alias: string,
  record: R,
  names: (keyof R & string)[],
): Params {
  const query = { ...new BaseEntity(), ...record };
  return Object.fromEntries(names.map((name) => [`${alias}.${name}`, query[name]])) as Params;
}

/** A day and a time of it ("09:00") as the server takes them; empty unless both are given. */
export function dateTime(day?: string, time?: string): string {
  return day && time ? `${day} ${time}:00` : '';
}
