/** What is ticked, by its id or code. Two people may tick one list, so each entry is a field of its own. */
export type Ticks = Record<string | number, boolean>;

export function ticksOf(codes: readonly (string | number)[]): Ticks {
  return Object.fromEntries(codes.map((code) => [code, true]));
}

export function tickedCodes(ticks: Ticks): string[] {
  return Object.keys(ticks).filter((code) => ticks[code]);
}
