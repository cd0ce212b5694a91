import { randomInt } from 'node:crypto';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';

const LIFETIME = 15 * 60_000;
const TRIES = 5;
const ADDRESS = /^(\S+@\S+\.\S+|\+?[\d -]{6,20})$/;

/** A code is valid only for the purpose that it was issued for. */
export type Purpose = 'company' | 'office' | 'password' | 'mail';

/** The issued codes, by purpose and receiver. They are kept in memory only. */
const codes = new Map<string, { code: string; until: number; tries: number }>();

/** A mail address or a mobile number from the form. */
export function postedReceiver(call: Call, name: string): string {
  const address = call.text(name).trim().toLowerCase();
  return ADDRESS.test(address)
    ? address
    : refuse('Please type a valid email address or mobile number');
}

/** Issues a code for the receiver, replacing any earlier one. */
export function issueCode(
  purpose: Purpose,
  receiver: string,
  code = String(randomInt(1_000_000)).padStart(6, '0'),
): string {
  for (const [key, { until }] of codes) if (until < Date.now()) codes.delete(key);
  codes.set(`${purpose} ${receiver}`, { code, until: Date.now() + LIFETIME, tries: TRIES });
  return code;
}

/** Whether the code is the one that the receiver got. The fifth wrong try voids it. */
export function isValidCode(purpose: Purpose, receiver: string, code: string): boolean {
  const key = `${purpose} ${receiver}`;
  const issued = codes.get(key);
  if (!issued || issued.until < Date.now()) return false;
  if (issued.code === code) return true;
  if (--issued.tries === 0) codes.delete(key);
  return false;
}

export function revokeCode(purpose: Purpose, receiver: string): void {
  codes.delete(`${purpose} ${receiver}`);
}

/** Runs `work` if the posted code is valid. The code is used up only if `work` succeeds. */
export function redeemCode<T>(call: Call, purpose: Purpose, work: (receiver: string) => T): T {
  const receiver = postedReceiver(call, 'verifyCode.custName');
  if (!isValidCode(purpose, receiver, call.text('verifyCode.code').trim())) {
    refuse('The verify code is wrong or too old');
  }
  const done = work(receiver);
  revokeCode(purpose, receiver);
  return done;
}
