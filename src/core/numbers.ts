/**
 * Rounds to `decimals` places; halves round up, also below zero. Corrects for floating point: 1.005
 * times 100 is just under 100.5.
 */
export function round(value: number, decimals = 0): number {
  const scale = 10 ** decimals;
  const scaled = value * scale;
  return Math.round(scaled + Math.abs(scaled) * Number.EPSILON) / scale + 0; // -0 would be shown with its sign
}

export const clamp = (value: number, min: number, max: number): number => Math.min(max, Math.max(min, value));

export const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);
