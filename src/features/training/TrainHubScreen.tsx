import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';

interface Props {
  onBack: () => void;
  initialView?: 'hub' | 'ai' | 'coach';
}

/** A player's training away from the team. It has no sessions yet. */
export const TrainHubScreen = ({ onBack }: Props) => (
  <Page title="Entraînement" onBack={onBack}>
    <KorvelText>Vous trouverez ici vos séances et vos exercices.</KorvelText>
  </Page>
);
