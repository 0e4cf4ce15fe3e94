/** What the recommendations have in common when they score a record. */
import { clamp, round } from '@/core/numbers';

/** A fraction as a score from 0 to 100. */
export const rankScore = (fraction: number): number => round(clamp(100 * fraction, 0, 100));

interface Fit {
  /** One of the texts is missing. */
  unknown: number;
  equal: number;
  /** One text contains the other, as "U15 régional" contains "u15". */
  within: number;
  other: number;
}

export function fitOf(own: string | undefined, asked: string | undefined, fit: Fit): number {
  if (!own || !asked) return fit.unknown;
  const [a, b] = [own.toLowerCase(), asked.toLowerCase()];
  if (a === b) return fit.equal;
  return a.includes(b) || b.includes(a) ? fit.within : fit.other;
}
