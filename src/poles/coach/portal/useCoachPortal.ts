/*
 * Joins the club's live events and its squad into the one set of props that the portal's chapters
 * take. Both are read for the same club id, and their loading, error and known states are merged
 * into one.
 */
import { useCallback } from 'react';
import type { User } from '@/core/records/user';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';

/** The events, live, and the players that all chapters work on. */
export function useCoachPortal(profile: User | undefined): CoachPortalChapterProps {
  // A missing or blank id becomes undefined, the case that isKnown tests below: without a club, it
  // doesn't wait for a squad.
  const clubId = profile?.profile.club_id?.trim() || undefined;
  const calendar = useLiveTeamEvents(profile?.uid, clubId);
  const squad = useCoachSquad(clubId);
  const { refresh: refreshEvents } = calendar;
  const { refresh: refreshSquad } = squad;
  const onRefresh = useCallback(async () => {
    // Both reads start together, and if either rejects, so does the refresh.
    await Promise.all([refreshEvents(), refreshSquad()]);
  }, [refreshEvents, refreshSquad]);
  return {
    profile,
    events: calendar.events,
    calledOff: calendar.calledOff,
    members: squad.teamMembers,
    onRefresh,
    load: {
      loading: calendar.loading || squad.loading,
      error: calendar.error ?? squad.error,
      isKnown: calendar.isKnown && (clubId === undefined || squad.isRead),
    },
  };
}
