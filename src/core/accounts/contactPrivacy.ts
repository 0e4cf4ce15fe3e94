/** Who may see a person's phone, address and other contact line. */
import type { ContactAudience, ContactPrivacy } from '../records/user';
import { roleAmong, type UserRole } from '../roles';

export type ContactField = keyof ContactPrivacy;
export type ContactViewerRelation = 'self' | 'club_staff' | 'agent' | 'recruiter' | 'connection' | 'stranger';

export interface Contacts {
  phone?: string;
  email?: string;
  other_contact?: string;
}

/** Players and a club's people have a page with their contacts. Nobody gets a copy of the others'. */
export const sharesContacts = roleAmong('player', 'coach', 'club', 'organizer');

/** Each key of the privacy settings, with the account's field that it governs. */
export const CONTACT_FIELDS = [
  ['phone', 'phone'],
  ['email', 'email'],
  ['other', 'other_contact'],
] as const satisfies [ContactField, keyof Contacts][];

/** The viewer; all fields are undefined for a guest. */
export interface ContactViewer {
  viewerUid?: string;
  viewerRole?: UserRole;
  isConnection?: boolean;
}

export const DEFAULT_CONTACT_PRIVACY: Required<ContactPrivacy> = {
  phone: ['club_staff', 'connections'],
  email: ['club_staff', 'agents', 'recruiters', 'connections'],
  other: ['connections'],
};

/** The audience that admits each relation, beside "everyone". */
const AUDIENCES: Partial<Record<ContactViewerRelation, ContactAudience>> = {
  club_staff: 'club_staff',
  agent: 'agents',
  recruiter: 'recruiters',
  connection: 'connections',
};

/** The role goes first: an agent who is also a connection is an agent. */
export function resolveContactViewerRelation({
  targetUid,
  viewerUid,
  viewerRole,
  isConnection,
}: ContactViewer & { targetUid: string }): ContactViewerRelation {
  if (!viewerUid) return 'stranger';
  if (viewerUid === targetUid) return 'self';
  if (viewerRole === 'agent' || viewerRole === 'recruiter') return viewerRole;
  if (viewerRole === 'coach' || viewerRole === 'club') return 'club_staff';
  return isConnection ? 'connection' : 'stranger';
}

export function canViewContactField({
  field,
  settings,
  viewerRelation,
}: {
  field: ContactField;
  settings?: ContactPrivacy;
  viewerRelation: ContactViewerRelation;
}): boolean {
  if (viewerRelation === 'self') return true;
  const audiences = settings?.[field] ?? DEFAULT_CONTACT_PRIVACY[field];
  return audiences.some(audience => audience === 'everyone' || audience === AUDIENCES[viewerRelation]);
}

/** What is hidden or empty is left out. */
export function filterContactFieldsForViewer(
  { phone, email, other_contact }: Contacts,
  settings: ContactPrivacy | undefined,
  viewerRelation: ContactViewerRelation,
): Contacts {
  const shows = (field: ContactField) => canViewContactField({ field, settings, viewerRelation });
  return {
    ...(phone && shows('phone') && { phone }),
    ...(email && shows('email') && { email }),
    ...(other_contact && shows('other') && { other_contact }),
  };
}

/** Returns fresh copies of the three lists, so the caller may edit them. */
export function normalizeContactPrivacy(settings?: ContactPrivacy): Required<ContactPrivacy> {
  const listOf = (field: ContactField) => [
    ...(settings?.[field]?.length ? settings[field] : DEFAULT_CONTACT_PRIVACY[field]),
  ];
  return { phone: listOf('phone'), email: listOf('email'), other: listOf('other') };
}
