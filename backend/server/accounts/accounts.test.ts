/*
 * Runs the real Firebase client SDK against a backend started in this process, and checks
 * accounts, sessions and sign-in through Google and Apple by the error codes an app would see. Two
 * clients, a phone and a tablet, share that backend, so one person can hold two sessions and one
 * can end the other. Tests prepare accounts directly through `backend.accounts` and then act
 * through a client. Time is moved by mocking `Date.now`. After each test the clock, both sessions
 * and the stored data are reset, so no test depends on another.
 */
import { createHash } from 'node:crypto';
import {
  createUserWithEmailAndPassword,
  deleteUser,
  EmailAuthProvider,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  getIdTokenResult,
  linkWithCredential,
  OAuthProvider,
  reauthenticateWithCredential,
  reload,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithEmailAndPassword,
  unlink,
  updateEmail,
  updatePassword,
  updateProfile,
} from 'firebase/auth';
import { type Backend, start } from '../index.ts';
import { connectClient, type TestClient } from '../testClient.ts';

/**
 * Seven characters, enough to pass the check that refuses `12345` as weak.
 */
const PASSWORD = 'secret1';
let backend: Backend;
let phone: TestClient;
let tablet: TestClient;

beforeAll(async () => {
  backend = await start({ project: 'accounts', passwordCost: 16 });
  [phone, tablet] = [connectClient(backend), connectClient(backend)];
});
// Gives back the real clock first, since `later` leaves it moved. The clients sign out before the
// accounts are cleared, so neither carries a session into the next test.
afterEach(async () => {
  jest.restoreAllMocks();
  await Promise.all([phone.auth.signOut(), tablet.auth.signOut()]);
  backend.clear();
});
// The clients let go before the server they talk to stops.
afterAll(async () => {
  await Promise.all([phone.close(), tablet.close()]);
  await backend.close();
});

/**
 * Makes an account without going through a client and returns its uid. The address counts as
 * verified, which a sign-up through the SDK doesn't give.
 */
const person = (email = 'ana@club.fr') => backend.accounts.create({ email, password: PASSWORD, emailVerified: true });
const signIn = async ({ auth }: TestClient, email = 'ana@club.fr', password = PASSWORD) =>
  (await signInWithEmailAndPassword(auth, email, password)).user;
/**
 * Turns an attempt into text, `done` or the code of its error, so that tables can hold successes
 * and refusals in one column. It also keeps an expected refusal from failing the test.
 */
const code = (attempt: Promise<unknown>) =>
  attempt.then(
    () => 'done',
    error => error.code,
  );
/**
 * The claims travel as plain JSON in place of a signed Google token, so each test can choose the
 * person's id and address freely.
 */
const google = (claims: Record<string, unknown>) => GoogleAuthProvider.credential(JSON.stringify(claims));
/**
 * Shapes the claims like a JWT, three parts joined by dots. Only the middle one holds data, in
 * base64url. `rawNonce` goes beside the token and not into it.
 */
const apple = (claims: Record<string, unknown>, rawNonce?: string) => {
  const token = `h.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.s`;
  return new OAuthProvider('apple.com').credential({ idToken: token, rawNonce });
};
/**
 * Stops the clock at a moment ahead: `later(6)` returns now plus 360,000 ms at every call, until
 * the mocks are restored. `now` is read before the mock is set, and timers keep running as usual.
 */
const later = (minutes: number) => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + minutes * 60_000);
};

