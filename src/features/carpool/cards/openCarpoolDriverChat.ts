/*
 * Opens a chat with a ride's driver, or tells the user why it can't. A public profile found by the
 * uid leads to openContactConversation; without one, an adult gets a thread made from the ids and
 * names at hand, while a minor gets an error.
 */
import { isMinorUser } from '@/core/accounts/minors';
import { usersService } from '@/core/accounts/usersService';
import type { User } from '@/core/records/user';
import { showFailure } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import { openContactConversation } from '@/services/messages/openContactConversation';
import { getOrCreateThread } from '@/services/messages/pairThreads';

/** Opens the conversation with a driver, where the two may write to each other. */
export async function openCarpoolDriverChat(
  me: User,
  driverUid: string,
  driverName: string,
  openChat: (threadId: string) => unknown,
): Promise<void> {
  if (!driverUid || driverUid === me.uid) return showMessage('Covoiturage', 'Impossible de vous contacter vous-même.');
  const fallback = 'Impossible d’ouvrir la conversation.';
  try {
    const driver = await usersService.getPublicById(driverUid);
    // The await keeps a rejection inside this try; a bare return would pass it to the caller, past
    // showFailure.
    if (driver) return await openContactConversation(me, driver, driverName || driver.display_name, openChat);
    if (isMinorUser(me)) throw new Error('Ce conducteur n’a plus de profil : vous ne pouvez pas lui écrire.');
    const name = driverName || 'Conducteur';
    await openChat(await getOrCreateThread(me.uid, me.display_name, driverUid, name, { currentRole: me.role }));
  } catch (failure) {
    showFailure(failure, { fallback });
  }
}
