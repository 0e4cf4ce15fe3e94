import { MercatoOver } from './MercatoOver';
import { ProPlayerGroupScreen } from './ProPlayerGroupScreen';

/** The squad tab of professional players. */
export const ProPlayerSquadScreen = () => (
  <MercatoOver postScope="pro" backTo="Groupe">
    <ProPlayerGroupScreen />
  </MercatoOver>
);
