/**
 * What the home dashboard of each role is made of, and what the active line changes about it. No screen uses
 * `getDashboardMetaForLine`, `canAccessSponsorsModule`, `getDashboardLayoutKind`, `getDashboardFocusTabLabels` and
 * `getDashboardQuickAccessLabel` yet.
 */
import { entryOfRole, isSponsorRole, type UserRole } from '../roles';
import { isProFamilyLine, type ProductLine } from './productLines';

export type DashboardModuleId = 'recrutement' | 'matchs' | 'gestion' | 'smart_tactics' | 'sponsors';
type Modules = readonly DashboardModuleId[];
type ByRole<Entry> = Partial<Record<UserRole, Entry>>;

/**
 * The keys are tones, not roles: physio uses `medical` and parent shares `supporter`. `HeroTone`
 * is derived from this object, so a tone removed here fails to compile wherever a dashboard still
 * names it.
 */
export const ROLE_HERO_ACCENT = {
  player: '#0A0A0A',
  coach: '#1D4ED8',
  club: '#7C2D12',
  agent: '#4C1D95',
  recruiter: '#059669',
  organizer: '#B45309',
  medical: '#0F766E',
  sponsor: '#BE185D',
  supporter: '#7C3AED',
};
export type HeroTone = keyof typeof ROLE_HERO_ACCENT;

export interface RoleDashboardMeta {
  eyebrow: string;
  title: string;
  heroTone: HeroTone;
  /** All five, the hidden ones too. */
  moduleOrder: Modules;
  /**
   * This is the preferred module for the full width. A line may hide it, in which case
   * `getModulesForRoleAndLine` picks another.
   */
  fullWidthModule: DashboardModuleId;
  /**
   * These are hidden on every line, before the line removes its own. Leaving the field out hides
   * nothing.
   */
  hideModules?: Modules;
}

/**
 * The full `Record` makes the compiler demand an entry for each role. That matters most for
 * `player`, which is also the fallback for a role without an entry.
 */
export const ROLE_DASHBOARD_META: Record<UserRole, RoleDashboardMeta> = {
  player: {
    eyebrow: 'COCKPIT JOUEUR',
    title: 'Votre carrière en direct',
    heroTone: 'player',
    moduleOrder: ['recrutement', 'matchs', 'smart_tactics', 'gestion', 'sponsors'],
    fullWidthModule: 'recrutement',
  },
  coach: {
    eyebrow: 'BANC TECHNIQUE',
    title: 'Pilotez votre effectif',
    heroTone: 'coach',
    moduleOrder: ['smart_tactics', 'gestion', 'matchs', 'recrutement', 'sponsors'],
    fullWidthModule: 'smart_tactics',
  },
  club: {
    eyebrow: 'QG CLUB',
    title: 'Votre structure sur Korvel',
    heroTone: 'club',
    moduleOrder: ['recrutement', 'smart_tactics', 'gestion', 'matchs', 'sponsors'],
    fullWidthModule: 'recrutement',
  },
  agent: {
    eyebrow: 'RÉSEAU AGENT',
    title: 'Scouting & placement',
    heroTone: 'agent',
    moduleOrder: ['recrutement', 'matchs', 'smart_tactics', 'gestion', 'sponsors'],
    fullWidthModule: 'recrutement',
  },
  recruiter: {
    eyebrow: 'RECRUTEUR PRO',
    title: 'Repérez & recrutez',
    heroTone: 'recruiter',
    moduleOrder: ['recrutement', 'matchs', 'smart_tactics', 'gestion', 'sponsors'],
    fullWidthModule: 'recrutement',
    hideModules: ['gestion'],
  },
  organizer: {
    eyebrow: 'ÉVÉNEMENTS',
    title: 'Animez le territoire foot',
    heroTone: 'organizer',
    moduleOrder: ['matchs', 'smart_tactics', 'recrutement', 'gestion', 'sponsors'],
    fullWidthModule: 'matchs',
  },
  physio: {
    eyebrow: 'PÔLE SANTÉ KORVEL',
    title: 'Cabinet & rendez-vous',
    heroTone: 'medical',
    moduleOrder: ['matchs', 'recrutement', 'gestion', 'smart_tactics', 'sponsors'],
    fullWidthModule: 'matchs',
    hideModules: ['matchs', 'recrutement', 'gestion', 'smart_tactics', 'sponsors'],
  },
  sponsor: {
    eyebrow: 'VITRINE MARQUE',
    title: 'Soutenez les clubs locaux',
    heroTone: 'sponsor',
    moduleOrder: ['sponsors', 'recrutement', 'matchs', 'gestion', 'smart_tactics'],
    fullWidthModule: 'sponsors',
    hideModules: ['gestion', 'smart_tactics'],
  },
  supporter: {
    eyebrow: 'TRIBUNE SUPPORTER',
    title: 'Votre tribune numérique',
    heroTone: 'supporter',
    moduleOrder: ['matchs', 'gestion', 'recrutement', 'sponsors', 'smart_tactics'],
    fullWidthModule: 'matchs',
    hideModules: ['recrutement', 'sponsors', 'smart_tactics'],
  },
  parent: {
    eyebrow: 'ESPACE PARENT',
    title: 'Supervisez le parcours de votre enfant',
    heroTone: 'supporter',
    moduleOrder: ['gestion', 'matchs', 'recrutement', 'sponsors', 'smart_tactics'],
    fullWidthModule: 'gestion',
    hideModules: ['recrutement', 'sponsors', 'smart_tactics'],
  },
};

