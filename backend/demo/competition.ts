/** A small championship: three Sundays are played, three are to come. */
import type { PlainRecord } from '../server/documents/records.ts';
import { matches } from './calendar.ts';
import type { DemoDocument } from './document.ts';
import { type Event, opponentOn, scoreOn } from './events.ts';
import { uid } from './people.ts';
import { addDays, dayOf, daysBefore, frenchTime, seasonEnd, weekdayOf, weekOf } from './time.ts';

const COMPETITION = 'championnat-val-aize';
const SEASON = 'championnat-val-aize-saison';
const ORGANIZER = 'Gérard Mollard';
/**
 * Has to be the id used in the calendar and at the start of the event ids, or the championship
 * finds neither its Sundays nor its events.
 */
const TEAM = 'as-valserre-seniors';
/**
 * The table is computed with these points, and they are stored with the competition. The 48 hours
 * are matched by the two days that fixtureFields adds for the deadline, so the two change
 * together.
 */
const RULES = { points_win: 3, points_draw: 1, points_loss: 0, contest_hours: 48 };

interface Entry {
  id: string;
  name: string;
  club: string;
  /**
   * Set only for an entry that is also a team of the community. Events and player figures are tied
   * to matches of such an entry.
   */
  team?: string;
}
/**
 * The names have to equal those that opponentOn returns, since the Sunday's opponent is found by
 * name. The community's own team stands first, and fixturesAround relies on that.
 */
const entries: Entry[] = [
  { id: 'val-aize-valserre', name: 'AS Valserre', club: 'as-valserre', team: TEAM },
  { id: 'val-aize-rochebrune', name: 'Olympique Rochebrune 2', club: 'olympique-rochebrune' },
  { id: 'val-aize-ormeaux', name: 'FC Les Ormeaux', club: 'fc-les-ormeaux' },
  { id: 'val-aize-pontcharrin', name: 'US Pontcharrin', club: 'us-pontcharrin' },
];

/** The other match of a Sunday is a draw, so that the table stays open. */
const GOALS_EACH = [1, 2, 0];

interface Fixture {
  id: string;
  day: string;
  matchday: number;
  home: Entry;
  away: Entry;
  /**
   * Missing until the day is over; the status, the table and the player totals all depend on its
   * presence.
   */
  score?: [home: number, away: number];
}

/**
 * Builds two matches for each match day of the window: the community team against its opponent
 * from the calendar, and the two remaining entries against each other.
 */
function fixturesAround(today: string): Fixture[] {
  const calendar = matches.find(({ team }) => team === TEAM);
  // Without a calendar there are no fixtures; the table then shows zeros and the season starts
  // today.
  if (!calendar) return [];
  // From 21 days back to 20 days ahead, the same window that is filled with events. Being 42 days
  // long, it holds every weekday exactly six times.
  const days = Array.from({ length: 42 }, (_, index) => addDays(today, index - 21));
  const sundays = days.filter(day => weekdayOf(day) === calendar.weekday);
  return sundays.flatMap((day, round) => {
    const opponent = opponentOn(day, calendar);
    // Filtering keeps the order of the entries, so the community's team comes first and its
    // opponent second.
    const pair = entries.filter(({ team, name }) => team || name === opponent.name);
    const rest = entries.filter(entry => !pair.includes(entry));
    const [ours, theirs] = scoreOn(day, calendar);
    // The number of the week picks the goals in rotation: 10 leaves a remainder of 1, which gives
    // 2 for each side.
    const goals = GOALS_EACH[weekOf(day) % GOALS_EACH.length] ?? 0;
    // Scores are stored home side first, so ours and theirs swap when the team plays away, just as
    // the two sides do below. An away match with 2 for us and 1 for them becomes 1 to 2.
    const scores: [home: number, away: number][] = [opponent.home ? [ours, theirs] : [theirs, ours], [goals, goals]];
    return [pair, rest].flatMap(([first, second], place): Fixture[] => {
      if (!first || !second) return [];
      const [home, away] = opponent.home ? [first, second] : [second, first];
      // A match of today has no score yet, whatever the hour.
      const score = day < today ? scores[place] : undefined;
      // The place tells the two matches of a day apart: 1 is the community team's, 2 the other.
      // Match days are counted within the window, so the first one in it is number 1.
      return [{ id: `val-aize-${day}-${place + 1}`, day, matchday: round + 1, home, away, score }];
    });
  });
}

