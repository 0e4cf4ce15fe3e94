import type { Competition, CompetitionSeason } from '@/core/records/competition';
import type { CompetitionFixture } from '@/core/records/competitionResults';

export interface CompetitionLists {
  competitions: readonly Competition[];
  seasons: readonly CompetitionSeason[];
  fixtures: readonly CompetitionFixture[];
  loading: boolean;
}

type Competitions = CompetitionLists & { refresh: () => Promise<void> };

const UNREAD: Competitions = { competitions: [], seasons: [], fixtures: [], loading: false, refresh: async () => {} };

/** The leagues, their seasons and their next fixtures. It reads nothing yet, so empty lists don't mean "none". */
export const useCompetitions = (_reloadKey = 0): Competitions => UNREAD;
