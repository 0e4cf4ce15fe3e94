/** A short debrief of a played match, told from its score and its match sheet. */
import { sum } from '@/core/numbers';
import type { ClubMatchVideo } from '@/core/records/clubMatchVideo';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import { buildEventVideoStatus, type ClubVideoLink } from '@/services/clubMedia/eventVideos';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import {
  begunEvents,
  type CoachAiInput,
  type CoachInsightLevel,
  hasMatchSheet,
  mean,
  oneDecimal,
  plural,
} from './coachAiInput';

export interface PostMatchMvp {
  uid: string;
  name: string;
  reason: string;
}

export interface PostMatchAnalysis {
  eventId: string;
  title: string;
  date: Date;
  scoreLabel: string | null;
  level: CoachInsightLevel;
  /** At most four, like the improvements. */
  positives: string[];
  improvements: string[];
  /**
   * Null when the sheet holds no line, or when the best one has no rating, goal or assist above
   * zero.
   */
  mvp: PostMatchMvp | null;
  nextMatchRecommendation: string;
  hasVideos: boolean;
  videos: ClubVideoLink[];
  videoNote: string;
}

type Members = CoachAiInput['members'];
type Videos = readonly ClubMatchVideo[];

/**
 * The score, goals, ratings and cards each add at most one line to a list, so the present
 * judgements fit and the cut matters only once another is added.
 */
const MOST_LINES = 4;
/** Fewer lines than this say nothing about a team's discipline. */
const FULL_SHEET = 7;

/**
 * A start in the past is not enough: a finalized report, a filled sheet or a finished live state
 * must show that something was recorded.
 */
const isAnalyzableMatch = (event: TeamEvent, at: Date): boolean =>
  isCoachMatchEvent(event) &&
  event.starts_at < at && // a score and a sheet may be prepared before
  (event.match_report_finalized_at !== undefined || hasMatchSheet(event) || event.live_state?.status === 'finished');

/**
 * A finished 2–1 against Metz gives "2 – 1 vs Metz", or the bare score when no opponent is stored.
 * Only a scheduled 0 – 0 is held back; a finished one is a real result.
 */
function scoreLabelOf({ live_state }: TeamEvent): string | null {
  if (!live_state) return null;
  const { status, home_score, away_score, opponent_name } = live_state;
  // The opponent's name is often stored before the match, beside a score that nobody keeps afterwards.
  if (status === 'scheduled' && home_score + away_score === 0) return null;
  return `${home_score} – ${away_score}${opponent_name ? ` vs ${opponent_name}` : ''}`;
}

interface Findings {
  positives: string[];
  improvements: string[];
}

/**
 * Adds exactly one line. The caller already has a score label, which implies a live state, so the
 * fallback to 0 cannot turn an unknown score into a draw.
 */
function judgeScore({ live_state }: TeamEvent, score: string, { positives, improvements }: Findings): void {
  const lead = live_state ? live_state.home_score - live_state.away_score : 0;
  if (lead > 0) positives.push(`Victoire ${score} : domination au tableau.`);
  else if (lead < 0) improvements.push(`Défaite ${score} : analyser les phases clés.`);
  else positives.push(`Match nul ${score} : score partagé.`);
}

/**
 * Absent fields count as 0. Two lines with a yellow card each, one of them also with a red, give 3
 * over both card fields.
 */
const totalOf = (lines: readonly PlayerMatchStatLine[], ...fields: ('goals' | 'yellow_cards' | 'red_cards')[]) =>
  sum(lines.flatMap(line => fields.map(field => line[field] ?? 0)));

/**
 * An absent rating becomes an empty list, which flatMap drops, while a rating of 0 is kept: 7,
 * absent, 0 gives [7, 0].
 */
export const ratingsOf = (lines: readonly PlayerMatchStatLine[]): number[] =>
  lines.flatMap(({ rating }) => rating ?? []);

function judgeSheet(lines: readonly PlayerMatchStatLine[], { positives, improvements }: Findings): void {
  const goals = totalOf(lines, 'goals');
  if (goals >= 2) positives.push(`${formatCount(goals, 'but(s) inscrit(s)')} par l’effectif.`);
  // recommendationAfter searches for the word "Finition", so rewording this line can change the
  // advice. A single goal earns neither this line nor the praise above.
  if (goals === 0) improvements.push('Finition à travailler : 0 but marqué sur la feuille.');

  const ratings = ratingsOf(lines);
  const average = mean(ratings);
  // The length check keeps an unrated sheet from being judged by the mean of an empty list. An
  // average from 6 to just under 7, such as 6.5, adds nothing.
  if (ratings.length > 0 && average >= 7)
    positives.push(`Bonne performance collective (note moy. ${oneDecimal(average)}/10).`);
  if (ratings.length > 0 && average < 6)
    improvements.push(`Niveau collectif en baisse (note moy. ${oneDecimal(average)}/10).`);

  const cards = totalOf(lines, 'yellow_cards', 'red_cards');
  if (cards >= 3) improvements.push(`${cards} cartons : discipline à renforcer.`);
  if (cards === 0 && lines.length >= FULL_SHEET) positives.push('Discipline exemplaire (aucun carton).');
}

