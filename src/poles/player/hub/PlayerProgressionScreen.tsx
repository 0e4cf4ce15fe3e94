import { TabPane } from '@/kits/panes/TabPane';

export const PlayerProgressionScreen = () => (
  <TabPane tab="progression" text="Vous suivrez ici votre niveau, vos badges et vos objectifs." />
);
