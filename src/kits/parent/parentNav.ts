/** The pages of the parent's shell. */
import type { IconName } from '@/design/iconNames';
import type { MessageKey, Translate } from '@/i18n/translate';
import type { NavItem } from '../shell/navCatalog';

const PAGE_IDS = ['home', 'enfant', 'guide', 'plus', 'reglages', 'messages', 'agenda', 'annonces', 'trajet'] as const;
export type ParentNavId = (typeof PAGE_IDS)[number];

/** In the order in which the pages slide past. */
export const PARENT_NAV_ORDER: readonly ParentNavId[] = PAGE_IDS;

export interface ParentNavItem {
  id: ParentNavId;
  icon: IconName;
  label: MessageKey;
  /** Under the icon of the tab bar. */
  shortLabel?: MessageKey;
  hint: MessageKey;
}

export interface ParentPageIdentity {
  id: ParentNavId;
  eyebrow: MessageKey;
  title: MessageKey;
  support: MessageKey;
  icon: IconName;
}

// biome-ignore format: a table reads best with one row a line
export const PARENT_PAGES: Record<ParentNavId, ParentPageIdentity> = {
  home: { id: 'home', eyebrow: 'universe.parent', title: 'tabs.home', support: 'parentNav.home.support', icon: 'home' },
  enfant: { id: 'enfant', eyebrow: 'parentNav.child', title: 'parentNav.child.title', support: 'parentNav.child.support', icon: 'person' },
  guide: { id: 'guide', eyebrow: 'parentNav.guide', title: 'parentNav.guide.title', support: 'parentNav.guide.support', icon: 'star-four-points' },
  plus: { id: 'plus', eyebrow: 'parentNav.menu', title: 'parentNav.menu.title', support: 'parentNav.menu.support', icon: 'menu' },
  messages: { id: 'messages', eyebrow: 'messages.caption', title: 'parentNav.messages.title', support: 'parentNav.messages.support', icon: 'chat' },
  agenda: { id: 'agenda', eyebrow: 'parentNav.agenda.eyebrow', title: 'parent.home.tab.agenda', support: 'parentNav.agenda.support', icon: 'calendar' },
  annonces: { id: 'annonces', eyebrow: 'universe.pro_club', title: 'profile.club.announcements', support: 'parentNav.news.support', icon: 'people' },
  trajet: { id: 'trajet', eyebrow: 'parentNav.trip.eyebrow', title: 'parentNav.trip.title', support: 'parentNav.trip.support', icon: 'car' },
  reglages: { id: 'reglages', eyebrow: 'tabs.profil', title: 'parent.home.tab.reglages', support: 'parentNav.settings.support', icon: 'settings' },
};

// The bar announces a page by its label, with what it is for as the hint.
const item = (id: ParentNavId, label: MessageKey, hint = PARENT_PAGES[id].support): ParentNavItem => ({
  id,
  label,
  hint,
  icon: PARENT_PAGES[id].icon,
});

export const PARENT_PRIMARY_TABS: readonly ParentNavItem[] = [
  item('home', 'tabs.home'),
  item('enfant', 'parentNav.child'),
  { ...item('guide', 'parentNav.guide'), shortLabel: 'parentNav.guideShort' },
  item('plus', 'parentNav.menu'),
  item('reglages', 'tabs.profil'),
];
export const PARENT_PRIMARY_IDS: readonly ParentNavId[] = PARENT_PRIMARY_TABS.map(({ id }) => id);

export const PARENT_MENU_TOOLS: readonly ParentNavItem[] = [
  item('messages', 'tabs.messages', 'parentNav.messages.hint'),
  item('agenda', 'parent.home.tab.agenda', 'parentNav.agenda.hint'),
  item('annonces', 'profile.club.announcements', 'parentNav.news.hint'),
  item('trajet', 'parent.home.tab.trajet', 'parentNav.trip.hint'),
];

/** The items as the bars of every shell take them. */
export const parentNavIn = (t: Translate, items: readonly ParentNavItem[]): (NavItem & { id: ParentNavId })[] =>
  items.map(({ id, icon, label, shortLabel, hint }) => ({
    id,
    icon,
    label: t(label),
    shortLabel: shortLabel && t(shortLabel),
    hint: t(hint),
  }));

export const canonicalizeParentNav = (id: string): string => (id === 'profil' ? 'enfant' : id);

export const isParentPrimaryTab = (id: string): boolean => PARENT_PRIMARY_IDS.some(primary => primary === id);

/** The tab to highlight: the menu's, for a page without a tab of its own. */
export const primaryTabForParentNav = (id: string): string => (isParentPrimaryTab(id) ? id : 'plus');