/**
 * The player's dashboard stands in for a missing or unknown role, so callers always get a complete
 * entry and need no null check.
 */
export const getRoleDashboardMeta = (role?: UserRole): RoleDashboardMeta =>
  entryOfRole(ROLE_DASHBOARD_META, role) ?? ROLE_DASHBOARD_META.player;

/**
 * Holds only the eyebrows that differ from the role's own. The `pro` entry serves the whole
 * professional family, so an entry under `pro_staff`, for instance, would never be read.
 */
const LINE_EYEBROWS: Partial<Record<ProductLine, ByRole<string>>> = {
  woman: { player: 'COCKPIT JOUEUSE', coach: 'BANC TECHNIQUE F', club: 'QG CLUB F' },
  amateur: { player: 'COCKPIT JOUEUR AMATEUR', coach: 'BANC TECHNIQUE AMATEUR' },
  pro: {
    coach: 'BANC TECHNIQUE PRO',
    agent: 'RÉSEAU AGENT PRO',
    recruiter: 'RECRUTEUR PRO',
    sponsor: 'SPONSORS PRO',
    club: 'QG CLUB PRO',
    organizer: 'ARÈNE PRO',
  },
  sante: { physio: 'CABINET SANTÉ' },
};

export function getDashboardMetaForLine(role: UserRole | undefined, line: ProductLine): RoleDashboardMeta {
  const meta = getRoleDashboardMeta(role);
  // This pair replaces the title as well, which the eyebrow table can't express, so it returns
  // before the lookup. Both conditions are needed: a player on the supporter line keeps the
  // player's texts.
  if (line === 'supporter' && role === 'supporter')
    return { ...meta, eyebrow: 'PÔLE SUPPORTER', title: 'KORVEL Supporter' };
  // An organizer on pro_staff is looked up under `pro` and gets "ARÈNE PRO". The empty object
  // covers lines without any wording, so the lookup then finds nothing and the role's own entry is
  // returned unchanged.
  const eyebrow = entryOfRole(LINE_EYEBROWS[isProFamilyLine(line) ? 'pro' : line] ?? {}, role);
  return eyebrow ? { ...meta, eyebrow } : meta;
}

/**
 * These lists are shared by several lines below, so changing one changes every line that refers to
 * it or spreads it.
 */
const HIDDEN_FROM_PLAYERS: ByRole<Modules> = { player: ['sponsors', 'gestion'] };
const HIDDEN_FROM_SPONSORS: ByRole<Modules> = { sponsor: ['recrutement', 'gestion', 'matchs'] };
/**
 * Serves both `pro` and `pro_staff`. Players are absent here, so a player on pro_staff keeps
 * sponsors and gestion, while `pro` adds the players' list itself.
 */
const HIDDEN_ON_STAFF_LINE: ByRole<Modules> = {
  coach: ['sponsors'],
  agent: ['sponsors'],
  club: ['sponsors'],
  organizer: ['sponsors'],
  recruiter: ['sponsors', 'gestion'],
  ...HIDDEN_FROM_SPONSORS,
};

