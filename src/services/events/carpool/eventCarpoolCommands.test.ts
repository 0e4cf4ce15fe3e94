/*
 * Runs the carpool commands of drivers, passengers and staff, and the sharing of a car's live
 * position, against the kit's backend. A test stores the event or offer it needs, acts as the
 * signed-in player or through the `run` of another phone, and then reads the records back.
 * Commands that may cross in practice are started together, to show that neither change is lost
 * and no car is overfilled. Where a car must be on the road, `depart` has to run first, because it
 * sets the trip id and the phones which those tests use.
 */
import { inClub } from '@tests/clubs';
import { type Person, startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { car, LEA, seat, storeDerby } from '@tests/rides';
import { until } from '@tests/until';
import { transact } from '@/core/backend/writes';
import type { CarpoolLiveTrip } from '@/core/records/carpoolLiveTrip';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import type { PlainRecord } from '../../../../backend/server/documents/records.ts';
import { carpoolLiveTripService as live } from '../../carpool/carpoolLiveTripService';
import { closeLiveTripsOf } from '../../carpool/liveTripWrites';
import { teamEvents } from '../eventRecords';
import { eventCarpoolCommands as rides } from './eventCarpoolCommands';

const kit = startKit();
/**
 * The raw record, for checking to the letter what was written; `derby` gives the same event as the
 * app parses it.
 */
const stored = () => kit.backend.records.get('team_events/derby') ?? {};
const derby = () => teamEventFromFirestore('derby', stored());
const aboard = () => derby().carpool_slots?.map(slot => slot.passengers?.map(({ uid }) => uid));
const HERE = { latitude: 45.7, longitude: 4.8 };

/**
 * The coach gets a phone of their own, so the player stays signed in on the main one. Staff
 * commands therefore go through the returned `run`, and the actor must carry the uid of that
 * phone's account.
 */
async function staff() {
  const coach = await kit.phone('coach', inClub('lyon'));
  return { ...coach, actor: { user: { ...userOf('coach', inClub('lyon')), uid: coach.uid } } };
}

let me: Person;
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(); // the client reports each refusal and lost race
  me = await kit.signIn('player', LEA);
});

test('a driver offers a ride, changes it, and takes it back with its passengers', async () => {
  const snacks = { id: 't', kind: 'snacks', label: 'Goûter', assignee_uids: [] };
  storeDerby(kit, [me.uid], { event_tasks: [snacks] });
  await rides.proposeOrUpdateCarpoolRide('derby', me.uid, 'Léa', { seats: 3, notes: 'Coffre plein' });
  const carpoolTask = { id: expect.stringMatching(/^task_\d+_[0-9a-z]{5}$/), kind: 'carpool', label: 'Covoiturage' };
  expect(stored().event_tasks).toEqual([snacks, { ...carpoolTask, assignee_uids: [me.uid], done: false }]);

  // A field that is present but undefined clears what was stored, so the notes go. The passengers
  // of a form may be out of date and are not taken over: `stale` never gets a seat.
  const fromForm = { notes: undefined, meeting_location: HERE, passengers: [seat('stale')] };
  await rides.proposeOrUpdateCarpoolRide('derby', me.uid, 'Léa', fromForm);
  await rides.updateCarpoolSlot('derby', me.uid, { seats: 3 });
  expect(stored().carpool_slots).toEqual([car(me.uid, { seats: 3, meeting_location: HERE })]);

  // The carpool task outlives its last driver: after the withdrawal it has the same id and no
  // assignees, and the snacks task beside it is unchanged.
  const taskId = derby().event_tasks?.[1]?.id;
  kit.backend.records.update('team_events/derby', { carpool_slots: [car(me.uid, { passengers: [seat('a')] })] });
  await rides.withdrawCarpoolOffer('derby', me.uid);
  expect(stored()).toMatchObject({ carpool_slots: [], event_tasks: [snacks, { id: taskId, assignee_uids: [] }] });
});

