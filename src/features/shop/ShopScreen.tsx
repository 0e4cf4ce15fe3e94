import { Pane } from '@/kits/panes/Pane';

export const ShopScreen = () => (
  <Pane
    title="Boutique"
    icon="bag"
    text="Vous trouverez ici la boutique Korvel : maillots, équipements et accessoires."
  />
);
