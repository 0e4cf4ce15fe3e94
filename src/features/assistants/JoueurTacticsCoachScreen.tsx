import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';

/** A player's tactics assistant. It doesn't answer yet. */
export const JoueurTacticsCoachScreen = ({ onBack }: { onBack: () => void }) => (
  <Page title="Coach tactique" onBack={onBack}>
    <KorvelText>Vous travaillerez ici votre placement et votre lecture du jeu.</KorvelText>
  </Page>
);
