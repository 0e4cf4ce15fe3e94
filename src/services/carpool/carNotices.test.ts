/** Who hears what when somebody changes a car, to an event and without one. */
import { inClub } from '@tests/clubs';
import { actorOf } from '@tests/events';
import { startKit } from '@tests/kit';
import { car, clubChildOf, storeDerby } from '@tests/rides';
import { until } from '@tests/until';
import { DAY_MS, now } from '@/core/time';
import { eventCarpoolCommands as cars } from '../events/carpool/eventCarpoolCommands';
import { carpoolOffersService as rides, type StandaloneRideDraft } from './carpoolOffersService';

/**
 * One kit serves the whole suite, and the hooks below put fresh people and data into it before
 * each test.
 */
const kit = startKit();
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

type Phone = Awaited<ReturnType<typeof kit.phone>>;
let driver: Phone;
let adult: Phone;
let child: Phone;
let mother: Phone;
// The order matters: the child's account is built from the mother's email address, so she has to
// exist first. The adult is in a club, while the driver starts without one, which the rides
// further down have to change.
beforeEach(async () => {
  const person = (role: 'player' | 'parent', display_name: string, over = {}) =>
    kit.phone(role, { display_name, ...over });
  mother = await person('parent', 'Julie');
  child = await person('player', 'Tom', clubChildOf(mother.email));
  adult = await person('player', 'Paul', inClub('lyon'));
  // A team-mate's parent, who is in no club.
  driver = await person('parent', 'Karim');
});

/** What has been sent since the last call: to whom, and in which words. */
let seen: Set<string>;
// A notice counts as new when its id isn't in this set, so each test starts with an empty one.
beforeEach(() => {
  seen = new Set();
});
/**
 * Reads the whole outbox, skips the ids already seen and marks the rest as seen, so a second call
 * in a row returns an empty list. Each notice becomes one line such as "child+only: Tom monte avec
 * Karim.", where the part after the plus is the stored guardians value. The lines are sorted, so
 * expectations list them alphabetically and not in sending order. The mother has no name here: a
 * notice addressed to her own uid would start with "undefined".
 */
function heard() {
  const sent = kit.backend.records.list('push_outbox').filter(({ id }) => !seen.has(id));
  for (const { id } of sent) seen.add(id);
  const names = new Map(Object.entries({ driver, adult, child }).map(([name, { uid }]) => [uid, name]));
  return sent
    .map(
      ({ data }) =>
        `${names.get(String(data.recipient_uid))}${data.guardians ? `+${data.guardians}` : ''}: ${data.body}`,
    )
    .sort();
}

