/**
 * The rules of friendly matches, tested with a raw client. The service's tests cover the normal
 * flows.
 */

import { inClub } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { storeAccepted, theirConvocation } from '@tests/friendlies';
import { type Person, startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { at, stamped } from '@tests/rules';
import { addDoc, collection, type DocumentData, doc, serverTimestamp, setDoc, updateDoc } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { newEventFields } from '@/services/events/eventCreation';
import { tell } from '@/services/notices/tell';
import { convocation, friendlyFell } from '@/services/notices/whoHears';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(); // the client reports every write that is refused
});
afterEach(() => jest.restoreAllMocks());
const [SATURDAY, SUNDAY] = [new Date('2099-03-14'), new Date('2099-03-15')];
const counter_proposal = { proposed_by_club_id: 'paris', date: SUNDAY };
/**
 * The expected lists of the first table follow the order of these keys, because the callers are
 * tried in that order and `toEqual` compares order.
 */
const CALLERS = {
  requester: ['club', 'lyon'],
  opponent: ['coach', 'paris'],
  'third club': ['club', 'lille'],
  'player of the opponent': ['player', 'paris'],
} as const;

// Each row gives the stored status, the change and the callers who may make it. A counter-proposal
// is answered by the side that did not make it: paris proposes SUNDAY, so only the requester may
// accept, and with that date. The row that accepts with a city instead is refused to everybody,
// since the proposal holds no city.
test.each<[string, DocumentData, string[]]>([
  ['ACCEPTED', { status: 'CANCELLED' }, ['requester', 'opponent']],
  ['ACCEPTED', { status: 'PLAYED' }, ['requester', 'opponent']],
  ['OPEN', { status: 'CANCELLED' }, ['requester']],
  ['INVITED', { status: 'CANCELLED' }, ['requester']],
  ['DECLINED', { status: 'CANCELLED' }, []],
  ['OPEN', { status: 'DECLINED' }, []],
  ['ACCEPTED', { status: 'DECLINED' }, []],
  ['ACCEPTED', { status: 'ACCEPTED', date: SUNDAY }, []],
  ['ACCEPTED', { status: 'ACCEPTED', opponent_club_id: 'lille' }, []],
  ['CANCELLED', { status: 'ACCEPTED' }, []],
  ['OPEN', { status: 'ACCEPTED', opponent_club_id: 'paris' }, ['opponent']],
  ['INVITED', { status: 'ACCEPTED' }, ['opponent']],
  ['INVITED', { status: 'ACCEPTED', opponent_club_id: 'lille' }, []],
  ['INVITED', { status: 'ACCEPTED', date: SUNDAY }, []],
  ['INVITED', { status: 'DECLINED' }, ['opponent']],
  ['INVITED', { status: 'COUNTERED', counter_proposal }, ['opponent']],
  ['COUNTERED', { status: 'ACCEPTED', counter_proposal: null, date: SUNDAY }, ['requester']],
  ['COUNTERED', { status: 'ACCEPTED', counter_proposal: null, city: 'Brest' }, []],
  ['COUNTERED', { status: 'DECLINED' }, ['requester', 'opponent']],
])('a match that is %s takes %j from %j', async (status, change, expected) => {
  // Within this test the name means the list of callers who got through, not the imported helper.
  const allowed: string[] = [];
  for (const [caller, [role, club]] of Object.entries(CALLERS)) {
    // The match is stored afresh for each caller. A write that succeeds changes its status, for
    // example from INVITED to DECLINED, and the next caller would then be judged against another
    // state.
    kit.backend.records.set('friendly_matches/m', {
      requester_club_id: 'lyon',
      opponent_club_id: status === 'OPEN' ? null : 'paris',
      date: SATURDAY,
      status,
      counter_proposal: status === 'COUNTERED' ? counter_proposal : null,
    });
    await kit.signIn(role, inClub(club));
    const write = updateDoc(doc(requireDb(), 'friendly_matches/m'), { ...change, updated_at: serverTimestamp() });
    if (await isAllowed(write)) allowed.push(caller);
  }
  expect(allowed).toEqual(expected);
});

