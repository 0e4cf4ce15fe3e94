/** What the assistant answers. It applies fixed rules to the loaded records; no model is asked. */
import { formatCount } from '@/i18n/format';
import type { AdminSectionId } from '../../data/adminNav';
import type { AdminWorkItem, AdminWorkKind } from '../../data/workQueue';

/**
 * Declared as const so that the ids stay literal types. AdminAiAgent is derived from them and the
 * pane draws one chip per entry, so adding a domain here extends both.
 */
export const ADMIN_AI_AGENTS = [
  { id: 'admin', label: 'Général' },
  { id: 'finance', label: 'Finances' },
  { id: 'support', label: 'Support' },
  { id: 'security', label: 'Sécurité' },
] as const;
export type AdminAiAgent = (typeof ADMIN_AI_AGENTS)[number]['id'];

export interface AdminAiInsight {
  problem: string;
  impact: string;
  /** The label of its badge. */
  action: string;
  section: AdminSectionId;
}

/**
 * The snapshot the rules work from. Each rule destructures just the fields it uses, so the pane
 * can pass the same object to all of them.
 */
export interface AssistantFigures {
  users: number;
  clubs: number;
  verifiedClubs: number;
  suspendedClubs: number;
  counts: Record<AdminWorkKind, number>;
  workCount: number;
  workQueue: readonly AdminWorkItem[];
}

/**
 * The comparison is strict: 3 waiting payments raise nothing, 4 do.
 */
const MANY_PAYMENTS = 3;

/**
 * Findings keep a fixed order: verifications, payments, suspended clubs. Each problem text must be
 * distinct, because the pane uses it as the React key.
 */
export function buildAdminInsights({ counts, suspendedClubs }: AssistantFigures): AdminAiInsight[] {
  const insights: AdminAiInsight[] = [];
  if (counts.verification > 0)
    insights.push({
      problem: `${formatCount(counts.verification, 'compte')} à vérifier`,
      impact: 'Ces personnes attendent pour travailler avec leur club',
      action: 'Ouvrir',
      section: 'support',
    });
  if (counts.payment > MANY_PAYMENTS)
    insights.push({
      problem: 'Beaucoup de paiements en attente',
      impact: 'Des clubs attendent cet argent',
      action: 'Ouvrir',
      section: 'finances',
    });
  if (suspendedClubs > 0)
    insights.push({
      problem: formatCount(suspendedClubs, 'club suspendu', 'clubs suspendus'),
      impact: 'À revoir avec eux',
      action: 'Ouvrir',
      section: 'clubs',
    });
  // The result is never empty: when no rule fires, one reassuring entry takes its place, and it
  // too has a section to open.
  if (insights.length > 0) return insights;
  return [{ problem: 'Rien d’anormal', impact: 'Tout va bien', action: 'Voir la plateforme', section: 'plateforme' }];
}

export interface AdminPreparedAction {
  id: string;
  title: string;
  detail: string;
  section?: AdminSectionId;
  focusId?: string;
  /** What it does once confirmed. Without it, the action opens its section. */
  run?: () => Promise<unknown>;
}

/**
 * Caps each kind separately. With 5 verifications and 2 payments waiting, an empty query yields 3
 * + 2 entries plus the refresh, 6 in all.
 */
const MOST_OF_A_KIND = 3;

/** `query` is trimmed and in lower case; an empty one selects everything. Nobody is approved from here, unseen. */
export function buildPrepared(
  query: string,
  agent: AdminAiAgent,
  { workQueue }: AssistantFigures,
  refresh: () => Promise<unknown>,
): AdminPreparedAction[] {
  // Matches by substring, so "vérifier" is caught by "vérif" and "utilisateur" by none of the
  // words.
  const asksFor = (...words: string[]) => query === '' || words.some(word => query.includes(word));
  // Takes the first matches in queue order. The entries have no run, so pressing one opens the
  // ticket's section on its entity instead of deciding anything.
  const waiting = (wanted: AdminWorkKind) =>
    workQueue
      .filter(({ kind }) => kind === wanted)
      .slice(0, MOST_OF_A_KIND)
      .map(
        ({ id, title, subtitle, targetSection, entityId }): AdminPreparedAction => ({
          id,
          title,
          detail: subtitle,
          section: targetSection,
          focusId: entityId,
        }),
      );
  // A domain can add its kind even when the query doesn't mention it: "support" brings
  // verifications, "finance" brings payments. The other two domains add nothing by themselves. The
  // refresh is always last and is the one entry that carries work.
  return [
    ...(asksFor('verif', 'vérif', 'user') || agent === 'support' ? waiting('verification') : []),
    ...(asksFor('paiement', 'finance') || agent === 'finance' ? waiting('payment') : []),
    {
      id: 'refresh',
      title: 'Actualiser les données',
      detail: 'Relit ce qui attend et recompte les chiffres.',
      run: refresh,
    },
  ];
}

/**
 * Anything that mentions "club" gets the club figures; every other question, whatever it asks,
 * gets the general totals.
 */
export function answerQuery(query: string, figures: AssistantFigures): string {
  const { users, clubs, verifiedClubs, suspendedClubs, workCount } = figures;
  if (!query) return 'Voici ce que vous pouvez faire.';
  if (!query.includes('club'))
    return `${formatCount(users, 'compte')}, ${formatCount(clubs, 'club')}, ${formatCount(workCount, 'décision')} en attente.`;
  // The unvalidated clubs are derived by subtraction: 12 clubs of which 9 are verified give 3.
  return `${formatCount(clubs, 'club')} · ${formatCount(clubs - verifiedClubs, 'non validé')} · ${formatCount(suspendedClubs, 'suspendu')}.`;
}
