/** What screens show of other people. */
import type { User } from '../records/user';
import type { UserProfileDetails } from '../records/userProfile';
import { type Contacts, type ContactViewerRelation, filterContactFieldsForViewer } from './contactPrivacy';

const PRIVATE_FIELDS = [
  'parental_settings',
  'parental_runtime',
  'parent_of',
  'player_verification',
  'onboarding_documents_submitted',
  'admin_note',
  'admin_tags',
  'fcm_token',
  'notification_preferences',
  'notification_radius_km',
  'referral_code',
  'referred_by_uid',
  'referred_by_code',
] as const satisfies (keyof User)[];
const CONTACT_FIELDS = ['phone', 'email', 'other_contact'] as const satisfies (keyof Contacts)[];

/** A `User` fits wherever this is asked for, but not the other way round: even the address may be missing. */
export type PublicUser = Omit<User, (typeof PRIVATE_FIELDS)[number] | keyof Contacts> & Contacts;

export function sanitizePublicUser(
  user: User,
  { viewerRelation = 'stranger' }: { viewerRelation?: ContactViewerRelation } = {},
): PublicUser {
  // Older records kept the number inside the profile.
  const { phone: formerPhone, ...profile }: UserProfileDetails & Pick<Contacts, 'phone'> = user.profile;
  const contacts = { phone: user.phone ?? formerPhone, email: user.email, other_contact: user.other_contact };
  const view: PublicUser & Partial<User> = { ...user, profile };
  for (const field of [...PRIVATE_FIELDS, ...CONTACT_FIELDS]) delete view[field];
  return { ...view, ...filterContactFieldsForViewer(contacts, user.contact_privacy, viewerRelation) };
}

export const shouldSanitizeUserProfile = (targetUid: string, viewerUid?: string): boolean =>
  !viewerUid || viewerUid !== targetUid;
