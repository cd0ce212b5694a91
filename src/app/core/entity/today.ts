/** Today's local date as "YYYY-MM-DD", which is the format of the Swedish locale. */
export function today(): string {
  return new Date().toLocaleDateString('sv');
}
