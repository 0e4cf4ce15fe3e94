import type { User } from '@/core/records/user';
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import { MatchPurposeChapter } from '@/kits/match/MatchPurpose';
import type { CompetitionLists } from './useCompetitions';

interface Props extends CompetitionLists, PullToRefresh {
  /** Undefined for a guest. */
  profile: User | undefined;
  onOpenSeason: (seasonId: string) => void;
  onOpenFixture: (fixtureId: string) => void;
  onOrganize?: () => void;
}

export const MatchCompetitionsChapter = ({ refreshing, onRefresh }: Props) => (
  <MatchPurposeChapter
    title="Compétitions"
    text="Vous pourrez ici suivre les championnats, leurs classements et leurs résultats."
    {...{ refreshing, onRefresh }}
  />
);
