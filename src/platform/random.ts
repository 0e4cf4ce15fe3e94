/** A cryptographically secure number, uniform from 0 up to 1, for codes and keys. */
export function secureRandom(): number {
  // The first twelve digits of such an identifier are all random, from the system's secure source.
  const digits = globalThis.expo.uuidv4().replace('-', '').slice(0, 12);
  return Number.parseInt(digits, 16) / 16 ** 12;
}
