/*
 * Issues a code, shows that it is valid, then does one thing per row that has to make it fail. The
 * codes are shared by the whole module, so each row relies on `issueCode` replacing what the last
 * one left.
 */
import { issueCode, isValidCode, revokeCode } from './verify-codes';

afterEach(() => void vi.useRealTimers());

it.each([
  ['for another purpose', (code: string) => isValidCode('office', 'a@b.sg', code)],
  ['sent to somebody else', (code: string) => isValidCode('company', 'c@d.sg', code)],
  [
    'that a newer one has replaced',
    (code: string) => {
      issueCode('company', 'a@b.sg', 'newer');
      return isValidCode('company', 'a@b.sg', code);
    },
  ],
  [
    'that was used',
    (code: string) => {
      revokeCode('company', 'a@b.sg');
      return isValidCode('company', 'a@b.sg', code);
    },
  ],
  [
    'that is too old',
    (code: string) => {
      // One minute past the fifteen that a company code lasts.
      vi.useFakeTimers({ now: Date.now() + 16 * 60_000 });
      return isValidCode('company', 'a@b.sg', code);
    },
  ],
  [
    'after five wrong tries',
    (code: string) => {
      for (let tries = 0; tries < 5; tries++) isValidCode('company', 'a@b.sg', 'wrong');
      return isValidCode('company', 'a@b.sg', code);
    },
  ],
])('refuses a code %s', (_, attempt) => {
  const code = issueCode('company', 'a@b.sg');
  // Also shows that a successful check doesn't use the code up.
  expect(isValidCode('company', 'a@b.sg', code)).toBe(true);
  expect(attempt(code)).toBe(false);
});
