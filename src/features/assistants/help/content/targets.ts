/** Short names for what the buttons under the answers open. */
import type { MainTabKey } from '@/navigation/mainTabs';
import type { DashboardView, MatchsLink, MercatoView, ProfileView } from '@/navigation/tabNavigation';
import type { PoleHelpCategory, PoleHelpEntry, PoleHelpNavigate } from '../helpQuestions';

export const tab = (key: MainTabKey): PoleHelpNavigate => ({ kind: 'tab', tab: key });
/**
 * Without a homeTab the field is undefined, and executePoleHelpNavigate then calls openMatchs with
 * undefined instead of a link object.
 */
export const matchs = (homeTab?: MatchsLink['homeTab']): PoleHelpNavigate => ({ kind: 'matchs', homeTab });
export const profile = (view?: ProfileView): PoleHelpNavigate => ({ kind: 'profile', view });
export const mercato = (view: MercatoView): PoleHelpNavigate => ({ kind: 'mercato', view });
export const dashboard = (view: DashboardView): PoleHelpNavigate => ({ kind: 'dashboard', view });
/**
 * One shared object for the rows that lead to the mercato's home view, so it must not be changed
 * in place.
 */
export const MERCATO = mercato('home');
export const SHOP: PoleHelpNavigate = { kind: 'shop' };

/**
 * Question and answer are both plain strings, so swapping them still compiles. The length limits
 * in the test catch it, as the shortest answer allowed (74) is longer than the longest question
 * (54). The target and button are required here, though an entry may do without them.
 */
type Row = readonly [id: string, question: string, answer: string, to: PoleHelpNavigate, button: string];

/** The questions of one category. */
export const about = (category: PoleHelpCategory, rows: readonly Row[]): PoleHelpEntry[] =>
  rows.map(([id, question, answer, navigate, navigateLabel]) => ({
    id,
    category,
    question,
    answer,
    navigate,
    navigateLabel,
  }));
