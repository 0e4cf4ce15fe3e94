/**
 * The pools of an open tournament, their matches and their tables.
 * The demonstration data uses this file too, so its imports are relative.
 */

import type {
  TournamentFixture,
  TournamentPool,
  TournamentRegistration,
  TournamentStandingRow,
} from '@/core/records/tournament';
import { mapTally } from '../../core/records/tally';

/**
 * Pools need no more than this of a registration, so plain objects with an id and a name will do.
 */
type Entrant = Pick<TournamentRegistration, 'id' | 'club_name'>;

const POOL_SIZE = 4;
const LETTERS = 26;

/** Poule A to Poule Z, then Poule AA. */
export function poolName(number: number): string {
  let letters = '';
  // Letters count from 1 to 26 with no zero, hence the `left - 1`. For 27, 26 % 26 gives A and
  // floor(26 / 26) leaves 1, which puts another A in front: AA. For 53, A comes first and 2 is
  // left: BA.
  for (let left = number; left > 0; left = Math.floor((left - 1) / LETTERS))
    letters = String.fromCharCode(65 + ((left - 1) % LETTERS)) + letters;
  return `Poule ${letters}`;
}

/** Every pair once, the earlier one at home. */
export const pairsOf = <Team>(teams: readonly Team[]): [home: Team, away: Team][] =>
  teams.flatMap((home, place) => teams.slice(place + 1).map((away): [Team, Team] => [home, away]));

/** In registration order. A last team on its own joins the pool before. */
export function chunkRegistrationsIntoPools(registrations: readonly Entrant[], poolSize = POOL_SIZE): TournamentPool[] {
  if (registrations.length < 2) return [];
  // With the default size, two or three teams get a size of 3 and so fit in one pool; from four
  // teams on it is 4.
  const size = Math.min(poolSize, Math.max(3, registrations.length));
  const pools: TournamentPool[] = [];
  for (let start = 0; start < registrations.length; start += size) {
    const ids = registrations.slice(start, start + size).map(({ id }) => id);
    const last = pools.at(-1);
    // A team alone would have no match. With nine teams the slices are 4, 4 and 1, and the ninth
    // id is pushed into the second pool, which then holds five.
    if (ids.length < 2 && last) last.registration_ids.push(...ids);
    else {
      const number = pools.length + 1;
      pools.push({ id: `pool-${number}`, name: poolName(number), registration_ids: ids });
    }
  }
  return pools;
}

/**
 * Follows the order of the pool's ids. An id without a registration is dropped, because `flatMap`
 * flattens the empty list to nothing.
 */
const entrantsOf = (pool: TournamentPool, registrations: readonly Entrant[]): Entrant[] =>
  pool.registration_ids.flatMap(id => registrations.find(registration => registration.id === id) ?? []);

/**
 * The id combines the pool and both teams, so drawing the same pool again gives the same ids.
 * Names are copied into the match, which can then be shown without its registrations.
 */
export const buildRoundRobinFixtures = (pool: TournamentPool, registrations: readonly Entrant[]): TournamentFixture[] =>
  pairsOf(entrantsOf(pool, registrations)).map(([home, away]) => ({
    id: `${pool.id}-${home.id}-${away.id}`,
    pool_id: pool.id,
    home_registration_id: home.id,
    away_registration_id: away.id,
    home_name: home.club_name,
    away_name: away.club_name,
    home_score: null,
    away_score: null,
    played: false,
  }));

/**
 * Changes `row` in place. It runs once for each side of a match, with the two scores swapped.
 */
function countMatch(row: TournamentStandingRow, scored: number, conceded: number): void {
  row.played += 1;
  row.goals_for += scored;
  row.goals_against += conceded;
  if (scored > conceded) {
    row.won += 1;
    row.points += 3;
  } else if (scored < conceded) row.lost += 1;
  else {
    row.drawn += 1;
    row.points += 1;
  }
}

/**
 * A difference of 0 is falsy, so `||` passes on to the next criterion: points, goal difference,
 * goals scored.
 */
const byRank = (a: TournamentStandingRow, b: TournamentStandingRow): number =>
  b.points - a.points || b.goals_for - b.goals_against - (a.goals_for - a.goals_against) || b.goals_for - a.goals_for;

/** Best first. Teams that are level keep the pool's order. */
export function computePoolStandings(
  pool: TournamentPool,
  registrations: readonly Entrant[],
  fixtures: readonly TournamentFixture[],
): TournamentStandingRow[] {
  // Rows come from the pool and not from the matches, so a team that has not played yet is in the
  // table too.
  const rows = new Map(
    entrantsOf(pool, registrations).map(({ id, club_name }): [string, TournamentStandingRow] => [
      id,
      { registration_id: id, club_name, ...mapTally({}) },
    ]),
  );
  for (const { pool_id, played, home_registration_id, away_registration_id, home_score, away_score } of fixtures) {
    const home = rows.get(home_registration_id);
    const away = rows.get(away_registration_id);
    // `fixtures` may hold the matches of all pools. A match counts for both teams or for neither,
    // which keeps the two rows consistent.
    if (pool_id !== pool.id || !played || home_score === null || away_score === null || !home || !away) continue;
    countMatch(home, home_score, away_score);
    countMatch(away, away_score, home_score);
  }
  // The map yields rows in the pool's order and the sort is stable, which is what leaves level
  // teams in that order.
  return [...rows.values()].sort(byRank);
}

/**
 * Keyed by pool id, for example `pool-1`.
 */
export const computeAllStandings = (
  pools: readonly TournamentPool[],
  registrations: readonly Entrant[],
  fixtures: readonly TournamentFixture[],
): Record<string, TournamentStandingRow[]> =>
  Object.fromEntries(pools.map(pool => [pool.id, computePoolStandings(pool, registrations, fixtures)]));
