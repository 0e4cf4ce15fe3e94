/** The console's sections, the names that lead to them, and what the command palette offers. */
import type { IconName } from '@/design/iconNames';

export type AdminSectionId =
  | 'accueil'
  | 'plateforme'
  | 'utilisateurs'
  | 'clubs'
  | 'finances'
  | 'produit'
  | 'ia'
  | 'support'
  | 'securite'
  | 'systeme';
/** "menu" is a pane of narrow windows only. */
export type AdminShownSection = AdminSectionId | 'menu';
/** The focus names the record that the section opens first. */
export type AdminNavigate = (section: AdminShownSection, focusId?: string) => void;

export type AdminNavGroupId = 'command' | 'people' | 'growth' | 'ops' | 'system';

export interface AdminNavItem {
  id: AdminSectionId;
  label: string;
  /** In the dock. */
  shortLabel: string;
  icon: IconName;
  group: AdminNavGroupId;
  hint?: string;
}

/**
 * Ids must be unique, since a search returns the first match. The order here is also the order
 * within each group and in the command palette's items.
 */
export const ADMIN_NAV_ITEMS: readonly AdminNavItem[] = [
  {
    id: 'accueil',
    label: 'Accueil',
    shortLabel: 'Accueil',
    icon: 'home',
    group: 'command',
    hint: 'Que se passe-t-il maintenant',
  },
  {
    id: 'plateforme',
    label: 'Plateforme',
    shortLabel: 'Plateforme',
    icon: 'stats-chart',
    group: 'command',
    hint: 'Santé & activité globale',
  },
  { id: 'utilisateurs', label: 'Utilisateurs', shortLabel: 'Comptes', icon: 'people', group: 'people' },
  { id: 'clubs', label: 'Clubs', shortLabel: 'Clubs', icon: 'business', group: 'people' },
  { id: 'finances', label: 'Finances', shortLabel: 'Finance', icon: 'bag', group: 'growth' },
  { id: 'produit', label: 'Produit', shortLabel: 'Produit', icon: 'tune', group: 'ops' },
  { id: 'ia', label: 'Assistant', shortLabel: 'Assistant', icon: 'star-four-points', group: 'ops' },
  { id: 'support', label: 'Support', shortLabel: 'Support', icon: 'chat', group: 'ops' },
  { id: 'securite', label: 'Sécurité', shortLabel: 'Sécu.', icon: 'shield', group: 'system' },
  { id: 'systeme', label: 'Système', shortLabel: 'Système', icon: 'settings', group: 'system' },
];

/**
 * Tied to the items by id: "growth" holds "finances" alone, while "ops" holds three sections.
 */
export const ADMIN_NAV_GROUPS: readonly { id: AdminNavGroupId; label: string }[] = [
  { id: 'command', label: 'Commande' },
  { id: 'people', label: 'Écosystème' },
  { id: 'growth', label: 'Commercial' },
  { id: 'ops', label: 'Opérations' },
  { id: 'system', label: 'Système' },
];

/**
 * The dock's tabs, in order. "menu" has no entry in ADMIN_NAV_ITEMS, so whoever draws these ids
 * must supply its label and icon.
 */
export const ADMIN_PRIMARY_NAV_IDS: readonly AdminShownSection[] = ['accueil', 'clubs', 'menu', 'ia'];
/**
 * Together with the dock's own tabs these cover all ten sections. A new section belongs in one of
 * the two lists, or no tab would be lit while it is open.
 */
export const ADMIN_MENU_DEST_IDS: readonly AdminShownSection[] = [
  'plateforme',
  'utilisateurs',
  'finances',
  'produit',
  'support',
  'securite',
  'systeme',
];

/**
 * Takes any string; "menu" and unknown ids give undefined.
 */
export const findAdminNavItem = (id: string): AdminNavItem | undefined => ADMIN_NAV_ITEMS.find(item => item.id === id);

/**
 * "menu" is accepted separately because it can be shown without being an item. Aliases such as
 * "users" are not accepted; resolveAdminNav handles those.
 */
export const isAdminNavSectionId = (id: string): id is AdminShownSection =>
  id === 'menu' || findAdminNavItem(id) !== undefined;

/**
 * An unknown group gives an empty list.
 */
export const adminNavItemsInGroup = (group: string): AdminNavItem[] =>
  ADMIN_NAV_ITEMS.filter(item => item.group === group);

/**
 * Other words for the sections, in exact lower case. They are consulted after the real ids, so an
 * alias equal to an id would have no effect.
 */
const ALIASES = new Map<string, AdminSectionId>([
  ['dashboard', 'accueil'],
  ['pilotage', 'accueil'],
  ['users', 'utilisateurs'],
  ['personnes', 'utilisateurs'],
  ['adherents', 'utilisateurs'],
  ['gestion', 'utilisateurs'],
  ['activite', 'plateforme'],
  ['business', 'finances'],
  ['contenus', 'support'],
  ['decisions', 'support'],
  ['parametres', 'systeme'],
]);

/**
 * Always ends on a real section: "clubs" is an id and stays, "users" becomes "utilisateurs"
 * through the aliases, and "menu" or an unknown word leads to "accueil".
 */
export const resolveAdminNav = (section: string): { section: AdminSectionId } => ({
  section: findAdminNavItem(section)?.id ?? ALIASES.get(section) ?? 'accueil',
});

export interface AdminCommandItem {
  /**
   * Distinct from the section, because several commands may lead to the same one: "plateforme" and
   * "cmd-health" both open "plateforme".
   */
  id: string;
  label: string;
  section: AdminSectionId;
  /** In lower case. */
  keywords: string[];
}

/**
 * Every section becomes a command, followed by two that have words of their own. "securite" yields
 * "sécurité", "sécu." and "securite", so it has a spelling without accents too; the missing hint
 * leaves only a double space, which the split absorbs. The keywords written by hand may hold
 * several words, such as "à faire".
 */
export const resolveAdminCommandItems = (): AdminCommandItem[] => [
  ...ADMIN_NAV_ITEMS.map(({ id, label, shortLabel, hint = '' }) => ({
    id,
    label,
    section: id,
    keywords: [label, shortLabel, hint, id].join(' ').toLowerCase().split(/\s+/),
  })),
  {
    id: 'cmd-health',
    label: 'Santé Korvel',
    section: 'plateforme',
    keywords: ['santé', 'état', 'erreurs'],
  },
  {
    id: 'cmd-actions',
    label: 'Actions requises',
    section: 'accueil',
    keywords: ['à faire', 'urgent', 'file'],
  },
];
