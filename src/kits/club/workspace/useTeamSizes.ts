import { useMemo } from 'react';
import { createReadings } from '@/core/readings';
import { useReading } from '@/core/useReading';
import { countPlayersOfTeams } from '@/services/clubs/clubRoster';
import type { ClubTeamRow } from './clubAggregations';
import type { ClubWorkspace } from './useClubWorkspace';

const readings = createReadings<ReadonlyMap<string, number>>();

/** These rows with the number of their players, which the server counts for each: ask only for those that are shown. */
export function useTeamSizes(rows: readonly ClubTeamRow[], workspace: ClubWorkspace): ClubTeamRow[] {
  const { clubId, teams, staffMemberships, counts } = workspace;
  const shown = teams.filter(({ id }) => rows.some(({ teamId }) => teamId === id));
  const reading =
    clubId && shown.length > 0
      ? readings([clubId, ...shown.map(({ id }) => id)], () => countPlayersOfTeams(clubId, shown, staffMemberships))
      : undefined;
  const { value } = useReading(reading, String(counts.members));
  return useMemo(() => rows.map(row => ({ ...row, licensedCount: value?.get(row.teamId) })), [rows, value]);
}
