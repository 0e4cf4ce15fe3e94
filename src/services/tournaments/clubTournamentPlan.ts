/**
 * Turns a few numbers into a whole tournament day: pools, matches, pitches and times.
 * The demonstration data uses this file too, so its imports are relative.
 */
import type {
  ClubTournamentFormat,
  ClubTournamentPool,
  ClubTournamentTeam,
  PlannedFixture,
} from '@/core/records/clubTournament';
import { MINUTE_MS } from '../../core/time';
import { pairsOf, poolName } from './pools';

export interface ClubTournamentPlanInput {
  name: string;
  category: string;
  /**
   * The three counts are rounded down and kept within limits by the planner, so a form may pass
   * raw numbers.
   */
  teamCount: number;
  pitchCount: number;
  matchDurationMin: number;
  breakBetweenMin: number;
  poolCount: number;
  format: ClubTournamentFormat;
  startsAt: Date;
  endsAt: Date;
  teamNames?: readonly string[];
}

export interface ClubTournamentPlan {
  name: string;
  category: string;
  format: ClubTournamentFormat;
  pools: ClubTournamentPool[];
  teams: ClubTournamentTeam[];
  fixtures: PlannedFixture[];
  /** What the organizer must confirm. */
  warnings: string[];
}

/**
 * A match before it has a pitch and a time.
 */
type Pairing = Omit<PlannedFixture, 'id' | 'pitchIndex' | 'startsAt' | 'endsAt'>;

const GENERIC_NAMES = 'Certaines équipes utilisent un nom générique — renommez-les avant publication.';
const WINDOW_TOO_SHORT =
  'Fenêtre horaire insuffisante pour tous les matchs — proposez une réorganisation avant validation.';

/**
 * Blank names are dropped and surplus ones cut. Numbering goes on from the names given: a count of
 * 3 with only "Lyon" adds "Équipe 2" and "Équipe 3".
 */
export function padTeamNames(count: number, names: readonly string[] = []): string[] {
  const given = names.filter(name => name.trim());
  const missing = Array.from(
    { length: Math.max(0, count - given.length) },
    (_, index) => `Équipe ${given.length + index + 1}`,
  );
  return [...given, ...missing].slice(0, count);
}

/**
 * The number in the label counts the pool's matches, not its rounds: a pool of four runs from J1
 * to J6.
 */
const poolPairings = (pool: ClubTournamentPool, nameOf: (teamId: string) => string): Pairing[] =>
  pairsOf(pool.teamIds).map(([home, away], index) => ({
    poolId: pool.id,
    roundLabel: `Poule · J${index + 1}`,
    homeTeamId: home,
    awayTeamId: away,
    homeName: nameOf(home),
    awayName: nameOf(away),
    phase: 'pool',
  }));

/** What a knockout match shows until the pool is over. */
export const leaderPlaceholder = (pool: ClubTournamentPool): string => `1er ${pool.name}`;

/** The leaders of neighbouring pools meet, in as many pools as a power of two allows. */
function knockoutPairings(pools: readonly ClubTournamentPool[]): Pairing[] {
  // A single pool has no other leader to meet.
  if (pools.length < 2) return [];
  // Five pools give 2 ** 2 = 4 seeds, so the fifth pool's leader plays no knockout match.
  const seeds = pools.slice(0, 2 ** Math.floor(Math.log2(pools.length)));
  return seeds.flatMap((home, place): Pairing[] => {
    // Even places are at home to the next pool, and odd ones are already someone's opponent.
    // `seatLeaders` counts on this order: the first knockout match belongs to pools 0 and 1, the
    // second to pools 2 and 3.
    const away = place % 2 === 0 ? seeds[place + 1] : undefined;
    if (!away) return [];
    return [
      {
        poolId: null,
        roundLabel: 'Demi / finale',
        homeTeamId: '',
        awayTeamId: '',
        homeName: leaderPlaceholder(home),
        awayName: leaderPlaceholder(away),
        phase: 'knockout',
      },
    ];
  });
}

/**
 * Slots of matches that are played side by side, none with the same team twice. Teams with the most matches left go
 * first, which keeps the day short and gives the others a rest.
 */
