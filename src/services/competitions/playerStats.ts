/** How a match sheet enters the players' totals of a season. */
import type { CompetitionTeam } from '@/core/records/competition';
import type { CompetitionFixture, PlayerCompetitionStats } from '@/core/records/competitionResults';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';

export type PlayerStatsRow = Omit<PlayerCompetitionStats, 'id' | 'season_id' | 'competition_id' | 'updated_at'>;

interface CleanSheets {
  homeCleanSheet: boolean;
  awayCleanSheet: boolean;
}

export interface RollupInput extends CleanSheets {
  seasonId: string;
  competitionId: string;
  sheetStats: readonly PlayerMatchStatLine[];
  existing: readonly PlayerCompetitionStats[];
  potmUid?: string;
}

type Side = Pick<CompetitionTeam, 'club_id' | 'team_id'> | undefined;
type SheetOwner = Pick<TeamEvent, 'club_id' | 'team_id'>;

const CLEAN_SHEET_MINUTES = 60;

/** When both teams are of one club, only the team tells the sides apart. */
function closeness(event: SheetOwner, side: Side): number {
  if (!side || side.club_id !== event.club_id) return 0;
  return side.team_id === event.team_id ? 2 : 1;
}

/** A sheet holds the players of one side. Where its event doesn't tell which, either side's clean sheet counts. */
export function cleanSheetsOf(
  { home_score, away_score }: Pick<CompetitionFixture, 'home_score' | 'away_score'>,
  event: SheetOwner,
  home: Side,
  away: Side,
): CleanSheets {
  const towardsHome = closeness(event, home) - closeness(event, away);
  return {
    homeCleanSheet: away_score === 0 && towardsHome >= 0,
    awayCleanSheet: home_score === 0 && towardsHome <= 0,
  };
}

const firstRow = (uid: string): PlayerStatsRow => ({
  uid,
  display_name: '',
  team_id: null,
  matches: 0,
  minutes: 0,
  goals: 0,
  assists: 0,
  clean_sheets: 0,
  yellow_cards: 0,
  red_cards: 0,
  rating_sum: 0,
  rating_count: 0,
  motm: 0,
});

/** A NaN would stay in the total for the rest of the season. */
const figure = (value = 0): number => (Number.isFinite(value) ? value : 0);

/** Every row of `existing` in its order, then the newcomers in the sheet's. */
export function rollupPlayerCompetitionStats(input: RollupInput): PlayerStatsRow[] {
  const rows = new Map<string, PlayerStatsRow>(
    input.existing.map(({ id, season_id, competition_id, updated_at, ...row }) => [row.uid, row]),
  );
  const keptClean = input.homeCleanSheet || input.awayCleanSheet;
  for (const line of input.sheetStats) {
    const row = rows.get(line.uid) ?? firstRow(line.uid);
    const minutes = figure(line.minutes_played);
    rows.set(line.uid, {
      ...row,
      display_name: line.player_name || row.display_name,
      matches: row.matches + 1,
      minutes: row.minutes + minutes,
      goals: row.goals + figure(line.goals),
      assists: row.assists + figure(line.assists),
      clean_sheets: row.clean_sheets + Number(keptClean && minutes >= CLEAN_SHEET_MINUTES),
      yellow_cards: row.yellow_cards + figure(line.yellow_cards),
      red_cards: row.red_cards + figure(line.red_cards),
      rating_sum: row.rating_sum + figure(line.rating),
      rating_count: row.rating_count + Number(Number.isFinite(line.rating)),
      motm: row.motm + Number(line.uid === input.potmUid),
    });
  }
  return [...rows.values()];
}
