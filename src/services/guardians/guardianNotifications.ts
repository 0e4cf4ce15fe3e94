/** The guardian's side of the notices about a child's invitations. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { accounts } from '@/core/accounts/accountRecords';
import { normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { type GuardianNotification, guardianNotificationFromFirestore } from '@/core/records/guardianNotification';
import { requireGuardianAddress } from './guardianCommands';

/**
 * Bounds the list, the listener and also one call of `markGuardianNotificationsRead`: with 40
 * unread notices, a call marks 30.
 */
export const NOTICES_LISTED = 30;

const notices = new RecordSet('guardian_notifications', guardianNotificationFromFirestore);

const sentTo = (address: string) => [where('guardian_email', '==', address), limit(NOTICES_LISTED)];
/**
 * Firestore leaves out documents that lack the field it sorts by, so a notice needs `created_at`
 * to be listed.
 */
const newestTo = (address: string) => [...sentTo(address), orderBy('created_at', 'desc')];

export async function listGuardianNotifications(email: string): Promise<GuardianNotification[]> {
  const address = normalizeGuardianEmail(email);
  if (!address) return [];
  return orEmpty(notices.find(...newestTo(address)), '[parentalGuardianService] listGuardianNotifications');
}

/**
 * Returns the unsubscribe function. When there is nothing to listen to, it reports an empty list.
 */
export function subscribeGuardianNotifications(
  email: string,
  onChange: (notices: GuardianNotification[]) => void,
): () => void {
  const address = normalizeGuardianEmail(email);
  // A failing listener reports an empty list too. `stop` stays undefined without a usable address
  // or when `follow` opens nothing, and both cases fall through to the empty list below.
  const stop = address ? notices.follow(newestTo(address), onChange, () => onChange([])) : undefined;
  if (stop) return stop;
  onChange([]);
  return () => {};
}

export async function markGuardianNotificationsRead(email: string): Promise<void> {
  // A comparison with null matches a stored null, not an absent field, so a notice must be created
  // with `read_at: null` to count as unread.
  const unread = await notices.find(...sentTo(requireGuardianAddress(email)), where('read_at', '==', null));
  // One transaction marks the whole batch or none of it.
  await transact(async tx => {
    for (const { id } of unread) tx.update(notices.at(id), { read_at: serverTimestamp() });
  });
}

/** Notices outlast a guardianship, and each tells where the child will be. Never fails. */
export const forgetNoticesToFormer = (childUid: string, { coGuardianLeaves = false } = {}): Promise<void> =>
  bestEffort('[guardianNotifications] former guardian', async () => {
    const { guardian_email, guardian_email_secondary } = (await accounts.get(childUid))?.parental_settings ?? {};
    // `coGuardianLeaves` discounts the second address even while the account still holds it. With
    // guardians A and B on record and notices to A, B and C, the default deletes C's; with the
    // flag, B's go as well.
    const staying = [guardian_email, coGuardianLeaves ? '' : guardian_email_secondary].map(normalizeGuardianEmail);
    const sent = await notices.find(where('child_uid', '==', childUid));
    await transact(async tx => {
      for (const { id, guardian_email: address } of sent) if (!staying.includes(address)) tx.delete(notices.at(id));
    });
  });
