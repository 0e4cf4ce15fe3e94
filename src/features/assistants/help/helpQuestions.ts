/** The help of a pole: fixed questions and answers, which need neither the network nor a translation. */

import { type ProductLine, resolveProProductSegmentFromRole } from '@/core/lines/productLines';
import { isProStaffRole, type UserRole } from '@/core/roles';
import { WHOM_TO_WRITE } from '@/features/legal/legalMeta';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { DashboardView, MatchsLink, MercatoView, ProfileView } from '@/navigation/tabNavigation';

/**
 * Each key needs its content in POLE_HELP_CONTENT, whose Record type rejects a missing one at
 * compile time.
 */
export type PoleHelpPoleKey = 'amateur' | 'supporter' | 'sante' | 'sponsor' | 'pro_player' | 'pro_club' | 'pro_staff';

/**
 * The keys are the source of the PoleHelpCategory type, so renaming one breaks the rows that use
 * it at compile time, while a label can change freely.
 */
export const POLE_HELP_CATEGORY_LABELS = {
  navigation: 'Navigation & onglets',
  profil: 'Profil & compte',
  matchs: 'Matchs & convocations',
  mercato: 'Mercato & recrutement',
  messages: 'Messages & notifications',
  club: 'Club & équipe',
  stats: 'Stats, Visibilité & CV',
  pole: 'Spécifique',
} as const;

export type PoleHelpCategory = keyof typeof POLE_HELP_CATEGORY_LABELS;

/**
 * Grouping walks this list, not the labels. A category that is added above but forgotten here
 * still compiles, yet its questions would be missing from the groups.
 */
export const POLE_HELP_CATEGORY_ORDER: readonly PoleHelpCategory[] = [
  'navigation',
  'profil',
  'matchs',
  'mercato',
  'messages',
  'club',
  'stats',
  'pole',
];

/** Where the button under an answer leads. */
export type PoleHelpNavigate =
  | { kind: 'tab'; tab: MainTabKey }
  | { kind: 'matchs'; homeTab?: MatchsLink['homeTab'] }
  | { kind: 'mercato'; view: MercatoView }
  | { kind: 'profile'; view?: ProfileView }
  | { kind: 'dashboard'; view: DashboardView }
  | { kind: 'shop' };

export interface PoleHelpEntry {
  /** Unique within its pole. */
  id: string;
  category: PoleHelpCategory;
  question: string;
  answer: string;
  /**
   * Optional together with its label: the closing "Autre question" has neither, as it leads
   * nowhere in the app.
   */
  navigate?: PoleHelpNavigate;
  navigateLabel?: string;
}

export interface PoleHelpContent {
  poleKey: PoleHelpPoleKey;
  title: string;
  welcome: string;
  /** The first four are the quick suggestions. */
  entries: readonly PoleHelpEntry[];
}

/** Offered in every pole, after its own questions. */
export const POLE_HELP_OTHER_QUESTION: PoleHelpEntry = {
  id: 'other',
  category: 'pole',
  question: 'Autre question',
  answer: `Pour toute autre demande, contactez ${WHOM_TO_WRITE}. Notre équipe vous répond sous 24 h.`,
};

/**
 * The order of the checks is the rule, from the lines that ignore the role to the fallback.
 */
export function resolvePoleHelpPoleKey(line?: ProductLine, role?: UserRole): PoleHelpPoleKey {
  if (line === 'supporter' || line === 'sante') return line;
  // Has to come before the professional lines: the line pro_staff with the role sponsor ends here
  // and gets the sponsor help.
  if (line === 'sponsor' || role === 'sponsor') return 'sponsor';
  if (line === 'pro_player' || line === 'pro_club' || line === 'pro_staff') return line;
  // Only the plain line 'pro' is divided by role, for example organizer to pro_staff and no role
  // to pro_player. What remains, such as parent or no line at all, gets the amateur help.
  return line === 'pro' ? resolveProProductSegmentFromRole(role) : 'amateur';
}

/**
 * The line pro_staff is enough by itself, whatever the role. On the line pro the role decides, and
 * on other lines a staff role changes nothing.
 */
export const resolvePoleHelpUsesBriefcaseIcon = (line?: ProductLine, role?: UserRole): boolean =>
  line === 'pro_staff' || (line === 'pro' && isProStaffRole(role));

/**
 * Depends purely on the position in the list, so moving a row to the top of a pole's content
 * changes what is suggested. A shorter list gives what it has.
 */
export const getPoleHelpQuickSuggestions = ({ entries }: PoleHelpContent): readonly PoleHelpEntry[] =>
  entries.slice(0, 4);
/**
 * Leaves out the closing "Autre question": the sponsor help counts 21, while the full list below
 * has 22.
 */
export const getPoleHelpQuestionCount = ({ entries }: PoleHelpContent): number => entries.length;
/**
 * Builds a new array on each call and leaves the pole's own list untouched. The id 'other' is
 * taken by the added entry, so no pole should use it.
 */
export const getPoleHelpAllQuestions = ({ entries }: PoleHelpContent): readonly PoleHelpEntry[] => [
  ...entries,
  POLE_HELP_OTHER_QUESTION,
];

export interface PoleHelpGroup {
  category: PoleHelpCategory;
  label: string;
  entries: readonly PoleHelpEntry[];
}

/** Categories without a question are left out. */
export const groupPoleHelpEntriesByCategory = ({ entries }: Pick<PoleHelpContent, 'entries'>): PoleHelpGroup[] =>
  POLE_HELP_CATEGORY_ORDER.map(category => ({
    category,
    label: POLE_HELP_CATEGORY_LABELS[category],
    entries: entries.filter(entry => entry.category === category),
  })).filter(group => group.entries.length > 0);

/** Keeps accents: "equipe" doesn't find "équipe". */
export function matchesHelpQuery({ question, answer }: PoleHelpEntry, query: string): boolean {
  // A query of blanks becomes empty, and every text includes the empty string, so the whole list
  // stays visible until something is typed.
  const wanted = query.trim().toLowerCase();
  // The query is searched as one piece, not word by word: "offre pause" does not find "offre en
  // pause".
  return question.toLowerCase().includes(wanted) || answer.toLowerCase().includes(wanted);
}

/**
 * The closing question is filtered like the others, by its own words: "demande" keeps it and
 * "tournoi" hides it.
 */
export const isOtherQuestionVisible = (query: string): boolean => matchesHelpQuery(POLE_HELP_OTHER_QUESTION, query);
