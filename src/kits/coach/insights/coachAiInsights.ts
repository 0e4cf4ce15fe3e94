/**
 * What stands out in a squad, and how to play with it. No screen uses this yet: the coach's profile shows
 * `coachAiNowActions`, and the assistant `coachComposedPlan` and `postMatchAnalysis`.
 */

import { sum } from '@/core/numbers';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import {
  averageCoachRatings,
  formatCoachRating,
  formatCoachRatingsSummary,
  hasAnyCoachRating,
  normalizeCoachRatings,
} from '@/core/records/coachRatings';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import { nextEvents } from '@/services/events/comingEvents';
import { eventTypeLabel } from '@/services/events/eventLabels';
import {
  countAttendanceMark,
  countRsvpYes,
  getPendingInviteeUids,
  isCoachMatchEvent,
} from '@/services/events/eventRules';
import {
  type CoachAiInput,
  type CoachInsightLevel,
  formAlerts,
  hasMatchSheet,
  mean,
  nextEvent,
  oneDecimal,
  plural,
} from './coachAiInput';
import { buildCoachAiNowActions, type CoachAiNowAction, FEWEST_PLACED } from './coachAiNowActions';
import { resolveCoachCalendarContext } from './coachComposedPlan';
import { startersPlacedCount } from './coachPitchLineup';

export interface CoachAiMetric {
  label: string;
  value: string;
}

/**
 * The level settles the rest: 'none' when the club or the roster is absent, 'partial' when no
 * event has a match sheet, 'ready' otherwise. The first two come with an emptyCta, 'ready' has
 * none.
 */
export interface CoachAiTeamOverview {
  level: CoachInsightLevel;
  headline: string;
  synthesis: string;
  metrics: CoachAiMetric[];
  emptyCta?: { label: string; action: 'join-club' | 'invite-roster' | 'plan-session' };
}

export interface CoachAiPlayerPick {
  uid: string;
  name: string;
  reason: string;
}

/**
 * With level 'none' the formation, the brief, the focus and primaryContext are left out and
 * emptyHint is set; playersToWatch may still hold names. matchBrief and trainingFocus exclude each
 * other, since each needs a different primary context.
 */
export interface CoachAiStrategy {
  level: CoachInsightLevel;
  primaryContext?: 'training' | 'match';
  /** Such as "4-3-3". */
  formation?: string;
  formationDetail?: string;
  /** At most five. */
  playersToStart: CoachAiPlayerPick[];
  /** At most four. */
  playersToWatch: CoachAiPlayerPick[];
  matchBrief?: string;
  trainingFocus?: string;
  emptyHint?: string;
}

export interface CoachAiInsights {
  overview: CoachAiTeamOverview;
  strategy: CoachAiStrategy;
  actions: CoachAiNowAction[];
}

/**
 * Gives one row for each player in each event, so a uid returns as often as it has stats. Absent
 * goals become 0, but an absent rating stays undefined, so that it can be left out of an average
 * instead of pulling it down.
 */
const linesOf = (events: readonly TeamEvent[]) =>
  events.flatMap(({ player_match_stats = {} }) =>
    Object.entries(player_match_stats).map(([uid, { rating, goals = 0 }]) => ({ uid, rating, goals })),
  );

const confirmedLabel = (event: TeamEvent) => {
  const confirmed = countRsvpYes(event);
  return `${confirmed} présent${plural(confirmed)}`;
};

/**
 * The match test runs first, so an event that passes it reads 'match' whatever label its type has.
 * The words are lower case because callers put them in mid-sentence.
 */
function kindOf(event: TeamEvent): string {
  if (isCoachMatchEvent(event)) return 'match';
  return event.event_type === 'training' ? 'entraînement' : eventTypeLabel(event.event_type).toLowerCase();
}

function describeNext(next: TeamEvent | undefined): string {
  if (!next) return 'Rien de planifié pour l’instant.';
  const confirmed = countRsvpYes(next);
  const pending = getPendingInviteeUids(next).length;
  const awaited = pending > 0 ? `, ${pending} sans réponse` : '';
  return `Prochain ${kindOf(next)} : « ${next.title} » (${confirmed} confirmé${plural(confirmed)}${awaited}).`;
}

