/*
 * Shows the welcome text in the pane of the 'home' tab.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const SupporterHomeScreen = () => (
  <TabPane tab="home" text="Vous trouverez ici l’actualité de vos clubs et les affiches du week-end." />
);
