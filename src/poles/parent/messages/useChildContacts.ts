/*
 * Carries out a guardian's decisions for one child: approving or blocking a contact, and accepting
 * or refusing a message request. Both go through the same command runner, which tracks busy rows
 * by contact uid or by thread id.
 */
import { showDone } from '@/core/passingNotice';
import type { MessageThread } from '@/core/records/messaging';
import { useCommand } from '@/core/useCommand';
import { decideOnContact } from '@/features/parental/decideOnContact';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentPortalService } from '@/services/guardians/parentPortalService';

interface Contact {
  uid: string;
  name: string;
  role?: string;
}

/** Who may write to the child. `reloadThreads` follows the answer to a request. */
export function useChildContacts(child: LinkedMinor, guardianEmail: string, reloadThreads: () => Promise<void>) {
  const { uid, display_name: childName } = child;
  const { run, isRowBusy } = useCommand();

  const decide = (contact: Contact, approved: boolean) =>
    run({ row: contact.uid, action: approved ? 'approve' : 'block', fallback: 'Action impossible' }, async () => {
      // A decision that didn't go through ends here silently, so the notice below never announces
      // a change that wasn't made.
      if (!(await decideOnContact(child, guardianEmail, contact, approved))) return;
      void (approved
        ? showDone('Conversation autorisée', `${contact.name} peut désormais écrire à ${childName}.`)
        : showDone('Conversation bloquée', `${contact.name} ne peut plus écrire à ${childName}.`));
    });

  const settle = (thread: MessageThread, status: 'accepted' | 'refused') =>
    run({ row: thread.id, action: status, fallback: 'Action impossible' }, async () => {
      // The order matters: the reload must follow the stored answer, or the list would show the
      // old status. If the answer fails, nothing is reloaded.
      await parentPortalService.resolveMessageRequest(thread, uid, status);
      await reloadThreads();
    });

  return { decide, settle, isRowBusy, canDecide: guardianEmail !== '' };
}

export type ChildContacts = ReturnType<typeof useChildContacts>;
