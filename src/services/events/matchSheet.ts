/** From live actions to the match sheet, and from either to the players' season totals. */
import { clamp, round } from '@/core/numbers';
import type { LiveAction, LiveActionKind, PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { SeasonStats } from '@/core/records/userProfile';

export type MatchSheet = Record<string, PlayerMatchStatLine>;
type Scored = Pick<SeasonStats, 'goals' | 'assists'>;

/** The most goals or assists that the access rules let one match add. */
const MAX_PER_MATCH = 99;

const COUNTED_AS: Partial<Record<LiveActionKind, 'goals' | 'assists' | 'yellow_cards' | 'red_cards'>> = {
  goal: 'goals',
  assist: 'assists',
  yellow_card: 'yellow_cards',
  red_card: 'red_cards',
};

/** An invalid total would otherwise stay invalid for good. */
const whole = (count?: number): number => (count !== undefined && Number.isFinite(count) ? round(count) : 0);

export const aggregateSeasonStats = (current: Partial<SeasonStats> | undefined, delta: SeasonStats): SeasonStats => ({
  matches: whole(current?.matches) + delta.matches,
  goals: whole(current?.goals) + delta.goals,
  assists: whole(current?.assists) + delta.assists,
});

export const seasonDeltaFromMatchSheet = (line: Partial<Scored>): SeasonStats => ({
  matches: 1,
  goals: clamp(whole(line.goals), 0, MAX_PER_MATCH),
  assists: clamp(whole(line.assists), 0, MAX_PER_MATCH),
});

/** What a corrected match adds to totals that hold it already. */
export const creditDifference = (
  { matches, goals, assists }: SeasonStats,
  earlier: SeasonStats = { matches: 0, goals: 0, assists: 0 },
): SeasonStats => ({
  matches: matches - earlier.matches,
  goals: goals - earlier.goals,
  assists: assists - earlier.assists,
});

export const collectMatchSheetPlayerUids = (event: TeamEvent): string[] => Object.keys(event.player_match_stats ?? {});

function addActions(sheet: MatchSheet, actions: readonly LiveAction[]): MatchSheet {
  const lines = new Map(Object.entries(sheet));
  for (const { type, player_uid: uid, player_name } of actions) {
    if (!uid) continue;
    const line = lines.get(uid) ?? { uid, player_name };
    const count = COUNTED_AS[type];
    lines.set(uid, count ? { ...line, [count]: (line[count] ?? 0) + 1 } : line);
  }
  return Object.fromEntries(lines);
}

/** Actions are appended, and one that is removed lowers the number too, so it says which of them the sheet holds already. */
export const importLiveActionsToMatchSheet = (event: TeamEvent): MatchSheet =>
  addActions(event.player_match_stats ?? {}, event.live_actions?.slice(event.imported_actions_count) ?? []);

/** Takes back an action that the sheet holds. */
export function sheetWithout(sheet: MatchSheet, { type, player_uid }: LiveAction): MatchSheet {
  const count = COUNTED_AS[type];
  const line = sheet[player_uid];
  return count && line ? { ...sheet, [player_uid]: { ...line, [count]: Math.max(0, (line[count] ?? 0) - 1) } } : sheet;
}

/** Whoever appears in an action has an entry, also with nothing but a card. */
export function tallyLiveActionStats(actions: readonly LiveAction[] = []): Record<string, Scored> {
  const lines = Object.values(addActions({}, actions));
  return Object.fromEntries(lines.map(({ uid, goals = 0, assists = 0 }) => [uid, { goals, assists }]));
}

export const canApplySeasonStats = (event: TeamEvent): boolean =>
  event.match_report_finalized_at !== undefined && !event.stats_applied_at;
