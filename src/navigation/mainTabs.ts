/** The main tabs, and which of them each line and role is offered. */
import { isMinorUser } from '@/core/accounts/minors';
import { isJoueurPoleProductLine, type ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';

/** In their order from left to right. */
export const MAIN_TAB_KEYS = [
  'home',
  'recrutement',
  'matchs',
  'covoiturage',
  'sante',
  'feed',
  'progression',
  'reels',
  'famille',
  'messages',
  'profil',
  'shop',
  'plus',
] as const;

export type MainTabKey = (typeof MAIN_TAB_KEYS)[number];
export type MainTabs = readonly MainTabKey[];

// A shell list stands on the bar; its overflow list waits behind the menu button.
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

const SPONSOR_TAB_LABELS: Partial<Record<MainTabKey, string>> = {
  home: 'Accueil',
  matchs: 'Campagnes',
  messages: 'Réseau',
  profil: 'Marque',
};

export const getSponsorTabLabel = (tab: MainTabKey): string => SPONSOR_TAB_LABELS[tab] ?? tab;

export const shouldShowFamilyTab = (user: User | undefined, line?: ProductLine): boolean =>
  user?.role === 'player' && (isJoueurPoleProductLine(line) || line === 'pro') && isMinorUser(user);

/** Gives the same list back when there is nothing to add. */
export function injectFamilyTab<Tabs extends MainTabs>(
  tabs: Tabs,
  user: User | undefined,
  line?: ProductLine,
): Tabs | MainTabKey[] {
  if (!shouldShowFamilyTab(user, line) || tabs.includes('famille')) return tabs;
  const place = tabs.includes('profil') ? tabs.indexOf('profil') : tabs.length;
  return [...tabs.slice(0, place), 'famille', ...tabs.slice(place)];
}
