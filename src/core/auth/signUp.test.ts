/*
 * Exercises `signUp` and `completeProfile`, above all from the state between their two steps,
 * where the account exists and its record doesn't. `leaveUnfinished` produces that state by making
 * the record's write fail. The tests then come back to it in the same session, from another one,
 * or with another address, and check which account ends up with a record.
 */
import { startKit } from '@tests/kit';
import { ProductLineMismatchError } from '../session/lineGate';
import { authService } from './authService';
import { signedInAccount } from './signedInAccount';
import type { SignUpInput } from './signUp';

const kit = startKit();

const LEA: SignUpInput = { email: 'lea@korvel.test', password: 'premier-secret', role: 'player', display_name: 'Léa' };
/**
 * Looks up the uid at each call, so it follows whoever is signed in at that moment, and reads the
 * backend's store directly instead of going through the services.
 */
const ownRecord = () => kit.backend.records.get(`users/${signedInAccount()?.uid}`);

/**
 * The account is created before the write is refused, and `signUp` doesn't undo it, so the person
 * stays signed in without a record. Writing works again on return.
 */
async function leaveUnfinished() {
  kit.failWrite('users');
  await expect(authService.signUp(LEA)).rejects.toMatchObject({ code: 'permission-denied' });
  kit.repair();
}

test('a sign-up makes the account and its record, and asks to verify the address', async () => {
  const user = await authService.signUp({ ...LEA, email: ' Lea@korvel.test ', display_name: ' Léa ', city: 'Lyon' });
  expect(user.uid).toBe(signedInAccount()?.uid);
  expect(ownRecord()).toMatchObject({
    display_name: 'Léa',
    city: 'Lyon',
    product_line: 'amateur',
    email_verified: false,
  });
  // Exactly one letter is expected, at the trimmed, lower-case address.
  expect(kit.backend.outbox.list().map(({ to }) => to)).toEqual([LEA.email]);
});

test('a finished account is not signed up again, even by its owner', async () => {
  await authService.signUp(LEA);
  // The existing record makes `resumeUnfinishedAccount` give up before it touches the password;
  // creating the account then fails on the taken address. The sign-in below confirms that the
  // first password still holds.
  const again = authService.signUp({ ...LEA, password: 'second-secret', display_name: 'Autre' });
  await expect(again).rejects.toMatchObject({ code: 'auth/email-already-in-use' });
  expect(ownRecord()).toMatchObject({ display_name: 'Léa' });
  await expect(authService.signIn(LEA.email, LEA.password)).resolves.toMatchObject({ display_name: 'Léa' });
});

describe('after a sign-up whose record could not be written', () => {
  test('signing up again finishes it, with the password typed last', async () => {
    await leaveUnfinished();
    const uid = signedInAccount()?.uid;
    // `signUp` has to wait until the account is restored. Otherwise it would find nobody signed
    // in, try to create the account and be told that the address is taken.
    await kit.restart();
    expect(await authService.signUp({ ...LEA, email: 'LEA@korvel.test', password: 'second-secret' })).toMatchObject({
      uid,
    });
    await authService.signOut();
    expect(await authService.signIn(LEA.email, 'second-secret')).toMatchObject({ uid, display_name: 'Léa' });
  });

  test('only somebody who knows the password finishes it from another session', async () => {
    await leaveUnfinished();
    await authService.signOut();
    // With nobody signed in there is nothing to resume, so this attempt ends at the creation of an
    // account whose address is taken.
    const stranger = authService.signUp({ ...LEA, password: 'un-intrus' });
    await expect(stranger).rejects.toMatchObject({ code: 'auth/email-already-in-use' });
    // This rejects for want of a record but leaves the account signed in. The sign-up on the next
    // line depends on that session to finish the account.
    await expect(authService.signIn(LEA.email, LEA.password)).rejects.toMatchObject({ code: 'auth/profile-required' });
    expect(await authService.signUp(LEA)).toMatchObject({ display_name: 'Léa' });
  });

  test('another address makes another account', async () => {
    await leaveUnfinished();
    const first = signedInAccount()?.uid;
    expect((await authService.signUp({ ...LEA, email: 'zoe@korvel.test' })).uid).not.toBe(first);
  });

  test('completing the profile notes an address that was verified meanwhile', async () => {
    await leaveUnfinished();
    kit.backend.accounts.update(signedInAccount()?.uid ?? '', { emailVerified: true });
    await signedInAccount()?.reload(); // as at a start, which keeps the old token
    // No address is passed, so the account's own is used, and its verified flag is copied into the
    // new record.
    await authService.completeProfile({ role: 'supporter', display_name: 'Léa', product_line: 'supporter' });
    expect(ownRecord()).toMatchObject({ email: LEA.email, role: 'supporter', email_verified: true });
  });
});

describe('completing a profile', () => {
  test('needs a session and an address', async () => {
    const input = { role: 'player', display_name: 'Léa' } as const;
    await expect(authService.completeProfile(input)).rejects.toThrow('Session expirée. Reconnectez-vous.');
    // The token holds no address. The sign-in fails but opens a session, so the next call gets
    // past the session check and stops at the address.
    await expect(authService.signInWithApple('{"sub":"a-1"}', 'nonce')).rejects.toMatchObject({ email: '' });
    await expect(authService.completeProfile(input)).rejects.toThrow('Email requis.');
    await authService.completeProfile({ ...input, email: LEA.email });
    expect(ownRecord()).toMatchObject({ email: LEA.email, email_verified: false });
  });

  test('leaves an existing record alone, and the session open', async () => {
    const { uid } = await kit.signIn('coach');
    // `LEA` names no universe, so 'amateur' is assumed, which doesn't fit a coach. Unlike a
    // sign-in, this refusal keeps the session, and the next call needs it.
    await expect(authService.completeProfile(LEA)).rejects.toBeInstanceOf(ProductLineMismatchError);
    // The universe fits this time, so the stored record comes back: the role is still 'coach'
    // although the input says 'player'.
    expect(await authService.completeProfile({ ...LEA, product_line: 'pro_staff' })).toMatchObject({
      uid,
      role: 'coach',
    });
    expect(ownRecord()).toMatchObject({ role: 'coach' });
  });
});
