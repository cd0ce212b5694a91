import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const SALT = 16;
const HASH = 32;

/** Slow on purpose, so it runs on another thread. */
const hash = promisify<string, Buffer, number, Buffer>(scrypt);

/** What is stored of a password: the salt, then the hash. */
export async function hashPassword(password: string): Promise<Buffer> {
  const salt = randomBytes(SALT);
  return Buffer.concat([salt, await hash(password, salt, HASH)]);
}

export async function isPassword(password: string, stored: Buffer | undefined): Promise<boolean> {
  if (stored?.length !== SALT + HASH) return false;
  const typed = await hash(password, stored.subarray(0, SALT), HASH);
  return timingSafeEqual(typed, stored.subarray(SALT));
}
