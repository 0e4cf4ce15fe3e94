import { MercatoOver } from '@/features/mercato/MercatoOver';
import { ProPlayerGroupScreen } from './ProPlayerGroupScreen';

/** The squad tab of professional players. */
export const ProPlayerSquadScreen = () => (
  <MercatoOver postScope="pro">
    <ProPlayerGroupScreen />
  </MercatoOver>
);