// The first row is the offer that passes. The rows after it alter either the offer or the account,
// never both, so each refusal has one cause.
test.each<[string, PlainRecord, DocumentData, boolean]>([
  ['a coach', {}, {}, true],
  ['a coach', {}, { requester_club_id: 'paris' }, false],
  ['a coach', {}, { requester_uid: 'somebody' }, false],
  ['a coach', {}, { status: 'ACCEPTED', opponent_club_id: 'paris' }, false],
  ['a coach', {}, { message: 'x'.repeat(2001) }, false],
  ['a minor', { 'profile.age': 16 }, {}, false],
  ['a player', { role: 'player', 'profile.club_id': '' }, {}, false],
])('%s who is %j proposes a match with %j: %s', async (_, account, over, expected) => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  // Everyone signs in as a coach of lyon, and the row's account fields are laid over that
  // afterwards. Dotted keys such as `profile.age` address one entry inside the profile.
  kit.changeAccount(uid, account);
  // The player row has no club to offer for, so the offer carries the player's own uid as its club
  // id. The refusal therefore does not come from naming a club the player does not belong to.
  const requester_club_id = account.role === 'player' ? uid : 'lyon';
  const offer = { requester_uid: uid, requester_club_id, status: 'OPEN', date: SATURDAY, ...over };
  const write = addDoc(collection(requireDb(), 'friendly_matches'), { ...offer, created_at: serverTimestamp() });
  expect(await isAllowed(write)).toBe(expected);
});

test.each([
  [25, true],
  [14, false],
])('a player of %i without a club takes an open match: %s', async (age, expected) => {
  const { uid } = await kit.signIn('player', { profile: { age } });
  storeAccepted(kit, { status: 'OPEN', opponent_club_id: null });
  // A player without a club stands in as their own club: the same uid fills `opponent_club_id` and
  // `opponent_uid`.
  const answer = { status: 'ACCEPTED', opponent_club_id: uid, opponent_club_name: 'Tom', opponent_uid: uid };
  // This answer names somebody else as the person who accepts and must fail at both ages. It comes
  // first because a refused write leaves the match OPEN; after a successful answer the match would
  // be taken, and this refusal would prove nothing about the uid.
  expect(await isAllowed(updateDoc(at('friendly_matches/derby'), stamped({ ...answer, opponent_uid: 'other' })))).toBe(
    false,
  );
  expect(await isAllowed(updateDoc(at('friendly_matches/derby'), stamped(answer)))).toBe(expected);
});

