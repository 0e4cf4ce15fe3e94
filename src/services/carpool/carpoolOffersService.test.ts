/*
 * Checks the rides without an event on two levels: through the service's commands, and through
 * direct Firestore reads and writes that go round those commands, to show that the access rules
 * hold by themselves. A test usually has a driver offer a ride, signs in somebody else to act on
 * it, then signs in the driver again, because what is permitted depends on who is signed in at
 * that moment. The passenger list is on the ride, while each pickup address is a record of its own
 * with narrower readers, and several tests follow when that address must disappear. Time is moved
 * with the kit's clock where a rule depends on the departure.
 */
import { inClub } from '@tests/clubs';
import { childOf, contact } from '@tests/families';
import { startKit } from '@tests/kit';
import { allowed, isAllowed, REFUSED } from '@tests/refusals';
import { clubChildOf, LEA } from '@tests/rides';
import { at, list, stamped } from '@tests/rules';
import { deleteDoc, getDoc, getDocFromServer, updateDoc, where, writeBatch } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { listOf, textList } from '@/core/records/read';
import { DAY_MS, HOUR_MS, now } from '@/core/time';
import { parentalGuardianService } from '../guardians/parentalGuardianService';
import { carpoolLiveTripService } from './carpoolLiveTripService';
import { carpoolOffersService as rides, type StandaloneRideDraft } from './carpoolOffersService';
import { pickups } from './ridePickups';

const kit = startKit();
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation()); // the client reports every refused write

/**
 * A single seat, so one accepted passenger fills the ride; tests that need room pass more seats.
 */
const draft = (over: Partial<StandaloneRideDraft> = {}): StandaloneRideDraft => ({
  title: 'Stage à Bron',
  departs_at: new Date(now().getTime() + DAY_MS),
  seats: 1,
  meeting_place: 'Gare',
  ...over,
});

const TOM = { display_name: 'Tom' };
const HOME = { pickup_place: '3 rue des Lilas' };

/**
 * Signs in a new driver and leaves them signed in, so a test that goes on as somebody else has to
 * sign that person in first. A clubId goes both on the driver's account and on the ride.
 */
async function offered(over?: Partial<StandaloneRideDraft>, clubId?: string) {
  const driver = await kit.signIn('player', { display_name: 'Karim', ...(clubId && inClub(clubId)) });
  const id = await rides.create(driver.uid, 'Karim', { ...draft(over), club_id: clubId });
  return { driver, id };
}

test('one seat is given once, and a freed one opens the ride again', async () => {
  const { driver, id } = await offered();
  const people = [await kit.person('player', LEA), await kit.person('player', LEA)];
  for (const person of people) {
    await kit.signIn(person);
    await rides.requestSeat(id, person.uid, 'Léa', HOME);
    // Asking again while the request stands changes nothing.
    await rides.requestSeat(id, person.uid, 'Léa', HOME);
  }
  const [first, second] = people.map(({ uid }) => uid);
  await kit.signIn(driver);
  // Both wait for the same seat: a request doesn't take the seat, an acceptance does.
  expect(await pickups.listOfRide(id, driver.uid)).toHaveLength(2);
  await rides.respondToSeat(id, driver.uid, first ?? '', true);
  // One seat and one confirmed passenger leave none free, so the second acceptance throws and that
  // request stays pending.
  await expect(rides.respondToSeat(id, driver.uid, second ?? '', true)).rejects.toThrow('Plus de place disponible');
  expect(await rides.getById(id)).toMatchObject({ status: 'closed', passengers: [{ status: 'confirmed' }, {}] });

  await kit.signIn(people[0] ?? 'player');
  await rides.cancelSeat(id, first ?? '');
  // With nobody confirmed, 0 of 1 seats are taken and the ride is open again. The other request
  // has outlived the full ride and can now be accepted.
  expect(await rides.getById(id)).toMatchObject({ status: 'open', passengers: [{ uid: second, status: 'pending' }] });
});

