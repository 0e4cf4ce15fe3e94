import { TabPane } from '@/kits/panes/TabPane';

export const ProPlayerSquadScreen = () => (
  <TabPane
    tab="recrutement"
    text="Vous trouverez ici votre effectif et les opportunités qui correspondent à votre profil."
  />
);
