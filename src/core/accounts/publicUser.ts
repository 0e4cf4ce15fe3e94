/** What screens show of other people. */
import type { User } from '../records/user';
import { type UserCard, userCardFromFirestore } from '../records/userCard';
import { cardOf } from './cards/publicCopies';
import { type Contacts, type ContactViewerRelation, filterContactFieldsForViewer } from './contactPrivacy';

/** A card, with the contacts that this viewer may see. */
export type PublicUser = UserCard & Contacts;

/**
 * The public view of an account whose full record the caller has. For a minor, "club_staff" must
 * mean checked staff of the child's own club. No other relation sees a contact, whatever the child has
 * chosen, nor more of the profile than strangers do.
 */
export function sanitizePublicUser(
  user: User,
  { viewerRelation = 'stranger' }: { viewerRelation?: ContactViewerRelation } = {},
): PublicUser {
  const isForOwnPeople = viewerRelation === 'self' || viewerRelation === 'club_staff';
  const card = userCardFromFirestore(user.uid, cardOf(user.uid, { ...user }, { isForOwnPeople }));
  if (card.is_minor && !isForOwnPeople) return card;
  // Older records kept the number inside the profile.
  const { phone: formerPhone }: User['profile'] & Pick<Contacts, 'phone'> = user.profile;
  const contacts = { ...user, phone: user.phone ?? formerPhone };
  return { ...card, ...filterContactFieldsForViewer(contacts, user.contact_privacy, viewerRelation) };
}

export const shouldSanitizeUserProfile = (targetUid: string, viewerUid?: string): boolean =>
  !viewerUid || viewerUid !== targetUid;
