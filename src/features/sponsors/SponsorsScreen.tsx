import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';

/** Sponsors' offers and clubs' funding goals. It lists none yet. */
export const SponsorsScreen = ({ onBack }: { onBack?: () => void }) => (
  <Page title="Sponsors" onBack={onBack}>
    <KorvelText>Vous trouverez ici les offres des sponsors et les objectifs de financement des clubs.</KorvelText>
  </Page>
);