test('a passenger books once, moves the pickup and cancels; what others stored stays to the letter', async () => {
  // A null, an unknown field and, below, a plate and a phone number must all survive somebody
  // else's change. Writing the parsed slots back would alter entries that this player may not
  // touch.
  const odd = { driver_uid: 'b', notes: null, colour: 'rouge' };
  const fellow = { ...seat('fellow'), phone: '06' };
  const slots = (...more: PlainRecord[]) => [car('a', { plate: 'AB', passengers: [fellow, ...more] }), odd];
  storeDerby(kit, [me.uid], { carpool_slots: slots() });

  const book = () => rides.requestCarpoolSeat('derby', 'a', me.uid, 'Léa', { pickup_place: ' Gare ' });
  // Both calls must succeed, as `Promise.all` would reject otherwise. Whichever comes second finds
  // the player already aboard and adds no second seat.
  await Promise.all([book(), book()]);
  expect(stored().carpool_slots).toEqual(slots({ uid: me.uid, name: 'Léa', pickup_place: 'Gare' }));
  // A blank place removes the stored one instead of saving an empty text, so only the location is
  // left on the booking.
  await rides.updatePassengerPickup('derby', 'a', me.uid, { pickup_place: ' ', pickup_location: HERE });
  expect(stored().carpool_slots).toEqual(slots({ uid: me.uid, name: 'Léa', pickup_location: HERE }));
  await rides.cancelCarpoolSeat('derby', 'a', me.uid);
  expect(stored().carpool_slots).toEqual(slots());
});

/**
 * With an empty driver, the booking is for the player's own car. These helpers take the uid as an
 * argument because the table below is built before `beforeEach` has signed anybody in.
 */
const book = (driver: string) => (uid: string) => rides.requestCarpoolSeat('derby', driver || uid, uid, 'Léa');
const own = (over?: PlainRecord) => (uid: string) => [car(uid, over)];
const others = (over?: PlainRecord) => () => [car('a', over)];
// Each row holds part of the expected message, the cars stored beforehand and the command.
// `volunteered: false` marks a driver chosen by the staff, who can neither volunteer again nor
// withdraw. A pending passenger takes up a seat as well: with `seats: 1` and b waiting, the car is
// full. A car without a number of seats can't be booked at all, and is refused with a message of
// its own.
test.each<[string, (uid: string) => PlainRecord[], (uid: string) => Promise<unknown>]>([
  ['Événement introuvable', own(), uid => rides.withdrawCarpoolOffer('gone', uid)],
  [
    'Vous proposez déjà un trajet',
    own({ volunteered: false }),
    uid => rides.volunteerAsCarpoolDriver('derby', uid, ''),
  ],
  ['Aucun trajet à retirer.', others(), uid => rides.withdrawCarpoolOffer('derby', uid)],
  ['assigné par le staff', own({ volunteered: false }), uid => rides.withdrawCarpoolOffer('derby', uid)],
  ['votre propre véhicule', own(), book('')],
  ['sur un autre trajet', uid => [car('a', { passengers: [seat(uid)] })], book('nobody')],
  ['Trajet introuvable.', others(), book('nobody')],
  ['pas encore indiqué le nombre de places', others({ seats: undefined }), book('a')],
  ['Plus de place disponible', others({ seats: 1, passengers: [{ uid: 'b', status: 'pending' }] }), book('a')],
  ['Réservation introuvable.', others(), uid => rides.updatePassengerPickup('derby', 'a', uid, {})],
  ['Vous n’avez pas réservé', others(), uid => rides.cancelCarpoolSeat('derby', 'a', uid)],
  ['pas désigné chauffeur', others(), uid => rides.updateCarpoolSlot('derby', uid, {})],
  ['Vous n’êtes pas chauffeur', others(), uid => rides.startCarpoolTrip('derby', uid)],
  ['ne peut plus être démarré', own({ trip_status: 'completed' }), uid => rides.startCarpoolTrip('derby', uid)],
  ['n’est pas en cours', own(), uid => rides.endCarpoolTrip('derby', uid)],
  ['Message vide.', own(), uid => rides.addCarpoolMessage('derby', uid, 'Léa', '  ')],
  ['Action réservée', own(), uid => rides.setCarpoolDrivers('derby', [], { user: { ...userOf('player'), uid } })],
])('"%s" changes nothing', async (refusal, slotsOf, command) => {
  // The player is invited, so that a row meets its own refusal and not the one for people outside
  // the event.
  storeDerby(kit, [me.uid], { carpool_slots: slotsOf(me.uid) });
  const before = stored();
  await expect(command(me.uid)).rejects.toThrow(refusal);
  expect(stored()).toEqual(before);
});