/**
 * Worked out once by buildCoachAiTeamOverview, so that the sentence and the metrics show the same
 * counts. `rated` must already be free of evaluations without a rating.
 */
interface Season {
  events: readonly TeamEvent[];
  rated: readonly CoachEvaluation[];
  alerts: number;
  next: TeamEvent | undefined;
}

/**
 * Builds one sentence from the parts that apply. The match and goal counts are strings even at
 * zero, so the filter at the end can't empty the list and leave a lone full stop.
 */
function describeSeason({ events, rated, alerts, next }: Season): string {
  const sheets = events.filter(hasMatchSheet);
  const lines = linesOf(sheets);
  const goals = sum(lines.map(line => line.goals));
  // `??` drops only absent ratings and would keep a 0. Ratings of 6, undefined and 8 become [6,
  // 8], with a mean of 7; with no ratings left, the part on the average is skipped.
  const ratings = lines.flatMap(({ rating }) => rating ?? []);
  const coachMean = averageCoachRatings(rated);
  // Only a match or a training is announced here, while describeNext names whatever comes next.
  // The leading test of `next` also lets the compiler accept next.title below.
  const isNamed = next && (isCoachMatchEvent(next) || next.event_type === 'training');
  const parts = [
    `${sheets.length} match${plural(sheets.length)} avec feuille`,
    `${goals} but${plural(goals)} marqué${plural(goals)}`,
    ratings.length > 0 && `note moyenne ${oneDecimal(mean(ratings))}/10`,
    coachMean !== null &&
      `évaluations coach ${formatCoachRating(coachMean)} (${rated.length} joueur${plural(rated.length)})`,
    alerts > 0 && `${alerts} alerte${plural(alerts)} forme`,
    isNamed && `prochain ${kindOf(next)} « ${next.title} » : ${confirmedLabel(next)}`,
  ];
  return `${parts.filter(Boolean).join(', ')}.`;
}

/**
 * The checks run from the most basic need upwards and the first that fails decides the answer: no
 * club, no members, no sheets. A coach with neither club nor members is therefore told about the
 * club. The metrics are built before the checks because each result carries them.
 */
export function buildCoachAiTeamOverview(input: CoachAiInput, at = now()): CoachAiTeamOverview {
  const { events, members, hasClub, wellnessByUid, evaluations = [] } = input;
  const alerts = formAlerts(members, wellnessByUid).length;
  // An evaluation that holds only notes is not counted, neither in the metric nor in the coach
  // average.
  const rated = evaluations.filter(({ ratings }) => hasAnyCoachRating(ratings));
  const sheets = events.filter(hasMatchSheet).length;
  const metrics = [
    { label: 'Joueurs', value: `${members.length}` },
    { label: 'Feuilles', value: `${sheets}` },
    { label: 'À venir', value: `${nextEvents(events, at).length}` },
    ...(alerts > 0 ? [{ label: 'Alertes forme', value: `${alerts}` }] : []),
    ...(rated.length > 0 ? [{ label: 'Notes coach', value: `${rated.length}` }] : []),
  ];
  if (!hasClub)
    return {
      level: 'none',
      headline: 'Club requis',
      synthesis: 'Rattachez votre club pour que je puisse analyser l’effectif.',
      metrics,
      emptyCta: { label: 'Configurer le club', action: 'join-club' },
    };
  if (members.length === 0)
    return {
      level: 'none',
      headline: 'Effectif vide',
      synthesis: 'Invitez vos joueurs — sans effectif, je ne peux pas croiser présences, forme et stats.',
      metrics,
      emptyCta: { label: 'Inviter des joueurs', action: 'invite-roster' },
    };
  const next = nextEvent(events, at);
  if (sheets === 0) {
    // An array of one or no sentence, so that spreading it into the join leaves no double space
    // when there are no alerts.
    const watched = alerts > 0 ? [`Forme à surveiller : ${formatCount(alerts, 'joueur')}.`] : [];
    const advice = 'Renseignez les feuilles de match après vos prochains matchs — l’analyse s’affûtera.';
    return {
      level: 'partial',
      headline: 'Pas encore assez de matchs',
      synthesis: [describeNext(next), ...watched, advice].join(' '),
      metrics,
      emptyCta: { label: 'Voir le calendrier', action: 'plan-session' },
    };
  }
  return {
    level: 'ready',
    headline: 'Votre équipe en bref',
    synthesis: describeSeason({ events, rated, alerts, next }),
    metrics,
  };
}

