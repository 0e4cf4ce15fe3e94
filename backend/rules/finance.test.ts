/** A club's ledger belongs to whoever runs the club. */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import {
  collection,
  deleteDoc,
  getAggregateFromServer,
  query,
  serverTimestamp,
  setDoc,
  sum,
  updateDoc,
  where,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();

/**
 * Builds a complete entry that the rules accept as it stands. `over` is spread last, so a case
 * replaces just the fields it names and a refusal can be put down to them. Months count from 0, so
 * the entry date is 1 March 2026.
 */
const entry = (created_by_uid: string, over = {}) => ({
  club_id: 'lyon',
  type: 'cotisation',
  amount_eur: 20.15,
  label: 'Licence',
  category: 'Licence',
  entry_date: new Date(2026, 2, 1),
  created_by_uid,
  created_by_name: null,
  member_uid: null,
  member_name: null,
  team_id: null,
  status: 'active',
  created_at: serverTimestamp(),
  updated_at: serverTimestamp(),
  deleted_at: null,
  ...over,
});

const ENTRY = 'club_finance_entries/e';
const NEW = `club_finance_entries/${AUTOMATIC}`;
/**
 * A withdrawal keeps the record and sets the status and the date together; the second test shows
 * that the status alone is refused.
 */
const withdrawal = { status: 'cancelled', deleted_at: serverTimestamp() };

beforeEach(() => {
  storeClub(kit, 'lyon');
  // `serverTimestamp()` is only a marker that a client write resolves. This record goes straight
  // into the backend, so real dates replace both markers.
  const times = { created_at: new Date(), updated_at: new Date() };
  kit.backend.records.set(ENTRY, { ...entry('boss'), ...times });
});

const READS = ['list', 'add up'];

// `toEqual` compares order too, so an expected list must follow the key order of `attempts`.
// `delete` stands in no list: it is refused even to the club that may withdraw the same entry.
it.each([
  ['club', inClub('lyon'), [...READS, 'note', 'correct', 'withdraw']],
  ['club', inClub('paris'), []],
  ['club', { ...inClub('lyon'), is_active: false }, []],
  ['coach', inClub('lyon'), []],
  ['player', inClub('lyon'), []],
  ['admin', {}, [...READS, 'list those of all clubs']],
] as const)('a %s (%j) may %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  const ofLyon = where('club_id', '==', 'lyon');
  const attempts = {
    list: () => list('club_finance_entries', ofLyon),
    'add up': () =>
      getAggregateFromServer(query(collection(requireDb(), 'club_finance_entries'), ofLyon), {
        total: sum('amount_eur'),
      }),
    'list those of all clubs': () => list('club_finance_entries', where('club_id', 'in', ['lyon', 'paris'])),
    note: () => setDoc(at(NEW), entry(uid)),
    correct: () => updateDoc(at(ENTRY), stamped({ amount_eur: 30 })),
    withdraw: () => updateDoc(at(ENTRY), stamped(withdrawal)),
    delete: () => deleteDoc(at(ENTRY)),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it('refuses what would falsify the totals or the author', async () => {
  // The table above shows that this account may note and correct, so the refusals below come from
  // the changed fields and not from the role.
  const { uid } = await kit.signIn('club', inClub('lyon'));
  const note = (over: object) => () => setDoc(at(NEW), entry(uid, over));
  const correct = (over: object) => () => updateDoc(at(ENTRY), stamped(over));
  const attempts = {
    'a negative amount': note({ amount_eur: -5 }),
    'half a cent': note({ amount_eur: 0.005 }),
    'an amount that is no number': note({ amount_eur: '20' }),
    'an unknown type': note({ type: 'don' }),
    'another author': note({ created_by_uid: 'boss' }),
    'an earlier time': note({ created_at: new Date(0) }),
    'withdrawn without a date': correct({ status: 'cancelled' }),
    'another club': correct({ club_id: 'paris' }),
    'another author later': correct({ created_by_uid: uid }),
  };
  expect(await allowed(attempts)).toEqual([]);
});
