/** Fetches what a profile screen shows beside the card. */
import { unlessRefused } from '../../backend/failures';
import { RecordSet } from '../../backend/recordSet';
import { textOnly } from '../../records/read';
import type { User } from '../../records/user';
import type { UserCard } from '../../records/userCard';
import { isCheckedStaff } from '../../roles';
import { readAccountIfAllowed } from '../accountRecords';
import { CONTACT_FIELDS, type Contacts, type ContactViewerRelation } from '../contactPrivacy';
import { isGuardianForMinorSettings } from '../guardianEmails';
import { type PublicUser, sanitizePublicUser } from '../publicUser';
import { contactsPath } from './publicCopies';

/**
 * The access rules apply the owner's contact privacy: a field whose read is refused counts as
 * hidden.
 */
async function readAdultContacts(uid: string): Promise<Contacts> {
  const values = new RecordSet(contactsPath(uid), (_field, data) => textOnly(data.value));
  const contacts: Contacts = {};
  await Promise.all(
    CONTACT_FIELDS.map(async ([field, name]) => {
      const value = await unlessRefused(values.get(field));
      if (value) contacts[name] = value;
    }),
  );
  return contacts;
}

/** A guardian sees what the child sees. A bookmark, a follow or a role alone gives no access. */
function relationToMinor(minor: User, viewer: User): ContactViewerRelation | undefined {
  const isGuardian =
    viewer.parent_of?.includes(minor.uid) || isGuardianForMinorSettings(minor.parental_settings, viewer.email);
  if (viewer.uid === minor.uid || isGuardian) return 'self';
  const clubId = minor.profile.club_id;
  return clubId && isCheckedStaff(viewer) && viewer.profile.club_id === clubId ? 'club_staff' : undefined;
}

/** A minor's contacts, photos, films and measures are in the account only. */
async function readMinorDetails(card: UserCard, viewerUid: string): Promise<PublicUser> {
  const [minor, viewer] = await Promise.all([card.uid, viewerUid].map(readAccountIfAllowed));
  const relation = minor && viewer && relationToMinor(minor, viewer);
  return minor && relation ? sanitizePublicUser(minor, { viewerRelation: relation }) : card;
}

/** The card, with all else that this viewer may see. */
export const withDetails = async (card: UserCard, viewerUid: string): Promise<PublicUser> =>
  card.is_minor ? readMinorDetails(card, viewerUid) : { ...card, ...(await readAdultContacts(card.uid)) };
