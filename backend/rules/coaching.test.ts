/** Who books paid sessions, at which price, and who says that they are paid. Tested with a raw client. */
import { inClub } from '@tests/clubs';
import { childOf, contact } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import { type DocumentData, getDoc, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
/**
 * A fixed path: where a test tries to create the booking twice, the refused attempt has to come
 * first, or the second would be an update.
 */
const BOOKING = `coach_session_bookings/${AUTOMATIC}`;

let coach: Person;
beforeEach(async () => {
  coach = await kit.person('coach', inClub('lyon'));
  // The offer carries the coach's uid, so the coach has to exist before it is stored.
  storeOffer();
});

function storeOffer(over: PlainRecord = {}) {
  const offer = { coach_uid: coach.uid, display_name: 'Marc', hourly_rate_eur: 30, club_id: 'lyon', available: true };
  kit.backend.records.set(`coach_hourly_profiles/${coach.uid}`, { ...offer, sessions_completed: 4, ...over });
}

/**
 * The defaults follow from the stored offer: 90 minutes at 30 € an hour make 45 €. Of these, 10 %
 * (4.50) go to the platform and 7 % (3.15) to the club, which leaves 37.35 for the coach.
 */
const booking = (player_uid: string, over: DocumentData = {}): DocumentData =>
  stamped({
    coach_uid: coach.uid,
    coach_name: 'Marc',
    player_uid,
    player_name: 'Léa',
    club_id: 'lyon',
    starts_at: new Date('2099-03-14'),
    duration_min: 90,
    price_eur: 45,
    split: { korvel_eur: 4.5, club_eur: 3.15, coach_eur: 37.35 },
    status: 'requested',
    location_label: null,
    notes: '',
    created_at: serverTimestamp(),
    ...over,
  });

// The cheap row splits its 1 € in the right proportions, 0.10, 0.07 and 0.83, so what is wrong is
// the price. The row after it keeps the price of 45 € and shifts the shares instead.
test.each<[string, DocumentData, boolean]>([
  ['at the coach’s rate', {}, true],
  ['for less', { price_eur: 1, split: { korvel_eur: 0.1, club_eur: 0.07, coach_eur: 0.83 } }, false],
  ['that the platform gets nothing of', { split: { korvel_eur: 0, club_eur: 0, coach_eur: 45 } }, false],
  ['that is accepted already', { status: 'accepted' }, false],
  ['that is paid already', { status: 'paid' }, false],
  ['in another player’s name', { player_uid: 'somebody' }, false],
  ['with another name for the coach', { coach_name: 'Appelle-moi au 06…' }, false],
  ['for a day that has passed', { starts_at: new Date('2020-03-14') }, false],
])('a player asks for a session %s', async (_, over, expected) => {
  const { uid } = await kit.signIn('player');
  expect(await isAllowed(setDoc(at(BOOKING), booking(uid, over)))).toBe(expected);
});

test.each<[string, () => Promise<unknown> | undefined]>([
  ['has closed the offer', async () => storeOffer({ available: false })],
  ['isn’t checked', async () => kit.changeAccount(coach.uid, { is_verified: false })],
])('nobody books a coach who %s', async (_, change) => {
  await change();
  const { uid } = await kit.signIn('player');
  expect(await isAllowed(setDoc(at(BOOKING), booking(uid)))).toBe(false);
});

test('the stored commission counts, not the usual one', async () => {
  // Just the platform's percentage is stored, so the club keeps its 7 %. Of 45 €, 20 % are 9, the
  // club gets 3.15, and 32.85 remain for the coach.
  kit.backend.records.set('platform_config/main', { coaching_commission: { korvel_percent: 20 } });
  const { uid } = await kit.signIn('player');
  expect(await isAllowed(setDoc(at(BOOKING), booking(uid)))).toBe(false);
  const split = { korvel_eur: 9, club_eur: 3.15, coach_eur: 32.85 };
  expect(await isAllowed(setDoc(at(BOOKING), booking(uid, { split })))).toBe(true);
});

test('a minor and a coach book each other only with the guardian’s approval', async () => {
  const parent = await kit.person('parent');
  const profile = { age: 14, club_id: 'lyon' };
  const stranger = await kit.person('player', { ...childOf(parent), profile });
  const friend = await kit.person('player', { ...childOf(parent, { approved_contacts: [contact(coach)] }), profile });
  // Signs in as `who` and books under an id made from the child's uid, so the two children don't
  // share a document. The uid is cut or padded to 20 characters, the length of Firestore's
  // automatic ids. Position 0 is where `friend` has the approved coach in the list of contacts;
  // `stranger` has nobody there.
  const books = async (who: Person, child: Person, status: string) => {
    await kit.signIn(who);
    const fields = booking(child.uid, { status, approval_positions: { [child.uid]: 0 } });
    return isAllowed(setDoc(at(`coach_session_bookings/${child.uid.slice(0, 20).padEnd(20, 'x')}`), fields));
  };
  expect([await books(stranger, stranger, 'requested'), await books(coach, stranger, 'accepted')]).toEqual([
    false,
    false,
  ]);
  expect(await books(friend, friend, 'requested')).toBe(true);
  // Removes the booking that the player has just made, so the coach's attempt is a creation again
  // and is judged as one.
  kit.backend.records.delete(`coach_session_bookings/${friend.uid.slice(0, 20).padEnd(20, 'x')}`);
  expect(await books(coach, friend, 'accepted')).toBe(true);
});

test('a coach proposes sessions to players of the club only, at a price of their own', async () => {
  const [own, other] = [await kit.person('player', inClub('lyon')), await kit.person('player', inClub('paris'))];
  await kit.signIn(coach);
  // 90 minutes at the hourly rate would cost 45 €, not 60. The split keeps to the same
  // percentages: 6, 4.20 and 49.80.
  const over = { status: 'accepted', price_eur: 60, split: { korvel_eur: 6, club_eur: 4.2, coach_eur: 49.8 } };
  expect(await isAllowed(setDoc(at(BOOKING), booking(other.uid, over)))).toBe(false);
  expect(await isAllowed(setDoc(at(BOOKING), booking(own.uid, over)))).toBe(true);
});

const FUTURE = new Date('2099-03-14');
const ofPlayer = ({ uid }: Person) => ({ coach_uid: coach.uid, player_uid: uid, starts_at: FUTURE, price_eur: 45 });

test.each([
  ['requested', ['accepted', 'declined'], ['cancelled']],
  ['accepted', ['paid', 'cancelled'], ['declined', 'cancelled']],
  ['paid', ['completed'], []],
  ['declined', [], []],
  ['completed', [], []],
])('a session that is %s becomes %j by its coach, and %j by its player', async (status, byCoach, byPlayer) => {
  const player = await kit.person('player');
  const to = (next: string) => [
    next,
    () => {
      // The booking is put back into the starting status right before each step, so a step that
      // succeeds doesn't change where the next one starts.
      kit.backend.records.set(BOOKING, { ...ofPlayer(player), status });
      return updateDoc(at(BOOKING), stamped({ status: next }));
    },
  ];
  // The allowed steps are compared in the order of this list, so the expected arrays above have to
  // follow it. The step to the current status is taken out below, because it would change nothing.
  const steps = Object.fromEntries(['requested', 'accepted', 'declined', 'paid', 'cancelled', 'completed'].map(to));
  delete steps[status];
  await kit.signIn(coach);
  expect(await allowed(steps)).toEqual(byCoach);
  await kit.signIn(player);
  expect(await allowed(steps)).toEqual(byPlayer);
  // A player who has no part in the booking comes last and can take no step.
  await kit.signIn('player');
  expect(await allowed(steps)).toEqual([]);
});

test('a coach accepts no day that has passed, nor a child whose guardian has refused them since', async () => {
  // The guardian's settings approve nobody. The booking is already requested when the coach tries,
  // so the approval must be checked again on acceptance.
  const child = await kit.person('player', childOf(await kit.person('parent')));
  const accept = async (player: Person, starts_at: Date) => {
    kit.backend.records.set(BOOKING, { ...ofPlayer(player), starts_at, status: 'requested' });
    return isAllowed(updateDoc(at(BOOKING), stamped({ status: 'accepted' })));
  };
  // Thirty hours back is more than a full day before now, whatever the time of day.
  const [player, yesterday] = [await kit.person('player'), new Date(Date.now() - 30 * 3_600_000)];
  await kit.signIn(coach);
  expect([await accept(player, FUTURE), await accept(player, yesterday)]).toEqual([true, false]);
  expect(await accept(child, FUTURE)).toBe(false);
});

test('a session is read by its two people, and its price stays', async () => {
  const player = await kit.person('player');
  kit.backend.records.set(BOOKING, { coach_uid: coach.uid, player_uid: player.uid, price_eur: 45, status: 'accepted' });
  for (const person of [coach, player]) {
    await kit.signIn(person);
    expect((await getDoc(at(BOOKING))).exists()).toBe(true);
    expect(await isAllowed(updateDoc(at(BOOKING), stamped({ price_eur: 1 })))).toBe(false);
  }
  // Another coach can't list these bookings, even with a query that names exactly whose they are.
  await kit.signIn('coach');
  expect(await isAllowed(list('coach_session_bookings', where('coach_uid', '==', coach.uid)))).toBe(false);
});

test('an offer comes from a checked coach, who can’t write its counters', async () => {
  const offer = (uid: string, over: DocumentData = {}) => {
    const text = { display_name: 'Marc', bio: '', city: 'Lyon' };
    const fields = { coach_uid: uid, ...text, hourly_rate_eur: 35, club_id: 'lyon', available: true, ...over };
    // With `merge`, the stored counter of 4 stays as it is when the offer doesn't mention it.
    // Naming `sessions_completed` is what gets the write refused.
    return isAllowed(setDoc(at(`coach_hourly_profiles/${uid}`), stamped(fields), { merge: true }));
  };
  await kit.signIn(coach);
  expect([await offer(coach.uid), await offer(coach.uid, { sessions_completed: 500 })]).toEqual([true, false]);
  expect(await offer(coach.uid, { club_id: null })).toBe(false); // the club would lose its share
  const unchecked = await kit.signIn('coach', { ...inClub('lyon'), is_verified: false });
  expect(await offer(unchecked.uid)).toBe(false);
  const player = await kit.signIn('player', inClub('lyon'));
  expect(await offer(player.uid)).toBe(false);
});