test.each(['friendly', 'detection'])('somebody who is not invited to a %s hears why', async event_type => {
  storeDerby(kit, [], { event_type, carpool_slots: [car('a')] });
  await expect(book('a')(me.uid)).rejects.toThrow('Réservé aux personnes convoquées à cet événement.');
});

test('of four who ask at once for two seats, two get one and two hear that the car is full', async () => {
  const phones = await Promise.all([1, 2, 3, 4].map(() => kit.phone('player', LEA)));
  const uids = phones.map(({ uid }) => uid);
  // The car has its default of two seats. Each booking decides on the slots read in its own
  // transaction, so one that loses a race must look again and may then find the car full.
  storeDerby(kit, uids, { carpool_slots: [car('a')] });
  const answers = await Promise.all(
    phones.map(({ uid, run }) =>
      run(() => book('a')(uid)).then(
        () => uid,
        ({ message }) => message,
      ),
    ),
  );
  // Who wins is left open: the two uids found in the car plus two refusals must equal the four
  // answers. A third passenger would make five entries and fail, as would a caller who was told of
  // success without having a seat.
  expect(answers.sort()).toEqual(
    [...(aboard()?.[0] ?? []), ...Array(2).fill('Plus de place disponible sur ce trajet.')].sort(),
  );
}, 30_000);

test('messages that cross are all kept', async () => {
  const other = await kit.phone('player', { display_name: 'Tom' });
  storeDerby(kit, [me.uid, other.uid]);
  await Promise.all([
    rides.addCarpoolMessage('derby', me.uid, 'Léa', ' On part à 13 h '),
    other.run(() => rides.addCarpoolMessage('derby', other.uid, 'Tom', 'J’arrive')),
  ]);
  // Either message may be stored first, hence the sorting. The spaces around the first one are
  // trimmed.
  const bodies = derby().carpool_messages?.map(({ body }) => body);
  expect(bodies?.sort()).toEqual(['J’arrive', 'On part à 13 h']);
}, 30_000);

test('designated drivers come first and keep what they had; those left out go, volunteers stay', async () => {
  const { run, actor } = await staff();
  const kept = car('kept', { passengers: [seat('p')], notes: 'Gare' });
  storeDerby(kit, [], { carpool_slots: [car('stays'), car('dropped', { volunteered: false }), kept] });
  // `new` is named twice and must get one car only. `kept` had volunteered and now counts as
  // designated, but its passenger and notes remain.
  const drivers = ['new', 'kept', 'new'].map(uid => ({ uid, name: uid }));
  await run(() => rides.setCarpoolDrivers('derby', drivers, actor));
  expect(stored().carpool_slots).toEqual([
    { driver_uid: 'new', driver_name: 'new', volunteered: false },
    { ...kept, driver_name: 'kept', volunteered: false },
    car('stays'),
  ]);
  // There are three cars before and three after, so comparing the counts alone would miss that the
  // drivers differ. A designation updates the task's assignees regardless of the count.
  expect(derby().event_tasks?.[0]?.assignee_uids).toEqual(['new', 'kept', 'stays']);

  // Once the match report is final, the staff can't change the drivers any more.
  kit.backend.records.update('team_events/derby', { match_report_finalized_at: new Date() });
  await expect(run(() => rides.setCarpoolDrivers('derby', [], actor))).rejects.toThrow('verrouillé');
});

