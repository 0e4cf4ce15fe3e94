/*
 * Checks the looks of the tab bar, the labels of the game tabs and the sizes of the page layout,
 * mostly through tables that pair arguments with the expected result. The functions are called
 * directly and nothing is rendered. Many cases set a role against a line, to fix which of the two
 * wins.
 */
import { inFrench } from '@tests/languages';
import {
  desktopContentWidth,
  isDesktopWideLayout,
  type ScrollInsetOptions,
  tabBarScrollInset,
} from '@/design/page/layoutInsets';
import { getJoueurGameTabLabel } from './gameTabs';
import { getPoleTabBarChrome, type TabBarChrome } from './tabBarChrome';
import { formatTabBadge, resolveTabIcon, resolveTabInkColors } from './tabIcons';

/**
 * What the clean docks below have in common; the accent differs, so `clean` adds it.
 */
const CLEAN: Partial<TabBarChrome> = {
  layout: 'dock',
  cleanStyle: true,
  activeIcon: '#FAFAFA',
  centerButtonSize: 0,
  barBorderRadius: 0,
  topAccentHeight: 0,
  barShadow: false,
};
const clean = (accent: string) => ({ ...CLEAN, accent, badgeColor: accent });
/**
 * A pill isn't clean, so its active icon takes the accent, here the white of the men's palette,
 * and not the "#FAFAFA" of clean bars.
 */
const MENS_PILL = { layout: 'pill', activeIcon: '#FFFFFF', centerButtonSize: 56, barBorderRadius: 22 } as const;

// The arguments are line, role and segment. "homme" has no chrome by segment, so a female player
// there still gets the men's pill.
it.each<[Parameters<typeof getPoleTabBarChrome>, Partial<TabBarChrome>]>([
  [[], MENS_PILL],
  [['homme', 'player', 'female'], MENS_PILL],
  [['woman'], { accent: '#F472B6', centerButtonLift: -18, centerButtonSize: 58, topAccentHeight: 3, barShadow: true }],
  [['pro'], { layout: 'dock', cleanStyle: false, centerButtonLift: -12, centerButtonSize: 54, barBorderRadius: 18 }],
  [['pro', 'coach'], clean('#C5A059')],
  [['pro', 'club'], { ...clean('#10B981'), centerButtonBorder: 'rgba(197, 160, 89, 0.14)' }],
  [['pro_club', 'player'], clean('#FFFFFF')],
  [['pro_player', 'supporter', 'female'], clean('#FFFFFF')],
  [['pro_player', 'player', 'female'], clean('#5B73FF')],
  [['pro_player', 'player', 'minor'], clean('#FFFFFF')],
  [['amateur', 'player', 'minor'], clean('#FBBF24')],
  [['amateur', 'coach', 'female'], clean('#FFFFFF')],
  [['parent'], clean('#8CC63F')],
  [['sponsor'], { ...clean('#92278F'), centerButtonBorder: 'rgba(146, 39, 143, 0.12)' }],
])('the chrome of %j', (viewer, chrome) => {
  // Compares only the fields a case lists, so each row can name just what sets its chrome apart.
  expect(getPoleTabBarChrome(...viewer)).toMatchObject(chrome);
});

// The arguments are tab, role and line. On "matchs" with "pro", an organizer gets the staff's
// "calendar", but without a role the default "handshake" stays.
it.each<[Parameters<typeof resolveTabIcon>, string]>([
  [['home', 'sponsor', 'amateur'], 'home'],
  [['sante', 'player', 'amateur'], 'heart'],
  [['plus', undefined, 'supporter'], 'shield'],
  [['home', 'club', 'pro_player'], 'briefcase'],
  [['home', 'player', 'pro_club'], 'briefcase'],
  [['home', 'club', 'pro_staff'], 'business'],
  [['matchs', 'organizer', 'pro'], 'calendar'],
  [['matchs', undefined, 'pro'], 'handshake'],
  [['matchs', 'coach', 'homme'], 'handshake'],
])('the icon of %j is %s', (tab, icon) => {
  expect(resolveTabIcon(...tab)).toBe(icon);
});

test('a badge has room for one digit', () => {
  expect([1, 9, 10, 99, 100].map(formatTabBadge)).toEqual(['1', '9', '9+', '9+', '99+']);
});

test('the pill is a tint of the active ink, and white under the videos', () => {
  // "#C5A059" is 197, 160, 89 in decimal, and the tint adds an opacity of 0.14.
  expect(resolveTabInkColors(false, false, '#C5A059', '#737373').activePill).toBe('rgba(197, 160, 89, 0.14)');
  expect(resolveTabInkColors(true, true, '#C5A059', '#737373').active).toBe('#fff');
});

test('game labels follow the age, and are the adults’ without one', () => {
  const ages = ['youth', 'teen', undefined] as const;
  // Without an age the label is "ACCUEIL", so a missing age must not be taken for a young
  // player's.
  expect(ages.map(age => getJoueurGameTabLabel('home', age, inFrench))).toEqual(['JOUER', 'PARCOURS', 'ACCUEIL']);
  expect(ages.map(age => getJoueurGameTabLabel('shop', age, inFrench))).toEqual(['BUTIN', 'BOUTIQUE', 'BOUTIQUE']);
});

it.each<[ScrollInsetOptions | undefined, number]>([
  [undefined, 98],
  [{ guestMode: true, stickyFooter: true }, 108],
  [{ stickyFooter: true, extra: 24 }, 198],
])('a screen with %j leaves %d points', (options, inset) => {
  expect(tabBarScrollInset(options)).toBe(inset);
});

test('a window is wide from 900 points, and its content stops growing', () => {
  expect([899, 900].map(isDesktopWideLayout)).toEqual([false, true]);
  // A window of 1000 leaves 88 points beside its content; at 1400 the same margin would give 1312,
  // so the limit of 1180 applies.
  expect([desktopContentWidth(1400, true), desktopContentWidth(1000, true)]).toEqual([1180, 912]);
});
