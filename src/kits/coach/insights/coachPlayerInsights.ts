/** What a coach's records say of one player. */
import { sum } from '@/core/numbers';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import { formatCoachRatingsSummary } from '@/core/records/coachRatings';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessSignals } from '@/core/records/wellness';
import { type CoachInsightLevel, mean, oneDecimal, plural, wellnessConcern } from './coachAiInput';

export interface CoachPlayerAiInsights {
  level: CoachInsightLevel;
  /** At most five. */
  bullets: string[];
  /** Empty when there are bullets. */
  emptyHint: string;
}

export interface CoachPlayerInput {
  playerUid: string;
  events: readonly TeamEvent[];
  /** The newest first. */
  evaluations: readonly CoachEvaluation[];
  /** The player's latest check-in. */
  wellness?: WellnessSignals;
  /** The coach's private note. */
  note?: string;
}

/**
 * Six bullets are possible, so this limit cuts the last one, the note, when all six are there.
 */
const MOST_BULLETS = 5;
const RECENT = 3;
const NOTE_LENGTH = 120;

/**
 * Expects the newest rating first. The mean of the first three is set against the mean of all the
 * older ones: 8, 8, 8, 6, 6 gives 8 - 6 = 2, which is above 0.4, so the form is rising. With two
 * or three ratings there is nothing older, the gap is 0 and the level reads as stable.
 */
function trendOf(ratings: readonly number[]): string | undefined {
  const [last] = ratings;
  if (last === undefined) return undefined;
  if (ratings.length === 1) return `Dernière note : ${oneDecimal(last)}/10.`;
  const recent = mean(ratings.slice(0, RECENT));
  const older = ratings.length > RECENT ? mean(ratings.slice(RECENT)) : recent;
  // Without the error of floating point, by which 7.4 is more than 0.4 above 7.
  const gap = Math.round((recent - older) * 1e6) / 1e6;
  if (gap > 0.4) return `Forme en hausse — note récente ${oneDecimal(recent)}/10.`;
  if (gap < -0.4) return `Forme en baisse — note récente ${oneDecimal(recent)}/10.`;
  return `Niveau stable — moyenne ${oneDecimal(recent)}/10 sur les derniers matchs.`;
}

/**
 * A line without a rating is left out of the trend, but its goals and assists still count. What
 * has nothing to say comes back as undefined or false, which the caller filters out.
 */
function readLines(lines: readonly PlayerMatchStatLine[]) {
  const goals = sum(lines.map(line => line.goals ?? 0));
  const assists = sum(lines.map(line => line.assists ?? 0));
  return [
    trendOf(lines.flatMap(({ rating }) => rating ?? [])),
    goals > 0 && `${goals} but${plural(goals)} cette saison.`,
    assists > 0 && `${assists} passe${plural(assists)} décisive${plural(assists)}.`,
  ];
}

const checkinBullet = (wellness: WellnessSignals) =>
  wellnessConcern(wellness)
    ? 'Check-in forme : vigilance recommandée avant la prochaine séance.'
    : 'Check-in forme récent : disponibilité OK.';

/**
 * Splitting by code point rather than by UTF-16 unit keeps the cut from falling inside a surrogate
 * pair, such as that of an emoji.
 */
function quote(note: string): string {
  const letters = Array.from(note);
  return `Note coach : « ${letters.slice(0, NOTE_LENGTH).join('')}${letters.length > NOTE_LENGTH ? '…' : ''} ».`;
}

export function buildCoachPlayerAiInsights(input: CoachPlayerInput): CoachPlayerAiInsights {
  const { playerUid, events, wellness } = input;
  const note = input.note?.trim();
  // The list has the newest first, so the first match is the player's latest evaluation.
  const [evaluation] = input.evaluations.filter(({ player_uid }) => player_uid === playerUid);
  // Sorted on a copy, because `sort` works in place and the caller's list is read-only. The newest
  // must come first, or `trendOf` would take old ratings for recent ones.
  const lines = [...events]
    .sort((a, b) => b.starts_at.getTime() - a.starts_at.getTime())
    .flatMap(({ player_match_stats }) => player_match_stats?.[playerUid] ?? []);
  if (lines.length === 0 && !evaluation && !note && !wellness)
    return {
      level: 'none',
      bullets: [],
      emptyHint:
        'Pas encore de feuille de match, d’évaluation ni de note pour ce joueur. Ajoutez une observation ou attendez un match joué.',
    };

  const marks = formatCoachRatingsSummary(evaluation?.ratings);
  const bullets = [
    ...readLines(lines),
    marks && `Dernière éval coach : ${marks}.`,
    wellness && checkinBullet(wellness),
    note && quote(note),
  ]
    .flatMap(bullet => bullet || [])
    .slice(0, MOST_BULLETS);
  // Reached when records exist but yield no text, such as a match line without rating, goals or
  // assists. A check-in or a note gives a bullet by itself.
  if (bullets.length === 0)
    return {
      level: 'none',
      bullets,
      emptyHint: 'Données insuffisantes — ajoutez une note ou une feuille de match.',
    };
  return { level: bullets.length > 1 ? 'ready' : 'partial', bullets, emptyHint: '' };
}
