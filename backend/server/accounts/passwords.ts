/** Passwords are kept as salted hashes that are slow to guess. */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { AuthError } from './error.ts';

const MINIMUM_LENGTH = 6;

/**
 * N must be a power of two greater than one, or scryptSync throws.
 */
const slowHash = (password: string, salt: string, cost: number) => scryptSync(password, salt, 32, { N: cost });

export function hashPassword(password: string, cost: number): string {
  if (password.length < MINIMUM_LENGTH)
    throw new AuthError(`WEAK_PASSWORD : Password should be at least ${MINIMUM_LENGTH} characters`);
  const salt = randomBytes(16).toString('base64');
  // The cost travels with the hash, so older passwords still check after passwordCost changes.
  // Base64 has no colon, which keeps the split unambiguous.
  return [cost, salt, slowHash(password, salt, cost).toString('base64')].join(':');
}

export function isPassword(password: string, hash: string): boolean {
  const [cost, salt = '', expected = ''] = hash.split(':');
  // timingSafeEqual throws on unequal lengths; both sides are 32 bytes here.
  return timingSafeEqual(slowHash(password, salt, Number(cost)), Buffer.from(expected, 'base64'));
}
