/** The stored table of a season: a copy of what its fixtures say, which only its organizers may write. */
import { deleteField, serverTimestamp, type Transaction } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { CompetitionSeason } from '@/core/records/competition';
import type { CompetitionFixture, StandingsRow } from '@/core/records/competitionResults';
import { competitions, fixtures, ofSeason, requireSeason, seasons, seasonTeams, tables } from './competitionRecords';
import { computeCompetitionStandings } from './standings';

export const keepsTableOf = (season: CompetitionSeason): boolean =>
  season.organizer_uids.includes(signedInAccount()?.uid ?? '');

/** A failed read must reject here, or an empty table would be stored. */
async function computeRows({ id, competition_id }: CompetitionSeason): Promise<StandingsRow[]> {
  const [competition, teams, played] = await Promise.all([
    competitions.get(competition_id),
    seasonTeams.find(ofSeason(id)),
    fixtures.find(ofSeason(id)),
  ]);
  return computeCompetitionStandings(teams, played, competition?.rules);
}

export const recomputeAndPersistStandings = (seasonId: string): Promise<StandingsRow[]> =>
  transact(async tx => {
    // A transaction can't lock a query, so it reads the table before the fixtures. Every change of
    // a result also writes the table, so the slower of two concurrent runs is retried and recounts.
    const [season] = await Promise.all([requireSeason(tx, seasonId), tables.getIn(tx, seasonId)]);
    const rows = await computeRows(season);
    const table = { season_id: seasonId, competition_id: season.competition_id, rows, outdated_by: deleteField() };
    tx.set(tables.at(seasonId), { ...table, updated_at: serverTimestamp() }, { merge: true });
    return rows;
  });

/**
 * A contesting club may not write the rows, but may mark them outdated, so that readers use the
 * fixtures.
 */
export function markTableOutdated(tx: Transaction, { id, season_id, competition_id }: CompetitionFixture): void {
  const mark = { season_id, competition_id, outdated_by: id, updated_at: serverTimestamp() };
  tx.set(tables.at(season_id), mark, { merge: true });
}

async function replaceMissingTable(seasonId: string): Promise<StandingsRow[]> {
  const season = await seasons.get(seasonId);
  if (!season) return [];
  const rows = await computeRows(season);
  if (keepsTableOf(season))
    await bestEffort('[competitions] store standings', () => recomputeAndPersistStandings(seasonId));
  return rows;
}

export async function getStandings(seasonId: string): Promise<StandingsRow[]> {
  const table = await tables.get(seasonId);
  if (table && !table.outdated_by) return table.rows;
  return replaceMissingTable(seasonId);
}
