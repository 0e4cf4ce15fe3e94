/*
 * Runs real sessions against the test kit's backend, from restart and sign-up to expiry and
 * sign-out. `open` starts a session and records the states it announces, so a test can check the
 * end state and also that no wrong state was shown on the way. The backend's records and accounts
 * are changed directly, as another device or a server function would do it. Expectations that
 * depend on a round trip wait with `until` or `reaches`.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { authService } from '@/core/auth/authService';
import { getFirebaseAuth } from '@/core/backend/accounts';
import { completeAuthGreeting, registerAuthGreetingListener } from '@/core/session/greeting';
import type { SessionState } from '@/core/session/useAuth';
import type { PlainRecord } from '../../backend/server/documents/records.ts';
import { createSession } from './session';

/**
 * Emptied by `splice` while it is run, so that a session or listener of one test is ended once and
 * doesn't reach the next.
 */
const endings: (() => void)[] = [];
afterEach(() => {
  for (const end of endings.splice(0)) end();
});
const kit = startKit();

/**
 * Subscribes before `start` runs, because arguments are evaluated in order. The other way round, a
 * state announced during the start would be absent from `seen`.
 */
function open() {
  const { state, commands, start } = createSession();
  const seen: SessionState[] = [];
  endings.push(
    state.subscribe(now => void seen.push(now)),
    start(),
  );
  // `firebaseUser` references the whole client, which a failed expectation would print.
  const plain = ({ firebaseUser, ...rest } = state.get()) => ({
    ...rest,
    firebaseUser: firebaseUser && { uid: firebaseUser.uid },
  });
  // Tries again until the state matches. Only the named fields are compared, so a test must name
  // `loading` or `claimLoading` if it depends on them.
  const reaches = (expected: object) => until(() => expect(plain()).toMatchObject(expected));
  return { ...commands, state, seen, reaches };
}

const stored = (uid: string) => kit.backend.records.get(`users/${uid}`);
/**
 * Spreads the stored record first, so that the fields a test doesn't name survive.
 */
const change = (uid: string, fields: PlainRecord) =>
  kit.backend.records.set(`users/${uid}`, { ...stored(uid), ...fields });

test('a session comes back after a restart, follows its record, and outlives it', async () => {
  const { uid } = await kit.signIn('player');
  await kit.restart();
  const session = open();
  await session.reaches({ loading: false, profile: { uid } });
  expect(session.seen.filter(({ loading, profile }) => !loading && !profile)).toEqual([]); // never a guest in between

  change(uid, { product_line: 'sponsor' }); // later changes don't pass the gate
  await session.reaches({ profile: { product_line: 'sponsor' } });
  // The account is still there without its record, so `firebaseUser` stays. `profileUnavailable`
  // must remain false, since that is kept for a profile that couldn't be loaded.
  kit.backend.records.delete(`users/${uid}`);
  await session.reaches({ profile: undefined, firebaseUser: { uid }, profileUnavailable: false });
});

test('a browser waits for the auth client only where somebody may be signed in', async () => {
  kit.store.isBrowsers = true;
  const session = open();
  expect(session.state.get().loading).toBe(false);
  const { uid } = await kit.signIn('player');
  await session.reaches({ profile: { uid } });
  // These extra sessions are never started; they only show what a fresh page would begin with.
  // Loading is true after a sign-in and false again once the sign-out is done.
  expect(createSession().state.get().loading).toBe(true);
  await session.signOut();
  await until(() => expect(createSession().state.get().loading).toBe(false));
});

test('a session writes the missing card, and follows a change that a server function makes', async () => {
  const { uid } = await kit.signIn('player');
  const card = () => kit.backend.records.get(`user_cards/${uid}`);
  // Deleted before the session opens, so the first expectation can be met only by a card that the
  // session causes to be written. The phone number is then expected in a document of its own
  // beneath the card.
  kit.backend.records.delete(`user_cards/${uid}`);
  open();
  await until(() => expect(card()).toMatchObject({ city: 'Lyon' }));
  change(uid, { city: 'Brest', phone: '06' });
  await until(() => expect(card()).toMatchObject({ city: 'Brest' }));
  expect(kit.backend.records.get(`user_cards/${uid}/contacts/phone`)).toEqual({ value: '06' });
});

test('an account of another line is signed out before anybody sees its profile', async () => {
  await kit.signIn('coach');
  const session = open();
  await session.reaches({ loading: false, firebaseUser: undefined });
  // The end state alone wouldn't show a profile that appeared briefly, so the whole record of
  // states is searched.
  expect(session.seen.some(({ profile }) => profile)).toBe(false);
  expect(getFirebaseAuth()?.currentUser).toBeNull();
});

test('the record of a sign-up arrives by itself and stays live, and the address can be verified', async () => {
  const session = open();
  const { uid, email } = await authService.signUp({
    email: 'lea@korvel.test',
    password: 'secret-de-test',
    role: 'player',
    display_name: 'Léa',
  });
  await session.reaches({ profile: { display_name: 'Léa' }, needsEmailVerification: true });
  change(uid, { city: 'Brest' });
  await session.reaches({ profile: { city: 'Brest' } });

  // False at first, because the account isn't verified yet on the server. After the update the
  // same command answers true, and the profile takes over the verification.
  expect(await session.refreshFirebaseUser()).toBe(false);
  kit.backend.accounts.update(uid, { email, emailVerified: true });
  expect(await session.refreshFirebaseUser()).toBe(true);
  await session.reaches({ profile: { email_verified: true }, needsEmailVerification: false });
});

