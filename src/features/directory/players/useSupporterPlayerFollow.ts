/*
 * Gives one way to follow a player, backed by follows for some viewers and by favourites for the
 * rest. The viewer's role and the product line decide which, and the state, the toggle and the
 * loading fields all come from that same side.
 */
import { useCallback } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { isSupporterFreeAccess } from '@/core/lines/lineRoles';
import type { User } from '@/core/records/user';
import { useProductLine } from '@/core/session/useProductLine';
import { useFavorites } from '@/services/favorites/useFavorites';
import { useFollows } from '@/services/favorites/useFollows';

/**
 * Leaves out missing parts along with their separators: a name and a city without a position give
 * "name · city".
 */
const labelOf = ({ display_name, city, profile }: PublicUser) =>
  [display_name, profile.position, city].filter(Boolean).join(' · ');

/** Supporters follow players; everybody else keeps them among their favourites. */
export function useSupporterPlayerFollow(viewer: Pick<User, 'uid' | 'role'> | undefined) {
  const { productLine } = useProductLine();
  const tribune = isSupporterFreeAccess(viewer?.role, productLine);
  // Both hooks run on every render, because React needs a fixed order of hooks. The side that
  // isn't used gets no uid.
  const follows = useFollows(tribune ? viewer?.uid : undefined);
  const favorites = useFavorites(tribune ? undefined : viewer?.uid);
  // The functions are taken out so that the callbacks below depend on them and not on the whole
  // result objects.
  const { isFollowing, toggle: toggleFollow } = follows;
  const { isFavorite, toggle: toggleFavorite } = favorites;

  // Follows are looked up by kind and uid, favourites by uid alone.
  const isFollowingPlayer = useCallback(
    (uid: string) => (tribune ? isFollowing('player', uid) : isFavorite(uid)),
    [tribune, isFollowing, isFavorite],
  );
  /** Returns whether the player is followed, or a favourite, now. */
  const togglePlayer = useCallback(
    (player: PublicUser): Promise<boolean> =>
      tribune
        ? toggleFollow('player', player.uid, labelOf(player))
        : toggleFavorite(player.uid, 'player', !isFavorite(player.uid)),
    [tribune, toggleFollow, toggleFavorite, isFavorite],
  );
  // Taken from the active side only, whereas the followed players in the result come from the
  // follows in either case.
  const { loading, error, refresh } = tribune ? follows : favorites;
  return { tribune, isFollowingPlayer, togglePlayer, followedPlayers: follows.players, loading, error, refresh };
}
