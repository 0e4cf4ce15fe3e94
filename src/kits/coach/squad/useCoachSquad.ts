import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { playersAmong } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import { type LoadState, useReading } from '@/core/useReading';
import { filterMembersForTeam, filterPendingForTeam } from '../coachTeams';
import { useCoachTheme } from '../look/useCoachTheme';
import { type SquadRecords, squadReading } from './squadReadings';

export interface CoachSquad extends SquadRecords, LoadState {
  /** False until there is an answer. */
  isRead: boolean;
  /** The players of the active team; without a team, the club's. */
  teamMembers: PublicUser[];
  /** The requests to join that wait, for the active team. */
  pending: Membership[];
}

const NO_SQUAD: SquadRecords = { memberships: [], members: [] };

/** The coach's active team. */
export function useCoachSquad(clubId?: string, viewer?: 'player' | 'staff'): CoachSquad {
  const { teamId, isTeamKnown } = useCoachTheme();
  const reading = useReading(clubId && isTeamKnown ? squadReading(clubId, teamId, viewer) : undefined);
  const { error, refresh } = reading;
  const loading = reading.loading || Boolean(clubId && !isTeamKnown);
  const isRead = reading.value !== undefined;
  const { memberships, members } = reading.value ?? NO_SQUAD;
  return useMemo(
    () => ({
      memberships,
      members,
      isRead,
      teamMembers: filterMembersForTeam(playersAmong(members), memberships, teamId),
      pending: filterPendingForTeam(memberships, teamId),
      loading,
      error,
      refresh,
    }),
    [memberships, members, isRead, teamId, loading, error, refresh],
  );
}
