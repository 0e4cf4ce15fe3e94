import { useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { eventBelongsToTeam, teamPlayerUids } from '@/kits/coach/coachTeams';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';

/** The active team's among the club's events: what a coach has to do next shouldn't be another team's match. */
export function useTeamEvents({ profile, events }: Pick<CoachPortalChapterProps, 'profile' | 'events'>): TeamEvent[] {
  const { teamId } = useCoachTheme();
  const { memberships } = useCoachSquad(profile?.profile.club_id?.trim());
  return useMemo(() => {
    const players = teamPlayerUids(memberships, teamId);
    return events.filter(event => eventBelongsToTeam(event, teamId, players));
  }, [events, memberships, teamId]);
}
