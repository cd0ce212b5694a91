import { randomBytes } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { StatusParam } from '@app/core/entity/status-param';
import { UserSession } from '@app/core/entity/user-session';
import { Store } from '@server/store/store';
import { refuse } from './refusal';
import { users } from './tables';

/** Longer than the 28 minutes after which a client gives its session up. */
const LIFETIME = 30 * 60_000;

interface Entry {
  session: UserSession;
  lastUsed: number;
  /** The hash of the user's password at sign-in. */
  secret?: string;
}

/**
 * The signed-in users, by token. A session ends at sign-out, when it is left unused, and when its
 * user is disabled or gets another password, by whatever action.
 */
export class Sessions extends EventEmitter<{ close: [token: string] }> {
  private readonly entries = new Map<string, Entry>();

  constructor(private readonly storeOf: (company: number) => Store) {
    super();
  }

  open(user: Omit<UserSession, 'accessToken'>): UserSession {
    for (const [token, entry] of this.entries) if (isExpired(entry)) this.close(token);
    const accessToken = randomBytes(24).toString('base64url');
    const session = { ...user, accessToken };
    this.entries.set(accessToken, { session, lastUsed: Date.now(), secret: this.secret(session) });
    return session;
  }

  /** Clients recognise "no.token" and "no.session" and return to sign-in. */
  find(token: string): UserSession {
    const entry = this.entries.get(token) ?? refuse('no.token');
    if (this.closeIfEnded(token)) refuse('no.session');
    entry.lastUsed = Date.now();
    return entry.session;
  }

  /** Answers whether the session has ended. This doesn't count as using it. */
  closeIfEnded(token: string): boolean {
    const entry = this.entries.get(token);
    const hasEnded = !entry || isExpired(entry) || !this.isAccountUnchanged(entry);
    if (hasEnded) this.close(token);
    return hasEnded;
  }

  close(token: string): void {
    if (this.entries.delete(token)) this.emit('close', token);
  }

  /** Signs all users of a company out. */
  closeCompany(owner: number): void {
    for (const [token, { session }] of this.entries) if (session.owner === owner) this.close(token);
  }

  private isAccountUnchanged({ session, secret }: Entry): boolean {
    const active = { userId: session.user, stat: StatusParam.COMMON_ACTIVE };
    return this.storeOf(session.owner).count(users, active) > 0 && this.secret(session) === secret;
  }

  private secret({ owner, user }: UserSession): string | undefined {
    return this.storeOf(owner).blob(users, 'secret', user)?.toString('hex');
  }
}

function isExpired({ lastUsed }: Entry): boolean {
  return Date.now() - lastUsed > LIFETIME;
}
