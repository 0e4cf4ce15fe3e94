/** What is known of a player, from the session, the profile or a link, and the groups that follow from it. */
import { textOnly } from '@/core/records/read';
import { foldText } from '@/core/text';
import { now } from '@/core/time';
import type { JoueurAgeGroup, JoueurGenderVisual } from '@/design/joueurIdentity';
import { ageYearsAsOf, joueurAgeGroupFromYears, OLDEST_AGE } from './joueurBirthAge';

export interface JoueurThemeHints {
  age?: number;
  birthDate?: string | Date;
  gender?: string;
  position?: string;
}

/**
 * An age counted from the birth date wins over the stated one. A count of OLDEST_AGE or more is
 * dropped in favour of the stated age, and if that isn't a finite number, the age is unknown.
 */
export function resolvePlayerAgeYears({ age, birthDate }: JoueurThemeHints, asOf = now()): number | undefined {
  const counted = ageYearsAsOf(birthDate, asOf);
  if (counted !== undefined && counted < OLDEST_AGE) return counted;
  return Number.isFinite(age) ? age : undefined;
}

export const resolveJoueurAgeGroup = (hints: JoueurThemeHints, asOf = now()): JoueurAgeGroup =>
  joueurAgeGroupFromYears(resolvePlayerAgeYears(hints, asOf));

/**
 * Compared with the result of foldText, hence "garcon" without its cedilla.
 */
const FEMALE_WORDS = ['women', 'woman', 'female', 'f', 'fille', 'femme'];
const MALE_WORDS = ['men', 'man', 'male', 'm', 'garcon', 'homme'];

/**
 * The whole folded text must equal a listed word. Anything else, or no text, is neutral.
 */
export function resolveJoueurGenderVisual(text = ''): JoueurGenderVisual {
  const word = foldText(text);
  if (FEMALE_WORDS.includes(word)) return 'female';
  return MALE_WORDS.includes(word) ? 'male' : 'neutral';
}

type LinkParameters = URLSearchParams | Readonly<Record<string, string | readonly string[] | undefined>>;

export function joueurHintsFromSearchParams(params: LinkParameters): JoueurThemeHints {
  // A key with several values in a plain record holds an array, of which the first counts.
  const read = (key: string) => textOnly(params instanceof URLSearchParams ? params.get(key) : [params[key]].flat()[0]);
  // Number('') is 0, so a blank age becomes NaN first and ends as undefined instead of as zero
  // years.
  const age = Number(read('age')?.trim() || Number.NaN);
  return {
    age: Number.isFinite(age) ? age : undefined,
    birthDate: read('birth') ?? read('birthDate'),
    gender: read('gender') ?? read('g'),
    position: read('position') ?? read('pos'),
  };
}
