/** What the screens read of the leagues. Without a backend there is nothing, and no failure. */
import { collection, limit, orderBy, query, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import {
  type Competition,
  type CompetitionSeason,
  type CompetitionTeam,
  competitionSeasonFromFirestore,
} from '@/core/records/competition';
import {
  type CompetitionFixture,
  competitionFixtureFromFirestore,
  type PlayerCompetitionStats,
} from '@/core/records/competitionResults';
import { HOUR_MS, startOfHour } from '@/core/time';
import {
  competitions,
  fixtures,
  MAX_SEASON_TEAMS,
  ofSeason,
  playerTotals,
  seasons,
  seasonTeams,
} from './competitionRecords';

/**
 * The fallback when the query for coming fixtures is refused: scan this many, and keep those of the
 * last 72 hours.
 */
const SCANNED_FIXTURES = 120;
const RECENT_MS = 72 * HOUR_MS;

const atMost = (max?: number) => (max === undefined ? [] : [limit(max)]);
const byKickoff = (a: CompetitionFixture, b: CompetitionFixture) => a.kickoff_at.getTime() - b.kickoff_at.getTime();

async function listSeasons(competitionId?: string, max = 40): Promise<CompetitionSeason[]> {
  const db = getDb();
  if (!db) return [];
  const all = collection(db, 'competition_seasons');
  const wanted = competitionId ? where('competition_id', '==', competitionId) : orderBy('starts_at', 'desc');
  return readList({
    indexed: query(all, wanted, limit(max)),
    simpler: all,
    read: competitionSeasonFromFirestore,
    keep: season => !competitionId || season.competition_id === competitionId,
    order: (a, b) => b.starts_at.getTime() - a.starts_at.getTime(),
    max,
  });
}

/** The whole season, unless `max` is given. */
async function listFixtures(seasonId: string, max?: number): Promise<CompetitionFixture[]> {
  const db = getDb();
  if (!db) return [];
  const wholeSeason = query(collection(db, 'competition_fixtures'), ofSeason(seasonId));
  return readList({
    indexed: query(wholeSeason, orderBy('kickoff_at'), ...atMost(max)),
    simpler: wholeSeason, // a limit without the order would leave holes in every matchday
    read: competitionFixtureFromFirestore,
    order: byKickoff,
    max,
  });
}

async function listUpcomingFixtures(max = 40): Promise<CompetitionFixture[]> {
  const db = getDb();
  if (!db) return [];
  const all = collection(db, 'competition_fixtures');
  const time = startOfHour();
  return readList({
    indexed: query(all, where('kickoff_at', '>=', time), orderBy('kickoff_at'), limit(max)),
    simpler: query(all, limit(SCANNED_FIXTURES)),
    read: competitionFixtureFromFirestore,
    keep: fixture => fixture.kickoff_at.getTime() >= time.getTime() - RECENT_MS,
    order: byKickoff,
    max,
  });
}

export const competitionLists = {
  getCompetition: async (id: string): Promise<Competition | null> => (await competitions.get(id)) ?? null,
  getSeason: async (id: string): Promise<CompetitionSeason | null> => (await seasons.get(id)) ?? null,
  getFixture: async (id: string): Promise<CompetitionFixture | null> => (await fixtures.get(id)) ?? null,
  /** Two people may have one fixture open: see `followOne`. */
  followFixture: fixtures.followOne.bind(fixtures),
  /** The teams of both sides, as far as they exist. */
  getTeamsOf: async (homeId: string, awayId: string): Promise<CompetitionTeam[]> =>
    (await Promise.all([seasonTeams.get(homeId), seasonTeams.get(awayId)])).filter(team => team !== undefined),
  listSeasons,
  listFixtures,
  listUpcomingFixtures,

  listCompetitions: (max = 40): Promise<Competition[]> => competitions.find(limit(max)),

  listTeams: (seasonId: string): Promise<CompetitionTeam[]> =>
    seasonTeams.find(ofSeason(seasonId), limit(MAX_SEASON_TEAMS)),

  /** The whole season unless `max` is given: the rows come in no order, so any cut may leave out the best scorer. */
  listPlayerStats: (seasonId: string, max?: number): Promise<PlayerCompetitionStats[]> =>
    playerTotals.find(ofSeason(seasonId), ...atMost(max)),
};
