import { cents } from '@app/core/entity/money';

/** Rejects a request. The message is an English sentence, translated for the user. */
export class Refusal extends Error {
  constructor(
    text: string,
    readonly values: Record<string, string | number> = {},
  ) {
    super(text);
  }
}

export function refuse(text: string, values?: Record<string, string | number>): never {
  throw new Refusal(text, values);
}

/** Refuses since the table has no such row, or none that the user may see. */
export function notFound({ missing }: { missing: string }): never {
  refuse(missing);
}

/** The rows, unless there are none: some clients know only by a refusal that a list is empty. */
export function refuseIfEmpty<T>(rows: T[]): T[] {
  return rows.length ? rows : refuse('No Data');
}

/** The amount in whole cents. Refuses one that comes to nothing. */
export function requireAmount(amount = 0): number {
  return cents(amount) || refuse('Please enter the amount');
}
