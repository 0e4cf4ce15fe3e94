/*
 * Loads a season with its fixtures, standings and player statistics as one reading under the
 * season's id, and hands it to the screens as flat fields. The four requests run side by side and
 * succeed or fail together. Until a value exists the fields hold empty defaults, so callers can
 * render without checking for undefined.
 */
import { createReadings } from '@/core/readings';
import type { CompetitionSeason } from '@/core/records/competition';
import type { CompetitionFixture, PlayerCompetitionStats, StandingsRow } from '@/core/records/competitionResults';
import { useReading } from '@/core/useReading';
import { competitionsService } from '@/services/competitions/competitionsService';

interface SeasonRecords {
  season: CompetitionSeason | null;
  fixtures: CompetitionFixture[];
  standings: StandingsRow[];
  playerStats: PlayerCompetitionStats[];
}

const NOTHING: SeasonRecords = { season: null, fixtures: [], standings: [], playerStats: [] };

const seasons = createReadings<SeasonRecords>();
const seasonReading = (id: string) =>
  seasons([id], async () => {
    // One rejected request rejects the whole reading, so a table is never combined with fixtures
    // that failed to load.
    const [season, fixtures, standings, playerStats] = await Promise.all([
      competitionsService.getSeason(id),
      competitionsService.listFixtures(id),
      competitionsService.getStandings(id),
      competitionsService.listPlayerStats(id),
    ]);
    return { season, fixtures, standings, playerStats };
  });

/** One season, read together for its dashboard, its table and its statistics. */
export function useCompetitionSeason(seasonId: string) {
  const { value, loading, error, refresh } = useReading(seasonReading(seasonId));
  // Loading counts only while there is no value: a refresh leaves the figures on screen instead of
  // going back to a spinner.
  return { ...(value ?? NOTHING), source: { loading: loading && !value, error, refresh } };
}
