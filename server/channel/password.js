import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
const SALT = 16;
const HASH = 32;
/** What is kept of a password: the salt, then the hash. */
export function seal(password) {
  const salt = randomBytes(SALT);
  return Buffer.concat([salt, scryptSync(password, salt, HASH)]);
}
export function matches(password, sealed) {
  if (sealed?.length !== SALT + HASH) return false;
  return timingSafeEqual(
    scryptSync(password, sealed.subarray(0, SALT), HASH),
    sealed.subarray(SALT),
  );
}
