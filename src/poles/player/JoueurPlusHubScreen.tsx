/*
 * Shows one fixed sentence as the pane of the `plus` tab.
 */
import { TabPane } from '@/features/panes/TabPane';

export const JoueurPlusHubScreen = () => (
  <TabPane
    tab="plus"
    text="Vous trouverez ici le reste de votre espace : progression, club, reels, messages, covoiturage et boutique."
  />
);