/**
 * Caps the list while ratings and evaluations fill it. It is one below MOST_STARTERS, which keeps
 * a place for the saved line-up: four rated players leave room for one placed starter, no rated
 * players leave room for five.
 */
const MOST_RATED = 4;
const MOST_STARTERS = 5;
const MOST_WATCHED = 4;

type NameOf = (uid: string) => string;

/** The best on the match sheets. */
function pickRated(events: readonly TeamEvent[], nameOf: NameOf): CoachAiPlayerPick[] {
  // Gathers each player's rows over all events passed in. Goals add up even from matches without a
  // rating, but a player with no rating at all is filtered out below, as there is nothing to
  // average.
  const totals = new Map<string, { ratings: number[]; goals: number }>();
  for (const { uid, rating, goals } of linesOf(events)) {
    const total = totals.get(uid) ?? { ratings: [], goals: 0 };
    if (rating !== undefined) total.ratings.push(rating);
    // The new object keeps the same ratings array, so the push above is not lost; only the goal
    // total is replaced.
    totals.set(uid, { ...total, goals: total.goals + goals });
  }
  // Sorting must come before the cut, or the first players met would win over the best. Goals
  // break ties: averages of 7.5 with one goal, 7.5 with three goals and 8 with none rank as 8,
  // then the three-goal player, then the other.
  return [...totals]
    .filter(([, { ratings }]) => ratings.length > 0)
    .map(([uid, { ratings, goals }]) => ({ uid, count: ratings.length, average: mean(ratings), goals }))
    .sort((a, b) => b.average - a.average || b.goals - a.goals)
    .slice(0, MOST_RATED)
    .map(({ uid, count, average, goals }) => {
      const reason =
        count > 1
          ? `Note moy. ${oneDecimal(average)}/10 sur ${formatCount(count, 'match')}`
          : `Note ${oneDecimal(average)}/10 · ${formatCount(goals, 'but')}`;
      return { uid, name: nameOf(uid), reason };
    });
}

/** The best by their newest evaluation. */
function pickEvaluated(evaluations: readonly CoachEvaluation[], nameOf: NameOf): CoachAiPlayerPick[] {
  // Keeps the first rated evaluation met for each player, so the input must be ordered newest
  // first. An evaluation without ratings is passed over, and an older one with ratings then counts
  // for that player.
  const newest = new Map<string, CoachEvaluation>();
  for (const evaluation of evaluations)
    if (hasAnyCoachRating(evaluation.ratings) && !newest.has(evaluation.player_uid))
      newest.set(evaluation.player_uid, evaluation);
  return [...newest]
    .map(([uid, { ratings, player_name }]) => {
      const { overall, technical, tactical } = normalizeCoachRatings(ratings);
      // Takes the first of the three that is set. When none is, the score of 0 makes the filter
      // below drop the player. The score travels beside the pick only for filtering and sorting.
      const score = overall ?? technical ?? tactical ?? 0;
      const reason = formatCoachRatingsSummary(ratings) ?? `Éval coach ${formatCoachRating(score)}`;
      return { score, pick: { uid, name: player_name || nameOf(uid), reason } };
    })
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ pick }) => pick);
}

/**
 * The order of the sources is the ranking: match ratings, then coach evaluations, then the saved
 * line-up. A player found in several keeps the reason from the first.
 */
