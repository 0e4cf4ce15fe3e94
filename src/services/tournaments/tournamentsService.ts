/** Open tournaments, which clubs enter with a team. Permissions are in the access rules. */
import { arrayRemove, arrayUnion, collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { isCallerChecked } from '@/core/accounts/standing';
import { getDb, requireDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { underSameId } from '@/core/backend/retriedWrites';
import { transact } from '@/core/backend/writes';
import type { Stored } from '@/core/records/read';
import { type Tournament, type TournamentRegistration, tournamentFromFirestore } from '@/core/records/tournament';
import { now, startOfDay } from '@/core/time';
import { buildRoundRobinFixtures, chunkRegistrationsIntoPools, computeAllStandings } from './pools';

const tournaments = new RecordSet('tournaments', tournamentFromFirestore);

export type NewTournament = Pick<
  Tournament,
  | 'title'
  | 'description'
  | 'city'
  | 'starts_at'
  | 'ends_at'
  | 'max_teams'
  | 'entry_fee_cents'
  | 'categories'
  | 'organizer_uid'
  | 'organizer_name'
>;

/**
 * `tournament_id` is the target and is split off before the entry is stored. The id, the payment
 * state and the time are set by `registerTeam`, not by the caller.
 */
export type NewRegistration = Pick<
  TournamentRegistration,
  'club_id' | 'club_name' | 'captain_uid' | 'captain_name' | 'player_uids' | 'player_names'
> & { tournament_id: string };

/**
 * The only part of an entry that can be changed after it is made.
 */
type Squad = Pick<TournamentRegistration, 'player_uids' | 'player_names'>;

const byStart = (a: Tournament, b: Tournament) => a.starts_at.getTime() - b.starts_at.getTime();

/** From today on, soonest first; then the past ones, newest first. */
async function listUpcoming(max = 24): Promise<Tournament[]> {
  const db = getDb();
  if (!db) return [];
  const all = collection(db, 'tournaments');
  // The start of the day, not the present moment, so a tournament that began this morning still
  // counts as coming. Both queries share this value, so none falls between them or into both.
  const today = startOfDay();
  const coming = await readList({
    indexed: query(all, where('starts_at', '>=', today), orderBy('starts_at'), limit(max)),
    simpler: all,
    read: tournamentFromFirestore,
    // `simpler` asks for the whole collection, so `keep`, `order` and `max` have to repeat what
    // the indexed query selects.
    keep: ({ starts_at }) => starts_at >= today,
    order: byStart,
    max,
  });
  // With a `max` of 24 and 20 to come, 4 past ones are added.
  const places = max - coming.length;
  // Firestore also refuses a limit of 0, so the second query must not be built when no place is
  // left.
  if (places === 0) return coming;
  const past = await readList({
    indexed: query(all, where('starts_at', '<', today), orderBy('starts_at', 'desc'), limit(places)),
    simpler: all,
    read: tournamentFromFirestore,
    keep: ({ starts_at }) => starts_at < today,
    order: (a, b) => byStart(b, a),
    max: places,
  });
  return [...coming, ...past];
}

async function create(input: NewTournament): Promise<string> {
  requireDb();
  // Asked before anything is written, so that staff get a reason they can act on.
  if (!(await isCallerChecked()))
    throw new Error('Seul un membre vérifié du staff (badge vert) peut publier un tournoi.');
  // A description made only of blanks becomes null. Each tournament starts as `open` with empty
  // lists, and both the entry checks and the draw start from that state.
  const { id } = await tournaments.add({
    title: input.title.trim(),
    description: input.description?.trim() || null,
    city: input.city.trim(),
    starts_at: input.starts_at,
    ends_at: input.ends_at ?? null,
    max_teams: input.max_teams,
    entry_fee_cents: input.entry_fee_cents,
    categories: input.categories,
    organizer_uid: input.organizer_uid,
    organizer_name: input.organizer_name.trim(),
    status: 'open',
    registrations: [],
    pools: [],
    fixtures: [],
    standings: {},
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

/** Decides on the tournament as it is stored at that moment, so two commands can't both act on an older copy. */
async function change(id: string, decide: (tournament: Tournament) => object | undefined): Promise<void> {
  if (!getDb()) throw new Error('Tournoi introuvable.');
  await transact(async tx => {
    const tournament = await tournaments.getIn(tx, id);
    if (!tournament) throw new Error('Tournoi introuvable.');
    // `decide` must work from its argument alone, as a transaction can run again on newer data. It
    // throws to refuse, and returns undefined when there is nothing left to write.
    const fields = decide(tournament);
    if (fields) tx.update(tournaments.at(id), { ...fields, updated_at: serverTimestamp() });
  });
}

function registerTeam({ tournament_id, ...team }: NewRegistration): Promise<void> {
  const time = now();
  // The same `time` goes into the id and into `registered_at`, so it is taken once, outside the
  // transaction.
  const newId = () => `reg-${team.club_id}-${time.getTime()}`;
  return underSameId(['registration', tournament_id, team], newId, id =>
    change(tournament_id, ({ status, registrations, max_teams, entry_fee_cents }) => {
      // This has to be the first check. A retry whose first attempt took the last place would
      // otherwise be told that the tournament is full, or that the club is already in.
      if (registrations.some(registration => registration.id === id)) return undefined; // a retry after a lost response
      if (status !== 'open') throw new Error('Les inscriptions sont closes.');
      if (registrations.length >= max_teams) throw new Error('Tournoi complet.');
      if (registrations.some(({ club_id }) => club_id === team.club_id)) throw new Error('Équipe déjà inscrite.');
      // Without a fee there is nothing to pay, so the entry is settled at once; otherwise it
      // begins as unpaid.
      const registration = { id, ...team, paid: entry_fee_cents === 0, registered_at: time.toISOString() };
      // `arrayUnion` adds to the stored lists without sending the other entries, which therefore
      // stay exactly as they are.
      return {
        registrations: arrayUnion(registration),
        // The access rules can't search a list of maps for a club that is already in.
        registered_club_ids: arrayUnion(team.club_id),
      };
    }),
  );
}

/**
 * Until the pools are drawn. The other entries are written back as they are stored: the access rules compare them.
 * Without a squad, the team leaves; what it has paid is for the organizer to return.
 */
const changeEntry = (tournamentId: string, registrationId: string, squad?: Squad): Promise<void> =>
  transact(async tx => {
    // Reads the raw document instead of using `change`, whose decoded registrations could differ
    // from the stored ones when written back. The decoded form serves only for the status and the
    // fee.
    const data = (await tx.get(tournaments.at(tournamentId))).data();
    if (!data) throw new Error('Tournoi introuvable.');
    const { status, entry_fee_cents } = tournamentFromFirestore(tournamentId, data);
    const entries: Stored[] = Array.isArray(data.registrations) ? data.registrations : [];
    const entry = entries.find(({ id }) => id === registrationId);
    // After a withdrawal whose answer was lost, the entry is already gone, so the repeated call
    // ends quietly.
    if (!entry) return; // a retry after a lost response
    if (status !== 'open') throw new Error('Les poules sont tirées : adressez-vous à l’organisateur.');
    // Applies to withdrawals only; a paid team can still change its players. The fee is checked
    // too because entries to a free tournament are marked as paid, and those may leave.
    if (!squad && entry.paid && entry_fee_cents > 0)
      throw new Error('L’inscription est payée : adressez-vous à l’organisateur pour la retirer.');
    // Compares by identity, which works because `entry` was found in this same list.
    const others = entries.filter(other => other !== entry);
    // A changed entry keeps its id, payment state and time, takes the new players and moves to the
    // end of the list. A withdrawal also removes the club from `registered_club_ids`, so that it
    // can enter again.
    tx.update(tournaments.at(tournamentId), {
      registrations: squad ? [...others, { ...entry, ...squad }] : others,
      ...(!squad && { registered_club_ids: arrayRemove(entry.club_id) }),
      updated_at: serverTimestamp(),
    });
  });

const withdrawTeam = (tournamentId: string, registrationId: string): Promise<void> =>
  changeEntry(tournamentId, registrationId);

/** Once: a second draw would wipe the scores. */
function generatePoolsAndFixtures(tournamentId: string): Promise<void> {
  // Lives outside the decision, so it outlasts a rerun of the transaction. If the first run drew
  // the pools and a rerun finds them stored, nothing is written and the call succeeds. A new call
  // starts with false and is refused.
  let isDrawn = false;
  return change(tournamentId, ({ registrations, pools: drawn }) => {
    if (drawn.length > 0) {
      if (isDrawn) return undefined; // a retry after a lost response
      throw new Error('Les poules sont déjà tirées.');
    }
    if (registrations.length < 2) throw new Error('Au moins 2 équipes inscrites pour générer les poules.');
    isDrawn = true;
    const pools = chunkRegistrationsIntoPools(registrations);
    // The matches of all pools lie in one list; `pool_id` tells them apart.
    const fixtures = pools.flatMap(pool => buildRoundRobinFixtures(pool, registrations));
    // Nothing is played yet, so this stores tables of zeros in the order of registration.
    const standings = computeAllStandings(pools, registrations, fixtures);
    // Leaving `open` is what closes entries, squad changes and withdrawals.
    return { pools, fixtures, standings, status: 'in_progress' };
  });
}

/** Also corrects the score of a match that is played already. */
const submitFixtureScore = (
  tournamentId: string,
  fixtureId: string,
  home_score: number,
  away_score: number,
): Promise<void> =>
  change(tournamentId, ({ pools, registrations, ...before }) => {
    // Replaces the match in a copied list; both scores are set together with `played`, since the
    // tables count a match only when it has all three.
    const fixtures = before.fixtures.map(fixture =>
      fixture.id === fixtureId ? { ...fixture, home_score, away_score, played: true } : fixture,
    );
    // Tables are counted afresh from all matches, not added to. Correcting a 3–1 to 1–1 thus takes
    // the home team from three points to one, with nothing to undo.
    return { fixtures, standings: computeAllStandings(pools, registrations, fixtures) };
  });

/** The address of the page where the entry fee is paid. */
export const startTournamentEntryPayment = (tournamentId: string, registrationId: string): Promise<{ url: string }> =>
  callFunction<{ url: string }>('createTournamentCheckoutSession', { tournamentId, registrationId });

export const tournamentsService = {
  listUpcoming,
  // A tournament that isn't found is null here, not undefined.
  getById: async (id: string): Promise<Tournament | null> => (await tournaments.get(id)) ?? null,
  create,
  registerTeam,
  withdrawTeam,
  // Requires a squad, because `changeEntry` without one withdraws the team.
  changeSquad: (tournamentId: string, registrationId: string, squad: Squad): Promise<void> =>
    changeEntry(tournamentId, registrationId, squad),
  generatePoolsAndFixtures,
  submitFixtureScore,
};
