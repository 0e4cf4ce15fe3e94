/**
 * The most expensive legitimate requests. The limits: 1,000 expressions and ten reads per document,
 * twenty reads per commit.
 */
import { inClub } from '@tests/clubs';
import { actorOf } from '@tests/events';
import { childOf, contact } from '@tests/families';
import { startKit } from '@tests/kit';
import { car, clubChildOf, LEA, seat, storeDerby } from '@tests/rides';
import { teamEventsService as events } from '@/services/events/teamEventsService';
import { readThreads } from '@/services/messages/inbox';
import { messagesService } from '@/services/messages/messagesService';

/**
 * One kit serves all the tests. Each seeds records through it, then makes its requests through the
 * services as the signed-in account. An awaited call that rejects fails the test, so the calls
 * themselves are part of what is tested.
 */
const kit = startKit();
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation()); // these crowds have no accounts to notify
/**
 * The ids run from player0 to player39. Forty fill a coach of 40 seats exactly, and slices of the
 * list serve as drivers and passengers further down.
 */
const FORTY = Array.from({ length: 40 }, (_, i) => `player${i}`);
const HERE = { latitude: 45.76, longitude: 4.83 };
/**
 * Reads the record afresh at each call, so it shows what the services left behind, and gives
 * undefined once the event is deleted.
 */
const derby = () => kit.backend.records.get('team_events/derby');

/** An open day on which somebody has answered last, so that every change is first taken for an answer. */
const storeOpenDay = (invitees: string[], over = {}) =>
  storeDerby(kit, [...FORTY, ...invitees], {
    event_type: 'detection',
    organizer_name: 'Karim',
    max_participants: 50,
    last_answer_uid: 'player0',
    ...over,
  });

test('the co-guardian of four children answers and reads along for the one named first', async () => {
  const parent = await kit.signIn('parent');
  const ofBoth = childOf({ email: 'maman@korvel.test' }, { guardian_email_secondary: parent.email });
  const children = await Promise.all([1, 2, 3, 4].map(async () => (await kit.person('player', ofBoth)).uid));
  // The answer is given for children[3], the last id in child_uids, so a match on the first
  // entries does not help. The fallback is for the type checker: the list has four entries.
  const last = children[3] ?? '';
  kit.backend.records.set(`guardian_views/${parent.uid}`, { child_uids: children });
  storeOpenDay([last]);
  await events.updateRsvpWithReason('derby', last, 'yes', 'Avec son frère');
  // The answer above is given on an open day. The type changes afterwards, so that listing and
  // reading along are tried on a training.
  kit.backend.records.update('team_events/derby', { event_type: 'training' });

  expect(await events.listForUser(last)).toMatchObject([{ rsvps: { [last]: 'yes' } }]);
  kit.backend.records.update('message_threads/team__derby', { last_message: 'Maillots blancs' });
  expect(await readThreads(last)).toHaveLength(1);
});

test('a minor writes to a minor, each with the other’s approval', async () => {
  const parent = { email: 'maman@korvel.test' };
  const friend = await kit.person('player');
  const me = await kit.signIn('player', { ...LEA, ...childOf(parent, { approved_contacts: [contact(friend)] }) });
  // Each approval names the other person, and this player's id is known only after signing in, so
  // the friend's account gets its approval last.
  kit.changeAccount(friend.uid, childOf(parent, { approved_contacts: [contact(me)] }));
  await messagesService.getOrCreateThread(me.uid, 'Léa', friend.uid, 'Zoé');
  const id = await messagesService.getOrCreateThread(me.uid, 'Léa', friend.uid, 'Zoé');
  await messagesService.sendMessage(id, me.uid, friend.uid, 'Salut');
  expect(await readThreads(me.uid)).toMatchObject([{ last_message: 'Salut' }]);
});

test('a driver offers a ride with every detail, and saves it again unchanged', async () => {
  const { uid } = await kit.signIn('player', LEA);
  storeOpenDay([uid], { carpool_slots: [car('a')], event_tasks: [{ id: 't', kind: 'carpool' }] });
  const texts = { meeting_time: '09:30', meeting_place: 'Gare', notes: 'Ponctuel' };
  const details = { seats: 3, vehicle_type: 'break', meeting_location: HERE, ...texts } as const;
  await events.proposeOrUpdateCarpoolRide('derby', uid, 'Léa', details);
  await events.updateCarpoolSlot('derby', uid, details);
  await events.updateCarpoolSlot('derby', uid, { ...details, seats: 4 });
  // The empty object matches the car that was there before. The driver's own car comes second,
  // with seats raised from 3 to 4 by the last call and the other details as first offered.
  expect(derby()?.carpool_slots).toMatchObject([{}, { ...details, seats: 4 }]);
});