describe('password accounts', () => {
  // Ana's account exists before each attempt, so the address in capitals is a duplicate: case
  // makes no second account.
  test.each([
    ['an address that is none', 'nobody', PASSWORD, 'auth/invalid-email'],
    ['a short password', 'new@club.fr', '12345', 'auth/weak-password'],
    ['no password', 'new@club.fr', '', 'auth/missing-password'],
    ['a known address in capitals', 'ANA@club.fr', PASSWORD, 'auth/email-already-in-use'],
    ['a new address', 'new@club.fr', PASSWORD, 'done'],
  ])('signing up with %s', async (_, email, password, expected) => {
    person();
    expect(await code(createUserWithEmailAndPassword(phone.auth, email, password))).toBe(expected);
    // A refused sign-up must leave nobody signed in, hence `undefined`.
    expect(phone.auth.currentUser?.email).toBe(expected === 'done' ? email : undefined);
  });

  // An unknown address gets the same code as a wrong password, so the answer doesn't tell who has
  // an account. For the same reason a disabled account is named as such only to someone who knows
  // its password.
  test.each([
    ['the right password', 'ana@club.fr', PASSWORD, 'done'],
    ['a wrong password', 'ana@club.fr', 'secret2', 'auth/invalid-credential'],
    ['an unknown address, told no apart', 'bea@club.fr', PASSWORD, 'auth/invalid-credential'],
    ['a disabled account', 'off@club.fr', PASSWORD, 'auth/user-disabled'],
    ['a wrong password for a disabled account', 'off@club.fr', 'secret2', 'auth/invalid-credential'],
  ])('signing in with %s', async (_, email, password, expected) => {
    person();
    backend.accounts.update(person('off@club.fr'), { disabled: true });
    expect(await code(signIn(phone, email, password))).toBe(expected);
  });

  test('whoever guesses has to wait, the right password included, until a minute has passed', async () => {
    person();
    // Ten wrong guesses each get the ordinary answer; the eleventh attempt is stopped although its
    // password is right.
    for (let n = 0; n < 10; n++)
      expect(await code(signIn(phone, 'ana@club.fr', 'guess'))).toBe('auth/invalid-credential');
    expect(await code(signIn(phone))).toBe('auth/too-many-requests');
    // Bea signs in from the same phone meanwhile, so the wait doesn't hold for every address on a
    // device.
    person('bea@club.fr');
    expect(await code(signIn(phone, 'bea@club.fr'))).toBe('done');
    // 1.1 minutes are 66 seconds, just past the wait.
    later(1.1);
    expect(await code(signIn(phone))).toBe('done');
  });

  test('nobody signs in without a name', async () => {
    expect(await code(signInAnonymously(phone.auth))).toBe('auth/admin-restricted-operation');
  });
});

describe('sessions', () => {
  test('rights given by the server arrive with the next token', async () => {
    const uid = person();
    const user = await signIn(phone);
    // The user signed in before this, so the token already on the phone can't hold the new right.
    // The plain call returns that token; `true` forces a new one, which does.
    backend.accounts.setClaims(uid, { admin: true });
    expect((await getIdTokenResult(user)).claims.admin).toBeUndefined();
    expect((await getIdTokenResult(user, true)).claims).toMatchObject({ admin: true, sub: uid, email: 'ana@club.fr' });
  });

  test('a new password ends the other sessions at once and keeps its own', async () => {
    person();
    // One account, two sessions: the password changes on the phone, and the tablet is the one to
    // be shut out.
    const [own, other] = [await signIn(phone), await signIn(tablet)];
    await updatePassword(own, 'another1');
    // A forced renewal goes to the server, so it fails if the change had ended this session too.
    await own.getIdToken(true);
    expect(await code(reload(other))).toBe('auth/user-token-expired');
    // The SDK signs the user out by itself once the server says that the session is over.
    expect(tablet.auth.currentUser).toBeNull();
    expect(await code(signIn(tablet))).toBe('auth/invalid-credential');
    expect(await code(signIn(tablet, 'ana@club.fr', 'another1'))).toBe('done');
  });

  // The account ends after the sign-in, so the client still holds a refresh token, and it is the
  // renewal that gets refused. The two codes differ: a deleted account looks like an expired
  // session, a disabled one is named.
  test.each<[string, (uid: string) => void, string]>([
    ['deleted', uid => backend.accounts.delete(uid), 'auth/user-token-expired'],
    ['disabled', uid => backend.accounts.update(uid, { disabled: true }), 'auth/user-disabled'],
  ])('a %s account can’t renew its session', async (_, end, expected) => {
    const uid = person();
    const user = await signIn(phone);
    end(uid);
    expect(await code(user.getIdToken(true))).toBe(expected);
  });

  test('grave changes ask for a recent sign-in', async () => {
    person();
    const user = await signIn(phone);
    // Six minutes after signing in is no longer recent, for the new password and the deletion
    // alike.
    later(6);
    expect(await code(updatePassword(user, 'another1'))).toBe('auth/requires-recent-login');
    expect(await code(deleteUser(user))).toBe('auth/requires-recent-login');
    // Signing in again counts from the moved clock, so the deletion that was just refused now
    // passes.
    await reauthenticateWithCredential(user, EmailAuthProvider.credential('ana@club.fr', PASSWORD));
    expect(await code(deleteUser(user))).toBe('done');
    expect(backend.accounts.find('ana@club.fr')).toBeUndefined();
  });

  test('a token is an hour old at most, and nobody else can make one', async () => {
    const uid = person();
    const token = await (await signIn(phone)).getIdToken();
    const session = (header: string) => backend.accounts.session(header);
    expect(session(`Bearer ${token}`)?.uid).toBe(uid);
    const [header, , signature] = token.split('.');
    // Keeps the real header and signature but swaps the claims between them. `exp` lies far ahead,
    // so the refusal can't come from age and must come from the signature.
    const forged = [header, Buffer.from(JSON.stringify({ sub: uid, exp: 1e12 })).toString('base64url'), signature];
    const refreshToken = phone.auth.currentUser?.refreshToken;
    // `session` throws instead of rejecting, so each call is wrapped in a function. A refresh
    // token is refused as well: it renews sessions but doesn't prove one.
    for (const wrong of [forged.join('.'), refreshToken, 'owner', 'a.b.c', ''])
      expect(() => session(`Bearer ${wrong}`)).toThrow('INVALID_ID_TOKEN');
    // One minute past the hour, the token that passed above is refused with a code of its own,
    // which sets an old token apart from a wrong one.
    later(61);
    expect(() => session(`Bearer ${token}`)).toThrow('TOKEN_EXPIRED');
  });
});

