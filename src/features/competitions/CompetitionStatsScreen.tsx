import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  seasonId: string;
  onBack: () => void;
}

export const CompetitionStatsScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Stats saison"
    text="Vous pourrez ici consulter les meilleurs buteurs et passeurs de cette saison."
    onBack={onBack}
  />
);