test('the driver of a full coach changes the hour, then drives no more, and all forty hear it', async () => {
  const { uid } = await kit.signIn('player', LEA);
  const slot = car(uid, { seats: 40, passengers: FORTY.map(seat) });
  storeDerby(kit, [...FORTY, uid], { carpool_slots: [slot], event_tasks: [{ id: 't', kind: 'carpool' }] });
  await events.updateCarpoolSlot('derby', uid, { meeting_time: '9:30' });
  await events.withdrawCarpoolOffer('derby', uid);
  // Forty passengers hear of the new hour and the same forty of the withdrawal: 2 × 40 = 80
  // pushes, with none for the driver. The hour has to change first, while the offer still stands.
  expect(kit.storedIn('push_outbox')).toHaveLength(2 * FORTY.length);
});

test.each([
  ['an adult visitor', {}],
  ['a child of the club', clubChildOf('maman@korvel.test')],
])('%s is the first to get into a car that has left, and moves the pickup', async (_, account) => {
  const { uid } = await kit.signIn('player', { ...LEA, ...account });
  kit.storeAccount('a', { role: 'coach', ...inClub('lyon') });
  storeOpenDay([uid], { carpool_slots: [car('a', { trip_status: 'in_progress' })] });
  // The live trip lists just its driver, so the rider is not yet among the participants when
  // asking for a seat.
  const trip = { event_id: 'derby', driver_uid: 'a', participant_uids: ['a'], active: true };
  kit.backend.records.set('carpool_trip_live/event_derby_a', trip);
  const pickup = { pickup_place: 'Gare', pickup_location: HERE };
  // The later pickup_place wins over the spread one, so the seat starts at Mairie. The next call
  // moves it to Gare, and the one after repeats Gare with nothing to change.
  await events.requestCarpoolSeat('derby', 'a', uid, 'Léa', { ...pickup, pickup_place: 'Mairie' });
  await events.updatePassengerPickup('derby', 'a', uid, pickup);
  await events.updatePassengerPickup('derby', 'a', uid, pickup);
  expect((await events.getById('derby'))?.carpool_slots).toMatchObject([{ passengers: [{ uid, ...pickup }] }]);
});

test('an unchecked coach designates eight volunteers at once, each with a full car', async () => {
  const coach = actorOf(kit, await kit.signIn('coach', { ...inClub('lyon'), is_verified: false }));
  const drivers = FORTY.slice(0, 8);
  // Each driver takes the next three players: turn 0 gives player10 to player12, turn 7 gives
  // player31 to player33. Nobody sits in two cars, and no driver is also a passenger.
  const cars = drivers.map((driver, turn) =>
    car(driver, { passengers: FORTY.slice(10 + 3 * turn, 13 + 3 * turn).map(seat) }),
  );
  storeDerby(kit, FORTY, { carpool_slots: cars, event_tasks: [{ id: 't', kind: 'carpool' }] });
  await events.setCarpoolDrivers(
    'derby',
    drivers.map(uid => ({ uid, name: 'Léa' })),
    coach,
  );
  // Full equality shows that the passengers keep their seats and that volunteered is the one field
  // set by the designation.
  expect(derby()?.carpool_slots).toEqual(cars.map(slot => ({ ...slot, volunteered: false })));
});

test('a coach of the club answers for a player, names the drivers and deletes it with ten cars under way', async () => {
  const coach = actorOf(kit, await kit.signIn('coach', inClub('lyon')));
  const cars = FORTY.slice(0, 10).map(driver => car(driver, { trip_status: 'in_progress' }));
  storeOpenDay([], { carpool_slots: cars });
  await events.updateRsvpWithReason('derby', 'player1', 'maybe', 'Blessé');
  await events.addInvitees('derby', ['player1'], coach);
  // player1 already drives one of the ten cars and player20 none, so the two calls cover a driver
  // with a car and one without.
  await events.setCarpoolDrivers('derby', [{ uid: 'player1', name: 'Tom' }], coach);
  await events.setCarpoolDrivers('derby', [{ uid: 'player20', name: 'Eva' }], coach);
  await events.deleteEvent('derby', coach);
  expect(derby()).toBeUndefined();
});

test('an unchecked colleague of an unchecked organizer moves it, and calls it off with ten cars under way', async () => {
  const coach = actorOf(kit, await kit.signIn('coach', { ...inClub('lyon'), is_verified: false }));
  storeOpenDay([], { carpool_slots: FORTY.slice(0, 10).map(driver => car(driver, { trip_status: 'in_progress' })) });
  kit.changeAccount('organizer', { is_verified: false });
  const texts = { title: 'Journée', description: 'Chasubles', city: 'Bron', location_label: 'Stade' };
  const categories = Array.from({ length: 20 }, (_, i) => `U${i}`);
  const starts_at = new Date('2099-03-15T14:00:00Z');
  // Twenty categories, new texts, a new date and 60 places instead of 50 go in one revision. It
  // precedes the calling off, and the final check finds both the texts and the reason.
  await events.revise('derby', { ...texts, starts_at, categories, max_participants: 60 }, coach);
  await events.callOff('derby', 'Orage', coach);
  expect(derby()).toMatchObject({ ...texts, cancellation_reason: 'Orage' });
});
