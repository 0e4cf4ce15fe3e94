/**
 * Who counts as a minor, and the checks that stop an edit from turning off a minor's supervision.
 */
import { parseIsoDate } from '../parse';
import { isPlayerWithoutAge, type ParentalSettings, type User } from '../records/user';
import { now, utcDayKey } from '../time';

type Aged = Pick<User, 'profile' | 'parental_settings'>;
type Person = Aged & Pick<User, 'role'>;

export const MINOR_AGE_THRESHOLD = 18;

export const DEFAULT_PARENTAL_SETTINGS = {
  supervision_enabled: true,
  contacts_filter_enabled: true,
  screen_time_enabled: true,
  daily_limit_minutes: 90,
  active_days: ['Lun', 'Mar', 'Mer', 'Jeu', 'Ven'],
  approved_contacts: [],
  messaging_restricted: true,
  emergency_contacts: [],
  privacy: { share_live_carpool: true, parent_can_read_messages: true, parent_can_access_medical: false },
} satisfies ParentalSettings;

export const isMinorAge = (age?: number): boolean => age !== undefined && age > 0 && age < MINOR_AGE_THRESHOLD;

/**
 * Somebody who has said so: the age decides where it is known, otherwise the parental settings. Only an operator can
 * make an adult of them. For what a child's account has and does: a guardian, a family code, a youth space.
 */
export function isKnownMinor(user?: Aged): boolean {
  const age = user?.profile.age;
  return age !== undefined && age > 0 ? isMinorAge(age) : user?.parental_settings?.is_minor === true;
}

/**
 * Whom the safeguards for minors protect: known minors, and players whose age nobody knows yet. A card has its own
 * `is_minor`.
 */
export const isMinorUser = (user?: Person & { is_minor?: boolean }): boolean =>
  user !== undefined && (user.is_minor === true || isKnownMinor(user) || isPlayerWithoutAge(user));

/** "Léa M.": what strangers read of a child's name. */
export function childsPublicName(displayName: string): string {
  const [firstName = '', ...rest] = displayName.trim().split(/\s+/);
  const initial = Array.from(rest.at(-1) ?? '')[0];
  return initial ? `${firstName} ${initial.toUpperCase()}.` : firstName;
}

/** "12 ans" is 12. */
export function parseAgeInput(text: string): number | undefined {
  const age = Number(text.replace(/\D/g, ''));
  return age >= 5 && age <= 99 ? age : undefined;
}

const STAYS_MINOR =
  'Le statut mineur ne peut pas être retiré depuis l’application. Contactez le support avec l’accord d’un tuteur.';

export function assertMinorAgeChangeAllowed(user: Aged, newAge?: number): void {
  if (isKnownMinor(user) && newAge !== undefined && !isMinorAge(newAge)) throw new Error(STAYS_MINOR);
}

/** Uses the UTC day, as the access rules do. */
export function isMinorBirthDate(birthDate: string, today = now()): boolean {
  if (!parseIsoDate(birthDate)) return false;
  const asNumber = (day: string) => Number(day.replaceAll('-', '')); // 20110418: a year is worth 10,000
  const since = asNumber(utcDayKey(today)) - asNumber(birthDate);
  return since >= 0 && since < MINOR_AGE_THRESHOLD * 10_000;
}

/**
 * Checks the whole edit, not only the age: the player's universe follows the birth date, and
 * without an age only the minor flag is left. Unchanged fields aren't checked, so turning eighteen
 * blocks no edit.
 */
export function assertMinorStaysMinor(before: Aged, after: Aged, today = now()): void {
  if (!isKnownMinor(before)) return;
  const { age, birth_date } = after.profile;
  if (age !== before.profile.age) assertMinorAgeChangeAllowed(before, age);
  const bornEarlier = birth_date && birth_date !== before.profile.birth_date && !isMinorBirthDate(birth_date, today);
  if (bornEarlier || !isKnownMinor(after)) throw new Error(STAYS_MINOR);
}

/**
 * The settings that go with an age that a player gives. Only these entries: the others may be changing at this moment
 * on a guardian's phone.
 */
export function mergePlayerParentalOnProfileEdit(user: Aged, newAge?: number): ParentalSettings | undefined {
  assertMinorAgeChangeAllowed(user, newAge);
  if (!isKnownMinor(user) && !isMinorAge(newAge)) return undefined;
  // The guardian may have opened the contacts filter since.
  const isNew = user.parental_settings?.is_minor !== true;
  return { is_minor: true, supervision_enabled: true, ...(isNew && { contacts_filter_enabled: true }) };
}

/** An entry set to undefined would be deleted, which also switches it off. */
export function enforceMinorParentalPatch(
  current: ParentalSettings | undefined,
  patch: ParentalSettings,
): ParentalSettings {
  if (current?.is_minor !== true) return patch;
  const enforced = { ...patch };
  if ('supervision_enabled' in patch) enforced.supervision_enabled = true;
  if ('contacts_filter_enabled' in patch) enforced.contacts_filter_enabled = true;
  if (patch.is_minor !== true) delete enforced.is_minor;
  return enforced;
}
