/*
 * Checks with tables how category names are assigned to app spaces, offered in pickers and
 * compared with one another. Expected lists are mostly written as joined strings or arrays, so a
 * changed order fails as well as a missing entry. Many rows are borderline cases: U13 belongs to
 * two spaces, spellings vary, and unknown texts must either fit everything or fall back to a
 * default.
 */
import { APP_SPACE_IDS, type AppSpace } from '../lines/appSpaces';
import type { ProductLine } from '../lines/productLines';
import type { ProfileGender } from '../records/userProfile';
import {
  categoriesForAppSpace,
  categoriesForRole,
  categoryNamedIn,
  defaultCategoriesForAppSpace,
  FOOTBALL_ALL_EVENT_CATEGORIES,
  matchesFootballCategory,
  orderFootballCategoryGroups,
  postMatchesAppSpace,
  type SpacePost,
  suitsCategory,
} from './footballCategories';

const ALL_AGES =
  'U7,U9,U11,U7 F,U9 F,U11 F,U13,U15,U17,U18,U19,U13 F,U15 F,U17 F,U18 F,U19 F,Seniors,Seniors F,Vétérans,Féminines';

// Spaces are expected in the order of APP_SPACE_IDS, since filter keeps it. U13 counts as youth
// yet also shows among the under-13s, hence two spaces. A named target space outweighs the
// category, so "U15 F" with the unknown "elsewhere" lands in the men's space, while "mixed" leaves
// the decision to the category.
test.each<[SpacePost, ProductLine, AppSpace[]]>([
  [{ category: 'U11 F' }, 'woman', ['under_u13']],
  [{ category: 'U11 F' }, 'amateur', ['under_u13']],
  [{ category: 'U11 F' }, 'homme', []],
  [{ category: 'U11 F' }, 'pro', []],
  [{ category: 'U9' }, 'woman', []],
  [{ category: 'U7' }, 'homme', ['under_u13']],
  [{ category: 'U13' }, 'homme', ['under_u13', 'boys']],
  [{ category: 'U13 F' }, 'woman', ['under_u13', 'girls']],
  [{ category: 'Féminines' }, 'amateur', ['women']],
  [{ category: 'D1 F' }, 'amateur', ['women']],
  [{ category: 'Seniors' }, 'woman', ['men']],
  [{}, 'amateur', ['men']],
  [{ category: ' u15 ' }, 'amateur', ['boys']],
  [{ category: 'U17 F District' }, 'amateur', ['girls']],
  [{ category: 'U15', target_space: 'mixed' }, 'amateur', ['boys']],
  [{ category: 'Seniors', target_space: 'girls' }, 'amateur', ['girls']],
  [{ category: 'U15 F', target_space: 'elsewhere' }, 'amateur', ['men']],
])('%j shows on %s in %j', (post, line, spaces) =>
  expect(APP_SPACE_IDS.filter(space => postMatchesAppSpace(post, space, line))).toEqual(spaces),
);

// Gender and line matter only for under_u13 or when no space is given: "boys" with gender women
// still offers the boys' ages. An unknown space is normalized to the men's here. "Féminines" is
// offered to women without a space, but isn't in the women's space's own list.
test.each<[string | undefined, ProfileGender | undefined, ProductLine, string]>([
  ['women', undefined, 'amateur', 'U13 F,U15 F,U17 F,U18 F,U19 F,Seniors F'],
  ['girls', undefined, 'amateur', 'U13 F,U15 F,U17 F,U18 F,U19 F'],
  ['boys', 'women', 'woman', 'U13,U15,U17,U18,U19'],
  ['elsewhere', undefined, 'amateur', 'Seniors,Vétérans'],
  ['under_u13', 'men', 'amateur', 'U7,U9,U11,U13,U7 F,U9 F,U11 F,U13 F'],
  ['under_u13', 'women', 'amateur', 'U7 F,U9 F,U11 F,U13 F'],
  ['under_u13', 'minor', 'amateur', 'U7 F,U9 F,U11 F,U13 F'],
  ['under_u13', undefined, 'woman', 'U7 F,U9 F,U11 F,U13 F'],
  [undefined, 'women', 'amateur', 'U13 F,U15 F,U17 F,U18 F,U19 F,Seniors F,Féminines'],
  [undefined, 'men', 'woman', ALL_AGES],
])('the space %s with gender %s on %s offers %s', (space, gender, line, offered) =>
  expect(categoriesForRole(space, gender, line).join()).toBe(offered),
);