function mvpOf({ player_match_stats = {} }: TeamEvent, members: Members): PostMatchMvp | null {
  const lines = Object.entries(player_match_stats).map(
    ([uid, { rating = 0, goals = 0, assists = 0, player_name }]) => ({
      uid,
      name: player_name || members.find(member => member.uid === uid)?.display_name || 'Joueur',
      rating,
      goals,
      assists,
    }),
  );
  // The rating decides first, then goals, then assists; the stable sort leaves full ties in entry
  // order. An unrated scorer of three counts as rated 0 and comes after a player rated 5 without a
  // goal.
  const [best] = lines.sort((a, b) => b.rating - a.rating || b.goals - a.goals || b.assists - a.assists);
  if (!best) return null;
  const { uid, name, rating, goals, assists } = best;
  const parts = [
    rating > 0 && `note ${oneDecimal(rating)}/10`,
    goals > 0 && `${goals} but${plural(goals)}`,
    assists > 0 && `${assists} passe${plural(assists)}`,
  ].filter(Boolean);
  return parts.length > 0 ? { uid, name, reason: parts.join(' · ') } : null;
}

/**
 * The first match wins: a sheet with no goals and four cards leads to finishing practice, not to
 * work on discipline. The search runs over the French wording of the improvements, which ties it
 * to the texts pushed by judgeSheet.
 */
function recommendationAfter({ positives, improvements }: Findings): string {
  if (improvements.some(text => /finition/i.test(text)))
    return 'Prochaine séance : finition et jeu dans le dernier tiers.';
  if (improvements.some(text => /discipline|carton/i.test(text)))
    return 'Travail comportemental et gestion émotionnelle avant le prochain match.';
  return positives.length >= 2
    ? 'Capitalisez sur cette dynamique : conservez le XI type et le pressing.'
    : 'Préparez la prochaine convocation en fonction de cette feuille.';
}

/**
 * A finalized report without a sheet gives 'partial' if there is a score and 'none' otherwise.
 */
function levelOf(event: TeamEvent, score: string | null): CoachInsightLevel {
  if (event.match_report_finalized_at && hasMatchSheet(event)) return 'ready';
  return hasMatchSheet(event) || score !== null ? 'partial' : 'none';
}

/** Null for anything but a match that was played and of which something is known. */
export function buildPostMatchAnalysis(
  event: TeamEvent,
  members: Members,
  videos: Videos = [],
  at = now(),
): PostMatchAnalysis | null {
  if (!isAnalyzableMatch(event, at)) return null;
  const found: Findings = { positives: [], improvements: [] };
  const score = scoreLabelOf(event);
  if (score !== null) judgeScore(event, score, found);
  if (hasMatchSheet(event)) judgeSheet(Object.values(event.player_match_stats ?? {}), found);
  else if (event.match_report_finalized_at)
    found.improvements.push('Feuille joueur incomplète : ajoutez notes et stats pour affiner l’analyse.');
  const nextMatchRecommendation = recommendationAfter(found);

  // Reached, for instance, by a sheet with one goal, an average of 6.5 and one card, when there is
  // no score.
  if (found.positives.length === 0 && found.improvements.length === 0)
    found.improvements.push('Données limitées : complétez la feuille de match.');
  const { note, ...filmed } = buildEventVideoStatus(event.id, event.title, videos);
  return {
    eventId: event.id,
    title: event.title,
    date: event.starts_at,
    scoreLabel: score,
    level: levelOf(event, score),
    positives: found.positives.slice(0, MOST_LINES),
    improvements: found.improvements.slice(0, MOST_LINES),
    mvp: mvpOf(event, members),
    nextMatchRecommendation,
    ...filmed,
    videoNote: note,
  };
}

/** The newest first. */
export const listRecentPostMatchAnalyses = (
  events: readonly TeamEvent[],
  members: Members,
  limit = 5,
  videos: Videos = [],
  at = now(),
): PostMatchAnalysis[] =>
  begunEvents(events, at)
    .flatMap(event => buildPostMatchAnalysis(event, members, videos, at) ?? [])
    .slice(0, limit);

/**
 * The limit applies after events without an analysis are dropped, so a training session held since
 * does not hide the last match.
 */
export const findLatestPostMatchAnalysis = (
  events: readonly TeamEvent[],
  members: Members,
  videos: Videos = [],
  at = now(),
): PostMatchAnalysis | null => listRecentPostMatchAnalyses(events, members, 1, videos, at)[0] ?? null;
