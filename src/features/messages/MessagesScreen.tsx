import { TabPane } from '@/kits/panes/TabPane';

export const MessagesScreen = () => (
  <TabPane tab="messages" text="Vous trouverez ici vos conversations, en tête-à-tête ou avec votre équipe." />
);
