import { TabPane } from '@/features/panes/TabPane';

export const MatchsScreen = () => (
  <TabPane
    tab="matchs"
    text="Vous trouverez ici le calendrier de la saison, les convocations, les matchs amicaux et les compétitions."
  />
);