test('an account that overtakes another wins, and gets nothing of its rights', async () => {
  const [admin, player] = [await kit.person('admin'), await kit.person('player')];
  const session = open();
  // The second sign-in follows at once, so answers for the administrator may still be on their way
  // when the player takes over.
  await kit.signIn(admin);
  await kit.signIn(player);
  await session.reaches({ profile: { uid: player.uid }, claimLoading: false, isAdmin: false });
  // The administrator's record changes first: a subscription left over from that account would
  // have its chance to show before the player's change arrives.
  change(admin.uid, { city: 'Ailleurs' });
  change(player.uid, { city: 'Ici' });
  await session.reaches({ profile: { city: 'Ici' } });
  const whilePlayer = session.seen.filter(({ firebaseUser }) => firebaseUser?.uid === player.uid);
  expect(whilePlayer.filter(({ isAdmin, profile }) => isAdmin || profile?.uid === admin.uid)).toEqual([]);
});

test('only the boolean claim makes an administrator, also one given after the sign-in', async () => {
  const { uid } = await kit.signIn('player');
  // The text 'true' is truthy but isn't the boolean, so it must not grant anything.
  kit.backend.accounts.setClaims(uid, { admin: 'true' });
  const session = open();
  await session.reaches({ profile: { uid }, claimLoading: false, isAdmin: false });
  kit.backend.accounts.setClaims(uid, { admin: true });
  expect(await session.refreshAdminClaim()).toBe(true);
  expect(session.state.get().isAdmin).toBe(true);
});

test('a start without a network says so, and goes on by itself when it is back', async () => {
  const { uid } = await kit.signIn('player');
  await kit.goOffline();
  const session = open();
  await session.reaches({ loading: false, profileUnavailable: true });
  await kit.goOnline();
  await session.reaches({ profileUnavailable: false, profile: { uid } });
});

test('signing out says goodbye once, clears the push token, and waits for the greeting', async () => {
  const { uid } = await kit.signIn('player', { display_name: 'Karim' });
  const session = open();
  // Waits until a token is stored; otherwise the later check that it has gone could pass without
  // anything being cleared.
  await until(() => expect(stored(uid)?.fcm_token).toEqual(expect.any(String)));
  const greet = jest.fn();
  endings.push(registerAuthGreetingListener(greet));

  // Two presses at once must lead to one goodbye. The token goes while the account is still signed
  // in, and the account itself leaves only after `completeAuthGreeting`.
  const presses = Promise.all([session.signOut(), session.signOut()]);
  await until(() => expect(stored(uid)?.fcm_token ?? undefined).toBeUndefined());
  expect(greet.mock.calls).toEqual([[{ kind: 'goodbye', displayName: 'Karim' }]]);
  expect(getFirebaseAuth()?.currentUser?.uid).toBe(uid);
  completeAuthGreeting();
  await presses;
  expect(session.state.get()).toMatchObject({ profile: undefined, firebaseUser: undefined });
});

test('neither a greeting that never ends nor a missing network keeps somebody signed in', async () => {
  const { uid } = await kit.signIn('player');
  const session = open();
  await until(() => expect(stored(uid)?.fcm_token).toEqual(expect.any(String)));
  // This listener never completes the greeting, so `signOut` has to stop waiting by itself, and it
  // can't reach the server either.
  endings.push(registerAuthGreetingListener(() => undefined));
  await kit.goOffline();
  await session.signOut();
  expect(getFirebaseAuth()?.currentUser).toBeNull();
});

test('a session that the server has ended keeps its screen until the same person is back', async () => {
  const { uid, email } = await kit.signIn('player');
  const session = open();
  await session.reaches({ profile: { uid }, claimLoading: false });
  kit.backend.accounts.update(uid, { password: 'changed-elsewhere' });
  // Forcing a new token makes the client notice that the server ended the session. The refusal is
  // expected here and therefore swallowed.
  await getFirebaseAuth()
    ?.currentUser?.getIdToken(true)
    .catch(() => undefined);
  await session.reaches({ hasExpired: true, profile: { uid } });

  // Empties the array in place, because the subscription goes on pushing into this same one. What
  // follows covers only the return: no state without a profile, and none that reads the claim
  // anew.
  session.seen.length = 0;
  await authService.signIn(email, 'changed-elsewhere');
  await session.reaches({ hasExpired: false, profile: { uid } });
  expect(session.seen.filter(({ profile, claimLoading }) => !profile || claimLoading)).toEqual([]);
  change(uid, { city: 'Brest' });
  await session.reaches({ profile: { city: 'Brest' } });

  // A deliberate sign-out, unlike an expiry, does remove the profile.
  await kit.signOut();
  await session.reaches({ hasExpired: false, profile: undefined, firebaseUser: undefined });
});