describe('the convocations of an accepted match', () => {
  let child: Person;
  beforeEach(async () => {
    child = await kit.person('player', { profile: { age: 14, club_id: 'nice' } });
  });
  // Writes the convocation of the nice child under an id that joins the match id and the club id.
  // `over` is applied before `newEventFields`, so altered values go through the same building step
  // as valid ones.
  const convoke = (over: DocumentData = {}) =>
    setDoc(
      at('team_events/friendly_derby_nice'),
      newEventFields({ ...theirConvocation, categories: ['U15'], invitee_uids: [child.uid], ...over }),
    );

  // Only the first row passes. The others each put one value of the coach's own into an event that
  // reaches children of the other club. Free text is refused in every field tried here, not just
  // in the description. The two `starts_at` rows mean 14 March at 22:45 and 15 March at 18:45, as
  // months count from 0.
  test.each<[string, DocumentData, boolean]>([
    ['as the match says', { opponent_name: 'FC Paris' }, true],
    ['against an opponent of his own', { opponent_name: 'Appelle-moi au 06…' }, false],
    ['for another hour', { starts_at: new Date(2099, 2, 14, 22, 45) }, false],
    ['for another day', { starts_at: new Date(2099, 2, 15, 18, 45) }, false],
    ['to another place', { city: 'Brest' }, false],
    ['to a place of his own', { location_label: 'Chez moi' }, false],
    ['under another title', { title: 'Appelle-moi au 06…' }, false],
    ['with a text of his own', { description: 'Appelle-moi au 06…' }, false],
    ['by an organizer of another name', { organizer_name: 'Appelle-moi au 06…' }, false],
  ])('are written for the other club %s', async (_, over, expected) => {
    storeAccepted(kit);
    await kit.signIn('coach', inClub('paris'));
    expect(await isAllowed(convoke(over))).toBe(expected);
  });

  test('are announced to the other club’s children in our words', async () => {
    storeAccepted(kit);
    await kit.signIn('coach', inClub('paris'));
    await convoke();
    const told = () => kit.storedIn('push_outbox').length;
    const event = { ...theirConvocation, id: 'friendly_derby_nice' };
    expect(await tell({ ...convocation(event, [child.uid]), body: 'Appelle-moi au 06…' })).toBe(0);
    // Array elements are evaluated from left to right, so `told()` counts after the notice has
    // been sent. A count of 1 also shows that the reworded notice before it left nothing in the
    // outbox.
    expect([await tell(convocation(event, [child.uid])), told()]).toEqual([1, 1]);
  });

  test('fall with it for either club, and all who are convoked hear it in our words', async () => {
    // Sets up the match and one event of nice, signs in a coach of `club`, then tries the two
    // steps of a cancellation: marking the event and telling those convoked. The result is a pair,
    // one answer for each step. `text` replaces both the stored reason and the body of the notice.
    const fall = async (club: string, status: string, text?: string) => {
      storeAccepted(kit, { status });
      storeEvent(kit, 'e', { friendly_match_id: 'derby', club_id: 'nice' });
      await kit.signIn('coach', inClub(club));
      const cancellation_reason = text ?? 'Le match amical est annulé.';
      // The notice is built from the match as it is stored, so `storeAccepted` has to run first.
      const notice = friendlyFell(friendlyMatchFromFirestore('derby', kit.storedIn('friendly_matches')[0] ?? {}), 'e');
      return [
        await isAllowed(
          updateDoc(at('team_events/e'), stamped({ cancelled_at: serverTimestamp(), cancellation_reason })),
        ),
        (await tell({ ...notice, body: text ?? notice.body })) === 1,
      ];
    };
    // Each later call changes one condition of this one. The coach of paris may cancel the event
    // of nice because both clubs play the match; lille does not play, an ACCEPTED match has not
    // fallen, and a text of one's own is refused for the event and for the notice.
    expect(await fall('paris', 'CANCELLED')).toEqual([true, true]);
    expect(await fall('lille', 'CANCELLED')).toEqual([false, false]);
    expect(await fall('paris', 'ACCEPTED')).toEqual([false, false]);
    expect(await fall('paris', 'CANCELLED', 'Appelle-moi au 06…')).toEqual([false, false]);
  });
});

test('the people of its clubs write to each other about a match, never to a minor', async () => {
  const people = {
    office: await kit.person('club', inClub('nice')),
    player: await kit.person('player', inClub('nice')),
    minor: await kit.person('coach', { profile: { age: 16, club_id: 'nice' } }),
    stranger: await kit.person('coach', inClub('lille')),
  };
  storeAccepted(kit);
  // Returns the names of the people whom a coach of `club` can reach. The coach is unverified, so
  // what gets through does not depend on that check.
  const heard = async (club: string) => {
    await kit.signIn('coach', { ...inClub(club), is_verified: false });
    const attempts = Object.entries(people).map(([name, { uid }]) => [
      name,
      () => addDoc(collection(requireDb(), 'push_outbox'), pushTo(uid)),
    ]);
    return allowed(Object.fromEntries(attempts));
  };
  // Declared after `heard` but in place before `heard` is first called. The sender is looked up
  // when a push is built, so it is whoever is signed in at that moment.
  const pushTo = (recipient_uid: string) => ({
    recipient_uid,
    title: 'Match amical',
    body: 'Vos vestiaires ?',
    data: { matchId: 'derby' },
    sender_uid: signedInAccount()?.uid,
    created_at: serverTimestamp(),
  });
  // The two calls must follow each other, as each signs in another coach. From paris only the
  // office of nice is reached, not its player or its coach of 16; from lille only the coach of
  // lille.
  expect([await heard('paris'), await heard('lille')]).toEqual([['office'], ['stranger']]);
});