test('a trip is followed until its seat is given up, and ends with its ride', async () => {
  const { driver, id } = await offered({ seats: 2 });
  const rider = await kit.signIn('player', LEA);
  await rides.requestSeat(id, rider.uid, 'Léa', HOME);
  await kit.signIn(driver);
  await rides.respondToSeat(id, driver.uid, rider.uid, true);
  await rides.startTrip(id, driver.uid);
  // The live trip has an id of its own, made of a prefix and the ride's id, and exists since
  // startTrip.
  await carpoolLiveTripService.publishLocation(`standalone_${id}`, driver.uid, { latitude: 45.5, longitude: 4.5 });
  const live = at(`carpool_trip_live/standalone_${id}`);

  await kit.signIn(rider);
  expect((await getDoc(live)).data()).toMatchObject({ active: true, participant_uids: [driver.uid, rider.uid] });
  // Giving up the seat during the trip also takes the rider off the live trip's participants, so
  // the same read that worked a moment ago is refused.
  await rides.cancelSeat(id, rider.uid);
  await expect(getDoc(live)).rejects.toMatchObject(REFUSED);

  await kit.signIn(driver);
  await rides.delete(id, driver.uid);
  // Deleting the ride ends the live trip and clears the position, but the record itself stays and
  // its driver can still read it.
  expect((await getDoc(live)).data()).toMatchObject({ active: false, location: null });
  expect(await rides.getById(id)).toBeUndefined();
});

// Each row spoils one field of a sound draft and names a fragment of the message that must come
// back. The blanks show that a text of spaces counts as empty.
test.each<[string, Partial<StandaloneRideDraft>, string]>([
  ['a past departure', { departs_at: new Date(2020, 1, 1) }, 'à venir'],
  ['no title', { title: ' ' }, 'titre'],
  ['no seat', { seats: 0 }, 'une place'],
  ['nowhere to meet', { meeting_place: ' ' }, 'rendez-vous'],
])('a ride with %s is refused', async (_, over, reason) => {
  await expect(offered(over)).rejects.toThrow(reason);
});

test('an emptied field is emptied, and more seats open a full ride', async () => {
  const { driver, id } = await offered({ notes: 'Siège enfant' });
  const rider = await kit.signIn('player', LEA);
  await rides.requestSeat(id, rider.uid, 'Léa', HOME);
  await kit.signIn(driver);
  await rides.respondToSeat(id, driver.uid, rider.uid, true);
  // The draft has no notes, so the stored ones are emptied. One confirmed passenger filled the
  // single seat; with 3 seats the same passenger leaves room, and the ride opens.
  await rides.update(id, driver.uid, draft({ seats: 3 }));
  expect(await rides.getById(id)).toMatchObject({ notes: undefined, seats: 3, status: 'open' });
});

test('a child rides with somebody of the own club, and the guardian hears of it', async () => {
  const guardian = await kit.person('parent');
  const child = await kit.person('player', { ...TOM, ...clubChildOf(guardian.email) });
  const { id: strangers } = await offered();
  const { driver, id } = await offered({}, 'lyon');
  await kit.signIn(child);
  await expect(rides.requestSeat(strangers, child.uid, 'Tom', HOME)).rejects.toThrow('ni de votre club');
  const seat = { uid: child.uid, name: 'Tom', status: 'pending' };
  // The same request written straight to the ride, without the service's check: the rules have to
  // refuse it as well.
  const forced = stamped({ passengers: [seat], passenger_uids: [child.uid] });
  expect(await isAllowed(updateDoc(at(`carpool_offers/${strangers}`), forced))).toBe(false);
  // The ride outside the club is open too, but it isn't shown to a child.
  expect((await rides.listForUser(child.uid, 'lyon')).map(ride => ride.id)).toEqual([id]);
  await rides.requestSeat(id, child.uid, 'Tom', HOME);
  await expect(rides.create(child.uid, 'Tom', draft())).rejects.toThrow('Un mineur');

  const pickup = at(`carpool_pickups/${id}_${child.uid}`);
  // The stranger is in the same club as the child, which isn't enough to read where the child is
  // picked up.
  const readers = { stranger: await kit.person('player', inClub('lyon')), driver, guardian };
  const seenBy = new Map<string, boolean>();
  for (const [who, person] of Object.entries(readers)) {
    await kit.signIn(person);
    seenBy.set(who, await isAllowed(getDoc(pickup)));
  }
  expect(Object.fromEntries(seenBy)).toEqual({ stranger: false, driver: true, guardian: true });
  expect(await parentalGuardianService.listGuardianNotifications(guardian.email)).toMatchObject([
    { type: 'carpool_request', event_title: 'Stage à Bron', child_uid: child.uid },
  ]);
});

