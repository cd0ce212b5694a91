/** The number of a code that came as a number or as its text; NaN, which no table holds, for none. */
export function codeOf(code) {
  return parseInt(String(code), 10);
}
/** A test whether a code is one of these. */
export function oneOf(...codes) {
  return (code) => codes.includes(codeOf(code));
}
