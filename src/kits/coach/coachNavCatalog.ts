/** Everywhere a coach can go, and how the bars and the menu arrange it. */
import type { IconName } from '@/design/iconNames';
import { findItem, type NavFolder, type NavItem, pickItems } from '@/kits/shell/navCatalog';
import type { CoachPortalChapterId } from './components/coachPortalChapters';

/**
 * An item without a `tab` lives on the home tab, as `tabFromCoachNav` falls back to it; `joueurs`
 * is one. Ids are matched as plain strings, so a rename must also reach the lists below and the
 * maps in `coachNav`.
 */
export interface CoachNavItem extends NavItem {
  /** The chapter of the portal that it stands for. */
  chapter?: CoachPortalChapterId;
  /**
   * Set for `smart_tactics` alone; `coach_ia` has an AI badge but not this requirement.
   */
  requiresSmartTactics?: boolean;
  /**
   * Set for `mes_videos` alone.
   */
  requiresVideo?: boolean;
  /** How it appears to a coach without access: "soft", the default, shows it locked. */
  lockMode?: 'soft' | 'hide';
}

/**
 * The item type is a parameter, so folders can hold a more specific item and lookups still return
 * that type.
 */
export type CoachNavFolder<Item = CoachNavItem> = NavFolder<Item>;

// biome-ignore format: a table reads best with one row a line
export const COACH_NAV_CATALOG: readonly CoachNavItem[] = [
  { id: 'today', label: 'Accueil', shortLabel: 'Accueil', hint: 'Briefing · calendrier du jour', icon: 'home', chapter: 'cockpit', tab: 'home' },
  { id: 'equipe', label: 'Équipe', shortLabel: 'Équipe', hint: 'Terrain · effectif · notes joueurs', icon: 'football', chapter: 'effectif', tab: 'home' },
  { id: 'match_center', label: 'Matchs', shortLabel: 'Matchs', hint: 'Live · convocs · stats', icon: 'trophy', chapter: 'matchs', tab: 'matchs' },
  { id: 'entrainements', label: 'Entraînements', shortLabel: 'Séances', hint: 'Planning · séances', icon: 'calendar', chapter: 'planning' },
  { id: 'joueurs', label: 'Joueurs', shortLabel: 'Joueurs', hint: 'Liste · notes · analyse IA', icon: 'people', chapter: 'effectif' },
  { id: 'coach_ia', label: 'IA', shortLabel: 'IA', hint: 'Analyse · stratégie · actions', icon: 'star-four-points', tab: 'home', aiBadge: true },
  { id: 'messages', label: 'Messages', shortLabel: 'Messages', hint: 'Staff & parents', icon: 'chat', tab: 'messages' },
  { id: 'profil', label: 'Profil', shortLabel: 'Profil', hint: 'Diplômes & vitrine', icon: 'person', tab: 'profil' },
  { id: 'plus', label: 'Menu', shortLabel: 'Menu', hint: 'Matchs, séances, tactique, vidéos…', icon: 'hamburger', tab: 'home' },
  { id: 'planning', label: 'Agenda', hint: 'Séances & calendrier', icon: 'calendar', chapter: 'planning' },
  { id: 'effectif', label: 'Équipe', hint: 'Terrain · effectif · notes joueurs', icon: 'football', chapter: 'effectif' },
  { id: 'pitch', label: 'Accueil', hint: 'Briefing · calendrier du jour', icon: 'home', chapter: 'cockpit' },
  { id: 'matchs', label: 'Matchs', hint: 'Live · convocs · stats', icon: 'trophy', chapter: 'matchs', tab: 'matchs' },
  { id: 'gestion', label: 'Gestion', hint: 'Équipe & licences', icon: 'settings' },
  { id: 'smart_tactics', label: 'Tactique IA', hint: 'Match · compo · effectif', icon: 'star-four-points', requiresSmartTactics: true, aiBadge: true },
  { id: 'mes_videos', label: 'Mes vidéos', hint: 'Captation · IA · causerie', icon: 'videocam', requiresVideo: true, aiBadge: true },
  { id: 'forme', label: 'Analyse de forme', hint: 'Charge · evals · objectifs', icon: 'heart', chapter: 'performance' },
  { id: 'com_staff', label: 'Communauté', hint: 'Salons · alertes · docs', icon: 'chat', chapter: 'communication' },
  { id: 'community', label: 'Fil', hint: 'Question de la semaine · actualités', icon: 'people' },
  { id: 'reels', label: 'Reels', hint: 'Clips des joueurs, des coachs et des clubs', icon: 'play' },
  { id: 'carpool', label: 'Covoiturage', hint: 'Déplacements équipe', icon: 'car', tab: 'covoiturage' },
  { id: 'mercato', label: 'Mercato', hint: 'Annonces · joueurs · stages', icon: 'briefcase', tab: 'recrutement' },
  { id: 'coaching_perso', label: 'Coaching perso', hint: 'Créneaux à l’heure · tarif joueurs', icon: 'time' },
];