test('a withdrawn approval lets no child into the car, even where its copy has stayed', async () => {
  const { driver, id } = await offered();
  const guardian = await kit.person('parent');
  // Each call makes a new child whose contact list does or doesn't approve the driver. The copy
  // under approvals is stored in both cases, so the contact list makes the difference. The driver
  // has no club, which leaves approval as the one way in.
  const isTaken = async (approved: boolean) => {
    const { uid } = await kit.signIn('player', {
      ...TOM,
      ...childOf(guardian, { approved_contacts: [contact(driver, approved)] }),
    });
    kit.backend.records.set(`user_cards/${uid}/approvals/${driver.uid}`, { position: 0 });
    const { passengers = [], passenger_uids = [] } = kit.backend.records.get(`carpool_offers/${id}`) ?? {};
    // Appends to what is stored instead of replacing it: on the second call the first child is
    // already in the ride, and the write must not remove them.
    const asked = {
      passengers: [...listOf(passengers, one => one), { uid, name: 'Tom', status: 'pending' }],
      passenger_uids: [...textList(passenger_uids), uid],
    };
    return isAllowed(updateDoc(at(`carpool_offers/${id}`), stamped(asked)));
  };
  expect([await isTaken(true), await isTaken(false)]).toEqual([true, false]);
});

test('a stranger can neither close a ride nor change who is in it', async () => {
  const { driver, id } = await offered();
  const rider = await kit.signIn('player', LEA);
  await rides.requestSeat(id, rider.uid, 'Léa', HOME);
  const pickup = at(`carpool_pickups/${id}_${rider.uid}`);
  await kit.signIn('player');
  // Returns a function, so that nothing is written until the attempt is run.
  const change = (fields: object) => () => updateDoc(at(`carpool_offers/${id}`), stamped(fields));
  const attempts = {
    close: change({ status: 'closed' }),
    empty: change({ passengers: [], passenger_uids: [] }),
    rename: change({ title: 'Annulé' }),
    delete: () => deleteDoc(at(`carpool_offers/${id}`)),
    'read a pickup': () => getDoc(pickup),
  };
  // allowed gives back the names of the attempts that went through, so an empty list means that
  // each was refused.
  expect(await allowed(attempts)).toEqual([]);
  await kit.signIn(driver);
  expect(await isAllowed(getDoc(pickup))).toBe(true);
  kit.changeAccount(driver.uid, { is_active: false });
  // Asks the server, as a copy cached by the read just before could hide that the deactivated
  // driver has lost access.
  expect(await isAllowed(getDocFromServer(pickup))).toBe(false);
});

test('a driver who refuses somebody can’t keep their address', async () => {
  const { driver, id } = await offered();
  const rider = await kit.signIn('player', LEA);
  await rides.requestSeat(id, rider.uid, 'Léa', HOME);
  await kit.signIn(driver);
  // Writes the refusal straight to the ride, with or without deleting the pickup in the same
  // batch. The rules accept it with the deletion only.
  const refuse = (forgets: boolean) => () => {
    const passengers = [{ uid: rider.uid, name: 'Léa', status: 'rejected' }];
    const commit = writeBatch(requireDb()).update(at(`carpool_offers/${id}`), stamped({ passengers }));
    if (forgets) commit.delete(at(`carpool_pickups/${id}_${rider.uid}`));
    return commit.commit();
  };
  expect(await allowed({ keep: refuse(false), forget: refuse(true) })).toEqual(['forget']);
});

