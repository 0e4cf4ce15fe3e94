import { TabPane } from '@/kits/panes/TabPane';

export const SmartTacticsPortalScreen = () => (
  <TabPane tab="feed" text="Vous préparerez ici vos compositions, vos schémas tactiques et vos séances." />
);
