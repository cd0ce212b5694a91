import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const SALT = 16;
const HASH = 32;

/** Slow on purpose, so it runs on another thread. */
const hashInThread = promisify<string, Buffer, number, Buffer>(scrypt);

/**
 * The latest hash of each queue. There are two, since long replies are compressed by the same four
 * threads, which many sign-ins at once would keep busy.
 */
const queues: Promise<unknown>[] = [Promise.resolve(), Promise.resolve()];

function hash(password: string, salt: Buffer): Promise<Buffer> {
  const result = queues.shift()!.then(() => hashInThread(password, salt, HASH));
  queues.push(result.catch(() => undefined));
  return result;
}

/** What is stored of a password: the salt, then the hash. */
export async function hashPassword(password: string): Promise<Buffer> {
  const salt = randomBytes(SALT);
  return Buffer.concat([salt, await hash(password, salt)]);
}

/** Takes as long where nothing is stored, so that it doesn't reveal whether there is an account. */
export async function isPassword(password: string, stored?: Buffer): Promise<boolean> {
  const secret = stored?.length === SALT + HASH ? stored : randomBytes(SALT + HASH);
  const typed = await hash(password, secret.subarray(0, SALT));
  return timingSafeEqual(typed, secret.subarray(SALT));
}
