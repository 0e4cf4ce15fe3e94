/*
 * Fills the home tab's pane with one fixed sentence for coaches.
 */
import { TabPane } from '@/features/panes/TabPane';

export const CoachPortalScreen = () => (
  <TabPane tab="home" text="Vous piloterez ici vos équipes et vos événements, de la convocation au bilan." />
);
