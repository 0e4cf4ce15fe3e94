/*
 * Finds the person behind an offer and opens a conversation with them, going from the match to a
 * user id and from there to a public profile.
 */
import { usersService } from '@/core/accounts/usersService';
import { clubsService } from '@/core/clubs/clubsService';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { showMessage } from '@/platform/dialog';
import { openContactConversation } from '@/services/messages/openContactConversation';

const UNREACHABLE = 'Contact indisponible';

/** Opens the conversation with whoever offers the match. A missing organizer is shown; a failed read rejects. */
export async function contactOrganizer(
  user: User,
  match: FriendlyMatch,
  openChat: (threadId: string) => void,
): Promise<void> {
  // The club is read only when the offer names no requester; its owner then stands in.
  const uid = match.requester_uid || (await clubsService.getById(match.requester_club_id))?.owner_uid;
  if (!uid) return void showMessage(UNREACHABLE, 'Organisateur introuvable pour ce match.');
  // Compared before the profile is read, so nobody starts a conversation with themselves.
  if (uid === user.uid) return void showMessage('Information', 'Il s’agit de votre propre proposition.');
  const organizer = await usersService.getPublicById(uid);
  if (!organizer) return void showMessage(UNREACHABLE, 'Profil organisateur introuvable.');
  await openContactConversation(user, organizer, match.requester_club_name, openChat);
}
