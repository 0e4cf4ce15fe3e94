/** How the ids of the coach's panes map to their aliases, to the main tabs and to the bars. */
import { destinationOnTab, type TabRule } from '@/kits/shell/destinations';
import { itemsOf, type NavFolder } from '@/kits/shell/navCatalog';
import type { MainTabKey } from '@/navigation/mainTabs';
import { COACH_MENU_DEST_IDS, COACH_NAV_CATALOG, COACH_PRIMARY_NAV_IDS, type CoachNavItem } from './coachNavCatalog';

/** Names a pane of the coach's shell. Links may carry any text; an unknown one leads home. */
export type CoachNavId = string;

const ALIASES = new Map<CoachNavId, CoachNavId>([
  ['pitch', 'today'],
  ['accueil', 'today'],
  ['effectif', 'equipe'],
  ['planning', 'entrainements'],
  ['matchs', 'match_center'],
]);

export const canonicalizeCoachNav = (id: CoachNavId): CoachNavId => ALIASES.get(id) ?? id;

/**
 * An alias resolves to its target, because the catalog lists the target before the alias's own
 * item.
 */
export const findInCoachNavCatalog = <Item extends CoachNavItem>(items: readonly Item[], id: CoachNavId) =>
  items.find(item => item.id === canonicalizeCoachNav(id) || item.id === id);

export const findResolvedCoachNavItem = <Item extends CoachNavItem>(
  folders: readonly NavFolder<Item>[],
  id: CoachNavId,
) => findInCoachNavCatalog(itemsOf(folders), id);

export const findCoachNavItem = (id: CoachNavId) => findInCoachNavCatalog(COACH_NAV_CATALOG, id);

/** The main tab on which a pane lives. */
export const tabFromCoachNav = (id: CoachNavId): MainTabKey => findCoachNavItem(id)?.tab ?? 'home';

const PANES_OF_TABS: Partial<Record<MainTabKey, CoachNavId>> = {
  matchs: 'match_center',
  messages: 'messages',
  covoiturage: 'carpool',
  recrutement: 'mercato',
  profil: 'profil',
  feed: 'smart_tactics',
};

export const coachNavFromTab = (tab: MainTabKey): CoachNavId => PANES_OF_TABS[tab] ?? 'today';

/** The item of the bars that stays highlighted while a pane is shown. */
export function primaryTabForCoachNav(id: CoachNavId): CoachNavId {
  const pane = canonicalizeCoachNav(id);
  if (COACH_PRIMARY_NAV_IDS.includes(pane)) return pane;
  if (pane === 'messages') return 'profil';
  return COACH_MENU_DEST_IDS.includes(pane) ? 'plus' : 'today';
}

export const COACH_TAB_RULE: TabRule = {
  canonicalize: canonicalizeCoachNav,
  tabOf: tabFromCoachNav,
  ofTab: coachNavFromTab,
};

export const resolveCoachNavOnTabSync = (current: CoachNavId, tab: MainTabKey): CoachNavId =>
  destinationOnTab(COACH_TAB_RULE, current, tab);
