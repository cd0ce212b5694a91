/** The fields in which an edited copy differs from its record. */
export function changes<T extends object>(record: T, edited: T): Partial<T> {
  const entries = Object.entries(edited) as [keyof T, unknown][];
  const changed = entries.filter(([field, value]) => value !== record[field]);
  return Object.fromEntries(changed) as Partial<T>;
}
