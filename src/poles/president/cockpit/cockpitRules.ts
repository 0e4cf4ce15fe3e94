/** What the cockpit says about the money and the day, from figures that have been read. */
import { formatEuros } from '@/i18n/format';
import type { PresidentTone } from '@/kits/president/look/presidentTokens';
import type { ClubFinanceTotals } from '@/services/finance/ledgerFigures';
import type { PresidentHealth } from '../health/presidentHealth';
import type { PresidentNavId } from '../presidentNav';

export interface PresidentFinanceSnapshot {
  /**
   * Kept as a number beside its formatted label, so the card can test the sign without parsing
   * text.
   */
  soldeEur: number;
  /** The balance, as it is shown. */
  label: string;
  hint: string;
}

export interface PresidentCockpitPriority {
  /**
   * The React key of the card and what `countToDo` tests, so each kind of priority needs an id of
   * its own.
   */
  id: string;
  title: string;
  body: string;
  ctaLabel: string;
  /** The section that deals with it. */
  nav: PresidentNavId;
  tone: PresidentTone;
}

export const formatPresidentEur = formatEuros;

/**
 * The hint depends on the number of entries, not on the balance: a ledger with 500 in and 500 out
 * has a balance of 0 but still lists both amounts, and only one without entries asks for the first
 * ones.
 */
export const buildPresidentFinanceSnapshot = (totals: ClubFinanceTotals): PresidentFinanceSnapshot => ({
  soldeEur: totals.solde_eur,
  label: formatPresidentEur(totals.solde_eur),
  hint:
    totals.count === 0
      ? 'Aucun mouvement : enregistrez vos cotisations et vos dépenses.'
      : `${formatPresidentEur(totals.recettes_eur)} en recettes · ${formatPresidentEur(totals.depenses_eur)} en dépenses`,
});

interface Day {
  health: PresidentHealth;
  pendingMemberships: number;
  teamsWithoutCoach: number;
  matchesToday: number;
  /** Undefined until the ledger has been read: then nothing is said about the finances, nor that all is well. */
  financeEntryCount: number | undefined;
}

/**
 * Shared by the builder and `countToDo`, so that the all-clear card is shown in the list but never
 * counted as a task.
 */
const NOTHING_TO_DO = 'stable';

export const countToDo = (priorities: readonly PresidentCockpitPriority[]): number =>
  priorities.filter(({ id }) => id !== NOTHING_TO_DO).length;

/**
 * Only 1 takes the singular: 1 gives '1 match aujourd’hui', 3 gives '3 matchs aujourd’hui'. The
 * callers check for a count above 0 first, so 0 is never worded.
 */
const counted = (count: number, one: string, several: string) => `${count} ${count === 1 ? one : several}`;

/**
 * The order of the checks is the order and the rank on screen. They are independent of each other,
 * so from none to four can apply. With 2 pending memberships, no team without a coach, 1 match and
 * 5 ledger entries, the result is `pending_members` then `match_today`, and `countToDo` gives 2.
 */
export function buildPresidentCockpitPriorities(day: Day): PresidentCockpitPriority[] {
  const { health, pendingMemberships, teamsWithoutCoach, matchesToday, financeEntryCount } = day;
  const priorities: PresidentCockpitPriority[] = [];
  if (pendingMemberships > 0)
    priorities.push({
      id: 'pending_members',
      title: counted(pendingMemberships, 'adhésion à valider', 'adhésions à valider'),
      body: 'Débloquez l’accès licenciés et les convocations.',
      ctaLabel: 'Adhérents',
      nav: 'members',
      tone: 'alert',
    });
  if (teamsWithoutCoach > 0)
    priorities.push({
      id: 'without_coach',
      title: counted(teamsWithoutCoach, 'équipe sans coach', 'équipes sans coach'),
      body: 'Affectez le staff pour sécuriser le sportif.',
      ctaLabel: 'Staff',
      nav: 'staff',
      tone: 'warn',
    });
  if (matchesToday > 0)
    priorities.push({
      id: 'match_today',
      title: counted(matchesToday, 'match aujourd’hui', 'matchs aujourd’hui'),
      body: 'Suivez résultats, communication et présence.',
      ctaLabel: 'Sportif',
      nav: 'sport',
      tone: 'ok',
    });
  if (financeEntryCount === 0)
    priorities.push({
      id: 'finance_empty',
      title: 'Finances à initialiser',
      body: 'Enregistrez cotisations et dépenses pour un solde fiable.',
      ctaLabel: 'Finances',
      nav: 'finance',
      tone: 'warn',
    });
  // Has to stay the last check, since it relies on nothing having been pushed before. With the
  // ledger still unread and nothing else due, the list stays empty. The body is the first health
  // insight, or a general reminder when there is none.
  if (priorities.length === 0 && financeEntryCount !== undefined)
    priorities.push({
      id: NOTHING_TO_DO,
      title: 'Structure stable',
      body: health.insights[0] ?? 'Surveillez partenaires et objectifs de saison.',
      ctaLabel: 'Partenaires',
      nav: 'sponsors',
      tone: 'ok',
    });
  return priorities;
}
