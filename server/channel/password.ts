import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const SALT = 16;
const HASH = 32;

/** The stored form of a password: the salt followed by the hash. */
export function hashPassword(password: string): Buffer {
  const salt = randomBytes(SALT);
  return Buffer.concat([salt, scryptSync(password, salt, HASH)]);
}

export function isPassword(password: string, stored: Buffer | undefined): boolean {
  if (stored?.length !== SALT + HASH) return false;
  return timingSafeEqual(
    scryptSync(password, stored.subarray(0, SALT), HASH),
    stored.subarray(SALT),
  );
}
