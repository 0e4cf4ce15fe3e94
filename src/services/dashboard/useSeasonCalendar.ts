import { useCallback, useEffect, useMemo, useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useReading } from '@/core/useReading';
import { mergeSeasonCalendar, type SeasonCalendarItem } from '../seasonCalendar';
import { saveSeasonCalendarCache } from '../seasonCalendarCache';
import { fixturesReading } from './calendarReadings';
import { NONE } from './none';
import { useCachedCalendar } from './useCachedCalendar';
import { useFriendlyMatches } from './useFriendlyMatches';
import { useLiveTeamEvents } from './useLiveTeamEvents';

const haveSameIds = (a: SeasonCalendarItem[], b: SeasonCalendarItem[]) =>
  a.length === b.length && a.every(({ id }, index) => id === b[index]?.id);

/** Caches each non-empty calendar on the device, and returns the last one cached. */
function useLastCalendar(uid: string | undefined, calendar: SeasonCalendarItem[]): SeasonCalendarItem[] {
  const cached = useCachedCalendar(uid);
  const [kept, keep] = useState<{ uid: string; items: SeasonCalendarItem[] }>();
  useEffect(() => {
    if (!uid || calendar.length === 0) return;
    void saveSeasonCalendarCache(uid, calendar);
    keep(before => (before?.uid === uid && haveSameIds(before.items, calendar) ? before : { uid, items: calendar }));
  }, [uid, calendar]);
  return kept && kept.uid === uid ? kept.items : cached;
}

const ANY = () => true;

/**
 * A person's events as they change, with the platform's friendlies and fixtures; without any, the device's last.
 * `events` has all that was read; the calendar lists those that `isListed`, which must be a stable function.
 */
export function useSeasonCalendar(uid?: string, clubId?: string, isListed: (event: TeamEvent) => boolean = ANY) {
  const own = useLiveTeamEvents(uid, clubId);
  const friendlies = useFriendlyMatches();
  const league = useReading(fixturesReading());
  const { events } = own;
  const { matches } = friendlies;
  const { value: fixtures = NONE } = league;

  const merged = useMemo(
    () => mergeSeasonCalendar(events.filter(isListed), matches, fixtures),
    [events, matches, fixtures, isListed],
  );
  // Don't cache before the user's own events are known, or the public lists would overwrite them on
  // the device.
  const last = useLastCalendar(uid, own.isKnown ? merged : NONE);
  // Events that were called off are an answer too: the device's copy would bring them back.
  const fromCache = merged.length === 0 && own.calledOff.length === 0 && last.length > 0;

  const refresh = useCallback(async () => {
    await Promise.all([own.refresh(), friendlies.refresh(), league.refresh()]);
  }, [own.refresh, friendlies.refresh, league.refresh]);

  return {
    items: fromCache ? last : merged,
    events,
    calledOff: own.calledOff,
    matches,
    fixtures,
    loading: own.loading || friendlies.loading,
    error: own.error ?? friendlies.error ?? league.error,
    fromCache,
    refresh,
  };
}
