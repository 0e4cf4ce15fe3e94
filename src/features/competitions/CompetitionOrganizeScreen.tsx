import type { User } from '@/core/records/user';
import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  profile: User;
  onBack: () => void;
  onCreated: (seasonId: string) => void;
}

export const CompetitionOrganizeScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Organiser"
    text="Vous pourrez ici créer une saison, ajouter ses équipes et générer son calendrier."
    onBack={onBack}
  />
);
