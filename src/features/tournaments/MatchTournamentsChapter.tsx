import type { Tournament } from '@/core/records/tournament';
import type { User } from '@/core/records/user';
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import { MatchPurposeChapter } from '@/kits/match/MatchPurpose';

interface Props extends PullToRefresh {
  /** Undefined for a guest. */
  profile: User | undefined;
  tournaments: readonly Tournament[];
  loading: boolean;
  onOpenTournament: (tournamentId: string) => void;
  onCreateTournament?: () => void;
  myClubId?: string;
}

export const MatchTournamentsChapter = ({ refreshing, onRefresh }: Props) => (
  <MatchPurposeChapter
    title="Tournois"
    text="Vous pourrez ici trouver un tournoi, y inscrire votre équipe et suivre ses résultats."
    {...{ refreshing, onRefresh }}
  />
);
