/*
 * Shows the competitions text in the pane of the 'feed' tab.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const SupporterCompetitionsScreen = () => (
  <TabPane tab="feed" text="Vous trouverez ici les classements et les résultats des compétitions." />
);
