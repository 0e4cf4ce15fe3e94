/** The tournaments that clubs plan and run themselves. Permissions are in the access rules. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  type ClubTournament,
  type ClubTournamentFixture,
  clubTournamentFromFirestore,
} from '@/core/records/clubTournament';
import { settings } from '@/core/settings';
import { now } from '@/core/time';
import type { ClubTournamentPlan } from './clubTournamentPlan';
import { type FixtureChange, planToLiveFixtures, seatLeaders } from './clubTournamentRules';

const clubTournaments = new RecordSet('club_tournaments', clubTournamentFromFirestore);

/** All matches lie in the tournament's own document, whose size is limited. */
export const MAX_TOURNAMENT_TEAMS = 64;
export const TOO_MANY_TEAMS = `Un tournoi réunit au plus ${MAX_TOURNAMENT_TEAMS} équipes.`;

interface Launch {
  club_id: string;
  created_by: string;
  plan: ClubTournamentPlan;
  /** True unless it is false. */
  makePublic?: boolean;
}

const toStored = (fixtures: readonly ClubTournamentFixture[]) =>
  fixtures.map(fixture => ({
    ...fixture,
    startsAt: fixture.startsAt.toISOString(),
    endsAt: fixture.endsAt.toISOString(),
  }));

async function listForClub(clubId: string, max = 20): Promise<ClubTournament[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, 'club_tournaments'), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, orderBy('created_at', 'desc'), limit(max)),
    simpler: ofClub,
    read: clubTournamentFromFirestore,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
}

/** Without a backend, the tournament lives in memory only. */
async function createFromPlan({ club_id, created_by, plan, makePublic = true }: Launch): Promise<ClubTournament> {
  if (plan.teams.length > MAX_TOURNAMENT_TEAMS) throw new Error(TOO_MANY_TEAMS);
  const { name, category, format, pools, teams } = plan;
  const fields = { club_id, created_by, name, category, format, pools, teams, public: makePublic, partners: [] };
  const fixtures = planToLiveFixtures(plan);
  const time = now();
  if (!getDb())
    return {
      ...fields,
      ...{ id: `local_${time.getTime()}`, status: 'live', fixtures, created_at: time, updated_at: time },
    };
  return clubTournaments.add({
    ...fields,
    status: 'live',
    fixtures: toStored(fixtures),
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
}

/**
 * Changes the matches as they are stored, so that two people can run one tournament, and returns the result. `held` is
 * changed itself only without a backend.
 */
async function updateFixtures(held: ClubTournament, change: FixtureChange): Promise<ClubTournament> {
  const changed = (before: ClubTournament): ClubTournament => ({
    ...before,
    fixtures: seatLeaders(change(before.fixtures), before.pools),
    updated_at: now(),
  });
  if (!getDb()) return changed(held);
  return transact(async tx => {
    const stored = await clubTournaments.getIn(tx, held.id);
    if (!stored) throw new Error('Tournoi introuvable.');
    const after = changed(stored);
    tx.update(clubTournaments.at(held.id), { fixtures: toStored(after.fixtures), updated_at: serverTimestamp() });
    return after;
  });
}

async function setPublic(id: string, isPublic: boolean): Promise<void> {
  if (!getDb()) return;
  await transact(async tx => {
    tx.update(clubTournaments.at(id), { public: isPublic, updated_at: serverTimestamp() });
  });
}

/** The tournament's page on the product's web site. */
export const publicTournamentUrl = (id: string): string => `${settings.siteUrl}/tournoi/${id}`;

export const clubTournamentsService = {
  listForClub,
  getById: async (id: string): Promise<ClubTournament | null> => (await clubTournaments.get(id)) ?? null,
  createFromPlan,
  updateFixtures,
  setPublic,
};
