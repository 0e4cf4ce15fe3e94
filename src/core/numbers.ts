/**
 * To the nearest number with so many decimals; halves go upward, below zero too. What is a half on paper counts as one:
 * 1.005 times 100 falls short of it by the last bit.
 */
export function round(value: number, decimals = 0): number {
  const scale = 10 ** decimals;
  const scaled = value * scale;
  return Math.round(scaled + Math.abs(scaled) * Number.EPSILON) / scale + 0; // -0 would be shown with its sign
}

export const clamp = (value: number, min: number, max: number): number => Math.min(max, Math.max(min, value));
