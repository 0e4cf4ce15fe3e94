import { TabPane } from '@/features/panes/TabPane';

export const ShopScreen = () => (
  <TabPane tab="shop" text="Vous trouverez ici la boutique Korvel : maillots, équipements et accessoires." />
);
