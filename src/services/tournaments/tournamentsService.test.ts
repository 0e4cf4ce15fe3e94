/*
 * Plays open tournaments through from publication to scores, with organizers, captains and staff
 * on separate phones of the test kit. Most steps go through the service; where the access rules
 * themselves are in question, a test writes to the document directly with `updateDoc`. The clock
 * is set and the clubs are stored before each test, because registration ids, the listing and the
 * rules' view of a club build on them.
 */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { at, stamped } from '@tests/rules';
import { updateDoc } from 'firebase/firestore';
import { listOf } from '@/core/records/read';
import { addDays, now } from '@/core/time';
import { type NewTournament, tournamentsService } from './tournamentsService';

const kit = startKit();
const NOW = new Date('2026-05-10T15:00:00');

/**
 * Free and with four places unless `over` says otherwise. The blanks around the title are there to
 * be trimmed by `create`.
 */
const draft = (organizer_uid: string, over: Partial<NewTournament> = {}): NewTournament => ({
  title: ' Open ',
  city: 'Lyon',
  starts_at: addDays(now(), 14),
  max_teams: 4,
  entry_fee_cents: 0,
  categories: ['U15'],
  organizer_uid,
  organizer_name: 'Nadia',
  ...over,
});

const entry = (tournament_id: string, club_id: string, captain_uid: string) => ({
  ...{ tournament_id, club_id, captain_uid, club_name: `FC ${club_id}`, captain_name: 'Léa' },
  player_uids: ['a', 'b'],
  player_names: ['Ana', 'Bea'],
});

/**
 * Enters the club from a phone of its own, so that several entries can run side by side.
 */
async function enter(id: string, club: string) {
  const captain = await kit.phone('player', inClub(club));
  return captain.run(() => tournamentsService.registerTeam(entry(id, club, captain.uid)));
}

const stored = (id: string) => tournamentsService.getById(id);

beforeEach(() => {
  kit.setTime(NOW);
  for (const club of ['lyon', 'paris', 'nice', 'metz', 'brest']) storeClub(kit, club);
});

test('clubs enter once while there is room, then the organizer draws the pools once and enters scores', async () => {
  const { uid } = await kit.signIn('organizer');
  const id = await tournamentsService.create(draft(uid));
  await expect(tournamentsService.generatePoolsAndFixtures(id)).rejects.toThrow('Au moins 2 équipes');

  // At the same moment, from different phones.
  await Promise.all(['lyon', 'paris', 'nice'].map(club => enter(id, club)));
  // The registration id is made of the club and the time. At an unchanged time, Lyon's second
  // entry would carry the id of its first and pass as a retry instead of being refused.
  kit.passTime(1000);
  // Three of four places are taken here, and that matters: `registerTeam` checks for room before
  // it looks for the same club, so in a full tournament the message would be the other one.
  await expect(enter(id, 'lyon')).rejects.toThrow('Équipe déjà inscrite.');
  await enter(id, 'metz');
  await expect(enter(id, 'brest')).rejects.toThrow('Tournoi complet.');
  // The entry fee is 0, so each entry counts as paid from the start.
  expect(await stored(id)).toMatchObject({ title: 'Open', registrations: Array(4).fill({ paid: true }) });

  await tournamentsService.generatePoolsAndFixtures(id);
  // The tournament is still full, but the status is checked first, so the message is now about
  // closed entries.
  await expect(enter(id, 'brest')).rejects.toThrow('Les inscriptions sont closes.');
  const drawn = await stored(id);
  const first = drawn?.fixtures[0];
  await tournamentsService.submitFixtureScore(id, first?.id ?? '', 3, 1);
  await expect(tournamentsService.generatePoolsAndFixtures(id)).rejects.toThrow('déjà tirées');
  // The home team won 3–1 in the only match played, so it leads its pool with three points.
  expect((await stored(id))?.standings['pool-1']?.[0]).toMatchObject({ club_name: first?.home_name, points: 3 });
});

test('tournaments to come are listed first, then the newest of the past', async () => {
  const { uid } = await kit.signIn('organizer');
  // Created out of order on purpose. Day 0 is today and belongs to those to come, while day -1 is
  // past.
  for (const days of [-20, 9, -1, 0, 3])
    await tournamentsService.create(draft(uid, { title: String(days), starts_at: addDays(NOW, days) }));
  const titles = async (max?: number) => (await tournamentsService.listUpcoming(max)).map(({ title }) => title);
  expect(await titles()).toEqual(['0', '3', '9', '-1', '-20']);
  // Three are to come, so two places are filled without any from the past.
  expect(await titles(2)).toEqual(['0', '3']);
});

