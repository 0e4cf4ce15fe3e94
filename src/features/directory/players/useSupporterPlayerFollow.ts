import type { PublicUser } from '@/core/accounts/publicUser';
import { isSupporterFreeAccess } from '@/core/lines/lineRoles';
import type { User } from '@/core/records/user';
import { useProductLine } from '@/core/session/useProductLine';
import { useFavorites } from '@/services/favorites/useFavorites';
import { useFollows } from '@/services/favorites/useFollows';

const labelOf = ({ display_name, city, profile }: PublicUser) =>
  [display_name, profile.position, city].filter(Boolean).join(' · ');

/** Supporters follow players; everybody else keeps them among their favourites. */
export function useSupporterPlayerFollow(viewer: Pick<User, 'uid' | 'role'> | undefined) {
  const { productLine } = useProductLine();
  const tribune = isSupporterFreeAccess(viewer?.role, productLine);
  const follows = useFollows(tribune ? viewer?.uid : undefined);
  const favorites = useFavorites(tribune ? undefined : viewer?.uid);
  const { loading, error, refresh } = tribune ? follows : favorites;
  return {
    tribune,
    isFollowingPlayer: (uid: string) => (tribune ? follows.isFollowing('player', uid) : favorites.isFavorite(uid)),
    /** Returns whether the player is followed, or a favourite, now. */
    togglePlayer: (player: PublicUser): Promise<boolean> =>
      tribune
        ? follows.toggle('player', player.uid, labelOf(player))
        : favorites.toggle(player.uid, 'player', !favorites.isFavorite(player.uid)),
    followedPlayers: follows.players,
    loading,
    error,
    refresh,
  };
}
