/** The collections of the leagues, and the steps that their commands share. */
import { serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import {
  type CompetitionSeason,
  competitionFromFirestore,
  competitionSeasonFromFirestore,
  competitionTeamFromFirestore,
} from '@/core/records/competition';
import {
  type CompetitionFixture,
  competitionFixtureFromFirestore,
  competitionStandingsFromFirestore,
  playerCompetitionStatsFromFirestore,
} from '@/core/records/competitionResults';
import type { PlayerStatsRow } from './playerStats';

export const competitions = new RecordSet('competitions', competitionFromFirestore);
export const seasons = new RecordSet('competition_seasons', competitionSeasonFromFirestore);
export const seasonTeams = new RecordSet('competition_teams', competitionTeamFromFirestore);
export const fixtures = new RecordSet('competition_fixtures', competitionFixtureFromFirestore);
export const tables = new RecordSet('competition_standings', competitionStandingsFromFirestore);
export const playerTotals = new RecordSet('player_competition_stats', playerCompetitionStatsFromFirestore);

/**
 * Caps how many teams `listTeams` reads for one season.
 */
export const MAX_SEASON_TEAMS = 64;

/**
 * Matches on the `season_id` field and not on the record's id, so a record without that field is
 * not found.
 */
export const ofSeason = (seasonId: string) => where('season_id', '==', seasonId);

/** The stamps of a new record. */
export const stamps = () => ({ created_at: serverTimestamp(), updated_at: serverTimestamp() });

/**
 * A Firestore transaction must do its reads before its first write, so call this and
 * `requireFixture` ahead of any update.
 */
export async function requireSeason(tx: Transaction, seasonId: string): Promise<CompetitionSeason> {
  const season = await seasons.getIn(tx, seasonId);
  if (!season) throw new Error('Saison introuvable');
  return season;
}

export async function requireFixture(tx: Transaction, fixtureId: string): Promise<CompetitionFixture> {
  const fixture = await fixtures.getIn(tx, fixtureId);
  if (!fixture) throw new Error('Match introuvable');
  return fixture;
}

/**
 * `update` changes just the named fields and fails if the fixture doesn't exist. `updated_at`
 * comes last, so a value in `fields` can't replace the server's time.
 */
export function updateFixture(tx: Transaction, fixtureId: string, fields: object): void {
  tx.update(fixtures.at(fixtureId), { ...fields, updated_at: serverTimestamp() });
}

/**
 * One row per player and season, with an id that can be built without a query: `season` and `zoe`
 * give `season_zoe`.
 */
export const playerTotalsId = (seasonId: string, uid: string): string => `${seasonId}_${uid}`;

export function writePlayerTotals(
  tx: Transaction,
  season_id: string,
  competition_id: string,
  rows: readonly PlayerStatsRow[],
): void {
  for (const row of rows) {
    // Rows hold finished totals, not amounts to add, so they must be worked out from rows read in
    // the same transaction. The season and competition given here win over any in the row, and the
    // merge leaves other stored fields alone.
    const fields = { ...row, season_id, competition_id, updated_at: serverTimestamp() };
    tx.set(playerTotals.at(playerTotalsId(season_id, row.uid)), fields, { merge: true });
  }
}
