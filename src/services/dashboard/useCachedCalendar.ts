import { useLatest } from '@/core/useLatest';
import type { SeasonCalendarItem } from '../seasonCalendar';
import { loadSeasonCalendarCache } from '../seasonCalendarCache';
import { NONE } from './none';

const load = async (uid?: string) => (uid ? loadSeasonCalendarCache(uid) : undefined);

/** This user's calendar as the device had cached it when the screen mounted. */
export function useCachedCalendar(uid?: string): SeasonCalendarItem[] {
  const cached = useLatest(load, uid);
  return (cached.status === 'ready' && cached.value) || NONE;
}
