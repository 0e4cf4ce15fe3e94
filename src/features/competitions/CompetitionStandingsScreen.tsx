import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  seasonId: string;
  onBack: () => void;
}

export const CompetitionStandingsScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Classement"
    text="Vous pourrez ici consulter le classement de cette saison."
    onBack={onBack}
  />
);
