/** The messaging permission, judged on what is stored. Only the answer leaves this file, never a minor's settings. */
import { isMinorUser } from '@/core/accounts/minors';
import { usersService } from '@/core/accounts/usersService';
import { type User, userFromFirestore } from '@/core/records/user';
import { isCheckedStaff } from '@/core/roles';
import { approvalPosition, evaluateMessagingPermission, type MessagingPermission } from './messagingPermission';

/** Somebody without an account, such as a driver who has left, counts as an ordinary adult. */
const accountOf = async (uid: string): Promise<User> => (await usersService.getById(uid)) ?? userFromFirestore(uid, {});

export const checkMessagingPermission = async (sender: User, recipientUid: string): Promise<MessagingPermission> =>
  evaluateMessagingPermission(sender, await accountOf(recipientUid));

/** Anybody can organize an event and invite a child: its people write to each other only under checked staff. */
export async function assertEventLetsPeopleTalk(organizerUid: string | undefined): Promise<void> {
  const organizer = organizerUid ? await usersService.getById(organizerUid) : undefined;
  if (!isCheckedStaff(organizer))
    throw new Error('Les messages s’ouvriront quand l’organisateur aura un profil staff vérifié (badge vert).');
}

/**
 * Fails when the two may not write to each other. Otherwise gives the fields that prove it to the access rules, which
 * can't search a list: for each minor, the position of the other among their approved contacts.
 */
export async function proveContact(
  senderUid: string,
  recipientUid: string,
): Promise<{ approval_positions?: Record<string, number> }> {
  const [sender, recipient] = await Promise.all([accountOf(senderUid), accountOf(recipientUid)]);
  const permission = evaluateMessagingPermission(sender, recipient);
  if (!permission.allowed) throw new Error(permission.message);
  const positionWith = (person: User, otherUid: string) => {
    const position = isMinorUser(person) ? approvalPosition(person, otherUid) : undefined;
    return position === undefined ? {} : { [person.uid]: position };
  };
  const approval_positions = { ...positionWith(sender, recipientUid), ...positionWith(recipient, senderUid) };
  return Object.keys(approval_positions).length > 0 ? { approval_positions } : {};
}
