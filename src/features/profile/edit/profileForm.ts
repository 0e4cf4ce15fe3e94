/** What the profile editor holds as texts, and how they are read back. */
import { isKnownMinor, isMinorAge, mergePlayerParentalOnProfileEdit, parseAgeInput } from '@/core/accounts/minors';
import type { ProfilePatch } from '@/core/accounts/updateProfile';
import { changedEntries } from '@/core/changedEntries';
import { INVALID_PHONE, isPhoneNumber, parseAmount, parseCount } from '@/core/parse';
import type { User } from '@/core/records/user';
import type { PlayerAvailability, StrongFoot, UserProfileDetails } from '@/core/records/userProfile';
import { roleAmong, type UserRole } from '@/core/roles';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import {
  tidyDepartment,
  tidyName,
  validateCity,
  validateDisplayName,
  validateFrenchDepartment,
} from '@/features/signup/validation/fieldRules';
import { formatNumber } from '@/i18n/format';
import { isValidPlayerBirthDate } from '@/kits/player/identity/joueurBirthAge';

/**
 * Figures are kept as strings so that an unreadable text such as "lourd" can stay on screen and be
 * refused by problemsOf. strongFoot and availability are values to choose, so they are undefined
 * when unset instead of empty.
 */
export interface ProfileForm {
  displayName: string;
  phone: string;
  city: string;
  department: string;
  position: string;
  category: string;
  level: string;
  strongFoot?: StrongFoot;
  age: string;
  height: string;
  weight: string;
  experience: string;
  availability?: PlayerAvailability;
  bio: string;
  /** One to a line. */
  achievements: string;
  diploma: string;
  license: string;
  jobTitle: string;
  /** Separated by commas. */
  specialties: string;
}

/**
 * The reverse of accountOf and profileOf: missing entries become empty texts, and lists are joined
 * with the separators that profileOf splits on. Changing a separator here means changing it there.
 */
export const formOf = ({ display_name, phone, city, department, profile }: User): ProfileForm => {
  // Tests for undefined and not for falsiness, so a stored 0 is still shown. The text must stay
  // readable by the parsers below, since patchOf parses the opened form too.
  const figure = (value?: number) => (value === undefined ? '' : formatNumber(value));
  return {
    displayName: display_name,
    phone: phone ?? '',
    city: city ?? '',
    department: department ?? '',
    position: profile.position ?? '',
    category: profile.category ?? '',
    level: profile.level ?? '',
    strongFoot: profile.strong_foot,
    age: figure(profile.age),
    height: figure(profile.height_cm),
    weight: figure(profile.weight_kg),
    experience: figure(profile.years_experience),
    availability: profile.availability,
    bio: profile.bio ?? '',
    achievements: (profile.achievements ?? []).join('\n'),
    diploma: profile.diploma ?? '',
    license: profile.license_number ?? '',
    jobTitle: profile.job_title ?? '',
    specialties: (profile.specialties ?? []).join(', '),
  };
};

/**
 * Decides both the career chapter in the editor and the entries that profileOf writes, so the two
 * stay in step when a role is added.
 */
export const hasCareer = roleAmong('coach', 'agent', 'recruiter', 'organizer', 'club');

/** The age follows the birth date where there is one: typed beside it, it would only contradict it. */
export const hasKnownBirthDate = ({ profile }: User): boolean => isValidPlayerBirthDate(profile.birth_date).ok;

/** 178, 178 cm, 1m78 or 1,78 m. */
export function parseHeight(text: string): number | undefined {
  // Takes 1 or 2 metres, a separator and exactly two digits: "1,78 m" gives 1 and 78, hence 178. A
  // plain "178" has no separator, so metres stays undefined and the text is read as centimetres.
  const [, metres, rest] = /^([12])\s*[m.,]\s*(\d{2})\s*m?$/i.exec(text.trim()) ?? [];
  return metres ? 100 * Number(metres) + Number(rest) : parseCount(text.replace(/\s*cm$/i, ''));
}

/** 72, 72,5 or 72,5 kg. */
export const parseWeight = (text: string): number | undefined => parseAmount(text.replace(/\s*kg$/i, ''));
export const parseYears = (text: string): number | undefined => parseCount(text.replace(/\s*ans?$/i, ''));

/** A text that is neither empty nor a number in these bounds. 0 empties the field. */
const isWrong = (text: string, value: number | undefined, least: number, most: number) =>
  text.trim() !== '' && value !== 0 && !(value !== undefined && value >= least && value <= most);

/**
 * Age leaves its bounds to parseAgeInput. The other figures go through isWrong, where 0 passes
 * because profileOf then turns it into undefined.
 */
function sportProblems(form: ProfileForm): FieldProblems<keyof ProfileForm> {
  return {
    age: form.age.trim() && parseAgeInput(form.age) === undefined ? 'Indiquez un âge entre 5 et 99 ans.' : undefined,
    experience: isWrong(form.experience, parseYears(form.experience), 1, 80)
      ? 'Indiquez un nombre d’années.'
      : undefined,
    height: isWrong(form.height, parseHeight(form.height), 50, 250) ? 'Indiquez une taille en cm, ex. 178.' : undefined,
    weight: isWrong(form.weight, parseWeight(form.weight), 10, 250) ? 'Indiquez un poids en kg, ex. 72.' : undefined,
  };
}

