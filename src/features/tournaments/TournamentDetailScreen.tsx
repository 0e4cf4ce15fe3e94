import type { User } from '@/core/records/user';
import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  tournamentId: string;
  profile: User;
  onBack: () => void;
}

export const TournamentDetailScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Tournoi"
    text="Vous pourrez ici inscrire votre équipe à ce tournoi, puis suivre ses poules et ses résultats."
    onBack={onBack}
  />
);
