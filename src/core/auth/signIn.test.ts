/*
 * Drives the sign-in methods through `authService` against the kit's backend, and checks both the
 * outcome and who is signed in afterwards. The second check matters because refusals differ: a
 * deactivated account or a wrong universe ends the session, while a missing record leaves it open
 * for the sign-up form. Expected failures are turned into values by `failureOf`, so one test can
 * examine the error, its sentence and the session. The provider tests use tokens built here from
 * plain claims.
 */
import { startKit } from '@tests/kit';
import { onAuthStateChanged, signOut } from 'firebase/auth';
import { usersService } from '../accounts/usersService';
import { ProductLineMismatchError } from '../session/lineGate';
import { storeLine } from '../session/storedLine';
import { AuthLinkPasswordRequiredError, AuthNeedsProfileError } from './authErrors';
import { authService } from './authService';
import { requireAuth, signedInAccount } from './signedInAccount';

const kit = startKit();
const PASSWORD = 'secret-de-test';

/**
 * Both handlers go to one `then`, so the error raised on an unexpected success isn't caught by the
 * second handler and fails the test.
 */
const failureOf = (work: Promise<unknown>) =>
  work.then(
    () => Promise.reject(new Error('It succeeded')),
    (failure: unknown) => failure,
  );
/**
 * The claims go in the middle of three parts separated by dots, in base64url, which is where a JWT
 * carries them.
 */
const tokenOf = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;
const googleToken = (email: string) => tokenOf({ sub: 'g-1', email, email_verified: true, name: 'Léa Martin' });

// Some tests replace `usersService.getById`; without this the replacement would stay in place for
// the tests that follow.
afterEach(() => jest.restoreAllMocks());

describe('with a password', () => {
  test('gives the record of an account that fits the chosen universe', async () => {
    const coach = await kit.person('coach');
    // The universe must be stored before the sign-in, because `passGates` compares the record with
    // the stored one. The spaces around the address below check that it is trimmed.
    await storeLine('pro_staff');
    expect(await authService.signIn(` ${coach.email} `, PASSWORD)).toMatchObject({ uid: coach.uid, role: 'coach' });
    await authService.signOut();
    expect(signedInAccount()).toBeUndefined();
  });

  // Same coach as above but with no universe stored, which is enough for the refusal.
  test('refuses an account of another universe and signs it out', async () => {
    const coach = await kit.person('coach');
    const failure = await failureOf(authService.signIn(coach.email, PASSWORD));
    expect(authService.getAuthErrorMessage(failure)).toContain('Choisissez « Korvel Coach »');
    expect(signedInAccount()).toBeUndefined();
  });

  // The gate looks at `is_active` before the universe, so this reason wins over a mismatch.
  test('refuses a deactivated account, says so, and signs it out', async () => {
    const player = await kit.person('player', { is_active: false });
    const failure = await failureOf(authService.signIn(player.email, PASSWORD));
    expect(authService.getAuthErrorMessage(failure)).toBe('Ce compte est désactivé.');
    expect(signedInAccount()).toBeUndefined();
  });

  test('still names the universe when the session’s holder signs out before the record is read', async () => {
    const coach = await kit.person('coach');
    const auth = requireAuth();
    // Kept before the spy takes its place, so that the delayed version can still do the real read.
    const getById = usersService.getById;
    let stop = () => {};
    const leaves = new Promise<void>(resolve => {
      // Plays the part of the session that signs out as soon as it sees the account. The sign-out
      // isn't awaited: it is held until the read ends, and the read waits for `leaves`, so
      // awaiting it before `resolve` would block both until the time limit.
      stop = onAuthStateChanged(auth, account => {
        if (!account) return;
        void signOut(auth);
        resolve();
      });
    });
    jest.spyOn(usersService, 'getById').mockImplementation(async uid => {
      await leaves;
      await new Promise(resolve => setTimeout(resolve, 100)); // time enough to be out, if nothing held the sign-out
      return getById(uid);
    });
    const failure = await failureOf(authService.signIn(coach.email, PASSWORD));
    stop();
    // Had the sign-out gone through first, the read would have been refused and that refusal would
    // hide the mismatch.
    expect(failure).toBeInstanceOf(ProductLineMismatchError);
    expect(signedInAccount()).toBeUndefined();
  });

  test('leaves an account without a record signed in', async () => {
    // Creates the account alone, with no record under `users`.
    const uid = kit.backend.accounts.create({ email: 'lea@korvel.test', password: PASSWORD });
    const failure = await failureOf(authService.signIn('lea@korvel.test', PASSWORD));
    expect(failure).toBeInstanceOf(AuthNeedsProfileError);
    expect(failure).toMatchObject({ email: 'lea@korvel.test', displayName: undefined });
    // `readOwnProfile` throws before `passGates` is reached, and the sign-out happens there.
    expect(signedInAccount()?.uid).toBe(uid);
  });

  test('says in French what went wrong', async () => {
    const { email } = await kit.person('player');
    const sentenceFor = async (password: string) =>
      authService.getAuthErrorMessage(await failureOf(authService.signIn(email, password)));
    expect(await sentenceFor('un-autre')).toBe('Email ou mot de passe incorrect.');
    // Rejects a single read with the bare code on a plain object; `readOwnProfile` turns it into
    // an error with the prefixed code.
    jest.spyOn(usersService, 'getById').mockRejectedValueOnce({ code: 'permission-denied' });
    expect(await sentenceFor(PASSWORD)).toBe('Accès refusé aux données. Réessayez ou contactez le support.');
    await kit.goOffline();
    expect(await sentenceFor(PASSWORD)).toBe('Pas de réseau. Vérifiez votre connexion.');
  });
});

