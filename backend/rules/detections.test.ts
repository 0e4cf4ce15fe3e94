/**
 * A detection day is open to every member, and children come to it. Tested with a raw client,
 * bypassing the services.
 */

import { inClub } from '@tests/clubs';
import { childOf } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { allowed, isAllowed } from '@tests/refusals';
import { car, clubChildOf, KICK_OFF, LEA, seat, storeDerby } from '@tests/rides';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import {
  arrayUnion,
  type DocumentData,
  getDoc,
  serverTimestamp,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the client reports every refused write
afterEach(() => jest.restoreAllMocks());

const GUARDIAN = { email: 'maman@korvel.test' };
/**
 * Makes an account without signing it in; over wins over LEA. The entries below call it anew each
 * time, so naming the same kind twice, as rider and as driver, gives two different people.
 */
const person = (role: Role, over: PlainRecord = {}) => kit.person(role, { ...LEA, ...over });
/** The club of Lyon organizes. */
const PEOPLE = {
  'a child of the club': () => person('player', clubChildOf(GUARDIAN.email)),
  'an adult of the club': () => person('player', inClub('lyon')),
  'checked staff of the club': () => person('coach', inClub('lyon')),
  'a visiting child': () => person('player', childOf(GUARDIAN)),
  'a stranger': () => person('player'),
  'a supporter': () => person('supporter'),
  'unchecked staff': () => person('coach', { ...inClub('paris'), is_verified: false }),
  'checked staff of another club': () => person('coach', inClub('paris')),
};
type Who = keyof typeof PEOPLE;

const storeDay = (invitees: string[], over: DocumentData = {}) =>
  storeDerby(kit, invitees, { event_type: 'detection', ...over });
const changeDay = (fields: DocumentData) => updateDoc(at('team_events/derby'), stamped(fields));
const noteOf = (child: Person) => ({ event_id: 'derby', child_uid: child.uid, club_id: 'lyon', note: 'Asthme' });

// Expected names stand in the order of the attempts object, since the lists are compared in order.
// No row has listChildsNotes: a query by child alone is refused to everybody here, even to staff
// who may read the same note by its id or by club and event.
test.each<[Who, string[]]>([
  ['a child of the club', ['read', 'readNote', 'listNotes', 'writeInCarpool']],
  ['an adult of the club', ['read', 'readNote', 'listNotes', 'writeInCarpool']],
  ['checked staff of the club', ['read', 'readNote', 'listNotes', 'rewriteNote', 'writeInCarpool', 'writeInGroup']],
  ['a visiting child', ['read']],
  ['a stranger', ['read']],
  ['a supporter', ['read']],
  ['unchecked staff', ['read']],
  ['checked staff of another club', ['read', 'writeInGroup']],
])('%s who has signed up may %j', async (who, expected) => {
  // The note belongs to this child, who is never the one asking: in the row of the visiting child,
  // a second one signs in.
  const child = await PEOPLE['a visiting child']();
  const { uid } = await kit.signIn(await PEOPLE[who]());
  storeDay([child.uid, uid]);
  const note = at(`detection_notes/derby_${child.uid}`);
  kit.backend.records.set(note.path, noteOf(child));
  kit.backend.records.set('message_threads/team__derby', { participant_ids: ['organizer', child.uid, uid] });
  // The message goes into an array, where Firestore does not accept serverTimestamp(), so it
  // carries a fixed time.
  const message = { id: 'm', author_uid: uid, author_name: LEA.display_name, body: 'Salut', created_at: KICK_OFF };
  const attempts = {
    read: () => getDoc(at('team_events/derby')),
    readNote: () => getDoc(note),
    listNotes: () => list('detection_notes', where('club_id', '==', 'lyon'), where('event_id', '==', 'derby')),
    listChildsNotes: () => list('detection_notes', where('child_uid', '==', child.uid)),
    rewriteNote: () => updateDoc(note, stamped({ note: 'Viens seul' })),
    writeInCarpool: () => changeDay({ carpool_messages: arrayUnion(message) }),
    writeInGroup: () => writeInGroup(uid, ['organizer', child.uid]),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

/**
 * Writes the message and the thread's new state in one commit, so a refusal of either stops both.
 * unread_by holds the participants other than the sender, which is why each caller passes its own
 * list.
 */
function writeInGroup(sender_id: string, unread_by: string[]) {
  const message = { thread_id: 'team__derby', sender_id, receiver_id: 'group', body: 'Salut' };
  return writeBatch(requireDb())
    .set(at(`messages/${AUTOMATIC}`), { ...message, created_at: serverTimestamp() })
    .update(at('message_threads/team__derby'), stamped({ last_message: 'Salut', unread_by }))
    .commit();
}

test('the group keeps its mark, and stays closed to a visitor once the day is deleted', async () => {
  const { uid } = await kit.signIn('player');
  storeDay([uid]);
  const group = { participant_ids: ['organizer', uid], participant_names: {}, thread_title: 'Équipe · Derby' };
  kit.backend.records.set('message_threads/team__derby', { ...group, staff_only: true });
  // Returns a function, so that nothing is written until the attempt is run. Writing true again
  // passes, writing false does not.
  const refresh = (staff_only: boolean) => () => updateDoc(at('message_threads/team__derby'), stamped({ staff_only }));
  expect(await allowed({ unmark: refresh(false), refresh: refresh(true) })).toEqual(['refresh']);
  // The thread and its participants remain when the event goes, so being listed in participant_ids
  // is not enough to write.
  kit.backend.records.delete('team_events/derby');
  expect(await isAllowed(writeInGroup(uid, ['organizer']))).toBe(false);
});

test('whoever makes a new event with a deleted day’s id gets none of its notes', async () => {
  const child = await PEOPLE['a visiting child']();
  const { uid } = await kit.signIn(await PEOPLE['checked staff of another club']());
  // The new organizer has the event of the same id, but the note still says club_id lyon. Neither
  // reading it nor moving it to paris is accepted.
  storeDay([child.uid], { organizer_uid: uid, club_id: 'paris' });
  const note = at(`detection_notes/derby_${child.uid}`);
  kit.backend.records.set(note.path, noteOf(child));
  const attempts = { read: () => getDoc(note), adopt: () => updateDoc(note, stamped({ club_id: 'paris' })) };
  expect(await allowed(attempts)).toEqual([]);
});

test.each<[Who, string[]]>([
  ['a child of the club', []],
  ['an adult of the club', ['note', 'pickupNote', 'pickup']],
])('of notes and pickups, %s puts %j into the open record', async (who, expected) => {
  const { uid } = await kit.signIn(await PEOPLE[who]());
  storeDay([uid], { carpool_slots: [car('organizer', { passengers: [seat(uid)] })] });
  const attempts = {
    // A dotted path changes one entry of the map and leaves other people's notes alone.
    note: () => changeDay({ [`rsvp_notes.${uid}`]: 'Asthme', last_answer_uid: uid }),
    pickupNote: () => changeDay({ [`rsvp_notes.${uid}__pickup`]: 'Seul jusqu’à 19 h', last_answer_uid: uid }),
    // An array is written whole, so the car is repeated as stored, with pickup_place as the one
    // difference.
    pickup: () =>
      changeDay({ carpool_slots: [car('organizer', { passengers: [{ ...seat(uid), pickup_place: 'Chez moi' }] })] }),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

const marks = (carries_minor: boolean, carries_visitor: boolean) => ({ carries_minor, carries_visitor });
const occupied = (over: DocumentData) => ({ passengers: [seat('tom')], ...over });
/**
 * The four combinations, and a car written without either mark.
 */
const ALL_MARKS = [marks(false, false), marks(true, false), marks(false, true), marks(true, true), {}];

// Columns: rider, driver, the car as stored, and the one set of marks that gets the rider in, or
// undefined if none does. Marks bind while somebody is aboard: with tom in a car marked for a
// visitor, a child of the club is refused, but the same marks on an empty car give way to
// carries_minor true and carries_visitor false.
test.each<[Who, Who, DocumentData, DocumentData | undefined]>([
  ['a stranger', 'an adult of the club', occupied(marks(true, false)), undefined],
  ['a visiting child', 'an adult of the club', occupied(marks(true, false)), undefined],
  ['checked staff of another club', 'an adult of the club', occupied(marks(true, false)), undefined],
  ['a stranger', 'an adult of the club', occupied({}), undefined],
  ['a stranger', 'a child of the club', {}, undefined],
  ['a child of the club', 'a stranger', {}, undefined],
  ['a child of the club', 'an adult of the club', occupied(marks(false, true)), undefined],
  ['a child of the club', 'an adult of the club', occupied(marks(true, false)), marks(true, false)],
  ['a child of the club', 'an adult of the club', marks(false, true), marks(true, false)],
  ['a visiting child', 'checked staff of the club', {}, undefined],
  ['an adult of the club', 'an adult of the club', occupied(marks(true, false)), marks(true, false)],
  ['a stranger', 'an adult of the club', occupied(marks(false, false)), marks(false, true)],
  ['a stranger', 'a supporter', {}, marks(false, true)],
])('%s gets into the car of %s with %j only by leaving the marks %j', async (rider, driver, state, expected) => {
  const slot = car((await PEOPLE[driver]()).uid, state);
  const { uid } = await kit.signIn(await PEOPLE[rider]());
  const passengers = [...(state.passengers ?? []), seat(uid)];
  const accepted = [];
  for (const tried of ALL_MARKS) {
    // Stored again for each try, because an accepted one would leave the rider seated for the
    // next.
    storeDay([uid], { carpool_slots: [slot] });
    // Built from a bare car and not from the stored slot, so that trying {} really drops the
    // marks: a stored carries_minor true would otherwise survive the spread.
    const after = { ...car(String(slot.driver_uid)), ...tried, passengers };
    if (await isAllowed(changeDay({ carpool_slots: [after] }))) accepted.push(tried);
  }
  // One set passes or none does, so marks that claim too much are refused like those that claim
  // too little.
  expect(accepted).toEqual(expected ? [expected] : []);
});

test('neither a driver nor a passenger who leaves takes the child’s mark off a car', async () => {
  const { uid } = await kit.signIn(await PEOPLE['an adult of the club']());
  // Each attempt first stores its own car, marked for a child, then writes it back with tom alone
  // and both marks false. For the leaver, two passengers become one; for the driver and the
  // bystander, the mark is all that changes.
  const unmark = (driver: string, aboard: string[]) => () => {
    storeDay([uid], { carpool_slots: [car(driver, { passengers: aboard.map(seat), ...marks(true, false) })] });
    return changeDay({ carpool_slots: [car(driver, occupied(marks(false, false)))] });
  };
  const attempts = {
    driver: unmark(uid, ['tom']),
    leaver: unmark('organizer', ['tom', uid]),
    bystander: unmark('organizer', ['tom']),
  };
  expect(await allowed(attempts)).toEqual([]);
});
