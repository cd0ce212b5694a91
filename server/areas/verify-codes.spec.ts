/*
 * Checks that a verification code holds only for the purpose and the address it was issued for,
 * and no longer once it is replaced, spent, too old or followed by five wrong tries.
 */
import { issue, proves, spend } from './verify-codes';

afterEach(() => void vi.useRealTimers());

it.each([
  ['for another purpose', (code: string) => proves('office', 'a@b.sg', code)],
  ['sent to somebody else', (code: string) => proves('company', 'c@d.sg', code)],
  [
    'that a newer one has replaced',
    (code: string) => {
      issue('company', 'a@b.sg', 'newer');
      return proves('company', 'a@b.sg', code);
    },
  ],
  [
    'that was used',
    (code: string) => {
      spend('company', 'a@b.sg');
      return proves('company', 'a@b.sg', code);
    },
  ],
  [
    'that is too old',
    (code: string) => {
      vi.useFakeTimers({ now: Date.now() + 16 * 60_000 });
      return proves('company', 'a@b.sg', code);
    },
  ],
  [
    'after five wrong tries',
    (code: string) => {
      for (let tries = 0; tries < 5; tries++) proves('company', 'a@b.sg', 'wrong');
      return proves('company', 'a@b.sg', code);
    },
  ],
])('refuses a code %s', (_, attempt) => {
  const code = issue('company', 'a@b.sg');
  // Proving a code doesn't spend it, so the refusal below comes from what the case did.
  expect(proves('company', 'a@b.sg', code)).toBe(true);
  expect(attempt(code)).toBe(false);
});
