/** The card about the opponent: who it is, how earlier matches went, and what to expect. */

import { NO_OPPONENT, storedOpponentOf } from '@/core/records/matchFacts';
import type { OpponentAnalysis } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { formatCount } from '@/i18n/format';
import { opponentInTitle } from '@/kits/club/components/matchCardRules';
import { resolveLiveState } from '@/services/events/eventRules';
import {
  buildOpponentAnalysis,
  type PreviousResult,
  previousResultsFromEvents,
} from '@/services/tactics/opponentAnalysis';

export interface OpponentMatchDaySheetModel {
  opponentName: string;
  homeLabel: string;
  metaLine: string;
  /** Undefined without an earlier match: nothing is known of that team then. */
  analysis?: OpponentAnalysis;
  h2h: PreviousResult[];
  h2hLabel: string;
  confidenceLabel?: string;
  coachNotes?: string;
}

/**
 * Typed as a Record over data_confidence, so a new level in OpponentAnalysis fails type checking
 * until it gets a label here.
 */
const CONFIDENCE_LABELS: Record<OpponentAnalysis['data_confidence'], string> = {
  high: 'Confiance haute (historique solide)',
  medium: 'Confiance moyenne',
  low: 'Peu d’historique — à confirmer en live',
};

/**
 * The stored opponent wins; the title is parsed only when storedOpponentOf gives null or
 * undefined.
 */
const opponentOf = (event: TeamEvent): string | undefined =>
  storedOpponentOf(event) ?? opponentInTitle(event.title, event.club_name);

/**
 * Results of 3-1, 2-2 and 0-1 give the signs 1, 0 and -1, hence "1V 1N 1D", with 3 passed to
 * formatCount for the total.
 */
function headToHead(results: readonly PreviousResult[]): string {
  if (results.length === 0) return 'Aucun score passé contre cet adversaire';
  // Math.sign reduces the goal difference to 1, 0 or -1, so a 4-0 counts as one win just as a 1-0
  // does.
  const count = (sign: number) =>
    results.filter(result => Math.sign(result.goals_for - result.goals_against) === sign).length;
  return `H2H récent · ${count(1)}V ${count(0)}N ${count(-1)}D (${formatCount(results.length, 'match')})`;
}

export function buildOpponentMatchDaySheet({
  event,
  clubEvents,
  coachNotes,
}: {
  event: TeamEvent;
  clubEvents: readonly TeamEvent[];
  coachNotes?: string;
}): OpponentMatchDaySheetModel {
  // Undefined when neither the event nor its title names a team. The sheet then shows NO_OPPONENT,
  // and h2hLabel asks for the name instead of reporting that no score was found.
  const opponent = opponentOf(event);
  // Without a name, every earlier match would count.
  const h2h = opponent ? previousResultsFromEvents(clubEvents.length > 0 ? clubEvents : [event], opponent) : [];
  // With no earlier result the analysis is skipped, which leaves confidenceLabel undefined too, so
  // no confidence is claimed without data behind it.
  const analysis = h2h.length > 0 ? buildOpponentAnalysis({ previous_results: h2h }) : undefined;
  return {
    opponentName: opponent ?? NO_OPPONENT,
    homeLabel: resolveLiveState(event).home_label ?? 'Domicile',
    metaLine: [event.location_label, event.city, event.club_name].filter(Boolean).join(' · '),
    analysis,
    h2h,
    h2hLabel: opponent ? headToHead(h2h) : 'Adversaire à renseigner avec « Modifier ».',
    confidenceLabel: analysis && CONFIDENCE_LABELS[analysis.data_confidence],
    coachNotes: coachNotes?.trim() || undefined,
  };
}