// Unlike categoriesForRole, these two functions don't normalize the space, so "elsewhere" isn't
// turned into the men's.
test('an unknown space has no categories of its own, so a picker offers all ages', () => {
  expect(categoriesForAppSpace('elsewhere')).toEqual([]);
  expect(defaultCategoriesForAppSpace('elsewhere').join()).toBe(ALL_AGES);
});

// The 30 are 6 poussins, 10 youth, 4 adult and 10 district categories. The set's size proves that
// none occurs twice, which comparing the lists alone wouldn't.
test('the groups hold every category of an event once, and the one asked for comes first', () => {
  const idsWith = (first?: string) => orderFootballCategoryGroups(first).map(group => group.id);
  expect(idsWith('adultes')).toEqual(['adultes', 'poussins', 'jeunes', 'district']);
  expect(idsWith('unknown')).toEqual(['poussins', 'jeunes', 'adultes', 'district']);
  expect(orderFootballCategoryGroups().flatMap(group => group.items)).toEqual(FOOTBALL_ALL_EVENT_CATEGORIES);
  expect(new Set(FOOTBALL_ALL_EVENT_CATEGORIES).size).toBe(30);
});

// Both sides are reduced to a key before comparing. " U15 F   DISTRICT " loses its ending and
// outer spaces and becomes "U15 F", as does "u15  f". The ending needs a space before it, so
// "U15District" and a bare "District" stay whole and match no U15. R1 becomes SENIORS, and D1 F
// becomes SENIORS F.
test.each<[string | undefined, string[], boolean]>([
  ['U15 District', ['U13', 'u15'], true],
  ['u15  f', [' U15 F   DISTRICT '], true],
  ['U15 F', ['U15'], false],
  ['U15District', ['U15'], false],
  ['District', ['U15'], false],
  ['  ', ['U13'], true],
  [undefined, ['U13'], true],
  ['U15', [], true],
  ['R1', ['Seniors'], true],
  ['D1 F', ['Seniors F'], true],
  ['Féminines', ['Seniors F'], true],
  ['R1', ['U19'], false],
])('%j is among %j: %s', (category, wanted, fits) => expect(matchesFootballCategory(category, wanted)).toBe(fits));

// An age is rounded up to the next category: 12 gives U13, the first whose number is at least 12.
// The last name checks that the f ending "Effectif" isn't taken for the feminine mark, and that a
// name without an age or a known word gives undefined.
test.each([
  ['U13', 'U13'],
  ['u 12 filles A', 'U13 F'],
  ['U15 garçons', 'U15'],
  ['Séniors 2', 'Seniors'],
  ['Seniors F', 'Seniors F'],
  ['Féminines', 'Féminines'],
  ['Vétérans', 'Vétérans'],
  ['AS Lyon. Effectif général', undefined],
])('the name %s tells the category %s', (name, category) => expect(categoryNamedIn(name)).toBe(category));

// A young player suits their own category and the next one: U15 fits U17 but not Seniors, and U19
// fits Seniors. Seniors get no next step, so Vétérans is refused. Gender is tested before the
// category, so a woman stored under "Seniors" isn't proposed for it. "Loisir" names no age and
// therefore excludes nobody.
test.each([
  [{ category: 'U15' }, 'U15', true],
  [{ category: 'U15' }, 'U17 District', true],
  [{ category: 'U15' }, 'U13', false],
  [{ category: 'U15' }, 'Seniors', false],
  [{ category: 'U19' }, 'Senior', true],
  [{ category: 'Seniors' }, 'Vétérans', false],
  [{ category: 'R1', gender: 'men' }, 'Seniors', true],
  [{ category: 'Seniors F' }, 'Seniors', false],
  [{ category: 'Seniors', gender: 'women' }, 'Seniors', false],
  [{ category: 'Seniors F', gender: 'women' }, 'Féminines', true],
  [{ gender: 'men' }, 'Seniors', true],
  [{ category: 'U15' }, 'Loisir', true],
] as const)('%j can be proposed for %s: %s', (player, wanted, suits) =>
  expect(suitsCategory(player, wanted)).toBe(suits),
);
