/** What the directory's chips filter by. "Tous" and "all" filter nothing. */
import type { PublicUser } from '@/core/accounts/publicUser';
import {
  playerLevelMatchesFilter,
  RECRUITER_PLAYER_LEVEL_FILTERS,
  resolvePlayerLevel,
} from '@/core/scoring/playerLevel';
import { PLAYER_LEVELS, PLAYER_POSITIONS } from '@/core/spaces/footballCategories';
import { foldText } from '@/core/text';

/**
 * All fields are plain strings, as typed or picked. `position`, `category` and `level` use "Tous"
 * for no filter, while the two id fields use "all".
 */
export interface PlayerDirectoryFilters {
  position: string;
  category: string;
  level: string;
  /** An id of `PLAYER_BADGE_LEVEL_FILTERS`. */
  playerBadge: string;
  /** An id of `PLAYER_GENDER_FILTERS`. */
  gender: string;
  /**
   * Matches any part of a player's city, ignoring case and accents: "evry" finds
   * "Évry-Courcouronnes".
   */
  city: string;
  /**
   * Free text, read by `parseMaxAgeFilter`. Text without a usable number sets no limit.
   */
  maxAge: string;
}

const ANY = 'Tous';

export const DEFAULT_PLAYER_FILTERS: PlayerDirectoryFilters = {
  position: ANY,
  category: ANY,
  level: ANY,
  playerBadge: 'all',
  gender: 'all',
  city: '',
  maxAge: '',
};

/**
 * `ANY` has to stay first here and in the levels: the chips take entry 0 as "no filter", and
 * cycling returns to it after the last option.
 */
export const PLAYER_POSITIONS_FILTER = [ANY, ...PLAYER_POSITIONS];
export const PLAYER_LEVELS_FILTER = [ANY, ...PLAYER_LEVELS];
const PLAYER_BADGE_LEVEL_FILTERS = RECRUITER_PLAYER_LEVEL_FILTERS;
const PLAYER_GENDER_FILTERS = [
  { id: 'all', label: ANY },
  { id: 'men', label: 'Homme' },
  { id: 'women', label: 'Femme' },
] as const;

/** The entry after this one, and the first after the last. An unknown entry gives the first. */
export const cycleFilter = (entries: readonly string[], current: string): string =>
  entries[(entries.indexOf(current) + 1) % entries.length] ?? current;

interface LabelledFilter {
  id: string;
  label: string;
}

/**
 * Cycles over the ids, so the labels can change without affecting the stored filter.
 */
const nextId = (filters: readonly LabelledFilter[], id: string) =>
  cycleFilter(
    filters.map(filter => filter.id),
    id,
  );
/**
 * An id that is not in the list is labelled "Tous".
 */
const labelOf = (filters: readonly LabelledFilter[], id: string) =>
  filters.find(filter => filter.id === id)?.label ?? ANY;

export const nextPlayerBadgeFilter = (id: string): string => nextId(PLAYER_BADGE_LEVEL_FILTERS, id);
export const playerBadgeFilterLabel = (id: string): string => labelOf(PLAYER_BADGE_LEVEL_FILTERS, id);
export const nextPlayerGenderFilter = (id: string): string => nextId(PLAYER_GENDER_FILTERS, id);
export const playerGenderFilterLabel = (id: string): string => labelOf(PLAYER_GENDER_FILTERS, id);

/** "U17" and "17 ans" are 17. Null without a number above 0. */
export const parseMaxAgeFilter = (text: string): number | null => Number(/\d+/.exec(text)?.[0]) || null;

/** Null when nothing tells. */
function resolvePlayerGenderForFilter({ profile, app_space }: PublicUser): 'men' | 'women' | 'minor' | null {
  const { gender, category = '' } = profile;
  // An explicit gender wins over everything else. The sources below are tried in order, and the
  // first that tells decides.
  if (gender === 'men' || gender === 'women') return gender;
  // Read before "minor", so that a minor in a girls' or boys' space is still found by the women's
  // or men's filter.
  if (app_space === 'women' || app_space === 'girls') return 'women';
  if (app_space === 'men' || app_space === 'boys') return 'men';
  // Equals neither "men" nor "women", so such a player passes only while the gender filter is
  // "all".
  if (gender === 'minor') return 'minor';
  // The last resort is the wording of the category. "U15 F" gives women through the F standing
  // alone, while "Seniors" gives null; a category can't lead to "men".
  return /\bf\b|féminin|fille/i.test(category) ? 'women' : null;
}

const matchesGenderFilter = (user: PublicUser, filter: string): boolean =>
  filter === 'all' || resolvePlayerGenderForFilter(user) === filter;

/**
 * Compares the whole folded text, not a part of it: "defenseur" matches "Défenseur", but
 * "Défenseur central" does not. A missing value is compared as an empty string.
 */
const isChosen = (value: string | undefined, filter: string) =>
  filter === ANY || foldText(value ?? '') === foldText(filter);

/**
 * Keeps the users that pass every filter, in their original order, and leaves the given array
 * unchanged.
 */
export function filterPlayers(users: readonly PublicUser[], filters: PlayerDirectoryFilters): PublicUser[] {
  // Folded once here and not once per user. An empty result lets everyone through, as every string
  // includes the empty one.
  const city = foldText(filters.city);
  // Null switches the age check off. With a limit, the age itself is included, so 17 passes "17
  // ans" and 18 does not, and a player without an age is dropped.
  const maxAge = parseMaxAgeFilter(filters.maxAge);
  return users.filter(
    user =>
      isChosen(user.profile.position, filters.position) &&
      isChosen(user.profile.category, filters.category) &&
      isChosen(user.profile.level, filters.level) &&
      playerLevelMatchesFilter(resolvePlayerLevel(user), filters.playerBadge) &&
      matchesGenderFilter(user, filters.gender) &&
      foldText(user.city ?? '').includes(city) &&
      (maxAge === null || (user.profile.age !== undefined && user.profile.age <= maxAge)),
  );
}

/**
 * Counts the true entries. City and age are judged by their meaning, not compared with the
 * default: "Lyon", "U17" and "men" give 3, while a city of spaces and an age of "abc" give 0.
 */
export const countActiveFilters = (filters: PlayerDirectoryFilters): number =>
  [
    filters.position !== ANY,
    filters.category !== ANY,
    filters.level !== ANY,
    filters.playerBadge !== 'all',
    filters.gender !== 'all',
    filters.city.trim() !== '',
    parseMaxAgeFilter(filters.maxAge) !== null,
  ].filter(Boolean).length;
