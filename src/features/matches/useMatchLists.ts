import { useCallback, useMemo, useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { LoadState } from '@/core/useReading';
import { refreshCompetitions } from '@/features/competitions/useCompetitions';
import { useTournaments } from '@/features/tournaments/useTournaments';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { useFriendlyMatches } from '@/services/dashboard/useFriendlyMatches';
import { useSeasonCalendar } from '@/services/dashboard/useSeasonCalendar';
import { isCoachDetectionEvent } from '@/services/events/eventRules';
import { appointmentsOf, isAppointment } from '@/services/ownCalendar';
import { useMatchScreenData } from './matchScreenData';

/** A list stays visible while it reloads: skeletons would lose the scroll position. */
function useIsAwaited({ loading, error }: Omit<LoadState, 'refresh'>): boolean {
  const [wasShown, setShown] = useState(false);
  if (!wasShown && !loading && error === undefined) setShown(true);
  return loading && !wasShown;
}

/** Stable until the account's role or club changes: a minor's record changes every minute. */
function useIsAppointment(profile: User | undefined) {
  const uid = profile?.uid ?? '';
  const role = profile?.role ?? 'supporter';
  const clubId = profile?.profile.club_id;
  return useCallback((event: TeamEvent) => isAppointment(uid, role, clubId, event), [uid, role, clubId]);
}

/** Everything that the match home lists, and the functions that reload it. */
export function useMatchLists(profile: User | undefined) {
  const myClubId = profile && clubIdOf(profile);
  const isOwn = useIsAppointment(profile);
  const calendar = useSeasonCalendar(profile?.uid, myClubId, isOwn);
  const { events, matches: friendlyMatches, items, fromCache } = calendar;
  const appointments = useMemo(() => {
    if (!profile) return [];
    return fromCache
      ? items.filter(({ kind }) => kind === 'team_event')
      : appointmentsOf(profile, events, friendlyMatches);
  }, [profile, fromCache, items, events, friendlyMatches]);
  const friendlies = useFriendlyMatches();
  const tournaments = useTournaments();

  // A detection day is open to all.
  const teamEvents = useMemo(
    () => events.filter(event => isCoachDetectionEvent(event) || isOwn(event)),
    [events, isOwn],
  );

  const refreshAll = useCallback(() => {
    void calendar.refresh();
    void friendlies.refresh();
    void tournaments.refresh();
    refreshCompetitions();
  }, [calendar.refresh, friendlies.refresh, tournaments.refresh]);

  const loadingCalendar = useIsAwaited(calendar);
  const lists = {
    ...useMatchScreenData(profile, calendar.events, appointments),
    appointments,
    myClubId,
    items: calendar.items,
    teamEvents,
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
