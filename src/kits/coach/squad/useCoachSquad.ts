import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { playersAmong } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import { type LoadState, useReading } from '@/core/useReading';
import { filterMembersForTeam, filterPendingForTeam } from '../coachTeams';
import { useCoachTheme } from '../look/useCoachTheme';
import { type SquadRecords, squadReading } from './squadReadings';

export interface CoachSquad extends SquadRecords, LoadState {
  /** The players of the active team. Outside the coach's shell, which has one, all of the club's. */
  teamMembers: PublicUser[];
  /** The requests to join that wait, for the active team. */
  pending: Membership[];
}

const NO_SQUAD: SquadRecords = { memberships: [], members: [] };

/** The club's people, narrowed to the coach's active team. */
export function useCoachSquad(clubId?: string, viewer?: 'player' | 'staff'): CoachSquad {
  const { teamId, hasNoTeam } = useCoachTheme();
  const {
    value = NO_SQUAD,
    loading,
    error,
    refresh,
  } = useReading(clubId && !hasNoTeam ? squadReading(clubId, viewer) : undefined);
  const { memberships, members } = value;
  return useMemo(
    () => ({
      memberships,
      members,
      teamMembers: filterMembersForTeam(playersAmong(members), memberships, teamId),
      pending: filterPendingForTeam(memberships, teamId),
      loading,
      error,
      refresh,
    }),
    [memberships, members, teamId, loading, error, refresh],
  );
}