describe('with Google or Apple', () => {
  test('a newcomer is sent to the sign-up with what the provider told', async () => {
    const failure = await failureOf(authService.signInWithGoogleIdToken(googleToken('lea@korvel.test')));
    expect(failure).toMatchObject({
      code: 'auth/profile-required',
      email: 'lea@korvel.test',
      displayName: 'Léa Martin',
    });
  });

  test.each([
    ['Google', (token: string) => authService.signInWithGoogleIdToken(token)],
    ['Apple', (token: string) => authService.signInWithApple(token, 'nonce')],
  ])('%s is linked to the account of the same address by its password', async (label, signInWith) => {
    const { uid, email } = await kit.person('player', { email_verified: false });
    // The address is in capitals here, yet the message below must show the account's own spelling.
    const token = tokenOf({ sub: 'outside-1', email: email.toUpperCase() });
    const failure = await failureOf(signInWith(token));
    // Any other failure is thrown as it is, which shows its real cause and lets TypeScript know
    // that `pendingCredential` exists.
    if (!(failure instanceof AuthLinkPasswordRequiredError)) throw failure;
    expect(failure.message).toBe(
      `Un compte existe déjà avec ${email}. Entrez votre mot de passe Korvel pour lier ${label}.`,
    );

    const link = (password: string) => authService.linkOAuthWithPassword(email, password, failure.pendingCredential);
    // A wrong password fails at the sign-in, before any linking, so the same credential can be
    // used again on the next line.
    await expect(link('un-autre')).rejects.toMatchObject({ code: 'auth/invalid-credential' });
    expect(await link(PASSWORD)).toMatchObject({ uid, email_verified: true });
    expect(kit.backend.records.get(`users/${uid}`)).toMatchObject({ email_verified: true });
    // The provider now answers that it is already linked. `linkAndRead` ignores just that code and
    // still returns the record.
    expect(await link(PASSWORD)).toMatchObject({ uid }); // linked already

    await authService.signOut();
    expect(await signInWith(token)).toMatchObject({ uid });
  });
});

test('the click on the link reaches the record at once, however old the token', async () => {
  const player = await kit.person('player', { email_verified: false });
  // The account and the record each have their own flag; both start as false here.
  kit.backend.accounts.update(player.uid, { emailVerified: false });
  await kit.signIn(player);
  expect((await authService.reloadAuthUser())?.emailVerified).toBe(false);

  kit.backend.accounts.update(player.uid, { emailVerified: true });
  const account = await authService.reloadAuthUser();
  // The token is asked for without forcing a refresh, so a true claim means that `reloadAuthUser`
  // had already renewed it.
  expect((await account?.getIdTokenResult())?.claims.email_verified).toBe(true);
  await authService.syncEmailVerifiedToProfile(player.uid, true);
  // Repeating the call must do no harm.
  await authService.syncEmailVerifiedToProfile(player.uid, true);
  expect(kit.backend.records.get(`users/${player.uid}`)).toMatchObject({ email_verified: true });
});
