/*
 * Shows a player through the shared public profile page, titled "Joueur", with the back and
 * contact actions passed through.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import { PublicProfilePage } from './PublicProfilePage';

interface Props {
  player: PublicUser;
  onBack: () => void;
  onContact: (player: PublicUser) => void;
}

export const PlayerProfileScreen = ({ player, ...actions }: Props) => (
  <PublicProfilePage title="Joueur" user={player} {...actions} />
);
