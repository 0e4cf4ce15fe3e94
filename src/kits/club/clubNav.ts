/** Every destination of a club account, and how they map to the main tabs. */
import type { PlatformFeatureFlag } from '@/core/config/platformConfig';
import type { IconName } from '@/design/iconNames';
import { destinationOnTab, type TabRule } from '@/kits/shell/destinations';
import {
  findItem,
  itemsOf,
  type NavFolder,
  type NavItem,
  pickItems,
  resolveFolders,
  whileEnabled,
} from '@/kits/shell/navCatalog';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { DashboardView } from '@/navigation/tabNavigation';

/** Names a pane of the club's shell; an unknown one leads home. */
export type ClubNavId = string;

/**
 * An item may leave out `tab`: tabFromClubNav then places it on 'home', or on 'matchs' for
 * 'trainings' and 'events'.
 */
export interface ClubNavItem extends NavItem {
  shortLabel: string;
  /** While this feature is off, the item is in no list. Its pane still opens when asked for. */
  platformFlag?: PlatformFeatureFlag;
}

export type ClubNavFolder = NavFolder<ClubNavItem>;

/**
 * The first four arguments are all strings, so the compiler won't notice two that are swapped.
 * `more` is limited to the optional fields and can't replace any of them.
 */
const item = (
  id: ClubNavId,
  label: string,
  shortLabel: string,
  hint: string,
  icon: IconName,
  more?: Pick<ClubNavItem, 'tab' | 'aiBadge' | 'platformFlag'>,
): ClubNavItem => ({ id, label, shortLabel, hint, icon, ...more });

/**
 * A new item also needs its id in CLUB_PRIMARY_NAV_IDS or in CLUB_MENU_DEST_IDS, and in the second
 * case in a group of CLUB_TOOL_GROUPS too. Without the first, the tab bar lights 'today' for it;
 * without the group, the phone's menu doesn't offer it.
 */
export const CLUB_NAV_FOLDERS: readonly ClubNavFolder[] = [
  {
    id: 'accueil',
    label: 'Pilotage',
    items: [
      item('today', 'Accueil', 'Accueil', 'Situation du club', 'home', { tab: 'home' }),
      item('assistant', 'Copilote Club', 'Copilote', 'Dialogue IA · confirmation obligatoire', 'chat', {
        aiBadge: true,
      }),
      item('notifications', 'Notifications', 'Notifs', 'Centre d’alertes', 'notifications'),
    ],
  },
  {
    id: 'effectifs',
    label: 'Effectifs',
    items: [
      item('teams', 'Équipes', 'Équipes', 'U7 → Seniors', 'football', { tab: 'home' }),
      item('players', 'Joueurs', 'Joueurs', 'Effectif & fiches', 'people'),
      item('coaches', 'Coach', 'Coach', 'Staff & affectations', 'school'),
    ],
  },
  {
    id: 'sport',
    label: 'Sport',
    items: [
      item('calendar', 'Calendrier', 'Agenda', 'Jour · semaine · mois', 'calendar', { tab: 'matchs' }),
      item('matches', 'Matchs', 'Matchs', 'Convocs & invitations', 'trophy', { tab: 'matchs' }),
      item('trainings', 'Entraînements', 'Séances', 'Présences', 'time'),
      item('events', 'Événements', 'Events', 'Tournois & poules', 'flag'),
    ],
  },
  {
    id: 'ops',
    label: 'Opérations',
    items: [
      item('communication', 'Communication', 'Comm.', 'Équipes · coachs · parents', 'chat', { tab: 'messages' }),
      item('community', 'Fil de la communauté', 'Fil', 'Question de la semaine et actualités', 'people'),
      item('reels', 'Reels', 'Reels', 'Clips des joueurs, des coachs et des clubs', 'play', {
        platformFlag: 'community_reels',
      }),
      item('recruitment', 'Recrutement', 'Recrut.', 'Bassin & suivi', 'briefcase', {
        tab: 'recrutement',
        platformFlag: 'mercato',
      }),
      item('video', 'Vidéo', 'Vidéo', 'Veo · XbotGo · smartphone', 'videocam'),
      item('stats', 'Statistiques', 'Stats', 'Insights club', 'stats-chart'),
      item('automations', 'Automatisations', 'Auto', 'Rappels & règles', 'tune'),
    ],
  },
  {
    id: 'club',
    label: 'Club',
    items: [
      item('club', 'Club', 'Club', 'Identité & réglages', 'business', { tab: 'profil' }),
      item('licenses', 'Licences', 'Docs', 'Documents & licences', 'document'),
      item('finances', 'Finances', '€', 'Vue simple', 'bag'),
      item('sponsoring', 'Sponsoring', 'Sponsors', 'Partenaires', 'gift'),
      item('equipment', 'Bourse équipements', 'Matériel', 'Échanges entre membres', 'shirt'),
      item('permissions', 'Permissions', 'Rôles', 'Admin · Dirigeant · DS · Coach', 'shield'),
      item('carpool', 'Covoiturage', 'Covoit', 'Déplacements', 'car', { tab: 'covoiturage' }),
      item('shop', 'Boutique', 'Shop', 'Shop Korvel', 'bag', { tab: 'shop', platformFlag: 'shop' }),
    ],
  },
];

