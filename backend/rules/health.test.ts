/** The deployed access rules of check-ins and programs, asked through the client SDK. */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import { deleteDoc, getDoc, limit, orderBy, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';

const kit = startKit();
const TODAY = '2026-03-14';

/**
 * A check-in for the club and day that the coach's list asks for; `over` comes last and replaces
 * single fields.
 */
const checkinOf = (uid: string, over = {}) => ({
  uid,
  club_id: 'lyon',
  date_key: TODAY,
  fatigue: 6,
  created_at: serverTimestamp(),
  ...over,
});

test.each([
  ['the club’s checked coach', 'coach', inClub('lyon'), ['get', 'list']],
  ['the club’s unchecked coach', 'coach', { ...inClub('lyon'), is_verified: false }, []],
  ['another club’s checked coach', 'coach', inClub('paris'), []],
  ['a team-mate', 'player', inClub('lyon'), []],
  ['a sponsor', 'sponsor', {}, []],
] as const)('%s may do this with a player’s check-in', async (_who, role, account, expected) => {
  const player = await kit.phone('player', inClub('lyon'));
  // The player writes the check-in from a phone of their own, under the same rules, before the
  // reader signs in.
  await player.run(() => setDoc(at(`wellness_checkins/${AUTOMATIC}`), checkinOf(player.uid)));
  const { uid } = await kit.signIn(role, account);
  const attempts = {
    get: () => getDoc(at(`wellness_checkins/${AUTOMATIC}`)),
    // The coach's access runs through the club: this query is fixed to lyon and one day. `listOf`
    // below asks by player without naming a club and is refused even to the checked coach.
    list: () =>
      list(
        'wellness_checkins',
        where('club_id', '==', 'lyon'),
        where('date_key', '==', TODAY),
        orderBy('created_at', 'desc'),
        limit(80),
      ),
    listOf: () => list('wellness_checkins', where('uid', '==', player.uid), orderBy('created_at', 'desc'), limit(5)),
    // Changing one letter gives an unused id of the same form, so this is a new check-in in the
    // player's name and not a change to the stored one.
    write: () => setDoc(at(`wellness_checkins/${AUTOMATIC.replace('a', 'b')}`), checkinOf(player.uid)),
    change: () => updateDoc(at(`wellness_checkins/${AUTOMATIC}`), { fatigue: 1 }),
    readProgress: () => getDoc(at(`users/${player.uid}/health_program_progress/mental`)),
    writeProgress: () =>
      setDoc(at(`users/${player.uid}/health_program_progress/mental`), stamped({ completed_days: [1] })),
  };
  // If both were the same account, the refusals would be about a player's own data.
  expect(uid).not.toBe(player.uid);
  expect(await allowed(attempts)).toEqual(expected);
});

test('a player writes their own check-ins, once and for their own club', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  const add = (id: string, over: object) => () => setDoc(at(`wellness_checkins/${id}`), checkinOf(uid, over));
  // Each case needs an id of its own: a second write to one id would count as a change, which is
  // refused below. An id of another form, `mine`, is refused too.
  const idOf = (letter: string) => AUTOMATIC.replace('a', letter);
  expect(
    await allowed({
      add: add(AUTOMATIC, {}),
      addWithoutClub: add(idOf('b'), { club_id: null }),
      addToOtherClub: add(idOf('c'), { club_id: 'paris' }),
      addWithOldDate: add(idOf('d'), { created_at: new Date(2020, 0, 1) }),
      addWithChosenId: add('mine', {}),
      read: () => list('wellness_checkins', where('uid', '==', uid), orderBy('created_at', 'desc'), limit(5)),
      // What is written stays: the author can neither change nor delete a check-in, though their
      // program progress remains writable.
      change: () => updateDoc(at(`wellness_checkins/${AUTOMATIC}`), { fatigue: 1 }),
      delete: () => deleteDoc(at(`wellness_checkins/${AUTOMATIC}`)),
      progress: () => setDoc(at(`users/${uid}/health_program_progress/mental`), stamped({ completed_days: [1] })),
    }),
  ).toEqual(['add', 'addWithoutClub', 'read', 'progress']);
});