function slotsOf(pairings: readonly Pairing[], pitchCount: number): Pairing[][] {
  // How many matches each team still has to play, this slot's included until the slot is closed.
  const left = new Map<string, number>();
  const matchesLeft = (id: string) => left.get(id) ?? 0;
  for (const { homeTeamId, awayTeamId } of pairings)
    for (const id of [homeTeamId, awayTeamId]) left.set(id, matchesLeft(id) + 1);

  // A set keeps its order when entries are deleted, so among equal pairings the earliest is taken.
  const waiting = new Set(pairings);
  const slots: Pairing[][] = [];
  while (waiting.size > 0) {
    const slot: Pairing[] = [];
    const busy = new Set<string>();
    while (slot.length < pitchCount) {
      let next: Pairing | undefined;
      // A waiting pairing counts at least 1 for each of its teams, so 0 is beaten by the first one
      // whose teams are free. Each slot thus takes at least one match and the outer loop ends,
      // provided that there is a pitch.
      let most = 0;
      for (const pairing of waiting) {
        if (busy.has(pairing.homeTeamId) || busy.has(pairing.awayTeamId)) continue;
        const matches = matchesLeft(pairing.homeTeamId) + matchesLeft(pairing.awayTeamId);
        if (matches > most) [next, most] = [pairing, matches];
      }
      // Those still waiting all have a team in this slot, so the remaining pitches stay empty.
      if (!next) break;
      waiting.delete(next);
      slot.push(next);
      busy.add(next.homeTeamId).add(next.awayTeamId);
    }
    for (const id of busy) left.set(id, matchesLeft(id) - 1);
    slots.push(slot);
  }
  return slots;
}

/**
 * Three items in groups of 2 give a group of 2 and one of 1. No items give no groups.
 */
function inGroups<Item>(items: readonly Item[], size: number): Item[][] {
  const count = Math.ceil(items.length / size);
  return Array.from({ length: count }, (_, index) => items.slice(index * size, (index + 1) * size));
}

export function generateClubTournamentPlan(input: ClubTournamentPlanInput): ClubTournamentPlan {
  // At least one pitch is needed for `slotsOf` to finish. Pools are limited to half the teams, so
  // that each has at least two: 5 teams asked to form 4 pools form 2.
  const teamCount = Math.max(2, Math.floor(input.teamCount));
  const pitchCount = Math.max(1, Math.floor(input.pitchCount));
  const poolCount = Math.max(1, Math.min(Math.floor(input.poolCount), Math.floor(teamCount / 2)));

  // Teams are dealt out in turn, so pool sizes differ by one at most: with 5 teams in 2 pools,
  // teams 1, 3 and 5 are in the first, 2 and 4 in the second.
  const teams = padTeamNames(teamCount, input.teamNames).map(
    (name, index): ClubTournamentTeam => ({ id: `team_${index + 1}`, name, poolId: `pool_${(index % poolCount) + 1}` }),
  );
  const names = new Map(teams.map(({ id, name }) => [id, name]));
  const pools = Array.from({ length: poolCount }, (_, index): ClubTournamentPool => {
    const id = `pool_${index + 1}`;
    return { id, name: poolName(index + 1), teamIds: teams.filter(team => team.poolId === id).map(team => team.id) };
  });

  const poolMatches = pools.flatMap(pool => poolPairings(pool, id => names.get(id) ?? ''));
  const knockout = input.format === 'pools_then_knockout' ? knockoutPairings(pools) : [];
  // The knockout gets slots of its own, after the last pool match.
  const slots = [...slotsOf(poolMatches, pitchCount), ...inGroups(knockout, pitchCount)];

  const duration = input.matchDurationMin * MINUTE_MS;
  // Time between two starts on a pitch. The break isn't part of a match's end, so the last match
  // may finish right at the end of the day.
  const step = duration + input.breakBetweenMin * MINUTE_MS;
  const placed = slots.flatMap((slot, turn) =>
    slot.map((pairing, pitch) => {
      const start = input.startsAt.getTime() + turn * step;
      return { ...pairing, pitchIndex: pitch + 1, startsAt: new Date(start), endsAt: new Date(start + duration) };
    }),
  );
  // Numbered by turn and then by pitch, so the ids follow the starting times and the knockout
  // comes last.
  const fixtures = placed.map((fixture, index): PlannedFixture => ({ id: `fx_${index + 1}`, ...fixture }));

  // A window that is too short only warns: the late matches stay in the plan. A name typed as
  // "Équipe 3" counts as generic too.
  return {
    name: input.name.trim() || 'Tournoi',
    category: input.category.trim() || 'Catégorie',
    format: input.format,
    pools,
    teams,
    fixtures,
    warnings: [
      ...(teams.some(({ name }) => /^Équipe \d+$/.test(name)) ? [GENERIC_NAMES] : []),
      ...(fixtures.some(({ endsAt }) => endsAt > input.endsAt) ? [WINDOW_TOO_SHORT] : []),
    ],
  };
}