/** On top of what a role never sees. */
export const LINE_HIDDEN_MODULES: Partial<Record<ProductLine, ByRole<Modules>>> = {
  homme: HIDDEN_FROM_PLAYERS,
  woman: HIDDEN_FROM_PLAYERS,
  amateur: { ...HIDDEN_FROM_PLAYERS, coach: ['sponsors'] },
  supporter: { supporter: ['recrutement', 'sponsors'] },
  pro: { ...HIDDEN_ON_STAFF_LINE, ...HIDDEN_FROM_PLAYERS },
  pro_staff: HIDDEN_ON_STAFF_LINE,
  pro_player: HIDDEN_FROM_PLAYERS,
  pro_club: { club: ['sponsors'] },
  sponsor: HIDDEN_FROM_SPONSORS,
  sante: { physio: ['sponsors', 'recrutement', 'matchs', 'gestion'] },
};

/**
 * What a dashboard shows, in display order, once hidden modules are gone.
 */
export interface DashboardModules {
  order: Modules;
  /**
   * Missing when no module is left to show.
   */
  fullWidthModuleId?: DashboardModuleId;
}

/**
 * Filtering keeps the order of the remaining modules and builds a new array, so the shared tables
 * are never altered. An undefined list hides nothing.
 */
const without = (modules: Modules, hidden: Modules = []) => modules.filter(id => !hidden.includes(id));

/**
 * Applies the role's hiding alone. The full-width id is passed on as the table has it, without a
 * look at the shortened order.
 */
export function getModulesForRole(role: UserRole | undefined): Required<DashboardModules> {
  const { moduleOrder, hideModules, fullWidthModule } = getRoleDashboardMeta(role);
  return { order: without(moduleOrder, hideModules), fullWidthModuleId: fullWidthModule };
}

export function getModulesForRoleAndLine(role: UserRole | undefined, line: ProductLine): DashboardModules {
  const own = getModulesForRole(role);
  // The second removal works on what the role already left. For a sponsor on the sponsor line,
  // five modules become sponsors, recrutement and matchs, and then sponsors alone.
  const order = without(own.order, entryOfRole(LINE_HIDDEN_MODULES[line] ?? {}, role));
  // If the line hid the preferred module, the first remaining one takes the full width. An empty
  // order gives undefined, as for a physio on sante.
  return { order, fullWidthModuleId: order.includes(own.fullWidthModuleId) ? own.fullWidthModuleId : order[0] };
}

/**
 * Decided apart from the module lists: a sponsor on pro_club is refused here, although
 * `getModulesForRoleAndLine` still lists sponsors for that pair.
 */
export const canAccessSponsorsModule = (line: ProductLine, role: UserRole | undefined): boolean =>
  isSponsorRole(role) && (line === 'sponsor' || line === 'pro_staff' || line === 'pro');

export type DashboardLayoutKind = 'pro' | 'amateur_player';

export interface DashboardFocusTab {
  id: 'priorities' | 'calendar';
  label: string;
}

/**
 * The line weighs more than the role. A player gets the professional layout on a professional line
 * or on sante, and every role gets the player's layout on supporter. Elsewhere the role decides.
 */
export function getDashboardLayoutKind(line: ProductLine, role: UserRole | undefined): DashboardLayoutKind {
  if (isProFamilyLine(line) || line === 'sante') return 'pro';
  return line === 'supporter' || role === 'player' ? 'amateur_player' : 'pro';
}

/**
 * The one source of wording for both the focus tabs and the quick access, so the two can't drift
 * apart for the same line and role.
 */
function wordsOfLayout(line: ProductLine, role: UserRole | undefined) {
  // Must come before the role checks, or a sponsor on the supporter line would read "Campagnes"
  // inside the player's layout.
  if (getDashboardLayoutKind(line, role) === 'amateur_player')
    return { priorities: 'Mon jeu', calendar: 'Planning', quickAccess: 'Mon parcours' };
  if (role === 'physio') return { priorities: "Aujourd'hui", calendar: 'Agenda RDV', quickAccess: 'Pôle santé' };
  if (role === 'sponsor') return { priorities: 'Campagnes', calendar: 'Agenda', quickAccess: 'Sponsors' };
  return { priorities: 'Pilotage', calendar: 'Agenda', quickAccess: 'Outils métier' };
}

export function getDashboardFocusTabLabels(line: ProductLine, role: UserRole | undefined): DashboardFocusTab[] {
  const { priorities, calendar } = wordsOfLayout(line, role);
  return [
    { id: 'priorities', label: priorities },
    { id: 'calendar', label: calendar },
  ];
}

export const getDashboardQuickAccessLabel = (line: ProductLine, role: UserRole | undefined): string =>
  wordsOfLayout(line, role).quickAccess;
