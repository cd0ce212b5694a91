import { refuse } from '@server/channel/refusal';

/** Allows each key a number of attempts within a period, which begins with its first attempt. */
export class AttemptLimit {
  private readonly periods = new Map<string, { attempts: number; since: number }>();

  constructor(
    private readonly attempts: number,
    private readonly minutes: number,
  ) {}

  /** Counts an attempt, or refuses it if the key has none left. */
  count(key: string): void {
    this.forgetEnded();
    const period = this.periods.get(key) ?? { attempts: 0, since: Date.now() };
    if (period.attempts >= this.attempts) refuse('Too many attempts. Please try again later.');
    period.attempts++;
    this.periods.set(key, period);
  }

  /** Doesn't hold an attempt against the key, since it has succeeded. */
  takeBack(key: string): void {
    const period = this.periods.get(key);
    if (period?.attempts) period.attempts--;
  }

  reset(key: string): void {
    this.periods.delete(key);
  }

  /** The map holds the periods in the order of their beginnings. */
  private forgetEnded(): void {
    for (const [key, { since }] of this.periods) {
      const age = Date.now() - since;
      // It is negative after the clock was set back.
      if (age >= 0 && age < this.minutes * 60_000) return;
      this.periods.delete(key);
    }
  }
}
