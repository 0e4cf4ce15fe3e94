import { useCallback, useMemo } from 'react';
import { playersAmong } from '@/core/clubs/affiliation';
import type { User } from '@/core/records/user';
import { useReading } from '@/core/useReading';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { squadReading } from '@/kits/coach/squad/squadReadings';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';

/** The events, live, and the players that all chapters work on. */
export function useCoachPortal(profile: User | undefined): CoachPortalChapterProps {
  const { hasNoTeam } = useCoachTheme();
  // Without a team, a coach has their own events, and no squad.
  const clubId = hasNoTeam ? undefined : profile?.profile.club_id?.trim() || undefined;
  const calendar = useLiveTeamEvents(profile?.uid, clubId);
  const squad = useReading(clubId ? squadReading(clubId) : undefined);
  const members = useMemo(() => playersAmong(squad.value?.members ?? []), [squad.value]);
  const { refresh: refreshEvents } = calendar;
  const { refresh: refreshSquad } = squad;
  const onRefresh = useCallback(async () => {
    await Promise.all([refreshEvents(), refreshSquad()]);
  }, [refreshEvents, refreshSquad]);
  return {
    profile,
    events: calendar.events,
    calledOff: calendar.calledOff,
    members,
    onRefresh,
    load: {
      loading: calendar.loading || squad.loading,
      error: calendar.error ?? squad.error,
      isKnown: calendar.isKnown && (clubId === undefined || squad.value !== undefined),
    },
  };
}
