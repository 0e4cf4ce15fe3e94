/** What coaches prepare stays among a club's staff, and what they send reaches their own players. */
import { inClub, storeClub } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { type Person, startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { type DocumentData, deleteDoc, getDoc, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';

const kit = startKit();

// `as const` keeps the roles as literal types, which `signIn` can take. The last column lists the
// only attempts that may pass, the same for all three collections.
it.each([
  ['coach', inClub('lyon'), ['read', 'write']],
  ['player', inClub('lyon'), []],
  ['coach', inClub('paris'), []],
] as const)('a %s (%j) may %j plans, reports and talks', async (role, over, expected) => {
  storeClub(kit, 'lyon');
  const { uid } = await kit.signIn(role, over);
  for (const name of ['match_talk_briefs', 'smart_tactics_plans', 'smart_tactics_reports']) {
    // The stored document belongs to `boss`, so `take over` really changes its author.
    kit.backend.records.set(`${name}/t`, {
      ...{ event_id: 'e', club_id: 'lyon', created_by: 'boss', opponent_notes: 'Leur 9 décroche' },
    });
    const attempts = {
      // Rules judge a query by its filters, not by the documents it finds, so the club has to be
      // named in the query itself.
      read: () => list(name, where('event_id', '==', 'e'), where('club_id', '==', 'lyon')),
      // The honest write names the signed-in person as its author. The forged one below goes to
      // another id, so it is a creation too and not a change of this document.
      write: () => setDoc(at(`${name}/new`), { event_id: 'e', club_id: 'lyon', created_by: uid }),
      'write as somebody else': () => setDoc(at(`${name}/forged`), { club_id: 'lyon', created_by: 'boss' }),
      'take over': () => updateDoc(at(`${name}/t`), { created_by: uid }),
    };
    expect(await allowed(attempts)).toEqual(expected);
  }
});

it('keeps the notes of a deleted event from whoever makes its id again', async () => {
  const { uid } = await kit.signIn('coach');
  // The note dates from 10 January; the test turns on which side of that day the event was made.
  const tag = { event_id: 'e', created_by: 'boss', note: 'Fatiguée', created_at: new Date(2026, 0, 10) };
  kit.backend.records.set('smart_tactics_live_tags/t', tag);
  // Stores the event anew under the same id with another creation date, then tries to read the
  // note. The signed-in coach organizes it both times, so the date alone decides.
  const reads = (created_at: Date) => {
    kit.backend.records.set('team_events/e', { organizer_uid: uid, invitee_uids: [], created_at });
    return isAllowed(getDoc(at('smart_tactics_live_tags/t')));
  };
  // The calls run one after the other, as each replaces the event. Made on 9 January, it is older
  // than the note and opens it; made on 11 January, it only reuses the id and the note stays shut.
  expect([await reads(new Date(2026, 0, 9)), await reads(new Date(2026, 0, 11))]).toEqual([true, false]);
});

it('lets only checked staff of the club send instructions, in their own name', async () => {
  // Signs in as `who` before sending, so each call changes the session. Every call below uses a
  // new id, which keeps each one a creation. `over` can replace any field but the time.
  const send = async (who: Person, id: string, over: DocumentData = {}) => {
    await kit.signIn(who);
    const share = { author_uid: who.uid, club_id: 'lyon', title: 'Pressing', recipient_uids: ['lea'], ...over };
    return isAllowed(setDoc(at(`tactical_shares/${id}`), { ...share, created_at: serverTimestamp() }));
  };
  const coach = await kit.person('coach', inClub('lyon'));
  expect([await send(coach, 'a'), await send(coach, 'b', { author_uid: 'somebody' })]).toEqual([true, false]);
  // Differs from the coach who may send in `is_verified` alone.
  expect(await send(await kit.person('coach', { ...inClub('lyon'), is_verified: false }), 'c')).toBe(false);
  expect(await send(await kit.person('coach', inClub('paris')), 'd')).toBe(false);
  expect(await send(await kit.person('player', inClub('lyon')), 'e')).toBe(false);
});

it('opens the notes of a match to its staff, who may remove them', async () => {
  storeEvent(kit, 'derby', { event_type: 'friendly' });
  kit.backend.records.set('smart_tactics_live_tags/t', {
    event_id: 'derby',
    club_id: 'lyon',
    created_by: 'organizer',
    created_at: new Date(),
  });
  // Answers with two booleans: whether the person may list the notes of the match, and whether
  // they may delete one.
  const may = async (role: 'coach' | 'player', club: string) => {
    await kit.signIn(role, inClub(club));
    return [
      await isAllowed(
        list('smart_tactics_live_tags', where('event_id', '==', 'derby'), where('club_id', '==', 'lyon')),
      ),
      await isAllowed(deleteDoc(at('smart_tactics_live_tags/t'))),
    ];
  };
  expect(await may('player', 'lyon')).toEqual([false, false]);
  expect(await may('coach', 'paris')).toEqual([false, false]);
  // The staff member comes last because this deletion succeeds. Earlier, it would take away the
  // note that the refused people are tried on.
  expect(await may('coach', 'lyon')).toEqual([true, true]);
});

it('shows an instruction to its recipients in the sender’s club', async () => {
  // Asks as the app would, for instructions addressed to the reader within the club `lyon`. The
  // club in the query is fixed, whatever club the reader belongs to.
  const reads = async (who: Person) => {
    await kit.signIn(who);
    const own = where('recipient_uids', 'array-contains', who.uid);
    return isAllowed(list('tactical_shares', own, where('club_id', '==', 'lyon')));
  };
  const [own, other] = [await kit.person('player', inClub('lyon')), await kit.person('player', inClub('paris'))];
  // Both players are recipients, so the second one's refusal comes from the club and not from a
  // missing name in the list. The people are made first because their uids go into the document.
  kit.backend.records.set('tactical_shares/s', { club_id: 'lyon', recipient_uids: [own.uid, other.uid] });
  expect([await reads(own), await reads(other)]).toEqual([true, false]);
});
