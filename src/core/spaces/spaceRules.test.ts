/*
 * Checks which app spaces a product line allows, which ones a player may choose, where a minor is
 * held and in whose space a person is found. Each table passes lines or partial user records to
 * the rules and compares the resulting spaces. Users come from userOf, with only the fields that
 * matter to a row.
 */
import { userOf } from '@tests/people';
import { APP_SPACE_IDS, type AppSpace } from '../lines/appSpaces';
import type { PlayerSegment } from '../lines/playerSegment';
import type { ProductLine } from '../lines/productLines';
import {
  defaultAppSpaceForProductLine,
  getSelectableAppSpacesForUser,
  isAppSpaceAllowedForProductLine,
  resolveYouthAppSpaceForMinor,
  userMatchesAppSpace,
} from './spaceRules';

type Stored = Record<string, unknown>;
/**
 * Marks a minor without giving an age; in the second table this alone takes the men's space away.
 */
const marked = { parental_settings: { is_minor: true } };

// The female segment turns the amateur line's spaces into those of the woman line. The minor
// segment still allows the men's space here, so keeping minors out is left to the rules tested
// below.
test.each<[ProductLine, PlayerSegment | undefined, AppSpace, string]>([
  ['woman', undefined, 'women', 'under_u13 girls women'],
  ['amateur', 'female', 'women', 'under_u13 girls women'],
  ['amateur', 'minor', 'men', 'under_u13 boys men'],
  ['pro_club', undefined, 'men', 'under_u13 boys men'],
])('%s (%s) starts in %s and allows: %s', (line, segment, first, allowed) => {
  expect(defaultAppSpaceForProductLine(line, segment)).toBe(first);
  expect(APP_SPACE_IDS.filter(space => isAppSpaceAllowedForProductLine(space, line, segment)).join(' ')).toBe(allowed);
});

// The order is part of the expectation, with the oldest space first. At 18 the adult space is
// still offered, at 15 no longer.
test.each<[Stored, string]>([
  [{ profile: { age: 25 } }, 'men boys under_u13'],
  [{ profile: { age: 18, gender: 'women' } }, 'women girls under_u13'],
  [{ profile: { age: 15, gender: 'women' } }, 'girls under_u13'],
  [marked, 'boys under_u13'],
])('a player with %j chooses among: %s', (stored, spaces) =>
  expect(getSelectableAppSpacesForUser(userOf('player', stored), 'amateur').join(' ')).toBe(spaces),
);

// A known age decides first: 12 leads to under_u13 whatever is stored, and 13 leads out of it.
// Without an age a stored youth space stays, even "boys" with gender women, while an adult space
// is replaced by the youth space of the gender. Age 0 gives "boys" rather than under_u13, so it
// doesn't count as a real age.
test.each<[Stored, AppSpace]>([
  [{ profile: { age: 12, gender: 'women' }, app_space: 'girls' }, 'under_u13'],
  [{ profile: { age: 13, gender: 'women' }, app_space: 'boys' }, 'girls'],
  [{ profile: { age: 13 }, app_space: 'girls' }, 'girls'],
  [{ profile: { age: 13 }, app_space: 'under_u13' }, 'boys'],
  [{ app_space: 'under_u13' }, 'under_u13'],
  [{ profile: { gender: 'women' }, app_space: 'boys' }, 'boys'],
  [{ profile: { gender: 'women' }, app_space: 'men' }, 'girls'],
  [{ app_space: 'men' }, 'boys'],
  [{ profile: { age: 0 } }, 'boys'],
])('a minor with %j is held to %s', (stored, space) =>
  expect(resolveYouthAppSpaceForMinor(userOf('player', { ...marked, ...stored }), 'amateur')).toBe(space),
);

test("somebody without a space is found in the men's", () => {
  // Each space is tested separately, so the result also shows that nobody is found in two.
  const spacesOf = (app_space?: AppSpace) => APP_SPACE_IDS.filter(space => userMatchesAppSpace({ app_space }, space));
  expect([spacesOf(), spacesOf('girls')]).toEqual([['men'], ['girls']]);
});
