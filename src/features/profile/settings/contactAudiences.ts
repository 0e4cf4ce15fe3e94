/** The audiences that people can choose for a contact, and what is said of them. */
import { DEFAULT_CONTACT_PRIVACY } from '@/core/accounts/contactPrivacy';
import type { ContactAudience, ContactPrivacy } from '@/core/records/user';

export const CONTACT_FIELD_LABELS: readonly [field: keyof ContactPrivacy, label: string][] = [
  ['phone', 'Téléphone'],
  ['email', 'E-mail'],
  ['other', 'Autre contact'],
];

const AUDIENCE_LABELS: Record<ContactAudience, string> = {
  nobody: 'Personne',
  club_staff: 'Staff club',
  agents: 'Agents',
  recruiters: 'Recruteurs',
  connections: 'Connexions',
  everyone: 'Tout le monde',
  me: 'Personne',
};

const CONTACT_AUDIENCE_CYCLE: readonly ContactAudience[] = [
  'nobody',
  'club_staff',
  'agents',
  'recruiters',
  'connections',
  'everyone',
];
/** Whatever a child chooses, nobody but the staff of their own club is ever shown a contact. */
const MINORS_CYCLE: readonly ContactAudience[] = ['nobody', 'club_staff'];

/** Who sees this contact now. An empty list admits nobody; only a missing one means the default. */
export function audiencesOf(
  privacy: ContactPrivacy | undefined,
  field: keyof ContactPrivacy,
  isMinor: boolean,
): readonly ContactAudience[] {
  const audiences = privacy?.[field] ?? DEFAULT_CONTACT_PRIVACY[field];
  if (!isMinor) return audiences;
  return audiences.some(audience => audience === 'club_staff' || audience === 'everyone') ? ['club_staff'] : ['nobody'];
}

export const summaryOf = (audiences: readonly ContactAudience[]): string =>
  audiences.map(audience => AUDIENCE_LABELS[audience] ?? audience).join(', ') || AUDIENCE_LABELS.nobody;

export function nextAudience([current]: readonly ContactAudience[], isMinor: boolean): ContactAudience {
  const cycle = isMinor ? MINORS_CYCLE : CONTACT_AUDIENCE_CYCLE;
  const place = current === undefined ? 0 : cycle.indexOf(current); // an empty list stands for "nobody"
  return cycle[(place + 1) % cycle.length] ?? 'nobody';
}

export const explanationOf = (isMinor: boolean): string =>
  isMinor
    ? 'Avant 18 ans, vos coordonnées ne sont montrées qu’au staff vérifié de votre club. Vous et vos tuteurs les voyez toujours.'
    : 'Choisissez qui peut voir vos coordonnées. Vous les voyez toujours.';

/** What the choice doesn't do, and whom it means. */
export const LIMITS_OF_CHOICE =
  'Staff club : les comptes coach et club. Connexions : les membres qui vous suivent. L’équipe Korvel et le staff vérifié d’un club peuvent toujours ouvrir la fiche complète d’un joueur.';
