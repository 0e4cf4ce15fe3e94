/**
 * The rules of seats and live positions, tested with a raw client. The services' tests cover the
 * normal flows.
 */

import { inClub } from '@tests/clubs';
import { inMinutes } from '@tests/events';
import { childOf, contact } from '@tests/families';
import { startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { car, clubChildOf, KICK_OFF, LEA, seat, storeDerby } from '@tests/rides';
import { AUTOMATIC, at, stamped } from '@tests/rules';
import {
  arrayRemove,
  arrayUnion,
  collection,
  type DocumentData,
  getDoc,
  getDocFromServer,
  getDocs,
  query,
  serverTimestamp,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

/**
 * Nearly every test here puts an event into the backend directly, signs somebody in, sends one raw
 * write and compares whether it was allowed. The cars of an event are one array that a write
 * replaces whole, so a change must restate every car and passenger it means to keep, and the rules
 * have to judge the difference between the old and the new array. Live trips are records of their
 * own that must agree with the car in the event. Storing the event again resets it between two
 * attempts.
 */
const kit = startKit();
/**
 * Sends the write at once as whoever is signed in, and turns a refusal into false instead of a
 * thrown error.
 */
const changeDerby = (fields: DocumentData) => isAllowed(updateDoc(at('team_events/derby'), stamped(fields)));

describe('an invitee', () => {
  // Tom keeps his seat in front and the given uids follow him. withTom(me) is thus an honest
  // booking, while withTom('tom') seats the same passenger twice.
  const withTom = (...more: string[]) => car('a', { passengers: ['tom', ...more].map(seat) });
  // One seat and one passenger: nobody can be added here without either exceeding the seats or
  // changing them.
  const full = car('b', { seats: 1, passengers: [seat('eva')] });
  // A task that has nothing to do with cars. It shows whether a write that touches the tasks for a
  // car leaves the others alone.
  const snacks = { id: 't', kind: 'snacks' };
  const hello = { id: 'm', author_uid: 'tom', body: 'Salut' };
  const slots = (...carpool_slots: DocumentData[]) => ({ carpool_slots });
  // arrayUnion appends to the stored thread without restating it. The overrides come last, so they
  // can replace a field or add an unknown one such as mood.
  const says = (author_uid: string, over: DocumentData = {}) => ({
    carpool_messages: arrayUnion({
      id: 'n',
      author_uid,
      author_name: 'Léa',
      body: 'Oui',
      created_at: KICK_OFF,
      ...over,
    }),
  });
  const offers = (me: string, over: DocumentData) => slots(withTom(), full, car(me, over));
  // The overrides touch only the new seat; Tom's seat and the second car stay as stored, so a
  // refusal comes from the booker's own entry.
  const books = (uid: string, over: DocumentData) =>
    slots(car('a', { passengers: [seat('tom'), { ...seat(uid), ...over }] }), full);
  // Writes the car and its task in one update. In the accepted case the assignees are 'a', 'b' and
  // the new driver, exactly the drivers of the three cars that the write leaves behind.
  const withTask = (me: string, assignee_uids: unknown[]) => ({
    ...offers(me, {}),
    event_tasks: [snacks, { id: 'c', kind: 'carpool', label: 'Covoiturage', assignee_uids, done: false }],
  });
  const storeFor = (invitee: string, ...more: DocumentData[]) =>
    storeDerby(kit, [invitee], {
      ...slots(withTom(), full, ...more),
      event_tasks: [snacks],
      carpool_messages: [hello],
    });

  const honest: [string, (me: string) => DocumentData][] = [
    ['takes a free seat', me => slots(withTom(me), full)],
    ['offers a car', me => slots(withTom(), full, car(me))],
    ['books with a pickup', me => books(me, { pickup_location: { latitude: 45.7, longitude: 5 } })],
    ['offers a car with its task', me => withTask(me, ['a', 'b', me])],
    ['writes a message', says],
  ];
  // The same change is tried on an event that invites somebody else and then on one that invites
  // the signed-in player, so the invitation alone explains the different answers.
  test.each(honest)('%s, which a stranger cannot', async (_, fields) => {
    const { uid } = await kit.signIn('player', LEA);
    storeFor('somebody else');
    expect(await changeDerby(fields(uid))).toBe(false);
    storeFor(uid);
    expect(await changeDerby(fields(uid))).toBe(true);
  });

  // Each row departs from an honest change in one respect. Squeezing into the full car leaves two
  // passengers on one seat; making room also raises the seats to 2, which fits but alters another
  // driver's car. Removing a car while booking contains a valid booking and fails for the missing
  // second car. The NaN rows matter because NaN is of type number and can be stored, so checking
  // the type is not enough.
  test.each<[string, (me: string) => DocumentData]>([
    ['take another’s seat away', () => slots(car('a'), full)],
    ['sit down in another’s place', me => slots(withTom(), { ...full, passengers: [seat(me)] })],
    ['squeeze into a full car', me => slots(withTom(), { ...full, passengers: [seat('eva'), seat(me)] })],
    ['make room for themselves', me => slots(withTom(), { ...full, seats: 2, passengers: [seat('eva'), seat(me)] })],
    ['book for somebody else', () => slots(withTom('zoe'), full)],
    ['fill a car with copies of a passenger', () => slots(withTom('tom'), full)],
    ['move another’s pickup', () => slots(car('a', { passengers: [{ ...seat('tom'), pickup_place: 'Ici' }] }), full)],
    ['move another’s meeting place', () => slots({ ...withTom(), meeting_place: 'Chez moi' }, full)],
    ['take over a car', me => slots({ ...withTom(), driver_uid: me }, full)],
    ['remove a car', () => slots(withTom())],
    ['remove a car while booking', me => slots(withTom(me))],
    ['offer a car in another’s name', () => slots(withTom(), full, car('zoe'))],
    ['offer a car as “Maman”', me => offers(me, { driver_name: 'Maman' })],
    ['book as “Maman”', me => books(me, { name: 'Maman' })],
    ['write as “Maman”', me => says(me, { author_name: 'Maman' })],
    ['pass for a designated driver', me => slots(withTom(), full, car(me, { volunteered: false }))],
    ['offer a car with a child already in it', me => slots(withTom(), full, car(me, { passengers: [seat('zoe')] }))],
    ['drop a task while offering a car', me => ({ ...slots(withTom(), full, car(me)), event_tasks: [] })],
    ['write in another’s name', () => says('tom')],
    ['remove a message', () => ({ carpool_messages: [] })],
    // Each of these would make everybody's next write fail.
    ['offer seats that are no number', me => offers(me, { seats: Number.NaN })],
    ['offer a car whose notes fill the record', me => offers(me, { notes: 'x'.repeat(2001) })],
    ['be picked up nowhere', me => books(me, { pickup_location: { latitude: Number.NaN, longitude: 5 } })],
    ['book with luggage', me => books(me, { luggage: Number.NaN })],
    ['spoil the task', me => withTask(me, [Number.NaN])],
    ['write a message with ballast', me => says(me, { mood: 'x'.repeat(2001) })],
    ['write a message that fills the record', me => says(me, { body: 'x'.repeat(2001) })],
  ])('cannot %s', async (_, fields) => {
    const { uid } = await kit.signIn('player', LEA);
    storeFor(uid);
    expect(await changeDerby(fields(uid))).toBe(false);
  });

  test('writes neither into a full thread nor under an organizer whom nobody has checked', async () => {
    const { uid } = await kit.signIn('player', LEA);
    // The message is one that an invitee may otherwise write, and its id differs from the stored
    // ones, so arrayUnion would make it entry 101.
    storeDerby(kit, [uid], { carpool_messages: Array(100).fill(hello) });
    expect(await changeDerby(says(uid))).toBe(false);
    // Back to a thread of one message, so that its length can no longer be the reason for the
    // refusal.
    storeFor(uid);
    kit.backend.records.update('users/organizer', { is_verified: false });
    expect(await changeDerby(says(uid))).toBe(false);
  });

  // An undefined change stands for the car being left out of the write, which is how a driver
  // withdraws.
  test.each<[string, DocumentData | undefined, boolean]>([
    ['changes the seats', { seats: 4 }, true],
    ['spoils the seats', { seats: Number.NaN }, false],
    ['leaves although designated', undefined, false],
    ['turns into a volunteer', { volunteered: true }, false],
    ['puts somebody into the car', { passengers: [seat('zoe')] }, false],
    ['skips the trip', { trip_status: 'completed' }, false],
  ])('who drives %s: %j, %s', async (_, change, allowed) => {
    const { uid } = await kit.signIn('player', LEA);
    // The stored car is marked as not volunteered, so leaving it and turning it into a volunteer's
    // car are both attempts to shake off a designation.
    const own = car(uid, { volunteered: false });
    storeFor(uid, own);
    // The spread adds either the changed car or nothing, while the other two cars are restated
    // untouched.
    expect(await changeDerby(slots(withTom(), full, ...(change ? [{ ...own, ...change }] : [])))).toBe(allowed);
  });
});

// The first and third rows differ only in the finalized match report, the first and second only in
// the coach's club. A car with Tom in it may be cleared in the first case.
test.each([
  ['lyon', {}, true],
  ['paris', {}, false],
  ['lyon', { match_report_finalized_at: new Date() }, false],
])('a coach of %s clears the cars of an event with %j: %s', async (club, over, allowed) => {
  await kit.signIn('coach', inClub(club));
  storeDerby(kit, [], { carpool_slots: [car('a', { passengers: [seat('tom')] })], ...over });
  expect(await changeDerby({ carpool_slots: [] })).toBe(allowed);
});

// The stored event invites 'a', 'b' and 'me' and has Tom in the car of 'a'. Unchecked staff may
// name invited drivers and take cars away, even with Tom aboard, but may not add a child or move
// one to another driver. 'me' is invited, so that refusal is about Tom's seat and not about the
// driver.
test.each<[string, DocumentData[], boolean]>([
  [
    'name a driver',
    [car('a', { passengers: [seat('tom')] }), { driver_uid: 'b', driver_name: 'B', volunteered: false }],
    true,
  ],
  ['name a stranger as a driver', [{ driver_uid: 'stranger', driver_name: 'B', volunteered: false }], false],
  ['designate whoever has offered a car', [car('a', { volunteered: false, passengers: [seat('tom')] })], true],
  ['take a car away', [], true],
  ['put a child into a car', [car('a', { passengers: [seat('tom'), seat('zoe')] })], false],
  ['take over a car with a child in it', [car('me', { passengers: [seat('tom')] })], false],
])('unchecked staff who %s: %j, %s', async (_, carpool_slots, allowed) => {
  await kit.signIn('coach', { ...inClub('lyon'), is_verified: false });
  storeDerby(kit, ['a', 'b', 'me'], { carpool_slots: [car('a', { passengers: [seat('tom')] })] });
  expect(await changeDerby({ carpool_slots })).toBe(allowed);
});

describe('a child', () => {
  // Functions, so that a row creates only the driver it needs. The stranger and the approved
  // contact are created alike; what sets them apart is the child's list of contacts, filled in the
  // test below.
  const DRIVERS = {
    'a team-mate’s parent': () => kit.person('parent'),
    'somebody of the club': () => kit.person('player', inClub('lyon')),
    'a stranger': () => kit.person('player'),
    'an approved contact': () => kit.person('player'),
  };
  // The columns are the driver, the club of the event, whether the child has a guardian to tell,
  // and the expected answer. The first two rows differ only in the guardian.
  test.each<[keyof typeof DRIVERS, string, boolean, boolean]>([
    ['a team-mate’s parent', 'lyon', true, true],
    ['a team-mate’s parent', 'lyon', false, false],
    ['somebody of the club', 'paris', true, true],
    ['a stranger', 'paris', true, false],
    ['an approved contact', 'paris', true, true],
  ])('gets into the car of %s, to an event of %s, with a guardian to tell (%s): %s', async (who, club_id, ...rest) => {
    const [hasGuardian, allowed] = rest;
    const driver = await DRIVERS[who]();
    const approved_contacts = who.includes('approved') ? [contact(driver)] : [];
    const settings = childOf({ email: hasGuardian ? 'maman@korvel.test' : '' }, { approved_contacts });
    const { uid } = await kit.signIn('player', { ...LEA, ...settings, ...inClub('lyon') });
    // Child and driver are both invited in every row, which keeps the invitation from deciding the
    // outcome.
    storeDerby(kit, [uid, driver.uid], { club_id, carpool_slots: [car(driver.uid)] });
    expect(await changeDerby({ carpool_slots: [car(driver.uid, { passengers: [seat(uid)] })] })).toBe(allowed);
  });

  test.each([
    ['the guardian', true],
    ['another child’s guardian', false],
  ])('loses the seat to %s: %s', async (who, allowed) => {
    const parent = await kit.signIn('parent');
    // The child names the signed-in parent as guardian in one row and somebody else in the other,
    // while the team-mate is the parent's own child in both.
    const child = await kit.person('player', clubChildOf(who === 'the guardian' ? parent.email : 'maman@korvel.test'));
    const mate = await kit.person('player', clubChildOf(parent.email));
    // The view lists both children in both rows. The second row shows that being listed there does
    // not give a right over a child's seat.
    kit.backend.records.set(`guardian_views/${parent.uid}`, { child_uids: [mate.uid, child.uid] });
    const aboard = (...uids: string[]) => ({ carpool_slots: [car('a', { passengers: uids.map(seat) })] });
    storeDerby(kit, [child.uid, mate.uid], aboard(child.uid, 'tom'));
    // Taking out Tom, or swapping the child for the team-mate, is refused even to the guardian.
    // Both refusals leave the car as stored, so the last write still starts from the child and
    // Tom.
    expect(await changeDerby(aboard(child.uid))).toBe(false);
    expect(await changeDerby(aboard('tom', mate.uid))).toBe(false);
    expect(await changeDerby(aboard('tom'))).toBe(allowed);
  });
});

describe('a push about a car', () => {
  const NOTICE = { title: 'Covoiturage : Derby', body: 'Léa ne conduit plus.' };
  // The first object alters the words of the push, the second the place it points to. The first
  // row changes neither and is the one that gets through.
  test.each<[string, DocumentData, DocumentData, boolean]>([
    ['that is withdrawn', {}, {}, true],
    ['with the driver’s own words', { body: 'Léa t’attend derrière le gymnase.' }, {}, false],
    ['with words behind the sentence', { body: 'Léa ne conduit plus. Appelle-moi.' }, {}, false],
    ['under another name', { body: 'Maman ne conduit plus.' }, {}, false],
    ['with a title of the driver’s own', { title: 'Appelle-moi' }, {}, false],
    ['to a child who isn’t in it', {}, { seat: '0' }, false],
  ])('%s reaches a child: %j %j %s', async (_, words, place, allowed) => {
    const child = await kit.person('player', clubChildOf('maman@korvel.test'));
    const { uid } = await kit.signIn('player', LEA);
    // Stores the car afresh, then commits the push either alone or in one batch with the removal
    // of the car. A batch is written whole or not at all, so a refused push also keeps the car in
    // the event.
    const withdraw = (isStored: boolean) => {
      storeDerby(kit, [uid, child.uid], { carpool_slots: [car(uid, { passengers: [seat('tom'), seat(child.uid)] })] });
      // The seat is a position in the passenger list, written as a string. The list is Tom and
      // then the child, so '1' is the recipient and '0' is Tom, which is why the last row fails.
      const data = { type: 'carpool_seat', eventId: 'derby', seat: '1', ...place };
      const push = { recipient_uid: child.uid, guardians: 'too', ...NOTICE, ...words, data, sender_uid: uid };
      const commit = writeBatch(requireDb()).set(at(`push_outbox/${AUTOMATIC}`), {
        ...push,
        created_at: serverTimestamp(),
      });
      if (isStored) commit.update(at('team_events/derby'), stamped({ carpool_slots: [] }));
      return isAllowed(commit.commit());
    };
    // The first answer is false in each row: even the right sentence may not be sent while the car
    // stays.
    expect([await withdraw(false), await withdraw(true)]).toEqual([false, allowed]);
  });
});

describe('a live position', () => {
  const TRIP = 'carpool_trip_live/event_derby_a';
  const underWay = (...aboard: string[]) => car('a', { trip_status: 'in_progress', passengers: aboard.map(seat) });

  // Keeps the two records in step: the passenger aboard in the event is also the second
  // participant of the trip, after driver 'a'. The invited are at the event but not in this car.
  function storeTrip(aboard: string, invited: string[] = [], started_at = new Date()) {
    storeDerby(kit, [aboard, ...invited], { carpool_slots: [underWay(aboard)] });
    const trip = { event_id: 'derby', driver_uid: 'a', participant_uids: ['a', aboard], active: true, started_at };
    kit.backend.records.set(TRIP, { ...trip, location: { latitude: 45, longitude: 4 } });
  }

  test.each([
    ['the child aboard', true],
    ['the guardian', true],
    ['somebody who only typed the guardian’s address', false],
    ['another child’s guardian', false],
    ['a team-mate in another car', false],
    ['the coach', false],
  ])('is seen by %s: %s', async (who, allowed) => {
    const adult = await kit.person(who === 'the coach' ? 'coach' : 'parent', inClub('lyon'));
    // Both the guardian and the person who merely typed the address have an email that the child's
    // settings name. Only the unverified account, set below, separates them.
    const namesAdult = who === 'the guardian' || who.includes('typed');
    const child = await kit.person('player', clubChildOf(namesAdult ? adult.email : 'maman@korvel.test'));
    const mate = await kit.person('player', clubChildOf(adult.email));
    if (who.includes('typed')) kit.backend.accounts.update(adult.uid, { emailVerified: false });
    storeTrip(child.uid, [mate.uid]);
    const { uid } = await kit.signIn(who === 'the child aboard' ? child : who.includes('team-mate') ? mate : adult);
    // Whoever signs in gets a view that lists both children, so the refused rows also show that
    // this list does not open a trip by itself.
    kit.backend.records.set(`guardian_views/${uid}`, { child_uids: [mate.uid, child.uid] });

    const trips = collection(requireDb(), 'carpool_trip_live');
    const ofChild = query(trips, where('participant_uids', 'array-contains', child.uid), where('active', '==', true));
    const current = query(ofChild, where('started_at', '>', inMinutes(-6 * 60)));
    // The reads are one trip by id, the child's active trips of the last six hours, the same query
    // without the time bound, and the whole collection. The last two are refused to everybody, so
    // a client must keep the bound on started_at.
    const answers = [getDoc(at(TRIP)), getDocs(current), getDocs(ofChild), getDocs(trips)].map(isAllowed);
    expect(await Promise.all(answers)).toEqual([allowed, allowed, false, false]);
  });

  const END = { active: false, location: null, ended_at: serverTimestamp() };
  // The player is invited to the event but has no seat in the car, where Tom is the passenger. In
  // the last row the player also claims to be the driver while ending the trip.
  test.each<[string, (me: string) => DocumentData]>([
    ['start watching without a seat', me => ({ participant_uids: arrayUnion(me) })],
    ['blind a passenger', () => ({ participant_uids: arrayRemove('tom') })],
    ['move the car', () => stamped({ location: { latitude: 0, longitude: 0 } })],
    ['end the sharing', () => stamped(END)],
    ['end it as its driver', me => stamped({ ...END, driver_uid: me })],
  ])('an invitee cannot %s', async (_, fields) => {
    const { uid } = await kit.signIn('player');
    storeTrip('tom', [uid]);
    expect(await isAllowed(updateDoc(at(TRIP), fields(uid)))).toBe(false);
  });

  test('ends by itself, though its driver has forgotten it', async () => {
    const { uid } = await kit.signIn('player');
    // Reads the trip as its passenger, then makes the same person its driver directly in the
    // backend and tries to move the car. One sign-in thus yields both answers for a trip of the
    // given age.
    const tries = async (hours: number) => {
      storeTrip(uid, [], inMinutes(-60 * hours));
      // Asks the server, because a copy cached by an earlier round could hide a refusal.
      const read = await isAllowed(getDocFromServer(at(TRIP)));
      kit.backend.records.update(TRIP, { driver_uid: uid });
      return [read, await isAllowed(updateDoc(at(TRIP), stamped({ location: { latitude: 45.5, longitude: 4.5 } })))];
    };
    // The driver's updates stop somewhere between 5 and 7 hours after the start, the passenger's
    // reads between 7 and 9 hours.
    expect([await tries(5), await tries(7), await tries(9)]).toEqual([
      [true, true],
      [true, false],
      [false, false],
    ]);
  });

  test('a passenger cannot give up the seat and go on watching', async () => {
    storeTrip((await kit.signIn('player')).uid);
    // The write empties the seat but leaves the trip's participants untouched, so the player would
    // still be listed there.
    expect(await changeDerby({ carpool_slots: [underWay()] })).toBe(false);
  });

  // Each row gives the id of the trip and the fields that differ. 'zoe' is invited but not in the
  // car, and the standalone offer belongs to driver 'a'.
  test.each<[string, (me: string) => [string, DocumentData], boolean]>([
    ['their own car', me => [`event_derby_${me}`, {}], true],
    ['another’s car', () => ['event_derby_a', {}], false],
    ['a child who sits elsewhere', me => [`event_derby_${me}`, { participant_uids: [me, 'zoe'] }], false],
    ['another’s offer', () => ['standalone_offer', { kind: 'standalone', offer_id: 'offer' }], false],
  ])('a driver starts a trip with %s', async (_, tripOf, allowed) => {
    const { uid } = await kit.signIn('player');
    storeDerby(kit, [uid, 'tom', 'zoe'], { carpool_slots: [car(uid, { passengers: [seat('tom')] })] });
    kit.backend.records.set('carpool_offers/offer', { driver_uid: 'a' });
    const [id, over] = tripOf(uid);
    const trip = { kind: 'event', event_id: 'derby', driver_uid: uid, participant_uids: [uid, 'tom'], ...over };
    // The car's status and the trip record go into one batch, so neither can exist without the
    // other when a trip starts.
    const start = writeBatch(requireDb())
      .update(
        at('team_events/derby'),
        stamped({ carpool_slots: [car(uid, { trip_status: 'in_progress', passengers: [seat('tom')] })] }),
      )
      .set(at(`carpool_trip_live/${id}`), { ...trip, active: true, location: null, started_at: serverTimestamp() });
    expect(await isAllowed(start.commit())).toBe(allowed);
  });
});
