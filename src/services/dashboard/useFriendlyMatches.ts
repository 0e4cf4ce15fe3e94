import { useReading } from '@/core/useReading';
import { friendlyMatchesReading } from './calendarReadings';
import { NONE } from './none';

/** The board of friendly matches, in date order. */
export function useFriendlyMatches() {
  const { value: matches = NONE, ...state } = useReading(friendlyMatchesReading());
  return { matches, ...state };
}
