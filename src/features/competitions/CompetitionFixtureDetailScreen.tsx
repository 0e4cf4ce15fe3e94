import type { User } from '@/core/records/user';
import { MatchPurposeScreen } from '@/kits/match/MatchPurpose';

interface Props {
  fixtureId: string;
  profile: User;
  onBack: () => void;
  onOpenTeamEvent?: (eventId: string) => void;
}

export const CompetitionFixtureDetailScreen = ({ onBack }: Props) => (
  <MatchPurposeScreen
    title="Match"
    text="Vous pourrez ici suivre ce match de compétition, puis soumettre ou contester son résultat."
    onBack={onBack}
  />
);
