/*
 * Runs the brain state's reading and saving against the test kit's backend and compares two
 * numbers: the xp in `userStateStore` and the xp in the account's document. Most tests put a
 * document straight into the backend's records, hydrate, earn points through `recordV3UserAction`,
 * flush, and then look at both sides. Emptying the store stands for a restart or a sign-out,
 * because `brainState.ts` then forgets what it has read while the device copy stays. The last
 * tests check the record's parsing and the single award for a complete profile.
 */
import { type Person, startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { REFUSED } from '@tests/refusals';
import { computeHealthSnapshot } from '@/core/userState/health';
import { computeProgression, STARTING_PROGRESSION } from '@/core/userState/progression';
import { userStateStore } from '@/core/userState/userStateStore';
import { flushBrainState, hydrateBrainState, loadBrainStateRemote, saveBrainStateRemote } from './brainState';
import { type BrainState, fromFirestoreDoc, toFirestoreDoc } from './brainStateRecord';
import { NEUTRAL_HEALTH_INPUT } from './healthInput';
import { maybeRecordProfileCompletion, recordV3UserAction, resetProfileCompletionAwardCache } from './recordUserAction';

const kit = startKit();
const health = computeHealthSnapshot(NEUTRAL_HEALTH_INPUT);
/**
 * Only `xp` varies. Level and rank stay those computed from a score of 0, whatever xp is passed.
 */
const stateWith = (xp: number): BrainState => ({
  version: 1,
  health,
  progression: { ...computeProgression({ globalScore: 0, streakDays: 0 }), xp },
});
const recordOf = ({ uid }: Person, over = {}) => ({ ...userOf('player', over), uid });
const store = ({ uid }: Person, data: object) => kit.backend.records.set(`users/${uid}/v3_brain/state`, { ...data });
/**
 * Goes through the real parser, so it is undefined for a missing document and also for one of a
 * newer version.
 */
const storedXp = ({ uid }: Person) =>
  fromFirestoreDoc(kit.backend.records.get(`users/${uid}/v3_brain/state`))?.progression.xp;
const heldXp = () => userStateStore.get()?.progression.xp;

/** As the session does it. */
async function leave() {
  await kit.signOut();
  userStateStore.reset();
}

// Emptying the store also drops the visit held in a module variable of `brainState.ts`, so a test
// doesn't go on with the read of the one before.
beforeEach(() => {
  userStateStore.reset();
  resetProfileCompletionAwardCache();
});

test('points earned while the state is being read are added to it', async () => {
  const me = await kit.signIn('player');
  store(me, toFirestoreDoc(stateWith(390)));
  // Not awaited on purpose: both actions must reach the store before the document does. The visit
  // has read 0 xp by then, so the 11 held count as gained, and 390 + 11 makes 401.
  const reading = hydrateBrainState(me.uid);
  recordV3UserAction(recordOf(me), 'send_message');
  recordV3UserAction(recordOf(me), 'view_reel');
  expect(heldXp()).toBe(11);
  await reading;
  expect(userStateStore.get()?.progression).toMatchObject({ xp: 401, level: 3, rankLabel: 'Confirmé' });
  await flushBrainState(me.uid);
  expect(storedXp(me)).toBe(401);
});

test('one account’s points are never the next one’s', async () => {
  const first = await kit.signIn('player');
  recordV3UserAction(recordOf(first), 'join_match');
  await flushBrainState(first.uid);
  await leave();
  const second = await kit.signIn('coach');
  // The signed-in account is already the second one, so these points must reach neither the store
  // nor a document.
  recordV3UserAction(recordOf(first), 'join_match'); // a command of the first account that ends late
  await hydrateBrainState(second.uid);
  // Does nothing, since `visitOf` gives no visit for an account that isn't signed in. The first
  // document keeps the 25 saved before leaving.
  await flushBrainState(first.uid);
  await flushBrainState(second.uid);
  expect([heldXp(), storedXp(first), storedXp(second)]).toEqual([undefined, 25, undefined]);

  await leave();
  await kit.signIn(first);
  await hydrateBrainState(first.uid);
  expect(heldXp()).toBe(25);
});

test('after a failed read the document stays as it is, until it has been read', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const me = await kit.signIn('player');
  store(me, toFirestoreDoc(stateWith(500)));
  await kit.goOffline();
  await hydrateBrainState(me.uid);
  // The store holds 25 although the document has 500. The flush below tries the read again, fails,
  // and therefore writes to the device only.
  recordV3UserAction(recordOf(me), 'join_match');
  await flushBrainState(me.uid);
  expect([heldXp(), storedXp(me)]).toEqual([25, 500]);

  await kit.goOnline();
  // This flush reads before it writes: 500 from the document plus the 25 earned since makes 525.
  // Saving the 25 without that read is what the test rules out.
  await flushBrainState(me.uid);
  expect([heldXp(), storedXp(me)]).toEqual([525, 525]);
  jest.restoreAllMocks();
});

