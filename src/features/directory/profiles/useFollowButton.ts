import type { Contacts } from '@/core/accounts/contactPrivacy';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useSupporterPlayerFollow } from '../players/useSupporterPlayerFollow';

const NO_CONTACTS: Contacts = {};

/** What the player shows to this viewer. The backend decides by role, bookmark and follow. */
async function readContacts(playerUid: string, viewerUid?: string): Promise<Contacts> {
  const person = viewerUid ? await usersService.getPublicById(playerUid, { viewerUid }) : null;
  return person ? { phone: person.phone, email: person.email, other_contact: person.other_contact } : NO_CONTACTS;
}

/** The button that follows a player or keeps them as a favourite, and the contacts that this opens. */
export function useFollowButton(player: PublicUser, viewer: User | undefined) {
  const { requireAuth } = useRequireAuth();
  const { tribune, isFollowingPlayer, togglePlayer } = useSupporterPlayerFollow(viewer);
  const contacts = useLatest(readContacts, player.uid, viewer?.uid);
  const { run, isBusy } = useCommand();
  const isFollowing = isFollowingPlayer(player.uid);

  const [add, remove] = tribune
    ? ['Suivre ce joueur', 'Ne plus suivre']
    : ['Ajouter aux favoris', 'Retirer des favoris'];
  function toggle(): void {
    if (!requireAuth(`Connectez-vous pour ${tribune ? 'suivre ce joueur' : 'enregistrer des favoris'}.`)) return;
    void run('Action impossible.', async () => {
      await togglePlayer(player);
      void contacts.reload(); // some are for connections only
    });
  }
  return {
    tribune,
    isFollowing,
    label: isFollowing ? remove : add,
    toggle,
    isBusy,
    contacts: loadedValue(contacts) ?? NO_CONTACTS,
  };
}
