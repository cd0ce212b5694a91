import { randomInt } from 'node:crypto';

/** How long a code is good, in ms. */
const LIFETIME = 30 * 60_000;
/** Beyond this many, the oldest code is dropped. */
const MOST_CODES = 10_000;
const DIGITS = 18;

/** Values that are kept in memory, each under a code that can't be guessed and is good once. */
export class OneTimeCodes<T> {
  private readonly entries = new Map<string, { value: T; expires: number }>();

  issue(value: T): string {
    const code = Array.from({ length: DIGITS }, () => randomInt(10)).join('');
    this.entries.set(code, { value, expires: Date.now() + LIFETIME });
    if (this.entries.size > MOST_CODES) this.entries.delete(this.entries.keys().next().value!);
    return code;
  }

  /** Nothing for a code that is unknown, used or too old. */
  find(code: string): T | undefined {
    const entry = this.entries.get(code);
    return entry && Date.now() < entry.expires ? entry.value : undefined;
  }

  useUp(code: string): void {
    this.entries.delete(code);
  }
}
