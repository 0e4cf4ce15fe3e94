import { TabPane } from '@/kits/panes/TabPane';

export const MercatoScreen = () => (
  <TabPane
    tab="recrutement"
    text="Vous trouverez ici les annonces des clubs, les détections, les stages et l’annuaire des joueurs."
  />
);
