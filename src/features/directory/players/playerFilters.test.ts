/*
 * Checks the directory filters through their exported functions. A table runs filterPlayers on a
 * single player per case, and a second test covers counting, cycling and age parsing.
 */
import { userOf } from '@tests/people';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import {
  countActiveFilters,
  cycleFilter,
  DEFAULT_PLAYER_FILTERS,
  filterPlayers,
  nextPlayerBadgeFilter,
  nextPlayerGenderFilter,
  PLAYER_LEVELS_FILTER,
  type PlayerDirectoryFilters,
  parseMaxAgeFilter,
} from './playerFilters';

/**
 * Clears `app_space` first so that a value from the fixture can't decide the gender; `account` is
 * spread after it, so a case can set its own.
 */
const playerOf = (profile: object, account: object = {}) =>
  sanitizePublicUser(userOf('player', { app_space: undefined, ...account, profile }));

// Each case gives the filters, the profile, the account fields and whether the player passes. The
// gender cases pin the precedence: a minor in the "girls" space counts as a woman, one in
// "under_u13" does not, and "Seniors" tells nothing, so it fails even the men's filter.
test.each<[Partial<PlayerDirectoryFilters>, object, object, boolean]>([
  [{ level: 'N3' }, { level: 'n3' }, {}, true],
  [{ position: 'Défenseur' }, { position: 'defenseur' }, {}, true],
  [{ position: 'Défenseur' }, { position: 'Défenseur central' }, {}, false],
  [{ city: 'evry' }, {}, { city: 'Évry-Courcouronnes' }, true],
  [{ maxAge: '17 ans' }, { age: 17 }, {}, true],
  [{ maxAge: '17' }, { age: 18 }, {}, false],
  [{ maxAge: '17' }, {}, {}, false],
  [{ maxAge: 'abc' }, {}, {}, true],
  [{ gender: 'women' }, { gender: 'minor' }, { app_space: 'girls' }, true],
  [{ gender: 'women' }, { gender: 'minor' }, { app_space: 'under_u13' }, false],
  [{ gender: 'women' }, { category: 'U15 F' }, {}, true],
  [{ gender: 'women' }, { category: 'Féminines' }, {}, true],
  [{ gender: 'men' }, { category: 'Seniors' }, {}, false],
  [{ playerBadge: 'professionnels' }, {}, {}, false],
])('filter %j on %j %j', (filters, profile, account, passes) => {
  // The case's filters lie over the defaults, so every filter it does not name lets the player
  // through.
  expect(filterPlayers([playerOf(profile, account)], { ...DEFAULT_PLAYER_FILTERS, ...filters })).toHaveLength(
    passes ? 1 : 0,
  );
});

test('counts what filters, and cycles back to the start', () => {
  // Spaces and an age without digits are not active filters, although neither equals its default.
  expect(countActiveFilters({ ...DEFAULT_PLAYER_FILTERS, city: '  ', maxAge: 'abc' })).toBe(0);
  expect(countActiveFilters({ ...DEFAULT_PLAYER_FILTERS, city: 'Lyon', maxAge: 'U17', gender: 'men' })).toBe(3);
  // "N1" has to be the last level for this to wrap to "Tous", so a level added after it would
  // break the check.
  expect(cycleFilter(PLAYER_LEVELS_FILTER, 'N1')).toBe('Tous');
  expect([nextPlayerBadgeFilter('professionnels'), nextPlayerGenderFilter('all')]).toEqual(['all', 'men']);
  // A range gives its first number, and 0 counts as no limit.
  expect(['U17', '0', '', '15-17'].map(parseMaxAgeFilter)).toEqual([17, null, null, 15]);
});
