/** Age categories and levels, as they are shown and stored, and the app space to which each belongs. */
import { type AppSpace, normalizeAppSpace } from '../lines/appSpaces';
import type { ProductLine } from '../lines/productLines';
import type { ProfileGender } from '../records/userProfile';
import { foldText } from '../text';

type Categories = readonly string[];

export const FOOTBALL_POUSSINS: Categories = ['U7', 'U9', 'U11'];
export const FOOTBALL_POUSSINS_F: Categories = ['U7 F', 'U9 F', 'U11 F'];
export const FOOTBALL_YOUTH: Categories = ['U13', 'U15', 'U17', 'U18', 'U19'];
export const FOOTBALL_YOUTH_F: Categories = ['U13 F', 'U15 F', 'U17 F', 'U18 F', 'U19 F'];
export const FOOTBALL_ADULTS: Categories = ['Seniors', 'Seniors F', 'Vétérans', 'Féminines'];

const inDistrict = (category: string) => `${category} District`;
export const FOOTBALL_DISTRICT: Categories = FOOTBALL_YOUTH.map(inDistrict);
export const FOOTBALL_DISTRICT_F: Categories = FOOTBALL_YOUTH_F.map(inDistrict);

const ALL_POUSSINS: Categories = [...FOOTBALL_POUSSINS, ...FOOTBALL_POUSSINS_F];
const ALL_YOUTH: Categories = [...FOOTBALL_YOUTH, ...FOOTBALL_YOUTH_F];

export const FOOTBALL_AGE_CATEGORIES: Categories = [...ALL_POUSSINS, ...ALL_YOUTH, ...FOOTBALL_ADULTS];
export const FOOTBALL_DISTRICT_CATEGORIES: Categories = [...FOOTBALL_DISTRICT, ...FOOTBALL_DISTRICT_F];
export const FOOTBALL_ROSTER_CATEGORIES: Categories = [...FOOTBALL_POUSSINS, ...FOOTBALL_YOUTH, 'Seniors', 'Féminines'];
export const FOOTBALL_ALL_EVENT_CATEGORIES: Categories = [...FOOTBALL_AGE_CATEGORIES, ...FOOTBALL_DISTRICT_CATEGORIES];

const UPPER_LEVELS = ['R3', 'R2', 'R1', 'N3', 'N2', 'N1'];
export const FOOTBALL_COMPETITION_LEVELS: readonly string[] = ['Loisir', 'District', 'Départemental', ...UPPER_LEVELS];

/** From the attack to the goal, as they are shown and stored. */
export const PLAYER_POSITIONS: readonly string[] = ['Attaquant', 'Milieu', 'Défenseur', 'Gardien'];
export const PLAYER_LEVELS = FOOTBALL_COMPETITION_LEVELS;
export const PLAYER_CATEGORIES = FOOTBALL_AGE_CATEGORIES;
export const PLAYER_CATEGORIES_WOMEN: Categories = [...FOOTBALL_YOUTH_F, 'Seniors F'];
export const PLAYER_CATEGORIES_GIRLS = FOOTBALL_YOUTH_F;
export const PLAYER_CATEGORIES_MEN: Categories = ['Seniors', 'Vétérans'];
export const PLAYER_CATEGORIES_BOYS = FOOTBALL_YOUTH;
/** The U13 are 11 and 12 years old. */
export const PLAYER_CATEGORIES_UNDER_U13_F: Categories = [...FOOTBALL_POUSSINS_F, 'U13 F'];
export const PLAYER_CATEGORIES_UNDER_U13: Categories = [...FOOTBALL_POUSSINS, 'U13', ...PLAYER_CATEGORIES_UNDER_U13_F];

export interface FootballCategoryGroup {
  id: string;
  /** The catalog key of its title. */
  labelKey: `football.categoryGroup.${'poussins' | 'jeunes' | 'adultes' | 'district'}`;
  items: Categories;
}

export const FOOTBALL_EVENT_CATEGORY_GROUPS: readonly FootballCategoryGroup[] = [
  { id: 'poussins', labelKey: 'football.categoryGroup.poussins', items: ALL_POUSSINS },
  { id: 'jeunes', labelKey: 'football.categoryGroup.jeunes', items: ALL_YOUTH },
  { id: 'adultes', labelKey: 'football.categoryGroup.adultes', items: FOOTBALL_ADULTS },
  { id: 'district', labelKey: 'football.categoryGroup.district', items: FOOTBALL_DISTRICT_CATEGORIES },
];

export function orderFootballCategoryGroups(firstId?: string): readonly FootballCategoryGroup[] {
  const first = FOOTBALL_EVENT_CATEGORY_GROUPS.find(group => group.id === firstId);
  if (!first) return FOOTBALL_EVENT_CATEGORY_GROUPS;
  return [first, ...FOOTBALL_EVENT_CATEGORY_GROUPS.filter(group => group !== first)];
}

const CATEGORIES_OF_SPACE = new Map<string | undefined, Categories>([
  ['women', PLAYER_CATEGORIES_WOMEN],
  ['girls', PLAYER_CATEGORIES_GIRLS],
  ['men', PLAYER_CATEGORIES_MEN],
  ['boys', PLAYER_CATEGORIES_BOYS],
  ['under_u13', PLAYER_CATEGORIES_UNDER_U13],
]);

