/*
 * Builds the fixtures of a season from its list of teams, without storing anything. The teams are
 * first paired in list order, then the pairings are spread over matchdays, and each matchday gets
 * its date from its position. The order of the teams therefore decides both who plays at home
 * first and when.
 */
import type { TimeOfDay } from '@/core/parse';
import type { CompetitionTeam } from '@/core/records/competition';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { addDays, atTime } from '@/core/time';

/** Both legs, or one. */
export type ScheduleMode = 'home_away' | 'round_robin';

export type NewFixture = Pick<
  CompetitionFixture,
  | 'season_id'
  | 'competition_id'
  | 'matchday'
  | 'home_team_id'
  | 'away_team_id'
  | 'home_name'
  | 'away_name'
  | 'kickoff_at'
  | 'status'
  | 'home_score'
  | 'away_score'
  | 'source'
>;

export type NamedTeam = Pick<CompetitionTeam, 'id' | 'display_name'>;
type Pairing = [home: NamedTeam, away: NamedTeam];

const USUAL_KICK_OFF: TimeOfDay = { hours: 15, minutes: 0 };

/**
 * Pairs each team only with those after it, so nobody meets themselves or the same team twice by
 * accident. Fewer than two teams give no pairings.
 */
const pairingsOf = (teams: readonly NamedTeam[], mode: ScheduleMode): Pairing[] =>
  teams.flatMap((team, place) =>
    teams.slice(place + 1).flatMap((later): Pairing[] => {
      const firstLeg: Pairing = [team, later];
      // The return leg follows its first leg directly, and since both teams are then busy, it
      // lands on a later matchday.
      return mode === 'home_away' ? [firstLeg, [later, team]] : [firstLeg];
    }),
  );

/** Each pairing takes the first matchday on which both teams are free, so a season may last longer than it has to. */
function matchdaysOf(pairings: Pairing[]): Pairing[][] {
  const matchdays: { busy: Set<string>; pairings: Pairing[] }[] = [];
  // Four teams in one leg: AB, AC and AD open matchdays 1, 2 and 3, then BC fits into 3, BD into 2
  // and CD into 1.
  for (const [home, away] of pairings) {
    let matchday = matchdays.find(({ busy }) => !busy.has(home.id) && !busy.has(away.id));
    if (!matchday) {
      matchday = { busy: new Set(), pairings: [] };
      matchdays.push(matchday);
    }
    // Both teams must be marked, or a later pairing could make one of them play twice on a
    // matchday.
    matchday.busy.add(home.id).add(away.id);
    matchday.pairings.push([home, away]);
  }
  return matchdays.map(matchday => matchday.pairings);
}

/** A season's fixtures in matchday order, one matchday a week from `startDate` on. */
export const buildCompetitionSchedule = (
  seasonId: string,
  competitionId: string,
  teams: readonly NamedTeam[],
  mode: ScheduleMode,
  startDate: Date,
  { hours, minutes } = USUAL_KICK_OFF,
): NewFixture[] =>
  matchdaysOf(pairingsOf(teams, mode)).flatMap((pairings, week) =>
    pairings.map(([home, away]) => ({
      season_id: seasonId,
      competition_id: competitionId,
      matchday: week + 1,
      home_team_id: home.id,
      away_team_id: away.id,
      home_name: home.display_name,
      away_name: away.display_name,
      kickoff_at: atTime(addDays(startDate, 7 * week), hours, minutes),
      status: 'scheduled',
      home_score: null,
      away_score: null,
      source: 'korvel',
    })),
  );
