import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Membership } from '@/core/records/membership';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { useLatest } from '@/core/useLatest';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { STILL_NEXT_MS } from '@/services/events/comingEvents';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES } from '@/services/events/eventRules';

interface NextEvents {
  match?: TeamEvent;
  training?: TeamEvent;
}

async function readNextEvents(teamId: string, clubId?: string): Promise<NextEvents> {
  if (!clubId) return {};
  const since = new Date(now().getTime() - STILL_NEXT_MS);
  const [[match], [training]] = await Promise.all([
    eventLists.listNextOfTeam(clubId, teamId, MATCH_EVENT_TYPES, { since }),
    eventLists.listNextOfTeam(clubId, teamId, TRAINING_EVENT_TYPES, { since }),
  ]);
  return { match, training };
}

export interface SquadEntry {
  player: PublicUser;
  membership: Membership;
}

/** One team of the club, with its squad and what comes next. */
export function useTeamSpace(teamId: string) {
  const workspace = useClubWorkspace();
  const { teamRows, teams, memberships, people, clubId } = workspace;
  const next = useLatest(readNextEvents, teamId, clubId);
  const squad = useMemo(
    () =>
      memberships.flatMap((membership): SquadEntry[] => {
        const player = people.get(membership.player_uid);
        return player?.role === 'player' && membership.team_id === teamId && membership.status === 'active'
          ? [{ player, membership }]
          : [];
      }),
    [memberships, people, teamId],
  );
  return {
    workspace,
    next,
    squad,
    row: teamRows.find(row => row.teamId === teamId),
    team: teams.find(({ id }) => id === teamId),
  };
}
