/*
 * Passes on the reading of the public counts that `discoverReading` refreshes too; `stats` is
 * undefined until a value has arrived.
 */
import { useReading } from '@/core/useReading';
import { statsReading } from './publicReadings';

/** The platform's public counts. */
export function useHomeStats() {
  const { value: stats, ...state } = useReading(statsReading());
  return { stats, ...state };
}
