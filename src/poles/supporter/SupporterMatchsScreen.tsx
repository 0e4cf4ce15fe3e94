/*
 * Shows the matches text in the pane of the 'matchs' tab.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const SupporterMatchsScreen = () => (
  <TabPane tab="matchs" text="Vous suivrez ici les matchs de vos clubs, avant, pendant et après le coup d’envoi." />
);
