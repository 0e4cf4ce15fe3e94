/** The messaging permission, judged on the recipient's card and on the one approval that concerns the sender. */
import { cards } from '@/core/accounts/accountRecords';
import { approvalPosition } from '@/core/accounts/approvedContacts';
import { approvalsPath } from '@/core/accounts/cards/publicCopies';
import { isMinorUser } from '@/core/accounts/minors';
import { usersService } from '@/core/accounts/usersService';
import { isRefusal } from '@/core/backend/failures';
import { RecordSet } from '@/core/backend/recordSet';
import { numericOnly } from '@/core/records/read';
import { type User, userFromFirestore } from '@/core/records/user';
import type { UserCard } from '@/core/records/userCard';
import { isCheckedStaff } from '@/core/roles';
import { type MessagingPermission, permissionToWrite, type Recipient } from './messagingPermission';

export interface KnownRecipient extends Recipient {
  /** Undefined for somebody without a card, such as a driver who has left. */
  card?: UserCard;
  /** Where a minor's list approves the sender. */
  position?: number;
}

/** Somebody without a card counts as an adult here; the access rules know better. */
export async function readRecipient(uid: string, senderUid: string): Promise<KnownRecipient> {
  const card = await cards.get(uid);
  if (!card?.is_minor) return { uid, card, isMinor: false, approvesSender: true };
  const approvals = new RecordSet(approvalsPath(uid), (_sender, data) => numericOnly(data.position));
  try {
    // The rules allow this read only to a sender whom the minor accepts. With an open filter there
    // may be no document.
    return { uid, card, isMinor: true, approvesSender: true, position: await approvals.get(senderUid) };
  } catch (failure) {
    if (!isRefusal(failure)) throw failure;
    return { uid, card, isMinor: true, approvesSender: false };
  }
}

export const checkMessagingPermission = async (sender: User, recipientUid: string): Promise<MessagingPermission> =>
  permissionToWrite(sender, await readRecipient(recipientUid, sender.uid));

/** Anybody can organize an event and invite a child: its people write to each other only under checked staff. */
export async function assertEventLetsPeopleTalk(organizerUid: string | undefined): Promise<void> {
  const organizer = organizerUid ? await cards.get(organizerUid) : undefined;
  if (!isCheckedStaff(organizer))
    throw new Error('Les messages s’ouvriront quand l’organisateur aura un profil staff vérifié (badge vert).');
}

/**
 * Fails when the two may not write to each other. Otherwise returns the fields that prove it to the
 * access rules, which can't search a list: for each minor, the position of the other among their
 * approved contacts.
 */
export async function proveContact(
  senderUid: string,
  recipientUid: string,
): Promise<{ approval_positions?: Record<string, number> }> {
  const [account, recipient] = await Promise.all([
    usersService.getById(senderUid),
    readRecipient(recipientUid, senderUid),
  ]);
  const sender = account ?? userFromFirestore(senderUid, {});
  const permission = permissionToWrite(sender, recipient);
  if (!permission.allowed) throw new Error(permission.message);

  const ownPosition = isMinorUser(sender) ? approvalPosition(sender, recipientUid) : undefined;
  const approval_positions = {
    ...(ownPosition !== undefined && { [senderUid]: ownPosition }),
    ...(recipient.position !== undefined && { [recipientUid]: recipient.position }),
  };
  return Object.keys(approval_positions).length > 0 ? { approval_positions } : {};
}
