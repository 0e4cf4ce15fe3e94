/** The rules of inboxes, pushes and guardians' notices, tested with a raw client. */

import { inClub } from '@tests/clubs';
import { childOf, contact, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { scored, storeFixture, storeSeason } from '@tests/leagues';
import { isAllowed } from '@tests/refusals';
import { clubChildOf, KICK_OFF, storeDerby } from '@tests/rides';
import { at } from '@tests/rules';
import { addDoc, collection, type DocumentData, getDoc, serverTimestamp, updateDoc } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
const TEXT = { title: 'Bonjour', body: 'Viens me voir' };

/**
 * Signs the document as the current account with the server's time, then lets the given fields
 * override both, which is how a test forges a sender. The answer is whether the write was
 * accepted, so a refusal is a value to compare and not an exception.
 */
function add(box: string, fields: DocumentData) {
  const signed = { sender_uid: signedInAccount()?.uid, created_at: serverTimestamp(), ...fields };
  return isAllowed(addDoc(collection(requireDb(), box), signed));
}
/**
 * A push names the derby unless told otherwise. The spread is shallow, so passing data replaces it
 * whole: { data: {} } leaves a push tied to no event.
 */
const push = (recipient_uid: string, over: DocumentData = {}) =>
  add('push_outbox', { recipient_uid, ...TEXT, data: { eventId: 'derby' }, ...over });
const toInbox = (recipient_uid: string, over: DocumentData) =>
  add('staff_notifications', { recipient_uid, type: 'generic', ...TEXT, event_id: 'derby', read_at: null, ...over });

let guardian: Person;
let child: Person;
let coach: Person;
// The coach is left unchecked on purpose: whatever the tests grant them has to come from their
// club, an event or a session, never from a check. The child is invited to the derby from the
// start, and a test that needs other invitees stores the event again.
beforeEach(async () => {
  guardian = await kit.person('parent');
  child = await kit.person('player', clubChildOf(guardian.email));
  coach = await kit.person('coach', { ...inClub('lyon'), is_verified: false });
  storeDerby(kit, [child.uid]);
});

/**
 * Signs in first because the event needs the new uid. Storing the derby without a club takes away
 * the club as a reason to be let through, so what remains is the role, the check and the
 * invitation.
 */
async function organizes(role: 'coach' | 'player', is_verified: boolean) {
  const { uid } = await kit.signIn(role, { is_verified });
  storeDerby(kit, [child.uid], { organizer_uid: uid, club_id: null });
}

// The rows hold functions because the table is built while the file loads, before beforeEach has
// assigned the coach and the guardian. The two booleans end up in the rest parameter as [push,
// inbox], and they can differ: a guardian may push to their child but not write to the inbox.
test.each<[string, () => Promise<unknown>, boolean, boolean]>([
  // who, push, inbox
  ['a coach of the child’s club', () => kit.signIn(coach), true, true],
  ['the guardian', () => kit.signIn(guardian), true, false],
  ['a checked coach who has invited the child', () => organizes('coach', true), true, true],
  ['an unchecked coach who has invited the child', () => organizes('coach', false), false, false],
  ['a checked player who has invited the child', () => organizes('player', true), false, false],
  ['a checked coach of another club', () => kit.signIn('coach', inClub('paris')), false, false],
  ['a team-mate', () => kit.signIn('player', inClub('lyon')), false, false],
  ['a guest', async () => {}, false, false],
])('%s writes to a child', async (_, signIn, ...expected) => {
  await signIn();
  expect([await push(child.uid), await toInbox(child.uid, {})]).toEqual(expected);
});

test.each(['player_late', 'parent_pickup_late', 'friendly_invite', 'generic', 'other'])(
  'no unchecked stranger reaches a child’s inbox with a notice of type %s',
  async type => {
    const { uid } = await kit.signIn('coach', { is_verified: false });
    storeDerby(kit, [child.uid], { organizer_uid: uid });
    // Four combinations for each type: the notice names the sender or the child as its player, and
    // the derby or no event. All of them claim the child's club, so neither the claim nor the type
    // may open the inbox to somebody unchecked.
    for (const player_uid of [uid, child.uid])
      for (const event_id of ['derby', null])
        expect(await toInbox(child.uid, { type, event_id, player_uid, club_id: 'lyon' })).toBe(false);
  },
);

test('a push to an adult bears its sender’s name and the length of a push, and nobody reads it back', async () => {
  await kit.signIn('player', inClub('lyon'));
  // The first attempt is valid as it stands and the others each break one thing: the sender is
  // somebody else, the body has 181 characters, or the recipient is no person's uid.
  const attempts = [{}, { sender_uid: guardian.uid }, { body: 'x'.repeat(181) }, { recipient_uid: 'broadcast' }];
  expect(await Promise.all(attempts.map(over => push(coach.uid, over)))).toEqual([true, false, false, false]);
  // One of the four pushes was accepted, so the first record is that one. Its id is taken from the
  // backend because the sender, who is still signed in, is refused when reading it.
  const [queued] = kit.backend.records.list('push_outbox');
  expect(await isAllowed(getDoc(at(`push_outbox/${queued?.id}`)))).toBe(false);
});

test('a child is reported late by themselves or their guardian, to the event’s staff', async () => {
  const rival = await kit.person('coach', inClub('paris'));
  // Signs in before it writes, so two reports must not overlap. The awaits inside the arrays below
  // run one after the other; starting them together would mix up the senders.
  const report = async (sender: Person, recipient: Person) => {
    await kit.signIn(sender);
    return toInbox(recipient.uid, { type: 'player_late', player_uid: child.uid });
  };
  expect([await report(child, coach), await report(guardian, coach)]).toEqual([true, true]);
  // Each refusal has one wrong party: the rival coach does not answer for the child, and the child
  // writes to a coach who is not on the event's staff.
  expect([await report(rival, coach), await report(child, rival)]).toEqual([false, false]);
});

test('a lateness is pushed by the player, the guardian or the staff, to the event’s staff', async () => {
  const [rival, mate] = [await kit.person('coach', inClub('paris')), await kit.person('player')];
  const late = { type: 'player_late', eventId: 'derby', playerUid: child.uid };
  const report = async (sender: Person, recipient: Person, data: DocumentData = late) => {
    await kit.signIn(sender);
    return push(recipient.uid, { data });
  };
  // The coach is sender and recipient in the last round, which shows that staff may report a
  // lateness too.
  for (const sender of [child, guardian, coach]) expect(await report(sender, coach)).toBe(true);
  expect(await report(mate, coach)).toBe(false);
  expect(await report(guardian, rival)).toBe(false);
  // Now the sender and the recipient are right and the data is not: first it names a player who is
  // not the guardian's child, then it lacks the type that makes it a report of lateness.
  expect(await report(guardian, coach, { ...late, playerUid: mate.uid })).toBe(false);
  expect(await report(guardian, coach, { eventId: 'derby', playerUid: child.uid })).toBe(false);
});

test.each<[string, () => Promise<unknown>, boolean]>([
  ['a coach of the club', () => kit.signIn(coach), true],
  ['a member', () => kit.signIn(child), false],
  ['another club’s staff', () => kit.signIn('coach', inClub('paris')), false],
  ['a guest', async () => {}, false],
])('%s sends a push to a whole club', async (_, signIn, expected) => {
  await signIn();
  const toClub = (over: DocumentData = {}) =>
    add('push_outbox', { recipient_club_id: 'lyon', guardians: 'too', ...TEXT, data: {}, ...over });
  expect(await toClub()).toBe(expected);
  // A push goes either to a club or to a person. With both recipients it is refused for each
  // sender in the table, even for the coach whose push to the club was just accepted.
  expect(await toClub({ recipient_uid: coach.uid })).toBe(false);
});

test('guardians hear a push too, or alone, and a child may tell their own', async () => {
  await kit.signIn(child);
  // Only the words 'too' and 'only' are taken. Null is refused as well, although pushes that leave
  // the field out are accepted, so a sender must omit it and not blank it. With empty data no
  // event plays a part. One account sends all six, so they may run together.
  const told = ['too', 'only', 'both', '', true, null].map(guardians => push(child.uid, { guardians, data: {} }));
  expect(await Promise.all(told)).toEqual([true, true, false, false, false, false]);
  await kit.signIn('coach', inClub('paris'));
  expect(await push(child.uid, { guardians: 'only' })).toBe(false);
});

const UNCHECKED = { is_verified: false };

/**
 * Hands the new uid to the callback, so that a row decides whether the sender is among the
 * invitees. A coach also becomes the organizer of a derby without a club; for a player the
 * condition yields false, which spreads to nothing and leaves the organizer as storeDerby sets it.
 */
async function takesPart(role: 'player' | 'coach', invitees: (own: string) => string[], event_type = 'friendly') {
  const { uid } = await kit.signIn(role, UNCHECKED);
  storeDerby(kit, invitees(uid), { event_type, ...(role === 'coach' && { organizer_uid: uid, club_id: null }) });
}

// The recipient is the unchecked coach of the club. Two rows share the same invitees and differ
// only in the kind of event: being invited together opens a push for a friendly and not for a
// detection day. Naming the event is not enough either, since the push carries the derby's id by
// default whoever sends it.
test.each<[string, () => Promise<unknown>, boolean]>([
  ['the recipient', () => kit.signIn(coach), true],
  ['checked staff of another club', () => kit.signIn('coach', inClub('paris')), true],
  ['a player of the same club', () => kit.signIn('player', inClub('lyon')), true],
  ['somebody invited to the same event', () => takesPart('player', own => [own, coach.uid]), true],
  [
    'somebody who came to the same detection day',
    () => takesPart('player', own => [own, coach.uid], 'detection'),
    false,
  ],
  ['an unchecked coach who convokes them', () => takesPart('coach', () => [coach.uid]), true],
  ['an unchecked coach whose event leaves them out', () => takesPart('coach', () => []), false],
  ['somebody who only names their event', () => takesPart('player', () => [coach.uid]), false],
  ['unchecked staff of another club', () => kit.signIn('coach', { ...inClub('paris'), ...UNCHECKED }), false],
  ['a stranger', () => kit.signIn('supporter'), false],
])('%s sends a push to an adult', async (_, signIn, expected) => {
  await signIn();
  expect(await push(coach.uid)).toBe(expected);
});

test('having no club is not having the same one', async () => {
  const loner = await kit.person('player', inClub(''));
  await kit.signIn('player', inClub(''));
  // The data is empty so that no event can link these people. What is left is the comparison of
  // clubs, which must not succeed for two accounts that have none.
  expect([await push(loner.uid, { data: {} }), await push(guardian.uid, { data: {} })]).toEqual([false, false]);
});

test('a player asks a coach of the club for a session, and an unchecked coach proposes one inside it', async () => {
  // No event is named, so only the club can justify the notice. The player it concerns is the
  // sender when a player asks, and the recipient when the coach proposes.
  const session = (to: Person, player: Person) => toInbox(to.uid, { event_id: null, player_uid: player.uid });
  const outsider = await kit.signIn('player');
  expect(await session(coach, outsider)).toBe(false);
  await kit.signIn(child);
  expect(await session(coach, child)).toBe(true);
  await kit.signIn(coach);
  expect([await session(child, child), await session(outsider, outsider)]).toEqual([true, false]);
});

test('the two people of a coaching session write to each other about it, and nobody else does', async () => {
  const [player, teacher] = [await kit.person('player'), await kit.person('coach')];
  // The booking is what connects the two, who share no event. The notices below all carry its id,
  // and the last two are refused because the guardian and the other child are not the people it
  // names.
  kit.backend.records.set('coach_session_bookings/b', { player_uid: player.uid, coach_uid: teacher.uid });
  const tell = async (from: Person, to: Person) => {
    await kit.signIn(from);
    return toInbox(to.uid, { event_id: null, player_uid: player.uid, booking_id: 'b' });
  };
  expect([await tell(player, teacher), await tell(teacher, player)]).toEqual([true, true]);
  expect([await tell(guardian, teacher), await tell(teacher, child)]).toEqual([false, false]);
});

test.each<[string, PlainRecord, PlainRecord, boolean]>([
  ['still approved', {}, {}, true],
  ['refused by the guardian since', { approved_contacts: [] }, {}, false],
  ['no longer checked', {}, UNCHECKED, false],
])('a coach who is %s writes to a child about their session or doesn’t', async (_, settings, account, expected) => {
  // The approval and the booking are made first and withdrawn afterwards, by the child's settings
  // or by the coach's account. An existing paid session must therefore not keep the way open once
  // either has gone.
  const teacher = await kit.person('coach');
  const pupil = await kit.person('player', childOf(guardian, { approved_contacts: [contact(teacher)] }));
  const booking = { player_uid: pupil.uid, coach_uid: teacher.uid, status: 'paid' };
  kit.backend.records.set('coach_session_bookings/b', booking);
  storeSettings(kit, pupil, settings);
  kit.changeAccount(teacher.uid, account);
  await kit.signIn(teacher);
  const report = { status: 'completed', report: { summary: 'Viens me voir' }, updated_at: serverTimestamp() };
  // The report on the booking is checked with the inbox because it carries the coach's words to
  // the child as well. Both have to open and close together, hence the same expectation twice.
  expect([
    await toInbox(pupil.uid, { event_id: null, player_uid: pupil.uid, booking_id: 'b' }),
    await isAllowed(updateDoc(at('coach_session_bookings/b'), report)),
  ]).toEqual([expected, expected]);
});

test('a club hears of a friendly only from somebody whose match invites it', async () => {
  const { uid } = await kit.signIn('coach', UNCHECKED);
  // Each pair is the requester and the invited club. Only 'ours' has both the sender and the club
  // that is written to; the next two miss one each, and the null added below stands for a notice
  // that names no match.
  const matches = { ours: [uid, 'lyon'], elsewhere: [uid, 'paris'], anothers: ['somebody', 'lyon'] };
  for (const [id, [requester_uid, opponent_club_id]] of Object.entries(matches))
    kit.backend.records.set(`friendly_matches/${id}`, {
      requester_uid,
      requester_club_id: requester_uid,
      opponent_club_id,
    });
  const invite = (friendly_match_id: string | null) =>
    toInbox(coach.uid, { type: 'friendly_invite', event_id: null, club_id: 'lyon', friendly_match_id });
  expect(await Promise.all([...Object.keys(matches), null].map(invite))).toEqual([true, false, false, false]);
});

test('a league’s organizer announces a result to whoever convoked for the match, and to nobody else', async () => {
  const { uid } = await kit.signIn('organizer', UNCHECKED);
  // Nobody is invited and the coach is the organizer, so the event itself gives the league's
  // organizer no reason to write. The link has to run from the season's owner to the fixture, and
  // through its team_event_id to whoever organizes the derby.
  storeDerby(kit, [], { organizer_uid: coach.uid });
  storeFixture(kit, 'match', { ...scored(1, 0), team_event_id: 'derby' });
  const announce = (to: Person) => push(to.uid, { data: { eventId: 'derby', fixtureId: 'match' } });
  storeSeason(kit, uid);
  expect([await announce(coach), await announce(guardian)]).toEqual([true, false]);
  // Storing the season under another owner changes that one link, and the push that was accepted
  // above is now refused.
  storeSeason(kit, 'somebody');
  expect(await announce(coach)).toBe(false);
});

test('a report of lateness is no way to write to a minor who organizes an event', async () => {
  const { uid } = await kit.signIn('player');
  // The child is now the organizer and so the person to whom a lateness would be reported, while
  // the sender is truly invited. Being a minor must outweigh both, in the inbox and in a push.
  storeDerby(kit, [uid], { organizer_uid: child.uid });
  expect(await toInbox(child.uid, { type: 'player_late', player_uid: uid })).toBe(false);
  expect(await push(child.uid, { data: { type: 'player_late', eventId: 'derby', playerUid: uid } })).toBe(false);
});

/**
 * A function, because the guardian and the child exist only once beforeEach has run. The title,
 * the city and the time repeat the stored derby: the notice is accepted as long as they match it.
 */
const invitation = () => ({
  guardian_email: guardian.email,
  child_uid: child.uid,
  event_id: 'derby',
  event_title: 'Derby',
  event_city: 'Lyon',
  event_starts_at: KICK_OFF,
  type: 'minor_invite',
  source: 'team_events',
  read_at: null,
});

// Each refused row changes a single field of a valid notice. A coach can thus choose neither the
// words nor the address, and cannot send a notice that already counts as read.
test.each<[string, DocumentData, boolean]>([
  ['that repeats the event', {}, true],
  ['with another title', { event_title: 'Envoyez 50 € à…' }, false],
  ['with another place', { event_city: 'Brest' }, false],
  ['with another time', { event_starts_at: new Date() }, false],
  ['about an event that does not exist', { event_id: 'none' }, false],
  ['to another address', { guardian_email: 'autre@korvel.test' }, false],
  ['that is read already', { read_at: serverTimestamp() }, false],
])('a coach writes a guardian a notice %s', async (_, over, allowed) => {
  await kit.signIn(coach);
  expect(await add('guardian_notifications', { ...invitation(), ...over })).toBe(allowed);
});

test('a guardian hears of no event that leaves the child out, and from nobody but its makers', async () => {
  await kit.signIn('coach', inClub('paris'));
  expect(await add('guardian_notifications', invitation())).toBe(false);
  // The two refusals have different causes: above, the child was invited but the sender was from
  // another club; here the sender is right and the child is no longer invited.
  await kit.signIn(coach);
  storeDerby(kit, []);
  expect(await add('guardian_notifications', invitation())).toBe(false);
});

test.each(['staff_notifications', 'guardian_notifications'])('%s are read and marked by their recipient', async box => {
  // The record names its recipient by uid and by address, so the same one serves both collections.
  kit.backend.records.set(`${box}/n`, { recipient_uid: guardian.uid, guardian_email: guardian.email, read_at: null });
  const tries = async (person: Person) => {
    await kit.signIn(person);
    const notice = at(`${box}/n`);
    const mark = { read_at: serverTimestamp() };
    return Promise.all(
      [getDoc(notice), updateDoc(notice, mark), updateDoc(notice, { ...mark, ...TEXT })].map(isAllowed),
    );
  };
  expect(await tries(coach)).toEqual([false, false, false]);
  expect(await tries(guardian)).toEqual([true, true, false]);
});

test('a guardian’s address that is only typed opens nothing', async () => {
  kit.backend.records.set('guardian_notifications/n', invitation());
  // Done before the sign-in, so that the session begins with an unverified address. The notice
  // still bears that very address, which shows that a match alone is not enough.
  kit.backend.accounts.update(guardian.uid, { emailVerified: false });
  await kit.signIn(guardian);
  expect(await isAllowed(getDoc(at('guardian_notifications/n')))).toBe(false);
});

test('neither a child nor a guardian hears of an unchecked organizer’s event outside the child’s club', async () => {
  await kit.signIn(coach);
  // The same coach reaches the same child in the first table, where the derby was left as stored
  // by default. Here it has no club, and sharing the child's club does not make up for that.
  storeDerby(kit, [child.uid], { organizer_uid: coach.uid, club_id: null });
  const sent = [push(child.uid), toInbox(child.uid, {}), add('guardian_notifications', invitation())];
  expect(await Promise.all(sent)).toEqual([false, false, false]);
});
