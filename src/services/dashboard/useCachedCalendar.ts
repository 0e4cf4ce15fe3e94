import { useLatest } from '@/core/useLatest';
import type { SeasonCalendarItem } from '../seasonCalendar';
import { loadSeasonCalendarCache } from '../seasonCalendarCache';
import { NONE } from './none';

const load = async (uid?: string) => (uid ? loadSeasonCalendarCache(uid) : undefined);

/** The calendar that the device had of this person when the screen arrived. */
export function useCachedCalendar(uid?: string): SeasonCalendarItem[] {
  const cached = useLatest(load, uid);
  return (cached.status === 'ready' && cached.value) || NONE;
}
