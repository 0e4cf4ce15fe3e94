/** The main tabs, and which of them each line and role is offered. */
import { isKnownMinor } from '@/core/accounts/minors';
import { isJoueurPoleProductLine, type ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';

/** In their order from left to right. The bars ask `getTabShortLabel` and `resolveTabIcon`, which know line and role. */
export const MAIN_TAB_ITEMS = [
  { id: 'home', label: 'Accueil', icon: 'home' },
  { id: 'recrutement', label: 'Mercato', icon: 'recruitment' },
  { id: 'matchs', label: 'Matchs', icon: 'handshake' },
  { id: 'covoiturage', label: 'Covoiturage', icon: 'car' },
  { id: 'sante', label: 'Santé', icon: 'heart' },
  { id: 'feed', label: 'Fil', icon: 'star-four-points' },
  { id: 'progression', label: 'Progression', icon: 'stats-chart' },
  { id: 'reels', label: 'Reels', icon: 'videocam' },
  { id: 'famille', label: 'Famille', icon: 'shield' },
  { id: 'messages', label: 'Messages', icon: 'chat' },
  { id: 'profil', label: 'Profil', icon: 'user' },
  { id: 'shop', label: 'Shop', icon: 'bag' },
  { id: 'plus', label: 'Plus', icon: 'hamburger' },
] as const;

export type MainTabKey = (typeof MAIN_TAB_ITEMS)[number]['id'];
export type MainTabs = readonly MainTabKey[];

export const MAIN_TAB_KEYS: MainTabs = MAIN_TAB_ITEMS.map(({ id }) => id);

export const inCanonicalOrder = (tabs: MainTabs): MainTabKey[] => MAIN_TAB_KEYS.filter(tab => tabs.includes(tab));

// A shell list is shown on the bar; its overflow list is behind the menu button.
export const AMATEUR_PLAYER_SHELL_TABS: MainTabs = ['home', 'matchs', 'feed', 'profil', 'plus'];
export const AMATEUR_PLAYER_OVERFLOW_TABS: MainTabs = [
  'progression',
  'recrutement',
  'reels',
  'messages',
  'covoiturage',
  'shop',
];
export const AMATEUR_COACH_SHELL_TABS: MainTabs = ['home', 'matchs', 'feed', 'messages', 'profil'];
export const AMATEUR_COACH_OVERFLOW_TABS: MainTabs = ['covoiturage', 'recrutement', 'shop'];
export const AMATEUR_CLUB_SHELL_TABS: MainTabs = ['home', 'recrutement', 'matchs', 'messages', 'profil'];
export const AMATEUR_CLUB_OVERFLOW_TABS: MainTabs = ['feed', 'covoiturage', 'shop'];
export const SUPPORTER_SHELL_TABS: MainTabs = ['home', 'matchs', 'feed', 'plus', 'reels', 'profil'];
export const SUPPORTER_OVERFLOW_TABS: MainTabs = [];
export const SUPPORTER_PLUS_DESTINATION_TABS: MainTabs = [];
export const PRO_CLUB_SHELL_TABS = AMATEUR_CLUB_SHELL_TABS;
export const PRO_CLUB_OVERFLOW_TABS: MainTabs = ['covoiturage', 'shop'];
export const PRO_PLAYER_SHELL_TABS = AMATEUR_PLAYER_SHELL_TABS;
export const PRO_PLAYER_OVERFLOW_TABS = AMATEUR_PLAYER_OVERFLOW_TABS;
export const PRO_COACH_SHELL_TABS: MainTabs = [
  'home',
  'covoiturage',
  'matchs',
  'recrutement',
  'messages',
  'shop',
  'profil',
];
export const PRO_ORGANIZER_SHELL_TABS: MainTabs = [
  'home',
  'covoiturage',
  'matchs',
  'recrutement',
  'feed',
  'messages',
  'shop',
  'profil',
];
export const SPONSOR_MAIN_TABS: MainTabs = ['home', 'matchs', 'messages', 'profil'];

/** For a minor, and for an adult player who is a minor's guardian. */
export const shouldShowFamilyTab = (user: User | undefined, line?: ProductLine, isGuardian = false): boolean =>
  user?.role === 'player' && (isJoueurPoleProductLine(line) || line === 'pro') && (isGuardian || isKnownMinor(user));

/** Returns the same array when there is nothing to add. */
export function injectFamilyTab<Tabs extends MainTabs>(
  tabs: Tabs,
  user: User | undefined,
  line?: ProductLine,
  isGuardian?: boolean,
): Tabs | MainTabKey[] {
  if (!shouldShowFamilyTab(user, line, isGuardian) || tabs.includes('famille')) return tabs;
  const place = tabs.includes('profil') ? tabs.indexOf('profil') : tabs.length;
  return [...tabs.slice(0, place), 'famille', ...tabs.slice(place)];
}

export const MEDICAL_THEME = {
  primary: '#0F766E',
  primarySoft: '#CCFBF1',
  primaryBg: '#F0FDFA',
  primaryBorder: '#99F6E4',
  warning: '#B45309',
  warningBg: '#FFFBEB',
};

/** No role is treated as one, not even the retired physiotherapist's. */
export const isMedicalPractitionerRole = (_role?: UserRole): boolean => false;
