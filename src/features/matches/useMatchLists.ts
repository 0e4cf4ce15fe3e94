import { useCallback, useMemo, useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import type { LoadState } from '@/core/useReading';
import { refreshCompetitions } from '@/features/competitions/useCompetitions';
import { useTournaments } from '@/features/tournaments/useTournaments';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { useFriendlyMatches } from '@/services/dashboard/useFriendlyMatches';
import { useSeasonCalendar } from '@/services/dashboard/useSeasonCalendar';
import { convocationsOf, isInMatchWindow } from '@/services/events/eventRules';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';
import { useMatchScreenData } from './matchScreenData';

/** A list stays visible while it reloads: skeletons would lose the scroll position. */
function useIsAwaited({ loading, error }: Omit<LoadState, 'refresh'>): boolean {
  const [wasShown, setShown] = useState(false);
  if (!wasShown && !loading && error === undefined) setShown(true);
  return loading && !wasShown;
}

/** An event keeps its card while it runs: that is when people are late and the roll is called. */
function useOwnLists(profile: User | undefined, events: readonly TeamEvent[], items: readonly SeasonCalendarItem[]) {
  const ahead = useMatchScreenData(profile, events, items);
  return useMemo(() => {
    const begun = events.filter(event => event.starts_at <= now() && isInMatchWindow(event));
    const running = convocationsOf(begun, profile?.uid ?? '');
    return {
      nextItem: ahead.nextItem,
      pendingConvocations: [...running.pendingConvocations, ...ahead.pendingConvocations],
      myUpcomingEvents: [...running.myUpcomingEvents, ...ahead.myUpcomingEvents],
    };
  }, [ahead, events, profile]);
}

/** Everything that the match home lists, and the functions that reload it. */
export function useMatchLists(profile: User | undefined) {
  const myClubId = profile && clubIdOf(profile);
  const calendar = useSeasonCalendar(profile?.uid, myClubId);
  const friendlies = useFriendlyMatches();
  const tournaments = useTournaments();

  const refreshAll = useCallback(() => {
    void calendar.refresh();
    void friendlies.refresh();
    void tournaments.refresh();
    refreshCompetitions();
  }, [calendar.refresh, friendlies.refresh, tournaments.refresh]);

  const loadingCalendar = useIsAwaited(calendar);
  const lists = {
    ...useOwnLists(profile, calendar.events, calendar.items),
    myClubId,
    items: calendar.items,
    teamEvents: calendar.events,
    calledOff: calendar.calledOff,
    loadingCalendar,
    calendarError: calendar.error,
    // The device's cache is also shown during the first read, which doesn't mean that the network
    // is down.
    fromCache: calendar.fromCache && !loadingCalendar,
    matches: friendlies.matches,
    loadingMatches: useIsAwaited(friendlies),
    matchesError: friendlies.error,
    tournaments: tournaments.tournaments,
    loadingTournaments: useIsAwaited(tournaments),
    tournamentsError: tournaments.error,
  };
  return { lists, refreshAll, refreshCalendar: calendar.refresh, refreshFriendlies: friendlies.refresh };
}

export type MatchListsState = ReturnType<typeof useMatchLists>;
