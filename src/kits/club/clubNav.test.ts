/*
 * Checks the navigation tables against each other and runs the lookups that read them. Several
 * lists repeat the same ids by hand, so these tests are what notices an id that was added to one
 * list and forgotten in another.
 */
import {
  CLUB_CREATE_ACTIONS,
  CLUB_MENU_DEST_IDS,
  CLUB_NAV_ITEMS,
  CLUB_PRIMARY_NAV_IDS,
  type ClubNavResolveContext,
  clubNavFromTab,
  findClubNavItem,
  findInClubNavCatalog,
  primaryTabForClubNav,
  resolveClubMenuItems,
  resolveClubNavCatalog,
  resolveClubNavOnTabSync,
  resolveClubPrimaryNav,
  tabFromClubNav,
} from './clubNav';

/**
 * Without an argument every feature is on, since no flag equals undefined.
 */
const without = (closed?: string): ClubNavResolveContext => ({ isFeatureEnabled: flag => flag !== closed });
const ids = (items: readonly { id: string }[]) => items.map(({ id }) => id);

// Sorting makes order irrelevant, but a missing id still fails. Only 'today', 'plus' and 'club'
// are added by hand, because the menu also lists 'teams' and 'matches'.
test('a phone reaches every destination, by the bar or by the menu', () => {
  const all = ids(CLUB_NAV_ITEMS).sort();
  expect([...CLUB_PRIMARY_NAV_IDS, ...CLUB_MENU_DEST_IDS].sort()).toEqual(all);
  expect(['today', 'plus', 'club', ...ids(resolveClubMenuItems(without()))].sort()).toEqual(all);
  expect(CLUB_CREATE_ACTIONS.filter(({ nav }) => !findClubNavItem(nav))).toEqual([]);
});

test.each([
  ['mercato', 'recruitment'],
  ['shop', 'shop'],
  ['community_reels', 'reels'],
])('with "%s" off, only "%s" leaves the lists', (flag, closed) => {
  for (const resolve of [resolveClubNavCatalog, resolveClubMenuItems])
    expect(ids(resolve(without(flag)))).toEqual(ids(resolve(without())).filter(id => id !== closed));
  expect(ids(resolveClubPrimaryNav(without(flag)))).toEqual(['today', 'teams', 'matches', 'plus', 'club']);
  const catalog = resolveClubNavCatalog(without(flag));
  // The catalogue itself lacks 'plus'; findInClubNavCatalog appends it.
  expect([closed, 'plus'].map(id => findInClubNavCatalog(catalog, id)?.label)).toEqual([undefined, 'Outils']);
});

// 'constructor' is a name that plain objects inherit, so it stands for an unknown id that a
// careless lookup would find.
test.each([
  ['teams', 'home', 'teams'],
  ['players', 'home', 'plus'],
  ['trainings', 'matchs', 'plus'],
  ['events', 'matchs', 'plus'],
  ['club', 'profil', 'club'],
  ['constructor', 'home', 'today'],
])('"%s" lives on the tab "%s" and lights "%s"', (id, tab, lit) => {
  expect([tabFromClubNav(id), primaryTabForClubNav(id)]).toEqual([tab, lit]);
});

test('the destination of a tab lives on that tab, so the two never chase each other', () => {
  for (const tab of new Set(ids(CLUB_NAV_ITEMS).map(tabFromClubNav)))
    expect(tabFromClubNav(clubNavFromTab(tab))).toBe(tab);
});

// In order: the pane already lives on the tab and stays, the tab brings its own pane, a tab
// without one leads home, and a request wins.
test.each([
  ['players', 'home', undefined, 'players'],
  ['players', 'matchs', undefined, 'matches'],
  ['players', 'plus', undefined, 'today'],
  ['video', 'home', 'stats', 'stats'],
] as const)('on "%s", the tab "%s" with the request %s leads to "%s"', (current, tab, requested, next) => {
  expect(resolveClubNavOnTabSync(current, tab, requested)).toBe(next);
});