test('points that only the device has outlast a restart', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const me = await kit.signIn('player');
  store(me, toFirestoreDoc(stateWith(100)));
  await hydrateBrainState(me.uid);
  await kit.goOffline();
  recordV3UserAction(recordOf(me), 'join_match');
  await flushBrainState(me.uid);
  // The failed save left a device copy with 125 xp and its unsent mark. After the reset the
  // document offers 100, and the copy wins because it is marked and has more. The next flush then
  // brings the document to 125.
  userStateStore.reset();
  await kit.goOnline();
  await hydrateBrainState(me.uid);
  await flushBrainState(me.uid);
  expect([heldXp(), storedXp(me)]).toEqual([125, 125]);
  jest.restoreAllMocks();
});

test('without a network, the device has what the document had at the last start', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const me = await kit.signIn('player');
  store(me, toFirestoreDoc(stateWith(300)));
  await hydrateBrainState(me.uid);
  // Without this reset the finished read would be shared, and the second hydration wouldn't turn
  // to the device copy that the first one made.
  userStateStore.reset();
  await kit.goOffline();
  await hydrateBrainState(me.uid);
  expect(heldXp()).toBe(300);
  jest.restoreAllMocks();
});

test('a newer version’s document is neither read nor replaced', async () => {
  const me = await kit.signIn('player');
  const newer = { ...toFirestoreDoc(stateWith(900)), version: 2 };
  store(me, newer);
  await hydrateBrainState(me.uid);
  recordV3UserAction(recordOf(me), 'join_match');
  await flushBrainState(me.uid);
  expect(heldXp()).toBe(25);
  // Compares the raw record, as `storedXp` can't read version 2. Even an added `updated_at` would
  // fail here.
  expect(kit.backend.records.get(`users/${me.uid}/v3_brain/state`)).toEqual(newer);
});

test('another device’s points are not lost to an older copy', async () => {
  const me = await kit.signIn('player');
  store(me, toFirestoreDoc(stateWith(300)));
  // The higher total is kept, not the sum: 120 against 300 leaves 300, not 420.
  await saveBrainStateRemote(me.uid, stateWith(120));
  expect(storedXp(me)).toBe(300);
});

test('nobody reads or writes the state of somebody else', async () => {
  const me = await kit.signIn('player');
  const other = await kit.phone('coach');
  await saveBrainStateRemote(me.uid, stateWith(10));
  await expect(other.run(() => loadBrainStateRemote(me.uid))).rejects.toMatchObject(REFUSED);
  await expect(other.run(() => saveBrainStateRemote(me.uid, stateWith(999)))).rejects.toThrow();
  expect(storedXp(me)).toBe(10);
});

// The last column is the progression expected. A part that isn't a map makes the whole state
// undefined, while a map with missing fields is filled with defaults.
test.each([
  ['without a progression', { progression: null }, undefined],
  ['without a health snapshot', { health: 'ACTIVE' }, undefined],
  ['with a streak of 0', { progression: { streak_days: 0 } }, { ...STARTING_PROGRESSION, streakDays: 0, badges: [] }],
])('a document %s', (_what, over, progression) => {
  // The spread replaces the whole `progression`, so the xp of 10 is gone in the third case and the
  // starting value is expected.
  expect(fromFirestoreDoc({ ...toFirestoreDoc(stateWith(10)), ...over })?.progression).toEqual(progression);
});

test('a complete profile earns its points once, also after a restart', async () => {
  const me = await kit.signIn('coach');
  // A name and a city are 20 of 110 points; the rest makes 95 and 110.
  const profile = { bio: 'Formateur', diploma: 'BEF', specialties: ['Gardiens'] };
  const almost = { ...recordOf(me, { role: 'coach', profile: { ...profile, specialties: [] } }) };
  const complete = { ...recordOf(me, { role: 'coach', profile }) };
  await maybeRecordProfileCompletion(almost);
  expect(heldXp()).toBeUndefined();
  // Both calls start before either has ended, so this also covers two awards racing each other: 15
  // points, not 30.
  await Promise.all([maybeRecordProfileCompletion(complete), maybeRecordProfileCompletion(complete)]);
  expect(heldXp()).toBe(15);
  // Only the cache is emptied. The store keeps its 15 points, so a second award would show as 30.
  resetProfileCompletionAwardCache();
  await maybeRecordProfileCompletion(complete);
  expect(heldXp()).toBe(15);
});
