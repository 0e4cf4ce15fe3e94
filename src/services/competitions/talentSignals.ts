/** What a season's statistics say to those who look for players. */
import { round } from '@/core/numbers';
import { formatCount } from '@/i18n/format';
import { NEUTRAL_RATING } from './playerOfTheMatch';
import type { PlayerStatsRow } from './playerStats';

export type TalentTrajectory = 'rising' | 'stable' | 'cooling';

export interface CompetitionTalentRadarEntry {
  uid: string;
  display_name: string;
  score: number;
  minutes: number;
  /**
   * Null when nobody has rated the player, although the score then counts a neutral rating.
   */
  rating_avg: number | null;
  goals: number;
  assists: number;
  trajectory: TalentTrajectory;
}

export interface RecruitmentFormSignal {
  uid: string;
  display_name: string;
  recent_goals: number;
  recent_assists: number;
  /** A run of goals or of assists. */
  form_spike: boolean;
  /**
   * Already holds the 5 points for a run, so `competitionFormMatchingBoost` rewards a run twice:
   * here and through its higher base.
   */
  signal_strength: number;
  note: string;
}

export interface FormSignalOptions {
  minGoals?: number;
  minAssists?: number;
  limit?: number;
}

/** From this strength on, a player is worth a look without any run. */
const NOTABLE_STRENGTH = 8;

/**
 * A base of 0 gives 0 instead of NaN or Infinity, which would upset the sorting by score.
 */
const per = (amount: number, base: number): number => (base > 0 ? amount / base : 0);

/**
 * Gets the score before rounding, so 84.96 is listed as 85 and is still 'stable'.
 */
function trajectoryOf(score: number): TalentTrajectory {
  if (score >= 85) return 'rising';
  return score <= 55 ? 'cooling' : 'stable';
}

function radarEntry(row: PlayerStatsRow): CompetitionTalentRadarEntry {
  const { uid, display_name, minutes, goals, assists } = row;
  // Stays undefined without ratings, because a 0 would pull the score down by the whole neutral
  // rating.
  const rating = row.rating_count > 0 ? row.rating_sum / row.rating_count : undefined;
  // Goals and assists count per 90 minutes: 5 goals in 900 minutes are 0.5 a match and give 4
  // points. Playing time gives a point for each 90 minutes, up to 20.
  const score =
    (rating ?? NEUTRAL_RATING) * 10 +
    per(goals * 90, minutes) * 8 +
    per(assists * 90, minutes) * 5 +
    Math.min(minutes / 90, 20) +
    row.motm * 3;
  return {
    uid,
    display_name,
    score: round(score, 1),
    minutes,
    rating_avg: rating === undefined ? null : round(rating, 1),
    goals,
    assists,
    trajectory: trajectoryOf(score),
  };
}

/**
 * The minimum of minutes keeps out rates that rest on very little play: 9 goals in 170 minutes
 * alone would add 38 points. `filter` makes a new array, so sorting leaves the caller's rows in
 * their order.
 */
export const buildTalentRadar = (
  rows: readonly PlayerStatsRow[],
  minMinutes = 180,
  limit = 15,
): CompetitionTalentRadarEntry[] =>
  rows
    .filter(row => row.minutes >= minMinutes)
    .map(radarEntry)
    .sort((a, b) => b.score - a.score)
    .slice(0, limit);

function formSignal(row: PlayerStatsRow, minGoals: number, minAssists: number): RecruitmentFormSignal {
  const { uid, display_name, goals, assists, matches } = row;
  // A run needs both a count and a rate, either in goals or in assists. The count stops 2 goals in
  // a single match from passing as form.
  const spike =
    (goals >= minGoals && per(goals, matches) >= 0.4) || (assists >= minAssists && per(assists, matches) >= 0.35);
  return {
    uid,
    display_name,
    recent_goals: goals,
    recent_assists: assists,
    form_spike: spike,
    signal_strength: round(goals * 2 + assists * 1.5 + (spike ? 5 : 0) + row.motm, 1),
    note: spike
      ? `Pic de forme — ${formatCount(goals, 'but')} / ${assists} PD sur ${formatCount(matches, 'match')}`
      : `Volume correct — ${goals}G ${assists}PD`,
  };
}

export const buildRecruitmentFormSignals = (
  rows: readonly PlayerStatsRow[],
  { minGoals = 3, minAssists = 3, limit = 20 }: FormSignalOptions = {},
): RecruitmentFormSignal[] =>
  rows
    .map(row => formSignal(row, minGoals, minAssists))
    .filter(signal => signal.form_spike || signal.signal_strength >= NOTABLE_STRENGTH)
    .sort((a, b) => b.signal_strength - a.signal_strength)
    .slice(0, limit);

/** The points that a signal adds to a player's match with a post. */
export function competitionFormMatchingBoost(
  signal?: Pick<RecruitmentFormSignal, 'form_spike' | 'signal_strength'>,
): number {
  if (!signal) return 0;
  // With a run the ceiling of 25 is reached at strength 15, without one the ceiling of 10 is
  // reached at strength 20.
  return signal.form_spike ? Math.min(25, 10 + signal.signal_strength) : Math.min(10, signal.signal_strength / 2);
}
