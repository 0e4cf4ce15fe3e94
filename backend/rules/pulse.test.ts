/** The deployed access rules of the Pulse leaderboard and of a player's weekly goal, asked through the client SDK. */

import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { type DocumentData, deleteDoc, doc, getDoc, serverTimestamp, setDoc } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();

/**
 * The name, the club, the level and the category repeat those of ACCOUNT. A change to one of them
 * has to be made in both, or the valid entry is refused along with the others.
 */
const ENTRY = {
  display_name: 'Léa Martin',
  city: 'Lyon',
  level: 'R1',
  category: 'Seniors',
  club_id: 'lyon',
  pulse_avg: 7.4,
  matches_count: 3,
  goals: 2,
  assists: 1,
  motm_count: 0,
};
const ACCOUNT = { display_name: 'Léa Martin', profile: { club_id: 'lyon', level: 'R1', category: 'Seniors', age: 25 } };

/**
 * The time can be overridden because it comes before the spread; the row about last week depends
 * on that.
 */
const write = (uid: string, over: DocumentData = {}) =>
  setDoc(doc(requireDb(), `player_pulse/${uid}`), { ...ENTRY, updated_at: serverTimestamp(), ...over });

// The refused rows each change one field of an accepted entry. Names and towns are tested with
// whole messages, since every member can read the leaderboard and it must not serve to write to
// them.
test.each<[string, DocumentData, boolean]>([
  ['as it is', {}, true],
  ['with a rating beyond ten', { pulse_avg: 11 }, false],
  ['with a rating that is no number', { pulse_avg: '7' }, false],
  ['with more matches than a phone reads', { matches_count: 41 }, false],
  ['with goals below zero', { goals: -1 }, false],
  ['under another name', { display_name: 'Rendez-vous ce soir au parking' }, false],
  ['with a message for a town', { city: 'Appelle-moi au 06' }, false],
  ['of another club', { club_id: 'paris' }, false],
  ['with a field of its own', { message: 'Salut' }, false],
  ['from last week', { updated_at: new Date('2020-01-01') }, false],
])('a player’s entry %s is taken: %s', async (_, over, isTaken) => {
  const { uid } = await kit.signIn('player', ACCOUNT);
  expect(await isAllowed(write(uid, over))).toBe(isTaken);
});

// A child's entry needs two things at once, a shortened name and no club. 'a full name' leaves out
// only the first and 'a club' only the second, because whatever a row does not mention comes from
// ENTRY.
test.each<[string, DocumentData, boolean]>([
  ['a first name and an initial', { display_name: 'Léa M.', club_id: null }, true],
  ['a full name', { club_id: null }, false],
  ['a message for a name', { display_name: 'Ajoute-moi-sur-snap', club_id: null }, false],
  ['a club', { display_name: 'Léa M.' }, false],
])('a child’s entry shows %s: %s', async (_, over, isTaken) => {
  // The spread is shallow, so the profile is spread again to change the age alone. Without that
  // the club, the level and the category would be lost, and the entry could be refused for not
  // matching the account.
  const { uid } = await kit.signIn('player', { ...ACCOUNT, profile: { ...ACCOUNT.profile, age: 14 } });
  expect(await isAllowed(write(uid, over))).toBe(isTaken);
});

test('members read the leaderboard, and write nobody else’s entry; strangers see nothing', async () => {
  const { uid } = await kit.signIn('player', ACCOUNT);
  await write(uid);
  const other = await kit.phone('coach', inClub('lyon'));
  // A function, so that requireDb is asked anew inside the other phone's run and after each change
  // of account.
  const entry = () => doc(requireDb(), `player_pulse/${uid}`);
  await other.run(async () => {
    expect(await isAllowed(getDoc(entry()))).toBe(true);
    expect(await isAllowed(write(uid, { pulse_avg: 1 }))).toBe(false);
    expect(await isAllowed(deleteDoc(entry()))).toBe(false);
  });
  await kit.signOut();
  expect(await isAllowed(getDoc(entry()))).toBe(false);
  // The operator comes last: the deletion succeeds and needs an entry that the coach and the
  // stranger have failed to touch.
  await kit.signIn('admin');
  expect(await isAllowed(deleteDoc(entry()))).toBe(true);
});

test.each<[string, DocumentData, boolean]>([
  ['three sessions a week', { weekly_sessions_target: 3 }, true],
  ['a focus', { weekly_focus: 'Pied faible' }, true],
  ['no session at all', { weekly_sessions_target: 0 }, false],
  ['a very long focus', { weekly_focus: 'x'.repeat(201) }, false],
  ['something else', { note: 'x' }, false],
])('a player aims at %s: %s', async (_, fields, isTaken) => {
  const { uid } = await kit.signIn('player');
  // The path keeps the player's uid whoever calls this, so from the coach's phone it aims at the
  // player's goal. That must fail even in the rows whose fields are valid.
  const aim = () =>
    setDoc(doc(requireDb(), `users/${uid}/v3_prefs/career`), { ...fields, updated_at: serverTimestamp() });
  expect(await isAllowed(aim())).toBe(isTaken);
  const other = await kit.phone('coach');
  expect(await other.run(() => isAllowed(aim()))).toBe(false);
});