/** Not in any folder: the sidebar already lists this menu's destinations. */
export const CLUB_MENU_ITEM = item('plus', 'Outils', 'Outils', 'Pilotage & métiers du club', 'tune', { tab: 'home' });

/**
 * Holds every item whatever the feature flags say. Use resolveClubNavCatalog for what may be
 * listed.
 */
export const CLUB_NAV_ITEMS: readonly ClubNavItem[] = [...itemsOf(CLUB_NAV_FOLDERS), CLUB_MENU_ITEM];

/**
 * The bar shows its items in this order, which differs from the order of the folders: 'plus' comes
 * before 'club' here.
 */
export const CLUB_PRIMARY_NAV_IDS: readonly ClubNavId[] = ['today', 'teams', 'matches', 'plus', 'club'];

/**
 * Decides which destinations light 'plus' in the tab bar; the menu's own content comes from
 * CLUB_TOOL_GROUPS. It must share no id with CLUB_PRIMARY_NAV_IDS, and the two together must cover
 * CLUB_NAV_ITEMS.
 */
export const CLUB_MENU_DEST_IDS: readonly ClubNavId[] = [
  'players',
  'coaches',
  'calendar',
  'trainings',
  'communication',
  'community',
  'reels',
  'recruitment',
  'video',
  'stats',
  'assistant',
  'events',
  'automations',
  'licenses',
  'finances',
  'sponsoring',
  'equipment',
  'notifications',
  'permissions',
  'carpool',
  'shop',
];

/** `nav` is the pane that opens behind the form, since it lists what the form creates. */
export const CLUB_CREATE_ACTIONS = [
  { id: 'match', label: 'Match', icon: 'trophy', nav: 'matches' },
  { id: 'training', label: 'Entraînement', icon: 'football', nav: 'trainings' },
  { id: 'player', label: 'Joueur', icon: 'person', nav: 'players' },
  { id: 'coach', label: 'Coach', icon: 'school', nav: 'coaches' },
  { id: 'invite_member', label: 'Inviter un membre', icon: 'mail', nav: 'players' },
  { id: 'event', label: 'Événement', icon: 'calendar', nav: 'events' },
  { id: 'invite_club', label: 'Invitation autre club', icon: 'handshake', nav: 'matches' },
] as const satisfies readonly { id: string; label: string; icon: IconName; nav: ClubNavId }[];

/**
 * Derived from the table, so a new row extends the ids that `openCreate` accepts. `as const` keeps
 * the ids literal and `satisfies` checks the icon names, but `nav` is only checked as a string: a
 * typo there shows up in the tests, not in the compiler.
 */
export type ClubCreateAction = (typeof CLUB_CREATE_ACTIONS)[number];
export type ClubCreateActionId = ClubCreateAction['id'];

export interface ClubToolGroup {
  title: string;
  ids: readonly ClubNavId[];
  collapsible: boolean;
  defaultExpanded?: boolean;
}

/**
 * 'today', 'plus' and 'club' are in no group because the bar leads to them. 'teams' and 'matches'
 * are in both places. A group may name an item whose feature is off, since resolveClubMenuItems
 * drops it.
 */
export const CLUB_TOOL_GROUPS: readonly ClubToolGroup[] = [
  { title: 'Fréquents', ids: ['calendar', 'players', 'communication', 'finances', 'assistant'], collapsible: false },
  {
    title: 'Aujourd’hui',
    ids: ['trainings', 'notifications', 'community', 'reels'],
    collapsible: true,
    defaultExpanded: true,
  },
  { title: 'Effectifs', ids: ['coaches', 'teams'], collapsible: true, defaultExpanded: true },
  { title: 'Compétition', ids: ['matches', 'events', 'stats', 'video', 'recruitment'], collapsible: true },
  {
    title: 'Admin',
    ids: ['licenses', 'sponsoring', 'equipment', 'automations', 'permissions', 'carpool', 'shop'],
    collapsible: true,
  },
];

/**
 * Searches all items, including those whose feature is off, so a pane that is in no list still
 * gets its label, icon and tab.
 */
export const findClubNavItem = (id: ClubNavId): ClubNavItem | undefined => findItem(CLUB_NAV_ITEMS, id);

/** The club's destinations have no aliases. */
export const canonicalizeClubNav = (id: ClubNavId): ClubNavId => id;

/**
 * The way back from a tab to a pane. Several items can share a tab, as 'calendar' and 'matches'
 * share 'matchs', so the choice has to be written down. Each pane named here must itself live on
 * the tab of its key; otherwise the tab would select a pane that belongs to another tab, and the
 * two would chase each other.
 */
