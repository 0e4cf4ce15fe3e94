/*
 * Shows the clubs text in the pane of the 'plus' tab.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const SupporterClubsScreen = () => (
  <TabPane tab="plus" text="Vous retrouverez ici les clubs que vous suivez, et ceux qui jouent près de chez vous." />
);