/**
 * Works out one row of the table from the fixtures alone, so the table cannot disagree with the
 * results.
 */
function standing({ id, name }: Entry, fixtures: Fixture[]) {
  // Turns each score to the view of this entry: an away side that lost 3 to 1 has scored 1 and
  // conceded 3. Matches without a score or between others are dropped.
  const results = fixtures.flatMap(({ home, away, score }) => {
    if (!score) return [];
    if (home.id === id) return [{ scored: score[0], conceded: score[1] }];
    return away.id === id ? [{ scored: score[1], conceded: score[0] }] : [];
  });
  // The sign of the goal difference is 1 for a win, 0 for a draw and -1 for a defeat.
  const count = (wanted: number) =>
    results.filter(({ scored, conceded }) => Math.sign(scored - conceded) === wanted).length;
  const sum = (side: 'scored' | 'conceded') => results.reduce((total, result) => total + result[side], 0);
  return {
    team_id: id,
    display_name: name,
    played: results.length,
    won: count(1),
    drawn: count(0),
    lost: count(-1),
    goals_for: sum('scored'),
    goals_against: sum('conceded'),
    goal_difference: sum('scored') - sum('conceded'),
    points: RULES.points_win * count(1) + RULES.points_draw * count(0),
  };
}

/** The team's goals are Théo's and Karim's, who also pass to each other. */
function playerTotals(fixtures: Fixture[], updated_at: Date): DemoDocument[] {
  // Keeps the played matches of the community's team, seen from its own side; the matches between
  // the other entries do not count here.
  const played = fixtures.flatMap(({ home, away, score }) => {
    if (!score || !(home.team || away.team)) return [];
    return [home.team ? { scored: score[0], conceded: score[1] } : { scored: score[1], conceded: score[0] }];
  });
  const matches = played.length;
  const goals = played.reduce((sum, { scored }) => sum + scored, 0);
  // The first striker gets the odd goal, and each one's assists are the other's goals. Of 7 goals
  // they score 4 and 3 and assist 3 and 4, so both columns add up to 7.
  const strikers = Math.ceil(goals / 2);
  const kept = played.filter(({ conceded }) => conceded === 0).length;
  const rows = [
    { name: 'Théo Lemaire', goals: strikers, assists: goals - strikers, rating: 7.5, motm: 2 },
    { name: 'Karim Benali', goals: goals - strikers, assists: strikers, rating: 7, motm: 1 },
    { name: 'Ibrahim Sarr', clean_sheets: kept, yellow_cards: 2, rating: 6.5 },
    { name: 'Julien Perrot', clean_sheets: kept, rating: 6 },
  ];
  // The zeros have to come before the player's own figures, which replace them. The rating is
  // stored as a sum with a count: 7.5 over 3 matches gives 22.5, and dividing returns the average.
  return rows.map(({ name, rating, ...figures }) => [
    `player_competition_stats/${SEASON}_${uid(name)}`,
    {
      season_id: SEASON,
      competition_id: COMPETITION,
      uid: uid(name),
      display_name: name,
      team_id: null,
      matches,
      minutes: 90 * matches,
      goals: 0,
      assists: 0,
      clean_sheets: 0,
      yellow_cards: 0,
      red_cards: 0,
      rating_sum: rating * matches,
      rating_count: matches,
      motm: 0,
      ...figures,
      updated_at,
    },
  ]);
}

/**
 * The score decides everything that differs between a played match and a coming one. Without it
 * the spread at the end adds nothing, so the fields about validation are absent rather than null.
 */
