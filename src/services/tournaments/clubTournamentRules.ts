/** What happens to a club tournament's matches on the day. */
import type { ClubTournament, ClubTournamentFixture, ClubTournamentPool } from '@/core/records/clubTournament';
import { proposeTournamentReschedule } from './clubTournamentDelay';
import { type ClubTournamentPlan, leaderPlaceholder } from './clubTournamentPlan';

type Fixtures = readonly ClubTournamentFixture[];
/** Given the matches as they are stored at that moment. It may run twice. */
export type FixtureChange = (fixtures: Fixtures) => ClubTournamentFixture[];

export interface PoolTableRow {
  teamId: string;
  name: string;
  played: number;
  pts: number;
  gf: number;
  ga: number;
}

/**
 * Both how far `delaying` moves a match and what it records on it.
 */
export const DELAY_MINUTES = 15;

/**
 * Null means not played, which the table must tell apart from a score of 0.
 */
export const planToLiveFixtures = ({ fixtures }: Pick<ClubTournamentPlan, 'fixtures'>): ClubTournamentFixture[] =>
  fixtures.map(fixture => ({ ...fixture, home_score: null, away_score: null, status: 'scheduled' }));

/** Best first. Only teams with a finished match have a row. */
export function computePoolTable(fixtures: Fixtures, poolId: string): PoolTableRow[] {
  const rows = new Map<string, PoolTableRow>();
  // Called twice for each match, with the scores swapped for the away team. A win brings 3 points,
  // a draw 1, and a defeat skips the line.
  function count(teamId: string, name: string, scored: number, conceded: number): void {
    const row = rows.get(teamId) ?? { teamId, name, played: 0, pts: 0, gf: 0, ga: 0 };
    row.played += 1;
    row.gf += scored;
    row.ga += conceded;
    if (scored >= conceded) row.pts += scored > conceded ? 3 : 1;
    rows.set(teamId, row);
  }
  for (const fixture of fixtures) {
    const { status, home_score, away_score } = fixture;
    // Knockout matches have a null `poolId`, so they don't count for a pool.
    if (fixture.poolId !== poolId || status !== 'done' || home_score === null || away_score === null) continue;
    count(fixture.homeTeamId, fixture.homeName, home_score, away_score);
    count(fixture.awayTeamId, fixture.awayName, away_score, home_score);
  }
  // Points first, then goal difference, then goals scored: at equal points, 5-3 and 4-2 are both
  // +2, and the team with 5 goals leads. Teams equal in all three keep the order in which their
  // matches came up, as the sort is stable.
  return [...rows.values()].sort((a, b) => b.pts - a.pts || b.gf - b.ga - (a.gf - a.ga) || b.gf - a.gf);
}

/** Knockout matches wait for the pools. */
export const hasTeams = ({ homeTeamId, awayTeamId }: ClubTournamentFixture): boolean =>
  homeTeamId !== '' && awayTeamId !== '';

/**
 * One unfinished match is enough to keep the placeholder, with an empty id that `hasTeams` reads
 * as not known yet. A pool without matches has an empty table and ends up the same way.
 */
function leaderOf(pool: ClubTournamentPool, fixtures: Fixtures) {
  const isOver = fixtures.every(({ poolId, status }) => poolId !== pool.id || status === 'done');
  const leader = isOver ? computePoolTable(fixtures, pool.id)[0] : undefined;
  return leader ?? { teamId: '', name: leaderPlaceholder(pool) };
}

/** Puts the leaders of finished pools into the knockout matches that haven't begun, also after a corrected score. */
export function seatLeaders(fixtures: Fixtures, pools: readonly ClubTournamentPool[]): ClubTournamentFixture[] {
  let seat = 0;
  return fixtures.map(fixture => {
    if (fixture.phase !== 'knockout') return fixture;
    const [homePool, awayPool] = [pools[seat], pools[seat + 1]];
    // Moves on for each knockout match, before any is skipped. Otherwise a match that has begun
    // would shift its pools onto the next one.
    seat += 2;
    // Once begun, a match keeps its teams, even if a corrected score changes who leads the pool.
    if (!homePool || !awayPool || fixture.status === 'live' || fixture.status === 'done') return fixture;
    const [home, away] = [leaderOf(homePool, fixtures), leaderOf(awayPool, fixtures)];
    return {
      ...fixture,
      ...{ homeTeamId: home.teamId, homeName: home.name, awayTeamId: away.teamId, awayName: away.name },
    };
  });
}

/**
 * An id that isn't in the list changes nothing. The error comes before any new list is returned,
 * so a refused change leaves no half-made result.
 */
const changeOne =
  (id: string, change: (fixture: ClubTournamentFixture) => Partial<ClubTournamentFixture>): FixtureChange =>
  fixtures =>
    fixtures.map(fixture => {
      if (fixture.id !== id) return fixture;
      if (!hasTeams(fixture)) throw new Error('Les équipes de ce match seront connues à la fin des poules.');
      return { ...fixture, ...change(fixture) };
    });

/**
 * Sets the score rather than adding to it, so running twice gives the same result, and a finished
 * match can be corrected.
 */
export const scoring = (id: string, home_score: number, away_score: number): FixtureChange =>
  changeOne(id, () => ({ home_score, away_score, status: 'done' }));

/**
 * A finished match is refused, as going live again would take it out of the pool table.
 */
export const starting = (id: string): FixtureChange =>
  changeOne(id, ({ status }) => {
    if (status === 'done') throw new Error('Ce match est déjà terminé.');
    return { status: 'live' };
  });

/** Does nothing when somebody else has moved the match since the question was asked. */
export const delaying =
  ({ id, startsAt }: ClubTournamentFixture): FixtureChange =>
  fixtures => {
    // The starting time serves as the version that was seen. After one delay it differs, so a
    // second confirmation or a second run doesn't add another 15 minutes.
    const isAsSeen = fixtures.some(now => now.id === id && now.startsAt.getTime() === startsAt.getTime());
    if (!isAsSeen) return [...fixtures];
    // Other matches may move too, but only the one that was asked about is marked as delayed.
    return proposeTournamentReschedule(fixtures, id, DELAY_MINUTES).updated.map(fixture =>
      fixture.id === id ? { ...fixture, status: 'delayed', delay_min: DELAY_MINUTES } : fixture,
    );
  };

export const liveFixtures = ({ fixtures }: ClubTournament) => fixtures.filter(({ status }) => status === 'live');

/** The one that starts first. A knockout match waits for its teams. */
export function nextFixture({ fixtures }: ClubTournament): ClubTournamentFixture | undefined {
  const waiting = fixtures.filter(one => (one.status === 'scheduled' || one.status === 'delayed') && hasTeams(one));
  // `filter` made a new array, so sorting in place doesn't reorder the tournament's own list. With
  // nothing left to play, the result is undefined.
  return waiting.sort((a, b) => a.startsAt.getTime() - b.startsAt.getTime())[0];
}