describe('to an event', () => {
  const book = (who: Phone, name: string) =>
    who.run(() => cars.requestCarpoolSeat('derby', driver.uid, who.uid, name, { pickup_place: 'Gare' }));
  // Both bookings send notices themselves. A test about a later change therefore calls heard()
  // once at its start and drops the result.
  beforeEach(async () => {
    const slot = car(driver.uid, { driver_name: 'Karim', seats: 3, meeting_time: '13:00', meeting_place: 'Gare' });
    storeDerby(kit, [driver.uid, adult.uid, child.uid], { carpool_slots: [slot] });
    await book(adult, 'Paul');
    await book(child, 'Tom');
  });

  // Two bookings make three notices: one to the driver for each passenger, and one for the child's
  // guardians. The adult hears nothing about a seat they took themselves.
  test('the driver hears who gets in, and a child’s guardians who drives', () => {
    expect(heard()).toEqual([
      'child+only: Tom monte avec Karim.',
      'driver: Paul monte avec vous.',
      'driver: Tom monte avec vous.',
    ]);
    expect(kit.storedIn('push_outbox')[0]).toMatchObject({ title: 'Covoiturage : Derby', data: { eventId: 'derby' } });
  });

  // The slot says 13:00, so this is a change, and although it is typed with an h it can be read as
  // a time and comes out as 13:30.
  const TIME = { meeting_time: '13h30' };
  // Each row patches the slot made above, with 3 seats, 13:00 and Gare. "vers midi" can't be read
  // as a time, so the sentence about the departure is left out. Going from 3 seats to 1 is news,
  // but from 3 to 5 isn't, nor are notes; undefined means that nobody hears anything.
  test.each<[object, string | undefined]>([
    [TIME, 'a changé l’heure du rendez-vous. Départ : 13:30.'],
    [{ meeting_time: 'vers midi' }, 'a changé l’heure du rendez-vous.'],
    [{ meeting_place: 'Mairie' }, 'a changé le lieu du rendez-vous.'],
    [
      { ...TIME, meeting_location: { latitude: 45, longitude: 4 } },
      'a changé l’heure et le lieu du rendez-vous. Départ : 13:30.',
    ],
    [{ seats: 1 }, 'a moins de places que prévu.'],
    [{ seats: 5, notes: 'Ponctuel' }, undefined],
  ])('those aboard hear of %j: %s', async (patch, words) => {
    heard();
    // The same patch is sent twice, yet each passenger is expected to hear of it once: the second
    // time the slot already holds these values, so nothing differs.
    await driver.run(() => cars.updateCarpoolSlot('derby', driver.uid, patch));
    await driver.run(() => cars.updateCarpoolSlot('derby', driver.uid, patch));
    expect(heard()).toEqual(words ? [`adult+too: Karim ${words}`, `child+too: Karim ${words}`] : []);
  });

  test('those aboard hear that the car is withdrawn, and the driver that a seat is given up', async () => {
    heard();
    await adult.run(() => cars.cancelCarpoolSeat('derby', driver.uid, adult.uid));
    // Paul has left by the time the car is withdrawn, so the next notice goes to Tom alone.
    expect(heard()).toEqual(['driver: Paul n’a plus besoin de place.']);
    await driver.run(() => cars.withdrawCarpoolOffer('derby', driver.uid));
    expect(heard()).toEqual(['child+too: Karim ne conduit plus.']);
  });

  test('a guardian takes the child out of the car, and both the driver and the child hear it', async () => {
    heard();
    // The mother's view has to name the child before she acts for him. It is stored directly here,
    // whereas the ride test below gets there through listForChild.
    kit.backend.records.set(`guardian_views/${mother.uid}`, { child_uids: [child.uid] });
    await mother.run(() => cars.cancelCarpoolSeat('derby', driver.uid, child.uid));
    expect(heard()).toEqual(['child: Julie a annulé votre place.', 'driver: Julie a annulé la place de son enfant.']);
    // Tom's seat is gone, and Paul's is untouched.
    expect(kit.backend.records.get('team_events/derby')).toMatchObject({
      carpool_slots: [{ passengers: [{ uid: adult.uid }] }],
    });
  });

  test('whoever loses a car because the staff choose other drivers hears it, as do the drivers', async () => {
    const coach = await kit.phone('coach', inClub('lyon'));
    // Replaces the whole list of drivers with the given ones; without arguments it names nobody.
    const choose = (...uids: string[]) => {
      const drivers = uids.map(uid => ({ uid, name: 'Karim' }));
      return coach.run(() => cars.setCarpoolDrivers('derby', drivers, actorOf(kit, coach)));
    };
    heard();
    expect(await choose(driver.uid)).toBe(true);
    expect(heard()).toEqual(['driver: Vous êtes désigné chauffeur. Indiquez vos places et le rendez-vous.']);
    // Naming the same driver again succeeds, but he was already designated, so no notice goes out.
    expect(await choose(driver.uid)).toBe(true);
    expect(heard()).toEqual([]);
    // An empty list drops Karim, and both passengers lose their car with him. They hear it, and so
    // does he.
    expect(await choose()).toBe(true);
    expect(heard()).toEqual([
      'adult+too: Karim ne conduit plus.',
      'child+too: Karim ne conduit plus.',
      'driver: Vous n’êtes plus chauffeur.',
    ]);
  });
});

