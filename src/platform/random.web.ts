/**
 * Divides 32 secure random bits by 2^32, so 1 is never reached.
 */
export const secureRandom = (): number => (crypto.getRandomValues(new Uint32Array(1))[0] ?? 0) / 2 ** 32;