const fixtureFields = ({ day, matchday, home, away, score }: Fixture): PlainRecord => ({
  season_id: SEASON,
  competition_id: COMPETITION,
  matchday,
  home_team_id: home.id,
  away_team_id: away.id,
  home_name: home.name,
  away_name: away.name,
  kickoff_at: frenchTime(day, '15:00'),
  status: score ? 'validated' : 'scheduled',
  home_score: score?.[0] ?? null,
  away_score: score?.[1] ?? null,
  team_event_id: null,
  source: 'korvel',
  ...(score && {
    validated_at: frenchTime(day, '18:00'),
    validated_by: uid(ORGANIZER),
    contest_deadline_at: frenchTime(addDays(day, 2), '18:00'),
  }),
});

/** Where a team of the community plays, its event and the fixture link to each other. */
function convocationOf({ id, day, home, away }: Fixture, events: Event[]): DemoDocument[] {
  // Event ids are the team's id followed by the day. Without an event on that day no link is
  // written, and the null in team_event_id stays.
  const event = events.find(one => one.id === `${TEAM}-${day}`);
  if (!event || !(home.team || away.team)) return [];
  // These are partial documents that rely on being merged: the first replaces the null of the
  // fixture, the second adds to the event that the invitations have described.
  return [
    [`competition_fixtures/${id}`, { team_event_id: event.id }],
    [`team_events/${event.id}`, { event_type: 'competition', competition_fixture_id: id }],
  ];
}

export function competitionDocuments(now: Date, events: Event[]): DemoDocument[] {
  const today = dayOf(now);
  // The year in which the season ends; 2026 gives the label 2025-2026.
  const end = seasonEnd(today);
  const created_at = daysBefore(now, 60, '20:00');
  const stamps = { created_at, updated_at: created_at };
  const fixtures = fixturesAround(today);
  // Teams level on points are ordered by goal difference, then by goals scored, so the first row
  // is the leader.
  const rows = entries
    .map(entry => standing(entry, fixtures))
    .sort((a, b) => b.points - a.points || b.goal_difference - a.goal_difference || b.goals_for - a.goals_for);
  const organizer_uids = [uid(ORGANIZER)];
  // The links between fixtures and events have to follow the fixtures, because the later value
  // wins in the merge and the null would otherwise overwrite the event's id.
  return [
    [
      `competitions/${COMPETITION}`,
      {
        name: 'Championnat du Val d’Aize',
        format: 'league',
        category: 'Seniors',
        season_label: `${end - 1}-${end}`,
        organizer_uids,
        club_ids: entries.map(({ club }) => club),
        rules: RULES,
        created_by: uid(ORGANIZER),
        ...stamps,
      },
    ],
    [
      `competition_seasons/${SEASON}`,
      {
        competition_id: COMPETITION,
        competition_name: 'Championnat du Val d’Aize',
        label: `${end - 1}-${end}`,
        starts_at: frenchTime(fixtures[0]?.day ?? today, '15:00'),
        ends_at: null,
        status: 'active',
        organizer_uids,
        external_provider: null,
        external_season_id: null,
        ...stamps,
      },
    ],
    ...entries.map(
      ({ id, name, club, team }): DemoDocument => [
        `competition_teams/${id}`,
        {
          season_id: SEASON,
          competition_id: COMPETITION,
          club_id: club,
          team_id: team ?? null,
          display_name: name,
          created_at,
        },
      ],
    ),
    ...fixtures.map(
      (fixture): DemoDocument => [`competition_fixtures/${fixture.id}`, { ...fixtureFields(fixture), ...stamps }],
    ),
    ...fixtures.flatMap(fixture => convocationOf(fixture, events)),
    ...playerTotals(fixtures, now),
    [`competition_standings/${SEASON}`, { season_id: SEASON, competition_id: COMPETITION, rows, updated_at: now }],
  ];
}