/**
 * Makes a folder of one item. The folder's id is separate from the item's: `accueil` holds
 * `today`, and `menu` holds `plus`.
 */
const folder = (id: string, label: string, itemId: string): CoachNavFolder => ({
  id,
  label,
  items: pickItems(COACH_NAV_CATALOG, [itemId]),
});

/**
 * The items are those of `COACH_PRIMARY_NAV_IDS`, in the same order. The two are written out
 * separately, so a change to one needs the same change in the other.
 */
export const COACH_NAV_FOLDERS: readonly CoachNavFolder[] = [
  folder('accueil', 'Accueil', 'today'),
  folder('equipe', 'Équipe', 'equipe'),
  folder('ia', 'IA', 'coach_ia'),
  folder('menu', 'Menu', 'plus'),
  folder('profil', 'Profil', 'profil'),
];

type Ids = readonly string[];

/**
 * The primary destinations without the profile.
 */
export const COACH_HOME_SHELL_NAV_IDS: Ids = ['today', 'equipe', 'coach_ia', 'plus'];
/**
 * `primaryTabForCoachNav` highlights a pane found here as itself. `match_center` is not here but
 * among the menu's destinations, so it highlights `plus`.
 */
export const COACH_PRIMARY_NAV_IDS: Ids = [...COACH_HOME_SHELL_NAV_IDS, 'profil'];

/**
 * Spread into both the secondary and the "more" list, so an id added here appears in both, and in
 * the menu's destinations too. It does not reach the tool groups, which name their ids themselves.
 */
const FURTHER_TOOLS: Ids = [
  'smart_tactics',
  'mes_videos',
  'forme',
  'carpool',
  'com_staff',
  'community',
  'reels',
  'mercato',
  'gestion',
];

/**
 * `messages` is absent on purpose of the highlight: `primaryTabForCoachNav` sends it to `profil`
 * before it looks at the menu.
 */
export const COACH_SECONDARY_NAV_IDS: Ids = [
  'match_center',
  'entrainements',
  'joueurs',
  ...FURTHER_TOOLS,
  'coaching_perso',
];
/**
 * Decides which panes highlight `plus`; a pane in neither this list nor the primary one highlights
 * `today`. The alias `planning` is turned into `entrainements` before that check, and both are
 * listed.
 */
export const COACH_MENU_DEST_IDS: Ids = [...COACH_SECONDARY_NAV_IDS, 'planning'];
/**
 * The same array under a second name, not a copy.
 */
export const COACH_HOME_DEST_IDS = COACH_MENU_DEST_IDS;
/**
 * Unlike the menu's destinations, it omits `match_center`, `entrainements`, `joueurs` and
 * `coaching_perso`.
 */
export const COACH_MORE_NAV_IDS: Ids = [...FURTHER_TOOLS, 'planning'];

export interface CoachToolGroup {
  id: 'match' | 'club' | 'performance';
  label: string;
  /**
   * These must be ids from the catalog; an unknown one still yields a tile, with the bare id as
   * its label.
   */
  toolIds: Ids;
}

/**
 * The order of groups, and of ids within them, is the order of the home tiles. `joueurs` is in no
 * group, so it gets no tile.
 */
export const COACH_TOOL_GROUPS: readonly CoachToolGroup[] = [
  { id: 'match', label: 'Match', toolIds: ['match_center', 'entrainements'] },
  {
    id: 'club',
    label: 'Club',
    toolIds: ['gestion', 'com_staff', 'community', 'reels', 'carpool', 'mercato', 'coaching_perso'],
  },
  { id: 'performance', label: 'Performance', toolIds: ['smart_tactics', 'mes_videos', 'forme'] },
];

/**
 * What a tile needs to draw itself. Requirements and lock mode are not carried over, so they have
 * to be looked up in the catalog by `id`.
 */
export interface CoachHomeTool {
  id: string;
  label: string;
  icon: IconName;
}

/** Where a tile has no room for the catalog's label. */
const TILE_LABELS = new Map([
  ['entrainements', 'Séances'],
  ['mes_videos', 'Vidéos'],
  ['smart_tactics', 'Tactique'],
]);

/**
 * Built once when the module loads, so the catalog, the groups and the short labels must be
 * defined above it. `entrainements` becomes "Séances" through the short labels, while `forme`
 * keeps the catalog's "Analyse de forme".
 */
export const COACH_HOME_TOOLS: readonly CoachHomeTool[] = COACH_TOOL_GROUPS.flatMap(group => group.toolIds).map(id => {
  // A missing item is tolerated: the label becomes the id and the icon `settings`.
  const item = findItem(COACH_NAV_CATALOG, id);
  return { id, label: TILE_LABELS.get(id) ?? item?.label ?? id, icon: item?.icon ?? 'settings' };
});
