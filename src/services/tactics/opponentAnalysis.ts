/** What earlier matches against an opponent tell about it. */
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { OpponentAnalysis } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { hasBegun } from '../events/comingEvents';
import { isCoachMatchEvent } from '../events/eventRules';

/**
 * Seen from the club's side: goals_for are those the opponent conceded.
 */
export interface PreviousResult {
  goals_for: number;
  goals_against: number;
}

/**
 * Applied after the sort and after events without a live state are dropped, so it keeps the six
 * newest that have a score.
 */
const MAX_RESULTS = 6;
/** Club names are often abbreviated at their end. */
const TELLING_LETTERS = 8;

/**
 * Expects `opponent` trimmed and in lower case. It matches if the event's text contains the name,
 * or if the name contains the text's first eight letters: 'racing club l.' matches 'racing club
 * lens' through 'racing c'. Names that share such a beginning match each other too.
 */
function isAgainst(event: TeamEvent, opponent: string): boolean {
  const text = (storedOpponentOf(event) ?? event.title).toLowerCase();
  return text.includes(opponent) || opponent.includes(text.slice(0, TELLING_LETTERS));
}

/** Newest first. An empty name matches every opponent. */
export function previousResultsFromEvents(events: readonly TeamEvent[], opponentName = ''): PreviousResult[] {
  // Normalised once for isAgainst, which lowers only the event's text. A name of nothing but
  // spaces becomes empty and so filters nothing.
  const opponent = opponentName.trim().toLowerCase();
  return events
    .filter(event => isCoachMatchEvent(event) && hasBegun(event) && (!opponent || isAgainst(event, opponent)))
    .sort((a, b) => b.starts_at.getTime() - a.starts_at.getTime())
    .flatMap(({ live_state }) =>
      live_state ? [{ goals_for: live_state.home_score, goals_against: live_state.away_score }] : [],
    )
    .slice(0, MAX_RESULTS);
}

/**
 * Returned when there are no results. Its 'low' confidence makes a preparation a fallback and
 * changes its headline. Callers all receive this same object, so it must not be changed in place.
 */
const UNKNOWN_OPPONENT: OpponentAnalysis = {
  strengths: ['Ils peuvent monter haut dès le coup d’envoi — à confirmer en live'],
  weaknesses: ['Profil encore flou — testez les transitions après récupération'],
  key_players: [],
  risk_flags: ['Peu d’historique sur cet adversaire'],
  suggested_approach: 'Démarrez en 4-4-2 compact et ajustez après le premier quart d’heure',
  formation_guess: '4-4-2',
  data_confidence: 'low',
};

/**
 * Keeps the texts whose condition holds, in the order written. That order counts, because a
 * preparation quotes only the first strength and the first weakness.
 */
const textsWhere = (...rows: [applies: boolean, text: string][]) =>
  rows.filter(([applies]) => applies).map(([, text]) => text);

/**
 * Judges by average goals per match. Results of 1-2, 0-2 and 2-2 give scored = 6 / 3 = 2 and
 * conceded = 3 / 3 = 1: prolific, so '4-3-3' and a risk flag, patience as the approach since 1 is
 * below 1.5, and 'high' confidence from three results on.
 */
export function buildOpponentAnalysis({
  previous_results: results = [],
}: {
  previous_results?: readonly PreviousResult[];
}): OpponentAnalysis {
  // Must come before the means, which would divide by zero on an empty list.
  if (results.length === 0) return UNKNOWN_OPPONENT;
  const mean = (side: keyof PreviousResult) => results.reduce((sum, result) => sum + result[side], 0) / results.length;
  // The results are the club's own: what it conceded, the opponent scored.
  const scored = mean('goals_against');
  const conceded = mean('goals_for');
  // Both this and its negation have a row under strengths, so that list is never empty; the `true`
  // row does the same for weaknesses.
  const isProlific = scored >= 1.8;
  return {
    strengths: textsWhere(
      [isProlific, 'Ils marquent régulièrement — attention aux espaces dans le dos'],
      [!isProlific, 'Bloc défensif bien organisé'],
      [conceded <= 0.9, 'Solide derrière, peu de buts encaissés'],
    ),
    weaknesses: textsWhere(
      [conceded >= 1.6, 'Fragiles dans la surface — attaquez tôt'],
      [scored <= 1, 'Peu d’occasions créées — vous pouvez prendre le jeu'],
      [true, 'Les transitions après récup peuvent faire mal'],
    ),
    key_players: [],
    risk_flags: textsWhere([scored >= 2, 'Attention si vous montez la ligne — ils punissent les espaces']),
    suggested_approach:
      conceded >= 1.5
        ? 'Pressez au milieu et cherchez la verticalité dans le dos des latéraux'
        : 'Patience avec le ballon, variez les côtés',
    formation_guess: isProlific ? '4-3-3' : '4-4-2',
    data_confidence: results.length >= 3 ? 'high' : 'medium',
  };
}
