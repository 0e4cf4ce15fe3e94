/*
 * Joins two readings for the competition screens: the leagues with their seasons, defined here,
 * and the fixtures to come, which the dashboard's services provide. The hook merges their values,
 * loading states and errors into one result. The refresh function works outside React on the same
 * two readings, so it can follow a change made elsewhere.
 */
import { createReadings } from '@/core/readings';
import type { Competition, CompetitionSeason } from '@/core/records/competition';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { useReading } from '@/core/useReading';
import { competitionLists } from '@/services/competitions/competitionLists';
import { fixturesReading } from '@/services/dashboard/calendarReadings';
import { NONE } from '@/services/dashboard/none';

interface CompetitionLists {
  competitions: readonly Competition[];
  /** Newest first. */
  seasons: readonly CompetitionSeason[];
  /** To come, soonest first. */
  fixtures: readonly CompetitionFixture[];
  /** Until the lists are there for the first time. */
  loading: boolean;
  error?: unknown;
}

type Leagues = Pick<CompetitionLists, 'competitions' | 'seasons'>;
const leagues = createReadings<Leagues>();
/**
 * The key is empty because the lists depend on no argument.
 */
const leaguesReading = () =>
  leagues([], async () => {
    const [competitions, seasons] = await Promise.all([
      competitionLists.listCompetitions(),
      competitionLists.listSeasons(),
    ]);
    return { competitions, seasons };
  });

/** Reads them again where they are shown. */
export function refreshCompetitions(): void {
  // A reading with neither value nor error has not finished a first load, so there is nothing to
  // renew. A failed one is included, which gives it another try. The catch keeps a rejected
  // refresh from surfacing as an unhandled rejection.
  for (const reading of [leaguesReading(), fixturesReading()])
    if (reading.get().value || reading.get().error) void reading.refresh().catch(() => undefined);
}

/** The leagues, their seasons and their next fixtures. */
export function useCompetitions(): CompetitionLists {
  const all = useReading(leaguesReading());
  const coming = useReading(fixturesReading());
  // Each list falls back by itself, so leagues can show while fixtures still load or have failed.
  // When both fail, the leagues' error is the one reported.
  return {
    competitions: all.value?.competitions ?? NONE,
    seasons: all.value?.seasons ?? NONE,
    fixtures: coming.value ?? NONE,
    loading: (all.loading && !all.value) || (coming.loading && !coming.value),
    error: all.error ?? coming.error,
  };
}
