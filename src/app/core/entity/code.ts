/** A number, or the text of one as the server sends it or a user types it. */
export type Numeric = number | string | null | undefined;

/** The number of a code that came as a number or as text. No table holds what stands for none. */
export function codeOf(code: Numeric): number {
  return parseInt(String(code), 10);
}

/** A test whether a code is one of these. */
export function oneOf(...codes: number[]) {
  return (code: Numeric) => codes.includes(codeOf(code));
}