test('name and photo change, and go when they are emptied', async () => {
  person();
  const user = await signIn(phone);
  await updateProfile(user, { displayName: 'Ana', photoURL: 'http://a/b.png' });
  await updateProfile(user, { photoURL: '' });
  // The tablet signs in afresh, so it shows what the server kept and not the phone's own copy. The
  // emptied photo comes back as `null`.
  const seen = await signIn(tablet);
  expect([seen.displayName, seen.photoURL]).toEqual(['Ana', null]);
});

describe('Google and Apple', () => {
  const GOOGLE = { sub: 'g1', email: 'ana@club.fr', email_verified: true, name: 'Ana' };

  test('the first sign-in makes the account, the next ones find it', async () => {
    const first = await signInWithCredential(phone.auth, google(GOOGLE));
    expect(first.user).toMatchObject({ email: 'ana@club.fr', displayName: 'Ana', emailVerified: true });
    // Only `sub` is given this time, so the account is found by its id at Google, without any
    // address.
    const again = await signInWithCredential(tablet.auth, google({ sub: 'g1' }));
    expect(again.user.uid).toBe(first.user.uid);
    expect(await code(reauthenticateWithCredential(again.user, google({ sub: 'g2' })))).toBe('auth/user-mismatch');
  });

  test('an address that belongs to a password account asks for that password, then both ways work', async () => {
    const uid = person();
    // Keeps the refusal as a value, because the error carries the credential that is linked
    // further down.
    const refusal = await signInWithCredential(phone.auth, google(GOOGLE)).catch(error => error);
    expect(refusal).toMatchObject({
      code: 'auth/account-exists-with-different-credential',
      customData: { email: 'ana@club.fr' },
    });
    // The credential from the refused attempt is kept and added once the password has proved whose
    // account it is. Google then opens the same uid, and the password still works.
    const pending = GoogleAuthProvider.credentialFromError(refusal);
    if (!pending) throw new Error('The refused credential is missing');
    await linkWithCredential(await signIn(phone), pending);
    expect((await signInWithCredential(tablet.auth, google(GOOGLE))).user.uid).toBe(uid);
    expect(await code(signIn(tablet))).toBe('done');
  });

  test('whoever owns an address takes over an account that someone else made with it', async () => {
    // Signing up here, and not through `person`, leaves the address unverified: someone typed it,
    // but nobody proved it.
    const { user: squatter } = await createUserWithEmailAndPassword(tablet.auth, 'ana@gmail.com', PASSWORD);
    const { user } = await signInWithCredential(phone.auth, google({ ...GOOGLE, email: 'ana@gmail.com' }));
    // The account keeps its uid, but its earlier session and password stop working, so whoever
    // made it is locked out.
    expect(user.uid).toBe(squatter.uid);
    expect(await code(squatter.getIdToken(true))).toBe('auth/user-token-expired');
    expect(await code(signIn(tablet, 'ana@gmail.com'))).toBe('auth/invalid-credential');
  });

  test('one identity opens one account, and can be taken off it again', async () => {
    // Bea's account holds the identity `g1`, Ana's only a password. Linking `g1` to Ana fails on
    // the identity; linking the unused `g3` fails on the address, which is Bea's.
    const bea = (await signInWithCredential(tablet.auth, google({ sub: 'g1', email: 'bea@club.fr' }))).user;
    person();
    const ana = await signIn(phone);
    expect(await code(linkWithCredential(ana, google({ sub: 'g1' })))).toBe('auth/credential-already-in-use');
    expect(await code(linkWithCredential(ana, google({ sub: 'g3', email: 'bea@club.fr' })))).toBe(
      'auth/email-already-in-use',
    );
    // Once Bea lets go of `g1`, the link that was refused above succeeds unchanged.
    await unlink(bea, 'google.com');
    expect(await code(linkWithCredential(ana, google({ sub: 'g1' })))).toBe('done');
    expect(ana.providerData.map(({ providerId }) => providerId)).toEqual(['password', 'google.com']);
  });

  test('a password can’t be added with an address that already has an account, one’s own included', async () => {
    const { user } = await signInWithCredential(phone.auth, google(GOOGLE));
    const password = EmailAuthProvider.credential('ana@club.fr', PASSWORD);
    // Linking a password is refused even with the user's own address. `updatePassword` is the way
    // that works, and the sign-in on the tablet reaches the same uid.
    expect(await code(linkWithCredential(user, password))).toBe('auth/email-already-in-use');
    await updatePassword(user, PASSWORD);
    expect((await signIn(tablet)).uid).toBe(user.uid);
  });

  // The token carries the SHA-256 of the nonce in hex, while the client sends the raw text beside
  // it. `once` hashes to this value and `twice` doesn't. In the table, the last token is refused
  // because it has no `sub`.
  const nonce = createHash('sha256').update('once').digest('hex');
  test.each([
    ['the right nonce', { sub: 'a1', nonce }, 'once', 'done'],
    ['another nonce', { sub: 'a1', nonce }, 'twice', 'auth/missing-or-invalid-nonce'],
    ['no nonce', { sub: 'a1', email_verified: 'true', email: 'ana@club.fr' }, undefined, 'done'],
    ['nobody’s name', { email: 'ana@club.fr' }, undefined, 'auth/invalid-credential'],
  ])('an Apple token with %s', async (_, claims, rawNonce, expected) => {
    expect(await code(signInWithCredential(phone.auth, apple(claims, rawNonce)))).toBe(expected);
  });
});