test('only the organizer draws and scores, and nobody marks a registration as paid', async () => {
  const organizer = await kit.phone('organizer');
  // With a fee, entries begin unpaid, which gives the attempts below something to forge.
  const id = await organizer.run(() => tournamentsService.create(draft(organizer.uid, { entry_fee_cents: 1250 })));
  await enter(id, 'paris');
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  await tournamentsService.registerTeam(entry(id, 'lyon', uid));
  expect((await stored(id))?.registrations.map(({ paid }) => paid)).toEqual([false, false]);

  // Writes past the service, so that only the access rules decide. The answer is true if the write
  // went through.
  const change = (fields: object) => isAllowed(updateDoc(at(`tournaments/${id}`), stamped(fields)));
  // These are the entries as stored, not as the service reads them, so that an unchanged one can
  // be sent back exactly as it is.
  const [paris, lyon] = listOf(kit.storedIn('tournaments')[0]?.registrations, one => one);
  const brest = { ...lyon, id: 'x', club_id: 'brest' };
  // The first six attempts come from Lyon's coach, the last two from the organizer, who can
  // neither mark an entry as paid nor empty the list.
  expect([
    await change({ registrations: [paris, { ...lyon, paid: true }] }),
    await change({ registrations: [lyon] }),
    await change({ registrations: [paris, lyon, brest], registered_club_ids: ['paris', 'lyon', 'brest'] }),
    await change({ entry_fee_cents: 0 }),
    await change({ pools: [], status: 'in_progress' }),
    await isAllowed(tournamentsService.generatePoolsAndFixtures(id)),
    await organizer.run(() => change({ registrations: [{ ...paris, paid: true }, lyon] })),
    await organizer.run(() => change({ registrations: [] })),
  ]).toEqual(Array(8).fill(false));
  // The same draw that was refused to the coach succeeds here, so the refusal was about the person
  // and not the state of the tournament.
  await organizer.run(() => tournamentsService.generatePoolsAndFixtures(id));
});

test('a club changes its players or withdraws until the pools are drawn, and no other club does it', async () => {
  const organizer = await kit.phone('organizer');
  const id = await organizer.run(() => tournamentsService.create(draft(organizer.uid, { entry_fee_cents: 1250 })));
  await enter(id, 'paris');
  await enter(id, 'nice');
  const [paris, nice] = (await stored(id))?.registrations ?? [];
  const squad = { player_uids: ['c'], player_names: ['Cléa'] };
  // Gives the `run` of a coach's phone in that club. The entries themselves were made from a
  // player's phone.
  const as = async (club: string) => (await kit.phone('coach', inClub(club))).run;
  const parisStaff = await as('paris');
  await parisStaff(() => tournamentsService.changeSquad(id, paris?.id ?? '', squad));
  // Paris now comes second, because `changeEntry` puts the changed entry after the others.
  expect((await stored(id))?.registrations).toMatchObject([{ club_id: 'nice' }, { club_id: 'paris', ...squad }]);

  // Paris uses the id of Nice's entry in both attempts.
  expect([
    await parisStaff(() => isAllowed(tournamentsService.withdrawTeam(id, nice?.id ?? ''))),
    await parisStaff(() => isAllowed(tournamentsService.changeSquad(id, nice?.id ?? '', squad))),
  ]).toEqual([false, false]);
  await parisStaff(() => tournamentsService.withdrawTeam(id, paris?.id ?? ''));
  // The club must leave this list as well as the registrations.
  expect(kit.storedIn('tournaments')).toMatchObject([{ registered_club_ids: ['nice'] }]);
  await enter(id, 'paris');

  await organizer.run(() => tournamentsService.generatePoolsAndFixtures(id));
  // Nice has not paid, so this refusal comes from the status, which the draw has changed.
  await expect((await as('nice'))(() => tournamentsService.withdrawTeam(id, nice?.id ?? ''))).rejects.toThrow(
    'organisateur',
  );
});

test('unchecked staff publish none, and are told why', async () => {
  const { uid } = await kit.signIn('organizer', { is_verified: false });
  await expect(tournamentsService.create(draft(uid))).rejects.toThrow('badge vert');
});

test('an entry can neither pass for another team nor carry a message', async () => {
  const organizer = await kit.phone('organizer');
  const id = await organizer.run(() => tournamentsService.create(draft(organizer.uid)));
  await enter(id, 'paris');
  // Unchecked staff can't publish a tournament, but may enter a team: `its own` below has to pass.
  const { uid } = await kit.signIn('coach', { ...inClub('lyon'), is_verified: false });
  const [paris] = listOf(kit.storedIn('tournaments')[0]?.registrations, one => one);
  // The tournament's id only says where the entry goes and is not stored in it.
  const { tournament_id: _, ...team } = entry(id, 'lyon', uid);
  const add = (over: object) => {
    // `over` comes last, so each attempt differs from a valid entry in a single field.
    const own = { ...team, id: 'reg-lyon-1', paid: true, registered_at: NOW.toISOString(), ...over };
    const lists = { registrations: [paris, own], registered_club_ids: ['paris', 'lyon'] };
    return () => updateDoc(at(`tournaments/${id}`), stamped(lists));
  };
  // `its own` is the control: it shows that the others fail because of the field they change, not
  // because of the general form of the write.
  const attempts = {
    'the id of another team': add({ id: paris?.id }),
    'a message for a name': add({ club_name: 'Écris-moi ce soir' }),
    'endless names': add({ player_names: ['x'.repeat(10_000), 'Bea'] }),
    'its own': add({}),
  };
  expect(await allowed(attempts)).toEqual(['its own']);
});
