import { round } from '@/core/numbers';
import { now } from '@/core/time';

/** 999, 1k, 1.5k: short enough for a third of a phone's width. */
export const formatNum = (value: number): string => (value < 1000 ? String(value) : `${round(value / 1000, 1)}k`);

/** À l’instant, 5h, 2j */
export function formatRelative(date: Date, time = now()): string {
  const hours = Math.floor((time.getTime() - date.getTime()) / 3_600_000);
  if (hours < 1) return 'À l’instant';
  return hours < 24 ? `${hours}h` : `${Math.floor(hours / 24)}j`;
}
