/** The Pulse rating, which players know as their "Cote": one match from 1 to 10, by what the player logged of it. */
import { clamp, round } from '@/core/numbers';
import type { MatchResult, PlayerActivity } from '@/core/records/playerActivity';

type LoggedFigure =
  | 'goals'
  | 'assists'
  | 'yellow_cards'
  | 'red_cards'
  | 'minutes_played'
  | 'clean_sheet'
  | 'match_result'
  | 'rating_self';

export interface MatchFigures extends Pick<PlayerActivity, LoggedFigure> {
  is_goalkeeper?: boolean;
  performance_tags_count?: number;
}

const RESULT_POINTS: Record<MatchResult, number> = { win: 0.4, draw: 0, loss: -0.25 };
const FULL_MATCH = 90;

/**
 * A missing or negative count adds nothing, so `goals: -4` rates like no goals.
 */
const counted = (count = 0) => Math.max(0, count);

/**
 * Starts from 5.5 and adds or takes points, with a cap on each counted kind: three goals would
 * bring 2.55 and count as 2.5.
 */
export function computeMatchPulseRating(match: MatchFigures): number {
  // An unlogged duration counts as a full match, which adds 0.6; a logged 0 takes 0.6 away.
  const minutes = clamp(match.minutes_played ?? FULL_MATCH, 0, 120);
  const cleanSheet = match.is_goalkeeper ? 1.2 : 0.45;
  const { rating_self: self } = match;
  const rating =
    5.5 +
    ((minutes / FULL_MATCH) * 1.2 - 0.6) +
    Math.min(2.5, counted(match.goals) * 0.85) +
    Math.min(1.8, counted(match.assists) * 0.55) +
    (match.clean_sheet ? cleanSheet : 0) +
    (match.match_result ? RESULT_POINTS[match.match_result] : 0) -
    Math.min(1.5, (match.yellow_cards ?? 0) * 0.35) -
    Math.min(3, (match.red_cards ?? 0) * 1.8) +
    Math.min(0.6, counted(match.performance_tags_count) * 0.15);
  // A self-rating of 10 on a 6.1 match gives 5.185 + 1.5 = 6.685, so 6.7. Without a finite one the
  // rating stands unscaled.
  const judged = self !== undefined && Number.isFinite(self) ? rating * 0.85 + clamp(self, 1, 10) * 0.15 : rating;
  return round(clamp(judged, 1, 10), 1);
}

/** Of the latest rated matches; the list comes newest first. Undefined without any. */
export function averagePulseRating(
  activities: readonly Pick<PlayerActivity, 'type' | 'rating_pulse'>[],
  max = 20,
): number | undefined {
  // Filtered before the cut, so trainings and unrated matches use up none of the `max` places.
  const ratings = activities
    .flatMap(({ type, rating_pulse }) => (type === 'match' && rating_pulse !== undefined ? [rating_pulse] : []))
    .slice(0, max);
  // Undefined, not 0, so that a caller can tell "no rated match" from a low average and use its
  // own fallback.
  return ratings.length > 0 ? round(ratings.reduce((sum, rating) => sum + rating, 0) / ratings.length, 1) : undefined;
}

export const formatPulseRating = (value?: number): string =>
  value !== undefined && Number.isFinite(value) ? value.toFixed(1) : '—';