const NAV_OF_TAB: Partial<Record<MainTabKey, ClubNavId>> = {
  recrutement: 'recruitment',
  matchs: 'matches',
  messages: 'communication',
  profil: 'club',
  covoiturage: 'carpool',
  shop: 'shop',
};

/**
 * The fallback serves 'home', which has no entry above, and tabs that no club pane lives on, such
 * as 'plus'.
 */
export const clubNavFromTab = (tab: MainTabKey): ClubNavId => NAV_OF_TAB[tab] ?? 'today';

/** The main tab on which a pane lives. */
export const tabFromClubNav = (id: ClubNavId): MainTabKey =>
  findClubNavItem(id)?.tab ?? (id === 'trainings' || id === 'events' ? 'matchs' : 'home');

/** The item of the tab bar that is highlighted for a destination. */
export function primaryTabForClubNav(id: ClubNavId): ClubNavId {
  // An item of the bar lights itself: 'teams' gives 'teams'.
  if (CLUB_PRIMARY_NAV_IDS.includes(id)) return id;
  // A destination of the menu lights the menu, so 'players' gives 'plus'. An unknown id lights
  // 'today', in line with the rule that it leads home.
  return CLUB_MENU_DEST_IDS.includes(id) ? 'plus' : 'today';
}

/**
 * What destinationOnTab needs to keep pane and tab in step. For each tab that a destination lives
 * on, `tabOf(ofTab(tab))` must give back the same tab.
 */
export const CLUB_TAB_RULE: TabRule = {
  canonicalize: canonicalizeClubNav,
  tabOf: tabFromClubNav,
  ofTab: clubNavFromTab,
};

/**
 * A requested pane wins without a check of its tab. Otherwise the current pane stays if it lives
 * on the tab, and gives way to the tab's own pane if not: 'players' stays on 'home' but becomes
 * 'matches' on 'matchs'.
 */
export const resolveClubNavOnTabSync = (currentNav: ClubNavId, tab: MainTabKey, requestedNav?: ClubNavId): ClubNavId =>
  requestedNav ?? destinationOnTab(CLUB_TAB_RULE, currentNav, tab);

/**
 * Two views may share a pane, as 'gestion' and 'members' do, so this can't be read backwards.
 */
const NAV_OF_VIEW: Partial<Record<DashboardView, ClubNavId>> = {
  gestion: 'players',
  members: 'players',
  sponsors: 'sponsoring',
  smart_tactics: 'stats',
};

/**
 * Unlike clubNavFromTab this has no fallback: a view without an entry gives undefined, and the
 * caller decides what happens then.
 */
export const clubNavFromDashboard = (view: DashboardView): ClubNavId | undefined => NAV_OF_VIEW[view];

/**
 * The flags come in as a function, so the resolvers below read no configuration themselves and a
 * test can switch off a single feature.
 */
export interface ClubNavResolveContext {
  isFeatureEnabled: (flag: PlatformFeatureFlag) => boolean;
}

/**
 * Items without a `platformFlag` stay whatever the flags say. With 'mercato' off, 'recruitment' is
 * the only one to go.
 */
export const resolveClubNavFolders = ({ isFeatureEnabled }: ClubNavResolveContext): ClubNavFolder[] =>
  resolveFolders(CLUB_NAV_FOLDERS, whileEnabled(isFeatureEnabled));

/**
 * Flat and in folder order. It never holds 'plus', which is in no folder; look that one up with
 * findInClubNavCatalog.
 */
export const resolveClubNavCatalog = (context: ClubNavResolveContext): ClubNavItem[] =>
  itemsOf(resolveClubNavFolders(context));

/** The bar keeps its five tabs even when features are disabled. */
export const resolveClubPrimaryNav = (context: ClubNavResolveContext): ClubNavItem[] =>
  pickItems([...resolveClubNavCatalog(context), ...CLUB_NAV_ITEMS], CLUB_PRIMARY_NAV_IDS);

/**
 * Follows the order of the groups. An id that the catalogue lacks is left out, so with 'shop' off
 * the 23 ids of the groups give 22 items.
 */
export const resolveClubMenuItems = (context: ClubNavResolveContext): ClubNavItem[] =>
  pickItems(
    resolveClubNavCatalog(context),
    CLUB_TOOL_GROUPS.flatMap(group => group.ids),
  );

/**
 * Appends the menu item, so 'plus' is found in any catalogue. An item whose feature is off gives
 * undefined here if the catalogue was resolved, unlike in findClubNavItem.
 */
export const findInClubNavCatalog = (catalog: readonly ClubNavItem[], id: ClubNavId): ClubNavItem | undefined =>
  findItem([...catalog, CLUB_MENU_ITEM], id);

/**
 * For a caller that already holds resolved folders and needn't filter them again.
 */
export const findResolvedClubNavItem = (folders: readonly ClubNavFolder[], id: ClubNavId): ClubNavItem | undefined =>
  findInClubNavCatalog(itemsOf(folders), id);
