/**
 * The rules of friendly matches, tested with a raw client. The service's tests cover the normal
 * flows.
 */

import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { addDoc, collection, type DocumentData, doc, serverTimestamp, updateDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
const [SATURDAY, SUNDAY] = [new Date('2099-03-14'), new Date('2099-03-15')];
const counter_proposal = { proposed_by_club_id: 'paris', date: SUNDAY };
const CALLERS = {
  requester: ['club', 'lyon'],
  opponent: ['coach', 'paris'],
  'third club': ['club', 'lille'],
  'player of the opponent': ['player', 'paris'],
} as const;

test.each<[string, DocumentData, string[]]>([
  ['ACCEPTED', { status: 'CANCELLED' }, ['requester', 'opponent']],
  ['ACCEPTED', { status: 'PLAYED' }, ['requester', 'opponent']],
  ['OPEN', { status: 'CANCELLED' }, ['requester']],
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
  const allowed: string[] = [];
  for (const [caller, [role, club]] of Object.entries(CALLERS)) {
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

test.each<[string, DocumentData, boolean]>([
  ['for their club', {}, true],
  ['for another club', { requester_club_id: 'paris' }, false],
  ['in another’s name', { requester_uid: 'somebody' }, false],
  ['that is accepted already', { status: 'ACCEPTED', opponent_club_id: 'paris' }, false],
])('a coach proposes a match %s', async (_, over, allowed) => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const offer = { requester_uid: uid, requester_club_id: 'lyon', status: 'OPEN', date: SATURDAY, ...over };
  const write = addDoc(collection(requireDb(), 'friendly_matches'), { ...offer, created_at: serverTimestamp() });
  expect(await isAllowed(write)).toBe(allowed);
});
