/*
 * Gathers what the page of a team shows. The workspace is read first, because its clubId is an
 * argument of the two other reads, and both give an empty result while there is no club. The
 * team's row and its record are then picked out of the workspace by teamId.
 */
import { useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useLatest } from '@/core/useLatest';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useTeamSizes } from '@/kits/club/workspace/useTeamSizes';
import { type RosterPlayer, readPlayers } from '@/services/clubs/clubRoster';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES } from '@/services/events/eventRules';

interface NextEvents {
  match?: TeamEvent;
  training?: TeamEvent;
}

async function readNextEvents(teamId: string, clubId?: string): Promise<NextEvents> {
  if (!clubId) return {};
  // Both lists are read at the same time and the first event of each is kept. A list that comes
  // back empty leaves its field undefined.
  const [[match], [training]] = await Promise.all([
    eventLists.listNextOfTeam(clubId, teamId, MATCH_EVENT_TYPES),
    eventLists.listNextOfTeam(clubId, teamId, TRAINING_EVENT_TYPES),
  ]);
  return { match, training };
}

/** The others are behind "Voir les 24 joueurs". */
const FIRST_PLAYERS = 8;

const readFirstPlayers = async (teamId: string, clubId?: string): Promise<readonly RosterPlayer[]> =>
  clubId ? (await readPlayers(clubId, { teamId, size: FIRST_PLAYERS })).rows : [];

/** One team of the club, with its first players and what comes next. */
export function useTeamSpace(teamId: string) {
  const workspace = useClubWorkspace();
  const { teamRows, teams, clubId } = workspace;
  const next = useLatest(readNextEvents, teamId, clubId);
  const squad = useLatest(readFirstPlayers, teamId, clubId);
  // filter builds a new array at each call. The memo keeps the same one until teamRows or teamId
  // changes, so useTeamSizes is not handed a new list at each render.
  const own = useMemo(() => teamRows.filter(row => row.teamId === teamId), [teamRows, teamId]);
  const [row] = useTeamSizes(own, workspace);
  return { workspace, next, squad, row, team: teams.find(({ id }) => id === teamId) };
}