export const categoriesForAppSpace = (space?: string): Categories => CATEGORIES_OF_SPACE.get(space) ?? [];

export function defaultCategoriesForAppSpace(space?: string, line?: ProductLine, gender?: ProfileGender): Categories {
  if (space === 'under_u13' && (gender === 'women' || gender === 'minor' || line === 'woman'))
    return PLAYER_CATEGORIES_UNDER_U13_F;
  return CATEGORIES_OF_SPACE.get(space) ?? FOOTBALL_AGE_CATEGORIES;
}

export function categoriesForRole(appSpace?: string, gender?: ProfileGender, line?: ProductLine): Categories {
  if (appSpace) return defaultCategoriesForAppSpace(normalizeAppSpace(appSpace), line, gender);
  return gender === 'women' ? [...FOOTBALL_YOUTH_F, 'Seniors F', 'Féminines'] : FOOTBALL_AGE_CATEGORIES;
}

/** A district team plays in the category of its age. */
export const normalizeFootballCategory = (category: string): string =>
  category
    .trim()
    .replace(/\sDistrict$/i, '')
    .trim();

/** Levels that players once chose as their category, and the two names of the women's first teams. */
const ADULT_KEYS = new Map([
  ...UPPER_LEVELS.map(level => [level, 'SENIORS'] as const),
  ...['D1 F', 'D2 F', 'FÉMININES'].map(name => [name, 'SENIORS F'] as const),
]);

function matchKey(category: string): string {
  const key = normalizeFootballCategory(category).toUpperCase().replace(/\s+/g, ' ');
  return ADULT_KEYS.get(key) ?? key;
}

/** Where nothing is wanted, or no category is named, everything fits. */
export function matchesFootballCategory(category: string | undefined, wanted: Categories): boolean {
  const key = matchKey(category ?? '');
  return key === '' || wanted.length === 0 || wanted.some(entry => matchKey(entry) === key);
}

/** The category that a team's name tells, such as "U13 F" for "U12 filles A". */
export function categoryNamedIn(name: string): string | undefined {
  const text = foldText(name);
  const isFeminine = /\b(f|filles?|feminin\w*|dames?)\b/.test(text);
  const age = Number(/\bu ?(\d{1,2})\b/.exec(text)?.[1]);
  const youth = [...FOOTBALL_POUSSINS, ...FOOTBALL_YOUTH].find(category => Number(category.slice(1)) >= age);
  if (youth) return isFeminine ? `${youth} F` : youth;
  if (/\bveterans?\b/.test(text)) return 'Vétérans';
  if (/\bseniors?\b/.test(text)) return isFeminine ? 'Seniors F' : 'Seniors';
  return /\bfeminines?\b/.test(text) ? 'Féminines' : undefined;
}

const BY_AGE = [...FOOTBALL_POUSSINS, ...FOOTBALL_YOUTH, 'SENIORS'];

/** U15, as "U15 F" or "u 15 régional" tell it; undefined for a text without a category. */
function ageAndGenderOf(category = '') {
  const key = matchKey(categoryNamedIn(category) ?? category);
  const isFeminine = / F$/.test(key);
  const age = key.replace(/ F$/, '');
  const place = age === 'VÉTÉRANS' ? BY_AGE.length : BY_AGE.indexOf(age);
  return place < 0 ? undefined : { place, isFeminine };
}

interface Candidate {
  category?: string;
  gender?: ProfileGender;
}

/**
 * Whether a player can be proposed for a category: adults for their own, young players for the next one too. What is
 * unknown excludes nobody.
 */
export function suitsCategory({ category, gender }: Candidate, wanted: string | undefined): boolean {
  const asked = ageAndGenderOf(wanted);
  if (!asked) return true;
  if (gender === 'women' ? !asked.isFeminine : gender === 'men' && asked.isFeminine) return false;
  const own = ageAndGenderOf(category);
  if (!own) return true;
  const isNext = own.place < BY_AGE.length - 1 && asked.place === own.place + 1;
  return own.isFeminine === asked.isFeminine && (own.place === asked.place || isNext);
}

function classesOf(category = '') {
  const text = category.trim().toUpperCase();
  return {
    feminine: text.includes(' F') || text.includes('FÉMIN'),
    youth: FOOTBALL_YOUTH.some(age => text.startsWith(age)),
    u13: text.startsWith('U13'),
    underU13: FOOTBALL_POUSSINS.some(age => text.startsWith(age)),
  };
}

export const isUnderU13Category = (category?: string): boolean => classesOf(category).underU13;

/** A mercato post or an internship offer. */
export interface SpacePost {
  target_space?: string;
  category?: string;
}

/** A post that names its space belongs to that one alone; otherwise its category decides. */
export function postMatchesAppSpace(post: SpacePost, space: AppSpace, line?: ProductLine): boolean {
  if (post.target_space && post.target_space !== 'mixed') return normalizeAppSpace(post.target_space) === space;
  const { feminine, youth, underU13, u13 } = classesOf(post.category);
  if (youth && !(u13 && space === 'under_u13')) return space === (feminine ? 'girls' : 'boys');
  if (!underU13 && !u13) return space === (feminine ? 'women' : 'men');
  if (space !== 'under_u13') return false;
  if (line === 'woman') return feminine;
  return line === 'homme' || line === 'pro' ? !feminine : true;
}
