import type { PublicUser } from '@/core/accounts/publicUser';
import { PublicProfilePage } from './PublicProfilePage';

interface Props {
  player: PublicUser;
  onBack: () => void;
  /** Left out on one's own profile. */
  onContact?: (player: PublicUser) => void;
}

export const PlayerProfileScreen = ({ player, ...actions }: Props) => (
  <PublicProfilePage title="Joueur" user={player} {...actions} />
);