describe('under way', () => {
  let tripId: string;
  let rider: Awaited<ReturnType<typeof kit.phone>>;
  let latecomer: typeof rider;
  const storedTrip = () => kit.backend.records.get(`carpool_trip_live/${tripId}`);

  // Puts the player on the road with `rider` aboard and `latecomer` invited but without a seat. A
  // position is refused before the start, because it is the start that opens the live trip. Pass
  // false for a driver designated by the staff.
  async function depart(volunteered = true) {
    [rider, latecomer] = [await kit.phone('player', LEA), await kit.phone('player', LEA)];
    tripId = `event_derby_${me.uid}`;
    const carpool_slots = [car(me.uid, { volunteered, passengers: [seat(rider.uid)] })];
    storeDerby(kit, [me.uid, rider.uid, latecomer.uid], { carpool_slots });
    await expect(live.publishLocation(tripId, me.uid, HERE)).rejects.toThrow('Partage de position non démarré.');
    await rides.startCarpoolTrip('derby', me.uid);
    await live.publishLocation(tripId, me.uid, { ...HERE, heading: 90 });
  }

  test('a passenger follows the car until it has arrived, and no later fix is stored', async () => {
    await depart();
    let seen: CarpoolLiveTrip | undefined;
    const stop = rider.run(() => live.subscribe(tripId, trip => (seen = trip)));
    const participant_uids = [me.uid, rider.uid];
    await until(() => expect(seen).toMatchObject({ active: true, location: HERE, heading: 90, participant_uids }));
    await expect(rider.run(() => live.publishLocation(tripId, rider.uid, HERE))).rejects.toThrow('Seul le conducteur');
    await expect(rider.run(() => live.stopSharing(tripId, rider.uid))).rejects.toThrow('Seul le conducteur');

    // The last position may arrive before or after the end of the trip, so its refusal is caught
    // and ignored. In both orders the stored location must end up null, which the subscriber sees
    // as undefined.
    await Promise.all([
      rides.endCarpoolTrip('derby', me.uid),
      live.publishLocation(tripId, me.uid, HERE).catch(String),
    ]);
    await until(() => expect(seen).toMatchObject({ active: false, location: undefined, ended_at: expect.any(Date) }));
    stop();
    await expect(live.publishLocation(tripId, me.uid, HERE)).rejects.toThrow('Le trajet n’est plus actif.');
    expect([derby().carpool_slots?.[0]?.trip_status, storedTrip()?.location]).toEqual(['completed', null]);
  });

  // The trip began with the rider as a participant and without the latecomer. Access has to follow
  // the later booking and cancellation, not the list made at the start.
  test('the position is seen by whoever holds a seat now', async () => {
    await depart();
    await latecomer.run(() => book(me.uid)(latecomer.uid));
    await rider.run(() => rides.cancelCarpoolSeat('derby', me.uid, rider.uid));
    expect(await latecomer.run(() => live.get(tripId))).toMatchObject({ location: HERE });
    await expect(rider.run(() => live.get(tripId))).rejects.toThrow('Accès refusé');
  });

  // Three ways for a car to vanish without its trip being ended. In the last, `tx.delete` returns
  // the transaction, so the event and the live position go in one commit; `derby()` can still read
  // the event, as nothing is deleted until then.
  test.each<[string, (coach: Awaited<ReturnType<typeof staff>>) => Promise<unknown>]>([
    ['the driver withdraws', () => rides.withdrawCarpoolOffer('derby', me.uid)],
    ['the staff drop the driver', ({ run, actor }) => run(() => rides.setCarpoolDrivers('derby', [], actor))],
    [
      'the event is deleted',
      ({ run }) => run(() => transact(async tx => closeLiveTripsOf(tx.delete(teamEvents.at('derby')), derby()))),
    ],
  ])('the position goes when %s', async (what, end) => {
    // An empty list from the staff removes designated drivers only, while a driver may withdraw
    // only as a volunteer, so the rows need different kinds of driver.
    await depart(what !== 'the staff drop the driver');
    await end(await staff());
    expect(storedTrip()).toMatchObject({ active: false, location: null, heading: null });
  });

  test('a start whose position cannot be shared leaves the car where it is', async () => {
    storeDerby(kit, [me.uid], { carpool_slots: [car(me.uid)] });
    // The car must not be marked as under way when its live trip can't be written: both changes
    // succeed or neither does.
    kit.failWrite('carpool_trip_live');
    await expect(rides.startCarpoolTrip('derby', me.uid)).rejects.toThrow('Accès refusé');
    expect(stored().carpool_slots).toEqual([car(me.uid)]);
  });

  test('the driver of a standalone offer shares a position too', async () => {
    tripId = 'standalone_offer';
    kit.backend.records.set('carpool_offers/offer', { driver_uid: me.uid, passenger_uids: ['a'] });
    // Stopping before any start does no harm and doesn't prevent the start that follows.
    await live.stopSharing(tripId, me.uid);
    // The driver is listed last here but stored first, and only once.
    const participantUids = ['a', me.uid];
    await live.startSharing({ tripId, kind: 'standalone', driverUid: me.uid, participantUids, offerId: 'offer' });
    await live.publishLocation(tripId, me.uid, HERE);
    expect(storedTrip()).toMatchObject({ participant_uids: [me.uid, 'a'], location: HERE, event_id: null });
    await live.stopSharing(tripId, me.uid);
    expect(storedTrip()).toMatchObject({ active: false, location: null });
  });
});
