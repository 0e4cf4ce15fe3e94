/** How the scores compare texts that people typed: positions, levels and cities. Accents count. */

export const normalize = (text = ''): string => text.trim().toLowerCase();

/** Both are known, and one names the other: "Ailier" and "Ailier gauche". */
export function areRelated(one?: string, other?: string): boolean {
  const [a, b] = [normalize(one), normalize(other)];
  return Boolean(one && other) && (a.includes(b) || b.includes(a));
}

/** The same city; two missing ones are not. */
export const isSameText = (one?: string, other?: string): boolean =>
  normalize(one) !== '' && normalize(one) === normalize(other);

/** Of a list of addresses, those that hold something. */
export const countFilled = (addresses: readonly string[] = []): number =>
  addresses.filter(address => address.trim()).length;
