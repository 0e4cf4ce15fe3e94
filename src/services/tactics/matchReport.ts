/** Reports on one phase of a match, from its preparation. */
import { NO_OPPONENT, storedOpponentOf } from '@/core/records/matchFacts';
import type { MatchPreparation, MatchReportPhase, TacticalMatchReport } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { tacticsId } from './tacticsId';

/**
 * Full Records here and in SUMMARIES make the compiler ask for a title and a summary when a phase
 * is added.
 */
const PHASE_TITLES: Record<MatchReportPhase, string> = {
  pre: 'Pré-match',
  half: 'Mi-temps',
  post: 'Post-match',
  debrief: 'Debrief',
};

const SUMMARIES: Record<MatchReportPhase, string> = {
  pre: 'Plan compact, observation des 15 premières minutes.',
  half: 'Ajuster largeur et pressing selon le score et la fatigue.',
  post: 'Capitaliser sur les points forts observés, corriger les transitions.',
  debrief: 'Historique tactique mis à jour — objectifs pour la prochaine séance.',
};

/**
 * At half-time these replace the adjustments drawn from the preparation, even when there is one.
 */
const HALF_TIME_ADJUSTMENTS = ['Remonter la ligne de 5 m', 'Alterner côté de construction'];

interface ReportInput {
  event: TeamEvent;
  phase: MatchReportPhase;
  author_uid: string;
  prep?: MatchPreparation;
}

/**
 * Builds the report in memory and stores nothing. Without a preparation it uses stock texts, names
 * no key players or risks, and sets ai_fallback to true.
 */
export function generateMatchReport({ event, phase, author_uid, prep }: ReportInput): TacticalMatchReport {
  // The first suggestion is the summary of a 'pre' report. If there is none, or the phase is
  // another, the fixed summary of the phase is used.
  const suggestions = prep?.tactical_suggestions ?? [];
  // The stock adjustment is only for a report without a preparation. One whose suggestions are
  // empty yields an empty list, just as its empty strengths or weaknesses are kept.
  const adjustments = prep ? suggestions.slice(0, 3) : ['Maintenir le plan A'];
  return {
    id: tacticsId('st'),
    event_id: event.id,
    club_id: event.club_id,
    phase,
    title: `${PHASE_TITLES[phase]} · ${storedOpponentOf(event) ?? NO_OPPONENT}`,
    summary: (phase === 'pre' && suggestions[0]) || SUMMARIES[phase],
    strengths: prep?.opponent.strengths.slice(0, 3) ?? ['Organisation collective'],
    weaknesses: prep?.opponent.weaknesses.slice(0, 3) ?? ['À affiner avec plus de données'],
    adjustments: phase === 'half' ? HALF_TIME_ADJUSTMENTS : adjustments,
    key_players: prep?.starting_xi_uids.slice(0, 3) ?? [],
    risks: prep?.risk_analysis ?? [],
    created_at: now(),
    created_by: author_uid,
    ai_fallback: prep?.fallback ?? true,
  };
}
