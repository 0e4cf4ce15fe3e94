/** A match in figures, from its live actions and its sheet. */
import { round, sum } from '@/core/numbers';
import type { LiveActionKind, PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';

/**
 * Goals and assists come from the live actions where there are any, minutes and ratings from the
 * match sheet alone.
 */
export interface MatchAnalytics {
  event_id: string;
  goals: number;
  assists: number;
  minutes: number;
  shots: number;
  /** From 0 to 100. Undefined until somebody has filled in the match sheet. */
  expected_progress?: number;
  player_ratings: Record<string, number>;
  /** No source of positions exists yet. */
  heatmap_ready: boolean;
}

export function buildMatchAnalyticsFromEvent(event: TeamEvent): MatchAnalytics {
  const lines = Object.entries(event.player_match_stats ?? {});
  // Adds one field over the sheet's lines. A player without that figure counts as 0, and so does
  // an event without a sheet.
  const total = (field: 'goals' | 'assists' | 'minutes_played') =>
    sum(lines.map(([, line]: [string, PlayerMatchStatLine]) => line[field] ?? 0));
  const countOf = (kind: LiveActionKind) => event.live_actions?.filter(({ type }) => type === kind).length ?? 0;

  const shots = countOf('goal');
  // The two sources are never added together, which would count a goal twice. `||` rather than
  // `??` matters here: a live count of 0 also falls back to the sheet, as it does for assists.
  // With 2 goals, 1 assist and 300 minutes on the sheet, expected_progress is 3 * 12 + 30 = 66.
  const goals = shots || total('goals');
  const assists = countOf('assist') || total('assists');
  const minutes = total('minutes_played');
  return {
    event_id: event.id,
    goals,
    assists,
    minutes,
    shots,
    expected_progress: lines.length > 0 ? Math.min(100, round((goals + assists) * 12 + minutes / 10)) : undefined,
    player_ratings: Object.fromEntries(
      lines.flatMap(([uid, { rating }]) => (rating === undefined ? [] : [[uid, rating]])),
    ),
    heatmap_ready: false,
  };
}
