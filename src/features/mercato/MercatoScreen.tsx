import { TabPane } from '@/kits/panes/TabPane';

interface Props {
  /** Lists professional posts only. */
  postScope?: 'pro';
}

export const MercatoScreen = (_props: Props) => (
  <TabPane
    tab="recrutement"
    text="Vous trouverez ici les annonces des clubs, les détections, les stages et l’annuaire des joueurs."
  />
);
