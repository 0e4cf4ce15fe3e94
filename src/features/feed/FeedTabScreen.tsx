import { TabPane } from '@/kits/panes/TabPane';

export const FeedTabScreen = () => (
  <TabPane tab="feed" text="Vous trouverez ici le fil de la communauté et la question de la semaine." />
);
