import { randomInt } from 'node:crypto';
import { MAIL_ADDRESS } from '@app/core/entity/field-checks';
import { after, Answer } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { MOBILE_NUMBER, toUserName } from '@server/areas/company/directory';
import { hashPassword } from '@server/channel/password';
import { refuse } from '@server/channel/refusal';
import { AttemptLimit } from './attempt-limit';

const TRIES = 5;

/** A code is valid only for the purpose that it was issued for. */
export type Purpose = 'company' | 'office' | 'password' | 'mail';

/** In minutes. A mailed password waits until somebody reads their mail. */
const LIFETIMES: Record<Purpose, number> = { company: 15, office: 15, password: 15, mail: 24 * 60 };

/** The issued codes, by purpose and receiver. They are kept in memory only. */
const codes = new Map<string, { code: string; until: number; tries: number }>();

/** Five codes an hour for a receiver: each new code brings new tries, and a message to them. */
const requests = new AttemptLimit(5, 60);

/**
 * Whom the form asks a code for. The request counts whether or not a code is then sent, so that the
 * limit doesn't reveal whether an account exists.
 */
export function requestedReceiver(call: Call, name: string): string {
  const receiver = postedReceiver(call, name);
  requests.count(toUserName(receiver));
  return receiver;
}

/** A mail address or a mobile number from the form. */
function postedReceiver(call: Call, name: string): string {
  const address = call.text(name).trim().toLowerCase();
  return MAIL_ADDRESS.test(address) || MOBILE_NUMBER.test(address)
    ? address
    : refuse('Please type a valid email address or mobile number');
}

function keyOf(purpose: Purpose, receiver: string): string {
  return `${purpose} ${toUserName(receiver)}`;
}

/** Issues a code for the receiver, replacing any earlier one. */
export function issueCode(
  purpose: Purpose,
  receiver: string,
  code = String(randomInt(1_000_000)).padStart(6, '0'),
): string {
  for (const [key, { until }] of codes) if (until < Date.now()) codes.delete(key);
  const until = Date.now() + LIFETIMES[purpose] * 60_000;
  codes.set(keyOf(purpose, receiver), { code, until, tries: TRIES });
  return code;
}

/** Whether the code is the one that the receiver got. A wrong one counts as a try. */
export function isValidCode(purpose: Purpose, receiver: string, code: string): boolean {
  const isValid = isIssued(purpose, receiver, code);
  if (!isValid) countWrongTry(purpose, receiver);
  return isValid;
}

/** As `isValidCode`, for a text that may be right without being the code. */
export function isIssued(purpose: Purpose, receiver: string, code: string): boolean {
  const issued = codes.get(keyOf(purpose, receiver));
  return !!issued && issued.until >= Date.now() && issued.code === code;
}

/** The fifth one voids the code. */
export function countWrongTry(purpose: Purpose, receiver: string): void {
  const issued = codes.get(keyOf(purpose, receiver));
  if (issued && --issued.tries === 0) revokeCode(purpose, receiver);
}

export function revokeCode(purpose: Purpose, receiver: string): void {
  codes.delete(keyOf(purpose, receiver));
}

/**
 * If the posted code is valid, hashes the password that its receiver gets and runs `work`. The code
 * is used up only if `work` succeeds.
 */
export function redeemCode(
  call: Call,
  purpose: Purpose,
  password: string,
  work: (receiver: string, secret: Buffer) => Answer,
): Answer {
  const receiver = postedReceiver(call, 'verifyCode.custName');
  const checkCode = () => {
    if (!isValidCode(purpose, receiver, call.text('verifyCode.code').trim())) {
      refuse('The verify code is wrong or too old');
    }
  };
  checkCode();
  return after(hashPassword(password), (secret) => {
    // Another request may have used the code in the meantime.
    checkCode();
    const answer = work(receiver, secret);
    revokeCode(purpose, receiver);
    return answer;
  });
}
