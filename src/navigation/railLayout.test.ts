/*
 * Pins down how tabs are divided between the bar and the overflow menu, and where the family tab
 * is inserted. A layout has either one fixed row in `flat`, or tabs to the left and right of a
 * centre; both carry an overflow list. The table covers fixed rows for pairs of line and role, the
 * next tests cover short or default tab lists, and the last one calls `injectFamilyTab` alone.
 */
import { userOf } from '@tests/people';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { injectFamilyTab, MAIN_TAB_KEYS, type MainTabs } from './mainTabs';
import { getMobileRailLayout } from './railLayout';

const GUEST: MainTabs = ['home', 'reels', 'shop', 'profil'];
/**
 * The order is that of the player's overflow list, with `famille` added at the end; in canonical
 * order `recrutement` would come before `progression`.
 */
const PLAYER_MENU = 'progression recrutement reels messages covoiturage shop famille';

it.each<[ProductLine, UserRole | undefined, string, string]>([
  ['supporter', 'parent', 'home matchs feed plus reels profil', 'famille'],
  ['amateur', 'player', 'home matchs feed profil plus', PLAYER_MENU],
  ['woman', 'player', 'home matchs feed profil plus', PLAYER_MENU],
  ['amateur', 'coach', 'home matchs feed messages profil', 'covoiturage recrutement shop famille'],
  ['amateur', 'club', 'home recrutement matchs messages profil', 'feed covoiturage shop famille'],
  ['sante', 'physio', 'home matchs feed messages profil', 'famille'],
  ['pro_club', undefined, 'home recrutement matchs messages profil', 'covoiturage shop famille'],
  ['pro_club', 'player', 'home matchs feed profil plus', PLAYER_MENU],
  ['pro_staff', 'club', 'home recrutement matchs messages profil', 'covoiturage shop famille'],
  ['pro', 'coach', 'home covoiturage matchs recrutement messages shop profil', 'famille'],
  ['pro_staff', 'agent', 'home recrutement matchs feed messages shop profil', 'famille'],
  ['pro_staff', 'organizer', 'home covoiturage matchs recrutement feed messages shop profil', 'famille'],
])('of all tabs, %s and %s get the row "%s"', (line, role, flat, overflow) => {
  // Joining makes the order count, and a layout without a fixed row yields undefined and fails.
  const layout = getMobileRailLayout(line, role, MAIN_TAB_KEYS);
  expect([layout.flat?.join(' '), layout.overflow.join(' ')]).toEqual([flat, overflow]);
});

it.each<ProductLine>(['amateur', 'parent', 'pro_player'])('a guest of %s has each tab once, and no fixed row', line => {
  expect(getMobileRailLayout(line, undefined, GUEST)).toEqual({
    left: ['home', 'shop'],
    center: 'reels',
    right: ['profil'],
    overflow: [],
  });
});

// `shop` is offered but not in the supporter's row, so it is dropped and not moved to the menu.
// `matchs`, `feed` and `plus` are in the row but not offered, so three tabs remain.
test('a fixed row offers no tab that it doesn’t name', () => {
  expect(getMobileRailLayout('supporter', undefined, GUEST)).toEqual({
    left: [],
    right: [],
    flat: ['home', 'reels', 'profil'],
    overflow: [],
  });
});

test('without a fixed row, what finds no place around the centre waits behind the menu', () => {
  expect(getMobileRailLayout('homme', 'coach')).toEqual({
    left: ['home', 'matchs'],
    center: 'reels',
    right: ['messages', 'profil'],
    overflow: ['recrutement', 'feed'],
  });
});

test('only a minor player gets the family tab, once, before the profile', () => {
  const minor = userOf('player', { profile: { age: 14 } });
  const withFamily = injectFamilyTab(GUEST, minor, 'amateur');
  expect(withFamily).toEqual(['home', 'reels', 'shop', 'famille', 'profil']);
  // `toBe` checks for the same array, so a second call neither copies the list nor adds the tab
  // twice.
  expect(injectFamilyTab(withFamily, minor, 'amateur')).toBe(withFamily);
  // Without a profile tab to stand before, the family tab goes last.
  expect(injectFamilyTab(['home'], minor, 'pro')).toEqual(['home', 'famille']);
  expect(injectFamilyTab(GUEST, minor, 'supporter')).toBe(GUEST);
  expect(injectFamilyTab(GUEST, userOf('player', { profile: { age: 18 } }), 'amateur')).toBe(GUEST);
  // At 17 the age would qualify, but the role doesn't.
  expect(injectFamilyTab(GUEST, userOf('coach', { profile: { age: 17 } }), 'amateur')).toBe(GUEST);
});
