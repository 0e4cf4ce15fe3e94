/** Reports on a match, worked out on the device. They are shown and not stored. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { buildOpponentAnalysis, previousResultsFromEvents } from './opponentAnalysis';

export interface TacticalMatchReport {
  event_id: string;
  phase: 'debrief';
  title: string;
  summary: string;
  strengths: string[];
  weaknesses: string[];
  adjustments: string[];
  created_at: Date;
  created_by: string;
}

/** Without `events`, the match itself is all that is known of the opponent. */
function generateReport(
  event: TeamEvent,
  phase: 'debrief',
  authorUid: string,
  events: readonly TeamEvent[] = [event],
): TacticalMatchReport {
  const opponent = event.live_state?.opponent_name;
  const analysis = buildOpponentAnalysis({ previous_results: previousResultsFromEvents(events, opponent) });
  return {
    event_id: event.id,
    phase,
    title: `Debrief · ${opponent ?? 'Adversaire'}`,
    summary: 'Historique tactique mis à jour — objectifs pour la prochaine séance.',
    strengths: analysis.strengths.slice(0, 3),
    weaknesses: analysis.weaknesses.slice(0, 3),
    adjustments: [
      analysis.suggested_approach,
      `Partir en ${analysis.formation_guess} avec les meilleurs par poste`,
      'Répartir les rôles sans pivot unique',
    ],
    created_at: now(),
    created_by: authorUid,
  };
}

export const smartTacticsService = { generateReport };
