import { TabPane } from '@/kits/panes/TabPane';

export const PlayerSaisonScreen = () => (
  <TabPane tab="feed" text="Vous suivrez ici votre saison : matchs joués, buts, passes décisives et temps de jeu." />
);
