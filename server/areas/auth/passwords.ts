import { randomBytes } from 'node:crypto';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';

const SHORTEST_PASSWORD = 8;

/** A new password from the form, typed twice. */
export function chosenPassword(call: Call, name: string): string {
  const password = call.text(name);
  if (password.length < SHORTEST_PASSWORD) {
    refuse('The password needs at least {{count}} characters', { count: SHORTEST_PASSWORD });
  }
  if (password !== call.text('user.confirmPassword')) refuse('The two passwords are not the same');
  return password;
}

/** A password that is sent to its user, who has chosen none. */
export function randomPassword(): string {
  return randomBytes(5).toString('hex');
}
