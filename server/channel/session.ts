import { randomBytes } from 'node:crypto';
import { UserSession } from '@app/core/entity/user-session';
import { refuse } from './refusal';

/** Longer than the 28 minutes after which a client gives its session up. */
const LIFETIME = 30 * 60_000;

/** The signed-in users, by token. A session ends with the process, or when left unused. */
export class Sessions {
  private readonly sessions = new Map<string, { session: UserSession; last: number }>();

  open(session: Omit<UserSession, 'accessToken'>): UserSession {
    for (const [token, { last }] of this.sessions) if (isExpired(last)) this.sessions.delete(token);
    const accessToken = randomBytes(24).toString('base64url');
    const opened = { ...session, accessToken };
    this.sessions.set(accessToken, { session: opened, last: Date.now() });
    return opened;
  }

  /** Clients recognise "no.token" and "no.session" and return to sign-in. */
  find(token: string): UserSession {
    const found = this.sessions.get(token) ?? refuse('no.token');
    if (isExpired(found.last)) refuse('no.session');
    found.last = Date.now();
    return found.session;
  }

  close(token: string): void {
    this.sessions.delete(token);
  }
}

function isExpired(last: number): boolean {
  return Date.now() - last > LIFETIME;
}
