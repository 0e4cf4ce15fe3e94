/*
 * Checks the sender's own verification, then the permission towards the recipient, then opens or
 * creates the thread and hands its id to the caller; the first obstacle is shown in a dialog and
 * ends the run.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import { isStaffVerificationPending } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { showFailure } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import { checkMessagingPermission } from './contactCheck';
import { getOrCreateThread } from './pairThreads';

/** Behind every "contact" button outside the messages tab. It never fails: whatever stands in the way is shown. */
export async function openContactConversation(
  sender: User,
  recipient: Pick<PublicUser, 'uid' | 'display_name' | 'role'>,
  displayName: string | undefined,
  onOpen: (threadId: string) => unknown,
): Promise<void> {
  if (isStaffVerificationPending(sender)) {
    void showMessage('Vérification requise', 'Validez votre justificatif pour contacter d’autres profils.');
    return;
  }
  try {
    const permission = await checkMessagingPermission(sender, recipient.uid);
    if (!permission.allowed) {
      void showMessage(permission.title, permission.message);
      return;
    }
    // `||` and not `??`, so an empty name also falls back to the recipient's own.
    const name = displayName || recipient.display_name;
    const roles = { currentRole: sender.role, otherRole: recipient.role };
    // Awaited so that a rejection from the caller's callback also lands in the catch below.
    await onOpen(await getOrCreateThread(sender.uid, sender.display_name, recipient.uid, name, roles));
  } catch (failure) {
    showFailure(failure, { fallback: 'Impossible d’ouvrir la conversation.' });
  }
}
