/** A status or type code of a record, which may lack it. */
export type Code = number | undefined;

/** Makes a function that tests whether a code is one of these. */
export function oneOf(...codes: Code[]) {
  return (code: Code) => codes.includes(code);
}

/** What a table holds for a code; nothing for a code that is absent or unknown. */
export function byCode<T>(
  table: Partial<Record<number, T>> | undefined,
  code: Code,
): T | undefined {
  return code === undefined ? undefined : table?.[code];
}