function pickStarters({ events, evaluations = [], lineup }: CoachAiInput, nameOf: NameOf): CoachAiPlayerPick[] {
  const picks = pickRated(events, nameOf);
  // `most` limits the whole list, not the number added. With three rated players, a cap of 4 lets
  // in one evaluated player, and the later cap of 5 lets in one from the line-up.
  const add = (more: readonly CoachAiPlayerPick[], most: number) => {
    for (const pick of more) if (picks.length < most && !picks.some(({ uid }) => uid === pick.uid)) picks.push(pick);
  };
  add(pickEvaluated(evaluations, nameOf), MOST_RATED);
  if (lineup && startersPlacedCount(lineup) >= FEWEST_PLACED) {
    // Open places in the line-up are null and must go before names are looked up.
    const placed = lineup.starterUids.filter(uid => uid !== null);
    const reason = 'Titulaire dans votre compo enregistrée.';
    add(
      placed.map(uid => ({ uid, name: nameOf(uid), reason })),
      MOST_STARTERS,
    );
  }
  return picks;
}

/**
 * Absences are tested first, so three absent players give the small-group session even with 15
 * confirmed. With two absent or fewer, 12 confirmed give the large-group session and 11 the mixed
 * one.
 */
function focusOf(training: TeamEvent): string {
  if (countAttendanceMark(training, 'absent') > 2) return 'Groupe réduit — technique individuelle et duels.';
  return countRsvpYes(training) >= 12
    ? 'Effectif large — jeu opposé et transitions.'
    : 'Séance mixte — activation, jeu réduit, finition.';
}

const briefOf = (match: TeamEvent): string =>
  `Match « ${storedOpponentOf(match) ?? match.title} » — ${confirmedLabel(match)}. Finalisez la compo et le briefing avant le coup d’envoi.`;

/**
 * Collects starters, players to watch, formation and the text for whichever event comes first,
 * then picks the level: 'ready' needs at least one starter, while a formation or an event text
 * alone gives 'partial'.
 */
export function buildCoachAiStrategy(input: CoachAiInput, at = now()): CoachAiStrategy {
  const { events, members, wellnessByUid, lineup } = input;
  const names = new Map(members.map(({ uid, display_name }) => [uid, display_name]));
  const nameOf = (uid: string) => names.get(uid) ?? 'Joueur';
  const { nextTraining, nextMatch, primary } = resolveCoachCalendarContext(events, at);
  // A saved line-up takes precedence over the one stored with the next match, even if its own
  // formation is empty. An empty formation becomes undefined, which also suppresses
  // formationDetail.
  const formation = (lineup ?? nextMatch?.lineup)?.formation || undefined;
  const placed = lineup ? startersPlacedCount(lineup) : 0;
  const playersToStart = pickStarters(input, nameOf);
  const playersToWatch = formAlerts(members, wellnessByUid)
    .slice(0, MOST_WATCHED)
    .map(({ uid, display_name }) => ({
      uid,
      name: display_name,
      reason: 'Forme ou récupération à surveiller (check-in joueur).',
    }));
  // The event must be tested too, because primary is 'training' also when nothing is planned.
  const trainingFocus = primary === 'training' && nextTraining ? focusOf(nextTraining) : undefined;
  const matchBrief = primary === 'match' && nextMatch ? briefOf(nextMatch) : undefined;

  // Players to watch don't count here: form alerts alone still give level 'none', though their
  // names are returned with the hint.
  if (playersToStart.length === 0 && !formation && !trainingFocus && !matchBrief)
    return {
      level: 'none',
      playersToStart,
      playersToWatch,
      emptyHint: 'Renseignez des feuilles de match ou une compo — je pourrai vous proposer des idées tactiques.',
    };
  const placedDetail =
    placed >= FEWEST_PLACED
      ? `${formatCount(placed, 'titulaire(s) déjà placé(s)')} sur le terrain.`
      : 'Complétez la compo pour affiner la stratégie.';
  return {
    level: playersToStart.length > 0 ? 'ready' : 'partial',
    primaryContext: primary,
    formation,
    formationDetail: formation && placedDetail,
    playersToStart,
    playersToWatch,
    matchBrief,
    trainingFocus,
  };
}

/**
 * Hands one moment to the three builders. If each read the clock itself, an event starting in
 * between could be upcoming in one part and begun in another.
 */
export const buildCoachAiInsights = (input: CoachAiInput, at = now()): CoachAiInsights => ({
  overview: buildCoachAiTeamOverview(input, at),
  strategy: buildCoachAiStrategy(input, at),
  actions: buildCoachAiNowActions(input, at),
});