/** A name, a city or a department follows the rules of the sign-up. One that was stored before these may stay. */
export function problemsOf(form: ProfileForm, opened: ProfileForm, role: UserRole): FieldProblems<keyof ProfileForm> {
  const { displayName, phone, city, department } = form;
  // Compares the raw texts, so a stored name like "Joueur 7" passes until it is edited, and typing
  // it back clears the problem again.
  const ifChanged = (name: keyof ProfileForm, problem?: string) => (form[name] === opened[name] ? undefined : problem);
  // A blank name is refused even if it was stored so, and the phone is checked even when
  // unchanged. The sport figures come last and for players only: the editor jumps to the chapter
  // of the first problem in this order, and other roles have no sport chapter to correct them in.
  return {
    displayName: displayName.trim()
      ? ifChanged('displayName', validateDisplayName(displayName))
      : 'Indiquez un nom affiché.',
    phone: phone.trim() === '' || isPhoneNumber(phone) ? undefined : INVALID_PHONE,
    city: ifChanged('city', validateCity(city)),
    department: ifChanged('department', validateFrenchDepartment(department)),
    ...(role === 'player' && sportProblems(form)),
  };
}

const trimmedItems = (text: string, separator: RegExp): string[] | undefined => {
  const items = text
    .split(separator)
    .map(item => item.trim())
    .filter(Boolean);
  // Undefined instead of an empty list, so a cleared list is removed and a list that was never
  // filled doesn't look changed.
  return items.length > 0 ? items : undefined;
};

const textOf = (text: string) => text.trim() || undefined;

/** An entry without a value is removed from the stored profile; those of other roles aren't named at all. */
function profileOf(form: ProfileForm, user: User): UserProfileDetails {
  const bio = textOf(form.bio);
  if (user.role === 'sponsor') return { bio, job_title: textOf(form.jobTitle) };
  if (hasCareer(user.role))
    return {
      bio,
      diploma: textOf(form.diploma),
      license_number: textOf(form.license),
      job_title: textOf(form.jobTitle),
      specialties: trimmedItems(form.specialties, /,/),
    };
  if (user.role !== 'player') return { bio };
  // The || undefined turns a typed 0 into a removal. With a valid birth date the age key is
  // absent, not undefined, so the stored age is neither changed nor removed.
  return {
    bio,
    position: textOf(form.position),
    category: textOf(form.category),
    level: textOf(form.level),
    strong_foot: form.strongFoot,
    availability: form.availability,
    ...(!hasKnownBirthDate(user) && { age: parseAgeInput(form.age) }),
    height_cm: parseHeight(form.height) || undefined,
    weight_kg: parseWeight(form.weight) || undefined,
    years_experience: parseYears(form.experience) || undefined,
    achievements: trimmedItems(form.achievements, /\r?\n/),
  };
}

/** The age that would make a minor of an adult, which only an operator can undo. */
export function newMinorAge(form: ProfileForm, user: User): number | undefined {
  const age = parseAgeInput(form.age);
  // A known minor is excluded because a new age under 18 changes nothing about the status: 15 to
  // 14 gives undefined, while 20 to 16 gives 16.
  const mayChange = user.role === 'player' && !hasKnownBirthDate(user) && !isKnownMinor(user);
  return mayChange && isMinorAge(age) ? age : undefined;
}

/**
 * Applied to the opened form as well as the edited one, so differences that tidying removes, such
 * as "Bourg " against "Bourg", are no change.
 */
const accountOf = ({ displayName, city, phone, department }: ProfileForm) => ({
  display_name: tidyName(displayName),
  city: tidyName(city),
  phone: phone.trim(),
  department: tidyDepartment(department),
});

/** Undefined when nothing has changed since the form was opened. Throws when a minor gives an adult's age. */
export function patchOf(form: ProfileForm, opened: ProfileForm, user: User): ProfilePatch | undefined {
  // Compares with the form as it was opened, not with the user's present values, so entries left
  // alone here don't overwrite what was saved elsewhere meanwhile.
  const account = changedEntries(accountOf(opened), accountOf(form));
  const profile = changedEntries(profileOf(opened, user), profileOf(form, user));
  // Looks for the key, not a value, because an emptied age is a change too. An adult's age for a
  // minor throws here, before the caller has asked or saved anything.
  const parental_settings = 'age' in profile ? mergePlayerParentalOnProfileEdit(user, profile.age) : undefined;
  const patch: ProfilePatch = {
    ...account,
    ...(Object.keys(profile).length > 0 && { profile }),
    ...(parental_settings && { parental_settings }),
  };
  // Counts keys, so a profile whose one entry is undefined, meaning a removal, still makes a
  // patch.
  return Object.keys(patch).length > 0 ? patch : undefined;
}
