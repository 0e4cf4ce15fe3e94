import type { PlainRecord } from '../../server/documents/records.ts';
import type { FunctionContext } from '../../server/index.ts';
import { keysOf } from './input.ts';
import { sendLetter } from './letter.ts';
import { list, record } from './stored.ts';

/** The roles that are open, each with the product line in which a new account starts. */
const LINES = {
  player: 'amateur',
  coach: 'pro_staff',
  club: 'pro_club',
  organizer: 'pro_staff',
  sponsor: 'sponsor',
  supporter: 'supporter',
  parent: 'parent',
};
export const ROLES = keysOf(LINES);

interface NewPerson {
  email: string;
  name: string;
  role: keyof typeof LINES;
  city?: string;
}

/** An account with its document. The person chooses the password through the link in the letter, so nobody else knows it. */
export function invite({ backend, origin }: FunctionContext, person: NewPerson, reason: string): string {
  const { email, name, role, city } = person;
  const { accounts, records, now } = backend;
  const uid = accounts.create({ email, displayName: name });
  const checked = ['player', 'coach', 'club', 'organizer'].includes(role);
  records.set(`users/${uid}`, {
    display_name: name,
    email,
    role,
    product_line: LINES[role],
    app_space: 'men',
    city,
    is_active: true,
    is_verified: false,
    verification_status: checked ? 'PENDING' : 'NOT_REQUIRED',
    player_verification:
      role === 'player'
        ? { identity: { status: 'not_submitted' }, club_license: { status: 'not_submitted' } }
        : undefined,
    email_verified: false,
    profile: {},
    created_at: now(),
    updated_at: now(),
  });
  sendLetter(backend, {
    to: email,
    name,
    subject: 'Votre compte Korvel',
    text: `${reason}\n\nChoisissez votre mot de passe, puis connectez-vous avec cette adresse e-mail. Le lien est valable une heure ; ensuite, « Mot de passe oublié » vous en envoie un autre.`,
    link: { label: 'Choisir mon mot de passe', url: accounts.actionLink('resetPassword', email, origin) },
  });
  return uid;
}

/** The age decides where it is known. Without one, players count as minors and the others by their parental settings. */
export function isMinor(user: PlainRecord): boolean {
  const age = record(user.profile).age;
  if (typeof age === 'number' && age > 0) return age < 18;
  return (user.role ?? 'player') === 'player' || record(user.parental_settings).is_minor === true;
}

/** Whether a minor's guardian lets this person write to the child. */
export function acceptsContact(user: PlainRecord, uid: string): boolean {
  const settings = record(user.parental_settings);
  return (
    !isMinor(user) ||
    settings.contacts_filter_enabled === false ||
    (!list(record(settings.guardian_limits).blocked_uids).includes(uid) &&
      list(settings.approved_contacts).some(entry => record(entry).uid === uid && record(entry).approved === true))
  );
}