describe('who has an account', () => {
  // Two backends get the same four questions and differ in `emailEnumerationProtection`. With it
  // on, an unknown address looks like a wrong password, and a reset mail seems to go out to
  // anyone.
  test('stays hidden unless the project says otherwise', async () => {
    const open = await start({ project: 'open', passwordCost: 16, emailEnumerationProtection: false });
    const client = connectClient(open);
    open.accounts.create({ email: 'ana@club.fr', password: PASSWORD });
    person();
    // Changing the address comes last, since on the open project it succeeds and Ana's old address
    // is gone afterwards.
    const answers = async ({ auth }: TestClient) => [
      await fetchSignInMethodsForEmail(auth, 'ana@club.fr'),
      await code(signInWithEmailAndPassword(auth, 'bea@club.fr', PASSWORD)),
      await code(sendPasswordResetEmail(auth, 'bea@club.fr')),
      await code(updateEmail((await signInWithEmailAndPassword(auth, 'ana@club.fr', PASSWORD)).user, 'b@club.fr')),
    ];
    expect(await answers(phone)).toEqual([[], 'auth/invalid-credential', 'done', 'auth/operation-not-allowed']);
    expect(await answers(client)).toEqual([['password'], 'auth/user-not-found', 'auth/user-not-found', 'done']);
    await client.close();
    await open.close();
  });
});

// Sent with plain `fetch`, because the SDK wouldn't produce such bodies. A 400 whose error message
// is a string shows that the server recognised the bad input, and didn't break on it with a 500 or
// an empty answer.
test.each([
  ['accounts:signUp', 'not json', 400],
  ['accounts:signUp', '[1]', 400],
  ['accounts:signInWithPassword', '{"email":{"a":1},"password":"x"}', 400],
  ['accounts:signInWithIdp', '{"postBody":"providerId=google.com&id_token=%7Bx"}', 400],
  ['accounts:lookup', '{"idToken":"a.b.c"}', 400],
  ['accounts:update', '{}', 400],
  ['accounts:resetPassword', '{"oobCode":"none"}', 400],
  ['accounts:everything', '{}', 400],
])('a malformed %s %s is refused, not failed', async (method, body, status) => {
  const answer = await fetch(`http://127.0.0.1:${backend.port}/identitytoolkit.googleapis.com/v1/${method}`, {
    method: 'POST',
    headers: { Authorization: 'Bearer owner' },
    body,
  });
  expect([answer.status, typeof (await answer.json()).error.message]).toEqual([status, 'string']);
});
