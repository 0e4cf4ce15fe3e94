import { TabPane } from '@/kits/panes/TabPane';

export const LazyReelsScreen = () => (
  <TabPane tab="reels" text="Vous trouverez ici les plus belles actions de la communauté, en vidéos courtes." />
);
