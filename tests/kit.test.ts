/*
 * Tests the kit itself: its phones, restart, clean-up, clock, faults and offline switch. The tests
 * share one backend, which the kit clears after each of them, so people are signed in anew in each
 * test that needs them. Reads through the Firestore client show what a session may see, while
 * `kit.backend.records` shows what the server holds. Order matters once: the test that expects
 * nobody signed in follows one that ends with a parent signed in.
 */
import { doc, getDoc, onSnapshot, serverTimestamp, setDoc, Timestamp, updateDoc } from 'firebase/firestore';
import { getFirebaseAuth } from '@/core/backend/accounts';
import { requireDb } from '@/core/backend/documents';
import { now } from '@/core/time';
import { startKit } from './kit';

const kit = startKit();
const own = (uid: string) => doc(requireDb(), `users/${uid}`);

test('two phones act at once, each with its own session', async () => {
  const coach = await kit.signIn('coach');
  const player = await kit.phone('player', { city: 'Nantes' });
  expect((await getDoc(own(coach.uid))).get('role')).toBe('coach');
  const readPapers = () => getDoc(doc(own(player.uid), 'documents/licence')); // only their owner may
  // Called outside `player.run`, this uses the coach's session; the same function succeeds below
  // on the player's phone.
  await expect(readPapers()).rejects.toMatchObject({ code: 'permission-denied' });
  const city = await player.run(async () => {
    await Promise.resolve(); // still this phone's connection after an `await`
    await readPapers();
    return (await getDoc(own(player.uid))).get('city');
  });
  expect(city).toBe('Nantes');
});

test('a restart keeps the session, the next test starts without one', async () => {
  const parent = await kit.signIn('parent');
  await kit.restart();
  await getFirebaseAuth()?.authStateReady();
  expect(getFirebaseAuth()?.currentUser?.uid).toBe(parent.uid);
});

test('nothing is left of the test before', async () => {
  await getFirebaseAuth()?.authStateReady();
  expect(getFirebaseAuth()?.currentUser).toBeNull();
  expect(kit.backend.records.list('users')).toEqual([]);
});

test('the application and the server share one clock', async () => {
  kit.setTime('2026-10-03T15:00:00Z');
  const { uid } = await kit.signIn('player');
  kit.passTime(60_000);
  await updateDoc(own(uid), { last_active_at: serverTimestamp() });
  const stored: unknown = (await getDoc(own(uid))).get('last_active_at');
  expect(stored instanceof Timestamp && stored.toDate()).toEqual(new Date('2026-10-03T15:01:00Z'));
  expect(now()).toEqual(new Date('2026-10-03T15:01:00Z'));
});

test('a chosen write fails until it is repaired', async () => {
  const { uid } = await kit.signIn('player');
  kit.failWrite(`users/${uid}`, 'OUT_OF_RANGE');
  await expect(updateDoc(own(uid), { city: 'Brest' })).rejects.toMatchObject({ code: 'out-of-range' });
  kit.repair();
  await updateDoc(own(uid), { city: 'Brest' });
});

test('what happens offline arrives when the network is back', async () => {
  const { uid } = await kit.signIn('player');
  const seen: unknown[] = [];
  const stop = onSnapshot(own(uid), snapshot => seen.push(snapshot.get('city')));
  // Waits for a first answer, so that the listener has "Lyon" before the network goes.
  await getDoc(own(uid));
  await kit.goOffline();
  // Not awaited here: the promise settles when the server confirms the write, which cannot happen
  // offline.
  const written = setDoc(own(uid), { city: 'Metz' }, { merge: true });
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(kit.backend.records.get(`users/${uid}`)?.city).toBe('Lyon');
  await kit.goOnline();
  await written;
  expect(kit.backend.records.get(`users/${uid}`)?.city).toBe('Metz');
  // "Metz" comes once: the local write already notifies the listener, and the confirmation changes
  // nothing but metadata.
  expect(seen).toEqual(['Lyon', 'Metz']);
  stop();
});