test('whoever gives a seat up leaves no address behind', async () => {
  const { id } = await offered();
  const rider = await kit.signIn('player', LEA);
  await rides.requestSeat(id, rider.uid, 'Léa', HOME);
  // The passenger's side of the same rule: leaving the ride and deleting the address have to be in
  // one batch.
  const leave = (forgets: boolean) => () => {
    const fields = stamped({ passengers: [], passenger_uids: [] });
    const commit = writeBatch(requireDb()).update(at(`carpool_offers/${id}`), fields);
    if (forgets) commit.delete(at(`carpool_pickups/${id}_${rider.uid}`));
    return commit.commit();
  };
  expect(await allowed({ keep: leave(false), forget: leave(true) })).toEqual(['forget']);
});

// What the rules permit as time passes. At 5 hours the departure can still be moved; at 20 it
// can't, but the ride can be completed; at 25 completing it is all that is left, and the addresses
// are out of the driver's reach. listAll is in no row: a query that doesn't name the ride is
// refused even while the driver may read each address.
test.each([
  [1, ['open', 'list', 'move']],
  [5, ['open', 'list', 'move']],
  [20, ['open', 'list', 'close']],
  [25, ['close']],
])(
  '%i hours after the departure, the driver’s client may do this with a passenger’s address: %j',
  async (hours, expected) => {
    const { driver, id } = await offered();
    const rider = await kit.signIn('player', LEA);
    await rides.requestSeat(id, rider.uid, 'Léa', HOME);
    const pickup = at(`carpool_pickups/${id}_${rider.uid}`);
    // The draft leaves after one day, so 20 hours past the departure means 44 hours from now.
    kit.passTime(DAY_MS + hours * HOUR_MS);
    await kit.signIn(driver);
    const change = (fields: object) => () => updateDoc(at(`carpool_offers/${id}`), stamped(fields));
    const attempts = {
      open: () => getDocFromServer(pickup),
      list: () => list('carpool_pickups', where('offer_id', '==', id), where('driver_uid', '==', driver.uid)),
      listAll: () => list('carpool_pickups', where('driver_uid', '==', driver.uid)),
      move: change({ departs_at: new Date(now().getTime() + DAY_MS) }),
      close: change({ status: 'completed' }),
    };
    expect(await allowed(attempts)).toEqual(expected);
    await kit.signIn(rider);
    // The passenger can still read their own address, however late it is.
    expect(await isAllowed(getDocFromServer(pickup))).toBe(true);
  },
);

test('nobody offers a ride or asks for a seat under another name', async () => {
  const { id } = await offered();
  const { uid } = await kit.signIn('player', LEA);
  const attempts = (name: string) => ({
    offer: () => rides.create(uid, name, draft()),
    ask: () => rides.requestSeat(id, uid, name, HOME),
  });
  // The account is Léa's, so another name is refused for the offer and the request alike.
  expect(await allowed(attempts('Maman'))).toEqual([]);
  expect(await allowed(attempts('Léa'))).toEqual(['offer', 'ask']);
});

test('a club’s rides are listed to its people only', async () => {
  const { driver, id } = await offered({ club_only: true }, 'lyon');
  expect((await rides.listForUser(driver.uid, 'lyon')).map(ride => ride.id)).toEqual([id]);
  const mate = await kit.signIn('player', inClub('lyon'));
  expect((await rides.listForUser(mate.uid, 'lyon')).map(ride => ride.id)).toEqual([id]);
  const stranger = await kit.signIn('player');
  // Without a club, the list asks for the rides open to everybody, and this one is for the club.
  // The direct read below shows that knowing the id doesn't help either.
  expect(await rides.listForUser(stranger.uid)).toEqual([]);
  expect(await isAllowed(getDoc(at(`carpool_offers/${id}`)))).toBe(false);
});
