import type { User } from '@/core/records/user';
import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  profile: User;
  onBack: () => void;
  onCreated: (tournamentId: string) => void;
}

export const CreateTournamentScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Créer un tournoi"
    text="Vous pourrez ici publier un tournoi et l’ouvrir aux inscriptions des clubs."
    onBack={onBack}
  />
);
