/** Who declares a team's needs, and who decides on a player's move inside the club. */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { allowed } from '@tests/refusals';
import { at } from '@tests/rules';
import { addDoc, collection, getDoc, getDocs, query, serverTimestamp, updateDoc, where } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

/**
 * One table of roles and clubs is run against the same set of attempts on needs and moves, and
 * each row lists the attempts that get through. The records belong to Lyon and are stored afresh
 * for each row, so the rows differ only in who is signed in. Attempts missing from all rows, such
 * as reopening a move, are forbidden to everybody here.
 */
const kit = startKit();

// The lists are compared in order and must follow the order of the attempts below. A coach may
// propose a move, but only the club account accepts one.
test.each<[Role, string, string[]]>([
  ['coach', 'lyon', ['declare a need', 'read the needs', 'read a search', 'close a search', 'propose a move']],
  [
    'club',
    'lyon',
    ['declare a need', 'read the needs', 'read a search', 'close a search', 'propose a move', 'accept a move'],
  ],
  ['coach', 'paris', ['read a search']],
  ['player', 'lyon', []],
])('a %s of %s may %j', async (role, club, expected) => {
  const { uid } = await kit.signIn(role, inClub(club));
  const { records } = kit.backend;
  // The Paris coach may read this external search by its id, though not list Lyon's needs.
  records.set('club_roster_needs/search', { club_id: 'lyon', scope: 'external', status: 'open' });
  records.set('club_internal_moves/done', { club_id: 'lyon', status: 'completed' });
  // Skipping a step and accepting both start from this record. The skip is tried first and has to
  // fail, or the move would no longer be 'proposed' when it is accepted.
  records.set('club_internal_moves/new', { club_id: 'lyon', status: 'proposed' });
  const db = requireDb();
  const stamps = { created_at: serverTimestamp(), updated_at: serverTimestamp() };
  const change = (id: string, status: string) => () =>
    updateDoc(at(`club_internal_moves/${id}`), { status, updated_at: serverTimestamp() });
  expect(
    await allowed({
      'declare a need': () =>
        addDoc(collection(db, 'club_roster_needs'), { club_id: 'lyon', created_by_uid: uid, ...stamps }),
      'read the needs': () => getDocs(query(collection(db, 'club_roster_needs'), where('club_id', '==', 'lyon'))),
      'read a search': () => getDoc(at('club_roster_needs/search')),
      'close a search': () =>
        updateDoc(at('club_roster_needs/search'), { status: 'closed', updated_at: serverTimestamp() }),
      'give a search to another club': () =>
        updateDoc(at('club_roster_needs/search'), {
          club_id: club,
          created_by_uid: uid,
          updated_at: serverTimestamp(),
        }),
      'propose a move': () =>
        addDoc(collection(db, 'club_internal_moves'), {
          club_id: 'lyon',
          proposed_by_uid: uid,
          status: 'proposed',
          ...stamps,
        }),
      'propose a decided move': () =>
        addDoc(collection(db, 'club_internal_moves'), {
          club_id: 'lyon',
          proposed_by_uid: uid,
          status: 'accepted',
          ...stamps,
        }),
      'reopen a move': change('done', 'proposed'),
      'skip a step': change('new', 'completed'),
      'accept a move': change('new', 'accepted'),
    }),
  ).toEqual(expected);
});
