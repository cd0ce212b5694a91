/**
 * Treats 0, false and anything of length 0 as empty, but not "0".
 */
export function isEmpty(value) {
  return (
    value === null || value === undefined || value === 0 || value === false || value.length === 0
  );
}
