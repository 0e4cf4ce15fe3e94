/** Three open tournaments (one to enter, one under way, one over), and one that a club runs today. */

import { generateClubTournamentPlan } from '../../src/services/tournaments/clubTournamentPlan.ts';
import {
  planToLiveFixtures,
  scoring,
  seatLeaders,
  starting,
} from '../../src/services/tournaments/clubTournamentRules.ts';
import {
  buildRoundRobinFixtures,
  chunkRegistrationsIntoPools,
  computeAllStandings,
} from '../../src/services/tournaments/pools.ts';
import type { PlainRecord } from '../server/documents/records.ts';
import { clubs } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { addDays, dayOf, daysBefore, frenchTime } from './time.ts';

const ORGANIZER = 'Gérard Mollard';
const HOSTS = 'as-valserre';

/**
 * An entry's scores field steers the rest: without it no pools or fixtures are made and the status
 * is 'open'; with it the pools are drawn and the status is 'in_progress'.
 */
interface Open {
  id: string;
  title: string;
  description: string;
  city: string;
  /** From today. */
  days: number;
  /**
   * Copied as is to entry_fee_cents, so 1250 stands for 12.50.
   */
  cents: number;
  categories: string[];
  /**
   * Club ids, each of which must exist in clubs: an id without a club gets no registration, though
   * registered_club_ids would still list it.
   */
  entrants: string[];
  /** Of the first matches, once the pools are drawn. */
  scores?: [home: number, away: number][];
}

const open: Open[] = [
  {
    id: 'coupe-des-ormeaux',
    title: 'Coupe des Ormeaux',
    description: 'Deux terrains, une buvette et une coupe pour chaque poule. Prévoyez des crampons moulés.',
    city: 'Les Ormeaux',
    days: 16,
    cents: 1250,
    categories: ['Seniors', 'Loisir'],
    entrants: ['us-pontcharrin', 'fc-les-ormeaux'],
  },
  {
    id: 'challenge-du-val-d-aize',
    title: 'Challenge du Val d’Aize',
    description: 'Quatre clubs, une poule, des matchs de vingt minutes.',
    city: 'Rochebrune',
    days: 0,
    cents: 0,
    categories: ['Seniors'],
    entrants: ['as-valserre', 'olympique-rochebrune', 'fc-les-ormeaux', 'us-pontcharrin'],
    scores: [
      [2, 1],
      [0, 0],
      [3, 1],
    ],
  },
  {
    id: 'coupe-d-automne',
    title: 'Coupe d’automne',
    description: 'Le tournoi qui ouvre la saison.',
    city: 'Les Ormeaux',
    days: -60,
    cents: 2000,
    categories: ['U13', 'U15'],
    entrants: ['olympique-rochebrune', 'us-pontcharrin', 'as-valserre'],
    scores: [
      [1, 2],
      [2, 2],
      [0, 1],
    ],
  },
];

/**
 * Works in one direction: entrants become registrations, registrations become pools, pools become
 * fixtures, and the standings are computed last because they need all three.
 */
function openTournament(one: Open, now: Date): DemoDocument {
  // Seventy days back, so that even the tournament that began 60 days ago was created before its
  // start. The registrations carry the same moment, also inside their ids.
  const created_at = daysBefore(now, 70, '20:00');
  const registrations = one.entrants.flatMap(id => {
    const club = clubs.find(other => other.id === id);
    if (!club) return [];
    return {
      id: `reg-${id}-${created_at.getTime()}`,
      ...{ club_id: id, club_name: club.name, captain_uid: uid(club.owner), captain_name: club.owner },
      ...{ player_uids: [], player_names: [], paid: true, registered_at: created_at.toISOString() },
    };
  });
  const pools = one.scores ? chunkRegistrationsIntoPools(registrations) : [];
  const fixtures = pools
    .flatMap(pool => buildRoundRobinFixtures(pool, registrations))
    .map((fixture, index) => {
      // Scores are matched by position in the flattened list of all pools' fixtures, so their
      // order follows the order in which the fixtures are built. A fixture beyond the last score
      // stays as built: if three entrants meet once each, that is three matches and three scores
      // cover them all, while four entrants in one pool would have six matches and three left to
      // play.
      const score = one.scores?.[index];
      return score ? { ...fixture, home_score: score[0], away_score: score[1], played: true } : fixture;
    });
  const fields = {
    ...{ title: one.title, description: one.description, city: one.city, categories: one.categories },
    starts_at: frenchTime(addDays(dayOf(now), one.days), '09:30'),
    ends_at: null,
    max_teams: 8,
    entry_fee_cents: one.cents,
    organizer_uid: uid(ORGANIZER),
    organizer_name: ORGANIZER,
    status: one.scores ? 'in_progress' : 'open',
    registrations,
    registered_club_ids: one.entrants,
    pools,
    fixtures,
    standings: computeAllStandings(pools, registrations, fixtures),
    ...{ created_at, updated_at: created_at },
  };
  return [`tournaments/${one.id}`, fields as unknown as PlainRecord];
}

/** Its pools are nearly over. */
function clubTournament(now: Date): DemoDocument {
  // The plan starts and ends on the day of now, so the tournament is under way whenever the data
  // is filled during that day.
  const today = dayOf(now);
  const plan = generateClubTournamentPlan({
    ...{ name: 'Plateau du club', category: 'U13', teamCount: 6, pitchCount: 2, poolCount: 2 },
    ...{ matchDurationMin: 15, breakBetweenMin: 5, format: 'pools_then_knockout' },
    ...{ startsAt: frenchTime(today, '09:00'), endsAt: frenchTime(today, '18:00') },
    teamNames: [...clubs.map(({ name }) => name), 'ES Montaval', 'Stade Lorvinois'],
  });
  let fixtures = planToLiveFixtures(plan);
  // The loop walks a slice of the first list, so replacing fixtures inside it doesn't disturb the
  // iteration. The formula gives 0-0, 2-1, 1-0 and 0-1 for indexes 0 to 3.
  for (const [index, { id }] of fixtures.slice(0, 4).entries())
    fixtures = scoring(id, (index * 2) % 3, index % 2)(fixtures);
  // Runs after the scores are in, since the leaders are taken from the fixtures it receives. The
  // id 'fx_5' must be one that the plan gives out.
  fixtures = seatLeaders(starting('fx_5')(fixtures), plan.pools);
  const { warnings: _, ...fields } = plan;
  const created_at = daysBefore(now, 1, '18:00');
  // The live fixtures come after the spread plan, so they win over a field of the same name there.
  // Their dates become ISO strings, whereas created_at and updated_at stay Date objects.
  const stored = {
    ...fields,
    fixtures: fixtures.map(one => ({
      ...one,
      startsAt: one.startsAt.toISOString(),
      endsAt: one.endsAt.toISOString(),
    })),
    ...{ club_id: HOSTS, created_by: uid('Hélène Marchand'), public: true, status: 'live', partners: [] },
    ...{ created_at, updated_at: created_at },
  };
  return [`club_tournaments/plateau-du-club`, stored as unknown as PlainRecord];
}

export const tournamentDocuments = (now: Date): DemoDocument[] => [
  ...open.map(one => openTournament(one, now)),
  clubTournament(now),
];
