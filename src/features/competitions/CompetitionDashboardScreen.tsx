import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  seasonId: string;
  onBack: () => void;
  onOpenStandings: () => void;
  onOpenFixture: (fixtureId: string) => void;
  onOpenStats?: () => void;
}

export const CompetitionDashboardScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Compétition"
    text="Vous pourrez ici suivre le calendrier et les résultats de cette saison."
    onBack={onBack}
  />
);
