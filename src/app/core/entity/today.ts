/** Today's local date as "YYYY-MM-DD", which is the format of the Swedish locale. */
export function today(): string {
  return new Date().toLocaleDateString('sv');
}

/** The day on the clocks furthest east: a phone there may propose it, and no later one has begun. */
export function latestToday(): string {
  return new Date(Date.now() + 14 * 3_600_000).toISOString().slice(0, 10);
}