describe('without an event', () => {
  let id: string;
  // Leaves a day from now, so the ride is still to come unless a test moves the clock.
  const draft = (over: Partial<StandaloneRideDraft> = {}): StandaloneRideDraft => ({
    title: 'Stage',
    departs_at: new Date(now().getTime() + DAY_MS),
    seats: 3,
    meeting_place: 'Gare',
    ...over,
  });
  const ask = (who: Phone, name: string) =>
    who.run(() => rides.requestSeat(id, who.uid, name, { pickup_place: '3 rue des Lilas' }));
  const answer = (who: Phone, accept: boolean) =>
    driver.run(() => rides.respondToSeat(id, driver.uid, who.uid, accept));
  // Whose pickup addresses are still stored, as passenger uids.
  const stored = () => kit.storedIn('carpool_pickups').map(({ passenger_uid }) => passenger_uid);
  beforeEach(async () => {
    // Has to come before the requests: a child may only ask for a seat with somebody of the own
    // club or an approved contact, and Karim has no club until now.
    kit.changeAccount(driver.uid, inClub('lyon'));
    id = await driver.run(() => rides.create(driver.uid, 'Karim', draft()));
    await ask(adult, 'Paul');
    await ask(child, 'Tom');
  });

  test('the driver hears of each request, the passengers of each answer, and all of a change', async () => {
    expect(heard()).toEqual([
      'child+only: Tom demande une place à Karim.',
      'driver: Paul demande une place.',
      'driver: Tom demande une place.',
    ]);
    // The second refusal finds the seat already refused and changes nothing, which is why Paul
    // gets a single notice below.
    await answer(adult, false);
    await answer(adult, false);
    await answer(child, true);
    expect(heard()).toEqual([
      'adult+too: Karim a refusé la demande de place.',
      'child+too: Karim a accepté la demande de place.',
    ]);
    // Paul was refused and no longer counts among the riders, so from here on Tom alone hears of
    // changes.
    const later = draft({ departs_at: new Date('2099-03-14T09:45') });
    await driver.run(() => rides.update(id, driver.uid, later));
    expect(heard()).toEqual(['child+too: Karim a changé l’heure du rendez-vous. Départ : 14/03/2099 09:45.']);
    await driver.run(() => rides.delete(id, driver.uid));
    expect(heard()).toEqual(['child+too: Karim ne conduit plus.']);
  });

  test('a guardian refuses a ride', async () => {
    heard();
    // More than a check: listForChild also names the child to the access rules for this guardian,
    // ahead of the cancellation that follows.
    expect(await mother.run(() => rides.listForChild(child.uid))).toMatchObject([{ id }]);
    await mother.run(() => rides.cancelSeat(id, child.uid));
    expect(heard()).toEqual(['child: Julie a annulé votre place.', 'driver: Julie a annulé la place de son enfant.']);
    expect(kit.storedIn('carpool_offers')).toMatchObject([{ passengers: [{ uid: adult.uid }] }]);
    // Tom's address goes with his seat, while Paul's request keeps its own.
    expect(stored()).toEqual([adult.uid]);
  });

  test('a passenger’s address goes with a refusal, and with the end of the trip', async () => {
    await answer(adult, false);
    expect(stored()).toEqual([child.uid]);
    await answer(child, true);
    await driver.run(() => rides.startTrip(id, driver.uid));
    await driver.run(() => rides.endTrip(id, driver.uid));
    expect(stored()).toEqual([]);
  });

  test('an address that a forgotten trip has left goes when its driver looks at the rides', async () => {
    // Reads the driver's rides afresh each time, as listWaiting judges them by the departure they
    // carry.
    const waiting = () => driver.run(async () => rides.listWaiting(driver.uid, await rides.listByDriver(driver.uid)));
    expect((await waiting()).get(`${id} ${child.uid}`)).toMatchObject({ pickup_place: '3 rue des Lilas' });
    // The ride was to leave after one day, so its departure is now a day past.
    kit.passTime(2 * DAY_MS);
    expect((await waiting()).size).toBe(0);
    // The list is empty at once because a past ride is left out of it, but the addresses are
    // deleted in the background, so this has to wait for them to go.
    await until(() => expect(stored()).toEqual([]));
  });
});
