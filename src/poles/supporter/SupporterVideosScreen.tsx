/*
 * Shows the videos text in the pane of the 'reels' tab.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const SupporterVideosScreen = () => (
  <TabPane tab="reels" text="Vous trouverez ici les buts et les temps forts en vidéo." />
);
