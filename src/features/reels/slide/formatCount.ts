import { round } from '@/core/numbers';

/** 999, 1.5k, 12k. */
export const formatCount = (count: number): string =>
  count < 1000 ? String(count) : `${round(count / 1000, count < 10_000 ? 1 : 0)}k`;
