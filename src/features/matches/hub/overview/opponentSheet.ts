/** The card about the opponent: who it is, how earlier matches went, and what to expect. */
import type { OpponentAnalysis } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { NO_OPPONENT, resolveLiveState, storedOpponentOf } from '@/services/events/eventRules';
import {
  buildOpponentAnalysis,
  type PreviousResult,
  previousResultsFromEvents,
} from '@/services/tactics/opponentAnalysis';

export interface OpponentMatchDaySheetModel {
  opponentName: string;
  homeLabel: string;
  metaLine: string;
  analysis: OpponentAnalysis;
  h2h: PreviousResult[];
  h2hLabel: string;
  confidenceLabel: string;
  coachNotes?: string;
}

const CONFIDENCE_LABELS: Record<OpponentAnalysis['data_confidence'], string> = {
  high: 'Confiance haute (historique solide)',
  medium: 'Confiance moyenne',
  low: 'Peu d’historique — à confirmer en live',
};

/** A match is titled "home vs away" or "Seniors : home – away", and the club may be either. */
function opponentInTitle({ title, club_name = '' }: TeamEvent): string | undefined {
  const dashed = title.replace(/^.*?\s:\s/, '').split(/\s[–-]\s/);
  const sides = (dashed.includes(club_name) ? dashed : title.split(/\bvs\b/i)).map(side => side.trim());
  const last = sides.pop();
  return (last === club_name && sides.pop()) || last || undefined;
}

const opponentOf = (event: TeamEvent): string | undefined => storedOpponentOf(event) ?? opponentInTitle(event);

function headToHead(results: readonly PreviousResult[]): string {
  if (results.length === 0) return 'Aucun score passé contre cet adversaire';
  const count = (sign: number) =>
    results.filter(result => Math.sign(result.goals_for - result.goals_against) === sign).length;
  return `H2H récent · ${count(1)}V ${count(0)}N ${count(-1)}D (${results.length} matchs)`;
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
  const opponent = opponentOf(event);
  // Without a name, every earlier match would count.
  const h2h = opponent ? previousResultsFromEvents(clubEvents.length > 0 ? clubEvents : [event], opponent) : [];
  const analysis = buildOpponentAnalysis({ previous_results: h2h });
  return {
    opponentName: opponent ?? NO_OPPONENT,
    homeLabel: resolveLiveState(event).home_label ?? 'Domicile',
    metaLine: [event.location_label, event.city, event.club_name].filter(Boolean).join(' · '),
    analysis,
    h2h,
    h2hLabel: headToHead(h2h),
    confidenceLabel: CONFIDENCE_LABELS[analysis.data_confidence],
    coachNotes: coachNotes?.trim() || undefined,
  };
}
