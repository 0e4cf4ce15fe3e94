/*
 * Shows one fixed sentence as the `home` tab's pane.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const PlayerFootballHubScreen = () => (
  <TabPane
    tab="home"
    text="Vous trouverez ici votre prochain match, vos convocations et votre activité de la semaine."
  />
);
