/** A player's age and universe. Birth dates are local days, and ages are counted on the calendar, not in elapsed time. */
import { MINOR_AGE_THRESHOLD } from '@/core/accounts/minors';
import { calendarDay, parseIsoDate } from '@/core/parse';
import { dayKey, now } from '@/core/time';
import type { JoueurAgeGroup, JoueurUniverseLabel } from '@/design/joueurIdentity';

/**
 * The first age of the teen group: 12 is still youth.
 */
const TEEN_AGE = 13;
/**
 * Both player limits are inclusive: 5 and 80 are accepted, 4 and 81 refused.
 */
const YOUNGEST_PLAYER = 5;
const OLDEST_PLAYER = 80;
/**
 * Above this `ageYearsAsOf` gives undefined, as for an unreadable date; 120 itself still counts.
 */
export const OLDEST_AGE = 120;

type BirthDate = Date | string | undefined;

export type PlayerBirthDateCheck = { ok: true; age: number; ageGroup: JoueurAgeGroup } | { ok: false; reason: string };

/**
 * The ranges are plain text, so they must be edited by hand if the age thresholds change.
 */
export const JOUEUR_UNIVERSE_LABELS: Readonly<Record<JoueurAgeGroup, JoueurUniverseLabel>> = {
  youth: { short: 'Univers jeu', title: 'Monde -13', range: 'Moins de 13 ans' },
  teen: { short: 'Univers ado', title: 'Monde 13–17', range: '13 à 17 ans' },
  adult: { short: 'Univers pro', title: 'Monde 18+', range: '18 ans et plus' },
};

/**
 * Each age must lie inside its own group, with a year to spare below, because
 * `birthDateIsoForAgeGroup` can yield somebody whose birthday is still to come.
 */
const TYPICAL_AGES: Record<JoueurAgeGroup, number> = { youth: 11, teen: 15, adult: 22 };

export const ageForGroup = (group: JoueurAgeGroup): number => TYPICAL_AGES[group];

/**
 * Tests the shape only and captures the day, which is then checked against the calendar. Seconds
 * and offset are optional; without an offset the moment is local time.
 */
const ISO_MOMENT = /^(\d{4}-\d{2}-\d{2})T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:?\d{2})?$/;

/**
 * Only ISO 8601: the platform's own parser would take "03/05/2010" for the fifth of March, and
 * accept 30 February.
 */
export function parseBirthDateIso(text: unknown): Date | undefined {
  if (typeof text !== 'string') return undefined;
  const [moment, day] = ISO_MOMENT.exec(text.trim()) ?? [];
  if (!moment || !day) return parseIsoDate(text);
  // The day is checked first, because `Date` may roll 30 February over into March instead of
  // refusing it. An impossible hour such as 29 gives an invalid date, which `dateOf` turns into
  // undefined.
  return parseIsoDate(day) && dateOf(new Date(moment));
}

/**
 * Lets callers pass text or a Date; an invalid Date becomes undefined, so no NaN reaches the age
 * arithmetic.
 */
function dateOf(birthDate: BirthDate): Date | undefined {
  if (!(birthDate instanceof Date)) return parseBirthDateIso(birthDate);
  return Number.isNaN(birthDate.getTime()) ? undefined : birthDate;
}

/** The month counts from 1. */
export function toBirthDateIso(year: number, month: number, day: number): string | undefined {
  const date = calendarDay(year, month, day);
  return date && dayKey(date);
}

/** The date of the three boxes of `BirthDateFields`. */
export const birthPartsToIso = (day: string, month: string, year: string): string | undefined =>
  toBirthDateIso(Number(year), Number(month), Number(day));

/** For whoever was born on 29 February, it is 1 March in common years. */
const birthday = (born: Date, age: number) => new Date(born.getFullYear() + age, born.getMonth(), born.getDate());

export function ageYearsAsOf(birthDate: BirthDate, asOf = now()): number | undefined {
  const born = dateOf(birthDate);
  if (!born) return undefined;
  const turning = asOf.getFullYear() - born.getFullYear();
  // Born on 2010-05-03 and asked on 2023-05-02, `turning` is 13, but the birthday is a day away,
  // so the age is 12. `birthday` drops the time of birth, so the new age begins at local midnight.
  const age = asOf < birthday(born, turning) ? turning - 1 : turning;
  // A birth in the future comes out negative and gives undefined.
  return age >= 0 && age <= OLDEST_AGE ? age : undefined;
}

/**
 * An unknown age counts as adult, so a caller who must tell the two apart has to test the age
 * itself.
 */
export function joueurAgeGroupFromYears(years: number | undefined): JoueurAgeGroup {
  if (years === undefined || !Number.isFinite(years) || years >= MINOR_AGE_THRESHOLD) return 'adult';
  return years < TEEN_AGE ? 'youth' : 'teen';
}

export const resolveJoueurAgeGroupFromBirth = (birthDate: BirthDate, asOf = now()): JoueurAgeGroup =>
  joueurAgeGroupFromYears(ageYearsAsOf(birthDate, asOf));

/** The birth date of somebody typical of the group. */
export function birthDateIsoForAgeGroup(
  group: JoueurAgeGroup,
  { asOf = now(), month = 0, day = 0 }: { asOf?: Date; month?: number; day?: number } = {},
): string {
  // The birthday may still lie ahead: on 10 January 2025 an adult gets 2003-06-15 and is 21, not
  // 22.
  const year = asOf.getFullYear() - ageForGroup(group);
  // Month and day fall back separately, to 6 and 15. The limit of 28 makes the day exist in every
  // month.
  const chosen = toBirthDateIso(year, month >= 1 && month <= 12 ? month : 6, day >= 1 && day <= 28 ? day : 15);
  return chosen ?? `${year}-06-15`;
}

/** The birthday on which the player moves to the next universe; adults have none. */
export function nextAgeGroupTransitionDate(birthDate: BirthDate, asOf = now()): Date | undefined {
  const born = dateOf(birthDate);
  const group = resolveJoueurAgeGroupFromBirth(born, asOf);
  if (!born || group === 'adult') return undefined;
  // A youth gets the thirteenth birthday and a teen the one at the adult threshold: born on
  // 2010-05-03, these are 2023-05-03 and 2028-05-03.
  return birthday(born, group === 'youth' ? TEEN_AGE : MINOR_AGE_THRESHOLD);
}

export function isValidPlayerBirthDate(birthDate: string | undefined, asOf = now()): PlayerBirthDateCheck {
  const born = parseBirthDateIso(birthDate);
  // Must precede the age test: a future birth has no age and would otherwise get the general
  // "invalide" message.
  if (born && born > asOf) return { ok: false, reason: 'La date de naissance ne peut pas être dans le futur.' };
  const age = ageYearsAsOf(born, asOf);
  if (age === undefined) return { ok: false, reason: 'Date de naissance invalide.' };
  if (age < YOUNGEST_PLAYER) return { ok: false, reason: 'Âge minimum : 5 ans.' };
  if (age > OLDEST_PLAYER) return { ok: false, reason: 'Vérifie la date de naissance.' };
  return { ok: true, age, ageGroup: joueurAgeGroupFromYears(age) };
}
