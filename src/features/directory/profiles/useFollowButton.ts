import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useSupporterPlayerFollow } from '../players/useSupporterPlayerFollow';

/** What the player shows to this viewer. The backend decides by role, club, bookmark and follow. */
const readDetails = async (playerUid: string, viewerUid?: string): Promise<PublicUser | null> =>
  viewerUid ? usersService.getPublicById(playerUid, { viewerUid }) : null;

/** The button that follows a player or keeps them as a favourite, and the player with the contacts that this opens. */
export function useFollowButton(player: PublicUser, viewer: User | undefined) {
  const { requireAuth } = useRequireAuth();
  const { tribune, isFollowingPlayer, togglePlayer } = useSupporterPlayerFollow(viewer);
  const details = useLatest(readDetails, player.uid, viewer?.uid);
  const { run, isBusy } = useCommand();
  const isFollowing = isFollowingPlayer(player.uid);

  const [add, remove] = tribune
    ? ['Suivre ce joueur', 'Ne plus suivre']
    : ['Ajouter aux favoris', 'Retirer des favoris'];
  function toggle(): void {
    if (!requireAuth(`Connectez-vous pour ${tribune ? 'suivre ce joueur' : 'enregistrer des favoris'}.`)) return;
    void run('Action impossible.', async () => {
      await togglePlayer(player);
      void details.reload(); // some contacts are for connections only
    });
  }
  return {
    tribune,
    isFollowing,
    label: isFollowing ? remove : add,
    toggle,
    isBusy,
    player: loadedValue(details) ?? player,
  };
}
