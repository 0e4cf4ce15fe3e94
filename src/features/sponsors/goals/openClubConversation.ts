/*
 * Looks up the owner of a club through its `owner_uid` and opens a contact conversation with them
 * under the club's name. When the club has no owner, or the lookup finds nobody, the sender gets a
 * message instead and `onOpen` isn't passed on.
 */
import { usersService } from '@/core/accounts/usersService';
import { clubsService } from '@/core/clubs/clubsService';
import type { User } from '@/core/records/user';
import { showMessage } from '@/platform/dialog';
import { openContactConversation } from '@/services/messages/openContactConversation';

/** With the person who founded the club here. Rejects if the club can't be read. */
export async function openClubConversation(
  sender: User,
  clubId: string,
  onOpen: (threadId: string) => unknown,
): Promise<void> {
  const club = await clubsService.getById(clubId);
  const owner = club?.owner_uid ? await usersService.getPublicById(club.owner_uid) : undefined;
  if (owner) await openContactConversation(sender, owner, club?.name, onOpen);
  else void showMessage('Contact impossible', 'Ce club n’a pas encore de responsable enregistré sur Korvel.');
}
